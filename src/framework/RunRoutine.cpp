#include "framework/RunRoutine.h"

#include "engine/Node.h"

RoutineRef RunRoutine::Run(Routine routine) {
    static Ref<Node> host;
    if (!host) {
        host = Node::Make("RunRoutine");
        host->Survive();
    }
    return Routines::Start(*host, std::move(routine));
}

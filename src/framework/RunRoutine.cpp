/*
 * Starts routines on the singleton's own node, made on first use.
 */
#include "framework/RunRoutine.h"

RoutineRef RunRoutine::Run(Routine routine) {
    return Routines::Start(GetInstance("RunRoutine").GetNode(), std::move(routine));
}

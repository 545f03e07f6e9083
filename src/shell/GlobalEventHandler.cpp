#include "shell/GlobalEventHandler.h"

#include "engine/Node.h"
#include "engine/Scene.h"

GlobalEventHandler& GlobalEventHandler::inst() {
    if (!_inst) _inst = Scene::Get().FindComponent<GlobalEventHandler>();
    if (!_inst) {
        Node* node = Node::Make("[GlobalEventHandler]");
        node->Survive();
        _inst = node->Add<GlobalEventHandler>();
    }
    return *_inst;
}

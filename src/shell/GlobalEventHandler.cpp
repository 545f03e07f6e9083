/*
 * Hands out the one handler, looked for in the scene first and else made on a node that survives.
 */
#include "shell/GlobalEventHandler.h"

#include "engine/Node.h"
#include "engine/Scene.h"

GlobalEventHandler& GlobalEventHandler::inst() {
    if (!instance) instance = Scene::Get().FindComponent<GlobalEventHandler>();
    if (!instance) {
        Node* node = Node::Make("[GlobalEventHandler]");
        node->Survive();
        instance = node->Add<GlobalEventHandler>();
    }
    return *instance;
}

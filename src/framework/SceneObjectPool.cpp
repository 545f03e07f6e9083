/*
 * Hands out returned objects first, skips null entries, and clones the seed when none is left.
 */
#include "framework/SceneObjectPool.h"

Node* SceneObjectPool::New() {
    while (!objs.IsEmpty())
        if (Node* object = objs.Pop()) return object;
    return seed ? seed->Clone() : nullptr;
}

void SceneObjectPool::RecoveryAll() {
    while (!objs.IsEmpty())
        if (Node* object = objs.Pop()) object->Destroy();
    if (seed) seed->Destroy();
}

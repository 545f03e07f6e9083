#pragma once
#include "engine/Fifo.h"
#include "engine/Node.h"

// Recycles scene objects that are copies of a seed. An object given back stays where it is: whoever returns it parks or
// hides it first.
class SceneObjectPool {
public:
    void SetSeed(Node* newSeed) { seed = newSeed; }
    Node* New();
    void Delete(Node* object) { objs.Push(object); }
    void RecoveryAll();  // destroys the objects in the pool and the seed; the pool is not used again

private:
    Ref<Node> seed;
    Fifo<Ref<Node>> objs;
};

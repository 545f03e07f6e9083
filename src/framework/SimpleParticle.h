#pragma once
#include <vector>

#include "engine/Node.h"

class Particles;
class Shape;

// All particle systems below one object, as one effect. The systems found first stay until UnInit or Release.
class SimpleParticle {
public:
    void Init(Node* newOwner);
    void UnInit();
    void Play();
    void Stop();
    bool IsPlaying() const;
    void Release();
    void SetMesh(Shape& shape);  // they rise from its surface

    Ref<Node> owner;
    bool isInit = false;

    // Nobody calls these yet.
    void Pause();

private:
    std::vector<Ref<Particles>> particles;
};

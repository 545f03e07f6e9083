#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// Writes the time, the frame rate and the length of a frame into the text of its node, twice a second; red or yellow
// when they are bad.
class FPS final : public Component {
public:
    float f_UpdateInterval = 0.5f;  // seconds
    FIELDS(FPS, f_UpdateInterval)
    void Start() override;
    void Update() override;

    static std::string Describe(float fps);

private:
    double f_LastInterval = 0;  // when it was written, in real seconds
    int i_Frames = 0;
};

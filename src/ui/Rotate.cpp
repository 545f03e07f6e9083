/*
 * Adds 100 degrees a second to an angle read once in Start.
 */
#include "ui/Rotate.h"

#include "engine/Node.h"
#include "engine/Time.h"

void Rotate::Start() { angle = GetNode().Eulers(); }

void Rotate::Update() {
    constexpr float speed = 100;
    angle.y += Time::Delta() * speed;
    GetNode().SetEulers(angle);
}

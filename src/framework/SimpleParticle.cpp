/*
 * Gathers the particle systems below an owner once and passes each command on to all of them,
 * skipping null references.
 */
#include "framework/SimpleParticle.h"

#include "engine/Particles.h"
#include "engine/Shape.h"

void SimpleParticle::Init(Node* newOwner) {
    owner = newOwner;
    isInit = true;
    // A further Init changes the owner but keeps the systems already gathered.
    if (!particles.empty()) return;
    for (Particles* system : newOwner->GetAllInChildren<Particles>()) particles.emplace_back(system);
}

// Forgets the systems without stopping them, unlike Release.
void SimpleParticle::UnInit() {
    particles.clear();
    owner = nullptr;
    isInit = false;
}

void SimpleParticle::Play() {
    for (const auto& system : particles)
        if (system) system->Play();
}
void SimpleParticle::Pause() {
    for (const auto& system : particles)
        if (system) system->Pause();
}
void SimpleParticle::Stop() {
    for (const auto& system : particles)
        if (system) system->Stop();
}

bool SimpleParticle::IsPlaying() const {
    // One playing system is enough; an empty list counts as not playing.
    for (const auto& system : particles)
        if (system && system->IsPlaying()) return true;
    return false;
}

void SimpleParticle::Release() {
    // Stop walks the list, so it must run before the list is cleared.
    Stop();
    owner = nullptr;
    particles.clear();
}

void SimpleParticle::SetMesh(Shape& shape) {
    for (const auto& system : particles)
        if (system) system->SetMesh(shape.GetModel());
}

/*
 * Glides the camera to an entity and then keeps it at the same offset from it. BeginTrace starts
 * the glide, BeginFollowing takes over on its completion, and LateUpdate follows until
 * FinishTrace.
 */
#include "camera/EasyCameraTrace.h"

#include <algorithm>

#include "engine/Figure.h"
#include "engine/Log.h"
#include "engine/Time.h"
#include "framework/EntityManager.h"

void EasyCameraTrace::SetTraceEntity(const Entity* entity) {
    traceEntity = entity ? entity->entityID : Const::Invalid_Int;
}

const Node* EasyCameraTrace::Traced() const {
    const EntityMovable* entity = EntityManager::GetInstance().GetEntityMovable(traceEntity);
    const Node* node = entity ? entity->GetTrans() : nullptr;
    // An entity parked at the invisible position counts as nobody.
    return node && node->Position() != Const::Invisible_Postion ? node : nullptr;
}

void EasyCameraTrace::BeginTrace(float dur) {
    Log::Message("BeginTrace");
    const Node* traced = Traced();
    if (!traced || !camMove) return;
    isTrace = true;
    // Keeps LateUpdate from moving the node while the glide does.
    isCentred = false;
    camMove->FocusOnWorldPointAnimated(Figure::SeenAt(*traced), dur, [this] { BeginFollowing(); });
}

void EasyCameraTrace::BeginFollowing() {
    const Node* traced = Traced();
    // FinishTrace may have been called, or the entity may have gone, during the glide.
    if (!isTrace || !traced) return;
    isCentred = true;
    beginTraceOffset = Figure::SeenAt(*traced) - GetNode().Position();
    // A pan that is off already belongs to somebody else, and FinishTrace must not switch it on.
    if (!camMove->ListeningEvents()) return;
    wasCameraMovementEnabled = true;
    camMove->OnDisableFromTutorial();
}

void EasyCameraTrace::FinishTrace() {
    if (std::exchange(wasCameraMovementEnabled, false) && camMove) camMove->OnEnableFromTutorial();
    isTrace = isCentred = false;
}

void EasyCameraTrace::LateUpdate() {
    if (!isCentred) return;
    const Node* traced = Traced();
    if (!traced) return;
    // A customer is in the pool, and out of it, from one frame to the next. The picture glides after him.
    const Vec3 wanted = camMove->NearMiddle(Figure::SeenAt(*traced) - beginTraceOffset);
    GetNode().SetPosition(glm::mix(GetNode().Position(), wanted, std::min(Time::Delta() * 8, 1.0f)));
}

/*
 * Pans and glides the stage camera over the ground and holds it within bounds. The swipe handlers
 * don't move the node: they shift targetPosition and set status, and Update acts on both each
 * frame. The animated focus methods work out a goal and leave the way there to a tween. Bounds
 * come from the player's stage data, or from the two marks in the editor. Initialize has to run
 * before anything that uses currentCamera; Start does so and sends FinishedInitCamera once the
 * opening view is in place.
 */
#include "camera/EasyCameraMove.h"

#include <algorithm>
#include <utility>

#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Gestures.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"

EasyCameraData& EasyCameraMove::CameraData() { return BathPlayer().GetBathStageData().GetCameraData(); }

void EasyCameraMove::Awake() {
    SingletonComponent::Awake();
    Listen(&EasyCameraMove::OnCreateServiceReply, {GameMessageDefine::CreateServiceReply});
}

void EasyCameraMove::OnDestroy() {
    SingletonComponent::OnDestroy();
    StopListening();
}

void EasyCameraMove::Start() {
    // After an earlier Initialize from elsewhere, Start does nothing more: no opening glide and no
    // message.
    if (isInitialized) return;
    Initialize();
    // With a duration of 0 this is a jump; the rest waits for its completion, so that listeners
    // find the camera in its opening place.
    FocusOnWorldPointAnimated(cameraFoucs->Position(), 0, [this] {
        RepositionCamera_Editor();
        // The marks are switched off but stay referenced: MarkedBounds goes on reading their
        // positions.
        for (Node* mark : {transCameraMinXMinZ.Get(), transCameraMaxXMaxZ.Get(), cameraFoucs.Get()})
            mark->SetActive(false);
        Send(GameMessageDefine::FinishedInitCamera);
    });
}

void EasyCameraMove::Initialize() {
    isInitialized = true;
    // The camera must be known before SetCameraPosition, which casts a ray from it.
    currentCamera = GetNode().Get<Camera>();
    targetPosition = GetNode().Position();
    SetCameraPosition(targetPosition);
}

// ---- The finger

void EasyCameraMove::OnEnableFromTutorial() {
    // The flag keeps the handlers from being added twice, as both OnEnable and other callers come
    // here.
    if (listeningEvents || !IsRunning()) return;
    Gestures::Swipe.Add({this, &EasyCameraMove::HandleOn_Swipe});
    Gestures::SwipeStart.Add({this, &EasyCameraMove::HandleOn_SwipeStart});
    Gestures::SwipeEnd.Add({this, &EasyCameraMove::HandleOn_SwipeEnd});
    listeningEvents = true;
}

// Only a running swipe is cut off below; a glide in INTERTIA runs out by itself.
void EasyCameraMove::OnDisableFromTutorial() {
    Gestures::Swipe.Remove({this, &EasyCameraMove::HandleOn_Swipe});
    Gestures::SwipeStart.Remove({this, &EasyCameraMove::HandleOn_SwipeStart});
    Gestures::SwipeEnd.Remove({this, &EasyCameraMove::HandleOn_SwipeEnd});
    listeningEvents = false;
    // The end of a running swipe won't be heard: it would pull the camera back from wherever it is moved to now.
    if (status == enumStatus::SWIPE) {
        status = enumStatus::NONE;
        lastMove = Vec3(0);
        lastSwipeStartOk = false;
    }
}

void EasyCameraMove::HandleOn_SwipeStart(const Gesture& gesture) {
    if (!currentCamera) return;
    // A swipe that begins on the interface stays refused to its end, even if the finger leaves the
    // interface.
    lastSwipeStartOk = !CheckUI(gesture.position);
    if (!lastSwipeStartOk) return;
    // Starting from where the camera is now drops what was left of an earlier target.
    targetPosition = GetNode().Position();
    status = enumStatus::SWIPE;
    // Beginning at gesture.start, the call below also applies the way the finger made before the
    // swipe was recognised.
    touch2D = gesture.start;
    HandleOn_Swipe(gesture);
}

void EasyCameraMove::HandleOn_Swipe(const Gesture& gesture) {
    if (!lastSwipeStartOk || !currentCamera) return;
    // The place is taken over even when a second finger stops the move; otherwise the ground would
    // jump when that finger lifts.
    const Vec2 before = std::exchange(touch2D, gesture.position);
    if (Input::Touches().size() > 1) return;  // the other is on the interface
    // Both points come from the same camera pose, so it doesn't matter how far the camera still
    // lags behind its target.
    Vec3 move = CameraMathUtil::GetPointInPlane(*currentCamera, gesture.position, plane) -
                CameraMathUtil::GetPointInPlane(*currentCamera, before, plane);
    if (Axis == enumAxis::HORIZONTAL) move.y = 0;
    if (Axis == enumAxis::VERTICAL) move.x = 0;
    // The camera goes against the finger, which makes the ground go with it.
    targetPosition -= move;
}

// lastMove still holds the last step of the swipe, and Update carries it on.
void EasyCameraMove::HandleOn_SwipeEnd(const Gesture&) { status = enumStatus::INTERTIA; }

// True means the interface has the finger: the ray hits something that isn't listed in
// NonGUIObjects. Without a UICamera no swipe is refused.
bool EasyCameraMove::CheckUI(Vec2 screenPosition) const {
    if (!UICamera) return false;
    const Collider* hit = Collider::Raycast(UICamera->ScreenPointToRay(screenPosition), UICamera->mask);
    return hit && std::ranges::none_of(NonGUIObjects, [&](const Node* object) { return object == &hit->GetNode(); });
}

// ---- The frame

void EasyCameraMove::Update() {
    // The screen size starts at zero, so this also runs on the first initialised frame. It comes
    // before the locks because a resized window needs it even while the camera is held.
    if (isInitialized && std::exchange(screen, Camera::ScreenSize()) != Camera::ScreenSize())
        GetNode().SetPosition(NearMiddle(GetNode().Position()));
    // An element takes precedence over the plain lock, as LockOnElement sets both.
    if (elementLockedOn) return FocusOnWorldPoint(elementLockedOn->Position());
    if (isLocked) return;
    // KeepInBounds needs the place before this frame's step to tell a way back from a way out.
    const Vec3 before = GetNode().Position();
    switch (status) {
        case enumStatus::NONE:
            return;
        case enumStatus::SWIPE:
            ApproachTarget();
            return KeepInBounds(before);
        case enumStatus::AUTOMOVE:
            ApproachTarget();
            KeepInBounds(before);
            if (glm::distance(GetNode().Position(), targetPosition) < 0.1f) status = enumStatus::INTERTIA;
            return;
        case enumStatus::INTERTIA:
            SetCameraPosition(GetNode().Position() + lastMove);
            // A frame of 0.02 seconds takes a tenth of the step: a step of 1 falls below 0.05
            // after 29 such frames, and the glide ends.
            lastMove *= 1 - std::clamp(Time::Delta() * 5, 0.0f, 1.0f);
            if (glm::length(lastMove) < 0.05f) status = enumStatus::NONE;
            return KeepInBounds(before);
    }
}

void EasyCameraMove::ApproachTarget() {
    const Vec3 from = GetNode().Position();
    // At 0.02 seconds a frame this covers 0.3 of the remaining way. The clamp lets a long frame
    // arrive without shooting past.
    const Vec3 next = glm::mix(from, targetPosition, std::clamp(Time::Delta() * 15, 0.0f, 1.0f));
    // This is the step as wanted, before the distance to the ground or the bounds correct it.
    lastMove = next - from;
    SetCameraPosition(next);
}

Vec3 EasyCameraMove::SetCameraPosition(Vec3 position) {
    Node& node = GetNode();
    // The node has to move first: the ray through the middle of the screen starts from its new
    // place.
    node.SetPosition(position);
    const Vec3 ground = CameraMathUtil::GetPointInPlane(*currentCamera, Camera::ScreenSize() / 2.0f, plane);
    // Slides the camera along its line of sight, so the ground point in the centre stays. At 14
    // from the ground and a DistanceToGround of 10, it moves 4 closer.
    node.SetPosition(ground + glm::normalize(position - ground) * DistanceToGround);
    return node.Position();
}

// Tries the position on the real node and puts it back, so the node does move for the length of
// the call.
Vec3 EasyCameraMove::GetCorrectedCameraPosition(Vec3 position) {
    const Vec3 before = GetNode().Position();
    const Vec3 corrected = SetCameraPosition(position);
    GetNode().SetPosition(before);
    return corrected;
}

// ---- The bounds

EasyCameraMove::Bounds EasyCameraMove::SavedBounds() { return {CameraData().minXminZ, CameraData().maxXmaxZ}; }
EasyCameraMove::Bounds EasyCameraMove::MarkedBounds() const {
    return {transCameraMinXMinZ->Position(), transCameraMaxXMaxZ->Position()};
}

// The offsets count only for a camera that is outside: with min.x -5 and offsetX 1, x -7 becomes
// -4, while -4.5 stays. Height is left alone.
void EasyCameraMove::KeepWithin(const Bounds& bounds, float offsetX, float offsetZ) {
    const auto& [min, max] = bounds;
    Vec3 position = GetNode().Position();
    if (position.x < min.x)
        position.x = min.x + offsetX;
    else if (position.x > max.x)
        position.x = max.x - offsetX;
    if (position.z < min.z)
        position.z = min.z + offsetZ;
    else if (position.z > max.z)
        position.z = max.z - offsetZ;
    GetNode().SetPosition(position);
}

void EasyCameraMove::RepositionCamera(float offsetX, float offsetZ) { KeepWithin(SavedBounds(), offsetX, offsetZ); }
void EasyCameraMove::RepositionCamera_Editor() { KeepWithin(MarkedBounds(), 0, 0); }

namespace {
// Without a LoadingMgr this is false, and the saved bounds hold.
bool InEditor() {
    const LoadingMgr* boot = LoadingMgr::Inst();
    return boot && boot->runTimeLoaderType == RunTimeLoaderType::Editor;
}
}  // namespace

void EasyCameraMove::KeepInBounds() {
    if (InEditor())
        RepositionCamera_Editor();
    else
        RepositionCamera(0, 0);
    // Comes last, since it may narrow x further. It measures by the saved bounds in the editor
    // too.
    GetNode().SetPosition(NearMiddle(GetNode().Position()));
}

// Somebody may have let it glide out of bounds. From there the finger leads it back, but no further away.
void EasyCameraMove::KeepInBounds(Vec3 before) {
    const Vec3 wanted = GetNode().Position();
    KeepInBounds();
    const Vec3 inside = GetNode().Position();
    // With a bound at 10 and the camera left at 12, a step to 11 stands and a step to 13 ends at
    // 12. From 9, a step to 11 ends at 10.
    GetNode().SetPosition(glm::clamp(wanted, glm::min(inside, before), glm::max(inside, before)));
}

Vec3 EasyCameraMove::NearMiddle(Vec3 position) const {
    constexpr float usualView = 8.2f;  // half as wide as a view that may go to the bounds
    const Bounds bounds = Sorted(SavedBounds());
    const float beyond = currentCamera->halfHeight * Camera::ScreenSize().x / Camera::ScreenSize().y - usualView;
    // Bounds without any size would otherwise pin the camera to a single x.
    if (beyond <= 0 || bounds.min == bounds.max) return position;
    const float middle = (bounds.min.x + bounds.max.x) / 2;
    // With halfHeight 6 on a 2:1 screen, beyond is 3.8; bounds from -10 to 10 then leave x between
    // -6.2 and 6.2. The zero keeps the limits of the clamp in order and holds a very wide view at
    // the middle.
    const float reach = std::max(0.0f, (bounds.max.x - bounds.min.x) / 2 - beyond);
    position.x = std::clamp(position.x, middle - reach, middle + reach);
    return position;
}

// Works on each axis by itself, so the corners may be swapped in x and not in z.
EasyCameraMove::Bounds EasyCameraMove::Sorted(const Bounds& bounds) {
    return {glm::min(bounds.min, bounds.max), glm::max(bounds.min, bounds.max)};
}

// Both corners are zero unless both marks are set, although the values come from the save.
void EasyCameraMove::RefreshBounds(Vec3& lowerBound, Vec3& upperBound) const {
    const Bounds bounds = IsMarked() ? Sorted(SavedBounds()) : Bounds();
    lowerBound = bounds.min;
    upperBound = bounds.max;
}

void EasyCameraMove::RefreshBounds_Editor(Vec3& lowerBound, Vec3& upperBound) const {
    const Bounds bounds = IsMarked() ? Sorted(MarkedBounds()) : Bounds();
    lowerBound = bounds.min;
    upperBound = bounds.max;
}

// testY checks z, the second direction on the ground. A camera exactly on a bound doesn't count as
// valid.
bool EasyCameraMove::IsValidPosition(bool testX, bool testY) const {
    const auto [min, max] = InEditor() ? MarkedBounds() : SavedBounds();
    const Vec3 position = GetNode().Position();
    return (!testX || (min.x < position.x && position.x < max.x)) &&
           (!testY || (min.z < position.z && position.z < max.z));
}

void EasyCameraMove::IteratePosition(Vec3 optimum, Vec3 direction, bool testX, bool testY) {
    Vec3 lastValid = GetNode().Position(), position = lastValid;
    bool valid = false;
    // Walks from the optimum in steps of 5 directions, up to 745 away, and stops at the first
    // valid place.
    for (int i = 0; i < 150 && !valid; i++) {
        position = SetCameraPosition(optimum + direction * 5.0f * float(i));
        valid = IsValidPosition(testX, testY);
    }
    if (!valid) Log::Error("IteratePosition(): Valid position not found!");
    // Halves the stretch between an invalid and a valid place: a valid middle becomes the near
    // end, an invalid one the new optimum. With no valid place found this is skipped.
    for (int i = 0; i < 20 && valid; i++) {
        const Vec3 middle = SetCameraPosition((optimum + position) / 2.0f);
        if (IsValidPosition(testX, testY))
            position = lastValid = middle;
        else
            optimum = middle;
    }
    // After a failed search lastValid is still the starting place, so the camera returns there.
    SetCameraPosition(lastValid);
}

void EasyCameraMove::OnCreateServiceReply(const SetDetailValueOfPlayerData& message) {
    // SavedBounds reads the stage data afresh on each call, so no copy here has to be refreshed.
    BathPlayer().GetBathStageData().WidenCameraArea(message.detailVal);
}

// ---- Gliding to a place

Vec3 EasyCameraMove::CalculateFocusedPoint(const Camera& camera, float x, float y) const {
    const Ray ray = camera.ViewportPointToRay({x, y});
    const Vec3 point = CameraMathUtil::GetPointInPlane(ray, plane);
    // A ray that points away from the plane meets it behind the camera; that gives the origin of
    // the world instead.
    return glm::dot(point - ray.origin, ray.direction) > 0 ? point : Vec3(0);
}

Vec3 EasyCameraMove::CalculateCameraPositionToFocusOnPoint(const Camera& camera, Vec3 worldPoint, float x,
                                                           float y) const {
    // Moving the camera without turning it moves the focused point equally: to bring (5, 0, 3)
    // where (2, 0, 3) is seen, x grows by 3. A point above the plane raises the camera by its
    // height.
    return camera.GetNode().Position() + (worldPoint - CalculateFocusedPoint(camera, x, y));
}

// Applies no bounds: a caller that needs them calls KeepInBounds afterwards, as the zoom does.
void EasyCameraMove::FocusOnWorldPoint(Vec3 worldPoint, float x, float y) {
    GetNode().SetPosition(CalculateCameraPositionToFocusOnPoint(*currentCamera, worldPoint, x, y));
}

void EasyCameraMove::FocusOnWorldPointAnimated(Vec3 worldPoint, float duration, Callback onFinished) {
    FocusOnWorldPointAnimatedFree(worldPoint, 0.5f, 0.5f, duration, std::move(onFinished));
}

void EasyCameraMove::FocusOnWorldPointAnimated_Speed(Vec3 worldPoint, Callback onFinished) {
    constexpr float unitsPerSecond = 15;
    const Vec3 target = CalculateCameraPositionToFocusOnPoint(*currentCamera, worldPoint);
    // The time is for the way before NearMiddle shortens it: 30 units take 2 seconds, even if the
    // camera stops earlier.
    FocusOnWorldPointAnimated(worldPoint, glm::distance(GetNode().Position(), target) / unitsPerSecond,
                              std::move(onFinished));
}

void EasyCameraMove::FocusOnWorldPointAnimatedFree(Vec3 worldPoint, float x, float y, float duration,
                                                   Callback onFinished) {
    // The goal is fixed at the start and kept near the middle, but not held within the bounds.
    Tween::Move(GetNode(), NearMiddle(CalculateCameraPositionToFocusOnPoint(*currentCamera, worldPoint, x, y)),
                duration)
        .OnComplete(std::move(onFinished));
}

void EasyCameraMove::FocusOnWorldPointAnimatedFreeUpdate(Vec3 worldPoint, float x, float y, float duration,
                                                         Callback onUpdate) {
    Tween::Move(GetNode(), NearMiddle(CalculateCameraPositionToFocusOnPoint(*currentCamera, worldPoint, x, y)),
                duration)
        .OnUpdate(std::move(onUpdate));
}

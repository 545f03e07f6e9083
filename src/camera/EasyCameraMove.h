#pragma once
#include <functional>
#include <vector>

#include "camera/CameraMathUtil.h"
#include "engine/Fields.h"
#include "framework/messages/MessageListener.h"
#include "framework/Singleton.h"

struct EasyCameraData;
struct Gesture;

// Moves the stage camera: the ground follows the finger, glides on for a moment and stops at the bounds of the stage.
// Pages and the tutorial let it glide to a place. Sits on the stage camera.
class EasyCameraMove : public SingletonComponent<EasyCameraMove>, public MessageListener {
public:
    enum class enumStatus { NONE, SWIPE, INTERTIA, AUTOMOVE };
    enum class enumAxis { BOTH, HORIZONTAL, VERTICAL };
    using Callback = std::function<void()>;

    float DistanceToGround = 10;  // along the line of sight
    enumAxis Axis = enumAxis::BOTH;
    Ref<Node> transCameraMinXMinZ;  // how far the camera itself may go, not what it looks at
    Ref<Node> transCameraMaxXMaxZ;
    Ref<Node> cameraFoucs;  // the point in the centre when the stage opens
    Ref<Camera> UICamera;   // what its rays hit refuses a swipe, but for NonGUIObjects
    std::vector<Ref<Node>> NonGUIObjects;
    FIELDS(EasyCameraMove, DistanceToGround, Axis, transCameraMinXMinZ, transCameraMaxXMaxZ, cameraFoucs, UICamera,
           NonGUIObjects)

    Camera* CurrentCamera() const { return currentCamera; }
    bool IsInitialized() const { return isInitialized; }
    void Initialize();

    // The player's finger. Whoever moves the camera otherwise takes it away and gives it back.
    bool ListeningEvents() const { return listeningEvents; }
    void OnEnableFromTutorial();
    void OnDisableFromTutorial();
    void HandleOn_SwipeStart(const Gesture& gesture);
    void HandleOn_Swipe(const Gesture& gesture);
    void HandleOn_SwipeEnd(const Gesture& gesture);
    bool CheckUI(Vec2 screenPosition) const;

    // Puts a point of the world under the centre of the screen, or under a viewport point (0 to 1).
    void FocusOnWorldPoint(Vec3 worldPoint, float x = 0.5f, float y = 0.5f);
    void FocusOnWorldPointAnimated(Vec3 worldPoint, float duration, Callback onFinished = {});
    void FocusOnWorldPointAnimated_Speed(Vec3 worldPoint, Callback onFinished = {});  // 15 units a second
    void FocusOnWorldPointAnimatedFree(Vec3 worldPoint, float x, float y, float duration, Callback onFinished = {});
    Vec3 CalculateFocusedPoint(const Camera& camera, float x = 0.5f, float y = 0.5f) const;
    Vec3 CalculateCameraPositionToFocusOnPoint(const Camera& camera, Vec3 worldPoint, float x = 0.5f,
                                               float y = 0.5f) const;

    bool IsLocked() const { return isLocked; }

    Vec3 SetCameraPosition(Vec3 position);                // and gives the place at the right distance from the ground
    void RepositionCamera(float offsetX, float offsetZ);  // back into the bounds of the save
    void RepositionCamera_Editor();                       // back between the marks
    void KeepInBounds();                                  // whichever hold
    // A wide window sees far to both sides: its camera keeps to the middle, lest the house is left in a corner.
    Vec3 NearMiddle(Vec3 position) const;

    void Awake() override;
    void OnEnable() override { OnEnableFromTutorial(); }
    void Start() override;
    void Update() override;
    void OnDisable() override { OnDisableFromTutorial(); }
    void OnDestroy() override;

    // Nobody calls these yet.
    void FocusOnWorldPointAnimatedFreeUpdate(Vec3 worldPoint, float x, float y, float duration, Callback onUpdate);
    bool IsLockedOnElement() const { return elementLockedOn; }
    void Lock() { isLocked = true; }
    void LockOnElement(Node* element) { elementLockedOn = element, isLocked = true; }
    void Unlock() { elementLockedOn = nullptr, isLocked = false; }
    Vec3 GetCorrectedCameraPosition(Vec3 position);
    void RefreshBounds(Vec3& lowerBound, Vec3& upperBound) const;
    void RefreshBounds_Editor(Vec3& lowerBound, Vec3& upperBound) const;
    bool IsValidPosition(bool testX, bool testY) const;
    void IteratePosition(Vec3 optimum, Vec3 direction, bool testX, bool testY);

private:
    struct Bounds {
        Vec3 min{0}, max{0};
    };
    static EasyCameraData& CameraData();
    static Bounds SavedBounds();
    Bounds MarkedBounds() const;
    static Bounds Sorted(const Bounds& bounds);
    bool IsMarked() const { return transCameraMinXMinZ && transCameraMaxXMaxZ; }
    void KeepWithin(const Bounds& bounds, float offsetX, float offsetZ);
    void ApproachTarget();
    void KeepInBounds(Vec3 before);
    void OnCreateServiceReply(const SetDetailValueOfPlayerData& message);

    Ref<Camera> currentCamera;
    Ref<Node> elementLockedOn;
    Plane plane;
    enumStatus status = enumStatus::NONE;
    Vec2 screen{0};
    Vec2 touch2D{0};  // the place of the finger that is applied already
    Vec3 targetPosition{0};
    Vec3 lastMove{0};  // in the last frame: the speed at which it glides on
    bool listeningEvents = false;
    bool isInitialized = false;
    bool isLocked = false;
    bool lastSwipeStartOk = false;
};

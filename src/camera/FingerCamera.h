#pragma once
#include "engine/Fields.h"
#include "framework/Countdowns.h"
#include "framework/Singleton.h"

class Camera;
struct Gesture;

enum class DragType {
    Normal,      // the ground stays under the finger
    NormalPlus,  // and the camera glides on when the finger lifts
};

// Moves an orthographic camera over the ground: the ground stays under the finger, two fingers zoom. Subclasses say how
// far it may go. Sits on the camera.
class FingerCamera : public SingletonComponent<FingerCamera> {
public:
    DragType dragType = DragType::Normal;
    float dragSensitivity = 1;       // of the way that keeps the ground under the finger
    int dragSmoothDurationMS = 100;  // of the glide
    float crossSensitivity = 5;      // the first step of a glide along the border
    float pinchSensitivity = 0.6f;   // half height for a centimetre of pinch
    float maxOrthographicSize = 65;
    float minOrthographicSize = 10;
    FIELDS(FingerCamera, dragType, dragSensitivity, dragSmoothDurationMS, crossSensitivity, pinchSensitivity,
           maxOrthographicSize, minOrthographicSize)

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void Update() override;

    void PointAtScreenUpCenter(Vec3 point);  // so that a page has room below it
    void StandAt(Vec3 position);             // also where the next drag begins

    // Nobody calls these yet.
    void PointAtScreenCenter(Vec3 point);

protected:
    virtual bool CouldMoveTo(Vec2) const { return true; }           // x and z of the camera
    virtual Vec2 NearestTo(Vec2 refused) const { return refused; }  // where it may be

    Camera* cacheCam = nullptr;

private:
    void OnDragStart(const Gesture& gesture);
    void OnDrag(const Gesture& gesture);
    void OnDragEnd(const Gesture& gesture);
    void OnUpdate_NormalPlus();
    void OnPinchIn(const Gesture& gesture);
    void OnPinchOut(const Gesture& gesture);
    void Pinch(Vec2 pixel, float change);
    bool MoveBy(Vec3 step);  // false: it stops at the border

    Vec2 finger{0};
    Vec3 dragMoveTo{0};
    bool isMoving = false;  // it isn't there yet
    Vec3 dragSmoothDir{0};  // the first step of the glide
    double draggedAt = 0;
    IntCD DragSmoothCD;
};

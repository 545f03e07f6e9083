#pragma once
#include "engine/Tween.h"
#include "framework/Singleton.h"

// Follows the team from road to road. In the scene it stands as if the leader waited at the origin.
class CrossRoadCameraController : public SingletonComponent<CrossRoadCameraController> {
public:
    float moveDuration = 1;  // seconds
    template <class V>
    static void Fields(V& v) {
        v("moveDuration", &CrossRoadCameraController::moveDuration);
    }

    void Awake() override;
    void LookAt(Vec3 place);  // at once
    void MoveCamera(Vec3 lookAt);
    void SetLongestStep(float length);

private:
    Vec3 offset{0};
    TweenRef move;
};

#pragma once
#include "engine/Fields.h"
#include "engine/Tween.h"
#include "framework/Singleton.h"

// Follows the team from road to road. In the scene it stands as if the leader waited at the origin.
class CrossRoadCameraController : public SingletonComponent<CrossRoadCameraController> {
public:
    float moveDuration = 1;  // seconds
    FIELDS(CrossRoadCameraController, moveDuration)

    void Awake() override;
    void LookAt(Vec3 place);  // at once
    void MoveCamera(Vec3 lookAt);
    void SetLongestStep(float length);

private:
    Vec3 offset{0};
    TweenRef move;
};

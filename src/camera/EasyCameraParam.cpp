#include "camera/EasyCameraParam.h"

#include "engine/Node.h"

void EasyCameraParam::Awake() {
    GetNode().SetPosition(Vec3(0));
    GetNode().SetRotation({1, 0, 0, 0});
    GetNode().SetLocalScale(Vec3(1));
}

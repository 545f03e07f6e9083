#pragma once
#include "engine/Node.h"
#include "framework/Const.h"
#include "framework/ObjectPool.h"

// A pooled thing of the stage with an id.
class Entity : public IObjectPoolable {
public:
    int entityID = 0;
    int entityResType = 0;
    int entityFuncType = 0;

    virtual void Rotate(Vec3 eulers, bool aboutWorldAxes) = 0;
    virtual Vec3 position() const = 0;
    virtual void SetPosition(Vec3 value) = 0;
    virtual Quat rotation() const = 0;
    virtual void SetRotation(Quat value) = 0;
    virtual Vec3 forward() const = 0;
    virtual void SetForward(Vec3 value) = 0;
    virtual Vec3 InverseTransformPoint(Vec3 worldPos) const = 0;
    virtual void LookAt(Vec3 target) = 0;
};

// An entity shown by a scene object, which may be replaced while it lives.
class EntitySceneObject : public Entity {
public:
    Ref<Node> mainSceneObject;

    Node* GetTrans() const { return mainSceneObject; }
    void Rotate(Vec3 eulers, bool aboutWorldAxes) override { GetTrans()->Rotate(eulers, aboutWorldAxes); }
    Vec3 position() const override { return GetTrans()->Position(); }
    void SetPosition(Vec3 value) override { GetTrans()->SetPosition(value); }
    Quat rotation() const override { return GetTrans()->Rotation(); }
    void SetRotation(Quat value) override { GetTrans()->SetRotation(value); }
    Vec3 forward() const override { return GetTrans()->Forward(); }
    void SetForward(Vec3 value) override { GetTrans()->SetForward(value); }
    Vec3 InverseTransformPoint(Vec3 worldPos) const override { return GetTrans()->InverseTransformPoint(worldPos); }
    void LookAt(Vec3 target) override { GetTrans()->LookAt(target); }
};

// An entity that the entity manager ticks. In its pool it rests out of sight.
class EntityMovable : public EntitySceneObject {
public:
    float moveSpeed = -1.0f;  // units a second; none until the owner sets it

    virtual void Active() { isActive = true; }
    virtual void Deactive() {
        if (mainSceneObject) SetPosition(Const::Invisible_Postion);
        isActive = false;
    }
    virtual bool CouldActive() const { return isActive; }
    virtual void Tick(int) {}
    void OnDeathToPool() override { Deactive(); }
    void OnRecovery() override { Deactive(); }

protected:
    bool isActive = false;
};

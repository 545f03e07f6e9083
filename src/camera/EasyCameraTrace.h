#pragma once
#include "camera/EasyCameraMove.h"
#include "engine/Fields.h"
#include "framework/Const.h"

class Entity;

// Lets the stage camera follow one customer during the tutorial, from where it stands when the customer is in the
// centre. Sits on the stage camera.
class EasyCameraTrace : public SingletonComponent<EasyCameraTrace> {
public:
    Ref<EasyCameraMove> camMove;
    FIELDS(EasyCameraTrace, camMove)

    void SetTraceEntity(const Entity* entity);
    void BeginTrace(float dur);  // seconds until the customer is in the centre
    void FinishTrace();

    void LateUpdate() override;

private:
    void BeginFollowing();
    const Node* Traced() const;  // null while there is nobody to see

    int traceEntity = Const::Invalid_Int;  // the entity's id: a customer who has left is another one's object
    bool isTrace = false;
    bool isCentred = false;
    Vec3 beginTraceOffset{0};
    bool wasCameraMovementEnabled = false;  // this follow took the pan
};

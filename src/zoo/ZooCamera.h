#pragma once
#include <vector>

#include "camera/FingerCamera.h"
#include "framework/messages/MessageListener.h"
#include "framework/messages/ZooMessages.h"

// The zoo's camera. It may go as far as the zoo has grown.
class ZooCamera : public FingerCamera, public MessageListener {
public:
    void Awake() override;
    void OnDestroy() override;

protected:
    bool CouldMoveTo(Vec2 moveTo) const override;
    Vec2 NearestTo(Vec2 refused) const override;

private:
    void OnLoadZooSceneFinished();
    void OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message);
    void WhenExtendScene(int groupID);
    std::vector<Vec2> cameraArea;  // left below, left above, right above, right below; empty until the zoo is loaded
};

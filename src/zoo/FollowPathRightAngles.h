#pragma once
#include <string>
#include <vector>

#include "framework/Countdowns.h"
#include "framework/FollowPath.h"

// One rounded corner of a road.
struct RightAnglesControllNode {
    Vec3 forwardPos{0};  // where the turn ends
    Vec3 backPos{0};     // where it begins
    Vec3 turnOrg{0};     // centre of its quarter circle
    int turnSign = 0;    // of the change of heading about the vertical axis
};
using Corners = std::vector<RightAnglesControllNode>;

// Drives its owner along a road of right angles: straight on each leg, on a quarter circle around each corner. At the
// end it stops and tells so. Road and corners belong to the caller.
class FollowPathRightAngles : public BehaviourBase {
public:
    static Corners GenControllNodeList(const std::vector<Vec3>& path);

    // Throws, with the name, for a road without a corner. All who drive a named road share its corners.
    void Init(EntityMovable* owner, const std::string& pathName, const std::vector<Vec3>& path, float speed);
    void Init(EntityMovable* owner, const std::string& pathName, const std::vector<Vec3>& path, const Corners& corners,
              float speed);
    void Drive(const std::vector<Vec3>& path, const Corners& corners, bool forward);  // the next road
    void Tick(int deltaTimeMS) override;
    bool IsPassed(Vec3 pos) const override;
    bool IsForward() const { return isForward; }

    bool isArrivedEnd = false;

protected:
    virtual void WhenArrivedEndPos();

private:
    void Follow(int deltaTimeMS);
    void TickTurn(int deltaTimeMS);
    void Face(Vec3 target);
    bool IsArrivedTarget(Vec3 target) const;

    const std::vector<Vec3>* pathPosList = nullptr;
    const Corners* ctrList = nullptr;
    size_t idxCtr = 0;    // the next corner
    float turnSpeed = 0;  // degrees a millisecond
    IntCD turnCD;         // runs during a turn
    bool isForward = true;
};

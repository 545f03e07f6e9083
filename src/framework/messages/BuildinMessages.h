#pragma once
#include "engine/Fields.h"
#include "framework/messages/GameMessageDefine.h"
#include "framework/messages/Message.h"

class FollowPath;
class BehaviourBase;

// The messages of the framework itself.

struct OnlyMessageID {};

struct MessageInt {
    int val = 0;
    FIELDS(MessageInt, val)
};

struct MessageString {
    std::string str{};
    FIELDS(MessageString, str)
};

// A walker has reached the end of its path.
struct MessageArrived {
    FollowPath* followPath = nullptr;
    bool isArrivedEnd = false;  // how the walker stood, for the log: it may be gone when somebody reads that
    int nextPosIdx = 0;
    size_t pathLen = 0;
    FIELDS(MessageArrived, isArrivedEnd, nextPosIdx, pathLen)
};

struct MessageArrivedEx {
    BehaviourBase* followPath = nullptr;
};

struct WanderArrived {
    int entityID = 0;
    FIELDS(WanderArrived, entityID)
};

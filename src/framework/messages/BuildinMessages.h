#pragma once
#include "framework/messages/GameMessageDefine.h"
#include "framework/messages/Message.h"

class FollowPath;
class BehaviourBase;

// The messages of the framework itself.

struct OnlyMessageID {};

struct MessageInt {
    int val = 0;
    template <class V>
    static void Fields(V& v) {
        v("val", &MessageInt::val);
    }
};

struct MessageString {
    std::string str{};
    template <class V>
    static void Fields(V& v) {
        v("str", &MessageString::str);
    }
};

// A walker has reached the end of its path.
struct MessageArrived {
    FollowPath* followPath = nullptr;
    bool isArrivedEnd = false;  // how the walker stood, for the log: it may be gone when somebody reads that
    int nextPosIdx = 0;
    size_t pathLen = 0;
    template <class V>
    static void Fields(V& v) {
        v("isArrivedEnd", &MessageArrived::isArrivedEnd);
        v("nextPosIdx", &MessageArrived::nextPosIdx);
        v("pathLen", &MessageArrived::pathLen);
    }
};

struct MessageArrivedEx {
    BehaviourBase* followPath = nullptr;
};

struct WanderArrived {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &WanderArrived::entityID);
    }
};

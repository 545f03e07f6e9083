#pragma once
#include "platform/UnionSDK.h"

// Shows the splash advert; the game starts when it is over, when there is none, or when it never answers.
class GDTSplashManager {
public:
    static void FetchAndShowIn();
};

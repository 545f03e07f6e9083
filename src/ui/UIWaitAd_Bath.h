#pragma once
#include "ui/WaitAdPage.h"

// That of the advert manager.
class UIWaitAd_Bath final : public WaitAdPage {
public:
    UIWaitAd_Bath() : WaitAdPage("UIPrefab/Bath/UIWaitAd_Bath") {}
};

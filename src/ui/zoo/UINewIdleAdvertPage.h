#pragma once
#include "ui/zoo/ZooPage.h"
#include "zoo/PlayerNumberOfVideosWatched.h"

// Offers hearts or coins for an advert. Its data is the kind of the advert: that of the heart box or of the balloon.
class UINewIdleAdvertPage final : public ZooPage {
public:
    UINewIdleAdvertPage() : ZooPage("UIPrefab/NewIdleAdvert") {}
    void Attach() override;
    void Active() override;
    void Hide() override;

private:
    void OnClickReceive();
    static void Pay(AdTagFM adTagFM, const BigInt& coin);

    AdTagFM adTagFM{};
    BigInt coin = 0;  // or hearts
};

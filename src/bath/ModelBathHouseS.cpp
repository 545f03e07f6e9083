/*
 * Turns the saved levels of the entry changing room into places and an arrival rate, and shows the
 * free places on a board of digits. Places and rate are computed once and kept, so after a level
 * or a boost changes, the matching refresh must run before the new value counts. The board is told
 * a number only when DigitalScreenDisplay is called.
 */
#include "bath/ModelBathHouseS.h"

#include "bath/BathFormulas.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/SceneObjects.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/Log.h"
#include "shell/GlobalDataManager.h"

void ModelBathHouse::Init(int newNumServiceLv, int newMaxWaitQueue, int newCdLv) {
    numServiceLv = newNumServiceLv;
    cdLv = newCdLv;
    currServiceQueue = 0;
    ResetLine(newMaxWaitQueue);
    RefreshMaxService();
    RefreshCD();
}

void ModelBathHouse::RefreshMaxService() {
    maxServiceQueue = BathFormulas::LockerPlaces(
        numServiceLv, GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::AddBathHouseMaxService));
}

void ModelBathHouse::RefreshCD() {
    serviceCDPerMinu = BathFormulas::ArrivalsPerMinute(cdLv, BathPlayer().buffData.buffRatioPassengerMul);
    // The gap between arrivals derives from the rate just set, so the two lines keep this order.
    serviceCD = BathFormulas::DurationMS(serviceCDPerMinu);
}

BathCoin ModelBathHouse::GetUpgradeNumServiceLvFee() const { return BathCoin(BathFormulas::LockerFee(numServiceLv)); }
BathCoin ModelBathHouse::GetUpgradeCDLvFee() const { return BathCoin(BathFormulas::ArrivalFee(cdLv)); }

void DigitalScreen::Init(const std::vector<std::string>& bitRootPath) {
    bitList.clear();
    for (const std::string& path : bitRootPath) {
        OneBit& bit = bitList.emplace_back();
        for (int digit = 0; digit < 10; digit++) {
            Node& shown = RequiredObject(fmt::format("{}/{}", path, digit));
            shown.SetActive(false);
            bit.goList.emplace_back(&shown);
        }
        // All ten digits were hidden above, so showing 0 agrees with the lastIdx that a new OneBit
        // starts with.
        bit.Show(0);
    }
}

void DigitalScreen::OneBit::Show(int idx) {
    // Hiding comes first: when the digit stays the same, the second line switches it on again.
    goList[size_t(lastIdx)]->SetActive(false);
    goList[size_t(idx)]->SetActive(true);
    lastIdx = idx;
}

void DigitalScreen::Show(int num) {
    // With two digits beyond is 100: 99 fits, while 100 leaves the board as it was. 7 shows 7 on
    // the lowest digit and 0 on the next.
    int beyond = 1;
    for (size_t i = 0; i < bitList.size(); i++) beyond *= 10;
    if (num < 0 || num >= beyond) return;
    for (OneBit& bit : bitList) {
        bit.Show(num % 10);
        num /= 10;
    }
}

void DigitalScreen::ShowTest(int num, int bit) {
    for (const char digit : fmt::format("{:0{}}", num, bit)) Log::Message("{}", digit);
}

void ModelBathHouseS::Init() {
    const BathHouseData& data = BathPlayer().GetBathStageData().GetBathHouse();
    model.Init(data.numServiceLv, GameConst::maxServiceWait, data.cdLv);
    digitalScreen.Init(bath_globalConfig::getInstace().BathHouse_Digit);
    DigitalScreenDisplay();
}

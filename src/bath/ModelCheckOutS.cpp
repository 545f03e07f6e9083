/*
 * Builds the check-out counters that the save records, shows their cashiers, and decides which
 * counter a bather goes to and whether another can be built. A counter exists here only if the
 * stage data has its record, so a new one must be written to the save before AddModel is called.
 * The cashier nodes belong to the scene; this code only keeps references and switches them on.
 */
#include "bath/ModelCheckOutS.h"

#include "bath/BathFormulas.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "bath/SceneObjects.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "shell/LogicTables.h"

void ModelCheckOut::Init(int newIdxQueue, int newMaxServiceQueue, int newMaxWaitQueue, int newCdLv, float space) {
    idxQueue = newIdxQueue;
    cdLv = newCdLv;
    ResetSeats(newMaxServiceQueue);
    ResetLine(newMaxWaitQueue);
    const Vec3 seat = SceneBuildinPosManager::GetInstance()
                          .GetLittleZooBuildinPos(int(BathBuilding::CheckOutCounter))
                          ->visitPosList.at(size_t(idxQueue));
    // The line runs from the seat towards lower x: with the seat at 10 and a space of 2 the points
    // are 8, 6, 4. They are appended, so this expects a counter that has just been made, as
    // AddModel does.
    for (int k = 0; k < maxWaitQueue; k++) queuePos.emplace_back(seat.x - float(k + 1) * space, 0, seat.z);
    RefreshCD();
}

BathCoin ModelCheckOut::GetUpgradeCDLvFee() const {
    return BathCoin(BathFormulas::CheckOutSpeedFee(*bath_casherConfig::getInstace().getCell(idxQueue), cdLv));
}

// Must follow UpgradeCDLv, which raises the level alone; the rate and the milliseconds stay old
// until then.
void ModelCheckOut::RefreshCD() {
    const float permanent = GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::CheckOutCD);
    serviceCDPerMinu =
        BathFormulas::CheckOutPerMinute(*bath_casherConfig::getInstace().getCell(idxQueue), cdLv, permanent);
    serviceCD = BathFormulas::DurationMS(serviceCDPerMinu);
}

void ModelCheckOutS::Init() {
    const int offered = GlobalData().logicTableBathCasher->GetNumCheckOut(BathPlayer().sceneID);
    for (int i = 0; i < offered; i++) {
        Node& cashier = RequiredObject(std::string(GameConst::checkOutNPC) + std::to_string(i));
        // Cashiers after the first stay hidden until their counter is added below. The first is
        // left as the scene has it.
        if (i > 0) cashier.SetActive(false);
        serviceNPCList.emplace_back(&cashier);
    }
    for (const BathCheckOutData& checkOut : BathPlayer().GetBathStageData().GetCheckOutList())
        if (AddModel(checkOut.buildingID))
            if (Node* cashier = GetServiceNPC(GetCount() - 1)) cashier->SetActive(true);
}

void ModelCheckOutS::Release() {
    serviceNPCList.clear();
    models.clear();
}

bool ModelCheckOutS::AddModel(int idxQueue) {
    const BathCheckOutData* checkOut = BathPlayer().GetBathStageData().GetCheckOut(idxQueue);
    // The second test keeps idxQueue unique, which GetModel relies on when it returns the first
    // match.
    if (!checkOut || GetModel(idxQueue)) return false;
    models.push_back(std::make_unique<ModelCheckOut>());
    models.back()->Init(idxQueue, GameConst::maxCheckOutService, GameConst::maxCheckOutWait, checkOut->cdLv,
                        GameConst::checkOutSpace);
    return true;
}

Node* ModelCheckOutS::GetServiceNPC(int idx) const {
    return idx >= 0 && size_t(idx) < serviceNPCList.size() ? serviceNPCList[size_t(idx)].Get() : nullptr;
}

ModelCheckOut* ModelCheckOutS::GetModel(int idx) const {
    for (const auto& model : models)
        if (model->idxQueue == idx) return model.get();
    return nullptr;
}

BathCoin ModelCheckOutS::GetCreateCheckOutFee(int idx) {
    return BathCoin(bath_casherConfig::getInstace().getCell(idx)->opencost);
}

// The smallest Expected wins, and a tie goes to the lower index: with 3, 2 and 2 at counters 0, 1
// and 2 the answer is counter 1. Null if no counter is built.
ModelCheckOut* ModelCheckOutS::ChooseHoldModle() const {
    ModelCheckOut* best = nullptr;
    for (const auto& model : models)
        if (!best || std::pair(model->Expected(), model->idxQueue) < std::pair(best->Expected(), best->idxQueue))
            best = model.get();
    return best;
}

// The first obstacle found decides the answer, in the order count, table row, required room,
// coins. Only a finished stage and a missing room replace the text; for the other answers the
// caller gets orgInfo back.
int ModelCheckOutS::CouldCreate(int sceneID, const std::string& orgInfo, std::string& info) const {
    const I18N& i18n = *GlobalData().i18n;
    info = orgInfo;
    // The number of counters serves as the index of the next one, which holds as long as they are
    // built in order from 0.
    const int next = GetCount();
    if (next >= GlobalData().logicTableBathCasher->GetNumCheckOut(sceneID)) {
        // After the last stage there is no next row, and orgInfo stays.
        if (const bath_sceneCell* stage = bath_sceneConfig::getInstace().getCell(BathPlayer().sceneID + 1))
            info = i18n.GetL10N("Build_tips_2", i18n.GetL10N(stage->scenename));
        return AllCreated;
    }
    const bath_casherCell* cell = bath_casherConfig::getInstace().getCell(next);
    if (!cell) return NoSuchCounter;
    // A zero in open means that the counter needs no room first.
    if (cell->open != 0 && !GlobalData().modelServiceS->GetModel(cell->open)) {
        info =
            i18n.GetL10N("Build_tips_1", i18n.GetL10N(bath_buildupConfig::getInstace().getCell(cell->open)->buildname));
        return NeedsService;
    }
    // Having exactly the price is enough.
    return BathPlayer().GetCoin().GetBigInt() < cell->opencost ? NeedsCoins : Could;
}

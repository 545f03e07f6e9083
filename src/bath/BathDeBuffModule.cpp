/*
 * Ages the player's debuffs: a message adds or strengthens one, Tick lets its time run, and the
 * offline reply takes the whole absence off at once. The entries live in BathPlayer().deBuffData,
 * so they outlast the module. After each passage of time RunWhileLeft decides whether a countdown
 * goes on or stops.
 */
#include "bath/BathDeBuffModule.h"

#include "shell/GlobalDataManager.h"

namespace {
void RunWhileLeft(DeBuff& deBuff) {
    if (deBuff.IsVaild())
        deBuff.CD.Run();
    else
        deBuff.CD.Stop();
}
}  // namespace

void BathDeBuffModule::Init() {
    Listen(&BathDeBuffModule::OnAddDeBuff, {GameMessageDefine::AddDeBuff});
    Listen(&BathDeBuffModule::OnCalcOfflineReply, {GameMessageDefine::CalcOfflineReply});
}

void BathDeBuffModule::OnAddDeBuff(const BroadcastDeBuffMessage& request) {
    BathDeBuffData& data = BathPlayer().deBuffData;
    DeBuff* deBuff = data.GetDeBuff(DeBuffType(request.deBuffType));
    if (!deBuff) {
        auto added = std::make_shared<DeBuff>();
        added->Init(request.deBuffType, request.deBuffValue, request.deBuffCD);
        added->CD.Run();
        data.AddDeBuff(std::move(added));
    } else if (request.deBuffCD > 0 && !deBuff->IsVaild()) {
        // An expired entry is set up again in place, so the list holds no second one of its type.
        // The next Tick starts its countdown through RunWhileLeft.
        deBuff->Init(request.deBuffType, request.deBuffValue, request.deBuffCD);
    } else {
        deBuff->buffVal += request.deBuffValue;
    }
}

void BathDeBuffModule::Tick(int deltaTimeMS) {
    for (const auto& deBuff : BathPlayer().deBuffData.deBuffList) {
        deBuff->Tick(deltaTimeMS);
        RunWhileLeft(*deBuff);
    }
}

void BathDeBuffModule::OnCalcOfflineReply() {
    for (const auto& deBuff : BathPlayer().deBuffData.deBuffList) {
        deBuff->CD.cd -= double(GlobalData().realOfflineSeconds);
        RunWhileLeft(*deBuff);
    }
}

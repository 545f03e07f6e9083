#include "bath/BathExpressModule.h"

#include "bath/ModelExpress.h"
#include "shell/GlobalDataManager.h"

void BathExpressModule::Tick(int) {
    for (const auto& [id, group] : GlobalData().modelExpress->GetExpRequestDict()) {
        if (group->queue.IsEmpty() || group->isPlaying) continue;
        ExpressionRequest* quest = group->queue.Pop();
        const Expression expression = *quest;
        quest->Release();
        if (!expression.followTrans) continue;
        expression.Play([group = group] { group->isPlaying = true; }, [group = group] { group->isPlaying = false; });
    }
}

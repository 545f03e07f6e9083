/*
 * In each tick takes requests from every idle queue until one starts to play; isPlaying then holds
 * back the rest until the end callback clears it.
 */
#include "bath/BathExpressModule.h"

#include "bath/ModelExpress.h"
#include "shell/GlobalDataManager.h"

void BathExpressModule::Tick(int) {
    for (const auto& [id, group] : GlobalData().modelExpress->GetExpRequestDict())
        while (!group->queue.IsEmpty() && !group->isPlaying) {
            ExpressionRequest* quest = group->queue.Pop();
            // The expression is copied and the condition asked before Release, as the request is
            // not touched after it.
            const Expression expression = *quest;
            const bool isTrue = quest->isTrue();
            quest->Release();
            if (!isTrue) continue;
            expression.Play([group = group] { group->isPlaying = true; },
                            [group = group] { group->isPlaying = false; });
        }
}

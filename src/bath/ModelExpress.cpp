/*
 * Shows expressions over bathers and stores those that must wait for their turn. Play takes a
 * bubble from the pool, lets a tween scale it and keep it over the bather, and gives it back at
 * the end. AddRequest only queues; a request stays in its group until it is popped, and whoever
 * pops it must release it to its own pool.
 */
#include "bath/ModelExpress.h"

#include "config/bath/bath_globalConfig.h"
#include "engine/Figure.h"
#include "engine/Tween.h"
#include "framework/PoolManager.h"

ObjectPool<ExpressionRequest> ExpressionRequest::pool;

Expression Expression::Over(Node* bather, ResType resType) {
    const bath_globalConfig& settings = bath_globalConfig::getInstace();
    return {resType,
            bather,
            settings.exp_orgScale,
            settings.exp_maxScale,
            settings.exp_animDuration,
            settings.exp_expDuration,
            {0, settings.exp_offsetY, 0}};
}

void Expression::Play(std::function<void()> startCB, std::function<void()> endCB) const {
    if (startCB) startCB();
    const int resource = PoolManager::Catalogue().GetRandomRes(resType);
    Node* bubble = PoolManager::GetInstance().GetSceneObjectPool(resource).New();
    // Everything is captured by value, because the tween goes on after Play returns and a pooled
    // request may be released and reused by then. With no node to follow, the bubble stays where
    // it is.
    const auto place = [bubble, follow = followTrans, offset = offset] {
        if (follow) bubble->SetPosition(Figure::SeenAt(*follow) + offset);
    };
    place();
    // The number of loops below is a whole number: 2 shown with 0.5 a pulse makes 4, and a
    // remainder is dropped. So animDuration must be above zero.
    bubble->SetLocalScale(Vec3(orgScale));
    // The bubble ends the tween with it. It outlives its pool while the next stage is read.
    Tween::Start(animDuration,
                 [bubble, place, from = orgScale, to = maxScale](float part) {
                     bubble->SetLocalScale(Vec3(from + (to - from) * part));
                     place();
                 })
        .SetEase(Ease::InSine)
        .SetLoops(int(expDuration / animDuration), true)
        .SetTarget(*bubble)
        .OnComplete([bubble, resource, endCB = std::move(endCB)] {
            bubble->SetLocalScale(Vec3(0));
            // The pool is looked up again by resource, since it may be gone by now. The callback
            // runs either way.
            if (SceneObjectPool* pool = PoolManager::GetInstance().IsBelongSceneObjectPool(resource))
                pool->Delete(bubble);
            if (endCB) endCB();
        });
}

void ModelExpress::AddRequest(ExpressionRequest* quest) {
    auto& group = expRequestDict[quest->queueID];
    if (!group) group = std::make_shared<ExpressionGroup>(ExpressionGroup{quest->queueID, false, {}});
    group->queue.Push(quest);
}

// Requests still waiting go back to their pool before the groups are dropped; their isTrue is not
// asked.
void ModelExpress::Release() {
    for (const auto& [id, group] : expRequestDict)
        while (!group->queue.IsEmpty()) group->queue.Pop()->Release();
    expRequestDict.clear();
}

#pragma once
#include <map>

#include "config/bath/resourceConfig.h"
#include "engine/Fifo.h"
#include "engine/Node.h"
#include "framework/ObjectPool.h"

struct ExpressionGroup;

// A small face that pops up over a bather, pulses and vanishes.
struct Expression {
    ResType resType = ResType::BatherExp_Sad;
    Ref<Node> followTrans;
    float orgScale = 1, maxScale = 1, animDuration = 0, expDuration = 0;
    Vec3 offset{0};

    static Expression Over(Node* bather, ResType resType);  // with the game's own measures
    void Play(std::function<void()> startCB = nullptr, std::function<void()> endCB = nullptr) const;
};

// An expression that waits for its turn: one queue never shows two at once.
struct ExpressionRequest : Expression, IObjectPoolable {
    int queueID = 0;
    std::function<bool()> isTrue;  // still, when its turn has come
    static ExpressionRequest* New() { return pool.New(); }
    void Release() { pool.Delete(this); }
    void OnDeathToPool() override { followTrans = nullptr; }

private:
    static ObjectPool<ExpressionRequest> pool;
};

// One queue: a check-out counter has one.
struct ExpressionGroup {
    int queueID = 0;
    bool isPlaying = false;
    Fifo<ExpressionRequest*> queue;
};

// The expressions that wait for their turn, by queue. The express module plays them.
class ModelExpress {
public:
    void AddRequest(ExpressionRequest* quest);
    std::map<int, std::shared_ptr<ExpressionGroup>>& GetExpRequestDict() { return expRequestDict; }
    void Release();

private:
    std::map<int, std::shared_ptr<ExpressionGroup>> expRequestDict;  // shared with the bubbles that are showing
};

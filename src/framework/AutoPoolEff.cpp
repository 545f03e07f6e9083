#include "framework/AutoPoolEff.h"

#include "framework/AutoPoolManager.h"

void AutoPoolEff::PlayEff(Node* parent) {
    Node* effect = AutoPoolManager::GetInstance().GetPool(resPath).New();
    effect->SetParent(parent, Node::Keep::Local);
    q.Push(effect);
    sp.Init(effect);
    sp.Play();
    Invoke(&AutoPoolEff::BackToPool, deathTime);
}

void AutoPoolEff::BackToPool() {
    if (q.IsEmpty()) return;
    // An effect that went with its stage has no pool to go back to.
    if (Node* effect = q.Pop()) AutoPoolManager::GetInstance().GetPool(resPath).Delete(effect);
    sp.UnInit();
}

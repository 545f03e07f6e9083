/*
 * Changes what existing scene nodes display: which child is switched on, how full a ring is, what
 * a rising amount says. The functions keep no state of their own; the coin effect lives in the
 * SimpleParticle that the caller passes in.
 */
#include "zoo/SceneSigns.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/moneyConfig.h"
#include "config/zoo/sceneConfig.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/ResourceManager.h"
#include "shell/MinerBigInt.h"
#include "zoo/PlayerData.h"

void SceneSigns::ShowDigit(const Node* place, int digit) {
    if (!place) return;
    // With three children, digit 1 leaves only the middle one on, and a digit outside 0 to 2
    // switches them all off.
    for (int i = 0; i < place->ChildCount(); i++) place->Child(i)->SetActive(i == digit);
}

Node* SceneSigns::ShowRing(Node* ring, Vec3 place, float part) {
    ring->SetPosition(place);
    ring->Find("Image_Skill")->Get<Image>()->SetFillAmount(part);
    return ring;
}

Node* SceneSigns::ShowAmount(Node* sign, const std::string& text, const BigInt& amount) {
    Node* label = sign->Find(text);
    label->SetActive(true);
    label->Get<Text>()->SetText("+" + MinerBigInt::ToDisplay(amount));
    label->Get<Animator>()->Play("UINumber");
    return sign;
}

void SceneSigns::PlayCoins(SimpleParticle& coins, Vec3 place) {
    // An effect that is already set up is kept, even if the current scene has changed since.
    if (!coins.isInit) {
        const int money = sceneConfig::getInstace().GetRow(SavedZoo().currSceneID).moneyid;
        coins.Init(ResourceManager::GetInstance().LoadSceneObject(moneyConfig::getInstace().GetRow(money).moneyeffect));
    }
    coins.owner->SetPosition(place);
    coins.Play();
}

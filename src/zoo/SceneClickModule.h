#pragma once
#include <map>

#include "config/zoo/BubbleConfig.h"
#include "framework/Const.h"
#include "framework/Countdowns.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "framework/SimpleParticle.h"
#include "shell/GameModule.h"

class Image;

// A bubble that floats over something in the zoo and pays when it is tapped.
struct SceneClickObject {
    ClickedType clickedType{};
    int littleZooID = Const::Invalid_Int;
    Ref<Node> relationGo;   // what it floats over
    Ref<Node> clickGo;      // what is tapped
    Ref<Node> thingGo;      // of the lawns: there as long as the bubble is, and can be tapped as well
    Ref<Node> UIGo;         // the amount that rises, its sparks, and how far the next coins are
    Ref<Node> handGo;       // of the guide
    Ref<Node> sliderTrans;  // only over pens
    Ref<Image> sliderUI;
    SimpleParticle flutterEffSp;
    IntCD* spawnCD = nullptr;  // until it shows
    IntCD* existCD = nullptr;  // until it pays by itself
    bool isShown = false;

    void Show();
    void Hide();
    void Follow();
    void Pay(const BigInt& amount);
    void SetSlider(float part);  // below 0: hidden
    const BubbleCell& Row() const;
};

// The bubbles of the zoo: two gift boxes, a shop, and over each open pen its coins and its hearts. Taps come in here.
class SceneClickModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Release() override;
    void Tick(int deltaTimeMS) override;

private:
    using Bubbles = std::map<int, SceneClickObject>;  // by pen
    SceneClickObject& Create(ClickedType kind, int littleZooID, Node* relationGo, int seconds);
    void CreateReserveAnimalClickObject(int littleZooID);
    void CreateNoramlAnimalClickObject(int littleZooID);
    Bubbles& Of(ClickedType kind) { return bubbles[size_t(kind)]; }

    void OnSpawned(SceneClickObject& bubble);
    void Collect(SceneClickObject& bubble);  // pays, and begins to count again
    static void IncomeAnimalCoin(SceneClickObject& bubble);
    static void SetCoinToSlider(const SceneClickObject& bubble);  // what it will pay
    static void IncomeAnimalHeart(SceneClickObject& bubble);

    static void OpenPage(int littleZooID);                            // of a pen that was tapped
    static bool IsGuideSceneClick(const PenguinSceneClicked& click);  // the guide lets it pass
    void OnPenguinSceneClicked(const PenguinSceneClicked& click);
    void OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message);
    void OnBroadcastBuyPenguinNormalAnimal(const MessageInt& littleZooID);
    void OnBroadcastPenguinLittleZooStage(const BroadcastDetailValueOfPlayerData& message);
    void OnGuidaPageEvent_Step(const MessageInt& step);

    Bubbles bubbles[5];  // by kind
    VoidParamIntCDs spawnCDs, existCDs;
};

/*
 * Runs the bubbles over the scene that pay the player. A hidden bubble waits for its spawnCD,
 * OnSpawned shows it, and a tap leads to Collect, which hides it, pays and starts the wait again;
 * hearts are also collected when their existCD ends, and coins of pens with a stage at once. Tick
 * drives both countdown lists and keeps bubbles above their animals. Purchases add bubbles, and
 * the guide limits which taps count. Countdown callbacks hold references to the bubbles, so an
 * entry must neither move nor vanish while its countdown lives.
 */
#include "zoo/SceneClickModule.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/buildupConfig.h"
#include "engine/Collider.h"
#include "engine/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/Entity.h"
#include "framework/ResourceManager.h"
#include "framework/SoundManager.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UIBuildOpenPage.h"
#include "ui/zoo/UINewIdieGuidePage.h"
#include "ui/zoo/UINewIdleAdvertPage.h"
#include "ui/zoo/UINewIdleBuildPage.h"
#include "zoo/NewBieGuide.h"
#include "zoo/PlayerData.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/SceneSigns.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooSceneClick.h"

namespace {
ZooIncomeData& Income() { return GlobalData().zoo->zooIncomeData; }
ZooGameAnimalData& Animals() { return GlobalData().zoo->zooGameAnimalData; }
const buildupCell& Pen(int littleZooID) { return buildupConfig::getInstace().GetRow(littleZooID); }
// Throws when the save has no such pen.
int StageOf(int littleZooID) { return SavedZoo().GetPenguinLittleZooModuleData(littleZooID).stage; }
// Passes a missing animal on as null, so callers can test the node alone.
Node* NodeOf(const EntityMovable* animal) { return animal ? animal->GetTrans() : nullptr; }

void Add(MessageId<SetValueOfPlayerData> wallet, const BigInt& amount) { Send(wallet, {0, amount, 0}); }
// The bubble shows the amount and the message credits it; one without the other would leave the
// display and the wallet apart.
void PayCoins(SceneClickObject& bubble, const BigInt& coins) {
    bubble.Pay(coins);
    Add(GameMessageDefine::AddCoinOfPlayerDataMSSC, coins);
}

// Raises each task of this type and reports its new progress; without such a task nothing happens.
void Count(PenguinTaskType type) {
    for (PenguinTask& task : SavedZoo().penguinTaskModuleData.taskList)
        if (task.taskType == type) GamePoint_New::GamePoint_gold_draw(int(type), ++task.taskProcess2);
}
}  // namespace

// ---- One bubble

const BubbleCell& SceneClickObject::Row() const { return BubbleConfig::getInstace().GetRow(int(clickedType)); }

// The UI moves even while the bubble is hidden, because the slider and the rising amount are seen
// then. The click object needs its place only when shown.
void SceneClickObject::Follow() {
    if (!relationGo) return;
    const Vec3 place = relationGo->Position() + Vec3(0, Row().ClickObjOffsetY, 0);
    if (isShown) clickGo->SetPosition(place);
    UIGo->SetPosition(place);
}

// isShown has to be set before Follow, or the click object would appear at its old place. The
// slider goes off, since the wait is over.
void SceneClickObject::Show() {
    isShown = true;
    clickGo->SetActive(true);
    if (thingGo) thingGo->SetActive(true);
    SetSlider(-1);
    Follow();
}

// The UI node stays on, so that the amount can still rise after the bubble is gone.
void SceneClickObject::Hide() {
    isShown = false;
    clickGo->SetActive(false);
    if (thingGo) thingGo->SetActive(false);
    handGo->SetActive(false);
    Follow();
}

// Display only: the wallet is credited by the caller.
void SceneClickObject::Pay(const BigInt& amount) {
    SceneSigns::ShowAmount(UIGo, "FlutterText", amount);
    flutterEffSp.Play();
}

// From 0 to 1 the part fills the bar, so 0.25 is a quarter; a negative value hides it. Kinds
// without a slider are skipped.
void SceneClickObject::SetSlider(float part) {
    if (!sliderTrans) return;
    sliderTrans->SetActive(part >= 0);
    if (part >= 0) sliderUI->SetFillAmount(part);
}

// ---- All of them

void SceneClickModule::Init() {
    Listen(&SceneClickModule::OnPenguinSceneClicked, {GameMessageDefine::PenguinSceneClicked});
    Listen(&SceneClickModule::OnBroadcastOpenNewLittleZoo, {GameMessageDefine::BroadcastOpenNewLittleZoo});
    Listen(&SceneClickModule::OnBroadcastBuyPenguinNormalAnimal, {GameMessageDefine::BroadcastBuyPenguinNormalAnimal});
    Listen(&SceneClickModule::OnBroadcastPenguinLittleZooStage, {GameMessageDefine::BroadcastPenguinLittleZooStage});
    Listen(&SceneClickModule::OnGuidaPageEvent_Step, {GameMessageDefine::GuidePageEvent_Step});
    // These exist once in the scene and not for a pen, so their key is Invalid_Int. The shop waits
    // its usual period at first, the gift boxes a separate starting time.
    for (const ClickedType kind : {ClickedType::ClickShop, ClickedType::GiftBoxCoin, ClickedType::GiftBoxHeart}) {
        const BubbleCell& row = BubbleConfig::getInstace().GetRow(int(kind));
        Create(kind, Const::Invalid_Int, Scene::Get().Find(row.RelationPath),
               kind == ClickedType::ClickShop ? row.CdTime : row.StartGameShowTime);
    }
    const PlayerZoo& zoo = SavedZoo();
    for (const PenguinLittleZooModuleData& pen : zoo.penguinLittleZooModuleDatas) {
        // Closed pens get their bubbles when the messages about opening and buying arrive.
        if (pen.sceneID != zoo.currSceneID || pen.level < 1) continue;
        CreateReserveAnimalClickObject(pen.littleZooID);
        CreateNoramlAnimalClickObject(pen.littleZooID);
    }
    spawnCDs.Run();
    existCDs.Run();
}

void SceneClickModule::Release() {
    spawnCDs.Release();
    existCDs.Release();
}

// Expects a kind and pen that have no bubble yet: the map would hand back the old entry, and a
// further scene object would be loaded for it.
SceneClickObject& SceneClickModule::Create(ClickedType kind, int littleZooID, Node* relationGo, int seconds) {
    SceneClickObject& bubble = Of(kind)[littleZooID];
    bubble.clickedType = kind;
    bubble.littleZooID = littleZooID;
    bubble.relationGo = relationGo;
    const BubbleCell& row = bubble.Row();
    Node* root = ResourceManager::GetInstance().LoadSceneObject(row.ResPath);
    root->SetParent(Scene::Get().Find("SceneClick"), Node::Keep::Local);
    bubble.clickGo = root->Find(row.ClickPath);
    bubble.clickGo->Add<ZooSceneClickTag>()->Set(kind, littleZooID);
    // A place may have a part called "thing" that appears with the bubble. It gets the same tag,
    // so a tap on it counts as a tap on the bubble.
    bubble.thingGo = relationGo ? relationGo->Find("thing") : nullptr;
    if (bubble.thingGo) bubble.thingGo->Add<ZooSceneClickTag>()->Set(kind, littleZooID);
    bubble.UIGo = root->Find(row.UiPath);
    bubble.handGo = root->Find(row.HandPath);
    bubble.flutterEffSp.Init(root->Find(row.FlutterEffPath));
    root->Find(row.FlutterTxtPath)->SetActive(false);
    bubble.sliderTrans = bubble.UIGo->Find("Slider");
    if (bubble.sliderTrans) bubble.sliderUI = bubble.sliderTrans->Find("bar")->Get<Image>();
    // Needs the nodes found above, and gives the UI its first position.
    bubble.Hide();
    // Tables give seconds and countdowns take milliseconds: 30 becomes 30000.
    bubble.spawnCD =
        spawnCDs.AddCD(seconds * 1000, nullptr, [this, &bubble](IntCD&, IVoidParam*) { OnSpawned(bubble); });
    return bubble;
}

// The slider also carries the coming amount, so the loaded object of this kind must have one.
void SceneClickModule::CreateReserveAnimalClickObject(int littleZooID) {
    SetCoinToSlider(Create(ClickedType::ReserveAnimal, littleZooID, NodeOf(Animals().GetReserveAnimals(littleZooID)),
                           Pen(littleZooID).goldgettime));
}

// A pen without a normal animal gets no heart bubble yet; the first purchase creates it.
void SceneClickModule::CreateNoramlAnimalClickObject(int littleZooID) {
    if (Node* animal = NodeOf(Animals().GetOneNormalAnimal(littleZooID)))
        Create(ClickedType::NormalAnimal, littleZooID, animal, Pen(littleZooID).lovegettime);
}

void SceneClickModule::Tick(int deltaTimeMS) {
    // While this is false, countdowns and bubbles stand still together.
    if (!CouldRun()) return;
    spawnCDs.Tick(deltaTimeMS);
    existCDs.Tick(deltaTimeMS);
    for (auto& [littleZooID, bubble] : Of(ClickedType::ReserveAnimal)) {
        bubble.Follow();
        // The bar fills as the wait runs down: 3000 of 12000 milliseconds left give 1 - 0.25 =
        // 0.75. A shown bubble is skipped, or its slider would come back.
        if (!bubble.isShown) bubble.SetSlider(1 - float(bubble.spawnCD->cd) / float(bubble.spawnCD->org));
    }
    for (auto& [littleZooID, bubble] : Of(ClickedType::NormalAnimal)) bubble.Follow();
}

void SceneClickModule::OnSpawned(SceneClickObject& bubble) {
    // Not before: the last amount rises where its heart was.
    if (bubble.clickedType == ClickedType::NormalAnimal)
        if (Node* next = NodeOf(Animals().GetOneNormalAnimal(bubble.littleZooID))) bubble.relationGo = next;
    bubble.Show();
    // A pen with a stage needs no tap: the bubble is shown and collected in the same call.
    if (bubble.clickedType == ClickedType::ReserveAnimal && StageOf(bubble.littleZooID) > 0) return Collect(bubble);
    if (bubble.clickedType != ClickedType::NormalAnimal) return;
    // Made at the first heart and used again for later ones, so a pen doesn't gather countdowns.
    if (!bubble.existCD) {
        bubble.existCD = existCDs.AddCD(globalConfig::getInstace().lovecollectiontime * 1000, nullptr,
                                        [this, &bubble](IntCD&, IVoidParam*) { Collect(bubble); });
        // The guide waits for the player's tap.
        if (SavedZoo().isNewGuide && GlobalData().zoo->newBieGuide_step <= TapHearts) bubble.existCD->Stop();
        return;
    }
    // Collecting stopped it, so the full time has to be set again and the countdown restarted.
    bubble.existCD->ResetOrg(bubble.existCD->org);
    bubble.existCD->Run();
}

// Reached by a tap, by the end of existCD or straight from OnSpawned. Hiding comes first, so a
// further tap finds nothing to collect.
void SceneClickModule::Collect(SceneClickObject& bubble) {
    bubble.Hide();
    switch (bubble.clickedType) {
        case ClickedType::ClickShop:
            PayCoins(bubble, Income().perMinsClickShop.GetRefreshData().GetBigInt());
            Count(PenguinTaskType::ClickShopTimes);
            Send(GameMessageDefine::BroadcastCompleteOneClickShop);
            break;
        case ClickedType::GiftBoxCoin:
            PayCoins(bubble, Income().perMinsGiftBoxReward.GetRefreshData().GetBigInt());
            Count(PenguinTaskType::GiftBoxTimes);
            Send(GameMessageDefine::BroadcastCompleteOneGiftBox);
            break;
        case ClickedType::ReserveAnimal:
            IncomeAnimalCoin(bubble);
            break;
        case ClickedType::NormalAnimal:
            IncomeAnimalHeart(bubble);
            break;
        case ClickedType::GiftBoxHeart:
            // Pays nothing here; the page decides what follows, while the bubble already waits for
            // its next turn.
            PageMgr::ShowPage<UINewIdleAdvertPage>(AdTagFM::Add_Heart_Advert);
            break;
        default:
            break;
    }
    // A period of 90 sets the wait to 90000 milliseconds, which replaces a different first wait
    // such as that of the gift boxes. At 0 the length given to Create is used again.
    const int period = bubble.Row().CdTime;  // pens have their own
    if (period > 0)
        bubble.spawnCD->ResetOrg(period * 1000);
    else
        bubble.spawnCD->Reset();
    bubble.spawnCD->Run();
}

void SceneClickModule::IncomeAnimalCoin(SceneClickObject& bubble) {
    const PerTimeOneLittleZooIncome* income = Income().perTimeLittleZooIncome.GetIncome(bubble.littleZooID);
    // Without an income record nothing is paid, but Collect still restarts the wait.
    if (!income) return;
    PayCoins(bubble, income->coin.GetBigInt());
    // The income may have changed since the last round, so the label is brought up to date for the
    // next wait.
    SetCoinToSlider(bubble);
}

void SceneClickModule::SetCoinToSlider(const SceneClickObject& bubble) {
    if (const PerTimeOneLittleZooIncome* income = Income().perTimeLittleZooIncome.GetIncome(bubble.littleZooID))
        bubble.sliderTrans->Find("income")->Get<Text>()->SetText(income->coin.GetShow());
}

void SceneClickModule::IncomeAnimalHeart(SceneClickObject& bubble) {
    // After a tap it would still be running and would collect the hidden bubble a second time. It
    // stops before the income test, so this holds without an income too.
    if (bubble.existCD) bubble.existCD->Stop();
    const PerTimeOneLittleZooIncome* income = Income().perTimeLittleZooIncome.GetIncome(bubble.littleZooID);
    if (!income) return;
    // Asked anew at each collection: 40 hearts become 80 when it says yes.
    const BigInt hearts = income->heart.GetBigInt() * (PlayerDataModule::IsGetAnimalHeartDouble() ? 2 : 1);
    bubble.Pay(hearts);
    Add(GameMessageDefine::AddHeartOfPlayerData, hearts);
    Send(GameMessageDefine::BroadcastCompleteOneHeart);
}

// ---- Taps and purchases

void SceneClickModule::OnPenguinSceneClicked(const PenguinSceneClicked& click) {
    // The guide's filter stands before everything else, so a refused tap neither opens a page nor
    // pays.
    if (!IsGuideSceneClick(click)) return;
    if (click.clickedType == ClickedType::LittleZoo) return OpenPage(click.littleZooID);
    const auto bubble = Of(click.clickedType).find(click.littleZooID);
    // Covers both a bubble that was never made and one that is waiting, so a quick second tap pays
    // nothing.
    if (bubble == Of(click.clickedType).end() || !bubble->second.isShown) return;
    if (SoundManager* sound = SoundManager::GetInstance()) sound->PlaySound(GameConst::soundSceneMoney);
    Collect(bubble->second);
    // The guide hears of the tap after the payment is done.
    UINewIdieGuidePage::GetGuideStageEventHandling(click.clickedType);
}

// An open pen shows its own page, and of the closed ones just the next in order can be bought. A
// tap on a later pen does nothing.
void SceneClickModule::OpenPage(int littleZooID) {
    const PlayerZoo& zoo = SavedZoo();
    int idx = 0;
    if (zoo.GetPenguinOpenedLittleZooIDIndexOfData(littleZooID, idx))
        PageMgr::ShowPage<UINewIdleBuildPage>(littleZooID);
    else if (littleZooID == zoo.GetFirstUnopenPenguinLittleZooID())
        PageMgr::ShowPage<UIBuildOpenPage>(littleZooID);
}

bool SceneClickModule::IsGuideSceneClick(const PenguinSceneClicked& click) {
    // Outside the guide all taps count. Within it a kind passes at its own step alone, and kinds
    // without a step, such as the shop, are refused.
    if (!UINewIdieGuidePage::IsGuiding()) return true;
    const int step = GlobalData().zoo->newBieGuide_step;
    switch (click.clickedType) {
        case ClickedType::ReserveAnimal:
            return step == TapCoins;
        case ClickedType::GiftBoxCoin:
            return step == TapGift;
        case ClickedType::NormalAnimal:
            return step == TapHearts;
        case ClickedType::LittleZoo:
            // The step decides which pen may be tapped; at other steps the wanted id is
            // Invalid_Int, which matches no pen.
            return click.littleZooID == (step == OpenSecondPen ? GameConst::Second_LittleZooID
                                         : step == RaiseStage  ? GameConst::First_LittleZooID
                                                               : Const::Invalid_Int);
        default:
            return false;
    }
}

void SceneClickModule::OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message) {
    // The animal's node is looked up here once and not again, so the animal should stand in the
    // scene before this message comes.
    CreateReserveAnimalClickObject(message.littleZooID);
}

void SceneClickModule::OnBroadcastBuyPenguinNormalAnimal(const MessageInt& littleZooID) {
    // Later purchases need no new bubble: OnSpawned picks an animal of the pen anew each time.
    if (!Of(ClickedType::NormalAnimal).contains(littleZooID.val)) CreateNoramlAnimalClickObject(littleZooID.val);
}

// From its first stage on a pen pays by itself: also what waits there now.
void SceneClickModule::OnBroadcastPenguinLittleZooStage(const BroadcastDetailValueOfPlayerData& message) {
    // detailVal is the pen. The new value equals the increase only when it rose from 0: 1 after +1
    // fits, 2 after +1 doesn't.
    const auto bubble = Of(ClickedType::ReserveAnimal).find(message.detailVal);
    if (message.currVal == message.deltaVal && bubble != Of(ClickedType::ReserveAnimal).end() && bubble->second.isShown)
        Collect(bubble->second);
}

void SceneClickModule::OnGuidaPageEvent_Step(const MessageInt& step) {
    // Finds the bubble of the first pen, or the single coin gift, and does nothing if it isn't
    // there.
    const auto forFirst = [&](ClickedType kind, auto&& act) {
        const int key = kind == ClickedType::GiftBoxCoin ? Const::Invalid_Int : GameConst::First_LittleZooID;
        if (const auto bubble = Of(kind).find(key); bubble != Of(kind).end()) act(bubble->second);
    };
    // Hide takes the hand away again once the bubble is collected.
    const auto showHand = [](SceneClickObject& bubble) { bubble.handGo->SetActive(true); };
    if (step.val == TapCoins) forFirst(ClickedType::ReserveAnimal, showHand);
    if (step.val == TapGift) forFirst(ClickedType::GiftBoxCoin, showHand);
    if (step.val == TapHearts) forFirst(ClickedType::NormalAnimal, showHand);
    // Before this step the colliders stay as they are. From it up to and including SeeStage the
    // first pen's bubbles can't be hit, and after that they can again.
    if (step.val < ShowFirstPen) return;
    for (const ClickedType kind : {ClickedType::ReserveAnimal, ClickedType::NormalAnimal})
        forFirst(kind,
                 [&](SceneClickObject& bubble) { bubble.clickGo->Get<Collider>()->SetEnabled(step.val > SeeStage); });
}

/*
 * Shows the world map, where each scene is a piece that can be selected and perhaps entered.
 * Attach collects the pieces and the resting positions of what moves later, and Active redraws
 * them from WorldMapModel and subscribes to changes of the balances. A click selects a piece with
 * a shadow and a larger scale, then leads to the unlock page if the scene is open but not yet
 * browsed, or else to a short hint. Entering closes the map and loads the selected scene. The
 * selection, the pieces and the hint's tweens are kept between clicks, so each new click first
 * clears what the last one left.
 */
#include "ui/zoo/UIMapPage.h"

#include "config/zoo/moneyConfig.h"
#include "config/zoo/sceneConfig.h"
#include "engine/ui/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/MinerBigInt.h"
#include "ui/GraphicTweens.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UISceneUnlockPage.h"
#include "ui/zoo/WorldMapConfig.h"
#include "zoo/PlayerData.h"
#include "zoo/WorldMapModel.h"
#include "zoo/ZooGame.h"

namespace {
const sceneCell& Row(int sceneID) { return WorldMapModel::configInst().GetRow(sceneID); }
const moneyCell& MoneyOf(int sceneID) { return moneyConfig::getInstace().GetRow(Row(sceneID).moneyid); }

std::string PerMinute(int sceneID) {
    return MinerBigInt::ToDisplay(WorldMapModel::GetSceneEarningsPerMinute(sceneID)) +
           UIPage::GetL10NString("Ui_Text_67");
}

// The object may have been destroyed during the wait, so the reference is tested again afterwards.
Routine WaitDestroyObject(float waitSeconds, Ref<Node> object) {
    co_await Seconds(waitSeconds);
    if (object) object->Destroy();
}
}  // namespace

std::string UIMapPage::NameOf(const sceneCell& scene) { return GetL10NString(scene.scenename, scene.sceneorder); }

void UIMapPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    Node* config = ResourceManager::GetInstance().LoadSceneObject("configs/world_map_config");
    config->SetParent(pageObject, Node::Keep::Local);
    mapConfig = config->Get<WorldMapConfig>();
    RegistBtnAndClick("MapBg/CloseButton", [this] { PageMgr::ClosePage(this); });
    enterSceneButton = RegistCompent<Node>("MapBg/GetIntoButton");
    RegistBtnAndClick(enterSceneButton, [this] { OnEnterSceneButtonClick(); });
    enterSceneButton->SetActive(false);
    pieceInfoHint = RegistCompent<Node>("SceneInfo");
    // The hint is moved each time it is shown, so its resting place is kept here as the fixed
    // start.
    pieceInfoHintOrigPos = pieceInfoHint->LocalPosition();
    pieceInfoHint->SetActive(false);
    for (const auto& [key, row] : WorldMapModel::GetAllSceneCell()) {
        const int sceneID = std::stoi(key);
        Node* piece = RegistCompent<Node>(fmt::format("MapBg/SceneGroup_{}/Scene_{}", row.scenetype, sceneID));
        // The lock's position is saved before any swing can move it; ShowAsNew starts from it and
        // returns to it.
        pieces[sceneID] = {piece, piece->Find("LockIcon")->LocalPosition(), {}, {}};
        RegistBtnAndClick(
            piece, [this, sceneID] { OnPieceActButtonClick(sceneID); }, false);
    }
}

void UIMapPage::Active() {
    UIPage::Active();
    // The model is set up first because the updates below read from it.
    WorldMapModel::Init();
    UpdatePieceInfoDisplay();
    UpdatePieceStatesDisplay();
    SetCurrScenePointer();
    ShowBalances();
    using namespace GameMessageDefine;
    Listen(&UIMapPage::ShowBalances,
           {BroadcastCoinOfPlayerDataMSSC, BroadcastStarOfPlayerData, BroadcastDiamondOfPlayerData});
    Listen(&UIMapPage::OnLeaveSceneCoinChanged, {GameMessageDefine::BroadcastLeaveSceneCoin});
}

void UIMapPage::ShowBalances() {
    const Node& group = *pageObject->Find("MapBg/MoneyGroup");
    SetSprite(group, "Money_1/GoldIcon", MoneyOf(WorldMapModel::currSceneId()).moneyicon);
    SetText(group, "Money_1/Text", WorldMapModel::playerCoinQuantity());
    SetText(group, "Money_1/MText", WorldMapModel::playerEarningsQuantity() + GetL10NString("Ui_Text_67"));
    SetText(group, "Money_2/Text", std::to_string(WorldMapModel::playerStarQuantity()));
    SetText(group, "Money_3/Text", std::to_string(WorldMapModel::playerDiamondQuantity()));
}

void UIMapPage::UpdatePieceInfoDisplay() {
    for (const int type : WorldMapModel::GetAllSceneType()) {
        const auto scenes = WorldMapModel::FilterSceneCell(type);
        // The first scene's star requirement stands for the whole region. front() needs every
        // listed type to have at least one scene.
        SetText(*pageObject, fmt::format("MapBg/SceneGroup_{}/BigLock/StarBg/StarNum", type),
                std::to_string(scenes.front().second->openstar));
        for (const auto& [sceneID, scene] : scenes) SetText(*pieces[sceneID].node, "MapName", NameOf(*scene));
    }
}

// A region without an open scene has one lock for all of it.
void UIMapPage::UpdatePieceStatesDisplay() {
    for (const int type : WorldMapModel::GetAllSceneType()) {
        const bool hasOneUnlocked = WorldMapModel::HasUnlockedSceneByType(type);
        pageObject->Find(fmt::format("MapBg/SceneGroup_{}/BigLock", type))->SetActive(!hasOneUnlocked);
        for (const auto& [sceneID, scene] : WorldMapModel::FilterSceneCell(type))
            UpdatePieceState(sceneID, *scene, hasOneUnlocked);
    }
}

// Draws one piece by its state. In a closed region a closed scene is dark and shows neither lock
// nor stars, as the region's BigLock stands for them. In an open region it shows its own lock and
// the stars it needs. An open scene that wasn't browsed keeps the lock and is marked as new. A
// browsed one shows its name, with the income if it is the scene the player's stars point to, or
// else Perfecttext.
void UIMapPage::UpdatePieceState(int sceneID, const sceneCell& scene, bool isRegionOpen) {
    MapPiece& piece = pieces[sceneID];
    const bool isOpen = WorldMapModel::IsUnlocked(sceneID), isEntered = isOpen && WorldMapModel::IsBrowsed(sceneID);
    const bool earns = isEntered && sceneID == ZooPlayer().GetcurrSceneIDByStar();
    const Node& node = *piece.node;
    node.Get<Image>()->SetColour(isOpen ? Vec4(1) : mapConfig->pieceDarkMaterial);
    node.Find("MapName")->SetActive(isEntered);
    node.Find("LockIcon")->SetActive(!isEntered && (isOpen || isRegionOpen));
    node.Find("StarBg")->SetActive(isRegionOpen && (earns || !isEntered));
    node.Find("Perfecttext")->SetActive(isEntered && !earns);
    // The same icon and number serve two purposes: currency and income per minute for the earning
    // scene, star and required stars for the rest.
    SetSprite(node, "StarBg/StarIcon", earns ? MoneyOf(sceneID).moneyicon : mapConfig->starSprite);
    SetText(node, "StarBg/StarNum", earns ? PerMinute(sceneID) : std::to_string(scene.openstar));
    ShowAsNew(piece, isOpen && !isEntered);
}

void UIMapPage::UpdatePieceCoinDisplay() {
    for (const auto& [sceneID, piece] : pieces)
        if (WorldMapModel::IsUnlocked(sceneID) && WorldMapModel::IsBrowsed(sceneID))
            SetText(*piece.node, "StarBg/StarNum", PerMinute(sceneID));
}

// Its lock swings, and a bubble calls.
void UIMapPage::ShowAsNew(MapPiece& piece, bool isNew) {
    // The bubble itself records whether the piece is marked, so repeated updates don't stack
    // bubbles or tweens.
    if (bool(piece.tipsBubble) == isNew) return;
    Node& lock = *piece.node->Find("LockIcon");
    if (!isNew) {
        // The tween is stopped before the lock is put back, or it would go on moving it.
        piece.unbrowseTween.Stop();
        lock.SetLocalPosition(piece.lockedSymbolOrigPos);
        piece.tipsBubble->Destroy();
        piece.tipsBubble = nullptr;
        return;
    }
    // Half the range to one side: a range of 20 moves the lock 10 from its resting place.
    const Vec3 swing(mapConfig->unbrowseSymbolAnimRange / 2, 0, 0);
    piece.unbrowseTween =
        Tween::MoveLocal(lock, piece.lockedSymbolOrigPos + swing, mapConfig->unbrowseSymbolAnimDuration)
            .SetEase(mapConfig->unbrowseSymbolAnimCurve)
            .SetLoops(-1, true);
    piece.tipsBubble = PlaceSign(*pageObject->Find("TipsBubble"), piece, mapConfig->unbrowseBubbleOffset);
}

// A copy of the sign over the piece.
Node* UIMapPage::PlaceSign(Node& sign, const MapPiece& piece, Vec2 offset) {
    Node* copy = sign.Clone(pageObject);
    // The world position comes first, since the piece and the copy have different parents. The
    // offset is then added in the page's own coordinates.
    copy->SetPosition(piece.node->Find("TipsBubbleNode")->Position());
    copy->SetLocalPosition(copy->LocalPosition() + Vec3(offset, 0));
    copy->SetActive(true);
    return copy;
}

void UIMapPage::SetCurrScenePointer() {
    // Active runs this at every opening, so the pointer of the last time has to go first.
    if (currScenePointer) currScenePointer->Destroy();
    currScenePointer =
        PlaceSign(*pageObject->Find("TipsPointer"), pieces[WorldMapModel::currSceneId()], mapConfig->currPointerOffset);
}

void UIMapPage::OnPieceActButtonClick(int pieceId) {
    // Looked up with find because the selected id may not belong to a piece yet, and the index
    // operator would add an empty one.
    if (const auto before = pieces.find(selectedPieceId); before != pieces.end())
        before->second.node->SetLocalScale(Vec3(1));
    selectedTween.Stop();
    if (selectedShadow) selectedShadow->Destroy();
    selectedPieceId = pieceId;

    Node& piece = *pieces[pieceId].node;
    Node* shadow = pageObject->Find("Shadow")->Clone(piece.Parent());
    shadow->Get<Image>()->SetColour(mapConfig->selectedShadowColor);
    shadow->SetPosition(piece.Position());
    shadow->SetLocalPosition(shadow->LocalPosition() + Vec3(mapConfig->selectedShadowDist, 0));
    shadow->SetActive(true);
    selectedShadow = shadow;
    // Later siblings are drawn on top, so the order matters: the shadow lies under the piece, and
    // the region's lock stays above both.
    for (Node* node : {shadow, &piece, piece.Parent()->Find("BigLock")}) node->SetAsLastSibling();
    for (Node* node : {shadow, &piece})
        selectedTween = Tween::Scale(*node, Vec3(mapConfig->selectedScale, 1), mapConfig->selectedAnimDuration)
                            .SetEase(mapConfig->selectedAnimCurve);
    SetSceneStateData(pieceId);
}

// An open scene that wasn't browsed goes through the unlock page, and closing that page enters the
// scene directly if it can be entered. For the others the button appears where allowed, and the
// hint plays.
void UIMapPage::SetSceneStateData(int pieceId) {
    if (WorldMapModel::IsUnlocked(pieceId) && !WorldMapModel::IsBrowsed(pieceId)) {
        PageMgr::ShowPage<UISceneUnlockPage>(pieceId);
        PageMgr::GetPage<UISceneUnlockPage>()->onClose.push_back([this](int) {
            ShowEnterButton();
            OnEnterSceneButtonClick();
        });
        return;
    }
    ShowEnterButton();
    // A hint still running from an earlier click would otherwise hide the new one when its own
    // time is up.
    Routines::Stop(pieceInfoHintAnimRoutine);
    pieceInfoHintAnimRoutine = Routines::Start(*pageObject, FinishShowPieceInfoHint(pieceId));
}

// Says what the scene is like, rises and fades.
Routine UIMapPage::FinishShowPieceInfoHint(int pieceId) {
    constexpr float move = 0.3f, stay = 2;
    const Vec3 step(0, 60, 0);
    const sceneCell& scene = Row(pieceId);
    SetText(*pieceInfoHint, "NameText", scene.israwopen < 1 ? GetL10NString("Ui_Text_113") : NameOf(scene));
    SetText(*pieceInfoHint, "SceneTipsText", GetL10NString(scene.scenetips));
    // A run that was cut short may have left its tweens going, and they would work against the
    // reset of alpha and position below.
    hintMove.Stop();
    hintFade.Stop();
    CanvasGroup& group = *pieceInfoHint->Get<CanvasGroup>();
    group.SetAlpha(1);
    pieceInfoHint->SetLocalPosition(pieceInfoHintOrigPos);
    pieceInfoHint->SetActive(true);
    hintMove = Tween::MoveLocal(*pieceInfoHint, pieceInfoHintOrigPos + step, move);
    co_await Seconds(stay);
    hintMove = Tween::MoveLocal(*pieceInfoHint, pieceInfoHintOrigPos + step * 2.0f, move);
    hintFade = TweenAlpha(group, 0, move);
    co_await Seconds(move);
    pieceInfoHint->SetActive(false);
}

// The button is offered only for a browsed scene that can be entered and isn't the present one.
void UIMapPage::ShowEnterButton() {
    enterSceneButton->SetActive(WorldMapModel::IsBrowsed(selectedPieceId) &&
                                WorldMapModel::CouldEnter(selectedPieceId) &&
                                selectedPieceId != WorldMapModel::currSceneId());
}

void UIMapPage::OnEnterSceneButtonClick() {
    // The conditions are tested again because the unlock page's callback also comes here, when the
    // map may be closed or the scene not enterable.
    if (!isActive() || !WorldMapModel::CouldEnter(selectedPieceId) || selectedPieceId == WorldMapModel::currSceneId())
        return;
    enterSceneButton->SetActive(false);
    PageMgr::ClosePage(this);
    ZooGame::Load(selectedPieceId);
}

// One message can name several scenes, and each gets its own flying number over its piece. The
// config row of the scene's currency names the node to copy.
void UIMapPage::OnLeaveSceneCoinChanged(const BroadcastLeaveSceneCoin& message) {
    for (const auto& [sceneID, coins] : message.sceneCoinDict) {
        Node* effect = PlaceSign(*pageObject->Find(MoneyOf(sceneID).mapmoneyeffect), pieces.at(sceneID), Vec2(0));
        SetText(*effect, "UIFlutterText/Text", MinerBigInt::ToDisplay(coins));
        effect->Find("UIFlutterText/Text")->Get<Animator>()->Play("UINumber");
        // The routine runs on the copy itself and removes it after one second.
        Routines::Start(*effect, WaitDestroyObject(1, effect));
    }
}

/*
 * Holds what the zoo's pages share: opening and closing over the main page, reading pens and money
 * from the save, and filling lists, prices, bars and buttons. Active and Hide work as a pair, one
 * telling the main page to put its buttons away and the other to bring them back. The lookups
 * depend on the scene that is current at the time of the call.
 */
#include "ui/zoo/ZooPage.h"

#include "config/zoo/buildupConfig.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "framework/messages/BathMessages.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "zoo/PlayerData.h"

ZooPage::ZooPage(std::string uiPath, std::string closeButton, UIType type)
    : UIPage(std::move(uiPath), type), closeButton(std::move(closeButton)) {
    isSavePlayerData = true;
}

void ZooPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick(closeButton, [this] { PageMgr::ClosePage(this); });
}

void ZooPage::Active() {
    UIPage::Active();
    // Has to come before the message below: another ZooPage closed here asks in its Hide for the
    // main page's buttons, and they would come back under this page.
    PageMgr::CloseElsePage(name);
    Send(GameMessageDefine::UIMessage_ActiveButHidePart, {PageMgr::NameOf<UINewIdleUIMainPage>()});
}

void ZooPage::Hide() {
    // A page that isn't open must not send the message, or the buttons would return while another
    // page still covers them.
    if (!isActive()) return;
    UIPage::Hide();
    Send(GameMessageDefine::UIMessage_ActiveButShowPart, {PageMgr::NameOf<UINewIdleUIMainPage>()});
}

std::vector<int> ZooPage::GetAllLittleZooID() {
    std::vector<int> pens;
    // The table holds the buildings of all scenes under text keys, so rows are filtered by type
    // and scene and the key is turned into a number.
    for (const auto& [key, row] : buildupConfig::getInstace().AllData)
        if (row.buildtype == BuildingType::LittleZoo && row.scene == SavedZoo().currSceneID)
            pens.push_back(std::stoi(key));
    return pens;
}

PenguinLittleZooModuleData* ZooPage::FindLittleZoo(int littleZooID) {
    PlayerZoo& zoo = SavedZoo();
    const int idx = zoo.GetPenguinLittleZooIDIndexOfDataIdx(littleZooID);
    // The result points into the save itself, so a change made through it changes the save.
    return idx < 0 ? nullptr : &zoo.penguinLittleZooModuleDatas[size_t(idx)];
}

const BigInt& ZooPage::Coins() { return SavedZoo().playerCoin.BalanceIn(SavedZoo().currSceneID).GetBigInt(); }
const BigInt& ZooPage::Hearts() { return SavedZoo().playerHeart.BalanceIn(SavedZoo().currSceneID).GetBigInt(); }

void ZooPage::SetBar(const Node& part, std::string_view path, float amount) {
    part.Find(path)->Get<Image>()->SetFillAmount(amount);
}

// What can't be bought any more has no picture of money either: the word moves to the middle.
void ZooPage::SetPrice(const Node& part, std::string_view path, const BigInt& price, bool isMax) {
    constexpr Vec2 halfPicture(22, 0);
    SetText(part, path, isMax ? "MAX" : MinerBigInt::ToDisplay(price));
    Panel& picture = *part.Find(path)->Get<Panel>();
    // The picture should be shown exactly when isMax is false. If it already is as it should be,
    // stop here; otherwise each refresh would shift it by another 22.
    if (picture.Enabled() != isMax) return;
    picture.SetEnabled(!isMax);
    RectTransform& place = *picture.GetNode().Get<RectTransform>();
    // The shift is undone when a price returns: x goes from 10 to -12 at the maximum and back to
    // 10.
    place.SetAnchoredPosition(place.AnchoredPosition() + (isMax ? -halfPicture : halfPicture));
}

Button& ZooPage::SetClick(const Node& part, std::string_view path, std::function<void()> onClick, bool isClickable) {
    Node& node = *part.Find(path);
    Button& button = *node.Get<Button>();
    // The handler keeps a reference to the node, so the node has to outlive the button's click
    // handler.
    button.SetClick([&node, onClick = std::move(onClick)] {
        onClick();
        BtnScaleAnim(node);
        PageMgr::PlayButtonSound();
    });
    SwitchButtonUnClickable(button, isClickable);
    return button;
}

ScrollGridVertical& ZooPage::AddList(std::string_view list, std::string_view cell,
                                     std::function<void(const Node&, int)> fill) {
    ScrollGridVertical& grid = *AddCompentInChildren<ScrollGridVertical>(list);
    // The template cell is looked up below the grid's own node, so its path is relative to the
    // list.
    grid.tempCell = grid.GetNode().Find(cell);
    grid.AddCellListener([fill = std::move(fill)](ScrollGridCell& shown) { fill(shown.GetNode(), shown.index); });
    return grid;
}

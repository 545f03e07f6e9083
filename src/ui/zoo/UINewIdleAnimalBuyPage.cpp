/*
 * Fills a list with a cell for each pen and sells animals from it. The order of littleZooIDList,
 * read once in Attach, ties the index of a cell to its pen. A change of the coins calls Refresh,
 * which redraws the cells and with them the price and what can be bought. A purchase is sent as a
 * message and closes the page.
 */
#include "ui/zoo/UINewIdleAnimalBuyPage.h"

#include "config/zoo/animalupConfig.h"
#include "config/zoo/buildupConfig.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerDataModule.h"

void UINewIdleAnimalBuyPage::Attach() {
    ZooPage::Attach();
    littleZooIDList = GetAllLittleZooID();
    scrollGridVertical = &AddList("UIPage/AnimalBuygroup", "Cell", [this](const Node& cell, int index) {
        OnCellUpdate(cell, littleZooIDList.at(size_t(index)));
    });
    scrollGridVertical->SetCellCount(int(littleZooIDList.size()));
}

void UINewIdleAnimalBuyPage::Active() {
    ZooPage::Active();
    Listen(&UINewIdleAnimalBuyPage::Refresh, {GameMessageDefine::BroadcastCoinOfPlayerDataMSSC});
}

void UINewIdleAnimalBuyPage::Refresh() {
    scrollGridVertical->RefreshAllCells();
    SetText(*pageObject, "UIPage/NumberGroup/Text_2", std::to_string(PlayerDataModule::OnGetAllNormalAnimal()));
}

void UINewIdleAnimalBuyPage::OnCellUpdate(const Node& cell, int littleZooID) {
    const buildupCell& row = buildupConfig::getInstace().GetRow(littleZooID);
    const animalupCell& animal = animalupConfig::getInstace().GetRow(row.NormalAnimal);
    const PenguinLittleZooModuleData* pen = FindLittleZoo(littleZooID);
    // A pen that is in the save at level 0 still counts as locked.
    const bool isOpen = pen && pen->level > 0;
    cell.Find("OpenGroup")->SetActive(isOpen);
    cell.Find("LockGroup")->SetActive(!isOpen);
    const Node& group = *cell.Find(isOpen ? "OpenGroup" : "LockGroup");
    SetSprite(group, "Parameter/AnimalIcon", animal.icon);
    SetText(group, "Parameter/Text_1", GetL10NString(animal.nametranslate));
    if (!isOpen) return SetText(group, "Parameter/Text_3", GetL10NString("Ui_Text_145", GetL10NString(row.buildname)));

    const BigInt price = PlayerDataModule::GetBuyNormalAnimalCoin();
    const bool isFull = pen->numNormalAnimal >= row.maxanimal;
    SetText(group, "Parameter/NumberText", fmt::format("{}/{}", pen->numNormalAnimal, row.maxanimal));
    SetPrice(group, "BuyButton/Text", price, isFull);
    // The price has to be exceeded: at 100, 100 coins aren't enough and 101 are. The guide's
    // CanPay keeps the same rule with its + 1, so change both together.
    SetClick(
        group, "BuyButton",
        [this, littleZooID] {
            Send(GameMessageDefine::BuyPenguinNormalAnimal, {littleZooID});
            PageMgr::ClosePage(this);
        },
        !isFull && Coins() > price);
}

/*
 * Fills the list of level bands on the upgrade page, with one cell for each band of the present
 * building. OnClickInfo both opens and closes the list, and reads the level and bands anew at each
 * opening. The cells are kept in goInfoList, cloned from its first entry when more are needed.
 */
#include "bath/ModelServiceS.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"

// The list of level bands. It is filled when it opens and stays as it was until it is opened again.

void UIServiceUpgrade_Bath::RegistInfoList() {
    levelList = RegistCompent<Node>("level_list");
    txtInfoTitle = RegistCompent<Text>("level_list/bg/title");
    transInfoTitle = txtInfoTitle->GetText();
    infoCells = RegistCompent<Node>("level_list/bg/Scroll View/Viewport/Content");
    // The cell from the layout is the pattern for the clones, so it must stay at index 0.
    goInfoList.push_back(infoCells->Find("iconbg1"));
    RegistBtnAndClick("info_group/Button_info", [this] { OnClickInfo(); });
    // The list itself is a button too: a click on it runs the same toggle and closes it.
    RegistBtnAndClick(
        levelList, [this] { OnClickInfo(); }, false);
}

void UIServiceUpgrade_Bath::OnClickInfo() {
    levelList->SetActive(!levelList->ActiveSelf());
    if (!levelList->ActiveSelf()) return;
    const int level = Service().inComeLv;
    const auto band = GlobalData().logicTableBathBuildUpInfo->GetLevelInfo(building, level);
    if (band.cell) FullInfoList(band, level);
}

// A cell shows the way through its band, and what waits at its end.
void UIServiceUpgrade_Bath::FullInfoList(const LogicTableBathBuildUpInfo::LevelInfo& band, int level) {
    const auto& bands = *band.list;
    const size_t current = size_t(band.currIdx);
    const int levelMax = Service().Cell().pricelvmax;
    // With bands ending at 10, 25 and 100 and a cap of 100, the ends are 11, 26 and 100, as in
    // ShowBand.
    const auto end = [&](size_t i) { return bands[i]->lvmax < levelMax ? bands[i]->lvmax + 1 : bands[i]->lvmax; };

    infoCells->Find("iconbg/Icon")->Get<Image>()->SetSprite(bands[0]->icon);
    txtInfoTitle->SetText(FormatText(transInfoTitle, {end(current)}));
    while (goInfoList.size() < bands.size()) goInfoList.push_back(goInfoList[0]->Clone(infoCells));
    for (size_t i = 0; i < goInfoList.size(); i++) {
        const Node& cell = *goInfoList[i];
        // Buildings can differ in their number of bands: spare cells are hidden and kept for
        // later.
        goInfoList[i]->SetActive(i < bands.size());
        if (i >= bands.size()) continue;
        // The last band has no successor and shows its own icon and factor.
        const bath_buildinfoCell& next = *bands[std::min(i + 1, bands.size() - 1)];
        const int begin = i > 0 ? bands[i - 1]->lvmax : 0;
        // The fraction is not bounded here: with the bands above, level 11 gives 11/11 and 1/16,
        // and for the third band a value below 0.
        cell.Find("jindutiaobg/bar")->Get<Image>()->SetFillAmount(float(level - begin) / float(end(i) - begin));
        cell.Find("lv")->Get<Text>()->SetText(std::to_string(end(i)));
        cell.Find("Icon")->Get<Image>()->SetSprite(next.icon);
        cell.Find("profitnumber")->Get<Text>()->SetText("x" + MinerBigInt::ToDisplay(next.profitnext));
        // The first cell goes by the index of the present band, the others by level: at level 11
        // the mark is off in the first cell and on in the other two.
        cell.Find("getbg")->SetActive(i == 0 ? current == 0 : level < bands[i]->lvmax);
    }

    const LayoutGroup& row = *infoCells->Get<LayoutGroup>();
    const float step = goInfoList[0]->Rect()->Size().x + row.spacing.x / 2;
    Vec3 place = infoCells->LocalPosition();
    // Moves the row left by one step for each band before the present one. With a width of 200,
    // spacing 20, padding 10 and current 2, x is -10 - 2 * 210 = -430.
    place.x = -row.padding.x - float(current) * step;
    infoCells->SetLocalPosition(place);
}

/*
 * Walks through the pages of the running games and prints texts and buttons that a player could
 * not read or touch. For each language, a list of openings is played in the bath house, the zoo
 * and the cross-road game; after each, the game runs on until the page has settled, and a checker
 * measures what is shown. The paths of the pages made on the way are collected, so that the
 * templates no opening has reached can be shown bare at the end. One checker serves a whole
 * language and remembers what it has told.
 */
#include "PageCheck.h"

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <regex>
#include <set>

#include "config/bath/bath_taskConfig.h"
#include "Crossing.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "ui/bath/UI2xbuff_Bath.h"
#include "ui/bath/UIBathGateUpgrade_Bath.h"
#include "ui/bath/UIBathHouseUpgrade_Bath.h"
#include "ui/bath/UICheckOut_Bath.h"
#include "ui/bath/UIChest_Bath.h"
#include "ui/bath/UICreateScene_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIdiamond_Bath.h"
#include "ui/bath/UILuckyWheelPanel_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/bath/UIOverview_Bath.h"
#include "ui/bath/UIpassengers_Bath.h"
#include "ui/bath/UIPermanentBuff_Bath.h"
#include "ui/bath/UIquickmoney_Bath.h"
#include "ui/bath/UIRank_Bath.h"
#include "ui/bath/UIServiceDecoration_Bath.h"
#include "ui/bath/UIServiceDecorationNew_Bath.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/bath/UISeting_Bath.h"
#include "ui/bath/UIspeed_Bath.h"
#include "ui/bath/UItask_Bath.h"
#include "ui/PageMgr.h"
#include "ui/UIQuitGamePage.h"
#include "ui/UIShowException.h"
#include "ui/UIWaitAd_Bath.h"
#include "ui/zoo/UIAnimalTipsPage.h"
#include "ui/zoo/UIBuildOpenPage.h"
#include "ui/zoo/UIBuildShowPage.h"
#include "ui/zoo/UICollectWindowPage.h"
#include "ui/zoo/UIEditor.h"
#include "ui/zoo/UIMapPage.h"
#include "ui/zoo/UINewIdleAdvertPage.h"
#include "ui/zoo/UINewIdleAnimalBuyPage.h"
#include "ui/zoo/UINewIdleBuildPage.h"
#include "ui/zoo/UINewIdleStudyPage.h"
#include "ui/zoo/UIOfflineRewardPage.h"
#include "ui/zoo/UIPenguinTask.h"
#include "ui/zoo/UIReceivePage.h"
#include "ui/zoo/UISceneUnlockPage.h"
#include "ui/zoo/UITestToolWindowPage.h"
#include "ui/zoo/UIWaitAd.h"

namespace {
constexpr float leastLetters = 0.79f;  // of their size; 80 % are rounded down to half a pixel
constexpr float leastTarget = 72;      // reference units
constexpr double untilOpen = 1.5;      // the victory of the cross-road game lets its confetti fall first

// Its node on the screen, in reference units.
Rect BoxOf(const Node& node) {
    // Two opposite corners go from the node through the world into the canvas, then to pixels and
    // back to units. An axis may flip on the way, so the corners are sorted afterwards. The node
    // must stand under a canvas.
    const Canvas& canvas = *Canvas::Around(node);
    const auto place = [&](Vec2 corner) {
        const Vec3 inCanvas = canvas.GetNode().InverseTransformPoint(node.TransformPoint(Vec3(corner, 0)));
        return Vec2(canvas.ToPixels() * Vec4(inCanvas, 1)) / Canvas::PixelsPerUnit();
    };
    const Vec2 low = node.Rect()->LocalMin(), a = place(low), b = place(low + node.Rect()->Size());
    return {glm::min(a, b), glm::max(a, b)};
}

// The node itself counts as below, too; null doesn't.
bool IsBelow(const Node* node, const Node& top) {
    while (node && node != &top) node = node->Parent();
    return node;
}

class Checker {
public:
    explicit Checker(std::string language) : language(std::move(language)) {}

    void Check(const Node& page) {
        for (Text* text : page.GetAllInChildren<Text>(true)) CheckText(*text);
        for (Button* button : page.GetAllInChildren<Button>())
            if (button->IsRunning()) CheckButton(*button);
    }

private:
    // Names every fault once, however often the page is opened.
    void Tell(const Node& node, const std::string& fault, const std::string& more) {
        // The key leaves out `more`, so a text that is cut with other words or numbers later on
        // isn't told again.
        if (told.insert(node.Path() + fault).second) fmt::print("{} {}: {} {}\n", language, node.Path(), fault, more);
    }

    // Changes the text on the live page: amounts are replaced by wide ones before measuring, so
    // that the result doesn't depend on what the game has earned.
    void CheckText(Text& text) {
        // "1.5ab" becomes "888.88mm" and "12.3K" becomes "888.88M". "5min" stays, as a third
        // letter follows.
        static const std::regex coins("[\\d.]+[a-z][a-z]\\b"), few("[\\d.]+[KMBT]\\b");
        text.SetText(std::regex_replace(text.GetText(), coins, "888.88mm"));
        text.SetText(std::regex_replace(text.GetText(), few, "888.88M"));
        const Node& node = text.GetNode();
        if (text.GetText().empty()) return;
        if (const float letters = text.LetterScale(); letters < leastLetters)
            Tell(node, "shrunk", fmt::format("to {:.0f} %: {}", letters * 100, text.GetText()));
        // Texts that are switched off are still tested for shrinking, but not for their place.
        if (!node.IsActive()) return;
        const Rect box = BoxOf(node), room = RoomOf(node);
        if (box.min.x < room.min.x - 1 || box.max.x > room.max.x + 1)
            Tell(node, "cut", fmt::format("from {:.0f} to {:.0f}: {}", box.min.x, box.max.x, text.GetText()));
    }

    // The room a text may fill: inside a list the whole content, since the rest can be scrolled
    // to; in a layout group its parent; otherwise the screen. Only left and right are compared
    // with it.
    static Rect RoomOf(const Node& text) {
        if (const ScrollRect* list = ScrollRect::Around(text)) return BoxOf(list->Content()->GetNode());
        if (text.Parent()->Get<LayoutGroup>()) return BoxOf(*text.Parent());
        return {Vec2(0), Canvas::ScreenSize()};
    }

    void CheckButton(const Button& button) {
        const Node& node = button.GetNode();
        // Starts inside out, so that the first box sets all four sides. A button without anything
        // to touch keeps a negative size and is told as small.
        Rect target{Vec2(1e9f), Vec2(-1e9f)};
        for (const Graphic* graphic : node.GetAllInChildren<Graphic>()) {
            // Graphics that answer to another button within this one don't enlarge it.
            if (!graphic->raycast || graphic->GetNode().GetInParents<Button>() != &button) continue;
            const Rect box = BoxOf(graphic->GetNode());
            target = {glm::min(target.min, box.min), glm::max(target.max, box.max)};
        }
        const Vec2 size = target.Size();
        if (std::min(size.x, size.y) < leastTarget - 0.5f)
            Tell(node, "small", fmt::format("{:.0f} x {:.0f}", size.x, size.y));
        // A button further down a list would lie outside the view, so it is brought towards the
        // list's middle first. Its place has to be measured after that, below.
        if (ScrollRect* list = ScrollRect::Around(node)) {
            const Vec2 way = BoxOf(list->GetNode()).Centre() - BoxOf(node).Centre();
            list->ScrollBy({-way.x, way.y});
        }
        const Vec2 pixel = BoxOf(node).Centre() * Canvas::PixelsPerUnit();
        // A touch may land on a label or picture inside the button, which is as good as the button
        // itself.
        if (const Node* top = EventSystem::TopAt(pixel); !IsBelow(top, node))
            Tell(node, "covered", top ? "by " + top->Path() : "or not there to be touched");
    }

    std::string language;
    std::set<std::string> told;
};

// A save with very long numbers: services at level 4000 and 10 to the power of 80 coins.
BathPlayerData LateGame() {
    constexpr int stage = 6, level = 4000;
    BathPlayerData save = House::Full(stage);
    for (BathServiceData& service : save.GetBathStageData().serviceList) service.inComeLv = level;
    save.SetCoin(BigInt(10).Pow(80));
    save.SetDiamond(888888);
    return save;
}

template <class Page>
void Open(std::any data = {}) {
    PageMgr::ShowPage<Page>(std::move(data));
}

// Calls the button directly rather than through a touch, so it works even where something covers
// it. The page must have been opened before.
template <class Page>
void Click(const std::string& button) {
    PageMgr::GetPage<Page>()->pageObject->Find(button)->template Get<Button>()->Click();
}

// `open` is run later, with the game already going, so it must capture by value what it needs. An
// empty `part` has the whole page checked.
struct Opening {
    std::function<void()> open;
    const char* part = "";  // of the page, that covers the rest
};

// Only for pages that open without data. They are added in the order in which they are named.
template <class... Pages>
void AddPages(std::vector<Opening>& all) {
    (all.push_back({[] { Open<Pages>(); }}), ...);
}

// Everything that can be open; first the main page alone, with each task.
std::vector<Opening> Openings() {
    std::vector<Opening> all;
    for (int task = 1; task <= bath_taskConfig::getInstace().RowNum; task++) {
        // Sets the progress to just what the task needs, so that it shows as finished, and then
        // has the display refreshed.
        const auto begin = [task] {
            BathPlayer().taskData.TaskId = task;
            BathPlayer().taskData.CurrTaskFinishNum = bath_taskConfig::getInstace().GetRow(task).need;
            Send(GameMessageDefine::RefreshTask);
        };
        all.push_back({begin});
        all.push_back({[begin] { begin(), Open<UItask_Bath>(); }});
    }
    AddPages<UICreateService_Bath, UICheckOut_Bath, UIBathGateUpgrade_Bath, UIBathHouseUpgrade_Bath, UICreateScene_Bath,
             UIOverview_Bath, UIChest_Bath, UIPermanentBuff_Bath, UISeting_Bath, UI2xbuff_Bath, UILuckyWheelPanel_Bath,
             UIquickmoney_Bath, UIspeed_Bath, UIpassengers_Bath, UIoffline_Bath, UIRank_Bath, UIQuitGamePage,
             UIWaitAd_Bath>(all);
    all.push_back({[] { Open<UIRank_Bath>(), Click<UIRank_Bath>("info_group/2xButton"); }});
    all.push_back({[] { Open<UIShowException>(std::string("a fault\n\nin a place")); }});
    // The count is set before the page opens, once for each value from 0 to 4.
    for (int doublings = 0; doublings <= 4; doublings++)
        all.push_back({[doublings] { BathPlayer().lootData.lootIndex = doublings, Open<UIdiamond_Bath>(); }});
    for (const auto& [key, row] : bath_buildupConfig::getInstace().AllData) {
        const int building = std::stoi(key);
        const auto upgrade = [building] { Open<UIServiceUpgrade_Bath>(building); };
        all.push_back({upgrade});
        // The list of levels lies over the page that opened it. Only the list is checked, or the
        // buttons beneath would be told as covered.
        all.push_back({[upgrade] { upgrade(), Click<UIServiceUpgrade_Bath>("info_group/Button_info"); }, "level_list"});
        all.push_back({[building] { Open<UIServiceDecorationNew_Bath>(building); }});
        all.push_back({[building] { Open<UIServiceDecoration_Bath>(building); }});
    }
    return all;
}

// Those of the zoo, with each kind of task.
std::vector<Opening> ZooOpenings() {
    // The first opening does nothing, which leaves the main page to be checked alone.
    std::vector<Opening> all{{[] {}}};
    for (int task = 1; task <= 20; task++)
        all.push_back({[task] { SavedZoo().penguinTaskModuleData.currTaskID = task, Open<UIPenguinTask>(); }});
    AddPages<UITestToolWindowPage, UIEditor>(all);
    AddPages<UINewIdleStudyPage, UINewIdleAnimalBuyPage, UINewIdleBuildPage, UIOfflineRewardPage, UIAnimalTipsPage,
             UIWaitAd>(all);
    for (const auto& [key, row] : animalupConfig::getInstace().AllData)
        all.push_back({[animal = std::stoi(key)] { Open<UICollectWindowPage>(animal); }});
    all.push_back({[] { Open<UIBuildOpenPage>(1010); }});
    all.push_back({[] { Open<UIBuildShowPage>(1002); }});
    all.push_back({[] { Open<UIReceivePage>(2201); }});
    for (const int stars : {0, 40, 1000}) all.push_back({[stars] { SavedZoo().star = stars, Open<UIMapPage>(); }});
    all.push_back({[] { Open<UISceneUnlockPage>(13); }});
    for (const AdTagFM kind : {AdTagFM::Add_Heart_Advert, AdTagFM::Add_Viptiming_Advert})
        all.push_back({[kind] { Open<UINewIdleAdvertPage>(kind); }});
    return all;
}

// Makes paths comparable, as files and pages may spell them with different capitals. `tolower`
// needs an unsigned value; a negative char would be undefined.
std::string LowerCase(std::string text) {
    std::ranges::transform(text, text.begin(), [](unsigned char c) { return char(std::tolower(c)); });
    return text;
}

// A template alone, with the texts that stand in it.
class BarePage final : public UIPage {
public:
    // Takes the path as its name, which keeps the many templates apart.
    explicit BarePage(const std::string& path) : UIPage(path, UIType::Fixed) { name = path; }
    void Attach() override {
        UIPage::Attach();
        GetTransTemplateAllTextShow(*pageObject);
    }
};

// What no opening has made.
void CheckTemplates(House& house, Checker& checker, const std::set<std::string>& seen) {
    const std::filesystem::path folder = AssetFiles::GameFolder();
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder / "UIPrefab")) {
        const std::string path = file.path().lexically_relative(folder).replace_extension();
        if (!file.is_regular_file() || seen.contains(LowerCase(path))) continue;
        BarePage page(path);
        page.Show();
        house.Run(untilOpen);
        checker.Check(*page.pageObject);
        page.Hide();
    }
}

// Plays the openings one after the other. Each must leave the main page as the next one's starting
// point, so everything else is closed after the check.
void CheckGame(House& house, Checker& checker, const std::vector<Opening>& openings, std::set<std::string>& seen) {
    const std::string main = Game::Current().MainPage();
    for (const auto& [open, part] : openings) {
        open();
        house.Run(untilOpen);
        std::vector<UIPage*> pages = PageMgr::GetActivePages();
        // With another page open, the main page behind it would only yield covered buttons. It is
        // checked when it is the only one.
        if (pages.size() > 1) std::erase(pages, PageMgr::GetPage(main));
        for (const UIPage* page : pages) checker.Check(*part ? *page->pageObject->Find(part) : *page->pageObject);
        PageMgr::CloseAllPage(main);
    }
    // Read once at the end, when every page that the openings made is known.
    for (const UIPage* page : PageMgr::AllPages()) seen.insert(LowerCase(page->uiPath));
    fmt::print("{}", House::Faults());
}
}  // namespace

void CheckPages() {
    // The toast is no page; the loading page is gone before anything can be touched, and the tutorials' pages show only
    // what their lesson needs.
    std::set<std::string> seen{"uiprefab/titletext", "uiprefab/uiloading", "uiprefab/bath/uiguide_bath",
                               "uiprefab/uiguide"};
    for (const char* language : {"en", "zh", "zh_TW"}) {
        Platform::SetLanguage(language);
        // A new one for each language, so a fault that occurs in all three is printed three times.
        Checker checker(language);
        {
            // Each game lives in a block of its own and is gone before the next one starts.
            House house(LateGame());
            constexpr double untilAllOffers = 320;
            house.Run(untilAllOffers);
            CheckGame(house, checker, Openings(), seen);
        }
        {
            House zoo(House::Zoo(15));
            zoo.Run(10);
            CheckGame(zoo, checker, ZooOpenings(), seen);
        }
        {
            Crossing road(Crossing::After(88));
            std::vector<Opening> openings{{[] {}}};
            AddPages<UIGameFailPage, UIGameVictoryPage>(openings);
            CheckGame(road, checker, openings, seen);
        }
        // A fresh game for the templates, after all three lists have added to `seen`.
        House house(LateGame());
        CheckTemplates(house, checker, seen);
    }
}

/*
 * Keeps each page in allPages and, apart from that, a stack of raw pointers that is the way back.
 * ShowPage hands a page its data and shows or refreshes it; the ClosePage calls take pages off the
 * stack and bring back the one below. Templates come through two replaceable loaders. All state is
 * static, so Clear is what resets it.
 */
#include "ui/PageMgr.h"

#include <cxxabi.h>

#include <algorithm>
#include <cstdlib>

#include "framework/ResourceManager.h"
#include "framework/SoundManager.h"

namespace {
const std::string mainPage = "UIMain_Bath", zooMainPage = "UINewIdleUIMainPage", rewardPage = "UIMoneyEffect";
}

std::function<const Value*(const std::string&)> PageMgr::delegateSyncLoadUI = [](const std::string& path) {
    return ResourceManager::GetInstance().LoadObject(path);
};
// Calls back before it returns. It looks up the synchronous loader at each call, so replacing that
// one changes both.
std::function<void(const std::string&, std::function<void(const Value*)>)> PageMgr::delegateAsyncLoadUI =
    [](const std::string& path, const std::function<void(const Value*)>& done) { done(delegateSyncLoadUI(path)); };

std::string PageMgr::NameOf(const std::type_info& type) {
    // The demangled name is allocated with malloc and so must go to free; if demangling fails, the
    // raw name is used.
    const std::unique_ptr<char, decltype(&std::free)> readable(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    std::string name = readable ? readable.get() : type.name();
    // Drops one colon and overwrites the other: "A::B" becomes "A:B", then "A.B".
    for (size_t at; (at = name.find("::")) != std::string::npos;) name.erase(at, 1)[at] = '.';
    return name;
}

void PageMgr::ShowPage(UIPage& page, std::any pageData) {
    if (!page.isActive()) {
        // The data goes in before Show, so that the page can already read it while it opens.
        page.data = std::move(pageData);
        page.Show();
    } else if (pageData.has_value()) {
        page.data = std::move(pageData);
        page.Refresh();
    }
}

void PageMgr::ShowPageAsync(UIPage& page, std::function<void()> callback, std::any pageData) {
    if (page.isActive()) return ShowPage(page, std::move(pageData));
    page.data = std::move(pageData);
    page.AsyncShow(std::move(callback));
}

void PageMgr::ClosePage(UIPage* target) {
    if (!target) return;
    const bool isTop = !currentPageNodes.empty() && currentPageNodes.back() == target;
    // Comes before the check for an open page, so a hidden page also leaves the way back.
    std::erase(currentPageNodes, target);
    if (!target->isActive()) return;
    // Only closing the top page leads back. If the page below is still open, this call without
    // data changes nothing.
    if (isTop && !currentPageNodes.empty()) ShowPage(*currentPageNodes.back());
    target->Hide();
}

void PageMgr::ClosePage() {
    // The last page on the stack can't be closed this way, as there would be nothing to go back
    // to.
    if (currentPageNodes.size() < 2) return;
    UIPage* top = currentPageNodes.back();
    currentPageNodes.pop_back();
    ShowPage(*currentPageNodes.back());
    top->Hide();
}

void PageMgr::CloseElsePage(const std::string& pageName) {
    // Walks a copy of the list, because closing one page may show another, and a page registered
    // meanwhile would upset a loop over allPages itself.
    for (UIPage* page : AllPages())
        if (page->name != pageName && page->name != zooMainPage) ClosePage(page);
}

void PageMgr::CloseAllPage(const std::string& exceptPage) {
    for (UIPage* page : AllPages())
        if (page->name != exceptPage) ClosePage(page);
}

UIPage* PageMgr::GetPage(const std::string& pageName) {
    for (const auto& page : allPages)
        if (page->name == pageName) return page.get();
    return nullptr;
}

std::vector<UIPage*> PageMgr::AllPages() {
    std::vector<UIPage*> pages;
    for (const auto& page : allPages) pages.push_back(page.get());
    return pages;
}

std::vector<UIPage*> PageMgr::GetActivePages() {
    std::vector<UIPage*> pages = AllPages();
    std::erase_if(pages, [](const UIPage* page) { return !page->isActive(); });
    return pages;
}

bool PageMgr::OnlyHaveOneActivePage(const std::string& pageName) {
    const std::vector<UIPage*> open = GetActivePages();
    if (open.size() == 1) return open[0]->name == pageName;
    // The named page together with one reward page still counts as alone; three open pages never
    // do.
    return open.size() == 2 && std::ranges::all_of(open, [&](const UIPage* page) {
               return page->name == pageName || page->name.starts_with(rewardPage);
           });
}

void PageMgr::PopNode(UIPage& page) {
    if (!page.CheckIfNeedBack()) return;
    // Erased first so that a page stands on the stack only once: showing A again turns A, B, C
    // into B, C, A.
    std::erase(currentPageNodes, &page);
    currentPageNodes.push_back(&page);
}

void PageMgr::RefreshUIEffectOrder(const std::string& pageName, bool isOpen) {
    if (pageName.starts_with(rewardPage) || !GetPage(mainPage)) return;
    for (UIPage* page : GetActivePages()) {
        const bool isMain = page->name == mainPage;
        // After a close, the main page gets true once it is alone, unless it is the page named.
        // While others are open, they get true and it gets false.
        if (!isOpen)
            page->RefreshParticalSystemsOrder(OnlyHaveOneActivePage(mainPage) ? pageName != mainPage : !isMain);
        else if (!pageName.empty())
            page->RefreshParticalSystemsOrder(page->name == pageName);
        else if (isMain)
            page->RefreshParticalSystemsOrder(false);
    }
}

void PageMgr::PlayButtonSound() {
    if (SoundManager* sound = SoundManager::GetInstance(); sound && !btnSoundPath.empty())
        sound->PlaySound(btnSoundPath);
}

void PageMgr::Clear() {
    // The stack goes first, since its pointers lead to pages that the next line destroys.
    currentPageNodes.clear();
    allPages.clear();
}

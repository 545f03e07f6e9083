#pragma once
#include <memory>
#include <typeinfo>

#include "ui/UIPage.h"

// Opens and closes pages, and owns them: a page is made when it is first shown and stays.
class PageMgr {
public:
    // An open page gets new data and refreshes itself; without data nothing happens.
    template <class T>
    static void ShowPage(std::any pageData = {}) {
        ShowPage(Registered<T>(), std::move(pageData));
    }
    static void ShowPage(UIPage& page, std::any pageData = {});

    template <class T>
    static void ClosePage() {
        ClosePage(GetPage(NameOf<T>()));
    }
    static void ClosePage(const std::string& pageName) { ClosePage(GetPage(pageName)); }
    static void ClosePage(UIPage* target);
    static void ClosePage();                                 // back to the page before
    static void CloseElsePage(const std::string& pageName);  // all but this one and the zoo's main page
    static void CloseAllPage(const std::string& exceptPage = {});

    static UIPage* GetPage(const std::string& pageName);
    template <class T>
    static T* GetPage() {
        for (const auto& page : allPages)
            if (T* found = dynamic_cast<T*>(page.get())) return found;
        return nullptr;
    }
    static std::vector<UIPage*> AllPages();  // in the order of their first show
    static std::vector<UIPage*> GetActivePages();
    static bool OnlyHaveOneActivePage(const std::string& pageName);  // flying rewards don't count

    static void PopNode(UIPage& page);  // puts it on top of the way back

    // Lets only the page opened last show its particles, and the main page only while it is alone.
    static void RefreshUIEffectOrder(const std::string& pageName, bool isOpen);

    static void SetButtonSound(std::string path) { btnSoundPath = std::move(path); }
    static void PlayButtonSound();

    static void Clear();  // forgets all pages: at the end of the program and between tests

    // Where the templates of pages come from.
    static std::function<const Value*(const std::string& path)> delegateSyncLoadUI;
    static std::function<void(const std::string& path, std::function<void(const Value*)> done)> delegateAsyncLoadUI;

    template <class T>
    static const std::string& NameOf() {
        static const std::string name = NameOf(typeid(T));
        return name;
    }

    // Nobody calls these yet.
    // Loads the page in the background and calls back once it stands.
    template <class T>
    static void ShowPageAsync(std::function<void()> callback, std::any pageData = {}) {
        ShowPageAsync(Registered<T>(), std::move(callback), std::move(pageData));
    }
    static void ShowPageAsync(UIPage& page, std::function<void()> callback, std::any pageData = {});
    // Makes the page without leaving it open.
    template <class T>
    static void AwakePage(std::any pageData = {}) {
        ShowPage<T>(std::move(pageData));
        ClosePage<T>();
    }
    static const std::vector<UIPage*>& CurrentPageNodes() { return currentPageNodes; }  // the way back, the top last
    static void ClearNodes() { currentPageNodes.clear(); }

private:
    static std::string NameOf(const std::type_info& type);
    template <class T>
    static UIPage& Registered() {
        if (UIPage* known = GetPage(NameOf<T>())) return *known;
        allPages.push_back(std::make_unique<T>());
        allPages.back()->name = NameOf<T>();
        return *allPages.back();
    }

    static inline std::vector<std::unique_ptr<UIPage>> allPages;
    static inline std::vector<UIPage*> currentPageNodes;
    static inline std::string btnSoundPath;
};

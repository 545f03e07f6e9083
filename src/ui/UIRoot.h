#pragma once
#include "framework/Singleton.h"

// What pages and toasts hang under: five layers, one above the other. Built on first use; it outlives scene changes.
class UIRoot : public SingletonComponent<UIRoot> {
public:
    static UIRoot& Instance();

    Ref<Node> normalRoot, fixedRoot, popupRoot, maskRoot, promptRoot;

    // Nobody calls these yet.
    void EnableEventSystem(bool enable);  // without it only pages of the fixed layer and toasts are seen
    void EnableUICamera(bool enable);     // shows everything, or hides it after a moment

private:
    Node* CreateSubCanvasForRoot(const char* name, int sort);
    void HideAll();
};

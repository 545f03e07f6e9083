/*
 * Builds the node that holds the interface, with one canvas for each layer, and switches parts of
 * it on and off. The first call of Instance makes everything; later calls find the component that
 * is there. The canvas orders decide what covers what, and new layers have to fit between them.
 */
#include "ui/UIRoot.h"

#include "engine/ui/Canvas.h"

namespace {
constexpr int interfaceLayer = 5;
constexpr float hideDelay = 0.1f;  // seconds
}  // namespace

UIRoot& UIRoot::Instance() {
    if (UIRoot* known = GetInstance()) return *known;
    Node* node = Node::Make("UIRoot");
    node->SetLayer(interfaceLayer);
    node->Survive();
    UIRoot& root = *node->Add<UIRoot>();
    root.normalRoot = root.CreateSubCanvasForRoot("NormalRoot", 0);
    root.fixedRoot = root.CreateSubCanvasForRoot("FixedRoot", 10);
    root.popupRoot = root.CreateSubCanvasForRoot("PopupRoot", 20);
    root.maskRoot = root.CreateSubCanvasForRoot("MaskRoot", 30);
    root.promptRoot = root.CreateSubCanvasForRoot("promptRoot", 700);
    return root;
}

Node* UIRoot::CreateSubCanvasForRoot(const char* name, int sort) {
    Node* layer = Node::Make(name, &GetNode());
    layer->SetLayer(interfaceLayer);
    layer->Add<Canvas>()->SetOrder(sort);
    return layer;
}

void UIRoot::EnableEventSystem(bool enable) {
    // Inactive canvases have to be included: when the interface is enabled again, three layers are
    // still switched off at this point.
    for (Canvas* canvas : GetNode().GetAllInChildren<Canvas>(true)) canvas->touches = enable;
    for (Node* layer : {normalRoot.Get(), popupRoot.Get(), maskRoot.Get()}) layer->SetActive(enable);
}

void UIRoot::EnableUICamera(bool enable) {
    if (enable)
        GetNode().SetActive(true);
    else
        Invoke(&UIRoot::HideAll, hideDelay);
}

void UIRoot::HideAll() { GetNode().SetActive(false); }

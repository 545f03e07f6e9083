/*
 * Places reusable signs over seats, keyed by building and slot. A sign is loaded when first asked
 * for, then only moved and restarted, so a second request for the same slot takes over the same
 * object. Rings and texts need the building's root to be registered first; coin effects and the
 * arrow do not.
 */
#include "bath/SceneStaticData.h"

#include <fmt/format.h>

#include "engine/ui/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/Const.h"
#include "framework/ResourceManager.h"
#include "framework/SimpleParticle.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/GameConst.h"

Node* SceneStaticData::GetCycleProcessRoot(int key) const {
    const auto root = cycleProcessRoot.find(key);
    // Throws both for an unknown building and for a root whose reference is null.
    if (root == cycleProcessRoot.end() || !root->second)
        throw std::out_of_range(fmt::format("building {} has no place for its signs", key));
    return root->second;
}

Vec3 SceneStaticData::Anchor(int key, int idx) {
    return SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(key)->animalPosList.at(size_t(idx)) +
           GameConst::cycleProcess_offset;
}

Node& SceneStaticData::Slot(Slots& slots, int key, int idx, std::string_view path) {
    // The lookup inserts an empty reference for a new slot, which the next line fills.
    Ref<Node>& object = slots[{key, idx}];
    if (!object) object = ResourceManager::GetInstance().LoadSceneObject(path);
    return *object;
}

Image* SceneStaticData::GetCycleProcess(int key, int idx) {
    Node& ring = Slot(rings, key, idx, GameConst::cycleProRes);
    Image* image = ring.Find("Img_Cycle")->Get<Image>();
    ring.SetParent(GetCycleProcessRoot(key), Node::Keep::Local);
    // The position is set after the parent, because attaching with the local transform kept would
    // otherwise shift the ring.
    ring.SetPosition(Anchor(key, idx));
    image->SetFillAmount(0);
    return image;
}

void SceneStaticData::HideCycleProcess(Image* img) {
    if (!img) return;
    // The image's parent is moved, not the image, and nothing is switched off; GetCycleProcess
    // brings the ring back by placing it again.
    img->GetNode().Parent()->SetPosition(Const::Invisible_Postion);
    img->SetFillAmount(0);
}

void SceneStaticData::ShowFloatText(int key, int idx, const std::string& val) {
    Node& text = Slot(floatTexts, key, idx, GameConst::flutterTxtRes);
    text.GetInChildren<Text>(true)->SetText(val);
    text.SetParent(GetCycleProcessRoot(key), Node::Keep::Local);
    text.SetPosition(Anchor(key, idx));
    Animator* animator = text.GetInChildren<Animator>(true);
    animator->SetEnabled(true);
    animator->Play("UINumber");
}

void SceneStaticData::ShowEffCoin(int key, int idx) {
    Node& effect = Slot(coinEffects, key, idx, GameConst::fxGoldRes);
    effect.SetPosition(Anchor(key, idx));
    SimpleParticle particles;
    particles.Init(&effect);
    particles.Play();
}

void SceneStaticData::RefreshArrowObj(bool active, Vec3 v) {
    if (!sceneArrowObj) sceneArrowObj = ResourceManager::GetInstance().LoadSceneObject(GameConst::sceneArrowRes);
    sceneArrowObj->SetActive(active);
    // The arrow stands one unit above the given point. When it is being hidden, the point is
    // ignored.
    if (active) sceneArrowObj->SetPosition(v + Vec3(0, 1, 0));
}

void SceneStaticData::Release() {
    cycleProcessRoot.clear();
    rings.clear(), floatTexts.clear(), coinEffects.clear();
    sceneArrowObj = nullptr;
}

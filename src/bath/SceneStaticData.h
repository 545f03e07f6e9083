#pragma once
#include <map>
#include <string>

#include "engine/Node.h"

class Image;

// What floats over the seats: progress rings, amounts and bursts of coins, one of each per building and slot, made on
// first use; and the tutorial's arrow.
class SceneStaticData {
public:
    void AddCycleProcessRoot(int key, Node* trans) { cycleProcessRoot[key] = trans; }
    Node* GetCycleProcessRoot(int key) const;
    Image* GetCycleProcess(int key, int idx);  // ready to fill
    void HideCycleProcess(Image* img);
    void ShowFloatText(int key, int idx, const std::string& val);
    void ShowEffCoin(int key, int idx);
    void RefreshArrowObj(bool active, Vec3 v);
    void Release();

private:
    using Slots = std::map<std::pair<int, int>, Ref<Node>>;
    static Vec3 Anchor(int key, int idx);
    static Node& Slot(Slots& slots, int key, int idx, std::string_view path);

    std::map<int, Ref<Node>> cycleProcessRoot;
    Slots rings, floatTexts, coinEffects;
    Ref<Node> sceneArrowObj;
};

/*
 * Turns a bare name into an asset by putting the folder of its kind before it. The loaders that
 * give a node go through New, which checks with Find and then builds; LoadRoadTexture stops at
 * Find and hands out the stored value. LoadSprite stands apart, with a whole path and no log.
 */
#pragma once
#include <string_view>

// Only pointers to these two are used here, so their headers aren't needed.
class Node;
class Value;

// What a street is furnished with, by name: each kind has its folder. A new copy for each call; a name that nothing has
// is logged, and gives null.
class ResourceMgr {
public:
    // Each folder ends in a slash, because the name is appended with nothing between:
    // "Prefab/Car/" and "bus" give "Prefab/Car/bus".
    static constexpr std::string_view cfg_CarPath = "Prefab/Car/";
    static constexpr std::string_view cfg_NewCarPath = "Prefab/NewCar/";
    static constexpr std::string_view cfg_RoadComponentPath = "Prefab/RoadComponent/";
    static constexpr std::string_view cfg_EffectPath = "Prefab/Effect/";
    static constexpr std::string_view cfg_RoadTexPath = "Texture/Road/";
    static constexpr std::string_view cfg_WayPointPath = "Prefab/WayPoint/";
    static constexpr std::string_view cfg_SceneObjPath = "Prefab/Other/";
    static constexpr std::string_view cfg_CarHeadInfoPath = "Prefab/CarHeadInfo/";
    static constexpr std::string_view cfg_CarCharacterPath = "Prefab/Character/";
    static constexpr std::string_view cfg_BuildingPath = "Prefab/Other/Building/";
    static constexpr std::string_view cfg_LevelTemplatePath = "Prefab/Level/";

    // Nobody calls these yet.
    static Node* LoadCar(std::string_view name) { return New(cfg_CarPath, name, "车"); }
    // The last argument is just the word for the log; it plays no part in the lookup.
    static Node* LoadNewCar(std::string_view name) { return New(cfg_NewCarPath, name, "车"); }
    static Node* LoadRoadComponent(std::string_view name) { return New(cfg_RoadComponentPath, name, "路组件"); }
    static Node* LoadEffect(std::string_view name) { return New(cfg_EffectPath, name, "特效"); }
    static Node* LoadBuilding(std::string_view name) { return New(cfg_BuildingPath, name, "建筑"); }
    static Node* LoadWayPoint(std::string_view name) { return New(cfg_WayPointPath, name, "路点"); }
    static Node* LoadSceneObj(std::string_view name) { return New(cfg_SceneObjPath, name, "场景物品"); }
    static Node* LoadCarHeadInfo(std::string_view name) { return New(cfg_CarHeadInfoPath, name, "场景物品"); }
    static Node* LoadCarCharacter(std::string_view name) { return New(cfg_CarCharacterPath, name, "场景物品"); }
    static Node* LoadLevelTemplate(std::string_view name) { return New(cfg_LevelTemplatePath, name, "关卡预制件"); }
    // A texture is data and not a node, so nothing is built and the caller gets a pointer to
    // const.
    static const Value* LoadRoadTexture(std::string_view name) { return Find(cfg_RoadTexPath, name, "贴图"); }
    static const Value* LoadSprite(std::string_view path);  // null when there is none, or it is something else

private:
    // Null for a missing name, so a caller has to test before using the node.
    static Node* New(std::string_view folder, std::string_view name, std::string_view kind);
    // The log shows the kind and the bare name, without the folder.
    static const Value* Find(std::string_view folder, std::string_view name, std::string_view kind);
};

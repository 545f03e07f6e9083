/*
 * Turns the stored places and ways of a stage into trees of nodes and loads the stage's camera
 * prefab. Each tree hangs under a root named after the stage number; AddPoints fills it with one
 * node per point and hands the group back, so that the caller can put a component on it. The
 * managers are only read here, so they must hold the stage's data by then.
 */
#include "geometry/BathEditorHelper.h"

#include <fmt/format.h>

#include "engine/LineRenderer.h"
#include "engine/Node.h"
#include "framework/ResourceManager.h"
#include "geometry/LittleZooBuildinPosRoot.h"
#include "geometry/LittleZooPos.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "geometry/ShowPathLines.h"

namespace {
Node& MakeRoot(const std::string& name) {
    Node* root = Node::Make(name);
    root->SetAsFirstSibling();
    return *root;
}

Node& AddPoints(const std::string& name, const std::vector<Vec3>& points, Node& parent) {
    Node* group = Node::Make(name, &parent);
    // A child's name is its index: node 3 of a group stands at points[3]. An empty list still
    // gives a group, without children.
    for (size_t i = 0; i < points.size(); i++) Node::Make(std::to_string(i), group)->SetPosition(points[i]);
    return *group;
}
}  // namespace

void BathEditorHelper::LoadCamera(int sceneID) {
    const std::string name = fmt::format("EasyCamera_{}", sceneID);
    Node* camera = ResourceManager::GetInstance().LoadSceneObject("prefabs/" + name);
    camera->SetName(name);
    camera->SetPosition(Vec3(0));
    camera->SetAsFirstSibling();
}

void BathEditorHelper::LoadBuildIn(int sceneID) {
    Node& root = MakeRoot(fmt::format("littlezoo_buildinpos_root_{}", sceneID));
    root.Add<LittleZooBuildinPosRoot>();
    for (int building = 1000; building <= 1080; building++) {
        const auto* places = SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(sceneID, building);
        // A number without a record in this stage gives null and leaves no node.
        if (!places) continue;
        Node& node = *Node::Make(std::to_string(building), &root);
        AddPoints("visit", places->visitPosList, node).Add<LittleZooPos>();
        AddPoints("wait", places->waitPosList, node).Add<LittleZooPos>();
        AddPoints("animal", places->animalPosList, node).Add<LittleZooPos>();
    }
}

void BathEditorHelper::LoadPath(int sceneID) {
    Node& root = MakeRoot(fmt::format("path_root_{}", sceneID));
    root.Add<ShowPathLines>();
    const ScenePathManager& ways = ScenePathManager::GetInstance();
    // The names come from the same stage that GetPath is asked for, so it finds each of them and
    // its result needs no null check.
    for (const std::string& name : ways.PathNames(sceneID))
        AddPoints(name, *ways.GetPath(sceneID, name, false), root).Add<LineRenderer>();
}

/*
 * Stores the ways of each stage by name, both forward and reversed, so that a lookup returns a
 * pointer to a finished list in either direction. Init fills stages 0 to 6; AddIn, AddOut and
 * AddInAndBack build the names from building and index, and all of them end in AddPath. Lookups
 * without a stage number use the current one.
 */
#include "geometry/ScenePathManager.h"

#include "engine/Log.h"
#include "geometry/Stage.h"

void ScenePathManager::Init() { AddAllScene(); }

void ScenePathManager::AddAllScene() {
    AddAll_Scene_0();
    AddAll_Scene_1();
    AddAll_Scene_2();
    AddAll_Scene_3();
    AddAll_Scene_4();
    AddAll_Scene_5();
    AddAll_Scene_6();
}

const std::vector<Vec3>* ScenePathManager::GetPath(std::string_view pathName, bool reverse) const {
    return GetPath(CurrentStage(), pathName, reverse);
}

const std::vector<Vec3>* ScenePathManager::GetPath(int sceneID, std::string_view pathName, bool reverse) const {
    const auto stage = paths.find(sceneID);
    if (stage == paths.end()) return nullptr;
    const auto path = stage->second.find(pathName);
    if (path == stage->second.end()) return nullptr;
    return reverse ? &path->second.reversed : &path->second.forward;
}

bool ScenePathManager::GetPathFirstPos(std::string_view pathName, Vec3& pos) const {
    const std::vector<Vec3>* path = GetPath(pathName, false);
    // A missing way and an empty one both give false, and pos then keeps what the caller had in
    // it.
    if (!path || path->empty()) return false;
    pos = path->front();
    return true;
}

bool ScenePathManager::GetPathLastPos(std::string_view pathName, Vec3& pos) const {
    const std::vector<Vec3>* path = GetPath(pathName, false);
    if (!path || path->empty()) return false;
    pos = path->back();
    return true;
}

std::vector<std::string> ScenePathManager::PathNames(int sceneID) const {
    std::vector<std::string> names;
    if (const auto stage = paths.find(sceneID); stage != paths.end())
        for (const auto& [name, path] : stage->second) names.push_back(name);
    return names;
}

void ScenePathManager::AddPath(int sceneID, std::string pathName, std::vector<Vec3> path) {
    // Must be built before path is moved into the map, which leaves it without its points.
    std::vector<Vec3> reversed(path.rbegin(), path.rend());
    const auto [place, added] = paths[sceneID].try_emplace(std::move(pathName), std::move(path), std::move(reversed));
    // On a duplicate the stored way stays and place points to it. The name is read from there
    // because pathName has been handed over.
    if (!added) Log::Error("路径重复 {}", place->first);
}

void ScenePathManager::Add(int sceneID, std::string pathName, const Spots& path) {
    AddPath(sceneID, std::move(pathName), OnGround(path));
}

void ScenePathManager::AddIn(int sceneID, int building, const std::vector<Spots>& ways) {
    // The position in the list becomes part of the name, such as 1002_in_0, so reordering the ways
    // renames them.
    for (size_t i = 0; i < ways.size(); i++) Add(sceneID, fmt::format("{}_in_{}", building, i), ways[i]);
}

void ScenePathManager::AddOut(int sceneID, int building, const std::vector<Spots>& ways) {
    for (size_t i = 0; i < ways.size(); i++) Add(sceneID, fmt::format("{}_out_{}", building, i), ways[i]);
}

void ScenePathManager::AddInAndBack(int sceneID, int building, const std::vector<Spots>& ways, const Spots& door) {
    AddIn(sceneID, building, ways);
    std::vector<Spots> back;
    // The way out has the index of the way in. Points a, b, c with a door d give c, b, a, d. As
    // this takes the out names from 0 up, a separate AddOut for the same building and stage would
    // collide with them.
    for (const Spots& way : ways) back.push_back(Joined(Reversed(way), door));
    AddOut(sceneID, building, back);
}

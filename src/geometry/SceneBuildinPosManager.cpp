/*
 * Keeps the places of the buildings in a map by stage and then by building. Init fills stages 0 to
 * 6 one after the other, and each record passes through AddLittleZooBuildinPos, where duplicates
 * are caught. Lookups without a stage number ask CurrentStage anew on each call, so the same
 * building can give other places after a change of stage.
 */
#include "geometry/SceneBuildinPosManager.h"

#include "engine/Log.h"
#include "geometry/Stage.h"

void SceneBuildinPosManager::Init() { AddAllScene(); }

void SceneBuildinPosManager::AddAllScene() {
    AddAll_Scene_0();
    AddAll_Scene_1();
    AddAll_Scene_2();
    AddAll_Scene_3();
    AddAll_Scene_4();
    AddAll_Scene_5();
    AddAll_Scene_6();
}

const LittleZooBuildinPos* SceneBuildinPosManager::GetLittleZooBuildinPos(int littleZooID) const {
    return GetLittleZooBuildinPos(CurrentStage(), littleZooID);
}

const LittleZooBuildinPos* SceneBuildinPosManager::GetLittleZooBuildinPos(int sceneID, int littleZooID) const {
    // Searching with find instead of [] keeps a question about an unknown stage from adding an
    // empty one.
    const auto stage = littleZooBuildinPosMap.find(sceneID);
    if (stage == littleZooBuildinPosMap.end()) return nullptr;
    const auto record = stage->second.find(littleZooID);
    return record == stage->second.end() ? nullptr : &record->second;
}

void SceneBuildinPosManager::AddLittleZooBuildinPos(int sceneID, LittleZooBuildinPos littleZooBuildinPos) {
    // Taken out before the record is moved from, as both the key and the log entry need it.
    const int littleZooID = littleZooBuildinPos.LittleZooID;
    // The first record of a stage creates its inner map. emplace leaves an existing building
    // untouched and reports false, which is logged.
    if (!littleZooBuildinPosMap[sceneID].emplace(littleZooID, std::move(littleZooBuildinPos)).second)
        Log::Error("动物栏内置点重复 {}", littleZooID);
}

void SceneBuildinPosManager::Add(int sceneID, int littleZooID, const Spots& visit, const Spots& wait,
                                 const Spots& animal) {
    AddLittleZooBuildinPos(sceneID, {littleZooID, OnGround(visit), OnGround(wait), OnGround(animal)});
}

// Bathers dress where their way to the exit changing room ends: nobody stands on its own points, which lie outside
// every stage.
void SceneBuildinPosManager::AddChangeClothLeft(int sceneID) {
    const Spots visit{{13, 75.7},   {6.9, 78},   {2, 78.1},       {-2.6, 77.3}, {-7.3, 74.9}, {-12.1, 72.8},
                      {12.6, 78.6}, {6.7, 81.6}, {1.8, 81.69999}, {-2.8, 80.9}, {-7.5, 78.5}, {-12.3, 76.4},
                      {12.8, 72.9}, {6.8, 74.5}, {1.9, 74.6},     {-2.7, 73.8}, {-7.4, 71.4}, {-12.2, 69.3},
                      {11.2, 80.4}, {9.8, 70.9}, {4.1, 71.6}};
    // Five posts repeated four times make a queue of twenty in which index i stands at post i % 5:
    // index 7 is post 2, at z 40.12. Four places thus share each post.
    const Spots post{{29.7, 14.12}, {29.7, 27.12}, {29.7, 40.12}, {29.7, 53.13}, {29.7, 67.12}};
    const Spot middle{9.4, 58.2};
    // The middle stands in for indices 0, 1 and 17.
    const Spots animal{middle,         middle,       {12.6, 61.3}, {15.2, 57.4}, {17.53, 62.8},
                       {14.1, 66.9},   {10.3, 68.2}, {6.2, 65.7},  {3.9, 61.8},  {5.1, 56.6},
                       {8.4, 53.2},    {12.7, 52.1}, {16.3, 49.7}, {11.9, 46.3}, {7.3, 43.09},
                       {2.6, 46.8},    {-1.4, 50.3}, middle,       {-4.8, 54.7}, {-7.9, 59.1},
                       {-10.38, 63.4}, {-6.7, 67.8}, {-2.3, 70.6}, {2.2, 74.22}, {-0.6, 64.1}};
    Add(sceneID, 1005, visit, Joined(post, post, post, post), animal);
}

/*
 * Keeps the ways of the zoo by name, hands them out by reference or as a copy, and replaces those
 * behind the ground when its length changes.
 */
#include "zoo/PathManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

void PathManager::SetLength(float length) {
    // Moves the new points into the entry under the same name, so a reference from GetPath shows
    // the new way. Iterators and references to its old points don't survive this.
    for (auto& [name, path] : ZooPlan::MakeWaysBehind(length)) paths[name] = std::move(path);
}

const std::vector<Vec3>& PathManager::GetPath(std::string_view pathName) const {
    const auto path = paths.find(pathName);
    if (path == paths.end()) throw std::out_of_range(fmt::format("路 {} 数据异常", pathName));
    return path->second;
}

std::vector<Vec3> PathManager::GetPath(std::string_view pathName, bool reverse) const {
    std::vector<Vec3> path = GetPath(pathName);
    if (reverse) std::ranges::reverse(path);
    return path;
}

bool PathManager::GetPathFirstPos(std::string_view pathName, Vec3& pos) const {
    const auto path = paths.find(pathName);
    // Without such a way pos keeps its old value, so callers must look at the result first.
    if (path != paths.end()) pos = path->second.front();
    return path != paths.end();
}

bool PathManager::GetPathLastPos(std::string_view pathName, Vec3& pos) const {
    const auto path = paths.find(pathName);
    if (path != paths.end()) pos = path->second.back();
    return path != paths.end();
}

bool PathManager::ModifyPath(std::string_view pathName, Vec3 offset) {
    const auto path = paths.find(pathName);
    if (path == paths.end()) return false;
    for (Vec3& point : path->second) point += offset;
    return true;
}

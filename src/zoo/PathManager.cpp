#include "zoo/PathManager.h"

#include <fmt/format.h>

#include <stdexcept>

void PathManager::SetLength(float length) {
    for (auto& [name, path] : ZooPlan::MakeWaysBehind(length)) paths[name] = std::move(path);
}

const std::vector<Vec3>& PathManager::GetPath(std::string_view pathName) const {
    const auto path = paths.find(pathName);
    if (path == paths.end()) throw std::out_of_range(fmt::format("路 {} 数据异常", pathName));
    return path->second;
}

const Corners& PathManager::GetRac(const std::string& pathName) {
    const auto [corners, isNew] = racDic.try_emplace(pathName);
    if (isNew) corners->second = FollowPathRightAngles::GenControllNodeList(GetPath(pathName));
    return corners->second;
}

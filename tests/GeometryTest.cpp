#include <fmt/format.h>
#include <gtest/gtest.h>

#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

namespace {
// Every way that the customers of a stage can ask for.
std::vector<std::string> WayNames(const std::vector<int>& services, int counters) {
    std::vector<std::string> names{"1000_1001", "1000_1001_sp", "1000_1005", "1001_1002", "1002_1005", "1005_1080"};
    for (size_t i = 0; i < services.size(); ++i) {
        const int service = services[i];
        names.push_back(fmt::format("1002_{}", service));
        names.push_back(fmt::format("{}_{}", std::min(service, 1005), std::max(service, 1005)));
        for (size_t j = i + 1; j < services.size(); ++j) names.push_back(fmt::format("{}_{}", service, services[j]));
        for (int seat = 0; seat < 5; ++seat) {
            names.push_back(fmt::format("{}_in_{}", service, seat));
            names.push_back(fmt::format("{}_out_{}", service, seat));
        }
    }
    for (int counter = 0; counter < counters; ++counter) {
        names.push_back(fmt::format("1080_in_{}", counter));
        names.push_back(fmt::format("1080_out_{}", counter));
    }
    return names;
}
}  // namespace

TEST(Geometry, EveryWayOfAStage) {
    const auto& ways = ScenePathManager::GetInstance();
    const auto names = WayNames({1003, 1004, 1006, 1007}, 4);
    size_t points = 0;
    for (const std::string& name : names) {
        const auto* way = ways.GetPath(0, name, false);
        ASSERT_TRUE(way) << name;
        points += way->size();
    }
    EXPECT_EQ(names.size(), 68u);
    EXPECT_EQ(points, 236u);
}

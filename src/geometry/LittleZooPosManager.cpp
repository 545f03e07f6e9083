/*
 * Looks up the position of a pen in a fixed table, after reducing its id to the range the table is
 * written in.
 */
#include "geometry/LittleZooPosManager.h"

#include <algorithm>
#include <iterator>

Vec3 LittleZooPosManager::GetPos(int littleZooID) {
    static const struct {
        int id;
        Vec3 place;
    } pens[] = {
        {1001, {57.7f, 0.1f, -40.8f}},     {1002, {51.39f, 0.1f, 14.85f}},    {1003, {50.99f, 0.1f, 63.7f}},
        {1004, {0.2f, 0.1f, -33.4f}},      {1005, {1, 0.1f, 58.2f}},          {1011, {-52.6f, 0.1f, -50.2f}},
        {1012, {-52.79998f, 0.1f, -2.6f}}, {1013, {-53.19997f, 0.1f, 55.2f}}, {1014, {-105.76f, 0.1f, -35.5f}},
        {1015, {-105.3f, 0.1f, 45.3f}},    {1016, {-160.3f, 0.1f, -48.2f}},   {1017, {-158.5f, 0.1f, 4.5f}},
        {1018, {-158.7f, 0.1f, 58}},       {1019, {-211.6f, 0.1f, -47.4f}},   {1020, {-211.7f, 0.1f, 55.3f}},
        {1007, {-291.8f, 0.1f, -28.7f}},   {1008, {-294.4f, 0.1f, 43.6f}},    {1009, {-397, 0.1f, -18.2f}},
        {1010, {-397.3f, 0.1f, 56.1f}},
    };
    // The last three digits decide: 2003 becomes 3 + 1000 = 1003 and shares that pen's place. The
    // table is not sorted by id, hence the linear search. 1006 has no row and gives the origin.
    const auto pen = std::ranges::find(pens, littleZooID % 1000 + 1000, [](const auto& pen) { return pen.id; });
    return pen == std::end(pens) ? Vec3(0) : pen->place;
}

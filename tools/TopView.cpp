// Draws the ground plan of every stage for those who furnish the rooms: topview DIR writes DIR/stage0.ppm to
// stage6.ppm. +z is up. Squares are seats, pool slots and counters, with a tick toward what they face; rings are queues
// and small crosses what stands beside them; the thin lines are the ways, a colour for each room that they lead into.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <string>

#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

namespace {
constexpr int pixelsPerUnit = 20;
constexpr float margin = 2;

struct Colour {
    float r, g, b;
};
constexpr Colour ink{0.15f, 0.15f, 0.2f};

Colour ColourOf(int building) {
    const float hue = float(building % 100) * 2.4f;  // about the golden angle: neighbours differ
    const auto part = [hue](float shift) { return 0.45f + 0.4f * std::cos(hue + shift); };
    return {part(0), part(2.1f), part(4.2f)};
}

class Plan {
public:
    Plan(Vec3 low, Vec3 high)
        : low(low),
          width(int((high.x - low.x) * pixelsPerUnit) + 1),
          height(int((high.z - low.z) * pixelsPerUnit) + 1),
          pixels(size_t(width) * size_t(height), Colour{0.97f, 0.96f, 0.93f}) {}

    void Dot(Vec3 at, float radius, Colour colour, float opacity = 1, float hole = 0) {
        const float x = (at.x - low.x) * pixelsPerUnit, y = float(height) - (at.z - low.z) * pixelsPerUnit;
        for (int j = int(y - radius); j <= int(y + radius) + 1; j++)
            for (int i = int(x - radius); i <= int(x + radius) + 1; i++) {
                const float distance = std::hypot(float(i) - x, float(j) - y);
                if (distance <= radius && distance >= hole) Mix(i, j, colour, opacity);
            }
    }
    void Square(Vec3 at, int half, Colour colour) {
        const int x = int((at.x - low.x) * pixelsPerUnit), y = height - int((at.z - low.z) * pixelsPerUnit);
        for (int j = -half; j <= half; j++)
            for (int i = -half; i <= half; i++) Mix(x + i, y + j, colour, 1);
    }
    void Line(Vec3 from, Vec3 to, Colour colour, float opacity) {
        const int steps = std::max(1, int(glm::distance(from, to) * pixelsPerUnit));
        for (int i = 0; i <= steps; i++) Dot(glm::mix(from, to, float(i) / float(steps)), 0.8f, colour, opacity);
    }
    void Number(Vec3 at, int number, Colour colour) {
        static constexpr int digits[10] = {075557, 026227, 071747, 071717, 055711,
                                           074717, 074757, 071111, 075757, 075717};
        const int x = int((at.x - low.x) * pixelsPerUnit), y = height - int((at.z - low.z) * pixelsPerUnit);
        const std::string text = std::to_string(number);
        for (size_t digit = 0; digit < text.size(); digit++)
            for (int bit = 0; bit < 15; bit++)
                if (digits[text[digit] - '0'] >> (14 - bit) & 1)
                    for (int dot = 0; dot < 9; dot++)
                        Mix(x + int(digit) * 12 + bit % 3 * 3 + dot % 3, y + bit / 3 * 3 + dot / 3, colour, 1);
    }
    void Write(const std::string& path) const {
        std::ofstream file(path, std::ios::binary);
        file << "P6\n" << width << ' ' << height << "\n255\n";
        for (Colour pixel : pixels)
            for (float part : {pixel.r, pixel.g, pixel.b}) file.put(char(std::lround(part * 255)));
        if (!file) throw std::runtime_error("cannot write " + path);
    }

private:
    void Mix(int x, int y, Colour colour, float opacity) {
        if (x < 0 || y < 0 || x >= width || y >= height) return;
        Colour& pixel = pixels[size_t(y) * size_t(width) + size_t(x)];
        pixel = {std::lerp(pixel.r, colour.r, opacity), std::lerp(pixel.g, colour.g, opacity),
                 std::lerp(pixel.b, colour.b, opacity)};
    }

    Vec3 low;
    int width, height;
    std::vector<Colour> pixels;
};

void Draw(int stage, const std::string& path) {
    const auto& places = SceneBuildinPosManager::GetInstance();
    const auto& ways = ScenePathManager::GetInstance();
    Vec3 low(1e9f), high(-1e9f);
    const auto reach = [&](const std::vector<Vec3>& points) {
        for (Vec3 point : points) low = glm::min(low, point), high = glm::max(high, point);
    };
    std::vector<const LittleZooBuildinPos*> rooms;
    for (int building = 1001; building <= 1080; building++)
        if (const auto* room = places.GetLittleZooBuildinPos(stage, building); room && building != 1005)
            rooms.push_back(room), reach(room->visitPosList), reach(room->animalPosList);
    const std::vector<std::string> names = ways.PathNames(stage);
    for (const std::string& name : names) reach(*ways.GetPath(stage, name, false));

    Plan plan(low - margin, high + margin);
    for (const std::string& name : names) {
        const auto& way = *ways.GetPath(stage, name, false);
        const bool inside = name.find("_in_") != name.npos || name.find("_out_") != name.npos;
        const Colour colour = ColourOf(std::stoi(name.substr(inside ? 0 : 5, 4)));
        for (size_t i = 1; i < way.size(); i++) plan.Line(way[i - 1], way[i], colour, inside ? 0.25f : 0.5f);
    }
    for (const LittleZooBuildinPos* room : rooms) {
        const int building = room->LittleZooID;
        const Colour colour = ColourOf(building);
        const bool isService = building >= 1003 && building < 1079;
        const auto& seats = room->visitPosList;
        const size_t count = isService ? 5 : seats.size();
        for (size_t i = 0; i < count; i++) {
            const Vec3* faced = !isService && i < room->animalPosList.size() ? &room->animalPosList[i]
                                : isService && i + 5 < seats.size()          ? &seats[i + 5]
                                                                             : nullptr;
            if (faced) plan.Line(seats[i], *faced, ink, 0.8f);
            plan.Square(seats[i], 5, colour);
        }
        if (building != 1080)
            for (size_t i = 0; i < room->waitPosList.size(); i++)
                plan.Dot(room->waitPosList[i], 5, colour, 1, i ? 3 : 0);
        if (building == 1079) plan.Square(room->animalPosList[0], 8, colour);
        const Vec3 label = seats.empty() ? room->animalPosList[0] : seats[0];
        plan.Number(label + Vec3(0.4f, 0, 0.9f), building, ink);
    }
    const Vec3 dressing = ways.GetPath(stage, "1002_1005", false)->back();
    plan.Dot(dressing, 7, ink);
    plan.Number(dressing + Vec3(0.4f, 0, 0.9f), 1005, ink);
    plan.Write(path);
}
}  // namespace

int main(int argc, char** argv) try {
    if (argc != 2) {
        fmt::print(stderr, "usage: topview DIR\n");
        return 2;
    }
    for (int stage = 0; stage <= 6; stage++) Draw(stage, fmt::format("{}/stage{}.ppm", argv[1], stage));
} catch (const std::exception& error) {
    fmt::print(stderr, "topview: {}\n", error.what());
    return 1;
}

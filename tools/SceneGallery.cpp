// Draws a stage without a window, with customers in it. Names what is missing, what stands in their way, and
// decorations that stand in something or can't be seen:
//   scene_gallery scenes/scenes01 out.png built=1003,1004 seats=5 at=-4.5,2.6 size=14.5 mood=2 look=5
//   scene_gallery scenes/scenes01 out.png ways at=-3,1 size=20       with the ways, and what the player sees at first
//   scene_gallery scenes/scenes01 times        how long frames take
//   scene_gallery scenes/scenes03 flicker at=4,-6        where two surfaces lie at one height
//   scene_gallery scenes/scenes01 free at=1,10 size=4       where there is room for a prop, whatever is built
//   scene_gallery scenes/dwy_9 out.png unit=2 front=90 at=57,-38 size=30       the zoo, see Camera
#include <epoxy/gl.h>
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <ctime>
#include <map>
#include <sstream>

#include "camera/CamerViewZone.h"
#include "camera/EasyCameraMove.h"
#include "config/bath/bath_buildupConfig.h"
#include "engine/AssetFiles.h"
#include "engine/LineRenderer.h"
#include "engine/Scene.h"
#include "engine/Time.h"
#include "engine/Window.h"
#include "Games.h"
#include "geometry/BathEditorHelper.h"
#include "geometry/ShowPathLines.h"
#include "geometry/Stage.h"
#include "StagePreview.h"

namespace {
float front = 0;  // where the player stands, see Camera

SceneView ViewAt(Vec2 ground, float halfHeight, glm::ivec2 size) {
    SceneView view{Vec3(0), RotationOf({47, 170 + front, 0}), halfHeight, size.x, size.y};
    view.position = Vec3(ground.x, 0, ground.y) - view.Forward() * (5 * halfHeight);
    return view;
}

std::vector<float> Numbers(std::string text) {
    std::vector<float> numbers;
    std::replace(text.begin(), text.end(), ',', ' ');
    std::istringstream in(text);
    for (float number; in >> number;) numbers.push_back(number);
    return numbers;
}

void PrintFrameTimes(ScenePainter& painter, const StagePreview& stage, Window& window, Vec2 middle, float halfHeight) {
    double time = 0;
    const auto frames = [&](const char* name, int number, const auto& viewOf) {
        std::vector<double> times;
        const std::clock_t begin = std::clock();
        for (int i = 0; i < number; i++) {
            const double start = Time::Real();
            stage.AddMoving(painter, time);
            painter.Draw(viewOf(i), time, 1 / 60.f);
            window.Show();
            glFinish();
            time += 1 / 60.0;
            times.push_back((Time::Real() - start) * 1000);
        }
        // On a busy machine only the work of all cores can be compared.
        const double work = double(std::clock() - begin) * 1000 / CLOCKS_PER_SEC / number;
        std::ranges::sort(times);
        fmt::print("{:<24} median {:5.1f}  90 % {:5.1f}  worst {:5.1f} ms; all cores {:5.1f} ms a frame\n", name,
                   times[times.size() / 2], times[times.size() * 9 / 10], times.back(), work);
    };
    const glm::ivec2 size = window.Size();
    const SceneView far = ViewAt(middle, halfHeight, size);
    const auto swaying = [&](int i) {
        return ViewAt(middle + Vec2(0.14f, 0.41f) * halfHeight * std::sin(float(i) * 0.05f), halfHeight, size);
    };
    frames("first frame", 1, [&](int) { return far; });
    frames("until sharp", 200, [&](int) { return far; });
    frames("at rest", 150, [&](int) { return far; });
    frames("panning", 150, swaying);
    frames("zooming", 150,
           [&](int i) { return ViewAt(middle, halfHeight * (0.71f - 0.295f * std::cos(float(i) * 0.05f)), size); });
    painter.SetMood(2, 5);
    frames("night falls", 400, [&](int) { return far; });
}
// Two surfaces at one height: which of them shows depends on where the camera stands. Here once the first drawn wins
// and once the last, and where that makes a difference is named.
template <class MakePreview>
void PrintFlicker(const MakePreview& preview, const SceneView& view) {
    static PFNGLDEPTHFUNCPROC depthFunc = nullptr;
    const auto draw = [&] {
        ScenePainter painter;
        preview().AddStills(painter);
        painter.Finish();
        painter.Draw(view, 0, 1);
        std::vector<std::array<uint8_t, 4>> pixels(size_t(view.width * view.height));
        glReadPixels(0, 0, view.width, view.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        return pixels;
    };
    const auto first = draw();
    depthFunc = std::exchange(epoxy_glDepthFunc, [](GLenum wins) { depthFunc(wins == GL_LESS ? GL_LEQUAL : wins); });
    const auto last = draw();
    epoxy_glDepthFunc = depthFunc;

    constexpr float area = 3;
    std::map<std::pair<int, int>, int> places;  // pixels by area of the ground
    for (int i = 0; i < int(first.size()); i++) {
        const auto &a = first[size_t(i)], &b = last[size_t(i)];
        if (std::abs(a[0] - b[0]) + std::abs(a[1] - b[1]) + std::abs(a[2] - b[2]) < 12) continue;
        const Ray ray = view.ScreenToRay(Vec2(i % view.width, i / view.width) + 0.5f);
        const Vec3 at = ray.origin - ray.direction * (ray.origin.y / ray.direction.y);
        places[{int(std::lround(at.x / area) * area), int(std::lround(at.z / area) * area)}]++;
    }
    for (const auto& [place, count] : places)
        if (count > 8) fmt::print("flickers around {}, {}: {} pixels\n", place.first, place.second, count);
}

// The widest first.
template <class MakePreview>
void PrintFreePlaces(const MakePreview& preview, int stage, Vec2 middle, float reach) {
    std::set<int> all;
    for (const auto& [key, row] : bath_buildupConfig::getInstace().AllData)
        if (row.buildtype == 1 && row.scene <= stage) all.insert(std::stoi(key));
    std::vector<Vec2> points;
    for (float x = -reach; x <= reach; x += 0.5f)
        for (float z = -reach; z <= reach; z += 0.5f) points.push_back(middle + Vec2(x, z));
    std::vector<float> rooms = preview({1003}).RoomAround(points);
    const std::vector<float> later = preview(all).RoomAround(points);
    for (size_t i = 0; i < rooms.size(); i++) rooms[i] = std::min(rooms[i], later[i]);
    while (true) {
        const auto widest = std::ranges::max_element(rooms);
        const Vec2 place = points[size_t(widest - rooms.begin())];
        const float room = *widest;
        if (room < 0.5f) break;
        fmt::print("{:.1f}, {:.1f}: {:.1f} around it\n", place.x, place.y, room);
        for (size_t i = 0; i < rooms.size(); i++)
            if (glm::distance(points[i], place) < 2 * room) rooms[i] = 0;
    }
}

// The ways of a stage, and around them what its camera sees when it opens.
void DrawWays(AssetFiles& assets, int stage) {
    BathEditorHelper::LoadPath(stage);
    Scene::Get().FindComponent<ShowPathLines>()->DrawPathLineRender();

    NodeBuilder::Build(*assets.Find(fmt::format("prefabs/EasyCamera_{}", stage)), "camera", nullptr);
    EasyCameraMove::GetInstance()->Initialize();
    Node& view = *Node::Make("view");
    LineRenderer& outline = *view.Add<LineRenderer>();
    outline.colour = {0.1f, 0.6f, 0.2f};
    outline.width = 0.25f;
    CamerViewZone& zone = *view.Add<CamerViewZone>();
    zone.OnFinishedInitCamera();
    zone.DrawCamerZone();
}
}  // namespace

int main(int count, char** arguments) try {
    if (count < 3)
        return fmt::print(
                   "scene_gallery SCENE out.png|times|flicker|free [ways] [built=] [seats=] [look=] [at=x,z] [size=] "
                   "[mood=] [time=] [unit=] [front=]\n"),
               2;
    const std::string scene = arguments[1], output = arguments[2];
    std::map<std::string, std::vector<float>> options{{"built", {1003}}, {"seats", {5}}, {"at", {-4.5f, 2.6f}},
                                                      {"size", {14.5f}}, {"mood", {0}},  {"time", {2}},
                                                      {"unit", {1}},     {"front", {0}}, {"look", {0}}};
    for (int i = 3; i < count; i++) {
        const std::string option = arguments[i];
        options[option.substr(0, option.find('='))] = Numbers(option.substr(option.find('=') + 1));
    }
    const bool isBathHouse = scene.starts_with("scenes/scenes0");
    if (isBathHouse) SetStage(scene.back() - '1');
    RegisterGames();
    Window window("", false);
    AssetFiles assets(AssetFiles::GameFolder());
    const Value* stage = assets.Find(scene);
    if (!stage) return 1;

    const Vec2 middle(options["at"][0], options["at"][1]);
    const int number = isBathHouse ? scene.back() - '1' : -1;
    const auto previewOf = [&](const std::set<int>& built) {
        return StagePreview(assets, *stage, number, built, int(options["seats"][0]), int(options["look"][0]));
    };
    const auto makePreview = [&] { return previewOf({options["built"].begin(), options["built"].end()}); };
    if (output == "free") return PrintFreePlaces(previewOf, number, middle, options["size"][0]), 0;
    const StagePreview preview = makePreview();
    preview.PrintFaults();
    ScenePainter painter;
    front = options["front"][0];
    painter.SetWorld(options["unit"][0], front);
    preview.AddStills(painter);
    if (output == "times") return PrintFrameTimes(painter, preview, window, middle, options["size"][0]), 0;

    const SceneView view = ViewAt(middle, options["size"][0], window.Size());
    if (output == "flicker") return PrintFlicker(makePreview, view), 0;
    painter.SetMood(int(options["mood"][0]), 0);
    if (isBathHouse && options.contains("ways")) DrawWays(assets, number);
    for (int i = 0; i < 3; i++) {
        painter.Finish();
        preview.AddMoving(painter, options["time"][0]);
        LineRenderer::AddAll(painter, -view.Forward());
        painter.Draw(view, options["time"][0], 1 / 60.f);
    }
    window.SavePicture(output);
} catch (const std::exception& error) {
    fmt::print("{}\n", error.what());
    return 1;
}

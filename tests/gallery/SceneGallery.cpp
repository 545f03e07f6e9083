// Draws a furnished stage without a window and prints how long frames take:
//   SDL_VIDEODRIVER=offscreen scene_gallery [folder for the pictures]
#include <SDL.h>

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <random>

#include "engine/AssetFiles.h"
#include "engine/draw/ScenePainter.h"

namespace fs = std::filesystem;

namespace {
constexpr int width = 720, height = 1280;
constexpr size_t crowdSize = 100;

// From a steady clock, so setting the system time can't spoil a measurement. Only differences
// between two calls mean anything.
double Milliseconds() {
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// The clip and the way are borrowed, so the figure set and the stage must outlive a person. If
// there is a way, position and turn are worked out anew for each picture and the stored ones are
// ignored.
struct Person {
    FigureLook look;
    const FigureClip* clip;
    Vec3 position;
    float turn = 0, phase = 0, scale = 1, start = 0;
    const Value* way = nullptr;
    bool soaking = false, lying = false, showering = false;
};

class Crowd {
public:
    // Takes first those with a fixed place, then the walkers, and fills up with twins to the size
    // of the crowd. The stage must name at least one person, because the twins are picked modulo
    // the number of people.
    Crowd(const Value& stage, const Value& figures) : palette(figures), set(figures) {
        for (const Value& one : stage["crowd"].List()) {
            Person person = Dressed(one);
            person.clip = set.Clip(one["clip"].Text());
            person.position = one["at"].ToVec3();
            const Vec2 to = one["to"].ToVec2();
            // Angle around the upright axis, 0 towards +z. The second number of "to" is a z, hence
            // to.y against position.z.
            person.turn = std::atan2(to.x - person.position.x, to.y - person.position.z);
            people.push_back(std::move(person));
        }
        for (const Value& way : stage["ways"].List()) {
            for (const Value& start : way["walkers"].List()) {
                Person person = Dressed({});
                person.clip = set.Clip("walk");
                person.way = &way["points"];
                person.start = start.Float();
                people.push_back(std::move(person));
            }
        }
        for (size_t i = 0; people.size() < crowdSize; i += 7) {
            // A copy and not a reference, as push_back may move the whole vector.
            Person twin = people[i % people.size()];
            twin.position += Vec3(Chance() - 0.5f, 0, Chance() - 0.5f) * 0.4f;
            // Up to 7 units further along the way. This is what parts a walking twin from his
            // model, since the shifted position counts only for those who stand.
            twin.start += 7 * Chance();
            people.push_back(std::move(twin));
        }
    }

    void Draw(ScenePainter& painter, double time) const {
        for (const Person& person : people) {
            Vec3 position = person.position;
            float turn = person.turn;
            if (person.way) Walk(*person.way, person.start + float(time) * 1.8f, position, turn);
            const Mat4 place = glm::rotate(glm::translate(Mat4(1), position), turn, Vec3(0, 1, 0));
            // Counted in passes of the clip: with a clip of 2 seconds, 3 seconds add 1.5.
            const float phase = person.phase + float(time) / person.clip->seconds;
            painter.AddFigure({&person.look, person.clip, phase, place, person.scale, person.soaking, person.lying, 1});
            for (int i = 0; person.showering && i < 9; i++) {
                // Each drop falls 1.25 and starts again at the top. For i = 4 at time 0: 1.48
                // wraps to 0.23, so the drop is 1.5 - 0.23 = 1.27 above the feet.
                const float fall = std::fmod(float(i) * 0.37f + float(time) * 1.9f, 1.25f);
                const Vec3 drop = position + Vec3(-0.12f + 0.03f * float(i), 1.5f - fall, 0.02f * float(i % 3));
                painter.AddQuad({SoftQuad::Kind::Streak, drop, {0.012f, 0.13f}, {0.85f, 0.97f, 1, 0.8f}});
            }
        }
        for (int i = 0; i < 14; i++) {  // steam over the pool
            // Age runs from 0 to 1 in 6.25 seconds while the puff rises and grows. The sine makes
            // it invisible at both ends, so its jump back down isn't seen.
            const float age = std::fmod(float(i) * 0.39f + float(time) * 0.16f, 1.f);
            const Vec3 puff(-9.25f + std::fmod(float(i) * 1.37f, 3.84f), 0.45f + age * 1.3f,
                            -3.18f + std::fmod(float(i) * 2.21f, 5.46f));
            painter.AddQuad({SoftQuad::Kind::Puff,
                             puff,
                             {0.45f + 0.5f * age, 0.36f + 0.4f * age},
                             {1, 1, 1, 0.26f * std::sin(age * 3.14f)}});
        }
    }

private:
    // Needs at least two points that are not all the same. With legs of 3 and 4 a distance of 12
    // wraps to 5; the first leg takes 3, and the 2 left over end halfway along the second.
    static void Walk(const Value& points, float distance, Vec3& position, float& turn) {
        float total = 0;
        for (size_t i = 1; i < points.Size(); i++) total += glm::distance(points[i].ToVec2(), points[i - 1].ToVec2());
        distance = std::fmod(distance, total);
        for (size_t i = 1; i < points.Size(); i++) {
            const Vec2 from = points[i - 1].ToVec2(), step = points[i].ToVec2() - from;
            const float length = glm::length(step);
            // The last leg takes whatever is left, so rounding can't let the loop end without a
            // position.
            if (distance <= length || i + 1 == points.Size()) {
                const Vec2 now = from + step / length * distance;
                position = {now.x, 0.035f, now.y};
                turn = std::atan2(step.x, step.y);
                return;
            }
            distance -= length;
        }
    }

    float Chance() { return std::uniform_real_distribution<float>()(chance); }
    const Value& Pick(const char* list) {
        // The factor keeps the index below the size even if rounding brings the chance up to 1: of
        // 5 entries the highest is int(4.995) = 4.
        return palette[list][size_t(Chance() * float(palette[list].Size()) * 0.999f)];
    }

    // All choices draw from one generator in a fixed order, so an added, dropped or moved draw
    // changes this person and everybody dressed after him.
    Person Dressed(const Value& one) {
        const bool isStaff = bool(one["staff"]), isWoman = Chance() < 0.5f;
        Person person;
        person.soaking = bool(one["soaking"]);
        person.lying = bool(one["lying"]);
        person.showering = bool(one["showering"]);
        person.phase = Chance();
        // About one in seven of the guests who neither soak nor lie is small; the others vary from
        // 1 to 1.12. Staff skip the first draw altogether.
        person.scale = !isStaff && !person.soaking && !person.lying && Chance() < 0.14f ? 0.78f : 1 + 0.12f * Chance();
        const float hatChance = Chance();
        const bool hasTurban = !isStaff && !person.soaking && isWoman && hatChance > 0.72f;
        const char* hat = person.soaking && hatChance < 0.45f ? "folded" : hasTurban ? "turban" : "";
        const float hairChance = Chance();
        // Under a turban no hair is made. The same hat chance can't give both hats, since one
        // needs soaking and the other excludes it.
        const char* hair = hasTurban ? ""
                           : isWoman ? (hairChance < 0.66f ? "bun" : "long")
                                     : (hairChance < 0.66f ? "short" : "tuft");
        std::vector<Value::Named> look{{"skin", Pick("skins")},
                                       {"hairColour", Pick("hairs")},
                                       {"cloth2", Pick("cloths")},
                                       {"hat", Value(std::string(hat))},
                                       {"hair", Value(std::string(hair))}};
        look.emplace_back("wear", Value(std::string(isStaff || isWoman ? "gown" : "towel")));
        look.emplace_back("cloth", isStaff ? palette["staff"] : Pick("cloths"));
        if (isStaff) look.emplace_back("top", palette["cloths"][0]);
        person.look = set.MakeLook(Value::Table({}, std::move(look)));
        return person;
    }

    // A fixed seed, so each run dresses the same crowd and its times and pictures can be compared.
    std::mt19937 chance{12345};
    // Only a reference: the figures given to the constructor must live as long as the crowd.
    const Value& palette;
    FigureSet set;
    std::vector<Person> people;
};

void Save(const fs::path& file) {
    std::vector<unsigned char> pixels(size_t(width * height * 4));
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    std::ofstream out(file, std::ios::binary);
    out << "P6\n" << width << ' ' << height << "\n255\n";
    // OpenGL delivers the lowest row first and the picture file wants the highest, so the rows go
    // out backwards. Of the four bytes of a pixel the alpha is left out.
    for (int y = height - 1; y >= 0; y--)
        for (int x = 0; x < width; x++)
            out.write(reinterpret_cast<const char*>(&pixels[size_t((y * width + x) * 4)]), 3);
}

SceneView ViewAt(Vec3 ground, float halfHeight) {
    SceneView view = SceneView::FromAngles(Vec3(0), {47, 170, 0}, halfHeight, width, height);
    // Steps back along the line of sight, so the ground point lies in the middle of the picture.
    view.position = ground - view.Forward() * 70.f;
    return view;
}

// Takes a copy because it sorts, and needs at least one time. Of 150 times it prints those at
// index 75, 135 and 149.
void PrintTimes(const char* name, std::vector<double> times) {
    std::sort(times.begin(), times.end());
    fmt::print("{:<32} median {:5.1f}  90 % {:5.1f}  worst {:5.1f} ms\n", name, times[times.size() / 2],
               times[times.size() * 9 / 10], times.back());
}
}  // namespace

int main(int count, char** arguments) {
    const fs::path pictures = count > 1 ? arguments[1] : ".";
    if (SDL_Init(SDL_INIT_VIDEO)) return fmt::print("{}\n", SDL_GetError()), 1;
    // The attributes count only for windows and contexts made after them, so they come first.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_Window* window = SDL_CreateWindow("", 0, 0, width, height, SDL_WINDOW_OPENGL);
    SDL_GLContext context = SDL_GL_CreateContext(window);
    if (!context) return fmt::print("{}\n", SDL_GetError()), 1;
    // Without waiting for the display; otherwise its refresh would hide how long a frame really
    // takes.
    SDL_GL_SetSwapInterval(0);

    // The game's shapes and this stage, side by side in one asset folder.
    const fs::path folder = fs::temp_directory_path() / fmt::format("gallery-{}", std::random_device()());
    fs::create_directories(folder);
    fs::copy(fs::path(BATH_ASSETS) / "lib", folder / "lib", fs::copy_options::recursive);
    fs::copy(fs::path(BATH_ASSETS) / "figures.lua", folder);
    fs::copy(fs::path(GALLERY_FOLDER) / "stage.lua", folder);
    AssetFiles assets(folder.string());
    const Value *stage = assets.Find("stage"), *figures = assets.Find("figures");
    // Both tables are read by now, so the copy on disk can go even if one was missing. The
    // pointers lead into assets, which has to stay until the end.
    fs::remove_all(folder);
    if (!stage || !figures) return 1;

    {
        double begin = Milliseconds();
        ScenePainter painter;
        size_t triangles = 0;
        for (const Value& still : (*stage)["stills"].List()) {
            const ModelRef model = MakeModel(still);
            triangles += model->mesh.indices.size() / 3;
            painter.AddStill(model, Mat4(1));
        }
        const Crowd crowd(*stage, *figures);
        fmt::print("{} stills, {} triangles, made in {:.0f} ms\n", (*stage)["stills"].Size(), triangles,
                   Milliseconds() - begin);

        double time = 0;
        const auto frame = [&](const SceneView& view) {
            const double start = Milliseconds();
            crowd.Draw(painter, time);
            painter.Draw(view, time, 1 / 60.f);
            SDL_GL_SwapWindow(window);
            // Waits for the graphics card, so that its work is part of the measured time.
            glFinish();
            // A fixed step whatever the frame took, so slow and fast machines draw the same
            // scenes.
            time += 1 / 60.0;
            return Milliseconds() - start;
        };
        const auto frames = [&](const char* name, int number, const auto& viewOf) {
            std::vector<double> times;
            // The view is worked out before the clock of the frame starts.
            for (int i = 0; i < number; i++) times.push_back(frame(viewOf(i)));
            PrintTimes(name, times);
        };
        const auto picture = [&](const char* name, const SceneView& view) {
            painter.Finish();
            // Sets the crowd to the same moment for each picture. The buffers are not swapped
            // here, so Save reads what has just been drawn.
            time = 2;
            crowd.Draw(painter, time);
            painter.Draw(view, time, 1 / 60.f);
            Save(pictures / name);
        };
        const Vec3 middle(-4.45f, 0, 2.6f);
        const SceneView far = ViewAt(middle, 14.58f), near = ViewAt({-7, 0, 0}, 6);

        fmt::print("first frame {:.0f} ms\n", frame(far));
        Save(pictures / "first.ppm");
        int untilSharp = 0;
        std::vector<double> times;
        // The limit ends the loop if the painter never becomes sharp.
        for (; !painter.IsSharp() && untilSharp < 1000; untilSharp++) times.push_back(frame(far));
        PrintTimes(fmt::format("until sharp ({} frames)", untilSharp).c_str(), times);
        frames("at rest", 150, [&](int) { return far; });
        picture("day.ppm", far);
        frames("panning", 150,
               [&](int i) { return ViewAt(middle + Vec3(2, 0, 6) * std::sin(float(i) * 0.05f), 14.58f); });
        frames("panning, near", 150,
               [&](int i) { return ViewAt(middle + Vec3(2, 0, 6) * std::sin(float(i) * 0.05f), 6); });
        // Half heights from 10.3 - 4.28 = 6.02 to 14.58, so the zoom spans about the near and the
        // far view.
        frames("zooming", 150, [&](int i) { return ViewAt(middle, 10.3f - 4.28f * std::cos(float(i) * 0.05f)); });
        frames("near, after the zoom", 150, [&](int) { return near; });
        picture("near.ppm", near);

        painter.SetMood(2, 5);
        frames("night falls", 400, [&](int) { return far; });
        picture("night.ppm", far);
        frames("night, at rest", 150, [&](int) { return far; });

        // The stage needs more than 100 stills for this.
        const ModelRef decoration = MakeModel((*stage)["stills"][100]);
        frames("a still comes or goes", 60, [&](int i) {
            // Static, so that the id from an even frame is still known in the odd one that removes
            // it. As 60 is even, nothing stays behind.
            static int id = 0;
            if (i % 2)
                painter.RemoveStill(id);
            else
                id = painter.AddStill(decoration, glm::translate(Mat4(1), Vec3(0, 0, 0.5f)));
            return far;
        });
        if (const GLenum error = glGetError()) fmt::print("OpenGL error {:x}\n", error);
    }
    // The block above ends first, so that the painter and the models are gone while their context
    // still exists.
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
    SDL_Quit();
}

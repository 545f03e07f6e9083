/*
 * Builds a stage with its people from the scene description alone and hands it to a painter. The
 * constructor does all the building: Read flattens the tree of nodes into parts, the rooms switch
 * parts on and off, decorations are appended, and staff and customers are placed by what is then
 * shown. An index into parts is how everything refers to a node, so parts are only ever appended,
 * and a parent stands before its children. Names that can't be found are gathered in missing
 * instead of stopping the work. After that, AddStills gives the fixed shapes and AddMoving
 * whatever depends on the time.
 */
#include "StagePreview.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "engine/Colour.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "shell/GameConst.h"

namespace {
// Seats take the clips in turn: in 1013, seats 0, 2 and 4 get "dance", 1 and 3 "dance_swing". A
// room that is not listed gets neither seated customers nor a queue in AddCustomers.
const std::map<int, std::vector<const char*>> clipsOfRooms{{1003, {"wash"}},      {1004, {"lie", "lie_front"}},
                                                           {1006, {"sit"}},       {1007, {"sit_eat"}},
                                                           {1008, {"lie"}},       {1009, {"play"}},
                                                           {1010, {"sit_eat"}},   {1011, {"sit_drink"}},
                                                           {1012, {"sit_watch"}}, {1013, {"dance", "dance_swing"}},
                                                           {1014, {"sing"}}};

// The point reached after a distance along the way, starting over at its end; turn receives the
// heading. On stretches of 3 and 4, a distance of 12 becomes 5, which is 2 into the second
// stretch.
Vec3 Along(const std::vector<Vec3>& way, float distance, float& turn) {
    float total = 0;
    for (size_t i = 1; i < way.size(); i++) total += glm::distance(way[i - 1], way[i]);
    distance = std::fmod(distance, total);
    for (size_t i = 1; i < way.size(); i++) {
        const Vec3 step = way[i] - way[i - 1];
        const float length = glm::length(step);
        turn = std::atan2(step.x, step.z);
        // The lower bound keeps two corners at one place from dividing by zero.
        if (distance <= length) return way[i - 1] + step * (distance / std::max(length, 1e-3f));
        distance -= length;
    }
    // Reached only when rounding leaves a remainder after the last stretch.
    return way.back();
}
}  // namespace

// FiguresOf runs while the members are still being set up, so assets and kinds must be declared
// before set. The steps in the body build on each other: staff are only added where a part is
// shown, which the rooms decide, and decorations may bring figures of their own.
StagePreview::StagePreview(AssetFiles& assets, const Value& scene, int stage, std::set<int> built, int seats, int look)
    : assets(assets),
      palette(*assets.Find("figures")),
      set(FiguresOf("figures")),
      stage(stage),
      built(std::move(built)) {
    for (const Value& root : scene.List()) Read(root, -1, Mat4(1));
    if (stage >= 0) ApplyRooms(seats);
    if (stage >= GameConst::firstDecorationSceneID) AddDecorations(seats, look);
    AddStaff();
    if (stage >= 0) AddCustomers(seats);
}

// A set is made when its kind is first asked for and then reused. A missing kind throws, as no
// figure could be drawn without it.
const FigureSet& StagePreview::FiguresOf(const std::string& kind) {
    const Value* description = assets.Find(kind);
    if (!description) throw std::runtime_error("there is no " + kind);
    return kinds.try_emplace(kind, *description).first->second;
}

// Adds the node before its children, so a whole subtree takes one unbroken range of parts.
// AddDecorations relies on that. Each part keeps a pointer to its value, so the scene and the
// assets must outlive the preview.
void StagePreview::Read(const Value& value, int parent, const Mat4& place) {
    const Value& scale = value["scale"];
    // Scale applies first, then rotation, then the shift, then the place of the parent. A single
    // number scales all axes alike, and a missing scale counts as 1. The given place may be a
    // reference into parts, so it must not be read after the push_back below, which can move them.
    const Mat4 here =
        glm::scale(glm::translate(place, value["at"].ToVec3()) * glm::mat4_cast(RotationOf(value["rot"].ToVec3())),
                   scale.IsNumber() ? Vec3(scale.Float()) : scale.ToVec3(Vec3(1)));
    const int index = int(parts.size());
    const Value& shape = value["Shape"]["shape"];
    parts.push_back({value["name"].Text("node"), parent, value["active"].Bool(true), here, &value,
                     shape ? MakeModel(shape) : nullptr});
    for (const Value& child : value.List()) Read(child, index, here);
}

// One inactive node anywhere above hides the part, whatever its own flag says.
bool StagePreview::IsShown(int part) const {
    for (; part >= 0; part = parts[size_t(part)].parent)
        if (!parts[size_t(part)].active) return false;
    return true;
}

// The first name of a path may stand anywhere, each further one directly below.
int StagePreview::Find(std::string_view path) const {
    // Looks for the last name first and then checks the nodes above it against the rest of the
    // path. The first match in reading order wins.
    const size_t slash = path.rfind('/');
    const std::string_view name = path.substr(slash == path.npos ? 0 : slash + 1);
    for (size_t i = 0; i < parts.size(); i++) {
        if (parts[i].name != name) continue;
        std::string_view above = slash == path.npos ? "" : path.substr(0, slash);
        int parent = parts[i].parent;
        while (!above.empty() && parent >= 0 && above.ends_with(parts[size_t(parent)].name)) {
            // Takes off the name and the slash before it: "jishupai_01/bit_0" loses 6 characters,
            // then "jishupai_01" all its 11, as it has no slash in front.
            above.remove_suffix(std::min(above.size(), parts[size_t(parent)].name.size() + 1));
            parent = parts[size_t(parent)].parent;
        }
        if (above.empty()) return int(i);
    }
    return -1;
}

// With now false nothing is switched, but the name is still looked up. So the names of rooms that
// are not built are checked too.
void StagePreview::Show(const std::string& path, bool shown, bool now) {
    if (path.empty() || path == "NULL") return;
    const int part = Find(path);
    if (part < 0)
        missing.push_back(path);
    else if (now)
        parts[size_t(part)].active = shown;
}

void StagePreview::ApplyRooms(int seats) {
    for (const auto& [key, row] : bath_scenebuildConfig::getInstace().AllData) {
        if (row.scene != stage) continue;
        // Hiding comes before showing, so a name in both lists of a row ends up shown.
        const bool isBuilt = built.count(row.build);
        for (const std::string& name : row.hide) Show(name, false, isBuilt);
        for (const std::string& name : row.show) Show(name, true, isBuilt);
    }
    const auto& places = SceneBuildinPosManager::GetInstance();
    for (const auto& [key, row] : bath_buildupConfig::getInstace().AllData) {
        const int id = std::stoi(key);
        if (!places.GetLittleZooBuildinPos(stage, id)) continue;
        for (int seat = 0; seat < 5; seat++) {
            // Nodes are named by a prefix and the seat number. All five are looked up, but only
            // those of a built room below the wanted number of seats are shown.
            const bool isOwned = built.count(id) && seat < seats;
            Show(row.create_npc + std::to_string(seat), isOwned);
            if (!row.service_npc.empty()) Show(row.service_npc + std::to_string(seat), isOwned && id != 1008);
        }
        for (int slot = 0; stage > 0 && slot < 4; slot++) Show(row.create_zsw + std::to_string(slot), true);
    }
    const size_t counters = places.GetLittleZooBuildinPos(stage, 1080)->visitPosList.size();
    // One cashier for each seat asked for, or all of them once more than three rooms are built.
    for (size_t i = 0; i < counters; i++) Show("casher_" + std::to_string(i), int(i) < seats || int(built.size()) > 3);
    for (int bit = 0; bit < 3; bit++)
        for (int digit = 0; digit < 10; digit++)
            Show(fmt::format("jishupai_01/bit_{}/{}", bit, digit), digit == 8 - 3 * bit);
    Show("s01_qian", true);
}

void StagePreview::AddDecorations(int seats, int look) {
    for (const int id : built) {
        const bath_buildupCell& room = *bath_buildupConfig::getInstace().getCell(id);
        for (int slot = 0; slot < GameConst::maxDecorationPerService; slot++) {
            // The key joins room and slot: 1003 with slot 2 is 100302.
            const auto& looks = bath_decorateConfig::getInstace().getCell(id * 100 + slot)->resources;
            // Looks count from 1. With 0 the last look is taken, only to be switched off below.
            const Value& object = *assets.Find(look > 0 ? looks.at(size_t(look - 1)) : looks.back());
            for (int seat = 0; seat < (room.room ? seats : 1); seat++) {
                const std::string root = room.create_zsw + std::to_string(slot);
                // A room with seats has a node for each seat under the slot, other places have
                // just the slot itself.
                const int place = Find(room.room ? fmt::format("{}/{}", root, seat) : root);
                if (place < 0) continue;
                const int first = int(parts.size());
                Read(object, place, parts[size_t(place)].place);
                // The range ends before the second number. It covers the object with all its
                // children, which Read has just appended.
                decorations.emplace_back(first, int(parts.size()));
                // Hidden, yet still listed as a decoration, so Standing keeps its place as taken.
                if (look == 0) parts[size_t(first)].active = false;
            }
        }
    }
}

void StagePreview::AddStaff() {
    for (size_t i = 0; i < parts.size(); i++) {
        const Value& figure = (*parts[i].value)["Figure"];
        if (!figure || !IsShown(int(i))) continue;
        Person person;
        const FigureSet& kind = FiguresOf(figure["kind"].Text("figures"));
        person.look = kind.MakeLook(figure["look"]);
        int player = int(i);  // of the clips: this node, or one above it
        // Climbs to the nearest node that has clips. If there is none it stops at the root.
        while (!(*parts[size_t(player)].value)["Animation"] && parts[size_t(player)].parent >= 0)
            player = parts[size_t(player)].parent;
        const Value &animation = (*parts[size_t(player)].value)["Animation"], &clips = animation["clips"];
        // The clip "massage" goes before the default one where both exist.
        const std::string pose = clips[clips["massage"] ? "massage" : animation["default"].Text()]["pose"].Text();
        person.clip = kind.Clip(pose);
        if (!person.clip) {
            missing.push_back("pose " + pose);
            continue;
        }
        const Mat4& place = parts[i].place;
        person.position = Vec3(place[3]);
        // Figures face along z, so the heading is read from the z axis of the place. Any tilt is
        // dropped.
        person.turn = std::atan2(place[2].x, place[2].z);
        person.phase = Chance();
        // The length of the x axis is the scale gathered from all nodes above: a size of 1.2 under
        // a scale of 0.5 gives 0.6.
        person.scale = figure["size"].Float(1) * glm::length(Vec3(place[0]));
        people.push_back(std::move(person));
    }
}

FigureLook StagePreview::RandomLook() {
    const auto pick = [&](const char* list) {
        // The factor keeps the index inside the list even if Chance gives 1: with 4 entries, 3.996
        // becomes 3.
        return palette[list][size_t(Chance() * float(palette[list].Size()) * 0.999f)];
    };
    const bool isWoman = Chance() < 0.5f;
    const char* hair = isWoman ? (Chance() < 0.66f ? "bun" : "long") : (Chance() < 0.66f ? "short" : "tuft");
    return set.MakeLook(Value::Table({}, {{"cloth", pick("cloths")},
                                          {"cloth2", pick("cloths")},
                                          {"hair", Value(std::string(hair))},
                                          {"hairColour", pick("hairs")},
                                          {"hat", Value(std::string(Chance() < 0.25f ? "folded" : ""))},
                                          {"skin", pick("skins")},
                                          {"wear", Value(std::string(isWoman ? "gown" : "towel"))}}));
}

// Only the direction of towards on the ground counts, not its length. The random phase keeps
// customers from moving in step, and the size varies by up to a tenth.
void StagePreview::AddCustomer(Vec3 at, Vec3 towards, const char* clip) {
    Person person{RandomLook(), set.Clip(clip), at, std::atan2(towards.x, towards.z), Chance(), 1 + 0.1f * Chance()};
    if (!person.clip) {
        missing.push_back(std::string("pose ") + clip);
        return;
    }
    // The start of the clip's name decides, so "lie_front" also lies and "soak_wave" also soaks.
    person.lying = std::string_view(clip).starts_with("lie");
    person.soaking = std::string_view(clip).starts_with("soak");
    people.push_back(std::move(person));
}

// Whether both buildings that a way joins are there; the second is none on the ways inside a room.
bool StagePreview::IsWalked(const std::string& way) const {
    // Numbers below 1003, and 1005 and 1080, count as there without being built. The second number
    // is read after four digits and a separator: "1003_in_2" gives 0 there, which passes, so only
    // 1003 has to be built.
    const auto exists = [&](int id) { return id < 1003 || id == 1005 || id == 1080 || built.count(id); };
    return exists(std::stoi(way)) && exists(std::atoi(way.c_str() + 5));
}

void StagePreview::AddCustomers(int seats) {
    const auto& places = SceneBuildinPosManager::GetInstance();
    const auto& ways = ScenePathManager::GetInstance();
    const auto room = [&](int id) { return places.GetLittleZooBuildinPos(stage, id); };
    // Each one looks at the customer ahead, the first along -z. A queue is never longer than its
    // list of spots.
    const auto queue = [&](const std::vector<Vec3>& spots, size_t length) {
        for (size_t i = 0; i < std::min(length, spots.size()); i++)
            AddCustomer(spots[i], i ? spots[i - 1] - spots[i] : Vec3(0, 0, -1), "idle");
    };
    constexpr const char* soaking[] = {"soak", "soak", "soak_splash", "soak", "soak_wave"};
    for (size_t i = 0; i < room(1002)->visitPosList.size(); i++)
        AddCustomer(room(1002)->visitPosList[i], room(1002)->animalPosList[i] - room(1002)->visitPosList[i],
                    soaking[i % 5]);
    AddCustomer(room(1001)->visitPosList[0], {0, 0, 1}, "idle");
    queue(room(1001)->waitPosList, 4);
    for (size_t i = 0; i < std::min(built.size(), room(1080)->visitPosList.size()); i++)
        AddCustomer(room(1080)->visitPosList[i], {1, 0, 0}, "idle");
    for (int id : built) {
        const auto* places = room(id);
        const auto clips = clipsOfRooms.find(id);
        if (!places || clips == clipsOfRooms.end()) continue;
        for (size_t i = 0; i < size_t(seats); i++) {
            const auto& seatsAndFaced = places->visitPosList;
            // Entry i + 5 is what seat i looks at: seat 2 faces entry 7. Where the list is too
            // short, the customer looks along -z.
            Vec3 towards = seatsAndFaced.size() > i + 5 ? seatsAndFaced[i + 5] - seatsAndFaced[i] : Vec3(0, 0, -1);
            // In 1008 the heading follows the last stretch of the way in, where there is one,
            // instead of the faced entry.
            if (const auto* way = ways.GetPath(stage, fmt::format("{}_in_{}", id, i), false);
                id == 1008 && way && way->size() > 1)
                towards = way->back() - (*way)[way->size() - 2];
            AddCustomer(seatsAndFaced[i], towards, clips->second[i % clips->second.size()]);
        }
        queue(places->waitPosList, 3);
    }
    for (const std::string& name : ways.PathNames(stage)) {
        // Walkers go only on ways that join two buildings; those into and out of seats are left
        // out.
        if (!IsWalked(name) || name.find("_in_") != name.npos || name.find("_out_") != name.npos) continue;
        const auto* way = ways.GetPath(stage, name, false);
        if (way->size() < 2) continue;
        for (int i = 0; i < (name.starts_with("1000") ? 3 : 1); i++) {
            AddCustomer({}, {0, 0, 1}, "walk");
            people.back().way = way;
            // For a walker the phase is also the distance already covered, which spreads several
            // on one way.
            people.back().phase = Chance() * 20;
        }
    }
}

// Takes the shown shapes that AddMoving leaves out; the "moving" flag puts each of them in just
// one of the two.
void StagePreview::AddStills(ScenePainter& painter) const {
    for (size_t i = 0; i < parts.size(); i++)
        if (parts[i].model && !(*parts[i].value)["Shape"]["moving"] && IsShown(int(i)))
            painter.AddStill(parts[i].model, parts[i].place);
}

// Everything follows from the given time and nothing is stored, so the same time gives the same
// picture and frames may be drawn in any order.
void StagePreview::AddMoving(ScenePainter& painter, double time) const {
    for (size_t i = 0; i < parts.size(); i++) {
        if (!IsShown(int(i))) continue;
        if (parts[i].model && (*parts[i].value)["Shape"]["moving"])
            painter.AddMoving(
                {parts[i].model, parts[i].place, SurfaceLook::Solid, painter.LightOn(parts[i].model, parts[i].place)});
        const Value& effect = (*parts[i].value)["Particles"];
        if (!effect["playOnAwake"].Bool()) continue;
        const std::string& kind = effect["kind"].Text();
        const float life = effect["life"].Float(1), size = effect["size"].Float(0.1f), speed = effect["speed"].Float();
        // As many particles as are alive at once: a life of 2 at a rate of 5 gives 10. With 0 the
        // loop is skipped, so nothing is divided by it.
        const int count = int(life * effect["rate"].Float(1));
        const Value& colours = effect["colour"];
        for (int n = 0; n < count; n++) {
            // The share of its life that is over, spread evenly over the particles and starting
            // anew after 1. With 10 of them and a life of 2, particle 3 is at 0.3 + 0.5 = 0.8
            // after one second.
            const float age = std::fmod(float(n) / float(count) + float(time) / life, 1.f);
            // A scattered but fixed value from -1 to 1, so that a particle doesn't jump between
            // frames: n = 1 with 0.618 gives 0.236. Each axis has its own step, or all would lie
            // on one line.
            const auto off = [&](float step) { return 2 * std::fmod(float(n) * step, 1.f) - 1; };
            const Vec3 at = Vec3(parts[i].place[3]) +
                            Vec3(off(0.618f), off(0.33f), off(0.755f)) * effect["spread"].ToVec3() +
                            Vec3(0, (kind == "water" ? -1.f : 1.f) * speed * life * age, 0);
            const Vec3 colour =
                SolidColour(colours.IsTable() ? colours[size_t(n) % colours.Size()].Text() : colours.Text("#ffffff"));
            if (kind == "water")
                painter.AddQuad({SoftQuad::Kind::Streak, at, {0.012f, 0.13f}, Vec4(colour, 0.8f)});
            else
                painter.AddQuad({SoftQuad::Kind::Puff, at, Vec2(size * (kind == "steam" ? 1 + age : 1)),
                                 Vec4(colour, (kind == "steam" ? 0.26f : 0.9f) * std::sin(age * 3.14f))});
        }
    }
    for (const Person& person : people) {
        Vec3 position = person.position;
        float turn = person.turn;
        // Walkers cover 1.8 units a second. Along writes the heading into the copy, so the person
        // stays unchanged.
        if (person.way) position = Along(*person.way, person.phase + float(time) * 1.8f, turn);
        const Mat4 place = glm::rotate(glm::translate(Mat4(1), position + Vec3(0, 0.03f, 0)), turn, Vec3(0, 1, 0));
        // The clip runs through once in its own number of seconds. It can be used without a test,
        // because people whose pose was not found are never added.
        painter.AddFigure({&person.look, person.clip, person.phase + float(time) / person.clip->seconds, place,
                           person.scale, person.soaking, person.lying, 1});
    }
}

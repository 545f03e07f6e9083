#pragma once
#include <map>
#include <random>
#include <set>
#include <string>

#include "engine/AssetFiles.h"
#include "engine/draw/ScenePainter.h"
#include "engine/draw/ViewPlane.h"
#include "Obstacles.h"

// A stage scene as it looks with some of its rooms built, read from its asset without the game; full of customers, who
// sit, queue and walk where they would in play.
class StagePreview {
public:
    // A scene that is no stage of the bath house shows what it says itself: `stage` is -1. Decorations have the `look`
    // 1 to 5; with 0 they are only checked.
    StagePreview(AssetFiles& assets, const Value& scene, int stage, std::set<int> built, int seats, int look);

    void AddStills(ScenePainter& painter) const;
    void AddMoving(ScenePainter& painter, double time) const;

    // Names that the game will miss, what stands in the way of customers, and decorations that stand in something or
    // behind it.
    void PrintFaults() const;

    // How far around each of these points nothing stands and nobody walks; 2 at most.
    std::vector<float> RoomAround(const std::vector<Vec2>& points) const;

private:
    struct Part {
        std::string name;
        int parent;
        bool active;
        Mat4 place;  // in the world
        const Value* value;
        ModelRef model;
    };
    struct Person {
        FigureLook look;
        const FigureClip* clip;
        Vec3 position;
        float turn = 0, phase = 0, scale = 1;
        bool soaking = false, lying = false;
        const std::vector<Vec3>* way = nullptr;  // walks along it
    };
    void Read(const Value& value, int parent, const Mat4& place);
    bool IsShown(int part) const;
    int Find(std::string_view path) const;
    void Show(const std::string& path, bool shown, bool now = true);  // notes what is missing either way
    void ApplyRooms(int seats);
    void AddDecorations(int seats, int look);
    void AddStaff();
    void AddCustomers(int seats);
    void AddCustomer(Vec3 at, Vec3 towards, const char* clip);
    bool IsWalked(const std::string& way) const;
    FigureLook RandomLook();

    struct Range {  // of parts: one decoration
        int first, last;
        bool Has(int part) const { return part >= first && part < last; }
    };
    std::string PathOf(int part) const;
    bool IsDecoration(int part) const;
    Obstacles Standing() const;
    std::vector<Vec2> Trodden() const;
    void CheckWays(const Obstacles& obstacles) const;
    void CheckDecorations(const Obstacles& obstacles) const;
    template <class F>
    static void ForEachTriangle(const Part& part, const Model::Piece& piece, F&& call);
    static void RemoveHidden(std::vector<Vec3>& points, const Part& part, const ViewPlane& plane);
    float Chance() { return std::uniform_real_distribution<float>()(chance); }

    std::mt19937 chance{12345};
    const FigureSet& FiguresOf(const std::string& kind);

    AssetFiles& assets;
    std::map<std::string, FigureSet> kinds;
    const Value& palette;
    const FigureSet& set;
    int stage;
    std::set<int> built;
    std::vector<Part> parts;
    std::vector<Range> decorations;
    std::vector<Person> people;
    std::vector<std::string> missing;
};

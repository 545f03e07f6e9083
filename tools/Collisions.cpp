// Plays an hour of each full house and names what its guests walk, stand or sit in:
//
//     collisions [STAGE...] [seed=N]    0 to 6, all at once; takes a minute. Another seed is another hour
//
// A guest is 0.3 wide, where he is drawn; only his own seat may touch him. A line is for one thing: in how many of
// every tenth frames, its node, itself, and who reached deepest into it.
#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <map>
#include <stdexcept>

#include "bath/ModelServiceS.h"
#include "engine/Figure.h"
#include "engine/Shape.h"
#include "House.h"
#include "Obstacles.h"

namespace {
constexpr int frames = 3600 * 60, step = 10;

BathPlayerData Decorated(int stage) {
    BathPlayerData save = House::Full(stage);
    for (BathServiceData& service : save.GetBathStageData().GetServiceList())
        for (BathServiceDecoration& decoration : service.decorationList) decoration.Lv = 1;
    return save;
}

class Witness {
public:
    Witness() {
        for (const Shape* shape : Shape::Shown()) {
            const Mat4 place = shape->GetNode().WorldMatrix();
            if (shape->moving || place[3].y < Node::parkedBelow) continue;
            if (shape->HasModel()) throw std::logic_error("drawn already: " + shape->GetNode().Path());
            obstacles.Add(shape->shape.description, place, int(nodes.size()));
            nodes.push_back(&shape->GetNode());
        }
    }

    void Look() {
        SeeSeats();
        for (Figure* guest : Figure::Shown()) {
            const Vec3 place = Figure::SeenAt(guest->GetNode());
            if (!guest->Person() || place.y < Node::parkedBelow) continue;
            const std::string& pose = guest->Pose();
            const bool sits = pose != "idle" && pose != "walk" && pose != "wave";
            for (const Obstacles::Hit& hit : obstacles.MetBy(place, sits ? seatHeight : Obstacles::ankle)) {
                if (IsSeatOf(guest->Person(), hit.thing)) continue;
                Meeting& meeting = meetings[hit.thing];
                meeting.times++;
                if (hit.depth > meeting.depth) meeting = {meeting.times, hit.depth, place, pose};
            }
        }
    }

    void Print(int stage) const {
        std::vector<std::pair<int, int>> sorted;
        int times = 0;
        for (const auto& [thing, meeting] : meetings)
            sorted.emplace_back(-meeting.times, thing), times += meeting.times;
        std::ranges::sort(sorted);
        std::string text = fmt::format("stage {}: {} collisions with {} things\n", stage, times, sorted.size());
        for (const auto& [order, thing] : sorted) {
            const auto& [times, depth, at, pose] = meetings.at(thing);
            text += fmt::format("{:7} x {}: {}, {:.2f} deep in a guest at {:.2f}, {:.2f} ({})\n", times,
                                nodes[size_t(obstacles[thing].owner)]->Path(), obstacles[thing].name, depth, at.x, at.z,
                                pose);
        }
        fmt::print("{}{}", text, House::Faults());
    }

private:
    static constexpr float seatHeight = 0.38f;  // of benches, of water and what floats on it

    // A bather's last seat stays his on the way out.
    void SeeSeats() {
        const ModelServiceS& rooms = *GlobalData().modelServiceS;
        for (const auto& room : rooms.GetAllModel())
            for (size_t seat = 0; seat < room->serviceQueue.size(); seat++)
                if (const auto* bather = EntityManager::GetInstance().GetEntityMovable(room->serviceQueue[seat]))
                    seats[bather->GetTrans()->Get<Figure>()->Person()] =
                        rooms.GetCreateNPC(room->buildingID, int(seat));
    }
    // Several may share a bench.
    bool IsSeatOf(uint32_t person, int thing) const {
        const auto seat = seats.find(person);
        if (seat == seats.end()) return false;
        const Node& node = *nodes[size_t(obstacles[thing].owner)];
        if (&node == seat->second || (node.Parent() == seat->second && node.Name() == "things")) return true;
        const auto touchesSeat = [&](float lowest) {
            return std::ranges::count(obstacles.MetBy(seat->second->Position(), lowest), thing, &Obstacles::Hit::thing);
        };
        return touchesSeat(Obstacles::ankle) && !touchesSeat(seatHeight);
    }

    struct Meeting {
        int times = 0;
        float depth = 0;  // the deepest
        Vec3 guest{0};
        std::string pose;
    };
    Obstacles obstacles;
    std::vector<const Node*> nodes;
    std::map<uint32_t, const Node*> seats;  // of people
    std::map<int, Meeting> meetings;        // with things
};

void Play(int stage, uint64_t seed) {
    House house(Decorated(stage), seed);
    house.Run(1);
    Witness witness;                               // before the first picture: it makes shapes forget what they are
    App::Get().SavePicture(Scratch("house.png"));  // who steps aside looks at its ground
    for (int frame = 0; frame < frames; frame++) {
        house.SeenFrame();
        if (frame % step == 0) witness.Look();
    }
    witness.Print(stage);
}
}  // namespace

int main(int count, char** arguments) {
    std::vector<int> stages;
    uint64_t seed = 1;
    for (int i = 1; i < count; i++) {
        const std::string argument = arguments[i];
        if (argument.starts_with("seed="))
            seed = std::stoull(argument.substr(5));
        else
            stages.push_back(std::stoi(argument));
    }
    if (stages.empty()) stages = {0, 1, 2, 3, 4, 5, 6};
    for (const int stage : stages) {
        if (::fork() != 0) continue;
        Play(stage, seed);
        return 0;
    }
    while (::wait(nullptr) > 0) {
    }
}

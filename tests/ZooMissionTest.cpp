/*
 * Plays the guide missions in a running zoo: messages report what the player did,
 * GuideMissionModel turns them into progress, and a claim pays the reward and brings the next
 * mission. Rows 1 to 6 of the table are replaced during a test, so that goals are known. A claim
 * takes time to finish, so the tests let the zoo run before they look for the next mission.
 */
#include <gtest/gtest.h>

#include "framework/messages/ZooMessages.h"
#include "House.h"
#include "zoo/GuideMissionModel.h"

namespace {
namespace Id = GameMessageDefine;

// One mission of each kind, in place of the rows that the table has.
struct Missions {
    Missions() {
        using enum TaskType;
        // Reads as: property 2 of parking 999 has to reach level 100.
        Set(1, ParkingLevelup, "999", 2, 100);
        Set(2, EntryGateLevelup, "-1", 1, 3);
        Set(3, LittleZooLevelup, "1002", 1, 5);
        Set(4, LittleZooVisit, "1001", 0, 2);
        Set(5, AdWatch, "Add_Heart_Advert", 0, 1);
        Set(6, OpenNewLittleZoo, "", 0, 1);
    }
    ~Missions() {
        // The table outlives the test, so later tests in this process would otherwise meet the
        // changed rows.
        for (const auto& [key, row] : before) Row(key) = row;
    }

private:
    // The rows themselves aren't constant, only the way to them.
    static missionCell& Row(int key) { return const_cast<missionCell&>(missionConfig::getInstace().GetRow(key)); }
    void Set(int key, TaskType type, const std::string& param, int property, int need) {
        missionCell& row = Row(key);
        before[key] = row;
        row.tasktype = type;
        row.taskparam1 = param;
        row.taskparam2 = property;
        row.need = need;
    }
    std::map<int, missionCell> before;
};

struct ZooMissions : testing::Test {
    static int Progress() {
        int progress = 0, goal = 0;
        GuideMissionModel::GetTaskProgress(GuideMissionModel::currTaskId(), progress, goal);
        return progress;
    }
    template <class Payload>
    void Happens(MessageId<Payload> id, const std::type_identity_t<Payload>& payload) {
        Send(id, payload);
        // One frame handles the message, so progress can be read right after.
        zoo.Frame();
    }
    void Claim() {
        Send(Id::GuideTaskActionButtonClick);
        Send(Id::GuideTaskActionButtonClick);  // the second one comes too late
        zoo.Run(0.1);
    }
    // What its player has, without what visitors bring.
    int Rewards() {
        const int taken = rewards;
        rewards = 0;
        return taken;
    }
    ZooMissions() {
        zoo.Listen([this](const Message& message) { rewards += message.messageID == Id::GetItem; });
    }
    // The listener points to this fixture, so it is taken off before the members go.
    ~ZooMissions() override { MessageManager::GetInstance().SetObserver(nullptr); }

    // Has to stand before the zoo: the rows are replaced before the House starts, and put back
    // only after it is gone.
    Missions missions;
    House zoo{House::Zoo(2)};
    int rewards = 0;
};
}  // namespace

TEST_F(ZooMissions, FollowOneAnother) {
    EXPECT_EQ(GuideMissionModel::currTaskId(), 1);
    // The fields are building type, id, property and level; these three miss the mission by
    // property, id and type in turn.
    Happens(Id::BuildingLevelup, {1, 999, 1, 70});
    Happens(Id::BuildingLevelup, {1, 998, 2, 70});
    Happens(Id::BuildingLevelup, {2, 999, 2, 70});
    EXPECT_EQ(Progress(), 1) << "other buildings, or another of its levels";
    Claim();
    EXPECT_EQ(Rewards(), 0);
    Happens(Id::BuildingLevelup, {1, 999, 2, 150});
    // Level 150 is cut to the goal of 100.
    EXPECT_EQ(Progress(), 100);
    ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel = 3;
    Claim();
    // The reward is paid already, but the next mission takes a little longer.
    EXPECT_EQ(GuideMissionModel::currTaskId(), 1);
    EXPECT_EQ(Rewards(), 1);
    zoo.Run(0.2);

    EXPECT_EQ(GuideMissionModel::currTaskId(), 2);
    EXPECT_EQ(Progress(), 3) << "reached before it came";
    Claim();
    zoo.Run(0.2);
    EXPECT_EQ(GuideMissionModel::currTaskId(), 3);
    Happens(Id::BuildingLevelup, {3, 1002, 1, 5});
    Claim();
    zoo.Run(0.2);
    EXPECT_EQ(GuideMissionModel::currTaskId(), 4);
    SavedZoo().penguinLittleZooModuleDatas.clear();  // no visitor gets there
    Happens(Id::VisitorReceiveComplete, {1002});
    const int visits = Progress();
    Happens(Id::VisitorReceiveComplete, {1001});
    Happens(Id::VisitorReceiveComplete, {1001});
    EXPECT_EQ(visits, 0);
    Claim();
    zoo.Run(0.2);
    Happens(Id::AdWatchComplete, {AdWatchComplete::AdType_RewardedVideo, "add_heart_advert"});
    EXPECT_EQ(Progress(), 0);
    Happens(Id::AdWatchComplete, {AdWatchComplete::AdType_RewardedVideo, "Add_Heart_Advert"});
    Claim();
    zoo.Run(0.2);
    EXPECT_EQ(GuideMissionModel::currTaskId(), 6);
    // Those of missions 2 to 5, as the first was read and reset above.
    EXPECT_EQ(Rewards(), 4);
    EXPECT_EQ(House::Faults(), "");
}

// The game ends between a claim and the next mission.
TEST_F(ZooMissions, GoOnAfterAnInterruptedClaim) {
    Happens(Id::BuildingLevelup, {1, 999, 2, 100});
    Claim();
    EXPECT_TRUE(GuideMissionModel::IsTaskCleared(1));
    EXPECT_EQ(GuideMissionModel::currTaskId(), 1);
    // Loading the scene again takes the place of a restart, while mission 1 is cleared but still
    // current.
    ZooGameLoader::GetInstance().ChangeScene(0, false);
    zoo.Run(5);
    EXPECT_EQ(GuideMissionModel::currTaskId(), 2);
    EXPECT_EQ(House::Faults(), "");
}

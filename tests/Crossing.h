/*
 * Drives the cross-road game in tests on top of House, with presses, a finger and a simple player.
 * Play() decides before each frame whether the finger is down, through Lead() and Hold(), until a
 * result page opens. The finger's state is kept here, so all touches should go through Hold().
 */
#pragma once
#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadPages.h"
#include "crossroad/EntityCrossRoadCar.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/ui/Button.h"
#include "House.h"

// The cross-road game with a thumb that plays it.
class Crossing : public House {
public:
    explicit Crossing(const PlayerData& save, uint64_t seed = 1, const AppSettings& settings = {.headless = true})
        : House(save.ToText(), seed, settings, "crossroad"), chance() {
        // The seed also fixes the thumb's moods, so a random run can be repeated.
        chance.Seed(seed);
        Run(0.3);
    }
    // At the next stage after this one.
    static PlayerData After(int stage) {
        PlayerData save;
        save.playerZoo.SetDefault();
        save.playerLittleGame.stageID = stage;
        save.playerLittleGame.isFirst = stage == 0;
        return save;
    }

    enum class Thumb { Random, SeesCars };
    // Whether everybody has come over.
    bool Play(Thumb thumb) {
        Press("UILittleGameMainPage/ReviveButton");
        // At most 18000 frames, five minutes at 60 a second; running out of them counts as not
        // won.
        for (int frames = 0; frames < 60 * 300; frames++) {
            Lead(thumb);
            Frame();
            if (IsOpen<UIGameVictoryPage>() || IsOpen<UIGameFailPage>()) break;
        }
        Hold(false);
        Run(0.1);
        return IsOpen<UIGameVictoryPage>();
    }
    void Lead(Thumb thumb) { Hold(thumb == Thumb::Random ? IsInTheMood() : !IsCarInSight()); }
    void Hold(bool down, Vec2 place = {0.5f, 0.4f}) {  // in parts of the window
        // Only a change is passed on, so a new place has no effect while the state stays the same.
        if (down == isDown) return;
        isDown = down;
        Input::MoveFinger(0, down, Camera::ScreenSize() * place);
    }
    static void Press(const std::string& button) { Scene::Get().Find(button)->Get<Button>()->Click(); }
    template <class Page>
    static bool IsOpen() {
        const auto* page = PageMgr::GetPage<Page>();
        return page && page->isActive();
    }

private:
    bool IsInTheMood() {
        // Each mood lasts as many calls as were drawn, then flips. The first call finds 0, draws
        // at once and puts the finger down.
        if (--moodFrames > 0) return isDown;
        moodFrames = chance.Int(10, 120);
        return !isDown;
    }
    // On the road before which the team stands, and not past the crossing yet.
    static bool IsCarInSight() {
        constexpr float sight = 10, crossing = 2.4f, deepestRoad = 12;
        const CrossRoadModelManager& model = CrossRoadModelManager::GetInstance();
        const auto& roads = model.roadModel.animalRoadSegment;
        const size_t current = size_t(model.animalTeamModel.currentRoad);
        // With no road ahead the answer is yes, which keeps the finger up.
        if (current >= roads.size()) return true;
        for (const EntityCrossRoadCar* car : EntityCrossRoadCar::Driving()) {
            // Multiplying by the direction makes way negative before the crossing and positive
            // behind it for both directions: x = -6 driving right and x = 6 driving left both give
            // -6, which is in sight.
            const float depth = car->position().z - roads[current].z, way = car->position().x * car->forward().x;
            if (depth > 0 && depth < deepestRoad && way > -sight && way < crossing) return true;
        }
        return false;
    }

    Chance chance;
    bool isDown = false;
    int moodFrames = 0;
};

/*
 * Plays the part of the native advert service inside the process. UseLocalAdverts registers two
 * classes under the names that UnionSDK looks up; the Wrapper then hands out Splash and
 * RewardedVideo objects, whose methods arrive as strings through Call and which answer through the
 * listener set beforehand. `answer` decides how a load ends, while a showing runs as a routine of
 * its own. A method name that Call does not know gives an empty value and is otherwise ignored.
 */
#include "platform/LocalAdverts.h"

#include <algorithm>

#include "engine/Node.h"
#include "engine/Platform.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/ResourceManager.h"
#include "framework/RunRoutine.h"
#include "platform/AnalyticsSink.h"
#include "platform/UnionSDK.h"
#include "ui/UIPage.h"

// Answers come in a later frame, as those of a service do.
namespace {
std::string answer;
constexpr float loadSeconds = 1, cardSeconds = 4;

Routine Later(float seconds, std::function<void()> then) {
    co_await Seconds(seconds);
    then();
}
void RunLater(float seconds, std::function<void()> then) { RunRoutine::Run(Later(seconds, std::move(then))); }

class Activity : public NativeObject {
public:
    std::any Call(std::string_view method, const Arguments& arguments) override {
        if (method == "runOnUiThread") RunLater(0, std::any_cast<std::function<void()>>(arguments.at(0)));
        return {};
    }
};

class RewardedVideo : public NativeObject {
public:
    std::any Call(std::string_view method, const Arguments& arguments) override {
        // The cast needs the exact type that was put in, a shared pointer to the interface;
        // another type throws std::bad_any_cast.
        if (method == "setRewardVideoListener")
            listener = std::any_cast<std::shared_ptr<IRewardVideoListener>>(arguments.at(1));
        if (method == "GetRewardValidity") return 0;
        if (method == "loadRewardVideoAD") Load();
        if (method == "showRewardVideoAd") RunRoutine::Run(Show());
        return {};
    }

private:
    void Load() {
        // With "none" the loader hears nothing at all, neither success nor error.
        if (answer == "none" || !listener) return;
        RunLater(loadSeconds, [this] {
            if (answer == "fail") {
                listener->onAdError(6000, "no advert");
                return;
            }
            listener->onAdLoaded();
            listener->onVideoCached();
        });
    }

    // Watched to the end it rewards, closed early it does not.
    Routine Show() {
        if (std::exchange(isShown, true)) co_return;  // two fingers have asked for it
        Node* card = ResourceManager::GetInstance().LoadSceneObject("platform/AdvertCard");
        // Notices when something else destroys the card, which ends the loop below. The leading ::
        // is needed because NativeObject::Ref hides the engine's Ref here.
        const ::Ref<Node> shown = card;
        // Lives in the routine's frame, so the buttons can refer to it between frames.
        bool closed = false;
        card->Survive();
        UIPage::GetTransTemplateAllTextShow(*card);
        for (const char* button : {"page/close", "page/done"})
            card->Find(button)->Get<Button>()->SetClick([&closed] { closed = true; });
        Text* left = card->Find("page/left/text")->Get<Text>();
        Image* bar = card->Find("page/bar/fill")->Get<Image>();
        listener->onAdShow();
        listener->OnAdExpose();
        float seconds = 0;
        bool rewarded = false;
        while (!closed && shown) {
            seconds += Time::Delta();
            bar->SetFillAmount(seconds / cardSeconds);
            // Rounds up: after 1.5 of the 4 seconds, 3.499 is cut to 3; after 3.2 it shows 1, and
            // from 4 on 0.
            left->SetText(std::to_string(std::max(0, int(cardSeconds - seconds + 0.999f))));
            // The flag keeps the reward to one; the card then stays until it is closed.
            if (!rewarded && seconds >= cardSeconds) {
                rewarded = true;
                card->Find("page/done")->SetActive(true);
                listener->onReward({});
                listener->onVideoComplete();
            }
            co_await NextFrame();
        }
        if (shown) shown->Destroy();
        // Cleared before onAdClose, so that the listener may ask for the next showing from within
        // it.
        isShown = false;
        listener->onAdClose();
    }

    bool isShown = false;
    std::shared_ptr<IRewardVideoListener> listener;
};

class Splash : public NativeObject {
public:
    std::any Call(std::string_view method, const Arguments& arguments) override {
        if (method == "setListener") listener = std::any_cast<std::shared_ptr<ISplashListener>>(arguments.at(1));
        if (method == "fetchAndShowIn") RunLater(0, [this] { listener->onNoAD(0, "no splash on this device"); });
        return {};
    }

private:
    std::shared_ptr<ISplashListener> listener;
};

class Wrapper : public NativeObject {
public:
    std::any Call(std::string_view method, const Arguments& arguments) override {
        if (method == "DetectorReport")
            AnalyticsSink::Get().Report(std::any_cast<std::string>(arguments.at(0)),
                                        std::any_cast<std::string>(arguments.at(1)));
        if (method == "getInstance") return Instance();
        // Wrapped as Ref because the caller casts to NativeObject::Ref, which a pointer to the
        // derived class inside std::any would not match.
        if (method == "createGDTSplash") return Ref(std::make_shared<Splash>());
        if (method == "createGDTExpressReward" || method == "createGDTReward")
            return Ref(std::make_shared<RewardedVideo>());
        return {};
    }
    static Ref Instance() {
        static const Ref instance = std::make_shared<Wrapper>();
        return instance;
    }
};
}  // namespace

void UseLocalAdverts(const std::string& newAnswer) {
    answer = newAnswer;
    Platform::SetNetworkReachable(true);  // they need none
    // Has to happen before UnionSDK first looks the classes up: FindClass throws for a name it
    // lacks, and UnionSDK keeps what it has found.
    NativeObject::RegisterClass("activity", [] { return std::make_shared<Activity>(); });
    NativeObject::RegisterClass("com.vestrel.bath.GDTUnionSDK", &Wrapper::Instance);
}

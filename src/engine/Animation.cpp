#include "engine/Animation.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/Node.h"
#include "engine/Time.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"

namespace {
Ease EaseNamed(const std::string& name) {
    static const std::map<std::string, Ease> eases = {{"Linear", Ease::Linear},   {"InSine", Ease::InSine},
                                                      {"OutSine", Ease::OutSine}, {"InOutSine", Ease::InOutSine},
                                                      {"InBack", Ease::InBack},   {"OutBack", Ease::OutBack},
                                                      {"OutQuad", Ease::OutQuad}};
    const auto found = eases.find(name);
    if (found == eases.end()) throw std::invalid_argument("there is no easing " + name);
    return found->second;
}
}  // namespace

void Animation::Read() const {
    if (!known.empty() || clips.IsNothing()) return;
    for (const auto& [name, description] : clips.Names()) {
        auto clip = std::make_unique<Clip>();
        clip->name = name;
        clip->pose = description["pose"].Text();
        for (const Value& written : description["tracks"].List()) {
            Track& track = clip->tracks.emplace_back(Track{written[0].Text(), written[1].Text(), {}, {}});
            for (size_t i = 2; i < written.Size(); i++) {
                const Value& value = written[i][1];
                const Vec3 number = value.IsTable()    ? value.ToVec3()
                                    : value.IsNumber() ? Vec3(value.Float())
                                                       : Vec3(value.Bool());
                track.keys.push_back({written[i][0].Float(), number, EaseNamed(written[i][2].Text("Linear"))});
            }
        }
        clip->length = description["length"].Float(clip->tracks.empty() ? 1 : clip->tracks[0].keys.back().time);
        clip->loops = clip->tracks.empty() ? !description["once"].Bool() : description["loop"].Bool();
        known[name] = std::move(clip);
    }
}

Animation::Clip& Animation::Find(std::string_view name) const {
    Read();
    const auto found = known.find(name);
    if (found == known.end()) throw std::out_of_range(GetNode().Path() + ": there is no clip " + std::string(name));
    return *found->second;
}

void Animation::Play(std::string_view name) {
    Clip& clip = Find(name);
    if (!IsRunning())
        asked = name;
    else if (current != &clip || !IsPlaying())
        Begin(clip);
}

void Animation::Begin(Clip& clip) {
    current = &clip;
    started = Time::Exact();
    for (Track& track : clip.tracks)
        if (!track.node) track.node = track.path.empty() ? &GetNode() : GetNode().Find(track.path);
}

void Animation::Rewind(std::string_view name) {
    Clip& clip = Find(name);
    if (clip.tracks.empty()) return;
    Write(clip, 0);
}

void Animation::SetSpeed(std::string_view name, float speed) {
    Clip& clip = Find(name);
    if (current == &clip) started = Time::Exact() - (speed != 0 ? double(TimeIn(clip)) / speed : 0);
    clip.speed = speed;
}

float Animation::TimeIn(const Clip& clip) const { return float((Time::Exact() - started) * clip.speed); }
bool Animation::IsPlaying() const { return current && (current->loops || TimeIn(*current) < current->length); }

const std::string& Animation::Pose() const {
    static const std::string none;
    return current ? current->pose : none;
}
float Animation::PoseTime() const { return current ? TimeIn(*current) : 0; }

void Animation::OnEnable() {
    running.push_back(this);
    const std::string first = !asked.empty()                              ? std::exchange(asked, {})
                              : playAutomatically && !defaultClip.empty() ? defaultClip
                                                                          : std::string();
    if (first.empty()) return;
    Begin(Find(first));
    if (!current->tracks.empty()) Write(*current, 0);
}

void Animation::OnDisable() { std::erase(running, this); }

void Animation::Apply(Track& track, Vec3 value) {
    Node* node = track.node;
    if (!node) return;
    const std::string& property = track.property;
    if (property == "position")
        node->SetLocalPosition(value);
    else if (property == "anchored")
        node->Rect()->SetAnchoredPosition(Vec2(value));
    else if (property == "scale")
        node->SetLocalScale(value);
    else if (property == "turn")
        node->SetLocalEulers({0, 0, value.x});
    else if (property == "active")
        node->SetActive(value.x != 0);
    else if (property == "fill")
        node->Get<Image>()->SetFillAmount(value.x);
    else if (property == "alpha")
        for (Graphic* graphic : node->GetAllInChildren<Graphic>(true)) graphic->SetAlpha(value.x);
    else
        throw std::invalid_argument("there is no property " + property);
}

void Animation::Write(Clip& clip, float time) const {
    for (Track& track : clip.tracks) {
        const auto next =
            std::find_if(track.keys.begin(), track.keys.end(), [&](const Key& key) { return key.time > time; });
        if (next == track.keys.begin())
            Apply(track, next->value);
        else if (next == track.keys.end())
            Apply(track, next[-1].value);
        else
            Apply(track, glm::mix(next[-1].value, next->value,
                                  Vec3(Eased(next->ease, (time - next[-1].time) / (next->time - next[-1].time)))));
    }
}

void Animation::StepAll() {
    for (size_t i = 0; i < running.size(); i++) {
        Animation& animation = *running[i];
        Clip* clip = animation.current;
        if (!clip || clip->tracks.empty()) continue;
        const float time = animation.TimeIn(*clip);
        if (clip->loops) {
            animation.Write(*clip, std::fmod(time, clip->length));
        } else {
            if (time >= clip->length) animation.current = nullptr;
            animation.Write(*clip, std::min(time, clip->length));
        }
    }
}

void Animator::Play(std::string_view state) {
    Clip& clip = Find(state);
    if (IsRunning())
        Begin(clip);
    else
        asked = state;
}

void Animator::SetSpeed(float speed) {
    if (current) Animation::SetSpeed(current->name, speed);
}

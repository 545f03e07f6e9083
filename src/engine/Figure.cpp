/*
 * Decides what a person looks like and how they react to an event. The person's number picks the
 * same clothes and the same delay each time, without stored choices. Positions come from the node,
 * with `aside` added only for where the figure is seen.
 */
#include "engine/Figure.h"

#include <algorithm>
#include <utility>

#include "engine/Animation.h"
#include "engine/Node.h"
#include "engine/Time.h"

namespace {
uint32_t Mixed(uint32_t number) {
    number = (number ^ number >> 16) * 0x7feb352dU;
    number = (number ^ number >> 15) * 0x846ca68bU;
    return number ^ number >> 16;
}

// The same list gives a person the same answer everywhere.
const Value& ChoiceOf(const Value& value, uint32_t person) {
    if (value.Size() == 0) return value;
    uint32_t list = 0;
    for (const Value& choice : value.List())
        for (const char letter : choice.Text()) list = list * 31 + uint8_t(letter);
    // The list's letters enter the sum, so one person's picks from different lists don't simply
    // run in step.
    return value[Mixed(person + list) % value.Size()];
}
}  // namespace

void Figure::SetPerson(uint32_t newPerson) {
    // The made look is dropped only for a different person; opacity and offset are reset in either
    // case.
    if (std::exchange(person, newPerson) != newPerson) made = nullptr;
    alpha = 1;
    aside = Vec3(0);
}

void Figure::BeSameAs(const Figure& other) {
    SetPerson(other.person);
    // Must follow SetPerson, which resets both.
    alpha = other.alpha;
    aside = other.aside;
}

Vec3 Figure::SeenAt(const Node& node) {
    const Figure* figure = node.Get<Figure>();
    return node.Position() + (figure ? figure->aside : Vec3(0));
}

void Figure::CheerFor(Vec3 place) {
    constexpr float earshot = 8;
    for (Figure* figure : shown) {
        if (!figure->person || glm::distance(figure->GetNode().Position(), place) > earshot) continue;
        figure->cheeredPlace = place;
        // Delays run from 0 to 0.495 seconds.
        figure->cheersFrom = Time::Exact() + Mixed(figure->person) % 100 * 0.005;  // not all at once
    }
}

float Figure::Joy() const {
    constexpr double seconds = 2.6, turning = 0.25;
    const double since = Time::Exact() - cheersFrom;
    // Rises for 0.25 seconds, holds at 1, and falls back by 2.6: at 0.1 and at 2.5 it is 0.4.
    // Before the start it is 0.
    return float(std::clamp(std::min(since, seconds - since) / turning, 0.0, 1.0));
}

const std::string& Figure::Pose() {
    static const std::string none;
    if (!animation) animation = GetNode().GetInParents<Animation>();
    return animation ? animation->Pose() : none;
}

Value Figure::OwnLook() const {
    std::vector<Value::Named> own = look.Names();
    for (auto& [name, value] : own) value = ChoiceOf(value, person);
    return Value::Table({}, std::move(own));
}

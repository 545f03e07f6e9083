/*
 * Sets a label at once or counts it towards a new amount. Both ways end in Show, which records
 * what is read.
 */
#include "ui/CountingText.h"

#include "engine/ui/Text.h"

void CountingText::Set(const BigInt& amount) {
    count.Stop();
    target = amount;
    Show(amount);
}

void CountingText::CountTo(const BigInt& amount) {
    if (amount == target) return;
    count.Stop();
    target = amount;
    constexpr int steps = 1000;
    // Multiplies before it divides, to stay in whole numbers: from 0 to 50, part 0.5 gives 50 *
    // 500 / 1000 = 25.
    count = Tween::Start(0.5f,
                         [this, from = shown](float part) { Show(from + (target - from) * int(part * steps) / steps); })
                .SetEase(Ease::Linear)
                .SetTarget(label->GetNode());
}

Node& CountingText::GetNode() const { return label->GetNode(); }

void CountingText::Show(const BigInt& amount) {
    shown = amount;
    label->SetText(format(amount));
}

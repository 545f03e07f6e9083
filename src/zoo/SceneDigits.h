#pragma once
#include "engine/Node.h"

// Signs of the zoo show a number by the one of their children that is switched on.
inline void ShowDigit(const Node* place, int digit) {
    if (!place) return;
    for (int i = 0; i < place->ChildCount(); i++) place->Child(i)->SetActive(i == digit);
}

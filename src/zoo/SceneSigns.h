#pragma once
#include "engine/BigInt.h"
#include "engine/Node.h"
#include "framework/SimpleParticle.h"

// What the signs of the zoo show.
namespace SceneSigns {
void ShowDigit(const Node* place, int digit);  // the one of its children that stands for it; no place: nothing
Node* ShowAmount(Node* sign, const std::string& text, const BigInt& amount);  // it rises from the text's place

// Nobody calls these yet.
Node* ShowRing(Node* ring, Vec3 place, float part);
void PlayCoins(SimpleParticle& coins, Vec3 place);  // in the money of the scene
}  // namespace SceneSigns

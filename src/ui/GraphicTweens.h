#pragma once
#include <string>

#include "engine/Tween.h"

class Graphic;
class Text;

// Turns one text into another: new characters take the place of the old ones, from the left.
Tween& TweenText(Text& label, std::string to, float seconds);

Tween& TweenAlpha(Graphic& graphic, float to, float seconds);

#pragma once
#include "engine/Tween.h"

class Graphic;

Tween& TweenAlpha(Graphic& graphic, float to, float seconds);

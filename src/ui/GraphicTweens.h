/*
 * Declares fades to a given alpha, returned for further settings.
 */
#pragma once
#include "engine/Tween.h"

class CanvasGroup;
class Graphic;

Tween& TweenAlpha(Graphic& graphic, float to, float seconds);
Tween& TweenAlpha(CanvasGroup& group, float to, float seconds);

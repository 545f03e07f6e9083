#pragma once
#include "engine/Animation.h"

#pragma once
#include "engine/BigInt.h"

BigInt OnGetAdvertGoldCoin();  // the zoo's bonus for watching many adverts

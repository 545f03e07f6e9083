#pragma once

// What a reward is paid in.
enum class MoneyType { Money, Diamond, Physic, Heart };

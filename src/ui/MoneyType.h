#pragma once

enum class MoneyType { Money, Diamond, Physic, Heart };

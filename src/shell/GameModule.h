#pragma once
#include "framework/TickBase.h"

enum class ModuleType { Scene = 1, Global = 2 };

// A part of the game that lives as long as a stage. Lower orders tick first.
class GameModule : public TickBase {
public:
    GameModule(int orderID, ModuleType moduleType) : orderID(orderID), moduleType(moduleType) {}
    virtual void Init() = 0;
    virtual void Release() = 0;

    const int orderID;
    const ModuleType moduleType;
};

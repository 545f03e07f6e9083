#pragma once
#include "framework/messages/MessageListener.h"
#include "framework/TickBase.h"

enum class ModuleType { Scene = 1, Global = 2 };

// A part of the game that lives as long as a stage. Lower orders tick first. What it hears ends with it.
class GameModule : public TickBase, public MessageListener {
public:
    explicit GameModule(int orderID, ModuleType moduleType = ModuleType::Scene)
        : orderID(orderID), moduleType(moduleType) {}
    void Tick(int) override {}
    virtual void Init() {}
    virtual void Release() {}

    const int orderID;
    const ModuleType moduleType;
};

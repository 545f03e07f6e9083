#pragma once

// The places of a bath house, by the ids that tables, scenes and ways know them by.
enum class BathBuilding {
    Gate = 1000,
    ChangeClothRight,
    BathPool,
    ShowerRoom,
    MassageRoom,
    ChangeClothLeft,
    SaunaRoom,
    Restaurant,
    RedMassageRoom,
    GameRoom,
    DanceArena,
    Bar,
    Cinema,
    Disco,
    KTV,
    Vending = 1079,
    CheckOutCounter = 1080,
};

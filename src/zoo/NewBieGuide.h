#pragma once

// The steps of the zoo's guide (`newBieGuide_step`). Between these Momo speaks, wherever guideConfig has a row.
enum NewBieGuide {
    Welcome = 1,
    TapCoins = 3,
    LevelUp = 5,
    OpenAnimals = 7,
    BuyAnimal,
    SeeAnimal,
    TapGift = 11,
    ShowSecondPen = 13,
    OpenSecondPen,
    SeeSecondPen,
    OpenAnimalsAgain,
    BuySecondAnimal,
    SeeSecondAnimal,
    Return,
    TapHearts,
    ShowFirstPen = 22,
    RaiseStage,
    SeeStage,
    Praise,
    End = 27,
};

#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What can be tapped in the zoo.
enum class ClickedType {
    ClickShop = 0,
    GiftBoxCoin = 1,
    GiftBoxHeart = 2,
    ReserveAnimal = 3,  // the coins of a pen
    NormalAnimal = 4,   // its hearts
    LittleZoo = 5,
};

// The bubbles that float over the zoo until the player taps them. The key is their ClickedType; the paths name parts of
// the bubble's template.
struct BubbleCell {
    std::string Text;
    std::string ResPath;    // the template
    std::string ClickPath;  // takes the tap
    std::string UiPath;     // holds the next two
    std::string FlutterTxtPath;
    std::string FlutterEffPath;
    std::string HandPath;       // tutorial hand
    std::string RelationPath;   // scene object below the bubble
    int StartGameShowTime = 0;  // seconds until a gift box comes first
    int CdTime = 0;             // and comes again
    int LoveAutDraw = 0;
    int ClickObjOffsetY = 0;  // height above what it belongs to
    int SliderOffsetY = 0;

    FIELDS(BubbleCell, Text, ResPath, ClickPath, UiPath, FlutterTxtPath, FlutterEffPath, HandPath, RelationPath,
           StartGameShowTime, CdTime, LoveAutDraw, ClickObjOffsetY, SliderOffsetY)
};

struct BubbleConfig : ConfigTable<BubbleConfig, BubbleCell> {
    static constexpr std::string_view Name = "BubbleConfig";
};

/*
 * Picks the sprite of a money effect by the kind of money, with the coin's sprite taken from the
 * scene's row in the config.
 */
#pragma once
#include "config/zoo/moneyConfig.h"
#include "config/zoo/sceneConfig.h"
#include "ui/UIMoneyEffect.h"
#include "zoo/PlayerData.h"

// The same in the zoo, with the money of the scene.
class UIMoneyEffect_Heart final : public UIMoneyEffect {
public:
    UIMoneyEffect_Heart() : UIMoneyEffect("prefabs/Effect/UIMoneyEffect_Heart") {}

protected:
    std::string SpriteOf(MoneyType type) const override {
        if (type == MoneyType::Heart) return UIMoneyEffect::SpriteOf(type);
        if (type != MoneyType::Money) return "UIAtlas/main/Gold";
        // Looked up at each call, so the icon follows currSceneID.
        const sceneCell& scene = sceneConfig::getInstace().GetRow(SavedZoo().currSceneID);
        return moneyConfig::getInstace().GetRow(scene.moneyid).moneyicon;
    }
};

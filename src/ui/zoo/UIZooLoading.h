/*
 * Gives the common loading page the zoo's own prefab.
 */
#pragma once
#include "ui/UILoading.h"

// The zoo loads.
class UIZooLoading final : public UILoading {
public:
    UIZooLoading() : UILoading("UIPrefab/UIZooLoading") {}
};

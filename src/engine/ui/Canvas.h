#pragma once
#include "engine/ui/RectTransform.h"

// Draws the interface nodes below it, and takes their touches. The highest order lies on top.
//   A layer canvas (a root) fills the screen: 720 x 1280 reference units always fit. It lies at z = 0 and is 10 world
//   units high, with its centre at the origin, and keeps that place whatever is written to it. A canvas below another
//   one lifts its node out of it: drawn and touched outside any mask above. A `world` canvas is a sign that stands in
//   the scene and faces the camera; `unit` is the size of a reference unit.
class Canvas : public Component {
public:
    int order = 0;
    bool touches = true;
    bool world = false;
    float unit = 0.01f;
    template <class V>
    static void Fields(V& v) {
        v("order", &Canvas::order);
        v("touches", &Canvas::touches);
        v("world", &Canvas::world);
        v("unit", &Canvas::unit);
    }
    static constexpr float worldHeight = 10;
    static const std::vector<Canvas*>& All() { return all; }

    bool IsLayer() const;  // a root of the interface
    void SetOrder(int newOrder);
    void FillScreen();

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    static inline std::vector<Canvas*> all;  // by order, then as they were switched on
};

#pragma once
#include <future>
#include <memory>
#include <vector>

#include "engine/Ref.h"
#include "engine/Value.h"

class Shape;
struct Model;

// Makes the models of shapes beside the frames, on all cores. Owned by SceneDrawer.
class ModelQueue {
public:
    // Whether every shape that is shown has its model. Those that were made meanwhile are handed out, and the others
    // begun; `wait` is for pictures that must be whole.
    bool Provide(bool wait);

private:
    struct Order {
        Ref<Shape> shape;
        Value description;
        Vec3 up;
        std::shared_ptr<const Model> model;
    };
    void HandOut();
    bool Begin();  // false when nothing is missing

    std::vector<Order> orders;
    std::future<void> work;  // last: its end waits for the threads
};

/*
 * Finds shown shapes that lack a model, makes the models on other threads and hands them to the
 * shapes on the thread that calls Provide. One batch runs at a time: while `work` is valid its
 * threads use `orders`, so HandOut and Begin may run only after get().
 */
#include "engine/ModelQueue.h"

#include <chrono>
#include <exception>

#include "engine/draw/Model.h"
#include "engine/draw/Parallel.h"
#include "engine/Node.h"
#include "engine/Shape.h"

bool ModelQueue::Provide(bool wait) {
    // Without `wait` this runs once; with it, batches follow until Begin finds nothing missing.
    do {
        if (work.valid()) {
            if (!wait && work.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
            work.get();
            HandOut();
        }
    } while (Begin() && wait);
    return !work.valid();
}

void ModelQueue::HandOut() {
    for (const Order& order : orders) {
        if (!order.shape) continue;
        if (order.model)
            order.shape->SetModel(order.model);
        else
            order.shape->GetModel();  // says in the log what is wrong with it
    }
    orders.clear();
}

bool ModelQueue::Begin() {
    for (Shape* shape : Shape::Shown())
        if (!shape->HasModel() && shape->GetNode().Position().y >= Node::parkedBelow)
            orders.push_back({shape, shape->shape, shape->Up(), nullptr});
    if (orders.empty()) return false;
    work = std::async(std::launch::async, [this] {
        InParallel(0, int(orders.size()), 1, [this](int first, int) {
            // Each call writes to its own order alone, so no lock is needed.
            Order& order = orders[size_t(first)];
            try {
                order.model = MakeModel(order.description, order.up);
            } catch (const std::exception&) {  // HandOut tries it again
            }
        });
    });
    return true;
}

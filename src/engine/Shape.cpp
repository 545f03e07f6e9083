/*
 * Makes a shape's model when it is first asked for, and finds the world's up in the shape's own
 * space.
 */
#include "engine/Shape.h"

#include "engine/draw/Model.h"
#include "engine/Log.h"
#include "engine/Node.h"

Vec3 Shape::Up() const { return glm::inverse(GetNode().Rotation()) * Vec3(0, 1, 0); }

const std::shared_ptr<const Model>& Shape::GetModel() {
    // One that fails gets an empty model, so it isn't tried again and callers never get null.
    if (!model && !Guarded([&] { return GetNode().Path() + ": its shape"; }, [&] { model = MakeModel(shape, Up()); }))
        model = std::make_shared<Model>();
    return model;
}

#include "engine/Shape.h"

#include "engine/draw/Model.h"
#include "engine/Log.h"
#include "engine/Node.h"

const std::shared_ptr<const Model>& Shape::GetModel() {
    if (!model && !Guarded([&] { return GetNode().Path() + ": its shape"; }, [&] { model = MakeModel(shape); }))
        model = std::make_shared<Model>();
    return model;
}

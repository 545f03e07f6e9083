#pragma once
#include <memory>
#include <vector>

#include "engine/Component.h"
#include "engine/draw/Mesh.h"
#include "engine/Fields.h"
#include "engine/Time.h"

struct Model;

// Something to see in the scene: a description of shapes (docs/scenery.md). What stands still costs nothing per frame;
// `moving` is for what moves or blinks.
class Shape : public Component {
public:
    // A model takes the place of what it was made from, and copies of the shape share it.
    struct Form {
        Value description;
        std::shared_ptr<const Model> model;
    };
    Form shape;
    bool moving = false;
    std::string shader;  // of its material
    std::string material;
    FIELDS(Shape, shape, moving, shader, material)

    SurfaceLook Look() const { return look; }
    void SetLook(SurfaceLook newLook) { look = newLook; }
    const std::shared_ptr<const Model>& GetModel();  // made now, unless somebody has done so
    bool HasModel() const { return shape.model != nullptr; }
    Vec3 Up() const;  // as the model sees it
    void SetModel(std::shared_ptr<const Model> made) { shape = {{}, std::move(made)}; }

    void OnEnable() override {
        shown.push_back(this);
        since = Time::Exact();
    }
    void OnDisable() override { std::erase(shown, this); }
    static const std::vector<Shape*>& Shown() { return shown; }
    double ShownSince() const { return since; }

private:
    double since = 0;
    SurfaceLook look = SurfaceLook::Solid;
    static inline std::vector<Shape*> shown;
};

template <>
inline void NodeBuilder::Read(Component&, Shape::Form& form, const Value& value, std::string_view) {
    form.description = value;
}

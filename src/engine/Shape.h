#pragma once
#include <memory>
#include <vector>

#include "engine/Component.h"
#include "engine/draw/Mesh.h"

struct Model;

// Something to see in the scene: a description of shapes (docs/scenery.md). What stands still costs nothing per frame;
// `moving` is for what moves or blinks.
class Shape : public Component {
public:
    Value shape;
    bool moving = false;
    std::string shader;  // of its material
    std::string material;
    template <class V>
    static void Fields(V& v) {
        v("shape", &Shape::shape);
        v("moving", &Shape::moving);
        v("shader", &Shape::shader);
        v("material", &Shape::material);
    }

    SurfaceLook Look() const { return look; }
    void SetLook(SurfaceLook newLook) { look = newLook; }
    const std::shared_ptr<const Model>& GetModel();  // made now, unless somebody has done so
    bool HasModel() const { return model != nullptr; }
    Vec3 Up() const;  // as the model sees it
    void SetModel(std::shared_ptr<const Model> made) { model = std::move(made); }

    void OnEnable() override { shown.push_back(this); }
    void OnDisable() override { std::erase(shown, this); }
    static const std::vector<Shape*>& Shown() { return shown; }

private:
    SurfaceLook look = SurfaceLook::Solid;
    std::shared_ptr<const Model> model;
    static inline std::vector<Shape*> shown;
};

#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/Fields.h"

class Animation;
struct FigureLook;

// A person or an animal: a look, in the poses of the clip that the Animation of its node plays, or else the nearest one
// above it, which a family shares. Figures of one kind share their parts and clips, an asset.
class Figure : public Component {
public:
    Value look;  // hair, wear, hat and colours, and a `size`; a list of several lets each person have one
    float size = 1;
    float ahead = 0;               // of the Animation, in seconds: a family keeps no step
    std::string kind = "figures";  // the asset; animals: "animals/tiger"
    FIELDS(Figure, look, size, ahead, kind)

    // Who it is, in whatever clothes; 0 is nobody special.
    void SetPerson(uint32_t newPerson);
    void BeSameAs(const Figure& other);  // after a change of clothes
    uint32_t Person() const { return person; }

    float alpha = 1;
    Vec3 aside{0};  // from its place to where it is drawn: see Crowd
    static Vec3 SeenAt(const Node& node);
    static void CheerFor(Vec3 place);  // the people near by turn round to something new
    const std::string& Pose();         // empty: none

    void OnEnable() override { shown.push_back(this); }
    void OnDisable() override { std::erase(shown, this); }
    static const std::vector<Figure*>& Shown() { return shown; }

private:
    friend class SceneDrawer;
    Value OwnLook() const;
    float Joy() const;  // 0 to 1: how far it has turned round to what it cheers for

    Vec3 cheeredPlace{0};
    double cheersFrom = -1e9;

    uint32_t person = 0;
    float ownSize = 1;
    std::shared_ptr<const FigureLook> made;  // when it is first drawn
    Ref<Animation> animation;
    static inline std::vector<Figure*> shown;
};

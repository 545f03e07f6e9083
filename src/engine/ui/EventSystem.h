#pragma once
#include <vector>

#include "engine/Input.h"
#include "engine/Node.h"

// Hands the frame's touches to buttons and lists. One for the program.
class EventSystem {
public:
    static bool IsOverInterface(Vec2 pixel) { return TopAt(pixel); }
    static Node* TopAt(Vec2 pixel);  // the node whose graphic gets a touch there, or null
    static void Step(const std::vector<Touch>& touches);
    static void Clear();  // forgets the fingers that are down

private:
    struct Press {
        int finger;
        Vec2 start, last;
        Ref<Component> control, list;  // a PointerHandler and a DragHandler
        bool inside, dragging;
    };
    static void Begin(const Touch& touch);
    static void Move(Press& press, Vec2 pixel);
    static void End(const Press& press, Vec2 pixel);
    static inline std::vector<Press> presses;
};

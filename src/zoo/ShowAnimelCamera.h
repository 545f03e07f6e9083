#pragma once
#include "engine/Node.h"

// The preview camera of the zoo: it shows one animal that turns, in place of the zoo.
class ShowAnimelCamera final : public Component {
public:
    void Show(int resourceID);
    void Hide();
    void Update() override;

private:
    Ref<Node> animal;
};

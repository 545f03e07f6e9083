#pragma once
#include "engine/Node.h"

// The preview camera of the zoo: it shows one animal that turns, in place of the zoo.
class ShowAnimelCamera final : public Component {
public:
    static void ShowAnimal(int resourceID);
    static void HideAnimal();
    void Update() override;

private:
    static ShowAnimelCamera* Find();  // null outside the zoo
    void Show(int resourceID);
    void Hide();

    Ref<Node> animal;
};

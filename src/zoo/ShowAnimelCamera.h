#pragma once
#include "engine/Node.h"

// The preview camera of the zoo: it shows one animal that turns, in place of the zoo.
class ShowAnimelCamera final : public Component {
public:
    static void ShowAnimal(int resourceID);
    static void HideAnimal();
    void Update() override;

    // Nobody calls these yet.
    static void ShowStanding();  // the animal that somebody has put there

private:
    static ShowAnimelCamera* Find();  // null outside the zoo
    void Show(int resourceID);
    void Hide();

    Ref<Node> animal;
};

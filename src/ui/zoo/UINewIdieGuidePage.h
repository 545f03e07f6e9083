#pragma once
#include "config/zoo/BubbleConfig.h"
#include "ui/UIPage.h"

class CircleShaderController;

// The guide of the zoo: leads a player whose save says `isNewGuide` through the first moves, step by step. Momo speaks,
// a finger taps a control of another page, or an arrow floats over what is to be tapped in the zoo. What the zoo has
// already is left out, so it can begin on any save; and while the player can't pay for a step, the game is free.
class UINewIdieGuidePage final : public UIPage {
public:
    UINewIdieGuidePage() : UIPage("uiprefab/UIGuide", UIType::Mask, UITickedMode::Update) {}
    void Attach() override;
    void Tick(int) override;

    static void Begin();
    static bool IsGuiding();                                          // only what it asks for can be tapped
    static void GamePoint_GuidaStep(int step);                        // goes on to this one, never back
    static void GetGuideStageEventHandling(ClickedType clickedType);  // that was tapped in the zoo

private:
    void OnClickDialogBoxButton();
    void SetInItCompent();  // what the step shows now
    void ShowPlace();       // in the zoo
    void Finish();
    void ChangeImage();  // fades to black
    void RecoverCamera();

    Node *mainMesh = nullptr, *fingerTrans = nullptr;  // the speech, and the finger in its hole
    Text* dialogText = nullptr;
    Graphic* image = nullptr;  // over everything, at the end
    CircleShaderController* hole = nullptr;
    Ref<Node> effectNode;  // the arrow over a pen
    int shownStep = 0;
    Node* shownPart = nullptr;
    Ref<Node> shownControl;
    bool isFree = false;  // until the player can pay
    float resumesAt = 0;  // after a look at the new pen
    Vec3 initialCameraPos{0};
};

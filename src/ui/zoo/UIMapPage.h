#pragma once
#include <map>

#include "framework/messages/ZooMessages.h"
#include "ui/UIPage.h"

class WorldMapConfig;
struct sceneCell;

// The world of the zoo: five regions of five scenes. A scene that is touched says what it is like; from there the
// player travels to it.
class UIMapPage final : public UIPage {
public:
    UIMapPage() : UIPage("uiprefab/UIMap", UIType::PopUp) {}
    void Attach() override;
    void Active() override;

    void UpdatePieceStatesDisplay();
    static std::string NameOf(const sceneCell& scene);

    // Nobody calls these yet.
    void UpdatePieceCoinDisplay();  // what the scenes that were entered earn

private:
    struct MapPiece {
        Node* node = nullptr;
        Vec3 lockedSymbolOrigPos{0};
        TweenRef unbrowseTween;
        Ref<Node> tipsBubble;
    };

    void UpdatePieceInfoDisplay();
    void UpdatePieceState(int sceneID, const sceneCell& scene, bool isRegionOpen);
    void ShowAsNew(MapPiece& piece, bool isNew);
    void SetCurrScenePointer();
    void ShowBalances();
    Node* PlaceSign(Node& sign, const MapPiece& piece, Vec2 offset);

    void OnPieceActButtonClick(int pieceId);
    void SetSceneStateData(int pieceId);
    Routine FinishShowPieceInfoHint(int pieceId);
    void ShowEnterButton();
    void OnEnterSceneButtonClick();
    void OnLeaveSceneCoinChanged(const BroadcastLeaveSceneCoin& message);

    const WorldMapConfig* mapConfig = nullptr;
    std::map<int, MapPiece> pieces;  // by scene
    Node *enterSceneButton = nullptr, *pieceInfoHint = nullptr;
    Vec3 pieceInfoHintOrigPos{0};
    RoutineRef pieceInfoHintAnimRoutine;
    Ref<Node> currScenePointer, selectedShadow;
    TweenRef selectedTween, hintMove, hintFade;
    int selectedPieceId = -1;
};

/*
 * Connects the engine with the games: it sets the factory of the home game, makes the game that
 * opens, and hands over the provider of places and the component classes by name. RegisterGames
 * stores all this in static state of ZooGameLoader, Game, AssetFiles and ComponentType, so the
 * caller has nothing to keep.
 */
#include "Games.h"

#include "bath/BathGame.h"
#include "bath/BathSceneEffectTag.h"
#include "bath/SceneFade.h"
#include "bath/Staff.h"
#include "camera/BathSceneClickTag.h"
#include "camera/EasyCameraMove.h"
#include "camera/EasyCameraParam.h"
#include "camera/EasyCameraTrace.h"
#include "camera/EasyCameraZoom.h"
#include "camera/ScanceUIRotation.h"
#include "camera/TraceCamera.h"
#include "crossroad/CrossRoadCameraController.h"
#include "crossroad/CrossRoadGame.h"
#include "crossroad/CrossRoadGameAnimalControl.h"
#include "crossroad/CrossRoadStageManager.h"
#include "engine/AssetFiles.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Figure.h"
#include "engine/Shape.h"
#include "framework/AutoPoolEff.h"
#include "framework/SoundManager.h"
#include "framework/TimerMgr.h"
#include "geometry/ScenePlaces.h"
#include "geometry/TestScriptObj.h"
#include "platform/GDTAndroidADManager.h"
#include "platform/ReyunProxyManager.h"
#include "platform/TAManager.h"
#include "shell/GameManager.h"
#include "shell/LoadingMgr.h"
#include "shell/ZooGameLoader.h"
#include "ui/bath/WheelRotate.h"
#include "ui/BtnEffect.h"
#include "ui/CircleShaderController.h"
#include "ui/FPS.h"
#include "ui/GuideHighlightMask.h"
#include "ui/LongClickButton.h"
#include "ui/LongClickButtonEx.h"
#include "ui/RepeatButton.h"
#include "ui/Rotate.h"
#include "ui/RotationHelper.h"
#include "ui/ScrollGridVertical.h"
#include "ui/TyperTest.h"
#include "ui/VerticalScrollMove.h"
#include "ui/zoo/WorldMapConfig.h"
#include "zoo/RotationCamera.h"
#include "zoo/ShowAnimelCamera.h"
#include "zoo/ZooCamera.h"
#include "zoo/ZooGame.h"

// Names other than "zoo" and "crossroad", the empty default among them, open the bath house. The
// stage counts for "crossroad" alone.
void RegisterGames(std::string_view game, int stage) {
    // home is a function, not a game, so each call makes a fresh one. A start in "crossroad" takes
    // the else branch too and has the bath house as its home.
    if (game == "zoo")
        ZooGameLoader::home = [] { return std::make_unique<ZooGame>(); };
    else
        ZooGameLoader::home = [] { return std::make_unique<BathGame>(); };
    // home must be set by now, for this line calls it unless the crossroad game opens.
    Game::SetCurrent(game == "crossroad" ? std::make_unique<CrossRoadGame>(stage) : ZooGameLoader::home());

    AssetFiles::Provide("places_of", PlacesForScene);

    // The string is the key, the template argument the class that answers to it. A class can be
    // renamed in C++ as long as its string stays; a string changed here has to change in the
    // assets too.
    ComponentType::Register<Shape>("Shape");
    ComponentType::Register<Figure>("Figure");
    ComponentType::Register<Camera>("Camera");
    ComponentType::Register<Collider>("Collider");

    // Managers are registered in the same way, so that assets can name them like any other
    // component.
    ComponentType::Register<LoadingMgr>("LoadingMgr");
    ComponentType::Register<TAManager>("TAManager");
    ComponentType::Register<GameManager>("GameManager");
    ComponentType::Register<SoundManager>("SoundManager");
    ComponentType::Register<TimerMgr>("TimerMgr");
    ComponentType::Register<ReyunProxyManager>("ReyunProxyManager");
    ComponentType::Register<GDTAndroidADManager>("GDTAndroidADManager");
    ComponentType::Register<AutoPoolEff>("AutoPoolEff");

    // Scene and camera components of all the games: the list doesn't depend on the game chosen
    // above, so a change of game needs no further registration.
    ComponentType::Register<SceneFade>("SceneFade");
    ComponentType::Register<BathSceneEffectTag>("BathSceneEffectTag");
    ComponentType::Register<Staff>("Staff");
    ComponentType::Register<BathSceneClickTag>("BathSceneClickTag");
    ComponentType::Register<EasyCameraMove>("EasyCameraMove");
    ComponentType::Register<EasyCameraZoom>("EasyCameraZoom");
    ComponentType::Register<EasyCameraTrace>("EasyCameraTrace");
    ComponentType::Register<EasyCameraParam>("EasyCameraParam");
    ComponentType::Register<ZooCamera>("ZooCamera");
    ComponentType::Register<RotationCamera>("RotationCamera");
    ComponentType::Register<ShowAnimelCamera>("ShowAnimelCamera");
    ComponentType::Register<TraceCamera>("TraceCamera");
    ComponentType::Register<CrossRoadCameraController>("CrossRoadCameraController");
    ComponentType::Register<CrossRoadGameAnimalControl>("CrossRoadGameAnimalControl");
    ComponentType::Register<CrossRoadStageManager>("CrossRoadStageManager");
    // An odd spelling is part of the key and has to match the assets letter by letter.
    ComponentType::Register<ScanceUIRotation>("ScanceUIRotation");
    ComponentType::Register<TestScriptObj>("TestScriptObj");

    // Components of the user interface.
    ComponentType::Register<BtnEffect>("BtnEffect");
    ComponentType::Register<CircleShaderController>("CircleShaderController");
    ComponentType::Register<FPS>("FPS");
    ComponentType::Register<GuideHighlightMask>("GuideHighlightMask");
    ComponentType::Register<LongClickButton>("LongClickButton");
    ComponentType::Register<LongClickButtonEx>("LongClickButtonEx");
    ComponentType::Register<RepeatButton>("RepeatButton");
    ComponentType::Register<Rotate>("Rotate");
    ComponentType::Register<RotationHelper>("RotationHelper");
    ComponentType::Register<ScrollGridVertical>("ScrollGridVertical");
    ComponentType::Register<TyperTest>("TyperTest");
    ComponentType::Register<VerticalScrollMove>("VerticalScrollMove");
    ComponentType::Register<WheelRotate>("WheelRotate");
    ComponentType::Register<WorldMapConfig>("WorldMapConfig");
}

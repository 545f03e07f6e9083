/*
 * Turns a tap into a bus message if the node of the collider it hit carries a tag, and ignores
 * other taps.
 */
#include "zoo/ZooSceneClick.h"

#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Node.h"
#include "framework/messages/ZooMessages.h"

void ZooSceneClick::Tick(int) {
    const Collider* hit = tap.Find(Camera::Main());
    const ZooSceneClickTag* tag = hit ? hit->GetNode().Get<ZooSceneClickTag>() : nullptr;
    if (tag) Send(GameMessageDefine::PenguinSceneClicked, {tag->clickedType, tag->littleZooID});
}

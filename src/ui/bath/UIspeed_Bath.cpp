/*
 * Offers faster staff for an advert: Refresh shows the duration from the player's buff data, Grant
 * plays the scene effect and sends AddBuff.
 */
#include "ui/bath/UIspeed_Bath.h"

#include "bath/BathSceneEffectTag.h"
#include "config/bath/bath_buffConfig.h"
#include "shell/GlobalDataManager.h"

void UIspeed_Bath::Refresh() { ShowTips("speed_tips", BathPlayer().buffData.GetSpeedFastSingleTime()); }

void UIspeed_Bath::Grant() {
    BathSceneEffectTagManager::GetInstance().PlayEffect();
    Send(GameMessageDefine::AddBuff, {BuffRow::FastService});
    Log::Message("员工激励广告播放完毕");
}

#include "zoo/PenguinTaskModuleData.h"

#include "framework/Const.h"

void PenguinTaskModuleData::SetDefault() {
    using enum PenguinTaskType;
    for (const PenguinTaskType type :
         {GiftBoxTimes, BalloonRewardTimes, AnimalHeartTimes, ClickShopTimes, LifeBodyTimes, TimeTicketTimes})
        taskList.push_back({type, Const::Invalid_Int, 0, 0});
}

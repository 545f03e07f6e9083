/*
 * Offers more customers for an advert: Refresh shows the duration from the same buff row that
 * Grant later sends with AddBuff.
 */
#include "ui/bath/UIpassengers_Bath.h"

#include "config/bath/bath_buffConfig.h"
#include "framework/messages/BathMessages.h"

void UIpassengers_Bath::Refresh() {
    ShowTips("passengers_tips", bath_buffConfig::getInstace().getCell(BuffRow::MoreCustomers)->time);
}

void UIpassengers_Bath::Grant() {
    Send(GameMessageDefine::AddBuff, {BuffRow::MoreCustomers});
    Log::Message("客流量广告播放完毕");
}

#pragma once
#include "framework/messages/BathMessages.h"
#include "ui/zoo/ZooPage.h"

struct studyCell;

// The skills of the study stage, and the way to the next one.
class UINewIdleStudyPage final : public ZooPage {
public:
    UINewIdleStudyPage() : ZooPage("UIPrefab/NewIdleStudy") {}
    void Attach() override;
    void Active() override;
    void Refresh() override;

private:
    void OnCellUpdate(const Node& cell, int index);
    static void FillSkill(const Node& cell, const studyCell& study);
    static void FillStage(const Node& cell);
    void OnBroadcastSetPlayerGenius(const SetDetailValueOfPlayerData& message);

    ScrollGridVertical* scrollGridVertical = nullptr;
};

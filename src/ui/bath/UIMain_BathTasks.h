#pragma once
#include "ui/bath/UIMain_Bath.h"

// The task, the chests left for today, and the red dots on what can be done now.
class UIMain_Bath::Tasks final : public Part {
public:
    explicit Tasks(UIMain_Bath& page);
    void Active();

private:
    void RefreshTaskBar();
    void RefreshImageFinishObj(bool active);
    void OnFinishTaskBack();
    void OnReceiveTask() { isPlayTaskFinishAni = false; }
    Routine DelayPlayTaskFinishAni();
    void PlayTaskFinishAni();
    void RefreshRedPoint();
    void RefreshRedPointAfterGuide();
    void RefreshRedPoint_CreateService();
    void RefreshRedPoint_CreateScene();
    void RefreshRedPoint_PermanentBuff();
    void OnRefreshChestRemainNum();
    void SetStageButtons();
    void SetChestRemainNum();

    Node *redPointCreateService = nullptr, *redPointCreateScene = nullptr, *redPointTask = nullptr;
    Node *redPointPermanentBuff = nullptr, *redPointDecoration = nullptr;
    Node *BtnChest = nullptr, *BtnDecorate = nullptr, *lockedDecorate = nullptr;
    Text* TxtChestRemainNum = nullptr;
    Text *TexTaskTitle = nullptr, *TexTaskTarget = nullptr;
    Image* ImgTaskBar = nullptr;
    Node* ImgTaskFinish = nullptr;
    RoutineRef taskRoutine;
    bool isPlayTaskFinishAni = false;
};

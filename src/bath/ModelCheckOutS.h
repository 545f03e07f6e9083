#pragma once
#include <memory>
#include <string>
#include <vector>

#include "bath/Queues.h"
#include "engine/Node.h"
#include "shell/BathCoin.h"

// A bather who found the line full and waits unseen at its end.
struct ArrivedHideData {
    int entityID = 0;
    std::vector<int> serviceList;
    int idxQueue = 0;
};

// One check-out counter: a cashier's seat and the line beside it. It refuses nobody.
class ModelCheckOut : public WaitingLine, public Seats {
public:
    int idxQueue = 0;
    int serviceCD = 0;  // milliseconds of one payment
    float serviceCDPerMinu = 0;
    int cdLv = 0;
    std::vector<Vec3> queuePos;  // the line's points, the next to pay first

    void Init(int idxQueue, int maxServiceQueue, int maxWaitQueue, int cdLv, float space);
    BathCoin GetUpgradeCDLvFee() const;
    void RefreshCD();
    void UpgradeCDLv() { cdLv++; }

    void AddArrivedHide(ArrivedHideData data) { arrivedHideQueue.Push(std::move(data)); }
    ArrivedHideData RemoveArrivedHide() { return arrivedHideQueue.Pop(); }
    bool IsHaveArrivedHide() const { return !arrivedHideQueue.IsEmpty(); }

    // Nobody calls these yet.
    bool IsHideFull() const { return false; }

private:
    Fifo<ArrivedHideData> arrivedHideQueue;
};

// The built counters of the stage, by index, and their cashiers.
class ModelCheckOutS {
public:
    // Answers of CouldCreate.
    static constexpr int Could = 0, AllCreated = -1, NoSuchCounter = -2, NeedsService = -3, NeedsCoins = -4;

    void Init();
    void Release();
    bool AddModel(int idxQueue);  // from the save; false: it has no record, or the counter stands already
    Node* GetServiceNPC(int idx) const;
    ModelCheckOut* GetModel(int idx) const;
    const std::vector<std::unique_ptr<ModelCheckOut>>& GetModelDict() const { return models; }
    int GetCount() const { return int(models.size()); }
    static BathCoin GetCreateCheckOutFee(int idx);
    ModelCheckOut* ChooseHoldModle() const;
    // Whether the next counter can be built; `info` is a text for the player, or orgInfo.
    int CouldCreate(int sceneID, const std::string& orgInfo, std::string& info) const;

private:
    std::vector<std::unique_ptr<ModelCheckOut>> models;
    std::vector<Ref<Node>> serviceNPCList;
};

#pragma once
#include <string>
#include <vector>

#include "bath/Queues.h"
#include "engine/Node.h"
#include "shell/BathCoin.h"

// The entry changing room: how many bathers may be inside at once, and how many arrive in a minute.
class ModelBathHouse : public WaitingLine {
public:
    int serviceCD = 0;  // milliseconds between two arrivals
    float serviceCDPerMinu = 0;
    int cdLv = 0;
    int numServiceLv = 0;
    int maxServiceQueue = 0;  // places
    int currServiceQueue = 0;

    void Init(int numServiceLv, int maxWaitQueue, int cdLv);
    void RefreshMaxService();
    void RefreshCD();
    BathCoin GetUpgradeNumServiceLvFee() const;
    BathCoin GetUpgradeCDLvFee() const;
    void UpgradeCDLv() { cdLv++; }
    void UpgradeNumServiceLv() { numServiceLv++; }

    bool IsServiceFull() const { return currServiceQueue >= maxServiceQueue; }
    int AddService(int) { return currServiceQueue++; }
    void RemoveService(int) { currServiceQueue = std::max(currServiceQueue - 1, 0); }
};

// The board in the scene that shows how many places are free.
class DigitalScreen {
public:
    void Init(const std::vector<std::string>& bitRootPath);  // the digits' objects, the lowest first
    void Show(int num);                                      // nothing for a number that does not fit

    // Nobody calls these yet.
    static void ShowTest(int num, int bit);  // so many digits to the log, the highest first

private:
    struct OneBit {
        int lastIdx = 0;
        std::vector<Ref<Node>> goList;  // by digit
        void Show(int idx);
    };
    std::vector<OneBit> bitList;
};

// The changing room of the stage, with its board.
class ModelBathHouseS {
public:
    void Init();
    void Release() {}
    void DigitalScreenDisplay() { digitalScreen.Show(model.maxServiceQueue - model.currServiceQueue); }
    ModelBathHouse* GetModel() { return &model; }

private:
    ModelBathHouse model;
    DigitalScreen digitalScreen;
};

#pragma once
#include <vector>

#include "engine/Fields.h"
#include "engine/Vec.h"
#include "shell/BathCoin.h"
#include "shell/GameConst.h"

// What the save keeps of one stage. The operations only change the record: prices and limits are the command centre's.

// A slot of a room.
struct BathServiceDecoration {
    int Lv = 0;
    int fragment = 0;
    FIELDS(BathServiceDecoration, Lv, fragment)
};

// A service room.
struct BathServiceData {
    int buildingID = 0;
    int inComeLv = 1;
    int numServiceLv = 1;  // seats
    int cdLv = 1;
    std::vector<BathServiceDecoration> decorationList =
        std::vector<BathServiceDecoration>(GameConst::maxDecorationPerService);
    FIELDS(BathServiceData, buildingID, inComeLv, numServiceLv, cdLv, decorationList)
};

// A check-out counter.
struct BathCheckOutData {
    int buildingID = 0;  // index of the counter
    int cdLv = 1;
    FIELDS(BathCheckOutData, buildingID, cdLv)
};

// The changing room.
struct BathHouseData {
    int buildingID = 0;
    int numServiceLv = 1;  // places
    int cdLv = 1;          // arrivals
    FIELDS(BathHouseData, buildingID, numServiceLv, cdLv)
};

// The corners between which the stage camera may stand.
struct EasyCameraData {
    Vec3 minXminZ{0}, maxXmaxZ{0};
    FIELDS(EasyCameraData, minXminZ, maxXmaxZ)
};

// A stage with all that was bought there.
class BathStageData {
public:
    int sceneID = 0;
    std::vector<BathServiceData> serviceList;
    std::vector<BathCheckOutData> checkOutList;
    BathHouseData bathHouse;
    BathCoin coin;
    EasyCameraData cameraData;
    FIELDS(BathStageData, sceneID, serviceList, checkOutList, bathHouse, coin, cameraData)

    std::vector<BathServiceData>& GetServiceList() { return serviceList; }
    std::vector<BathCheckOutData>& GetCheckOutList() { return checkOutList; }
    BathHouseData& GetBathHouse() { return bathHouse; }
    EasyCameraData& GetCameraData() { return cameraData; }
    void WidenCameraArea(int building);  // to the room that stands there now

    BathServiceData* GetService(int buildingID);
    bool AddService(int building);  // false: the tables have no such building
    void AddService(const BathServiceData& service);
    BathCheckOutData* GetCheckOut(int buildingID);
    bool AddCheckOut(int building);
    void AddCheckOut(const BathCheckOutData& checkOut) { checkOutList.push_back(checkOut); }
    bool InitBathHouse();

    BathServiceDecoration& GetDecoration(int building, int decoration);
    BathServiceDecoration& AddDecoration(int building, int decoration, int fragment);
    BathServiceDecoration& ComposeDecoration(int building, int decoration, int consume);
    void UpgradeService_Income(int building);
    void UpgradeService_NumService(int building);
    void UpgradeService_CD(int building);
    void UpgradeCheckOut_CD(int buildingID);
    void UpgradeBathHouse_CD() { bathHouse.cdLv++; }
    void UpgradeBathHouse_NumService() { bathHouse.numServiceLv++; }
};

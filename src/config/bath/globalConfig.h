/*
 * Keeps a single set of named values, read member by member, where the tables built on ConfigTable
 * hold rows. The struct has no logic of its own: it hands itself to ConfigSettings as the template
 * argument and supplies a Name, typed members and the FIELDS list. A setting therefore lives in
 * two places, its declaration and its entry in FIELDS, and both must change together. Plain
 * numbers start at 0 and texts empty, so a reader sees 0 or an empty text until a value is filled
 * in.
 */
#pragma once
#include "config/ConfigSettings.h"
#include "engine/BigInt.h"
#include "engine/Fields.h"

// Single settings of the older zoo game and the road game; a few serve the bath house too.
struct globalConfig : ConfigSettings<globalConfig> {
    static constexpr std::string_view Name = "globalConfig";

    float BuildingViewRatioY = 0;
    std::string NaturalVisitorInto;
    std::string NaturalVisitorOut_1;
    std::string NaturalVisitorOut_2;
    std::string AdvertVisitorInto_1;
    std::string AdvertVisitorInto_2;
    std::string AdvertVisitorOut;
    std::string FirstPathOfZoo;
    std::string AnimalIdle;
    std::string AnimalWalk;
    std::string AnimalPose;
    std::string ZooSceneName;
    float ZooVisitorSpeed = 0;
    float ZooVisitorQueueSpeed = 0;
    float ZooCarSpeed = 0;
    // A text in spite of the word Number, as is ParkingNumber1; MaxParkingNumber beside them is
    // the int.
    std::string ParkingNumber0;
    std::string ParkingNumber1;
    int MaxParkingNumber = 0;
    float LittleGameAnimalSpeed = 0;
    int EndPartResID = 0;
    float ZooPartResLen = 0;
    int DefaultOpenGroup = 0;
    std::string ParkingButton;
    std::string StationButton;
    std::string ElephantButton;
    std::string ShuttleGotoPath;
    std::string ShuttleGobackPath;
    std::string ShuttleVisitorLeavePath;
    // Four separate texts, one for each pairing of Goto or Goback with dynamic or static. The
    // spelling Statuc is part of the member's name, so a rename has to reach FIELDS and the
    // readers too.
    std::string Path_ShuttleGotoDynamic;
    std::string Path_ShuttleGotoStatuc;
    std::string Path_ShuttleGobackStatic;
    std::string Path_ShuttleGobackDynamic;
    int InitMaxGroupNum = 0;
    float ShuttleBaseSpeed = 0;
    std::string UiButtonSoynd;
    std::string ZooSceneBGM;
    std::string AnimalOpenMusic;
    std::string BuildOpenMusic;
    std::string BuildUpButtonMusic;
    std::string UIMoneyMusic;
    std::string SceneMoneyMusic;
    std::string VisitorIdle;
    std::string VisitorWalk;
    std::string CarWalk;
    int MaxShuttleVisitor = 0;
    float MaxShuttleInterval = 0;
    float ShuttleVisitorGetOffInterval = 0;
    std::string ExitgateNumber0;
    std::string ExitgateNumber1;
    std::string ParkingNumberCoinEffectNode;
    float LittleZooCoinEffectOffsetY = 0;
    float LittleZooExclamatoryEffectOffsetY = 0;
    std::string CoinEffectRes;
    std::string ExclamatoryEffectRes;
    std::string AdvertVisitorLeavePath;
    // A BigInt, so the starting amount may go beyond 2147483647, the largest 32-bit int.
    // InitialStarNumber, InitialrmbNumber and InitialStudyNumber further down are plain ints and
    // cannot. With no initialiser here, its first value is whatever BigInt's default constructor
    // gives.
    BigInt InitialGoldNumber;
    float ZooShipSpeed = 0;
    float ShipVisitorGetOffInterval = 0;
    std::string GuideParking;
    std::string GuideBuild_1001;
    std::string GuideBuild_1002;
    std::string GuideExitgate;
    std::string GuideHand;
    std::string GuideSceneClickEffect;
    std::string GuideUiClickEffect;
    int DefaultOpenLittleZoo = 0;
    // Lower and upper bound, held as two independent ints. At their defaults the range is the
    // single value 0; keep Min at or below Max when changing either.
    int AdvertVisitorMin = 0;
    int AdvertVisitorMax = 0;
    std::string BuildClickAnim;
    float VisitSeatCDScale = 0;
    std::string VisitSeatCDSceneObject;
    std::string SceneFlutterTextSceneObject;
    std::string BuildUpEffect;
    float ZooVisitorBackSpeed = 0;
    std::string EntryGoBackPath;
    std::string EntryQueueObservePath;
    float EntryQueueFirstPosOffset = 0;
    // The one list among these settings. It starts empty and its type fixes no length, so an index
    // such as SceneForward[2] is valid only once at least three values are there.
    std::vector<float> SceneForward;
    std::string BuildVisitEffect;
    std::string TicketsQueueEffect;
    float TicketEffectOffsetY = 0;
    float ZooFirstPosOffset = 0;
    float AnimalShowRotateSpeed = 0;
    // Not the same member as animalpricebase further down, which differs only in case. Both stand
    // in FIELDS, so changing one leaves the other as it was, and a search that ignores case finds
    // both.
    int AnimalPriceBase = 0;
    std::string GroundParkingBaseInPath;
    std::string GroundParkingBaseInLine;
    float GroundParkingFristSpaceOffset = 0;
    float GroundParkingSpace = 0;
    float GroundParkingSpacePosOffset = 0;
    std::string GroundParkingVisitorObserveBaseLine;
    std::string GroundParkingBaseOutLine;
    float CarRightAnglesRadius = 0;
    std::string GroundParkingBaseOutPath;
    std::string GroundParkingVistorBasePath;
    int NumGroundParkingGroupSpace = 0;
    int MaxNumGroundParkingGroup = 0;
    std::string GuideTicket;
    float VisitorMinAnimLen = 0;
    int MinOfflineSecond = 0;
    int ExtendLoadGroup = 0;
    BigInt AnimalLvUpBase;
    int AnimalLvUpLimit = 0;
    std::string AddTicketIcon;
    std::string LvUpTicketIcon;
    float CdTimeZoom = 0;
    std::string AdvertShipOut_1;
    // One offset split over three floats. Unlike SceneForward, its components exist from the
    // start, so a reader has no length to check.
    float CdTimeOffset_x = 0;
    float CdTimeOffset_y = 0;
    float CdTimeOffset_z = 0;
    std::string CurrencyButtonGray;
    float WaitingADUITime = 0;
    int WaitingADProfit = 0;
    // First of three groups of the same shape, Ratio, Time and CD; VisitAccelerate and
    // TicketAccelerate follow. All nine are ints, so a ratio of 1.5 cannot be held and would be
    // cut to 1 on assignment. Code that divides by one of them must rule out 0 first, because 0 is
    // the default and integer division by it is undefined.
    int IncreaseTouristRatio = 0;
    int IncreaseTouristTime = 0;
    int IncreaseTouristCD = 0;
    int VisitAccelerateRatio = 0;
    int VisitAccelerateTime = 0;
    int VisitAccelerateCD = 0;
    int TicketAccelerateRatio = 0;
    int TicketAccelerateTime = 0;
    int TicketAccelerateCD = 0;
    std::string AdvertAddFreeItem;
    std::string AdvertAddLoveItem;
    int LeaveSceneCoinCD = 0;
    int GoldRewardMaxNumber = 0;
    int AdvertRewardNumber = 0;
    int AdvertRewardRmbNumber = 0;
    int AdvertGoldReward = 0;
    std::string AdvertAddTourist;
    std::string AdvertAddTicket;
    std::string AdvertAddVisit;
    std::string AdvertProfitDouble;
    // Belongs to an outside service but stands here and not in serviceConfig, so exchanging the
    // values of serviceConfig leaves this one unchanged.
    std::string AppsFlyerDevKey;
    std::string ScreenGoldEffect;
    std::string AttributeUpEffect;
    std::string TicketCdEffect;
    std::string ParkingUpEffect;
    int MoneyAcceleratekOutput = 0;
    int AnimalupgradingNeed = 0;
    float ExpressionScaleOrg = 0;
    float ExpressionScaleMax = 0;
    float ExpressionScaleDuration = 0;
    float ExpressionPosY = 0;
    float ExpressionDuration = 0;
    int InitialStarNumber = 0;
    std::string AdvertFreeItemPos;
    int WaitingADTimeMax = 0;
    std::string closeSceneObjectPath;
    std::string AnimalKindCellPath;
    std::string BuildUpEffect2;
    // An int, while GuideBuildUpShowTime and BuildUpShowQQTime are floats: 1.5 fits those two, but
    // assigned here it becomes 1.
    int BuildUpShowTime = 0;
    int InitialrmbNumber = 0;
    float IncreaseOnePointSec = 0;
    int MaxStrength = 0;
    std::string CrossRoadScene;
    std::string CrossRoadSceneEnd;
    // Guide counterparts of ZooVisitorSpeed, ZooCarSpeed and TouristSpeed. They are members of
    // their own with no link to the ordinary speeds, so one that is not filled in is 0 and does
    // not take the ordinary value.
    float GuideZooVisitorSpeed = 0;
    float GuideZooCarSpeed = 0;
    float GuideTouristSpeed = 0;
    int SightseeingSeat = 0;
    int SightseeingTime = 0;
    float TouristSpeed = 0;
    int goldboxcoefficient = 0;
    int MoneyAcceleratekReward = 0;
    int Retailstorecoefficient = 0;
    int loveboxcoefficient = 0;
    int animalpricebase = 0;
    int lovecollectiontime = 0;
    std::string SceneUI_AnimalLove;
    std::string SceneUI_GoldGift;
    std::string SceneUI_GoldShop;
    std::string SceneUI_LoveAD;
    std::string SceneUI_Slider;
    int RetailstoreCD = 0;
    int goldboxCD = 0;
    int loveboxCD = 0;
    int AdvertFreeItemTime = 0;
    int AdvertFreeItemCD = 0;
    int taskupgradecast = 0;
    // Numbered from 1, as is maxvisitor1, while ParkingNumber0 and ExitgateNumber0 count from 0:
    // the suffix 1 marks the first of the pair here and the second there.
    int visitorcreate1 = 0;
    int visitorcreate2 = 0;
    int maxvisitor1 = 0;
    int maxvisitor2 = 0;
    int InitialStudyNumber = 0;
    float GoldBoxTime = 0;
    float LoveBoxTime = 0;
    int GuideGoldClaimNumber = 0;
    float GuideBuildUpShowTime = 0;
    float BuildUpShowQQTime = 0;
    std::string BuildGradeUpEffectWay_1;
    float GuideBrightSpeed = 0;
    float BuildUpTextTime = 0;

    // Names every member above once, in the order of declaration. A member missing from this list
    // would still compile and could be read, but it would stay outside whatever works through the
    // list, so add the entry along with the declaration.
    FIELDS(globalConfig, BuildingViewRatioY, NaturalVisitorInto, NaturalVisitorOut_1, NaturalVisitorOut_2,
           AdvertVisitorInto_1, AdvertVisitorInto_2, AdvertVisitorOut, FirstPathOfZoo, AnimalIdle, AnimalWalk,
           AnimalPose, ZooSceneName, ZooVisitorSpeed, ZooVisitorQueueSpeed, ZooCarSpeed, ParkingNumber0, ParkingNumber1,
           MaxParkingNumber, LittleGameAnimalSpeed, EndPartResID, ZooPartResLen, DefaultOpenGroup, ParkingButton,
           StationButton, ElephantButton, ShuttleGotoPath, ShuttleGobackPath, ShuttleVisitorLeavePath,
           Path_ShuttleGotoDynamic, Path_ShuttleGotoStatuc, Path_ShuttleGobackStatic, Path_ShuttleGobackDynamic,
           InitMaxGroupNum, ShuttleBaseSpeed, UiButtonSoynd, ZooSceneBGM, AnimalOpenMusic, BuildOpenMusic,
           BuildUpButtonMusic, UIMoneyMusic, SceneMoneyMusic, VisitorIdle, VisitorWalk, CarWalk, MaxShuttleVisitor,
           MaxShuttleInterval, ShuttleVisitorGetOffInterval, ExitgateNumber0, ExitgateNumber1,
           ParkingNumberCoinEffectNode, LittleZooCoinEffectOffsetY, LittleZooExclamatoryEffectOffsetY, CoinEffectRes,
           ExclamatoryEffectRes, AdvertVisitorLeavePath, InitialGoldNumber, ZooShipSpeed, ShipVisitorGetOffInterval,
           GuideParking, GuideBuild_1001, GuideBuild_1002, GuideExitgate, GuideHand, GuideSceneClickEffect,
           GuideUiClickEffect, DefaultOpenLittleZoo, AdvertVisitorMin, AdvertVisitorMax, BuildClickAnim,
           VisitSeatCDScale, VisitSeatCDSceneObject, SceneFlutterTextSceneObject, BuildUpEffect, ZooVisitorBackSpeed,
           EntryGoBackPath, EntryQueueObservePath, EntryQueueFirstPosOffset, SceneForward, BuildVisitEffect,
           TicketsQueueEffect, TicketEffectOffsetY, ZooFirstPosOffset, AnimalShowRotateSpeed, AnimalPriceBase,
           GroundParkingBaseInPath, GroundParkingBaseInLine, GroundParkingFristSpaceOffset, GroundParkingSpace,
           GroundParkingSpacePosOffset, GroundParkingVisitorObserveBaseLine, GroundParkingBaseOutLine,
           CarRightAnglesRadius, GroundParkingBaseOutPath, GroundParkingVistorBasePath, NumGroundParkingGroupSpace,
           MaxNumGroundParkingGroup, GuideTicket, VisitorMinAnimLen, MinOfflineSecond, ExtendLoadGroup, AnimalLvUpBase,
           AnimalLvUpLimit, AddTicketIcon, LvUpTicketIcon, CdTimeZoom, AdvertShipOut_1, CdTimeOffset_x, CdTimeOffset_y,
           CdTimeOffset_z, CurrencyButtonGray, WaitingADUITime, WaitingADProfit, IncreaseTouristRatio,
           IncreaseTouristTime, IncreaseTouristCD, VisitAccelerateRatio, VisitAccelerateTime, VisitAccelerateCD,
           TicketAccelerateRatio, TicketAccelerateTime, TicketAccelerateCD, AdvertAddFreeItem, AdvertAddLoveItem,
           LeaveSceneCoinCD, GoldRewardMaxNumber, AdvertRewardNumber, AdvertRewardRmbNumber, AdvertGoldReward,
           AdvertAddTourist, AdvertAddTicket, AdvertAddVisit, AdvertProfitDouble, AppsFlyerDevKey, ScreenGoldEffect,
           AttributeUpEffect, TicketCdEffect, ParkingUpEffect, MoneyAcceleratekOutput, AnimalupgradingNeed,
           ExpressionScaleOrg, ExpressionScaleMax, ExpressionScaleDuration, ExpressionPosY, ExpressionDuration,
           InitialStarNumber, AdvertFreeItemPos, WaitingADTimeMax, closeSceneObjectPath, AnimalKindCellPath,
           BuildUpEffect2, BuildUpShowTime, InitialrmbNumber, IncreaseOnePointSec, MaxStrength, CrossRoadScene,
           CrossRoadSceneEnd, GuideZooVisitorSpeed, GuideZooCarSpeed, GuideTouristSpeed, SightseeingSeat,
           SightseeingTime, TouristSpeed, goldboxcoefficient, MoneyAcceleratekReward, Retailstorecoefficient,
           loveboxcoefficient, animalpricebase, lovecollectiontime, SceneUI_AnimalLove, SceneUI_GoldGift,
           SceneUI_GoldShop, SceneUI_LoveAD, SceneUI_Slider, RetailstoreCD, goldboxCD, loveboxCD, AdvertFreeItemTime,
           AdvertFreeItemCD, taskupgradecast, visitorcreate1, visitorcreate2, maxvisitor1, maxvisitor2,
           InitialStudyNumber, GoldBoxTime, LoveBoxTime, GuideGoldClaimNumber, GuideBuildUpShowTime, BuildUpShowQQTime,
           BuildGradeUpEffectWay_1, GuideBrightSpeed, BuildUpTextTime)
};

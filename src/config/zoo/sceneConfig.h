#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The zoo's scenes, five in each of its five regions. The key is the scene number, 0 to 24.
struct sceneCell {
    std::string scenename;  // text key; {0} is the place in the region
    std::string tascenename;
    std::string scenetips;  // text key
    std::vector<int> sceneanimal;
    int scenetype = 0;   // region, 1 to 5
    int sceneorder = 0;  // place in the region, 1 to 5
    int openstar = 0;    // stars that unlock it
    std::string icon;
    std::string resourceid;
    int doublenum = 0;     // multiplies tickets and visits
    int israwopen = 0;     // below 1: never opens
    int missionstart = 0;  // first guide mission, 0: none
    int scenelv = 0;
    int moneyid = 0;  // the money of the scene: a key of moneyConfig
    std::vector<int> lvcoefficient;
    int visitorpath = 0;  // a key of sceneaddvisitorConfig
    int adcoefficient = 0;
    BigInt scenelnitialgoldnum;  // coins of a new zoo
    BigInt scenelnitiallovenum;  // hearts of a new zoo
    int expefficient = 0;        // base of the level factor of upgrade prices

    FIELDS(sceneCell, scenename, tascenename, scenetips, sceneanimal, scenetype, sceneorder, openstar, icon, resourceid,
           doublenum, israwopen, missionstart, scenelv, moneyid, lvcoefficient, visitorpath, adcoefficient,
           scenelnitialgoldnum, scenelnitiallovenum, expefficient)
};

struct sceneConfig : ConfigTable<sceneConfig, sceneCell> {
    static constexpr std::string_view Name = "sceneConfig";
};

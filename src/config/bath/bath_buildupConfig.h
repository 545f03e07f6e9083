#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The eleven rooms that sell a service, by building id: what they cost and earn, how their upgrades grow, and the names
// of their objects in the scene.
struct bath_buildupCell {
    std::string buildname;  // text key
    int buildtype = 0;      // 1: has a progress ring in the world interface
    int scene = 0;          // the first stage that offers it
    BigInt opencost;
    BigInt pricebase;  // what one service pays at income level 1
    float pricen = 0;  // growth of the income per level
    int pricelvmax = 0;
    BigInt costbase;           // fee of the first income upgrade
    float costn = 0;           // growth of that fee
    float efficiencybase = 0;  // services of one seat in a minute at speed level 1
    float efficiencyn = 0;
    int efficiencylvmax = 0;
    BigInt efficiencycostbase;
    float efficiencycostn = 0;
    int seat0 = 0;       // seats of a new room
    int seatnumber = 0;  // seats at most
    int seat1 = 0;
    BigInt seat2;  // price of the second seat
    BigInt seat3;
    BigInt seat4;
    BigInt seat5;
    std::string service_npc;  // name before the seat's index: the effect that shows while a seat serves
    std::string create_npc;   // the attendant of a seat
    std::string create_zsw;   // name before the slot's index: the root of a decoration
    int room = 0;             // 1: every seat is a room of its own, with its own copy of each decoration

    FIELDS(bath_buildupCell, buildname, buildtype, scene, opencost, pricebase, pricen, pricelvmax, costbase, costn,
           efficiencybase, efficiencyn, efficiencylvmax, efficiencycostbase, efficiencycostn, seat0, seatnumber, seat1,
           seat2, seat3, seat4, seat5, service_npc, create_npc, create_zsw, room)
};

struct bath_buildupConfig : ConfigTable<bath_buildupConfig, bath_buildupCell> {
    static constexpr std::string_view Name = "bath_buildupConfig";
};

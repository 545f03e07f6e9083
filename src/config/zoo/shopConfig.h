/*
 * Declares the row type of the shopConfig table, with a hand-written list that pairs each column
 * name with its member, and the table type that ties the row to its name.
 */
#pragma once
#include "config/ConfigTable.h"

// Goods of a shop, which the zoo doesn't have yet.
struct shopCell {
    std::string name;
    std::string desc;
    int type = 0;
    std::string typeName;
    int showtype = 0;
    int moneytype = 0;
    int moneynum = 0;  // price
    int number = 0;
    int goodsid = 0;
    std::string uptime;
    std::string lowtime;
    float movespeed = 0;
    float moveradius = 0;
    std::string icon;

    template <class V>
    static void Fields(V& v) {
        v("name", &shopCell::name);
        v("desc", &shopCell::desc);
        v("type", &shopCell::type);
        // The column's name is a C++ keyword, which no member can bear. Hence the member is
        // typeName, and the pairs are written out here with the column names as strings.
        v("typename", &shopCell::typeName);
        v("showtype", &shopCell::showtype);
        v("moneytype", &shopCell::moneytype);
        v("moneynum", &shopCell::moneynum);
        v("number", &shopCell::number);
        v("goodsid", &shopCell::goodsid);
        v("uptime", &shopCell::uptime);
        v("lowtime", &shopCell::lowtime);
        v("movespeed", &shopCell::movespeed);
        v("moveradius", &shopCell::moveradius);
        v("icon", &shopCell::icon);
    }
};

struct shopConfig : ConfigTable<shopConfig, shopCell> {
    static constexpr std::string_view Name = "shopConfig";
};

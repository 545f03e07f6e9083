#pragma once
#include "config/ConfigTable.h"

// What changes in a stage when a room is built: objects that appear and go, and the area that the camera may see. The
// entry "NULL" stands for no object.
struct bath_scenebuildCell {
    int scene = 0;                  // stage
    int build = 0;                  // building id
    std::vector<std::string> show;  // names or paths of objects
    std::vector<std::string> hide;
    float camExX = 0;  // added to the largest x of the camera's area
    float camExZ = 0;  // added to its smallest z

    template <class V>
    static void Fields(V& v) {
        v("scene", &bath_scenebuildCell::scene);
        v("build", &bath_scenebuildCell::build);
        v("show", &bath_scenebuildCell::show);
        v("hide", &bath_scenebuildCell::hide);
        v("camExX", &bath_scenebuildCell::camExX);
        v("camExZ", &bath_scenebuildCell::camExZ);
    }
};

struct bath_scenebuildConfig : ConfigTable<bath_scenebuildConfig, bath_scenebuildCell> {
    static constexpr std::string_view Name = "bath_scenebuildConfig";
};

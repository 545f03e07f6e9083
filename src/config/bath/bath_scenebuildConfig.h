#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What changes in a stage when a room is built: objects that appear and go, and the area that the camera may see. The
// entry "NULL" stands for no object.
struct bath_scenebuildCell {
    int scene = 0;                  // stage
    int build = 0;                  // building id
    std::vector<std::string> show;  // names or paths of objects
    std::vector<std::string> hide;
    float camExX = 0;  // added to the largest x of the camera's area
    float camExZ = 0;  // added to its smallest z

    FIELDS(bath_scenebuildCell, scene, build, show, hide, camExX, camExZ)
};

struct bath_scenebuildConfig : ConfigTable<bath_scenebuildConfig, bath_scenebuildCell> {
    static constexpr std::string_view Name = "bath_scenebuildConfig";
};

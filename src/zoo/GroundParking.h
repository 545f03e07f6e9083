#pragma once
#include <vector>

#include "zoo/FollowPathRightAngles.h"

enum class ParkingSpaceState {
    Free,
    BeLocked,  // for a car that comes, or one that is to leave
    Parking,   // a car stands there
};

struct ParkingSpace {
    int groupID = 0;
    int idx = 0;  // in its group
    ParkingSpaceState spaceState = ParkingSpaceState::Free;
};

// The ways of cars and visitors from and to one space.
struct GroundParingSpacePathUnit {
    std::vector<Vec3> inPath;
    Corners inPathRac;
    std::vector<Vec3> inPathReverse;  // out of the space, backwards
    Corners inPathBackRac;
    std::vector<Vec3> outPath;
    Corners outPathRac;
    std::vector<Vec3> entryObservePath;  // on foot towards the entrance
    std::vector<Vec3> visitorBackPath;
};

// The spaces before the zoo, in groups along the aisles.
class GroundParking {
public:
    GroundParking();
    // The first that is in this state; null: none.
    ParkingSpace* Find(ParkingSpaceState state);
    ParkingSpace& GetSpace(int groupID, int idx);

    // Of the current scene; made when they are first asked for.
    static const GroundParingSpacePathUnit& GetPathUnit(int groupID, int idx);

private:
    std::vector<ParkingSpace> spaces;
};

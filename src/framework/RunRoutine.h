#pragma once
#include "engine/Routine.h"

// Runs routines for objects that have no node of their own, on a node that survives scene changes.
class RunRoutine {
public:
    static RoutineRef Run(Routine routine);
    static void Stop(const RoutineRef& routine) { Routines::Stop(routine); }
};

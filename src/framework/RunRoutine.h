#pragma once
#include "engine/Routine.h"
#include "framework/SingletonComponentSelfAdd.h"

// Runs routines for objects that have no node of their own.
class RunRoutine : public SingletonComponentSelfAdd<RunRoutine> {
public:
    static RoutineRef Run(Routine routine);
    static void Stop(const RoutineRef& routine) { Routines::Stop(routine); }
};

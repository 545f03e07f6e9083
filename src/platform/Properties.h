#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string>

#include "engine/Time.h"

// What is told of an event, in the order in which it was filled in. Enumerations are told by name. Who fills one in
// includes <nlohmann/json.hpp>, which costs each file a second to compile.
using Properties = nlohmann::ordered_json;

std::string DateText(int64_t ticks);  // "2026-01-31 10:00:00.000"

#pragma once
#include <string>

// Stands in for the native advert service on a desktop: no splash, and a short card of our own as the rewarded video.
// `answer` is ok, fail or none.
void UseLocalAdverts(const std::string& answer);

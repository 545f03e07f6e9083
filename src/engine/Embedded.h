#pragma once
#include <string_view>

// A file that was compiled into the program, by its file name; empty when there is none.
std::string_view EmbeddedFile(std::string_view name);

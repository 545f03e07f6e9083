#pragma once
#include <cstddef>
#include <string>

// The bytes of a file, or its first ones. Throws std::system_error, also for a folder.
std::string ReadFile(const std::string& path, size_t most = std::string::npos);

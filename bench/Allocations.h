#pragma once
#include <cstddef>

size_t Allocations();  // how often the program has taken memory with `new`, its containers included

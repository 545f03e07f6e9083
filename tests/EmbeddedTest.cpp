#include "engine/Embedded.h"

#include <gtest/gtest.h>

TEST(Embedded, UnknownNameIsEmpty) { EXPECT_TRUE(EmbeddedFile("nothing.csv").empty()); }

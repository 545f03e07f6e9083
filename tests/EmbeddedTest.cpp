/*
 * Asks for an embedded file by an unknown name and expects nothing.
 */
#include <gtest/gtest.h>

#include "engine/Embedded.h"

TEST(Embedded, UnknownNameIsEmpty) { EXPECT_TRUE(EmbeddedFile("nothing.csv").empty()); }

/*
 * Gives Browser::Open an https address and a page from Assets, which must pass, and five others
 * that must throw.
 */
#include "engine/input/Browser.h"

#include <gtest/gtest.h>

TEST(BrowserTest, OnlyTheWebAndTheGamesOwnPagesAreShown) {
	for (const char* address : {"https://example.org/", "Assets/Support.html"}) EXPECT_NO_THROW(Browser::Open(address));
	for (const char* address :
		 {"http://example.org/", "file:///etc/passwd", "Assets/layers.lua", "Assets/None.html", ""})
		EXPECT_ANY_THROW(Browser::Open(address)) << address;
}

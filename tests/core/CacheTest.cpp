#include "game/core/util/Cache.h"

#include <gtest/gtest.h>

#include <string>

namespace {

// Keys and values in which a cache finds something, such as "a1 c3".
template <class Cache>
std::string Read(Cache& cache, const char* keys) {
	std::string found;
	for (; *keys; keys++) {
		int value = -1;
		if (cache.TryGetData(*keys, value))
			found += std::string(found.empty() ? "" : " ") + *keys + std::to_string(value);
	}
	return found;
}

} // namespace

TEST(CacheTest, TheLeastRecentlyUsedGoesFirst) {
	LRUCache<char, int> cache(2);
	cache.AddToMemory('m', 0);
	cache.AddToCache('a', 1);
	cache.AddToCache('b', 2);
	EXPECT_EQ(Read(cache, "a"), "a1");
	cache.AddToCache('c', 3);
	EXPECT_EQ(Read(cache, "mabc"), "m0 a1 c3");

	cache.AddToCache('a', 9); // keeps its value and becomes the latest
	cache.AddToCache('d', 4);
	EXPECT_EQ(Read(cache, "acd"), "a1 d4");

	cache.RemoveCache('a');
	cache.RemoveCache('m'); // what is kept for good stays
	EXPECT_EQ(Read(cache, "mad"), "m0 d4");
	EXPECT_ANY_THROW(cache.AddToMemory('m', 5));
}

TEST(CacheTest, TheLeastOftenReadGoesFirst) {
	LFUCache<char, int> cache(3);
	cache.AddToCache('a', 1);
	cache.AddToCache('b', 2);
	cache.AddToCache('c', 3);
	EXPECT_EQ(Read(cache, "aabc"), "a1 a1 b2 c3");
	cache.AddToCache('d', 4); // b and c were read as often; b came first
	EXPECT_EQ(Read(cache, "abcd"), "a1 c3 d4");
	EXPECT_ANY_THROW(cache.AddToCache('a', 5));
}

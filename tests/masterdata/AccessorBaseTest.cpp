#include "game/masterdata/AccessorBase.h"

#include <cstring>
#include <stdexcept>
#include <string>
#include <vector>

#include <gtest/gtest.h>

#include "masterdata/PlatformParam.h"
#include "masterdata/SoundFile.h"

namespace {
// A table file put together by hand: texts, then rows of 4-byte values.
std::string TableFile(const std::string& texts, uint32_t stride, const std::vector<std::vector<uint32_t>>& rows) {
	const uint32_t start = 48 + uint32_t(texts.size());
	std::string file(start + rows.size() * stride, '\0');
	const uint32_t end = uint32_t(file.size());
	const uint32_t header[] = {
		uint32_t(rows.size()), stride, 48, uint32_t(texts.size()), start, end - start, end, 0, end, 0, 5, 0};
	memcpy(file.data(), header, sizeof header);
	memcpy(file.data() + 48, texts.data(), texts.size());
	for (size_t i = 0; i < rows.size(); i++) {
		memcpy(file.data() + start + i * stride, rows[i].data(), rows[i].size() * 4);
	}
	return file;
}

std::string Sounds(const std::vector<uint32_t>& uids) {
	std::vector<std::vector<uint32_t>> rows;
	for (uint32_t uid : uids) {
		rows.push_back({uid, uid == 3 ? 52u : 0u, uid * 10});
	}
	using namespace std::string_literals;
	return TableFile("SFX\0Rain\0\0\0\0"s, 48, rows);
}
} // namespace

TEST(AccessorBase, FindsRowsByUidInTheOrderOfTheFile) {
	const SoundFile_accessor sounds(Sounds({5, 3, 9}));
	std::vector<uint32_t> uids;
	for (uint32_t uid : sounds.GetEnumerator()) {
		uids.push_back(uid);
	}
	EXPECT_EQ(uids, (std::vector<uint32_t>{5, 3, 9}));
	EXPECT_EQ(sounds.Item(9).type, 90);
	EXPECT_EQ(sounds.file_name(3), "Rain");
	EXPECT_EQ(sounds.file_name(5), "");
	EXPECT_FALSE(sounds.HasUIDRecord(4));
	EXPECT_EQ(sounds.Item(4).uid, 5u) << "an unknown uid falls back to the first row";
	EXPECT_THROW(sounds.type(4), std::out_of_range);
}

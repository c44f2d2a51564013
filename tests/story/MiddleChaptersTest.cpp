#include "masterdata/CharacterParamKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Person = CHARACTERPARAM;
using Item = ITEMPARAM;

constexpr auto BRUNA = Person::Unq_10_01;

// Each chapter is watched by touch, and skipped with the pad.
class MiddleChapters : public testing::TestWithParam<bool> {
protected:
	StoryPlayer& Begin(int chapter) {
		const bool skips = GetParam();
		_game.emplace(skips ? Playtester::Device::Pad : Playtester::Device::Touch, chapters::Before(chapter));
		_game->Skips = skips;
		chapters::Prepare(*_game, chapter);
		_game->NextMorning();
		return *_game;
	}

private:
	std::optional<StoryPlayer> _game;
};

TEST_P(MiddleChapters, TheHenWhoWouldNotGetUp) {
	StoryPlayer& game = Begin(3);
	ASSERT_EQ(game.Task(), Request::Que_Ch03_01);
	game.Give(Item::Mtl_02_00, 15);
	game.Give(Item::Mtl_00_01, 10);
	game.TalkTo(BRUNA);
	ASSERT_EQ(game.Task(), Request::Que_Ch03_07);
}

INSTANTIATE_TEST_SUITE_P(Story, MiddleChapters, testing::Bool(),
						 [](const auto& skips) { return skips.param ? "Skipped" : "Watched"; });

} // namespace

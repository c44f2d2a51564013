#include "tests/story/Chapters.h"

#include "engine/base/Text.h"
#include "game/items/quest/QuestInfo.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/QuestParamKeys.h"

#include <vector>

namespace {

// Beside its own flag and those of its beats.
const std::vector<int> OPENED[] = {
	{215, 321},                          // 1: its fifth beat, the house
	{310, 331, 351, 352, 359},           // 2: happiness, fields, fast travel, board, rope bridge
	{311, 61, 324, 332, 353, 541, 1992}, // 3: barn, fields, honesty box, paddock, judging
	{312, 333, 358, 360},                // 4: fields, compost, newspaper
	{313, 341, 354},                     // 5: mine, hot spring
	{314, 355, 1991, 1993},              // 6: Glasshouse, fishing contest, race
	{315, 334, 356, 542},                // 7: fields, orchard and the way to it
	{316, 342, 343},                     // 8: the deeper mine
	{317, 335, 357},                     // 9: fields, Pinewood
	{11, 344},                           // 10: the end, the deepest mine
};

}

std::set<int> chapters::FlagsAfter(int chapter) {
	std::set<int> flags;
	for (int told = 1; told <= chapter; told++) {
		flags.insert(200 + told);
		for (int beat = 1; beat <= 4; beat++) flags.insert(200 + 10 * told + beat);
		flags.insert(OPENED[told - 1].begin(), OPENED[told - 1].end());
	}
	return flags;
}

std::set<int> chapters::FlagsNow() {
	std::set<int> flags = FlagsAfter(10);
	for (int flag = 201; flag <= 363; flag++) flags.insert(flag);
	std::erase_if(flags, [](int flag) { return !StoryPlayer::Game().GetEventFlag(flag); });
	return flags;
}

std::string chapters::Before(int chapter) {
	std::string words = "story,flag=70,flag=408";            // the first scene is behind
	if (chapter > 2) words += ",flag=405,flag=406,flag=407"; // and so are the second chapter's
	for (const int flag : FlagsAfter(chapter - 1)) words += Format(",flag={}", flag);
	return words;
}

void chapters::Prepare(StoryPlayer& game, int chapter) {
	quest::QuestInfo& quests = game.Game().QuestInfo();
	quests.UpdateHappinessLevel(HAPPINESSPARAM::HappinessDefault);
	quests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Defs(100 * chapter + 6), true);
	for (const auto tool : {ITEMPARAM::Axe_01, ITEMPARAM::Sickle_01, ITEMPARAM::FishingRod_01}) game.Give(tool, 1);
}

/*
 * Puts every message below id 30000 whose label starts with LINE_ into the real talk window, in
 * German and in English, and expects no more than three lines.
 */
#include "engine/canvas/Label.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MessageManager.h"
#include "tests/FreshSaves.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

TEST(Lines, AllFitTheTalkWindowInBothLanguages) {
	const FreshSaves saves;
	StoryPlayer game(Playtester::Device::Pad, "story");
	game.WaitFor("TalkWindow/Next");
	// A ten-letter name, set before the texts are fetched.
	game.Game().PlayerInfo().PlayerName = "Wilhelmina";
	Label& words = *game.Find("TalkWindow/Words").Get<Label>();
	const Ref<Msg::MessageManager> messages = Msg::MessageManager::Instance();
	for (const auto language : {SystemLanguage::German, SystemLanguage::English}) {
		SystemDataInfo::Instance()->SetLanguage(language);
		messages->ChangeLanguage(language);
		int lines = 0;
		for (int id = 1; id < 30000; id++) {
			if (!messages->CastMsgLabel(id).starts_with("LINE_")) continue;
			words.SetText(messages->GetMessage(id));
			EXPECT_LE(words.LineCount(), 3) << words.GetText();
			lines++;
		}
		// Without this, a filter that matched nothing would pass unnoticed.
		EXPECT_GT(lines, 1500);
	}
}

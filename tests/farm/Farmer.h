#pragma once

#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/ItemParam.h"
#include "tests/PlayedGame.h"

// A test game that begins out of doors, with the deeds that a day's work is made of.
class Farmer : public PlayedGame {
public:
	explicit Farmer(const std::string& words); // of a FieldStart

	static GameInfo& Game() { return *GameInfo::Instance(); }
	static int Has(Id<ITEMPARAM> item) { return Game().ItemInfo().GetHaveItem(item, item::ItemInfo::Itembag, true); }
	static int Strength() { return Game().PlayerInfo().Hp(); }
	static bool IsWorking();

	// Uses what is there, and waits until that work is over. Of several seeds, the first is taken.
	void Work(Vector3 place, float reach = 1.2f);
	void FinishWork();

	// Ends the day, and leaves the house in the morning.
	void Sleep(WEATHERID::Defs tomorrow = WEATHERID::Sunny);
	void SaveAndLoad();
	void AwaitArrival();
};

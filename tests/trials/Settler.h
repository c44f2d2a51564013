#pragma once

#include "masterdata/FastTravel.h"
#include "masterdata/ShopParam.h"
#include "masterdata/WEATHERID.h"
#include "tests/story/StoryPlayer.h"

// A player who comes by all goods in the ways that the village offers, and calls on people wherever their day has
// taken them. Only what takes time is given: the way there, the hour, money and rest. Plays with the pad.
class Settler : public StoryPlayer {
public:
	explicit Settler(std::string_view words); // of a FieldStart

	void SetClock(int hour, int minute = 0);
	void Night(WEATHERID::Defs tomorrow = WEATHERID::Sunny); // ends outside the door
	void GoHome();
	void GoOut();
	void StandBefore(Vector3 place, float metres = 1.6f);
	void SaveAndLoad();
	void Reload();

	// People go by their names.
	void Meet(std::string_view person); // until the talk has begun
	void Visit(std::string_view person);
	void Buy(std::string_view keeper, Id<SHOPPARAM> shop, std::string_view goods, int times = 1);
	static bool IsSold(Id<SHOPPARAM> shop, std::string_view goods);

	// Each goes on until the bag holds so many.
	void FellTrees(Vector3 near, int logs);
	void BreakRocks(int stones);
	void Gather(Id<ITEMPARAM> find);
	void Fish(std::string_view spot, Id<ITEMPARAM> fish, int count);
	void Mine(int firstFloor, Id<ITEMPARAM> ore, int count);
	void MowWeeds(int weeds);

	void Strike(Vector3 place); // with whichever tool it takes
	void MowPatch(Vector3 middle);
	void TendHens();

private:
	void Seek(std::string_view person);
	void ClimbDown();
	void BreakVeins(Id<ITEMPARAM> ore, int count);
};

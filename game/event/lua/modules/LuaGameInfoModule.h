#pragma once

#include "game/environment/WeatherInfo.h"
#include "game/event/lua/LuaModuleBase.h"
#include "game/masterdata/Id.h"

struct CHARACTERPARAM;

namespace Kestle::Lua {

// "GameInfo": reads and changes the saved game: flags, the bag, the player, the villagers' favour, the weather.
class LuaGameInfoModule : public LuaModuleBase {
public:
	// Several calls in a frame play one sound.
	void AddItem(Id<ITEMPARAM> item, int32_t num, bool showLog);
	void ChargeWater();

	// True for the day's first talk with a villager, which makes them fonder.
	bool AfterDailyTalk(Ref<SceneObject> target);
	float GetNPCFavorability(Id<CHARACTERPARAM> charaId) const;
	void SetPartner(Id<CHARACTERPARAM> partner);

	// numOfDay counts from today.
	void SetWeddingDay(int32_t numOfDay);
	void SetHarvestDay(int32_t numOfDay);

	// Shows another weather than the forecast's, until it is popped.
	void PushWeather(WEATHERID::Defs weather);
	void PopWeather() { ShowWeather(_tmpWeather); }

	LuaModuleType ModuleType() const override { return LuaModuleType::GameInfo; }
	void RegisterStaticAndType() override;

private:
	Task<> PlayItemSound();
	static void ShowWeather(WEATHERID::Defs weather);

	// The goods that have become specialities overnight.
	bool HasUpdatedSpecialtyItem() const;
	void PopUpdatedSpecialtyItem();
	Task<> ShowSpecialties();
	void ResetSpecialty();

	WEATHERID::Defs _tmpWeather = WEATHERID::Sunny;
	std::size_t _popUpItr = 0;
	bool _delay = false; // the sound of an item is about to be played
	bool _isCloseDialog = false;
};

} // namespace Kestle::Lua

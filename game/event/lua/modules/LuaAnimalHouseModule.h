#pragma once

#include "engine/base/Math.h"
#include "game/event/lua/LuaModuleBase.h"

#include <utility>

class GrazingController;
namespace evet {
class ItemParamNominator;
}
namespace farm {
class FoodSlot;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace Kestle::Lua {

// "AnimalHouse": grazing, feed, dirt and eggs, and the morning's news of the barn. What only scripts call stands in
// the list of RegisterStaticAndType.
class LuaAnimalHouseModule : public LuaModuleBase {
public:
	enum class GrazingEvType { GrazingStart, GrazingEnd, BadWeather, TimeOutside, NoAnimal };

	static LuaAnimalHouseModule& Get();

	GrazingEvType GetGrazingEvType() const; // what ringing the bell would do now
	void StartGrazing();
	Task<> ResetAnimal();                        // takes the grazing animals away, and puts them back on their spots
	std::pair<bool, Vector3> GetExitPos() const; // where the player is brought who carries an animal off the farm
	bool IsInExit(SceneObject& target) const;

	void PutFood(farm::FoodSlot& slot);
	void PlayFeedEffect(SceneObject& slot);
	void CleanDirty(SceneObject& dirty);
	// Gives the egg's item when it is the first of its kind, else none.
	keys::ItemParam::Defs PickEgg(evet::ItemParamNominator& egg);
	bool IsExistEgg() const; // in the incubator
	bool IsEnablePutEgg() const;

	LuaModuleType ModuleType() const override { return LuaModuleType::AnimalHouse; }
	void RegisterStaticAndType() override;

private:
	static Ref<GrazingController> Pasture();
};

}

#include "game/event/lua/modules/LuaAnimalHouseModule.h"

#include "engine/base/Log.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/GrazingController.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/event/Nominators.h"
#include "game/event/lua/LuaBinding.h"
#include "game/farm/FarmAreaExit.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/production/FeedingInfo.h"
#include "game/production/feeding/FeedingAnimController.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/SoundFile.h"
#include "masterdata/ToolParam.h"

namespace Kestle::Lua {

using farm::AnimalCategory;
using farm::HouseType;
using Module = LuaAnimalHouseModule;

LUA_MODULE(LuaAnimalHouseModule)

namespace {

farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }
item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
feeding::FeedingInfo& Machine() { return GameInfo::Instance()->FeedingInfo(); }
CHARACTERPARAM::Defs KindOf(SceneObject& character) { return character.Get<chara::CharacterBase>()->_characterParam; }

std::string PopFront(std::vector<std::string>& names) {
	const std::string name = names.at(0);
	names.erase(names.begin());
	return name;
}

void AddAnimal(CHARACTERPARAM::Defs kind, std::string name, std::optional<int32_t> harvest) {
	if (!farm::IsAnimalKind(kind)) Fail("character {} is no animal", int32_t(kind));
	const farm::Animal animal = Houses().AddAnimal(kind);
	animal->SetName(std::move(name));
	if (harvest) animal->Ex_SetHarvestPoint(*harvest);
}

// Gives the newest of the newborns the name that stands in the first slot of the texts' arguments.
void ChangeAnimalName() {
	if (Houses().BirthInfo.empty()) return Log::Info("[VSAnimalHouse] Birth Animal Is None");
	const farm::Animal animal = Houses().GetAnimalData(Houses().BirthInfo.back()->ID());
	Houses().BirthInfo.pop_back();
	if (animal) animal->SetName(Msg::MessageManager::Instance()->GetArgMessage(0));
}

Vector3 GetBellActionPos() {
	const Ref<SceneObject> bell = evet::EventManager::Instance()->Target();
	return bell->Position() + bell->Forward() * 1.3f;
}

void TurnBell(SceneObject& bell) {
	const float yaw = PlayerManager::Instance()->PlayerObject()->LocalEulerAngles().y;
	if (const Ref<SceneObject> part = bell.Find("bell2")) part->SetLocalEulerAngles({yaw, 0, 0});
}

void ShootFeed() {
	const Ref<SceneObject> machine = evet::EventManager::Instance()->Target();
	machine->GetBelow<feeding::FeedingAnimController>()->Shoot(AnimalHouseManager::InstanceImpl()->FillupFood());
}

void GetOverCraftFeedings() {
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Food_01, Machine().OverCraftNum(), true, true, false);
	Machine().ResetOverCraftNum();
}

void PublishKeeping(ScriptClass<Module>& module) {
	module.Static("HasAnimal", [] { return Houses().HasAnimal(); })
		.Static("GetHouseType", [](SceneObject& animal) { return farm::HouseOf(KindOf(animal)); })
		.Static("IsEnableKeepAnimal",
				[](SceneObject& animal) {
					return Houses().HasEmptySlot(farm::HouseOf(KindOf(animal)), farm::CategoryOf(KindOf(animal)));
				})
		.Static("FullSlotHasPregnant",
				[](chara::CharacterBase& animal) {
					const AnimalCategory category = farm::CategoryOf(animal._characterParam);
					return Houses().House(farm::HouseOf(animal._characterParam)).GetNum(category) !=
						   Houses().GetMaxSlot(category);
				})
		.Static("FreeAnimal", [] {})
		.Static("AddAnimal", [](CHARACTERPARAM::Defs kind, std::string name) { AddAnimal(kind, name, std::nullopt); })
		.Static("Ex_AddAnimal",
				[](CHARACTERPARAM::Defs kind, std::string name, int32_t harvest) { AddAnimal(kind, name, harvest); });
}

void PublishNews(ScriptClass<Module>& module) {
	module.Static("IsExistBirthInfo", [] { return !Houses().BirthInfo.empty(); })
		.Static("IsBirthAnimalFromEgg",
				[] {
					return Houses().BirthInfo.at(Houses().BirthInfo.size() - 1)->Param().category ==
						   ANIMALCATEGORY::Chicken;
				})
		.Static("ChangeAnimalName", [] { ChangeAnimalName(); })
		.Static("IsExistDeadInfo", [] { return !Houses().DeadName.empty(); })
		.Static("IsExistSickInfo", [] { return !Houses().SickName.empty(); })
		.Static("GetSickAnimalName", [] { return Houses().SickName; })
		.Static("GetRunAnimalName", [] { return Houses().RunName; })
		.Static("GetDeadAnimalName", [] { return Houses().DeadName; })
		.Static("GetParentAnimalName", [] { return Houses().ParentName; })
		.Static("PopBirthParentAnimalName", [] { return PopFront(Houses().ParentName); })
		.Static("PopDeadAnimalName", [] { return PopFront(Houses().DeadName); })
		.Static("PopSickAnimalName", [] { return PopFront(Houses().SickName); });
}

void PublishFeedMachine(ScriptClass<Module>& module) {
	module.Static("ShootFeed", [] { ShootFeed(); })
		.Static("HasEmptyFoodSlot", [] { return AnimalHouseManager::InstanceImpl()->HasEmptyFoodSlot(); })
		.Static("HasFeedingEntrust", [] { return Machine().GetFeedingEntrustData() > 0; })
		.Static("HasOverCraft", [] { return Machine().OverCraftNum() > 0; })
		.Static("GetOverCraftFeedings", [] { GetOverCraftFeedings(); });
}

}

void Module::RegisterStaticAndType() {
	ScriptClass<Module> module = RegisterType("AnimalHouse", this);
	module.Static("GetBellActionPos", [] { return GetBellActionPos(); })
		.Static("TurnBell", [](SceneObject& bell) { TurnBell(bell); })
		.Static("IsGrazing", [] { return Houses().House(HouseType::AnimalHouse).IsGrazing; })
		.Function("GetGrazingEvType", &Module::GetGrazingEvType)
		.Function("StartGrazing", &Module::StartGrazing)
		.Static("EndGrazing", [] { AnimalHouseManager::Instance()->EndGrazing(); })
		.Static("ResetAnimal", [this] { ResetAnimal().Forget(); })
		.Function("GetExitPos", &Module::GetExitPos)
		.Function("IsInExit", &Module::IsInExit)
		.Function("PutFood", &Module::PutFood)
		.Function("PlayFeedEffect", &Module::PlayFeedEffect)
		.Function("CleanDirty", &Module::CleanDirty)
		.Function("PickEgg", &Module::PickEgg)
		.Function("IsExistEgg", &Module::IsExistEgg)
		.Function("IsEnablePutEgg", &Module::IsEnablePutEgg)
		.Static("PutEgg", [](SceneObject& incubator, ITEMPARAM::Defs egg) {
			if (const auto barn = AnimalHouseManager::InstanceImpl()) barn->PutEgg(&incubator, egg).Forget();
		});
	PublishKeeping(module);
	PublishNews(module);
	PublishFeedMachine(module);
	RegisterStatic<GrazingEvType>("GrazingEvType");
}

Module& Module::Get() { return *LuaManager::Instance()->GetLuaModule<Module>(LuaModuleType::AnimalHouse); }

Ref<GrazingController> Module::Pasture() { return gimmick::GimmickManager::Instance()->ActiveGrazingController; }

Module::GrazingEvType Module::GetGrazingEvType() const {
	const TimeInfo now = GameInfo::Instance()->Time();
	const WEATHERID::Defs weather = EnvironmentManager::Instance()->Weather().CurrentWeather();
	if (Houses().House(HouseType::AnimalHouse).IsGrazing) return GrazingEvType::GrazingEnd;
	if (!Houses().HasAnimal()) return GrazingEvType::NoAnimal;
	if (now < TimeInfo(6, 0) || now >= TimeInfo(20, 0)) return GrazingEvType::TimeOutside;
	if (weather != WEATHERID::Sunny && weather != WEATHERID::Starbloom) return GrazingEvType::BadWeather;
	return GrazingEvType::GrazingStart;
}

void Module::StartGrazing() {
	for (farm::AnimalHouseData& house : Houses().AnimalHouseDatas) house.StartGrazing();
	if (Pasture()) Pasture()->Grazing();
}

Task<> Module::ResetAnimal() {
	co_await AnimalHouseManager::Instance()->StartDither(0, 0);
	if (Pasture()) Pasture()->Grazing();
}

std::pair<bool, Vector3> Module::GetExitPos() const {
	return {bool(Pasture()), Pasture() ? Pasture()->ExitPos()->Position() : Vector3()};
}

bool Module::IsInExit(SceneObject& target) const {
	return Pasture() && Pasture()->FarmAreaExit()->IsInFarmAreaExit(target);
}

void Module::PutFood(farm::FoodSlot& slot) {
	slot.Data().SetFoodCount(slot.GetFoodNum() + 1);
	Items().RemoveItem(ITEMPARAM::Food_01, 1);
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FEED_02, slot.Host().Position());
	UIIngame::Instance()->SelectBar().UpdateCount();
}

void Module::PlayFeedEffect(SceneObject& slot) {
	const Ref<SceneObject> point = slot.Find("EffectPoint");
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FEED_01,
										  point ? point->Position() : slot.Position() + Vector3::Up * 1.3f);
}

void Module::CleanDirty(SceneObject& dirty) {
	AnimalHouseManager::InstanceImpl()->CleanDirty(dirty);
	const auto cost = TableAccessor::ToolParam()->hp_cost(Items().GetToolParamId(ITEMCATEGORY::Fork));
	PlayerManager::Instance()->Player()->HpCostCtrl().ApplyHpCost(cost);
}

ITEMPARAM::Defs Module::PickEgg(evet::ItemParamNominator& egg) {
	const ITEMPARAM::Defs item = egg.ItemParamId();
	const bool isNew = !Items().GetItemRecord(item)._found;
	AnimalHouseManager::InstanceImpl()->HouseData().SmallBedArgs.at(std::size_t(egg.ItemNum())) = 0;
	egg.Host().Destroy();
	Items().AddHarvestDataCount(item::ItemInfo::HarvestItemType::Egg);
	if (item::ItemInfo::AddItemToBagImpl(item, 1, false, true, false) > 0)
		SoundManager::Instance()->PlaySe(SOUNDFILE::SE_024);
	Items().AddItemHarvestCount(item, 1);
	return isNew ? item : ITEMPARAM::None;
}

bool Module::IsExistEgg() const { return Houses().House(HouseType::AnimalHouse).EggInfos.front()._id != 0; }
bool Module::IsEnablePutEgg() const { return Houses().HasEmptySlot(HouseType::AnimalHouse, AnimalCategory::AnimalS); }

}

#include "game/debug/play/PlayQuestions.h"

#include "engine/base/Log.h"
#include "engine/script/ScriptClass.h"
#include "engine/world/SceneObject.h"
#include "engine/world/World.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/FoodPlace.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/MemoryMonitor.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/farm/CropFieldController.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/forage/FieldItemEntity.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/CropFieldParamKeys.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategoryGroupKeys.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "masterdata/QuestType.h"

using farm::CropFieldController;
using item::Items;

namespace {

// An answer with named fields, or nil without a function to fill them in.
struct Record {
	Delegate<void(ScriptRecord)> fill;
};
using Place = std::vector<float>;

}

template <>
struct ScriptType<Record> {
	static void Push(ScriptStack& stack, const Record& record) {
		if (record.fill)
			record.fill(ScriptRecord(stack));
		else
			stack.Push(nullptr);
	}
};

template <>
struct ScriptType<std::optional<Place>> {
	static void Push(ScriptStack& stack, const std::optional<Place>& place) {
		if (place)
			ScriptType<Place>::Push(stack, *place);
		else
			stack.Push(nullptr);
	}
};

namespace {

GameInfo& Game() { return *GameInfo::Instance(); }
Place PlaceOf(Vector3 position) { return {position.x, position.y, position.z}; }

std::optional<Place> Where(Ref<SceneObject> object) {
	return object && object->IsActive() ? std::optional(PlaceOf(object->Position())) : std::nullopt;
}

template <class T>
std::vector<Place> PlacesOf(Delegate<bool(T&)> isWanted) {
	std::vector<Place> places;
	for (const Ref<T>& thing : World::FindAll<T>()) {
		if (isWanted(*thing)) places.push_back(PlaceOf(thing->Host().Position()));
	}
	return places;
}

bool IsBusy() {
	const evet::EventManager& events = *evet::EventManager::Instance();
	return events.EventIsRunning() || events.HasNextEvent() || PartMapManager::Instance()->IsRunning();
}

Record Clock() {
	return {[](ScriptRecord clock) {
		const GameTime now = Game().GameTime();
		clock.Field("year", now._year + 1).Field("season", now._date._month + 1).Field("day", now._date._day + 1);
		clock.Field("hour", now._time._hour).Field("minute", now._time._minute);
		clock.Field("weather", EnumName(Game().GetWeather(AREATYPE::Default, 0)));
	}};
}

int Has(std::string key) {
	const int64_t item = FindKey<ITEMPARAM>(key, 0);
	if (!item) Fail("there is no item '{}'", key);
	return Items().GetHaveItem(int32_t(item), item::ItemInfo::Itembag, true);
}

std::vector<Record> Bag() {
	std::vector<Record> stacks;
	for (const auto tab : {ITEMCATEGORYGROUP::Items, ITEMCATEGORYGROUP::Foods, ITEMCATEGORYGROUP::Materials}) {
		int slot = 0;
		for (const auto& stack : Items().GetCategoryGroupInventoryData(tab, item::ItemInfo::Itembag).HaveItemList()) {
			slot++;
			if (stack.IsEmpty()) continue;
			stacks.push_back({[=](ScriptRecord record) {
				record.Field("key", KeyName<ITEMPARAM>(stack._id)).Field("name", item::NameOf(stack._id));
				record.Field("count", stack._num).Field("price", TableAccessor::ItemParam()->deliver_money(stack._id));
				record.Field("tab", KeyName<ITEMCATEGORYGROUP>(tab)).Field("slot", slot);
			}});
		}
	}
	return stacks;
}

std::string_view WhatIsOn(const farm::Furrow& furrow) {
	const FurrowInfo& tile = furrow.FurrowInfo();
	if (tile.IsCrop()) return furrow.IsEnableHarvest() ? "harvest" : "crop";
	return tile.IsBare() ? "nothing" : tile.IsWeed() ? "weed" : tile.IsStone() ? "stone" : "item";
}

Record Describe(const CropFieldController& field, const farm::Furrow& furrow) {
	return {[&](ScriptRecord tile) {
		const FurrowState state = furrow.FurrowInfo().FurrowState;
		tile.Field("place", PlaceOf(furrow.CenterPos())).Field("field", KeyName<CROPFIELDPARAM>(field.CropFieldId()));
		tile.Field("holds", WhatIsOn(furrow)).Field("isWet", furrow.FurrowInfo().IsWet());
		tile.Field("isTilled", state != FurrowState::None && state != FurrowState::Composted);
	}};
}

std::vector<Record> Tiles() {
	std::vector<Record> tiles;
	for (const Ref<CropFieldController>& field : World::FindAll<CropFieldController>()) {
		if (!field->IsLoaded() || !field->Info().IsOpen()) continue;
		for (int32_t index = 0; index < field->Info().TileCount(); index++) {
			const farm::Furrow& furrow = *field->GetFurrowInfo(index);
			if (!furrow.IsOutline()) tiles.push_back(Describe(*field, furrow));
		}
	}
	return tiles;
}

Record Tile(Place place) {
	const Vector3 position{place.at(0), place.at(1), place.at(2)};
	for (const Ref<CropFieldController>& field : World::FindAll<CropFieldController>()) {
		if (field->IsLoaded() && field->CheckPosIsInArea(position, true))
			return Describe(*field, *field->GetFurrowInfo(position));
	}
	return {};
}

std::vector<Record> Animals() {
	std::vector<Record> animals;
	for (const farm::Animal& animal : Game().AnimalHosueInfo().AllAnimals()) {
		animals.push_back({[=](ScriptRecord record) {
			record.Field("place", Where(animal->NpcAnimal() ? &animal->NpcAnimal()->Host() : nullptr));
			record.Field("name", animal->Name()).Field("kind", KeyName<CHARACTERPARAM>(animal->CharaId()));
			record.Field("hasProduce", animal->CanHarvest()).Field("isSick", animal->IsSick());
		}});
	}
	return animals;
}

// Villagers who are far from the player have no figure, but their gate walks on.
std::optional<Place> OnTheMap(std::string name) {
	for (const auto& day : gimmick::GimmickManager::Instance()->CharaSchedule().Controllers()) {
		if (day && day->Gate()->ObjectName() == name && day->Host().IsActive() && !day->IsInHouse())
			return PlaceOf(day->Gate()->Host().Position());
	}
	return std::nullopt;
}

std::vector<Place> Eggs() {
	std::vector<Place> eggs;
	const std::vector<int32_t>& nests = Game().AnimalHosueInfo().House(farm::HouseType::AnimalHouse).SmallBedArgs;
	for (std::size_t nest = 0; nest < nests.size(); nest++) {
		if (!farm::AnimalHouseData::IsEgg(nests[nest])) continue;
		if (const auto place = Where(World::FindObject(Format("Nest{}", nest + 1)))) eggs.push_back(*place);
	}
	return eggs;
}

// The standing grass of the patches that the story's tasks ask for.
std::vector<Place> TuftsToMow() {
	std::vector<Place> tufts;
	const grass::GrassInfo& grass = Game().GrassInfo();
	for (int32_t tuft = 0; tuft < std::ssize(grass.AllInstancedGrassPosition()); tuft++) {
		GRASSDATASET::Defs patch;
		if (grass.AllInstancedGrassCutFrags()[tuft] == 0 && grass.GetIsQuestTargetGrassDataSet(tuft, patch))
			tufts.push_back(PlaceOf(grass.AllInstancedGrassPosition()[tuft]));
	}
	return tufts;
}

std::vector<Place> Finds(std::string key) {
	const int64_t item = FindKey<ITEMPARAM>(key, 0);
	return PlacesOf<item::FieldItemEntity>([=](auto& find) { return find.ItemParamId() == item; });
}

// The floor of the mine, as far as the player sees it or dowses for it: each cell that holds something, with free floor
// beside it.
std::string_view WhatIsOn(const MineFloorCell& cell) {
	using Cell = MineFloorCell;
	if (cell.State == Cell::CellState::DownStair) return "stair";
	if (cell.State == Cell::CellState::ThingsOn) return "rock";
	if (cell.State != Cell::CellState::Idle) return {};
	return cell.EventType == Cell::CellEventType::StairAppear ? "buried stair"
		   : cell.EventType == Cell::CellEventType::Item      ? "buried"
															  : std::string_view();
}

// The nearest to the player; null when there is none.
const MineFloorCell* FreeFloorBeside(const MineFloorCell& cell) {
	const auto away = [](const MineFloorCell* one) { return Distance(one->CenterPos, Playtester::Position()); };
	const MineFloorCell* nearest = nullptr;
	for (const MineFloorCell* next : cell.NextCells) {
		if (Distance(next->CenterPos, cell.CenterPos) > 1.6f || !next->IsWalkable() || next->HasTrap()) continue;
		if (!nearest || away(next) < away(nearest)) nearest = next;
	}
	return nearest;
}

std::vector<Record> MineCells() {
	std::vector<Record> cells;
	const Ref<MineController> floor = MineManager::Instance()->CurrentMineCtrl();
	if (!floor) return cells;
	for (const auto& element : floor->Elements()) {
		for (const MineFloorCell& cell : element->Cells()) {
			const std::string_view holds = WhatIsOn(cell);
			const MineFloorCell* from = holds.empty() ? nullptr : FreeFloorBeside(cell);
			if (!from) continue;
			const auto rock = holds == "rock" ? element->GetCanHitObject(cell.Index) : nullptr;
			if (holds == "rock" && (!rock || !rock->CanCrushStone())) continue;
			const auto item = rock ? rock->GetItemId() : cell.ItemId;
			cells.push_back({[&cell, holds, item, from = from->CenterPos](ScriptRecord record) {
				record.Field("place", PlaceOf(cell.CenterPos)).Field("from", PlaceOf(from));
				record.Field("holds", holds).Field("item", KeyName<ITEMPARAM>(item));
			}});
		}
	}
	return cells;
}

int MineFloor() {
	const Ref<MineController> floor = MineManager::Instance()->CurrentMineCtrl();
	return floor ? floor->CurrentFloor() : 0;
}

Record Fishing() {
	for (const auto& spot : World::FindAll<fishing::FishingController>()) {
		if (!spot->IsFishing()) continue;
		return {[spot](ScriptRecord outing) {
			outing.Field("state", EnumName(spot->State())).Field("isRunning", spot->RunAwayDir != Vector3::Zero);
			outing.Field("fish", spot->Host().ChildCount());
		}};
	}
	return {};
}

Record Bottle() {
	return {[](ScriptRecord bottle) {
		const quest::QuestInfo& quests = Game().QuestInfo();
		bottle.Field("happiness", quests.GetHappinessValue(HAPPINESSPARAM::HappinessDefault));
		bottle.Field("limit", quests.GetCurrentLimitHappiness());
	}};
}

Record Census() {
	return {[](ScriptRecord census) {
		census.Field("megabytes", MemoryMonitor::GetUsedMemory() >> 20).Field("errors", Log::ErrorCount());
		census.Field("components", World::FindAll<Component>(World::Search::Hidden).size());
	}};
}

}

void BindPlayQuestions(Script& script) {
	const auto bind = [&](std::string_view name, auto question) { SetScriptFunction(script, name, question); };
	bind("Shows", [](std::string shown) { return bool(ScreenReader::FindVisible(shown)); });
	bind("CanChoose", [](std::string shown) {
		const Ref<SceneObject> button = ScreenReader::FindButton(shown);
		return button && ScreenReader::TakesTouches(*button);
	});
	bind("TextOf", [](std::string shown) {
		const Ref<SceneObject> object = ScreenReader::FindVisible(shown);
		return object ? ScreenReader::TextOf(*object) : "";
	});
	bind("Flag", [](int flag) { return Game().GetEventFlagInt(flag); });
	bind("Place", [] { return PlaceOf(Playtester::Position()); });
	bind("IsBusy", [] { return IsBusy(); });
	bind("IsOutdoors", [] { return PartMapManager::Instance()->IsFieldMap(); });
	bind("IsChoosingItem",
		 [] { return UIIngame::Instance()->SelectBar().CurrentState() == SelectBar::State::Selecting; });
	bind("Task", [] { return KeyName<QUESTPARAM>(Game().QuestInfo().GetTodoQuestId(QUESTTYPE::Main)); });
	bind("Clock", [] { return Clock(); });

	bind("Money", [] { return Items().Money(); });
	bind("Takings", [] { return Items().GetTotalDeliveryMoney(); });
	bind("Stamina", [] { return Game().PlayerInfo().Hp(); });
	bind("Water", [] { return Game().PlayerInfo().WateringNum; });
	bind("Has", [](std::string key) { return Has(key); });
	bind("Bag", [] { return Bag(); });

	bind("Where", [](std::string object) { return Where(ScreenReader::FindNamed(object)); });
	bind("OnTheMap", [](std::string name) { return OnTheMap(name); });
	bind("Tiles", [] { return Tiles(); });
	bind("Tile", [](Place place) { return Tile(place); });
	bind("Animals", [] { return Animals(); });
	bind("Trees", [] { return PlacesOf<Tree>([](Tree& tree) { return !tree.IsStump() && tree.CanCutTree(); }); });
	bind("Rocks", [] { return PlacesOf<Stone>([](Stone& rock) { return rock.CanCrushStone(); }); });
	bind("EmptyTroughs",
		 [] { return PlacesOf<farm::FoodSlot>([](farm::FoodSlot& slot) { return slot.GetFoodNum() == 0; }); });
	bind("Eggs", [] { return Eggs(); });
	bind("TuftsToMow", [] { return TuftsToMow(); });
	bind("Finds", [](std::string key) { return Finds(key); });
	bind("MineCells", [] { return MineCells(); });
	bind("MineFloor", [] { return MineFloor(); });
	bind("Fishing", [] { return Fishing(); });
	bind("Bottle", [] { return Bottle(); });
	bind("Census", [] { return Census(); });
}

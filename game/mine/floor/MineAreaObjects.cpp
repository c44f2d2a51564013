// How the maker of floors furnishes one: what goes where, and how much of it.

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/floor/MineAreaMaker.h"
#include "game/mine/floor/MineAssetMaker.h"
#include "game/mine/floor/MineCrashableObjects.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineRoomExtends.h"
#include "game/mine/floor/MineTouchableObject.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MineDodgeBonusItemTable.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/MineItemRatePattern.h"

#include <algorithm>

namespace {

// Failures after which a step leaves the rest undone.
constexpr int FEW_TRIES = 11, MANY_TRIES = 99, ITEM_TRIES = 101;

bool IsRoom(Ref<MineElementController> element) { return element->Type == MineElementController::ElementType::Room; }

// The entry that a draw falls on. Rates that add up to less than 1 leave a chance for none.
template <class Entries, class Key>
auto DrawEntry(const Entries& entries, Key key) -> decltype(&entries[0]) {
	// With rates of 0.5 and 0.3, a draw of 0.4 takes the first entry, 0.7 the second, and 0.9
	// neither, which gives null.
	const float draw = Random::Value();
	float bound = 0;
	for (const auto& entry : entries) {
		// An entry without a key is passed over together with its rate, so it doesn't widen the
		// share of the next one.
		if (key(entry) == 0) continue;
		bound += entry.rate;
		if (bound >= draw) return &entry;
	}
	return nullptr;
}

MineAreaMaker::Find DrawFind(const auto& entries) {
	const auto* entry = DrawEntry(entries, [](const auto& candidate) { return candidate.item; });
	// A draw that hits nothing still yields one piece of this item, so callers needn't handle an
	// empty find.
	if (!entry) return {ITEMPARAM::Mtl_00_01, 1};
	return {entry->item, Random::Range(entry->min, entry->max)};
}

}

auto MineAreaMaker::CreateObjectsAndGetStartInfo(int32_t currentFloor, bool isHoleEvent) -> Task<StartInfo> {
	const bool leadsDown = currentFloor != _floorMax;
	// The order matters. The stairs must find a place, so they come before the veins, stones and
	// holes that could take it; the buried items follow the veins because they look for elements
	// without one. A landing is drawn last and replaces only the start, not the stair.
	co_await SetUpElements();
	StartInfo start = SetUpStairs(leadsDown);
	co_await SetUpOre();
	SetUpItems();
	co_await SetUpRandomObstacle();
	if (leadsDown) SetUpHole();
	if (isHoleEvent) DrawLanding(start);
	co_await NextFrame(_stop);
	co_return start;
}

int32_t MineAreaMaker::GetGetOffCount(bool isHoleEvent) const {
	// A fall with limits of 2 and 4 goes down 2, 3 or 4 floors; the stairs go down one.
	return isHoleEvent ? Random::Range(_floorParam->minFall, _floorParam->maxFall + 1) : 1;
}

auto MineAreaMaker::GetRandomBonusItemNum() const -> Find {
	return DrawFind(TableAccessor::MineDodgeBonusItemTable()->Item(_floorParam->dogeBonusTable).item_ratio);
}

// Places.

MineElementController& MineAreaMaker::RandomElement() const {
	return *_elements.at(std::size_t(Random::Range(0, int(_elements.size()))));
}

MineElementController& MineAreaMaker::RandomRoom() const {
	Elements rooms;
	std::ranges::copy_if(_elements, std::back_inserter(rooms), IsRoom);
	// CreateElements begins each floor with a room, so there is one to draw. An empty list would
	// make at() throw.
	return *rooms.at(std::size_t(Random::Range(0, int(rooms.size()))));
}

MineElementController& MineAreaMaker::RandomTarget(float roomRate) const {
	// The second draw can hit a room as well, so rooms get more than their rate: at 0.5, with half
	// of the elements being rooms, it is 0.75.
	return Random::Value() <= roomRate ? RandomRoom() : RandomElement();
}

// The steps.

// A room that gets no outcrop gets no stones in its passages either.
Task<> MineAreaMaker::SetUpElements() {
	for (const Ref<MineElementController>& element : _elements) {
		if (IsRoom(element)) {
			if (Random::Value() > _floorParam->roomExtendsRate) continue;
			SetUpExtends(*element);
		}
		if (Random::Value() > _floorParam->ObstacleRate) continue;
		// The stone serves only during the call to SetObstacle and is destroyed right after it,
		// whatever the element made of it.
		const Ref<MineCrashableObjects> stone = co_await MakeObstacle();
		element->SetObstacle(*stone);
		stone->Host().DestroyNow();
	}
}

void MineAreaMaker::SetUpExtends(MineElementController& room) {
	// A size of 2 gives one to three attempts. An outcrop that finds no place uses up its attempt,
	// so a room may end up with fewer.
	for (int32_t left = 1 + Random::Range(0, int32_t(room.Size) + 1); left > 0; left--) {
		const Ref<MineRoomExtends> outcrop = _assetMaker->GetRandomExtends(room.Host());
		outcrop->RandomRotate();
		if (!room.SetExtends(*outcrop)) outcrop->Host().DestroyNow();
	}
}

Task<Ref<MineCrashableObjects>> MineAreaMaker::MakeObstacle() {
	const Ref<MineCrashableObjects> stone = co_await _assetMaker->GetObstacleObject();
	stone->SetOreParam(_itemTable->Obstacle);
	co_return stone;
}

// A floor that lacked a stair would shut the player in, so these draws are made again until they hit.
auto MineAreaMaker::SetUpStairs(bool leadsDown) -> StartInfo {
	MineTouchableObject& upStair = *_assetMaker->GetUpStair();
	std::optional<StartInfo> start;
	// Both stairs share these tries. Once the stair up stands, each further draw looks for a room
	// for the stair down, which may be the same room. On the deepest floor the next turn simply
	// returns the start.
	for (int tries = 0; tries < MANY_TRIES; tries++) {
		MineElementController& room = RandomRoom();
		if (!start) {
			if (const auto position = room.SetUpStairAndGetStartPos(upStair)) start = {room.ElmIndex(), *position};
		} else if (!leadsDown || room.SetDownStair()) {
			return *start;
		}
	}
	Fail("the rooms of this floor have no place for its stairs");
}

Task<> MineAreaMaker::SetUpOre() {
	int32_t left = Random::Range(_floorParam->bareVein[0], _floorParam->bareVein[1]);
	// A draw without an ore and a vein without a place both count as failures, and a success
	// doesn't reset them. After 99 the floor keeps the veins it has.
	for (int failures = 0; left > 0 && failures < MANY_TRIES;) {
		MineElementController& target = RandomTarget(_floorParam->bareVein_roomrate);
		if (const auto* entry = DrawEntry(_itemTable->ore_ratio, [](const auto& candidate) { return candidate.ore; })) {
			const auto vein = co_await _assetMaker->GetOreObject(TableAccessor::MineOreParam()->assets(entry->ore));
			vein->SetOreParam(entry->ore);
			if (target.SetObject(*vein, true)) {
				left--;
				continue;
			}
			vein->Host().DestroyNow();
		}
		failures++;
	}
}

// The elements without a vein are served first, and the first of them even when nothing is to be buried.
void MineAreaMaker::SetUpItems() {
	int32_t left = Random::Range(_floorParam->hideVein[0], _floorParam->hideVein[1]);
	for (const Ref<MineElementController>& element : _elements) {
		if (element->ItemPlacementFlag) continue;
		const Find find = DrawFind(_itemTable->item_ratio);
		// The same find is offered up to 11 times. The count below goes down even if none of them
		// succeeds, so this round may bury less than was drawn.
		for (int tries = 0; tries < FEW_TRIES && !element->SetItem(find.item, find.count);) tries++;
		if (--left < 1) break;
	}
	// What is left goes to random places, also to elements already served. With 5 drawn and 3
	// elements without a vein, 2 remain for here. Each try draws a new find, and only a success
	// lowers the count.
	for (int failures = 0; left > 0 && failures < ITEM_TRIES;) {
		MineElementController& target = RandomTarget(_floorParam->hideVein_roomrate);
		const Find find = DrawFind(_itemTable->item_ratio);
		if (target.SetItem(find.item, find.count))
			left--;
		else
			failures++;
	}
}

Task<> MineAreaMaker::SetUpRandomObstacle() {
	const auto& rolls = _floorParam->randomObstacle_num;
	// The number drawn is one of rolls, not of stones: 4 rolls at a rate of 0.5 give 2 stones on
	// average. A stone without a place is not tried elsewhere.
	for (int32_t left = Random::Range(rolls[0], rolls[1] + 1); left > 0; left--) {
		if (Random::Value() >= _floorParam->randomObstacleRate) continue;
		MineElementController& target = RandomElement();
		const Ref<MineCrashableObjects> stone = co_await MakeObstacle();
		if (!target.SetObject(*stone, false)) stone->Host().DestroyNow();
	}
}

void MineAreaMaker::SetUpHole() {
	// Rounds up, so any fraction makes a whole hole: 0.2 gives 1 and 1.3 gives 2.
	int32_t left = CeilToInt(Random::Range(_floorParam->traphole[0], _floorParam->traphole[1]));
	for (int failures = 0; left > 0 && failures < MANY_TRIES;) {
		if (RandomTarget(_floorParam->traphole_roomrate).SetRandomHole())
			left--;
		else
			failures++;
	}
}

void MineAreaMaker::DrawLanding(StartInfo& start) const {
	// If no element offers a position in 11 tries, the start stays as it came in, beside the
	// stair, so the player has a place in any case.
	for (int tries = 0; tries < FEW_TRIES; tries++) {
		MineElementController& element = RandomElement();
		if (const std::optional<Vector3> position = element.GetRandomStartPos()) {
			start = {element.ElmIndex(), *position};
			return;
		}
	}
}

/*
 * Picks the data of a floor's section and grows the floor from a first room. Each round of
 * CreateElements takes a random untried opening, chooses a kind of piece for it, and keeps the new
 * copy only if it fits without running into the others. _unConnectedConnecters holds what can
 * still be tried, while _connectersList gathers every opening for the last step, which closes the
 * floor. The place of an element in _elements is its index, so the order of that list must not
 * change.
 */
#include "game/mine/floor/MineAreaMaker.h"

#include "engine/base/Random.h"
#include "engine/world/SceneObject.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/EnvironmentEffectController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineController.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineAssetMaker.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineElmConnecter.h"
#include "game/mine/floor/MineRoomExtends.h"
#include "masterdata/MineFloorParam.h"
#include "masterdata/MineFloorParamGroup.h"
#include "masterdata/MineItemRatePattern.h"
#include "masterdata/MineItemTable.h"
#include "masterdata/MineParam.h"
#include "masterdata/WeatherParam.h"

#include <algorithm>

namespace {

using ElementType = MineElementController::ElementType;

constexpr float LIGHT_CHANGE_TIME = 1; // seconds
constexpr int32_t LONGEST_AISLE = 2;   // after more than this, a room comes if one is left

// Range leaves out its upper bound for whole numbers, hence the 1: a range of 2 to 4 gives 2, 3 or
// 4.
int32_t Draw(const auto& range) { return Random::Range(range[0], range[1] + 1); }
bool Toss() { return Random::Range(0, 2) == 0; }

// The list must not be empty. Both callers make sure of that before they draw.
template <class T>
T TakeAny(std::vector<T>& list) {
	const auto place = list.begin() + Random::Range(0, int(list.size()));
	const T taken = *place;
	list.erase(place);
	return taken;
}

std::vector<Ref<MineElmConnecter>> FreeOpeningsOf(const MineAreaMaker::Elements& elements) {
	std::vector<Ref<MineElmConnecter>> free;
	for (const Ref<MineElementController>& element : elements)
		std::ranges::copy_if(element->Connecters(), std::back_inserter(free), [](auto c) { return !c->Connected(); });
	return free;
}

}

MineAreaMaker::MineAreaMaker(Vector2 cellSize, std::shared_ptr<MineAssetMaker> assetMaker, CancellationToken stop)
	: _cellSize(cellSize), _assetMaker(std::move(assetMaker)), _stop(std::move(stop)) {}

// The floor for resting at the end of a section counts to the next one.
Task<> MineAreaMaker::UpdateCurrentFloorParam(int32_t currentFloor, bool forceChange) {
	const MINEPARAM::Defs mineId = MineManager::Instance()->MineID();
	if (mineId == MINEPARAM::None) co_return;
	const MINEPARAM& mine = TableAccessor::MineParam()->Item(mineId);
	const auto& sections = TableAccessor::MineFloorParamGroup()->Item(mine.FloorParam).floorParam;
	_floorMax = MineInfo::GetMaxFloor(mine);
	// With an interval of 10, floor 9 lies in section 0 and floor 10 in section 1. With five
	// sections, floor 50 would give 5 and is held at 4. An interval of 0 means a single section
	// and must not reach the division.
	const int32_t section =
		mine.floor_interval == 0 ? 0 : Clamp(currentFloor / mine.floor_interval, 0, int32_t(std::size(sections)) - 1);
	// The index starts at -1, so the first call always loads. Later calls go on only when the
	// section changes; _floorMax above is renewed in either case.
	if (std::exchange(_sectionIndex, section) == section) co_return;

	_floorParam = &TableAccessor::MineFloorParam()->Item(sections[section]);
	// The item patterns are looked up by the same index as the sections, so the two lists have to
	// run in parallel.
	_itemTable = &TableAccessor::MineItemRatePattern()->Item(
		TableAccessor::MineItemTable()->Item(mine.ItemTable).section_patterns[section]);
	co_await _assetMaker->ChangePartsModel(_floorParam->assetgroup, forceChange);

	const WEATHERPARAM::Defs air = TableAccessor::MineAssetGroup()->Item(_floorParam->assetgroup).enviromentType;
	EnvironmentManager::Instance()->EnvEffect().ChangeWeather(air, LIGHT_CHANGE_TIME);
	_isVolcanoEnv = air == WEATHERPARAM::Mine_Volcano;
}

auto MineAreaMaker::CreateElements(MineController& root) -> Task<Elements> {
	_root = &root;
	_elements.clear();
	// A large room stands alone: its counts are all 0, so the loop below never runs and its
	// openings go straight to the last step.
	const bool isOneLargeRoom = Random::Value() < _floorParam->large_room_rate;
	Counts left = isOneLargeRoom ? Counts{} : DrawCounts();
	const Ref<MineElementController> first = isOneLargeRoom ? _assetMaker->GetLargeRoom() : _assetMaker->GetRoom(false);
	first->Host().SetPosition({});
	co_await NextFrame(_stop);
	Keep(InitInstance(*first));

	// The loop is bound to end: each round uses up one opening, and new ones are added only when a
	// piece was placed and a count went down.
	_unConnectedConnecters = FreeOpeningsOf(_elements);
	while (left.rooms + left.midiumRooms + left.aisles >= 1 && !_unConnectedConnecters.empty()) co_await Extend(left);
	JoinOrWallOpenings();
	co_return _elements;
}

// What is to come besides the first room.
auto MineAreaMaker::DrawCounts() const -> Counts {
	Counts counts{Draw(_floorParam->room_num), Draw(_floorParam->midium_room_num), Draw(_floorParam->aisle_num)};
	// Rooms need aisles between them. A draw of 4 rooms and 2 aisles becomes 5 aisles, and 3 rooms
	// are left to come because the first is placed already.
	if (counts.rooms > counts.aisles) counts.aisles = counts.rooms + 1;
	counts.rooms = Max(counts.rooms - 1, 0);
	return counts;
}

// Tries to hang one more element on one of the free openings. An opening is tried only once.
Task<> MineAreaMaker::Extend(Counts& left) {
	const Ref<MineElmConnecter> base = TakeAny(_unConnectedConnecters);
	const Choice choice = CalcUseElement(left, *base);
	if (choice == Choice::Refused) co_return;

	const Ref<MineElementController> instance =
		choice == Choice::Aisle ? _assetMaker->RandomGetAisle() : _assetMaker->GetRoom(choice == Choice::MidiumRoom);
	// Only a piece that was placed is counted. After a failure the base is not tried again, but it
	// is still in _connectersList and gets dealt with at the end.
	if (co_await InitConnectImpl(*instance, *base)) {
		(choice == Choice::Aisle ? left.aisles : choice == Choice::Room ? left.rooms : left.midiumRooms)--;
	} else {
		instance->Release();
	}
	co_await Frames(2, _stop);
}

// A room never hangs on a room.
auto MineAreaMaker::CalcUseElement(const Counts& left, const MineElmConnecter& base) -> Choice {
	const Choice room = left.midiumRooms >= 1 && Toss() ? Choice::MidiumRoom : Choice::Room;
	const bool prefersRoom = Toss(), isOnAisle = base.Owner().Type == ElementType::Aisle;
	// This comes before the look at the base and at the aisles left, so it can give an aisle
	// beyond the count and take that count below 0.
	if (prefersRoom && left.rooms <= 0) return Choice::Aisle;
	// On a room only an aisle will do. With none left, the opening is given up.
	if (!isOnAisle) return left.aisles > 0 ? Choice::Aisle : Choice::Refused;
	if (prefersRoom || left.aisles <= 0) return room;
	// The coin has fallen for an aisle here. On a length of 3 a room comes all the same if one is
	// left; on a length of 2 the aisle stays.
	return base.GetConnectLength() > LONGEST_AISLE && left.rooms > 0 ? room : Choice::Aisle;
}

// Gives the elements of a new copy: two for an L-shaped aisle, else one.
auto MineAreaMaker::InitInstance(MineElementController& instance) -> Elements {
	instance.Host().SetActive(true);
	const Elements added = instance.Host().GetAllBelow<MineElementController>();
	// Counts on from the elements that are kept: with five standing, an L-shaped aisle gets 5 and
	// 6. If the copy is dropped, the next one gets the same numbers.
	for (int32_t index = int32_t(_elements.size()); const Ref<MineElementController>& element : added) {
		element->PitHoleMode = PitHoleDefault_Appear;
		element->Init(*_root, index++, _cellSize);
	}
	instance.ApplyPrivateConnecter();
	return added;
}

// Has to add the elements in the order in which InitInstance numbered them, with no others kept in
// between, or index and place would differ.
void MineAreaMaker::Keep(const Elements& added) {
	for (const Ref<MineElementController>& element : added) {
		_elements.push_back(element);
		std::ranges::copy(element->Connecters(), std::back_inserter(_connectersList));
	}
}

// False when none of its openings suits the base, or when it would run into what stands already.
Task<bool> MineAreaMaker::InitConnectImpl(MineElementController& instance, MineElmConnecter& base) {
	const Elements added = InitInstance(instance);
	std::vector<Ref<MineElmConnecter>> candidates = FreeOpeningsOf(added);
	// Between a room and an aisle the groups of the openings have to match. Pieces of the same
	// type may join at any opening.
	std::erase_if(candidates, [&](auto c) { return instance.Type != base.Owner().Type && c->Group() != base.Group(); });
	if (candidates.empty()) co_return false;

	const Ref<MineElmConnecter> own = TakeAny(candidates);
	own->Owner().ConnectElements(own->ConnecterIndex(), base);
	co_await NextFrame(_stop);
	// The copy isn't in _elements yet, so it is compared only with the others and not with itself.
	if (std::ranges::any_of(_elements, [&](auto placed) { return placed->CheckBoundIntersects(instance); }))
		co_return false;

	own->Owner().ConnectConfirm(own->ConnecterIndex(), base);
	// Collected after the joint is confirmed, so that the opening just used isn't offered again.
	std::ranges::copy(FreeOpeningsOf(added), std::back_inserter(_unConnectedConnecters));
	Keep(added);
	co_return true;
}

void MineAreaMaker::JoinOrWallOpenings() {
	// Every opening is held against all others, so this has to wait until the last element stands.
	// Clearing both lists then lets the next floor start afresh.
	for (const Ref<MineElmConnecter>& opening : _connectersList) opening->CheckOverLapConnecter(_connectersList);
	_connectersList.clear();
	_unConnectedConnecters.clear();
}

// For developers.

// The chain always goes on from the opening that lies farthest along it, so that it never meets itself.
auto MineAreaMaker::Debug_CreateAllElements(MineController& root) -> Task<Elements> {
	_root = &root;
	_elements.clear();
	// Openings facing along x score 2, along z 1, and the opposite ways -2 and -1, so the chain
	// prefers x and then z.
	const auto progress = [](Ref<MineElmConnecter> opening) { return Dot(opening->Host().Forward(), {2, 0, 1}); };
	Ref<MineElmConnecter> base;
	for (const MINEASSETGROUP& set : *TableAccessor::MineAssetGroup()) {
		const MINEASSETPATH::Defs chain[] = {set.rooms[0], set.aisles[0], set.rooms[1], set.aisles[1], set.aisles[0]};
		for (const MINEASSETPATH::Defs piece : chain) {
			const Ref<SceneObject> instance = co_await _assetMaker->Debug_GetMineAssetDirectly(piece);
			const Elements added = InitInstance(*instance->Get<MineElementController>());
			Keep(added);
			if (base) {
				const Ref<MineElmConnecter> own = FreeOpeningsOf(added).front();
				own->Owner().ConnectElements(own->ConnecterIndex(), *base);
				own->Owner().ConnectConfirm(own->ConnecterIndex(), *base);
			}
			// Chosen after the joint is confirmed, so the way back is no longer free. Each piece
			// needs a second opening for this, and the last piece of a set carries the first of
			// the next.
			base = std::ranges::max(FreeOpeningsOf(added), {}, progress);
			if (added.front()->Type != ElementType::Room) continue;
			const auto outcrop =
				co_await _assetMaker->Debug_GetMineAssetDirectly(set.extends[piece == chain[0] ? 0 : 1]);
			outcrop->SetParent(instance, false);
			outcrop->Get<MineRoomExtends>()->RandomRotate();
			if (!added.front()->SetExtends(*outcrop->Get<MineRoomExtends>())) outcrop->DestroyNow();
		}
	}
	JoinOrWallOpenings();
	co_return _elements;
}

auto MineAreaMaker::Debug_GetStartPos(int32_t currentFloor) -> Task<StartInfo> {
	// Places only the stairs. UpdateCurrentFloorParam must have run, as it sets _floorMax, and the
	// deepest floor gets no stair down.
	co_return SetUpStairs(currentFloor != _floorMax);
}

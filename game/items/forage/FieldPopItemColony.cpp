/*
 * Keeps the books on which finds lie at a spot and how many are missing. An index in
 * ValidIndexList has its place in ItemPopPosition; picking takes it out of the list and raises
 * PickedItemNum, and OnDayFinished brings some back once enough nights have passed. The scene
 * follows through the notices, so a listener must subscribe before TryPopAll. Inisialize has to
 * come first, since it sets the centre and the season's kind.
 */
#include "game/items/forage/FieldPopItemColony.h"

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"

#include <algorithm>

namespace item {

namespace {

// Where the finds don't fit into the range, the last try counts.
constexpr int PLACING_TRIES = 50;

}

FieldPopItemColony::FieldPopItemColony(FIELDPOPITEMCOLONYPARAM::Defs colonyId) : ColonyInfo{colonyId} {
	ItemPopPosition.resize(std::size_t(Parameter().popMaxCount));
}

const FIELDPOPITEMCOLONYPARAM& FieldPopItemColony::Parameter() const {
	return TableAccessor::FieldPopItemColonyParam()->Item(ColonyInfo.ColonyId);
}

const FIELDPOPITEMPARAM& FieldPopItemColony::PopItemParam() const {
	return TableAccessor::FieldPopItemParam()->Item(_curPopItemId);
}

bool FieldPopItemColony::IsEnableFlag() const {
	for (const auto flag : Parameter().enable_flag) {
		// The list ends at its first empty flag; a colony without flags is open from the start.
		if (!flag) break;
		if (!GameInfo::Instance()->GetEventFlag(flag)) return false;
	}
	return true;
}

void FieldPopItemColony::Inisialize(Vector3 center) {
	CenterPosition = center;
	_curPopItemId = FIELDPOPITEMPARAM::None;
	_beforeDayPopedZero = false;
	ValidIndexList.clear();
	UpdateItemId();
	if (IsEnableFlag()) SetupValidPosIdx();
}

// True when the season has brought another kind.
bool FieldPopItemColony::UpdateItemId() {
	const int season = EnvironmentUtil::GetSeasonIndex(EnvironmentManager::Instance()->Season().Season());
	const FIELDPOPITEMPARAM::Defs ofSeason = Parameter().item_id[season];
	if (ofSeason == _curPopItemId) return false;
	_curPopItemId = ofSeason;
	if (Parameter().get_flag) GameInfo::Instance()->SetEventFlag(Parameter().get_flag, false);
	return true;
}

void FieldPopItemColony::SetupValidPosIdx() {
	ValidIndexList.clear();
	// With popMaxCount 5 and 2 picked, the finds get the indices 0, 1 and 2, whichever were
	// missing before.
	for (int32_t i = 0; i < Parameter().popMaxCount - ColonyInfo.PickedItemNum; i++) {
		// The index joins the list after its place is drawn, so that the new place isn't measured
		// against its own old one.
		ItemPopPosition.at(i) = GetNewPopPosition();
		ValidIndexList.push_back(i);
	}
}

Vector3 FieldPopItemColony::GetNewPopPosition() const {
	const float range = Parameter().popRange, apart = Parameter().popMinDistance;
	Vector3 position = CenterPosition;
	const auto isTooNear = [&](int32_t other) {
		return (ItemPopPosition[other] - position).SqrLength() < apart * apart;
	};
	for (int tries = 0; tries < PLACING_TRIES; tries++) {
		position.x = CenterPosition.x + Random::Range(-range, range);
		position.z = CenterPosition.z + Random::Range(-range, range);
		if (std::ranges::none_of(ValidIndexList, isTooNear)) break;
	}
	return position;
}

bool FieldPopItemColony::IsLying(int32_t index) const { return std::ranges::count(ValidIndexList, index) > 0; }

void FieldPopItemColony::TryPopAll() {
	SetupValidPosIdx();
	for (int32_t i = 0; i < std::ssize(ValidIndexList); i++) PopItemImpl(i);
}

void FieldPopItemColony::Picked(int32_t index) {
	if (!IsLying(index)) return;
	std::erase(ValidIndexList, index);
	ItemPopPosition[index] = Vector3::Zero;
	ColonyInfo.PickedItemNum++;
	// A new pick puts off the night on which all come back: with popInterval 3 and popMaxDays 10,
	// a count of 7 falls to 3.
	ColonyInfo.DayCount = Min(ColonyInfo.DayCount, PopItemParam().popInterval);
	OnItemPicked(index);
	if (Parameter().get_flag) GameInfo::Instance()->SetEventFlag(Parameter().get_flag, true);
}

void FieldPopItemColony::OnDayFinished() {
	if (ColonyInfo.PickedItemNum > 0) ColonyInfo.DayCount++;
	// A new kind starts whole: the reset leaves nothing missing and nothing lying, so PopCheck
	// lays out all of it if the colony is unlocked.
	if (UpdateItemId()) ResetColonyEntity();
	PopCheck();
}

void FieldPopItemColony::ResetColonyEntity() {
	ValidIndexList.clear();
	ColonyInfo.Reset();
	ResetColony();
}

void FieldPopItemColony::PopCheck() {
	if (!IsEnableFlag()) {
		ResetColonyEntity();
	} else if (ColonyInfo.PickedItemNum == 0) {
		// Nothing is missing and yet nothing lies there after a reset, or when the colony has just
		// been unlocked.
		if (ValidIndexList.empty()) TryPopAll();
	} else if (ColonyInfo.DayCount < PopItemParam().popInterval) {
		_beforeDayPopedZero = false;
	} else {
		for (int32_t count = DrawRegrowth(); count > 0; count--) PopItem();
	}
}

// Draws how many items come back this night.
int32_t FieldPopItemColony::DrawRegrowth() {
	const int32_t bonus = _beforeDayPopedZero ? 1 : 0;
	// After a draw that brought nothing, limits of 0 and 2 become 1 and 3.
	const int32_t drawn = Random::Range(Parameter().oncePopMin + bonus, Parameter().oncePopMax + bonus);
	const bool allAreDue = ColonyInfo.DayCount >= PopItemParam().popMaxDays;
	const int32_t count = allAreDue ? ColonyInfo.PickedItemNum : Min(ColonyInfo.PickedItemNum, drawn);
	_beforeDayPopedZero = count == 0;
	return count;
}

void FieldPopItemColony::PopItem() {
	for (int32_t index = 0; index < Parameter().popMaxCount; index++) {
		// Takes the lowest free index: 2 when 0, 1 and 3 lie there.
		if (IsLying(index)) continue;
		ItemPopPosition[index] = GetNewPopPosition();
		ValidIndexList.push_back(index);
		ColonyInfo.PickedItemNum--;
		PopItemImpl(index);
		break;
	}
	// Once the colony is whole, the nights count from 0 again at the next pick.
	if (ColonyInfo.PickedItemNum < 1) ColonyInfo.DayCount = 0;
}

void FieldPopItemColony::PopItemImpl(int32_t index) {
	if (_curPopItemId != FIELDPOPITEMPARAM::None) OnItemPoped(index, ItemPopPosition[index]);
}

} // namespace item

/*
 * Keeps up to 100 dropped stacks in fixed slots and carries them to and from the saved game. Each
 * drop is stamped from a running counter, so that a full list can give up its oldest slot. The
 * counter and the stamps are shifted back together when they grow large, and loading rebuilds the
 * counter from the stamps.
 */
#include "game/items/DropIconItemInfo.h"

#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PartMap.h"

#include <algorithm>
#include <bit>

namespace item {

namespace {

constexpr int32_t MOST = 1'000'000'000; // for counts and stamps, which are added to

// The file holds coordinates in double precision.
void CarryWide(SaveFields& fields, float& value) {
	auto halves = std::bit_cast<std::array<int32_t, 2>>(double(value));
	for (int32_t& half : halves) fields.Int(half);
	// The bits travel as two integers, and a reading replaces both halves before they are joined
	// again. The test also turns down infinities and NaN, for which value stays as it was.
	const double wide = std::bit_cast<double>(halves);
	const bool fits = std::abs(wide) <= double(std::numeric_limits<float>::max());
	fields.Require(fits);
	if (fields.IsReading() && fits) value = float(wide);
}

void Carry(SaveFields& fields, DropIconItemInfo::DropItemInfo& drop) {
	fields.Bool(drop.Active);
	fields.Row(drop.ID, TableAccessor::ItemParam());
	fields.Int(drop.Count, drop.Active ? 1 : 0, MOST);
	fields.Int(drop.DropPartMapID);
	for (float* coordinate : {&drop.Position.x, &drop.Position.y, &drop.Position.z}) CarryWide(fields, *coordinate);
	fields.Int(drop.OldMarkerItr, -MOST, MOST);
}

}

void DropIconItemInfo::Initialize() {
	_dropItemInfos.fill({});
	_markerItr = 0;
}

PARTMAP::Defs DropIconItemInfo::CurrentPartMap() {
	const Ref<PartMapManager> maps = PartMapManager::Instance();
	return !maps || maps->IsFieldMap() ? PARTMAP::BackGroundArea : PARTMAP::Defs(maps->CurrentPlayerPartMapId());
}

int32_t DropIconItemInfo::AddActiveData(Id<ITEMPARAM> id, int32_t count, Vector3 pos) {
	const int32_t index = SlotForNewDrop();
	OverwriteDropItemInfo(index, {true, id.Key(), pos, count, CurrentPartMap()});
	return index;
}

// The first free slot, or else the last of the oldest.
int32_t DropIconItemInfo::SlotForNewDrop() const {
	int32_t oldest = 0;
	for (int32_t i = 0; i < DROP_LIMIT; i++) {
		if (!_dropItemInfos[i].Active) return i;
		if (_dropItemInfos[i].OldMarkerItr <= _dropItemInfos[oldest].OldMarkerItr) oldest = i;
	}
	return oldest;
}

void DropIconItemInfo::OverwriteDropItemInfo(int32_t index, const DropItemInfo& info) {
	DropItemInfo& slot = _dropItemInfos.at(std::size_t(index));
	slot = info;
	slot.OldMarkerItr = _markerItr++;
	CheckItrOverFlow();
}

// Keeps the stamps small, and their order as it is.
void DropIconItemInfo::CheckItrOverFlow() {
	// The shift comes when the counter reaches 401: the newest stamp goes from 400 to 100 and the
	// counter to 101. Old stamps may turn negative, which is why Carry allows that.
	if (_markerItr <= ITR_LIMIT + DROP_LIMIT) return;
	for (DropItemInfo& drop : _dropItemInfos) {
		if (drop.Active) drop.OldMarkerItr -= ITR_LIMIT;
	}
	_markerItr -= ITR_LIMIT;
}

void DropIconItemInfo::RemoveDropInfo(int32_t index) {
	_dropItemInfos.at(std::size_t(index)) = {};
	if (ActiveCount() == 0) _markerItr = 0;
}

int32_t DropIconItemInfo::ActiveCount() const {
	return int32_t(std::ranges::count(_dropItemInfos, true, &DropItemInfo::Active));
}

// The file has the active slots first.
void DropIconItemInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	std::array<DropItemInfo, DROP_LIMIT> entries;
	if (!fields.IsReading()) std::ranges::copy_if(_dropItemInfos, entries.begin(), &DropItemInfo::Active);
	const int32_t count = fields.Count(DROP_LIMIT, DROP_LIMIT);
	for (int32_t i = 0; i < count; i++) Carry(fields, entries.at(std::size_t(i)));
	if (!fields.IsReading()) return;

	Initialize();
	for (int32_t i = 0; i < count; i++) {
		if (!entries[i].Active) continue;
		// The entries come packed, so an index from before the save may mean another drop after
		// loading: drops in slots 0 and 5 come back in 0 and 1.
		_dropItemInfos[i] = entries[i];
		// Stamps of 4 and 9 make the next one 10.
		_markerItr = Max(_markerItr, entries[i].OldMarkerItr + 1);
	}
}

} // namespace item

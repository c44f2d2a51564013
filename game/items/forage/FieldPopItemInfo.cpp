/*
 * Holds the colonies, one for each table row, and saves and restores their counts. Initialize
 * makes them, Fields writes what was loaded into them, and OnLoadFinished lays out the finds; the
 * order matters, as the layout depends on how many are missing. The lookups hand out pointers to
 * these same colonies, so a change made through one reaches the saved state.
 */
#include "game/items/forage/FieldPopItemInfo.h"

#include "engine/assets/Assets.h"
#include "engine/assets/DataAsset.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"

#include <algorithm>

namespace item {

// The centres of the colonies, by their rows.
class FieldPopItemPositionData : public DataAsset {
public:
	static constexpr const char* KEY = "Assets/field/FieldPopItemPositionData.lua";
	static void Publish(Publisher& fields) { fields.Required("positions", &FieldPopItemPositionData::Positions); }

	std::vector<Vector3> Positions;
};
DATA_ASSET(FieldPopItemPositionData)

namespace {

constexpr int32_t MOST_DAYS = 1'000'000;

// Keeps the order of the rows, and gives an empty list when nothing matches.
template <class Test>
FieldPopItemInfo::Colonies Those(const FieldPopItemInfo::Colonies& colonies, Test test) {
	FieldPopItemInfo::Colonies found;
	std::ranges::copy_if(colonies, std::back_inserter(found), [&](const auto& colony) { return test(*colony); });
	return found;
}

}

void FieldPopItemInfo::Initialize() {
	_colonies.clear();
	for (uint32_t row = 0; row < TableAccessor::FieldPopItemColonyParam()->GetSize(); row++) {
		_colonies.push_back(std::make_shared<FieldPopItemColony>(FIELDPOPITEMCOLONYPARAM::Defs(row)));
	}
}

void FieldPopItemInfo::OnLoadFinished() {
	const auto data = Assets::LoadNow<FieldPopItemPositionData>(FieldPopItemPositionData::KEY);
	// Copied, because the asset is released before the places are used.
	const std::vector<Vector3> positions = data->Positions;
	Assets::Release(data);
	// With fewer places than colonies, the last colonies aren't laid out; surplus places are
	// passed over.
	for (std::size_t i = 0; i < Min(positions.size(), _colonies.size()); i++) _colonies[i]->Inisialize(positions[i]);
}

void FieldPopItemInfo::OnDayFinished() {
	for (const auto& colony : _colonies) colony->OnDayFinished();
}

std::shared_ptr<FieldPopItemColony> FieldPopItemInfo::GetItemColony(Id<FIELDPOPITEMCOLONYPARAM> id) const {
	return id >= 0 && id < std::ssize(_colonies) ? _colonies[std::size_t(id)] : nullptr;
}

FieldPopItemInfo::Colonies FieldPopItemInfo::GetItemColoniesByPartMapId(Id<PARTMAP> pmId) const {
	return Those(_colonies,
				 [&](const FieldPopItemColony& colony) { return colony.Parameter().partMapId == int32_t(pmId); });
}

FieldPopItemInfo::Colonies FieldPopItemInfo::GetItemColoniesByItemId(Id<ITEMPARAM> itemId) const {
	// Goes by the kind that the colony last took over, at loading or at the end of a day.
	return Those(_colonies,
				 [&](const FieldPopItemColony& colony) { return colony.PopItemParam().item_id == int32_t(itemId); });
}

// A colony that the tables no longer have is passed over; one that the file doesn't name is whole.
void FieldPopItemInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	std::vector<FieldPopItemColonyInfo> infos;
	// Gathers what a save writes; after reading, the colonies are set from the same list further
	// down.
	for (const auto& colony : _colonies) infos.push_back(colony->ColonyInfo);
	fields.List(infos, [&](FieldPopItemColonyInfo& info) {
		fields.Int(info.ColonyId);
		fields.Int(info.PickedItemNum, 0);
		fields.Int(info.DayCount, 0, MOST_DAYS);
	});
	if (!fields.IsReading()) return;

	for (const auto& colony : _colonies) colony->ColonyInfo.Reset();
	for (const FieldPopItemColonyInfo& info : infos) {
		const auto colony = GetItemColony(info.ColonyId);
		if (!colony) continue;
		colony->ColonyInfo = info;
		// The table may allow fewer finds than the save has missing: 8 with a popMaxCount of 5
		// become 5, and none is laid out.
		colony->ColonyInfo.PickedItemNum = Min(info.PickedItemNum, colony->Parameter().popMaxCount);
	}
}

} // namespace item

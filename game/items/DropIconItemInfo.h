#pragma once

#include "engine/base/Math.h"
#include "game/core/save/SavedState.h"
#include "game/masterdata/Id.h"

#include <array>

namespace keys::ItemParam {
enum Defs : int32_t;
}
namespace keys::PartMap {
enum Defs : int32_t;
}

namespace item {

// The saved list of the items that lie on the ground. When it is full, a new one replaces the oldest.
// DropIconItemManager shows them, and knows each by the index of its slot.
class DropIconItemInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t DROP_LIMIT = 100;
	static constexpr int32_t ITR_LIMIT = 300;

	struct DropItemInfo {
		bool Active = false;
		keys::ItemParam::Defs ID{};
		Vector3 Position;
		int32_t Count = 0;
		keys::PartMap::Defs DropPartMapID{}; // BackGroundArea: anywhere out of doors
		int32_t OldMarkerItr = -1;           // grows with the time of the drop
	};

	void Initialize();

	// Lays a stack down in the part map that the player is in, and returns its slot.
	int32_t AddActiveData(Id<ITEMPARAM> id, int32_t count, Vector3 pos);
	DropItemInfo GetDropItemInfo(int32_t index) const { return _dropItemInfos.at(std::size_t(index)); }
	// The slot counts as the newest from then on.
	void OverwriteDropItemInfo(int32_t index, const DropItemInfo& info);
	void RemoveDropInfo(int32_t index);
	int32_t ActiveCount() const;

	// What DropPartMapID says of the place where the player is.
	static keys::PartMap::Defs CurrentPartMap();

private:
	void Fields(SaveFields& fields) override;
	int32_t SlotForNewDrop() const;
	void CheckItrOverFlow();

	std::array<DropItemInfo, DROP_LIMIT> _dropItemInfos;
	int32_t _markerItr = 0; // the next value of OldMarkerItr
};

} // namespace item

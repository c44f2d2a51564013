#pragma once

#include "game/core/save/SavedState.h"
#include "game/items/forage/FieldPopItemColony.h"
#include "game/masterdata/Id.h"

#include <memory>

struct PARTMAP;

namespace item {

// The saved state of all colonies of finds, in the order of their rows. Loading writes into the colonies that are
// there.
class FieldPopItemInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;

	using Colonies = std::vector<std::shared_ptr<FieldPopItemColony>>;

	void Initialize();
	// Tells each colony where it is, and lays out its finds.
	void OnLoadFinished();
	void OnDayFinished();

	std::shared_ptr<FieldPopItemColony>
	GetItemColony(Id<FIELDPOPITEMCOLONYPARAM> id) const; // null for an unknown colony
	Colonies GetItemColoniesByPartMapId(Id<PARTMAP> pmId) const;
	// Those in which that item comes up in this season.
	Colonies GetItemColoniesByItemId(Id<ITEMPARAM> itemId) const;

private:
	void Fields(SaveFields& fields) override;

	Colonies _colonies;
};

} // namespace item

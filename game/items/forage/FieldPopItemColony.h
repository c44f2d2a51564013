#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"

#include <vector>

struct FIELDPOPITEMCOLONYPARAM;
struct FIELDPOPITEMPARAM;
namespace keys::FieldPopItemColonyParam {
enum Defs : int32_t;
}
namespace keys::FieldPopItemParam {
enum Defs : int32_t;
}

namespace item {

// The saved state of a colony.
struct FieldPopItemColonyInfo {
	void Reset() {
		PickedItemNum = 0;
		DayCount = 0;
	}

	keys::FieldPopItemColonyParam::Defs ColonyId{};
	int32_t PickedItemNum = 0; // picked items that haven't come back
	int32_t DayCount = 0;      // nights since an item was picked
};

// A spot where shells, mushrooms or shoots come up: the season's kind, at random places around its centre. What is
// picked grows back in the nights that follow. A find is known by its index in the colony.
class FieldPopItemColony {
public:
	explicit FieldPopItemColony(keys::FieldPopItemColonyParam::Defs colonyId);

	const FIELDPOPITEMCOLONYPARAM& Parameter() const;
	const FIELDPOPITEMPARAM& PopItemParam() const; // the row for the present season
	bool IsEnableFlag() const;                     // the story has unlocked the colony

	// After a load and for a new game: lays out the finds that aren't missing, without telling anybody.
	void Inisialize(Vector3 center);
	// Lays them out anew, and tells of each.
	void TryPopAll();
	void Picked(int32_t index);
	void OnDayFinished();

	FieldPopItemColonyInfo ColonyInfo;
	Vector3 CenterPosition;
	std::vector<Vector3> ItemPopPosition; // by index
	std::vector<int32_t> ValidIndexList;  // the finds that lie there now, oldest first

	Notice<int32_t, Vector3> OnItemPoped;
	Notice<int32_t> OnItemPicked;
	Notice<> ResetColony; // raised when all items are to be removed

private:
	bool UpdateItemId();
	void SetupValidPosIdx();
	Vector3 GetNewPopPosition() const;
	bool IsLying(int32_t index) const;
	void ResetColonyEntity();
	void PopCheck();
	int32_t DrawRegrowth();
	void PopItem();
	void PopItemImpl(int32_t index);

	keys::FieldPopItemParam::Defs _curPopItemId{};
	bool _beforeDayPopedZero = false; // the last draw brought nothing, so the next is better
};

} // namespace item

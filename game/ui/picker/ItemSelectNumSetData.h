#pragma once

#include "masterdata/ItemParam.h"

#include <vector>

// How many of each quality of an item somebody wants to give, and how many there are.
class ItemSelectNumSetData {
public:
	ItemSelectNumSetData() = default;
	explicit ItemSelectNumSetData(ITEMPARAM::Defs itemId);
	virtual ~ItemSelectNumSetData() = default;

	ITEMPARAM::Defs BaseItemId = ITEMPARAM::None; // the item in normal quality
	ITEMPARAM::Defs ItemId = ITEMPARAM::None;     // The item that the record was made for.
	bool IsGet = false;                           // the player has had the item before
	// By quality; None where the item has no such quality.
	std::vector<ITEMPARAM::Defs> ItemIds;
	std::vector<int> UseItemNum;
	std::vector<int> HaveItemNum;

	int GetTotalUse() const;
	int GetTotalQualityPoint() const; // a point for each star of each one
	virtual void CopyTo(ItemSelectNumSetData& to) const;

protected:
	virtual void SetItemIDImpl(ITEMPARAM::Defs itemId);
	virtual void PrivateSetterImpl(ITEMPARAM::Defs id, int num);
};

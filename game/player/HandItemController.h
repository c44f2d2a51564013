#pragma once

#include "masterdata/ItemParam.h"

namespace chara {

class Player;

// Looks after an item that the player has taken from the bag into the hands. Meanwhile the HUD's buttons make
// way for one that puts it back; a journey or an event that has no use for the item puts it back too.
class HandItemController {
public:
	explicit HandItemController(Player& owner) : _owner(owner) {}

	// Nothing happens unless the hands are empty and idle.
	void SetHandItem(ITEMPARAM::Defs itemId);
	bool IsKeeping() const { return _isKeeping; }
	void SetEnableCancelButton();

	// Puts the item back, unless an event runs.
	void OnPressButton();
	void OnZero() { OnPressButton(); }
	// The first only empties the hands, the second only restores the HUD.
	void RemoveItem();
	void OnEndKeepItem();

	void OnUpdate();
	void OnFinishedFastTravel();
	void OnEventStart();

private:
	bool IsUsedBy(int32_t event) const;

	Player& _owner;
	bool _isKeeping = false;
};

}

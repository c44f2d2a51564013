#pragma once

#include <cstdint>

namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace chara {

class Player;

// Manages an item that the player has taken from the bag into the hands. Meanwhile, the HUD only shows a button
// that puts it back. A travel, or an event that doesn't use the item, also puts it back.
class HandItemController {
public:
	explicit HandItemController(Player& owner) : _owner(owner) {}

	// Does nothing unless the hands are empty and idle.
	void SetHandItem(keys::ItemParam::Defs itemId);
	bool IsKeeping() const { return _isKeeping; }
	void SetEnableCancelButton();

	// Puts the item back, unless an event is running.
	void OnPressButton();
	void OnZero() { OnPressButton(); }
	// RemoveItem only empties the hands, the next only restores the HUD.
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

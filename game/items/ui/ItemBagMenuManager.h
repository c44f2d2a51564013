#pragma once

#include "game/core/update/SingletonBehaviour.h"

// The menu of the player's bag.
// Stand-in: it can't be opened.
class ItemBagMenuManager : public SingletonBehaviour<ItemBagMenuManager> {
public:
	enum class ItemBagType { Normal, Evaluation, Change, Increase, Expansion };

	void Open(ItemBagType type) {}
	void OpenFromButton() {}
	bool IsClosed() const { return true; }

	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

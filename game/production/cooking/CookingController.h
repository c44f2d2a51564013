#pragma once

#include "game/items/ItemIds.h"
#include "game/production/ui/MachineMenu.h"
#include "game/ui/dialog/DialogButton.h"

namespace cooking {

class CookingRecipiController;
class CookingSpaceMenu;

// The kitchen's menu: the stoves, and for an empty one the recipes. A busy one can be cancelled. When dishes are done,
// opening it only hands them out. Its script waits until it has destroyed itself.
class CookingController : public production::MachineMenu {
public:
	// The rules of a batch, by the number of its space. They are in CookingSpaces.cpp.
	static int32_t SpaceCount(); // number of spaces in the player's kitchen
	static bool AnySpace(bool (*holds)(int32_t));
	static bool IsCookingSpace(int32_t idx);
	static bool IsExistCooked(int32_t spaceId);
	static bool IsAllCooked(int32_t spaceId);
	static item::ItemId DishIn(int32_t spaceId);
	static bool ObtainCookedFood(int32_t spaceId); // false when no dish was done
	// A cancel returns the ingredients of the dishes not yet begun. It leaves the space as it is.
	static bool IsObtainCancelItem(int32_t spaceId); // whether the bag has room for the returned ingredients
	static void CancelCookingWithObtainItem(int32_t spaceId);

	static item::ItemId GetItemIdByQuality(item::ItemId itemId, int32_t quality);
	static int32_t GetCookingLevel(item::ItemId id); // 0 to 4, by how often the dish has been cooked

	void Initialize();
	void Open();
	static void Publish(Publisher& menu);

private:
	static bool CollectDishes();
	void OnSpaceChosen(int32_t space);
	void OnSpacesClosed();
	void OnCheckDialogFinish(DialogButton button);

	Ref<CookingSpaceMenu> _spaceWindow;
	Ref<CookingRecipiController> _recipiController;
};

}

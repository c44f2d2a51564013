#pragma once

#include "engine/world/SceneObject.h"
#include "game/items/shop/ShopItemBriefControl.h"
#include "game/ui/widget/UIButtonBase.h"

class ItemBagQualityStarView;

namespace production {

// One ingredient of a recipe: what it is, how many are at hand and how many it takes.
class IngredientSlot : public UIButtonBase {
public:
	struct View {
		item::ItemId item = item::NO_ITEM; // none: the slot is empty
		int32_t held = 0;
		int32_t needed = 0;
		bool canChange = false;
		bool hasOther = false; // The player has something that could take its place.
	};

	void SetUp(const View& view);
	bool CanChange() const { return _canChange; }
	bool IsEmpty() const { return _noneObj->IsActiveSelf(); }
	static void Publish(Publisher& slot);

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _num;
	Ref<ItemBagQualityStarView> _quality;
	Ref<Image> _changeIcon;
	Ref<SceneObject> _shortPlate;
	Ref<SceneObject> _noneObj;
	bool _canChange = false;
};

// The panel beside a list of recipes: the product, its ingredients, how many to make, how long that takes, and the
// button that starts it. The pad goes down from the ingredients to the number, and on to the button.
class RecipeBriefControl : public shop::ShopItemBriefControl {
public:
	Delegate<void(int32_t)> OnClickRequestItem; // The player wants something else in that slot.

	void Initialize();
	void UserInputs();
	void ChangeGamepadState(shop::GamepadState state);
	void SetActiveTouch(bool active);
	static void Publish(Publisher& panel);

protected:
	void ShowProduct(item::ItemId product, int32_t minutesEach);
	// The picker stands at `num`, and goes from `min` to GetMaxNum in such steps.
	void ResetNumber(int32_t num, int32_t min, int32_t step);
	void ShowOrder(int32_t num, bool canStart);
	void SetCurrentIngredientIdx(int32_t idx) { _currentSlot = idx; }

	std::vector<Ref<IngredientSlot>> _ingredientItems;

private:
	void SlotInputs();
	void DecideSlot(int32_t slot);

	Ref<MeshTextEx> _time; // time for one product
	int32_t _baseTime = 0;
	int32_t _currentSlot = 0;
};

}

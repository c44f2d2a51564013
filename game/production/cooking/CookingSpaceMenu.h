#pragma once

#include "game/production/ui/MachineWindow.h"
#include "game/ui/widget/UIButtonBase.h"

class ItemBagQualityStarView;
class MeshTextEx;
class RectTransform;

namespace cooking {

// A stove in the menu: an empty plate, or the batch that cooks there.
class CookingSpaceItem : public UIButtonBase {
public:
	void Initialize(int32_t idx);
	static void Publish(Publisher& space);

private:
	Ref<SceneObject> _emptyPlate;
	Ref<SceneObject> _cookingPlate;
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _num;
	Ref<MeshTextEx> _time;
	Ref<Image> _itemIcon;
	Ref<ItemBagQualityStarView> _starIcon;
};

// As many of them as the player's kitchen has.
class CookingSpaceMenu : public production::ButtonMenu {
public:
	void UpdateCookSpace();
	static void Publish(Publisher& menu);

private:
	void Fill() override;

	Ref<RectTransform> _card;
	std::vector<float> _heights; // of the card, for one space, two and so on
};

}

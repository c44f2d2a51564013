#pragma once

#include "engine/world/Component.h"

#include <vector>

class BTweenGroup;
class Image;
class ItemBagQualityStarView;
class ItemSelectNumSetData;
class MeshTextEx;
namespace ui {
class DeliveryUIQualityUnitNumView;
}

// A row of what somebody asks for: the item, and how many of each quality are chosen.
class NumSelectUIRequestItemBase : public Component {
public:
	// Without an item, the other object shows in its place.
	virtual void SetUp(const ItemSelectNumSetData& setData, Ref<SceneObject> disableObject);
	void SetCheck(bool isEnable);
	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _question; // Shown while the player hasn't found the item.
	Ref<Image> _icon;
	Ref<Image> _area;
	Ref<ItemBagQualityStarView> _starView;
	Ref<BTweenGroup> _BTweenGroup;
	std::vector<Ref<ui::DeliveryUIQualityUnitNumView>> _deliveryUIQualitieNums;
	bool _isCheckEnable = false;
};

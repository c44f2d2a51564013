#pragma once

#include "engine/world/Component.h"
#include "game/items/ItemIds.h"
#include "game/ui/CharacterView.h"

#include <vector>

class Image;
class ItemUIAreaSeasonView;
class ItemUIDaysView;
class MeshTextEx;
class QualityStarViewBase;

// Shows the hearts that an item restores when it is eaten.
class ItemBagItemHeartView : public Component {
public:
	static constexpr int32_t FullHeartHP = 100;

	void UpdateView(int32_t value); // the last heart is filled in steps of a tenth
	void AllHide() { UpdateView(0); }
	static void Publish(Publisher& view);

private:
	std::vector<Ref<Image>> _hearts; // the filling of each, below its outline
};

// Everything about one item: its model to turn, its name, stars and description, and what it is good for.
class ItemBagItemDetail : public Component {
public:
	void Init();
	void ViewItemDetail(item::ItemId itemId); // no item clears the panel
	void ViewRecipe(item::ItemId itemId);     // the recipe for it
	void ViewOther(std::string_view name, std::string_view description, Id<MODELVIEWERPARAM> model); // an animal
	void ResetView() { ViewItemDetail(item::NO_ITEM); }
	void UserInputs(); // the right stick turns the model

	// A window that the player opens tells what it brings.
	void ToggleDetail() {
		if (IsShowDetail())
			HideDetail();
		else
			ShowDetail();
	}
	void ShowDetail();
	void HideDetail();
	bool IsShowDetail() const;

	static void Publish(Publisher& detail);

private:
	void ShowGrowing(item::ItemId itemId);

	Ref<MeshTextEx> _itemName;
	Ref<MeshTextEx> _itemDetail;
	Ref<MeshTextEx> _itemDeliverPrice;
	Ref<MeshTextEx> _itemSellPrice;
	Ref<ItemUIAreaSeasonView> _areaSeasonView;
	Ref<ItemUIDaysView> _daysView;
	Ref<ItemBagItemHeartView> _heartViewer;
	Ref<QualityStarViewBase> _qualityStarView;
	Ref<SceneObject> _detailWindow;
	std::vector<Ref<SceneObject>> _emptyDisableObj; // hidden without an item
	Ref<SceneObject> _emptyMark;
	CharacterView _modelView;
	item::ItemId _itemId = item::NO_ITEM;
	bool _isInitialized = false;
};

#pragma once

#include "game/ui/menu/CategoryPage.h"
#include "game/ui/widget/UIButtons.h"

#include <vector>

namespace ui {

class AssetsCategoryControllerBase;
class AssetsProfileController;

// A tab of the records.
class AssetsMenuCategoryItem : public UITabButtonBase {
public:
	enum class ItemId { Profile, Crop, Tournament, Achievement };

	ItemId GetItemId() const { return _item; }

	static void Publish(Publisher& tab);

private:
	ItemId _item = ItemId::Profile;
};

// The main menu's page of records: the player's life on the farm in numbers, a tab for each subject.
class AssetsMenuManager : public CategoryPage<AssetsMenuManager>, public ICategoryButtonListListener {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_010;

	bool IsExistAssetsMenuNewContent() const { return false; } // The records never ask to be read.

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	void OnCreate() override;
	void OnDestroy() override;
	static void Publish(Publisher& page);

private:
	using ItemId = AssetsMenuCategoryItem::ItemId;

	void Build() override;
	TIPSDIALOGPARAM::Defs Tip() const override { return TIPS_PARAM; }
	void OnOpen() override;
	void OnSelecting() override;
	void UserInputs() override;
	void ListInputs() override;
	void UpdateLists() override;
	void OnClose() override;
	void Release() override;
	void SetActiveTouch(bool active) override;
	void ChangeDeviceUI(Device device) override;

	void OfferAchievements();
	AssetsCategoryControllerBase& Shown() const { return *_categoryController.at(std::size_t(_category)); }

	std::vector<Ref<AssetsMenuCategoryItem>> _categoryButtons;          // By ItemId.
	std::vector<Ref<AssetsCategoryControllerBase>> _categoryController; // Likewise.
	Ref<AssetsProfileController> _profile;
	Ref<SceneObject> _padCursor;

	ItemId _category = ItemId::Profile;
	bool _offersAchievements = false; // Their tab is hidden until the game service is asked for its list.
};

}

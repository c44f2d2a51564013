/*
 * Runs the records page: a row of tabs with one category open at a time. _category names the open
 * one, and Shown gives the controller to which touch, focus and list input are passed. Build opens
 * the profile, Changed closes one category before it opens the next, and Release closes the one
 * that is left.
 */
#include "game/ui/menu/records/AssetsMenuManager.h"

#include "engine/base/Log.h"
#include "engine/world/Publish.h"
#include "game/core/platform/GameService.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/menu/records/AssetsCategoryControllers.h"
#include "masterdata/OperateGuideGroup.h"

namespace ui {

COMPONENT(AssetsMenuCategoryItem)
void AssetsMenuCategoryItem::Publish(Publisher& tab) {
	UITabButtonBase::Publish(tab);
	tab.Required("item", &AssetsMenuCategoryItem::_item);
}

COMPONENT(AssetsMenuManager)
void AssetsMenuManager::Publish(Publisher& page) {
	page.Required("tabs", &AssetsMenuManager::_categoryButtons);
	page.Required("categories", &AssetsMenuManager::_categoryController);
	page.Required("profile", &AssetsMenuManager::_profile);
	page.Required("tabCursor", &AssetsMenuManager::_padCursor);
}

void AssetsMenuManager::OnCreate() {
	CategoryPage<AssetsMenuManager>::OnCreate();
	LocalProfile::ShowListNotice().Subscribe({this, &AssetsMenuManager::OfferAchievements});
}

void AssetsMenuManager::OnDestroy() {
	LocalProfile::ShowListNotice().Unsubscribe({this, &AssetsMenuManager::OfferAchievements});
}

void AssetsMenuManager::OfferAchievements() {
	// Just raises the flag: the tabs are chosen in Build, so a page already built gains the
	// achievements tab at its next Build.
	_offersAchievements = true;
	Log::Info("the main menu's records list the achievements now");
}

// The life of the page

void AssetsMenuManager::Build() {
	std::vector<Ref<AssetsMenuCategoryItem>> offered;
	for (const auto& tab : _categoryButtons) {
		const bool isOffered = _offersAchievements || tab->GetItemId() != ItemId::Achievement;
		tab->Host().SetActive(isOffered);
		if (isOffered) offered.push_back(tab);
	}
	_category = ItemId::Profile;
	SetUpCategories(offered, _padCursor, this, int(_category));
	Shown().Open();
}

void AssetsMenuManager::OnOpen() {
	AnyCategoryPage::OnOpen();
	MainMenuManager::Instance()->AssetsTabUpdate();
}

void AssetsMenuManager::OnSelecting() {
	// Categories not named below keep the plain guide for closing.
	OPERATEGUIDEGROUP::Defs guide = OPERATEGUIDEGROUP::MainMenu_Close_Only;
	if (_category == ItemId::Profile) guide = OPERATEGUIDEGROUP::MainMenu_Note;
	if (_category == ItemId::Crop) guide = OPERATEGUIDEGROUP::MainMenu_Scroll;
	ChangeGuide(guide);
}

void AssetsMenuManager::UpdateLists() { _categoryButtonList.OnUpdate(); }

void AssetsMenuManager::OnClose() { _profile->StopModelView(); }

void AssetsMenuManager::Release() {
	_categoryButtonList.Release();
	// Close hides a category's object, so one that is still active has yet to be closed.
	if (Shown().Host().IsActiveSelf()) Shown().Close();
}

void AssetsMenuManager::SetActiveTouch(bool active) {
	_categoryButtonList.SetActiveTouch(active);
	Shown().SetActiveTouch(active);
}

// The tabs

void AssetsMenuManager::Changed(CategoryButtonList& list) {
	const ItemId chosen = _categoryButtons.at(std::size_t(list.GetCurrentIdx()))->GetItemId();
	if (chosen == _category) return;
	// The old category has to close before _category changes, since Shown goes by it. The return
	// above keeps a repeated choice from closing and refilling the same category.
	Shown().Close();
	_category = chosen;
	Shown().Open();
	// The guide depends on the category, so it is chosen again here.
	OnSelecting();
	MoveCursorTo(GamepadState::Category);
}

void AssetsMenuManager::Decided(CategoryButtonList&) {
	if (UIUtil::IsOnGamepad() && Shown().IsEnableUserInputs()) MoveCursorTo(GamepadState::List);
}

// The gamepad

void AssetsMenuManager::UserInputs() {
	// The profile never takes the pad from the tabs, as its IsEnableUserInputs stays false, so its
	// figure gets the input here and not through ListInputs.
	if (_category == ItemId::Profile) ModelViewerManager::Instance()->UserInputs();
	AnyCategoryPage::UserInputs();
}

void AssetsMenuManager::ListInputs() { Shown().UserInputs(); }

void AssetsMenuManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	Shown().SetFocused(IsPadInList(device));
}

}

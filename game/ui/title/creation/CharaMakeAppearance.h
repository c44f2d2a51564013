#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/title/creation/CharaMakePage.h"
#include "game/ui/title/home/DressUpInfo.h"
#include "game/ui/widget/UIButtonBase.h"

#include <array>
#include <vector>

class Image;
class MeshTextEx;
class RectTransform;
class SceneObject;

// One choice in a grid, with a tick while it is the chosen one.
class CM_AppearanceItem : public UIButtonBase {
public:
	void SetIcon(Id<UIASSETPATH> icon);
	void SetCheck(bool isChosen) { _check->SetActive(isChosen); }

	static void Publish(Publisher& item);

private:
	Ref<Image> _icon;
	Ref<SceneObject> _check;
};

// Lets the player choose a look. The cursor tries a choice on; deciding keeps it. For a new game the page walks
// through skin, hair and eyes; at the dresser, tabs offer hair and clothes.
class CharaMakeAppearance : public CharaMakePage,
							public ICategoryButtonListListener,
							public IScrollButtonListListener<CM_AppearanceItem> {
public:
	enum class Category { SkinType, HairType, EyeType, FashionType };
	using DressUpInfo = ::DressUpInfo;

	void Initialize(bool isDressUp, Ref<UIButtonBase> closeButton);
	// For a new game the page finishes after each category. This turns it to the next one, or back to the one
	// before after a cancel; false when there is none.
	bool TurnCategory();

	using List = ScrollButtonList<CM_AppearanceItem>;
	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	void Decided(List& list) override;
	void Changed(List& list) override;
	void OnExceedRightmost(List& list, int currentRow) override;
	using ICategoryButtonListListener::OnExceedBottomMost;
	bool OnExceedBottomMost(List& list) override;
	bool OnExceedTopmost(List& list) override { return false; }

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void UpdateLists() override { _scrollList.OnUpdate(); }
	void UserInputsOfList() override;
	void LeaveButton(CursorType button) override;
	void ShowListCursors(bool isPad) override;
	void OnCancel() override;
	bool CanReachCloseButton() const override { return !_isDressUp; }
	void Submit() override;
	void CancelTask() override;

	void CategoryChange();
	void AddScrollButton();
	void ShowChecks();
	void Preview();
	void Wear(const DressUpInfo& look);
	void UpdateDetail();

	std::array<Ref<UIButtonBase>, 2> _categoryButtons; // Hair and clothes.
	Ref<SceneObject> _subTabRoot;
	Ref<SceneObject> _categoryPadCursor;
	Ref<MeshTextEx> _listTitle;
	Ref<CM_AppearanceItem> _scrollItem; // The template of the choices.
	Ref<RectTransform> _scrollParent;
	Ref<SceneObject> _scrollCursor;
	Ref<SceneObject> _detailRoot; // parent of the description of clothes
	Ref<MeshTextEx> _name;
	Ref<MeshTextEx> _desc;
	std::vector<Ref<SceneObject>> _effectIcon;

	CategoryButtonList _categoryList;
	List _scrollList;
	Category _category = Category::SkinType;
	DressUpInfo _currentDressUpInfo; // the last confirmed look
	DressUpInfo _beforeDressUpInfo;  // the look when the page was opened
	bool _isDressUp = false;
};

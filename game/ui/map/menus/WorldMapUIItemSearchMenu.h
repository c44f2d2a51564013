#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/map/WorldMapInfo.h"
#include "game/ui/map/WorldMapManagerStates.h"

#include <optional>

class MeshTextEx;
class UITabButtonBase;

// Shows something that can be searched for: in the list with a check mark once it is picked, or in one of the
// slots, which may also be empty.
class WorldMapUIItemSearchMenuButton : public UIButtonBase {
public:
	using Target = std::optional<WorldMapInfo::SubmitElement>;

	void Show(const Target& target);
	const Target& GetTarget() const { return _target; }
	bool IsSubmit() const; // whether the player searches for the item
	std::string GetText() const;

	static void Publish(Publisher& button);

private:
	Ref<Image> _onImage;
	Ref<SceneObject> _checkMark;
	Target _target;
};

// Lets the player pick up to sixteen crops, finds, animals and fish for the map to mark. It has tabs, the list of a
// tab's targets, and a panel of slots that shows what is picked, which is saved. Dellby's map has none attached.
class WorldMapUIItemSearchMenu : public Component,
								 public ICategoryButtonListListener,
								 public IScrollButtonListListener<WorldMapUIItemSearchMenuButton> {
public:
	using Category = WorldMapInfo::Category;
	using ItemOrAnimal = WorldMapInfo::ItemOrAnimal;
	using SubmitElement = WorldMapInfo::SubmitElement;
	using List = ScrollButtonList<WorldMapUIItemSearchMenuButton>;
	// In `item` the list has the cursor, in `selected` the panel.
	enum class State { close, starting, item, selected, dialog, closing };

	void Initialize(WorldMapManager& manager);
	void OnLoadFinished(); // marks the saved searches on the map

	void Open();
	void ExternalUpdate();
	void StartClose();
	void Close();
	bool IsOperatableState() const { return _state == State::item || _state == State::selected; }
	void ResetAllSubmits(); // asks before

	void Decided(CategoryButtonList&) override {}
	void Changed(CategoryButtonList& tabs) override;
	void Decided(List& list) override;
	void Changed(List& list) override;
	void OnExceedLeftmost(List& list, int currentRow) override;
	void OnExceedRightmost(List& list, int currentRow) override;

	static void Publish(Publisher& menu);

private:
	void UserInputs();
	void ChangeState(State state);
	void AddButtons();
	void AddSubmitItem(SubmitElement target);
	void RemoveSubmitItem(SubmitElement target);
	void ShowPicks();
	void UpdateDetail();
	void ShowOnMap(const SubmitElement& target);

	std::vector<Ref<UITabButtonBase>> _categoryButtons; // in the order of Category
	Ref<SceneObject> _buttonTemplate, _scrollCursor, _selectedCursor;
	Ref<RectTransform> _scrollButtonParent, _selectedItemParent;
	Ref<BTweenGroup> _uiBTweenGroup;
	Ref<CategoryStickGuide> _categoryStickGuide;
	Ref<SceneObject> _arrowRight, _arrowLeft; // lead from the list to the panel, and back
	Ref<WorldMapUIItemSearchMenuButton> _detailIcon;
	Ref<MeshTextEx> _detailText;

	Ref<WorldMapManager> _manager;
	Ref<InputAction> _lTriggerAction, _rTriggerAction;
	CategoryButtonList _categoryButtonList;
	List _itemScrollButtonList, _selectedButtonList;
	State _state = State::close;
	bool _isChangedCategory = false; // The menu rests for a frame, in which the new buttons find their places.
};

// The state of the map in which that menu is open.
class WorldMapManagerItemSearchState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::ItemSearch;
	WorldMapManagerItemSearchState(WorldMapManager& manager, WorldMapUIItemSearchMenu& menu)
		: WorldMapManagerStateBase(INDEX, manager), _itemSearchMenu(&menu) {}

	void Prepare(Machine& owner) override;
	void Update(Machine&) override { _itemSearchMenu->ExternalUpdate(); }
	void OnPressB() override;
	void OnPressY() override { OnPressB(); }
	void OnPressX() override;

private:
	Ref<WorldMapUIItemSearchMenu> _itemSearchMenu;
};

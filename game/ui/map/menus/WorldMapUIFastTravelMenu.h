#pragma once

#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/map/WorldMapManagerStates.h"

class MeshTextEx;
struct FASTTRAVEL;

class WorldMapUIFastTravelMenuButton : public UIButtonBase {
public:
	void Initialize(Ref<WorldMapFastTravelIcon> icon);
	Ref<WorldMapFastTravelIcon> Icon() const { return _icon; }

	static void Publish(Publisher& row);

private:
	Ref<MeshTextEx> _text;
	Ref<Image> _image;
	Ref<WorldMapFastTravelIcon> _icon;
};

// A list of the points of fast travel, over the map. The map follows the list's cursor, and a choice is asked about
// before the player travels. Dellby's five lanterns need no list, so its map has none attached.
class WorldMapUIFastTravelMenu : public Component, public IScrollButtonListListener<WorldMapUIFastTravelMenuButton> {
public:
	enum class State { close, starting, list, closing };
	using List = ScrollButtonList<WorldMapUIFastTravelMenuButton>;

	void Initialize(WorldMapManager& manager);
	void SetIcons(std::vector<Ref<WorldMapFastTravelIcon>> icons) { _ftIconList = std::move(icons); }
	bool IsContainsIcon(Id<FASTTRAVEL> defs) const;

	void Open();
	void ExternalUpdate(bool activeInput);
	void StartClose();
	void Close();
	bool Opened() const { return _state != State::close; }

	void Decided(List& list) override;
	void Changed(List& list) override;

	static void Publish(Publisher& menu);

private:
	Ref<SceneObject> _menuItemTemplate, _cursor;
	Ref<RectTransform> _itemRoot;
	Ref<BTweenGroup> _BTweenGroup;

	Ref<WorldMapManager> _manager;
	State _state = State::close;
	List _scrollButtonList;
	std::vector<Ref<WorldMapFastTravelIcon>> _ftIconList; // only the unlocked ones have a row
};

// The state of the map in which that list is open.
class WorldMapManagerFtListState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::FastTravelList;
	WorldMapManagerFtListState(WorldMapManager& manager, WorldMapUIFastTravelMenu& menu)
		: WorldMapManagerStateBase(INDEX, manager), _ftMenu(&menu) {}

	void Prepare(Machine& owner) override;
	void Update(Machine&) override { _ftMenu->ExternalUpdate(!_manager.IsProccessAsyncMove()); }
	void OnPressB() override;
	void OnPressX() override { OnPressB(); }

private:
	Ref<WorldMapUIFastTravelMenu> _ftMenu;
};

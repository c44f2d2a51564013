#pragma once

#include "game/services/input/InputSystemManager.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"
#include "game/ui/picker/NumSelectUI.h"

// A market stall, to try lists, tabs and the number picker by finger, mouse, gamepad or keyboard. It also
// shows how a screen leads the gamepad from one to the other:
//
//	./play --scene Assets/Scenes/samples/ListSample.lua
class ListSample : public Component,
				   public ICategoryButtonListListener,
				   public IScrollButtonListListener<UIButtonBase>,
				   public INumSelectListener {
public:
	void OnStart() override;
	void OnUpdate() override;

	void Changed(CategoryButtonList& tabs) override;
	void Decided(CategoryButtonList& tabs) override {}

	void Changed(ScrollButtonList<UIButtonBase>& list) override;
	void Decided(ScrollButtonList<UIButtonBase>& list) override;
	void OnExceedLeftmost(ScrollButtonList<UIButtonBase>& list, int currentRow) override;
	void OnExceedRightmost(ScrollButtonList<UIButtonBase>& list, int currentRow) override;

	void OnNumChanged(int num) override {}
	int GetMaxNum() override { return 99; }

	static void Publish(Publisher& sample);

private:
	enum class Place { Goods, Bag, Number };
	using List = ScrollButtonList<UIButtonBase>;

	void SetUp(List& list, const char* name, int table);
	void Fill(int tab);
	void Take(int count); // of the chosen goods, into the bag
	void Go(Place place);
	void OnDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);

	std::vector<Ref<UIButtonBase>> _tabButtons;
	Ref<SceneObject> _tabCursor;
	Ref<NumSelectUIWithCost> _picker;
	Ref<UIButtonBase> _take;
	CategoryButtonList _tabs;
	List _goods;
	List _bag;
	Place _place = Place::Goods;
};

/*
 * Runs a stall with two lists, tabs and a number picker, and leads the gamepad between them.
 * _place says which part reads the input; it changes through Go, which also moves the cursor.
 * Deciding on goods leads to the picker, whose Submit puts a copy into the bag and returns to the
 * goods, while running over the edge between the lists crosses from one to the other.
 */
#include "game/debug/samples/ListSample.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/debug/samples/KitSample.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/ScrollButtonListParam.h"

#include <string>

COMPONENT(ListSample)
void ListSample::Publish(Publisher& sample) {
	sample.Required("tabs", &ListSample::_tabButtons);
	sample.Required("tabCursor", &ListSample::_tabCursor);
	sample.Required("picker", &ListSample::_picker);
	sample.Required("take", &ListSample::_take);
}

void ListSample::OnStart() {
	// Comes first, as the next line already needs the input manager.
	KitSample::MakeManagers();
	InputSystemManager::Instance()->OnChangedControlDevice().Subscribe({this, &ListSample::OnDevice});

	_tabs.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::Shoulder,
					 CategoryButtonList::DecideType::Navigation, _tabCursor);
	_tabs.SetListener(this);
	for (const Ref<UIButtonBase>& tab : _tabButtons) {
		tab->Init();
		_tabs.Add(tab);
	}
	_tabs.SetCurrentIdx(0, true, true);

	// The order matters from here on: Fill needs the list and, through Changed, the picker, and
	// Take copies the row that Fill has made current. The bag thus starts with one cell.
	SetUp(_goods, "Goods", SCROLLBUTTONLISTPARAM::ShopBuyList);
	SetUp(_bag, "Bag", SCROLLBUTTONLISTPARAM::BagItemList);
	_picker->Initialize(this, 1);
	_take->Init([this](int) { Take(_picker->CurrentNum()); });
	Fill(0);
	Take(3);
	Go(Place::Goods);
}

// Both lists are built alike in the scene: "Content", "Cursor", "View" and "Bar" must exist under
// the named object, since none is checked.
void ListSample::SetUp(List& list, const char* name, int table) {
	const Ref<SceneObject> object = Host().Find(name);
	list.Initialize(object->Find("Content")->Get<RectTransform>(), object->Find("Cursor"), table);
	list.SetListener(this);
	list.SetDragArea(object->Find("View")->Get<InputTouchTarget>());
	list.SetScrollBar(object->Find("Bar")->Get<ScrollBar>());
}

void ListSample::Fill(int tab) {
	_goods.RemoveButtonAll(true);
	const Ref<SceneObject> templates = Host().Find("Goods")->Find("Templates");
	for (int i = 0; i < 30; i++) {
		// Each tab mixes the same templates differently. With 3 templates, tab 0 gives 0, 1, 2 and
		// tab 1 gives 1, 0, 2, over and over. There must be at least one template.
		const SceneObject& kind = templates->Child((i * (tab + 1) + tab) % templates->ChildCount());
		const Ref<UIButtonBase> row = kind.Copy(templates->Parent())->Get<UIButtonBase>();
		row->Init();
		// Hits rows 7, 16 and 25.
		if (i % 9 == 7) row->Disable(); // sold out
		_goods.AddButton(row, false);
	}
	_goods.SetCurrent(0);
	_goods.ResetScrollPos();
	// Called by hand so that the picker takes the price of the new first row; the row has to be
	// current by then.
	Changed(_goods);
}

void ListSample::Take(int count) {
	const Ref<SceneObject> templates = Host().Find("Bag")->Find("Templates");
	// Goods and bag templates are paired by name, so each kind of goods needs a namesake in the
	// bag, and a copied row must still bear its template's name.
	const Ref<SceneObject> cell = templates->Find(_goods.GetCurrent()->Host().Name())->Copy(templates->Parent());
	cell->Find("Number")->Get<Label>()->SetText(std::to_string(count));
	cell->Get<UIButtonBase>()->Init();
	_bag.AddButton(cell->Get<UIButtonBase>(), false);
	// The new cell is the last one; it becomes current before the list scrolls.
	_bag.SetCurrent(_bag.GetButtonListCount() - 1);
	_bag.ScrollPosAnimWithOffset(0);
	UIUtil::PlaySeUISubmit();
	Go(Place::Goods);
}

void ListSample::Go(Place place) {
	_place = place;
	// Runs the device handler with the present device, so that the cursors follow the new place.
	// The gamepad type isn't used there.
	OnDevice(InputSystemManager::Instance()->CurrentDevice(), {});
}

void ListSample::OnDevice(InputSystemManager::Device device, InputSystemManager::GamepadType) {
	// Everything but touch counts as a pad here, the keyboard too. At most one of the three
	// cursors is on, and with touch none.
	const bool isPad = device != InputSystemManager::Device::Touch;
	_goods.SetActiveCursor(isPad && _place == Place::Goods);
	_bag.SetActiveCursor(isPad && _place == Place::Bag);
	_picker->SetActiveCursor(isPad && _place == Place::Number);
}

void ListSample::OnUpdate() {
	// These run even behind the loading screen; only the reading of input stops there.
	_tabs.OnUpdate();
	_goods.OnUpdate();
	_bag.OnUpdate();
	if (AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return;
	// The place is read once per frame. When the goods' input leads to the picker, the picker's
	// branch first runs in the next frame, so the same press doesn't also take the goods.
	switch (_place) {
	case Place::Goods:
		if (UIUtil::IsPressedCancelAction()) KitSample::Travel("Assets/Scenes/samples/KitSample.lua").Forget();
		_tabs.UserInputs();
		_goods.UserInputs();
		break;
	case Place::Bag:
		_bag.UserInputs();
		break;
	case Place::Number:
		if (UIUtil::IsPressedSubmitAction()) {
			Take(_picker->CurrentNum());
		} else if (UIUtil::IsPressedCancelAction()) {
			UIUtil::PlaySeUICancel();
			Go(Place::Goods);
		} else {
			_picker->UserInputs();
		}
		break;
	}
}

void ListSample::Changed(CategoryButtonList& tabs) {
	UIUtil::PlaySeUICursorMove();
	Fill(tabs.GetCurrentIdx());
}

void ListSample::Changed(List& list) {
	UIUtil::PlaySeUICursorMove();
	if (&list != &_goods) return;
	// The price is read back from the row's own text, which must begin with a number, or stoi
	// throws. A new choice also sets the count back to 1.
	_picker->SetCost(std::stoi(list.GetCurrent()->Host().Find("Value")->Get<Label>()->GetText()));
	_picker->ResetCurrentNum();
	_picker->SetCurrentNum(1);
}

void ListSample::Decided(List& list) {
	// Sold-out rows can be current but don't lead to the picker, and deciding in the bag does
	// nothing.
	if (&list == &_goods && list.GetCurrent()->IsEnabled()) Go(Place::Number);
}

// Only the bag has a neighbour on its left. The row number is carried over, and Changed is called
// so that the picker gets the price of the row arrived at.
void ListSample::OnExceedLeftmost(List& list, int currentRow) {
	if (&list != &_bag) return;
	_goods.SetCurrentRow(currentRow, false);
	Changed(_goods);
	Go(Place::Goods);
}

void ListSample::OnExceedRightmost(List& list, int currentRow) {
	if (&list != &_goods) return;
	_bag.SetCurrentRow(currentRow, true);
	// For the bag this only plays the cursor sound.
	Changed(_bag);
	Go(Place::Bag);
}

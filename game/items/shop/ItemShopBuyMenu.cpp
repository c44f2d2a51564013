/*
 * Runs the buying side of a shop, with category tabs, a list of goods and a detail panel. Open
 * makes a holder for each good; FillList then picks those of the current tab, and their looks are
 * made later by a routine. _padState tells which part the gamepad controls, and UserInputs passes
 * input on accordingly. A purchase starts in OnClickBuyButton: animals go through a name dialog,
 * other goods are bought at once, and both ways lead to BackToList, which refreshes money, rows
 * and detail.
 */
#include "game/items/shop/ItemShopBuyMenu.h"

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/ItemKindParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"

namespace shop {

namespace {

using farm::AnimalHouseInfo;

constexpr auto RECIPE_TIP = TIPSDIALOGPARAM::Defs(56);

// So that an animal can be bought by mouse alone. Whoever types replaces it.
std::string SuggestName() {
	constexpr int SUGGESTIONS = 6; // of the texts
	return Msg::MessageManager::Instance()->GetMessage(
		Format("ANIMAL_NAME_SUGGESTION_{}", Random::Range(1, SUGGESTIONS + 1)));
}

// A place that isn't taken by an animal is kept for a young one on its way.
COMMONDIALOGPARAM::Defs WhyNoPlaceFor(CHARACTERPARAM::Defs animal) {
	const AnimalHouseInfo& houses = GameInfo::Instance()->AnimalHosueInfo();
	const auto size = AnimalHouseInfo::GetCategory(animal);
	// Asked only after HasPlaceForAnimal has said no. With 3 animals in 4 places the last one must
	// be reserved, which has its own message; with 4 in 4 the house is full.
	if (houses.House(AnimalHouseInfo::GetHouseType(animal)).GetNum(size) < houses.GetMaxSlot(size)) {
		return COMMONDIALOGPARAM::Shop_Animal_Worning2;
	}
	return size == AnimalHouseInfo::Category::Pet ? COMMONDIALOGPARAM::Shop_Animal_Worning3
												  : COMMONDIALOGPARAM::Shop_Animal_Worning;
}

}

COMPONENT(ItemShopBuyMenu)
void ItemShopBuyMenu::Publish(Publisher& menu) {
	menu.Required("tabs", &ItemShopBuyMenu::_categoryButton);
	menu.Required("padCursor", &ItemShopBuyMenu::_categoryPadCursor);
	menu.Required("content", &ItemShopBuyMenu::_scrollButtonParent);
	menu.Required("cursor", &ItemShopBuyMenu::_cursor);
	menu.Required("holder", &ItemShopBuyMenu::_listItemHolder);
	menu.Required("row", &ItemShopBuyMenu::_listItemBase);
	menu.Required("dragArea", &ItemShopBuyMenu::_dragArea);
	menu.Required("bar", &ItemShopBuyMenu::_scrollbar);
	menu.Required("panel", &ItemShopBuyMenu::_briefControl);
	menu.Required("nothing", &ItemShopBuyMenu::_noItem);
}

void ItemShopBuyMenu::Open(ItemShopMenuController& frame, Id<SHOPPARAM> shop) {
	// Only borrowed, so the frame must outlive the use of this menu.
	_frame = &frame;
	_briefControl->Initialize();
	_briefControl->OnClickDecide = {this, &ItemShopBuyMenu::OnClickBuyButton};
	_briefControl->OnChangeGamepadState = [this](GamepadState state) { ChangeGamepadState(state); };
	_scrollButtonList.Initialize(_scrollButtonParent, _cursor, SCROLLBUTTONLISTPARAM::ShopBuyList);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	// The tabs must exist before FillList below, which reads the current one.
	SetCategory(shop);
	// Opening a shop that sells animals is enough for this; nothing has to be bought.
	if (Sells(shop, Category::Animal))
		GameInfo::Instance()->AnimalHosueInfo().UnlockEncyclopedia(AnimalHouseInfo::Category::Pet);
	for (const ShopGood& good : ListGoods(shop)) {
		const auto row = _listItemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<ShopListItemHolder>();
		row->Good = good;
		row->Init();
		_listItem.push_back(row);
	}
	// Without tabs there is nothing to choose first, so the gamepad starts in the list.
	_padState = HasTabs() ? GamepadState::Category : GamepadState::ItemList;
	FillList();
}

void ItemShopBuyMenu::Close() {
	StopRoutines();
	_briefControl->Release();
}

void ItemShopBuyMenu::SetCategory(Id<SHOPPARAM> shop) {
	using Tabs = CategoryButtonList;
	_categoryList.Initialize(Tabs::Mode::Vertical, Tabs::ChangeType::DPad, Tabs::DecideType::DecideButton, nullptr,
							 nullptr, _categoryPadCursor);
	_categoryList.SetListener(this);
	for (int id = 0; id < int(_categoryButton.size()); id++) {
		// The position of a button is also its Category value, and FillList turns the id back into
		// a category. Hidden tabs are not added to the list, so they cannot be reached.
		const bool isPresent = Category(id) == Category::All || Sells(shop, Category(id));
		_categoryButton[id]->Host().SetActive(isPresent);
		if (!isPresent) continue;
		_categoryButton[id]->Init();
		_categoryButton[id]->SetId(id);
		_categoryList.Add(_categoryButton[id]);
	}
	_categoryList.SetCurrentIdx(0, true, true);
	_categoryButton[0]->Host().Parent()->SetActive(HasTabs());
}

void ItemShopBuyMenu::FillList() {
	const auto tab = Category(_categoryList.GetCurrent()->GetId());
	// The routine goes by index, and the indices are about to mean other rows.
	StopRoutines();
	// The holder outlives the refill, so it would still look selected when its tab comes back.
	if (const auto current = _scrollButtonList.GetCurrent()) current->Unselect();
	// The holders stay in _listItem and are added again under other tabs, so here they are only
	// taken out of the list, not destroyed.
	_scrollButtonList.RemoveButtonAll(false);
	for (const auto& row : _listItem) {
		const bool isShown = tab == Category::All || tab == row->Good.category;
		row->Host().SetActive(isShown);
		if (isShown) _scrollButtonList.AddButton(row, false);
	}
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetScrollPos();
	StartRoutine(List::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &ItemShopBuyMenu::MakeLook}));
	UpdateDetail();
}

void ItemShopBuyMenu::MakeLook(int idx) {
	ShopListItemHolder& row = *_scrollButtonList.GetButton(idx);
	// A row seen under an earlier tab already has its look, and a second copy would lie on top of
	// it.
	if (row.Item()) return;
	const auto look = _listItemBase->Host().Copy(&row.Host())->Get<ShopListItem>();
	look->Init();
	row.SetItem(look);
}

// Points into the current holder, and is null when the tab has no goods.
const ShopGood* ItemShopBuyMenu::CurrentGood() const {
	const auto row = _scrollButtonList.GetCurrent();
	return row ? &row->Good : nullptr;
}

void ItemShopBuyMenu::UpdateDetail() {
	const ShopGood* good = CurrentGood();
	_noItem->SetActive(!good);
	// Gets null for an empty tab, so the panel has to cope with having no good.
	_briefControl->UpdateItemDetail(good);
	_frame->ShowPrompts(good && good->IsBuyable());
	ChangeDeviceUI();
}

void ItemShopBuyMenu::OnUpdate() {
	_scrollButtonList.OnUpdate();
	_categoryList.OnUpdate();
}

void ItemShopBuyMenu::UserInputs() {
	// The panel has first claim. When it uses the input, neither cancel nor the lists see it in
	// this frame.
	if (_briefControl->UserInputs()) return;
	if (UIUtil::IsPressedCancelAction()) {
		UIUtil::PlaySeUICancel();
		ChangeGamepadState(GamepadState::Category);
	} else if (_padState == GamepadState::Category) {
		_categoryList.UserInputs();
	} else {
		_scrollButtonList.UserInputs();
	}
}

void ItemShopBuyMenu::SetActiveTouch(bool active) {
	_categoryList.SetActiveTouch(active);
	_scrollButtonList.SetActiveTouch(active);
	_briefControl->SetActiveTouch(active);
}

// Brings cursors, panel and cancel prompt into line with _padState and the device. Code that sets
// _padState directly must get here afterwards, as it does through UpdateDetail.
void ItemShopBuyMenu::ChangeDeviceUI() {
	_categoryList.SetActivePadCursor(_padState == GamepadState::Category);
	_categoryList.MovePadCursorCurrentImmidiate();
	_scrollButtonList.SetActiveCursor(UIUtil::IsOnGamepad() && _padState == GamepadState::ItemList && CurrentGood());
	_briefControl->ChangeGamepadState(_padState);
	UIUtil::NameCancel(IsInside());
}

void ItemShopBuyMenu::Changed(CategoryButtonList&) {
	UIUtil::PlaySeUICursorMove();
	_padState = GamepadState::Category;
	FillList();
	// The list has just been refilled, so touch is switched on for its present rows.
	SetActiveTouch(true);
}

void ItemShopBuyMenu::Decided(CategoryButtonList&) {
	// A tab without goods cannot be entered, since the list would have no row for the cursor.
	if (!UIUtil::IsOnGamepad() || !CurrentGood()) return;
	UIUtil::PlaySeUICursorMove();
	ChangeGamepadState(GamepadState::ItemList);
}

void ItemShopBuyMenu::Changed(List&) {
	UIUtil::PlaySeUICursorMove();
	// Selecting a row also moves the gamepad state to the list, even if the tabs had it before.
	_padState = GamepadState::ItemList;
	UpdateDetail();
}

void ItemShopBuyMenu::Decided(List&) {
	if (!UIUtil::IsOnGamepad()) return;
	// A maximum below 1 means that none can be bought now, so the decision is refused with the
	// cancel sound.
	if (_briefControl->GetMaxNum() < 1) {
		UIUtil::PlaySeUICancel();
		return;
	}
	UIUtil::PlaySeUISubmit();
	// Only goods for the bag are bought in numbers. The others go straight to the decision.
	ChangeGamepadState(CurrentGood()->GoesIntoBag() ? GamepadState::NumSelect : GamepadState::Decide);
}

void ItemShopBuyMenu::OnClickBuyButton() {
	// Stays valid through BackToList, which refreshes the holders without removing them. That is
	// why it can still be used below.
	const ShopGood& good = *CurrentGood();
	if (good.animal) return BuyAnimal(good);
	good.Buy(_briefControl->GetSelectNum());
	BackToList();
	// Asked only after the purchase. When Craft() takes over, the tip is left out.
	if (!good.Craft()) CheckTipsOpen(good);
}

void ItemShopBuyMenu::BuyAnimal(const ShopGood& good) {
	// Set before either dialog opens, so that the menu behind is already waiting.
	WaitForDialog(GamepadState::Dialog);
	if (!good.HasPlaceForAnimal()) {
		return UIManager::Instance()->OpenCommonDialog(WhyNoPlaceFor(good.animal),
													   [this](DialogButton) { BackToList(); });
	}
	// The good is captured as a copy because the answer comes after this method has returned. An
	// empty name or another button buys nothing, but the menu still returns to the list.
	const auto named = [this, good](DialogButton button, const std::string& name) {
		if (!name.empty() && (button == DialogButton::Yes || button == DialogButton::OK)) good.BuyAnimal(name);
		BackToList();
	};
	UIManager::Instance()->OpenInputFieldDialog(SuggestName(), named, true, true, MsgId::UI_INPUT_NAME);
}

// The first purchase of a kind may come with a tip.
void ItemShopBuyMenu::CheckTipsOpen(const ShopGood& good) {
	const auto tip = good.isRecipi
						 ? RECIPE_TIP
						 : TableAccessor::ItemKindParam()->tips_id(TableAccessor::ItemParam()->kind(good.item));
	// -1 means that this kind has no tip.
	if (tip == -1) return;
	// A tip with a flag is shown once, and the flag is set before the dialog opens. A flag of 0
	// means that it comes with each purchase.
	if (const int32_t shown = TableAccessor::TipsDialogParam()->showFlag(tip)) {
		if (GameInfo::Instance()->GetEventFlag(shown)) return;
		GameInfo::Instance()->SetEventFlag(shown, true);
	}
	WaitForDialog(GamepadState::Tips);
	UIManager::Instance()->OpenTipsDialog(tip, [this](DialogButton) { BackToList(); });
}

void ItemShopBuyMenu::WaitForDialog(GamepadState state) {
	_frame->SetUnderDialog(true);
	ChangeGamepadState(state);
}

// Undoes WaitForDialog, and also follows purchases that opened no dialog.
void ItemShopBuyMenu::BackToList() {
	_frame->SetUnderDialog(false);
	_frame->SetMoney();
	// All rows are refreshed, not just the one bought, because they share the same money.
	for (const auto& row : _listItem) row->Refresh();
	_padState = GamepadState::ItemList;
	UpdateDetail();
}

}

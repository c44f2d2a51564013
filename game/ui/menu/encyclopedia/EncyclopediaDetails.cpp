/*
 * Fills the detail views of the encyclopedia, one kind of view for each kind of entry. SetId finds
 * the row of an entry and goes to ShowFound or ShowUnknown; a found entry then has its new marks
 * cleared through MarkAsRead before the menu's tabs are updated. Derived views override these
 * steps to add their own fields. Widgets bound as optional are tested before use, because a view
 * may lack them. Numbers and names reach the texts through the shared slots of the message
 * manager, so they are set just before the message is fetched.
 */
#include "game/ui/menu/encyclopedia/EncyclopediaDetails.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemBagItemDetail.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/cooking/CookingController.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/list/ItemViews.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/AnimalSkill.h"
#include "masterdata/CookingItemParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/CropProduct.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EncyclopediaParam.h"
#include "masterdata/FishParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

namespace {

using item::Items;
using item::Message;

constexpr int HIGHEST_COUNT = 9999; // More is shown as "9999+".

Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }
std::string Unknown() { return Message(MsgId::UI_UNKNOWN); }

const ITEMPARAM& ItemOf(const ENCYCLOPEDIAPARAM& entry) { return TableAccessor::ItemParam()->Item(entry.item_id); }
// The param of an item is a key whose table depends on the kind of item. It leads to CropParam
// only for crops; the dish and fish views below look it up in CookingParam and FishParam.
const CROPPARAM& PlantOf(const ITEMPARAM& crop) { return TableAccessor::CropParam()->Item(crop.param); }
bool IsGiant(const ITEMPARAM& item) { return item.quality == item::ItemInfo::GIANT_QUALITY; }

void ClearNewMark(ITEMPARAM::Defs item) {
	// Product tables can have empty places, so callers may pass None without testing for it.
	if (item != ITEMPARAM::None) Items().SetNewItem(item, false);
}

// Lists what a crop can turn into, each form represented by the first item of its product. Empty
// places are skipped, so the forms stand close together in table order. A giant crop has none.
std::vector<ITEMPARAM::Defs> FormsOf(const ITEMPARAM& crop) {
	std::vector<ITEMPARAM::Defs> forms;
	if (IsGiant(crop)) return forms;
	for (const auto& form : PlantOf(crop).transform_crop) {
		if (form.product != CROPPRODUCT::None) forms.push_back(TableAccessor::CropProduct()->product(form.product, 0));
	}
	return forms;
}

}

// Any entry

void EncyclopediaDetailBase::Publish(Publisher& view) {
	view.Required("name", &EncyclopediaDetailBase::_name);
	view.Required("description", &EncyclopediaDetailBase::_desc);
	view.Required("model", &EncyclopediaDetailBase::_modelView);
	view.Required("noModel", &EncyclopediaDetailBase::_modelNone);
	view.Optional("window", &EncyclopediaDetailBase::_detailWindow);
	view.Optional("windowButton", &EncyclopediaDetailBase::_detailButton);
}

void EncyclopediaDetailBase::Open() {
	// Being active also means being set up. A second Open without a Close in between skips the
	// setup and just restores touch and the pad's button.
	if (!Host().IsActiveSelf()) {
		Host().SetActive(true);
		_modelView.Init();
		if (_detailButton) _detailButton->Init([this](int) { OnTouchDetailbutton(); });
	}
	SetActiveTouch(true);
	ShowPadButton();
}

void EncyclopediaDetailBase::Close() {
	if (!Host().IsActiveSelf()) return;
	// Counterpart of the Init in Open. The model goes while the view is still active, and the next
	// Open sets it up again.
	_modelView.Release();
	SetActiveTouch(false);
	Host().SetActive(false);
}

// The index counts within the category. An entry that is not found returns early, so its marks and
// the menu's tabs stay as they are.
void EncyclopediaDetailBase::SetId(EncyclopediaUtil::Category category, int idx) {
	const EncyclopediaUtil::Entry entry = EncyclopediaUtil::EntryAt(category, idx);
	const ENCYCLOPEDIAPARAM& row = TableAccessor::EncyclopediaParam()->Item(entry);
	const bool isFound = EncyclopediaUtil::IsFound(category, entry).isFound;
	_modelNone->SetActive(!isFound);
	if (!isFound) return ShowUnknown(row);
	ShowFound(row);
	MarkAsRead(row);
	// Comes after MarkAsRead, so the tabs are brought up to date with the marks already cleared.
	MainMenuManager::Instance()->EncyclopediaTabUpdate();
}

void EncyclopediaDetailBase::ShowUnknown(const ENCYCLOPEDIAPARAM&) {
	_name->SetText(Unknown());
	_desc->SetText(Unknown());
	// Without this the model of the entry shown before would remain.
	_modelView.Release();
}

void EncyclopediaDetailBase::SetActiveTouch(bool active) {
	_modelView.SetActiveTouch(active);
	if (_detailButton) _detailButton->SetActiveTouch(active);
}

void EncyclopediaDetailBase::ShowPadButton() {
	if (_detailButton) item::ShowPadButton(*_detailButton, OPERATEGUIDEBUTTONPARAM::X);
}

void EncyclopediaDetailBase::OnTouchDetailButtonFromGamepad() {
	// The pad's button obeys the same switch as touch, so SetActiveTouch(false) blocks both ways
	// to the window.
	if (_detailButton && _detailButton->IsTouchActive()) OnTouchDetailbutton();
}

void EncyclopediaDetailBase::OnTouchDetailbutton() {
	// Read once before the change, since both the sound and the new state depend on it. The window
	// is used without a test, so a view that binds the button must bind the window too.
	const bool wasOpen = _detailWindow->IsActiveSelf();
	if (wasOpen)
		UIUtil::PlaySeUICancel();
	else
		UIUtil::PlaySeUIWindowOpen();
	_detailWindow->SetActive(!wasOpen);
}

// Any item

void EncyclopediaDetailItem::Publish(Publisher& view) {
	// A derived Publish stands in for the one it hides, so it has to call that one or the shared
	// widgets would not be bound.
	EncyclopediaDetailBase::Publish(view);
	view.Required("priceLine", &EncyclopediaDetailItem::_priceRoot);
	view.Required("price", &EncyclopediaDetailItem::_class);
	view.Optional("count", &EncyclopediaDetailItem::_count);
	view.Optional("hearts", &EncyclopediaDetailItem::_heartView);
	view.Optional("seasons", &EncyclopediaDetailItem::_seasonView);
	view.Optional("specialty", &EncyclopediaDetailItem::_isSpecialtyIcon);
	view.Optional("specialtyFrame", &EncyclopediaDetailItem::_isSpecialtyIconBase);
}

void EncyclopediaDetailItem::OnCreate() {
	if (_seasonView) _seasonView->Init();
}

// Everything is read from the item behind the entry, through its uid. The count is the number
// harvested, which ShowCommonFacts puts into the words of the view's own CountMessage.
void EncyclopediaDetailItem::ShowFound(const ENCYCLOPEDIAPARAM& entry) {
	const ITEMPARAM& row = ItemOf(entry);
	_name->SetText(item::NameOf(row.uid));
	_desc->SetText(item::DescriptionOf(row.uid));
	_class->SetText(item::MoneyWithUnit(row.sell_money));
	_modelView.CreateModelView(row.model_viewer);
	if (_heartView) _heartView->UpdateView(item::ItemInfo::GetRecoveryValue(row.uid));
	if (_seasonView) _seasonView->Show(row.uid);
	item::Show(_isSpecialtyIcon, Items().GetItemIsSpecialty(row.uid));
	ShowCommonFacts(row, Items().GetItemHarvestCount_Encycropedia(row.uid));
}

void EncyclopediaDetailItem::ShowUnknown(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailBase::ShowUnknown(entry);
	_class->SetText(Unknown());
	if (_heartView) _heartView->AllHide();
	if (_seasonView) _seasonView->Reset();
	item::Show(_isSpecialtyIcon, false);
	// The price line and the specialty frame depend on the item and not on whether it is found, so
	// both cases share this step. An unknown entry passes a count of 0.
	ShowCommonFacts(ItemOf(entry), 0);
}

void EncyclopediaDetailItem::ShowCommonFacts(const ITEMPARAM& item, int count) {
	// Giant items show no price line at all, even though the price text itself has been set.
	_priceRoot->SetActive(!IsGiant(item));
	item::Show(_isSpecialtyIconBase, CanBeSpecialty(item));
	if (!_count) return;
	// The limit has to be in place before the number. It is taken away again after the fetch,
	// because slot 0 is shared and a later message with a larger number would be cut off too. A
	// count of 350 is shown as it is, one of 12000 is held at the limit.
	Messages().SetArgNumMax(HIGHEST_COUNT, 0);
	Messages().SetArgNum(count, 0);
	_count->SetText(Message(CountMessage()));
	Messages().ResetArgNumMax(0);
}

void EncyclopediaDetailItem::MarkAsRead(const ENCYCLOPEDIAPARAM& entry) { ClearNewMark(entry.item_id); }
MsgId::Defs EncyclopediaDetailItem::CountMessage() const { return MsgId::ENCYCLOPEDIA_CROP_NUM; }

// Crops and flowers

COMPONENT(EncyclopediaMutationItem)
void EncyclopediaMutationItem::Publish(Publisher& slot) {
	slot.Optional("icon", &EncyclopediaMutationItem::_icon);
	slot.Optional("name", &EncyclopediaMutationItem::_name);
	slot.Optional("area", &EncyclopediaMutationItem::_area);
	slot.Optional("question", &EncyclopediaMutationItem::_question);
}

void EncyclopediaMutationItem::SetMutation(ITEMPARAM::Defs item, bool isFound) {
	// Only a found form is shown. This is the exact opposite of the condition in SetNoneMutation,
	// so with the same arguments one of the two slots is active and the other is not.
	Host().SetActive(item != ITEMPARAM::None && isFound);
	if (!Host().IsActiveSelf()) return;
	item::ShowIcon(_icon, item);
	_name->SetText(item::NameOf(item));
	const int area = TableAccessor::ItemParam()->area(item, 0);
	_area->Host().SetActive(area >= 0);
	// The area is added to the first icon's id, so the ids of the area icons have to follow one
	// another: area 0 takes the first, area 2 the one two further on. A negative area means no
	// icon.
	if (area >= 0) _area->SetSprite(UIManager::Instance()->GetSprite(UIASSETPATH::icon_area_001_00 + area));
}

void EncyclopediaMutationItem::SetNoneMutation(ITEMPARAM::Defs item, bool isFound) {
	Host().SetActive(item == ITEMPARAM::None || !isFound);
	// The question mark tells a form that is still to be found from a slot that has no form at
	// all.
	_question->SetActive(item != ITEMPARAM::None);
}

COMPONENT(EncyclopediaDetailCrop)
void EncyclopediaDetailCrop::Publish(Publisher& view) {
	EncyclopediaDetailItem::Publish(view);
	view.Required("days", &EncyclopediaDetailCrop::_cropDays);
	view.Required("forms", &EncyclopediaDetailCrop::_mutation);
	view.Required("formFrames", &EncyclopediaDetailCrop::_mutationNone);
}

void EncyclopediaDetailCrop::Open() {
	EncyclopediaDetailItem::Open();
	// Runs even if the view was already open, so calling Open again folds the window of forms
	// away.
	_detailWindow->SetActive(false);
}

void EncyclopediaDetailCrop::ShowFound(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowFound(entry);
	_cropDays->SetText(std::to_string(PlantOf(ItemOf(entry)).grow_day[0]));
	ShowMutations(FormsOf(ItemOf(entry)));
}

void EncyclopediaDetailCrop::ShowUnknown(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowUnknown(entry);
	_cropDays->SetText("");
	// With no forms each slot becomes an empty frame without a question mark, so an unknown crop
	// doesn't give away how many forms it has.
	ShowMutations({});
}

void EncyclopediaDetailCrop::ShowMutations(const std::vector<ITEMPARAM::Defs>& forms) {
	// Slots beyond the forms get None: with three slots and one form, slots 1 and 2 are empty
	// frames. Forms beyond the slots are not shown. There must be at least as many frames as
	// slots, since at() throws otherwise.
	for (std::size_t i = 0; i < _mutation.size(); i++) {
		const ITEMPARAM::Defs form = i < forms.size() ? forms[i] : ITEMPARAM::None;
		const bool isFound = EncyclopediaUtil::IsFoundItem(form).isFound;
		_mutation[i]->SetMutation(form, isFound);
		_mutationNone.at(i)->SetNoneMutation(form, isFound);
	}
}

// One entry stands for a crop in all its grades, so the mark is cleared on each of them. The giant
// crop has an entry of its own and clears only the giant product.
void EncyclopediaDetailCrop::MarkAsRead(const ENCYCLOPEDIAPARAM& entry) {
	const CROPPRODUCT& bears = TableAccessor::CropProduct()->Item(PlantOf(ItemOf(entry)).product);
	if (IsGiant(ItemOf(entry))) return ClearNewMark(bears.product_gigant);
	for (const ITEMPARAM::Defs grade : bears.product) ClearNewMark(grade);
}

// Finds

COMPONENT(EncyclopediaDetailCollection)
bool EncyclopediaDetailCollection::CanBeSpecialty(const ITEMPARAM& item) const {
	// Decides only on the frame. Whether the icon in it lights up depends on the item's specialty
	// state.
	return item.category == ITEMCATEGORY::Egg || item.category == ITEMCATEGORY::Milk;
}

// Dishes

COMPONENT(EncyclopediaDetailCooking)
void EncyclopediaDetailCooking::MarkAsRead(const ENCYCLOPEDIAPARAM& entry) {
	for (const auto& grade : TableAccessor::CookingParam()->Item(ItemOf(entry).param).cooking) ClearNewMark(grade.item);
	// The entry's own item is cleared apart from the grades, so it doesn't have to be among them.
	ClearNewMark(entry.item_id);
}

MsgId::Defs EncyclopediaDetailCooking::CountMessage() const { return MsgId::ENCYCLOPEDIA_COOKING_NUM; }

// Goes from the dish to its recipe row, from there to the row of its cooking item, and takes the
// name at the dish's level. The level has to be a valid index into GrownNumBonus.
MsgId::Defs EncyclopediaDetailCooking::GetCookingClass(ITEMPARAM::Defs dish) {
	const auto family = TableAccessor::CookingParam()->cooking_item(TableAccessor::ItemParam()->param(dish));
	const int32_t level = cooking::CookingController::GetCookingLevel(dish);
	return TableAccessor::CookingItemParam()->Item(family).GrownNumBonus[level].name;
}

// Fish

COMPONENT(EncyclopediaDetailFish)
void EncyclopediaDetailFish::Publish(Publisher& view) {
	EncyclopediaDetailItem::Publish(view);
	view.Required("place", &EncyclopediaDetailFish::_place);
}

void EncyclopediaDetailFish::ShowFound(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowFound(entry);
	int slot = 0;
	// Places fill slots 0, 1 and so on in the order of the row, and the one message below puts
	// them together.
	for (const auto place : entry.place_msg) Messages().SetArgMessage(Message(place), slot++);
	_place->SetText(Message(MsgId::ENCYCLOPEDIA_PLACE));
}

void EncyclopediaDetailFish::ShowUnknown(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowUnknown(entry);
	_place->SetText(Unknown());
}

void EncyclopediaDetailFish::MarkAsRead(const ENCYCLOPEDIAPARAM& entry) {
	// Each size of a fish is an item of its own with its own mark, while the encyclopedia has one
	// entry for them together.
	for (const auto& size : TableAccessor::FishParam()->Item(ItemOf(entry).param).product) ClearNewMark(size.item);
}

MsgId::Defs EncyclopediaDetailFish::CountMessage() const { return MsgId::ENCYCLOPEDIA_FISH_NUM; }

// Ores

COMPONENT(EncyclopediaDetailOre)
void EncyclopediaDetailOre::Publish(Publisher& view) {
	EncyclopediaDetailItem::Publish(view);
	view.Required("place", &EncyclopediaDetailOre::_place);
}

void EncyclopediaDetailOre::ShowFound(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowFound(entry);
	Messages().SetArgNum(entry.floor, 0);
	// Floor 0 stands for an ore without a floor, which shows its first place by name instead. The
	// number set above is used only by the floor text.
	_place->SetText(entry.floor != 0 ? Message(MsgId::UI_FLOOR_01) : Message(entry.place_msg[0]));
}

void EncyclopediaDetailOre::ShowUnknown(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailItem::ShowUnknown(entry);
	_place->SetText(Unknown());
}

// Animals

COMPONENT(EncyclopediaDetailAnimal)
void EncyclopediaDetailAnimal::Publish(Publisher& view) {
	EncyclopediaDetailBase::Publish(view);
	view.Required("skill", &EncyclopediaDetailAnimal::_skill);
}

// Animals are not items: the row leads to DomesticAnimalParam, and name, description, skill and
// model all come from there. So this view builds on the base view and has no price or count.
void EncyclopediaDetailAnimal::ShowFound(const ENCYCLOPEDIAPARAM& entry) {
	const DOMESTICANIMALPARAM& kind = TableAccessor::DomesticAnimalParam()->Item(entry.animal_param);
	_name->SetText(Message(kind.name_msg));
	_desc->SetText(Message(kind.desc_msg));
	_skill->SetText(Message(TableAccessor::AnimalSkill()->detail(kind.skill)));
	_modelView.CreateModelView(kind.model_viewer);
}

void EncyclopediaDetailAnimal::ShowUnknown(const ENCYCLOPEDIAPARAM& entry) {
	EncyclopediaDetailBase::ShowUnknown(entry);
	_skill->SetText(Unknown());
}

void EncyclopediaDetailAnimal::MarkAsRead(const ENCYCLOPEDIAPARAM& entry) {
	// The state is kept for each kind of animal, not as a new mark on an item.
	GameInfo::Instance()->AnimalHosueInfo().SetAnimalNewState(entry.animal_param, EncyclopediaUtil::NewState::Acquired);
}

}

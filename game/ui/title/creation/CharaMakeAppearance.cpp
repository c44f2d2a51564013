/*
 * Shows a grid of looks for one category at a time and dresses the player's model in the one under
 * the cursor. The profile always holds what the model should wear, so trying on writes to it
 * through Wear. _currentDressUpInfo keeps the last confirmed look, to which the page returns
 * whenever the cursor leaves the grid undecided. _beforeDressUpInfo keeps the look from the start,
 * for a cancel at the dresser. Every change of category passes through CategoryChange, which
 * rebuilds the grid, the title and the camera view.
 */
#include "game/ui/title/creation/CharaMakeAppearance.h"

#include "engine/base/Text.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/title/creation/CharaMakeManager.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/CreationText.h"
#include "masterdata/FashionParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/ScrollButtonListParam.h"

using Category = CharaMakeAppearance::Category;
using CamPos = CharaMakeManager::CamPos;

namespace {

// Ties a category to its title, its camera view and the field of DressUpInfo it edits. The pointer
// to member lets the grid, the ticks and the preview share one path for all categories.
struct CategoryParam {
	int32_t DressUpInfo::* choice;
	MsgId::Defs title;
	CamPos view;
};

// The rows are found by the enum's value, so they must keep the order of Category: EyeType is 2
// and takes the third row.
const CategoryParam& ParamOf(Category category) {
	static constexpr CategoryParam PARAMS[] = {
		{&DressUpInfo::SkinType, CreationText::CHARAMAKE_LIST_SKIN, CamPos::SkinSelect_M},
		{&DressUpInfo::HairType, CreationText::CHARAMAKE_LIST_HAIR, CamPos::HairSelect_M},
		{&DressUpInfo::EyeType, CreationText::CHARAMAKE_LIST_EYE, CamPos::EyeSelect_M},
		{&DressUpInfo::FashionType, CreationText::CHARAMAKE_LIST_FASHION, CamPos::FashionSelect_M},
	};
	return PARAMS[int(category)];
}

const CHARACTERCUSTOMIZE& Looks() {
	return TableAccessor::CharacterCustomize()->Item(CharaMakeManager::IsFemale() ? CHARACTERCUSTOMIZE::Player_Female
																				  : CHARACTERCUSTOMIZE::Player_Male);
}

const FASHIONPARAM& FashionAt(int index) {
	return TableAccessor::FashionParam()->Item(Looks().Body[index].fashion_param);
}

// An enable_flag of 0 means no condition; any other value names an event flag that must be set
// before the clothes appear.
bool IsOffered(const FASHIONPARAM& fashion) {
	return fashion.disp_dressup != 0 &&
		   (fashion.enable_flag == 0 || GameInfo::Instance()->GetEventFlag(fashion.enable_flag));
}

// The index is the value stored in DressUpInfo, not the place in the grid. The two differ for
// clothes as soon as one is left out: if 0 and 2 are offered, the second button carries 2.
struct Choice {
	int index;
	Id<UIASSETPATH> icon;
};

std::vector<Choice> ChoicesOf(Category category) {
	std::vector<Choice> choices;
	const auto addAll = [&](const auto& parts) {
		// The size before the push numbers the parts 0, 1, 2 and so on, as none of them is
		// filtered.
		for (const auto& part : parts) choices.push_back({int(choices.size()), part.dressup_ui});
	};
	if (category == Category::SkinType) addAll(Looks().Skin);
	if (category == Category::HairType) addAll(Looks().Hair);
	if (category == Category::EyeType) addAll(Looks().Eye);
	for (int i = 0; category == Category::FashionType && i < int(std::size(Looks().Body.elements)); i++) {
		if (IsOffered(FashionAt(i))) choices.push_back({i, FashionAt(i).icon_path});
	}
	return choices;
}

}

COMPONENT(CM_AppearanceItem)
void CM_AppearanceItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Optional("icon", &CM_AppearanceItem::_icon);
	item.Required("check", &CM_AppearanceItem::_check);
}

void CM_AppearanceItem::SetIcon(Id<UIASSETPATH> icon) {
	_icon->SetSprite(UIManager::Instance()->GetSprite(icon));
	// Without a sprite the image is switched off instead of being drawn empty.
	_icon->SetEnabled(bool(_icon->GetSprite()));
}

COMPONENT(CharaMakeAppearance)
void CharaMakeAppearance::Publish(Publisher& page) {
	CharaMakePage::Publish(page);
	page.Required("tabs", &CharaMakeAppearance::_categoryButtons);
	page.Required("tabRoot", &CharaMakeAppearance::_subTabRoot);
	page.Required("tabCursor", &CharaMakeAppearance::_categoryPadCursor);
	page.Required("title", &CharaMakeAppearance::_listTitle);
	page.Required("item", &CharaMakeAppearance::_scrollItem);
	page.Required("grid", &CharaMakeAppearance::_scrollParent);
	page.Required("cursor", &CharaMakeAppearance::_scrollCursor);
	page.Required("detail", &CharaMakeAppearance::_detailRoot);
	page.Required("name", &CharaMakeAppearance::_name);
	page.Required("description", &CharaMakeAppearance::_desc);
	page.Required("effects", &CharaMakeAppearance::_effectIcon);
}

void CharaMakeAppearance::Initialize(bool isDressUp, Ref<UIButtonBase> closeButton) {
	_isDressUp = isDressUp;
	// The dresser starts with hair because the first tab, selected below, stands for it in
	// Changed.
	_category = isDressUp ? Category::HairType : Category::SkinType;
	_categoryList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton, nullptr, nullptr, _categoryPadCursor);
	for (const auto& tab : _categoryButtons) {
		tab->Init();
		_categoryList.Add(tab);
	}
	_categoryList.SetListener(this);
	_categoryList.SetCurrentIdx(0, false, true);
	_subTabRoot->SetActive(isDressUp);
	_scrollList.Initialize(_scrollParent, _scrollCursor, SCROLLBUTTONLISTPARAM::CM_Appearance);
	_scrollList.SetListener(this);
	SetUp(closeButton, {.in = "Look_In", .out = "Look_Out"});
}

void CharaMakeAppearance::OnStarting() {
	// Both copies start out equal, so a cancel at the dresser with nothing decided since needs no
	// question.
	_currentDressUpInfo = _beforeDressUpInfo = DressUpInfo::OfProfile();
	_decideButton->SetTextMsg(_isDressUp ? MsgId::UI_DECIDE : MsgId::UI_NEXT);
	CategoryChange();
	PutCursor(_isDressUp ? CursorType::CategoryList : CursorType::ScrollList);
}

// Steps by one in the order of the enum. From hair (1), finishing leads to eyes (2) and a cancel
// to skin (0). From eyes the next would be clothes (3), which lies outside the range, so the
// result is false and _category stays as it was.
bool CharaMakeAppearance::TurnCategory() {
	const auto next = Category(int(_category) + (IsCanceled() ? -1 : 1));
	if (_isDressUp || next < Category::SkinType || next > Category::EyeType) return false;
	_category = next;
	Open();
	return true;
}

// The grid

void CharaMakeAppearance::CategoryChange() {
	AddScrollButton();
	UpdateDetail();
	_listTitle->SetText(UIUtil::Message(ParamOf(_category).title));
	const auto screen = CharaMakeManager::Instance();
	screen->SetCameraPosition(ParamOf(_category).view);
	if (_isDressUp)
		screen->SetHeaderText(_category == Category::HairType ? MsgId::CHARAMAKE_HAIR : MsgId::CHARAMAKE_CLOTHES);
}

void CharaMakeAppearance::AddScrollButton() {
	_scrollList.RemoveButtonAll(true);
	int current = 0;
	for (const Choice& choice : ChoicesOf(_category)) {
		const auto item = _scrollItem->Host().Copy(&_scrollParent->Host())->Get<CM_AppearanceItem>();
		item->Host().SetName(Format("Choice{}", choice.index + 1));
		item->Init();
		item->SetId(choice.index);
		item->SetIcon(choice.icon);
		// The count is read before the button is added, so it is the place this item is about to
		// take. With clothes 0, 2 and 5 on offer and 5 chosen, current becomes 2. A chosen look
		// that is not on offer leaves the cursor on the first item.
		if (choice.index == _currentDressUpInfo.*ParamOf(_category).choice) current = _scrollList.GetButtonListCount();
		_scrollList.AddButton(item, true);
	}
	_scrollList.SetCurrent(current);
	_scrollList.ScrollPosNoAnim();
	ShowChecks();
}

void CharaMakeAppearance::ShowChecks() {
	for (int i = 0; i < _scrollList.GetButtonListCount(); i++) {
		const auto item = _scrollList.GetButton(i);
		// The tick follows the confirmed look, not the one being tried on, and compares ids
		// because places may differ from them.
		item->SetCheck(item->GetId() == _currentDressUpInfo.*ParamOf(_category).choice);
	}
}

void CharaMakeAppearance::UpdateDetail() {
	// The description is for clothes alone, and an empty grid has no current item to describe.
	const bool describes = _category == Category::FashionType && _scrollList.GetCurrent();
	_detailRoot->SetActive(describes);
	if (!describes) return;
	const FASHIONPARAM& fashion = FashionAt(_scrollList.GetCurrent()->GetId());
	_name->SetText(UIUtil::Message(fashion.name_msg));
	_desc->SetText(UIUtil::Message(fashion.desc_msg));
	for (std::size_t i = 0; i < _effectIcon.size(); i++) _effectIcon[i]->SetActive(fashion.effect_flag[i] != 0);
}

// Trying on and deciding

void CharaMakeAppearance::Wear(const DressUpInfo& look) {
	// The old look has to be read before ToProfile overwrites it, as the comparison below decides
	// how the model is updated. Other clothes need the model built anew; skin, hair and eyes are
	// applied to the one that stands there. An unchanged look costs nothing.
	const DressUpInfo worn = DressUpInfo::OfProfile();
	if (look == worn) return;
	look.ToProfile();
	const auto screen = CharaMakeManager::Instance();
	if (look.FashionType != worn.FashionType)
		screen->RecreateModel();
	else
		screen->ChangeCharacterCostomize();
}

void CharaMakeAppearance::Preview() {
	if (!_scrollList.GetCurrent()) return;
	// Starting from the confirmed look means that only this category's field differs, and nothing
	// tried on earlier is carried along.
	DressUpInfo look = _currentDressUpInfo;
	look.*ParamOf(_category).choice = _scrollList.GetCurrent()->GetId();
	Wear(look);
	UpdateDetail();
}

void CharaMakeAppearance::Changed(List&) {
	Preview();
	UIUtil::PlaySeUICursorMove();
}

void CharaMakeAppearance::Decided(List&) {
	// Putting the item on first makes the profile hold the decided look, which is then taken over
	// as the confirmed one. ShowChecks has to follow, since it reads that copy.
	Preview();
	_currentDressUpInfo = DressUpInfo::OfProfile();
	ShowChecks();
	if (UIUtil::IsOnGamepad()) UIUtil::PlaySeUISubmit();
}

void CharaMakeAppearance::Submit() {
	// A look that was tried on but not decided is taken off before the page finishes.
	Wear(_currentDressUpInfo);
	CharaMakePage::Submit();
}

void CharaMakeAppearance::CancelTask() {
	// The try-on goes first, so that only confirmed changes count in the comparison. A new game
	// cancels without asking; the dresser asks when the confirmed look differs from the one at the
	// start, and Yes puts that earlier look back into the profile.
	Wear(_currentDressUpInfo);
	if (!_isDressUp || _currentDressUpInfo == _beforeDressUpInfo) return CharaMakePage::CancelTask();
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::DressUp_Modified, [this](DialogButton button) {
		if (button != DialogButton::Yes) return;
		_beforeDressUpInfo.ToProfile();
		Finish(true);
	});
}

// The tabs and the gamepad

void CharaMakeAppearance::Changed(CategoryButtonList& list) {
	// Takes off whatever was tried on in the tab being left; otherwise the model would go on
	// wearing it in the new one.
	Wear(_currentDressUpInfo);
	_category = list.GetCurrentIdx() == 0 ? Category::HairType : Category::FashionType;
	CategoryChange();
	ChangeCursor(CursorType::CategoryList);
}

void CharaMakeAppearance::Decided(CategoryButtonList&) {
	PutCursor(CursorType::ScrollList);
	if (UIUtil::IsOnGamepad()) UIUtil::PlaySeUISubmit();
}

void CharaMakeAppearance::UserInputsOfList() {
	if (CurrentCursor() == CursorType::ScrollList) return _scrollList.UserInputs();
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// From the tabs, right leads to the cancel button and is kept from the list; other input goes
	// to the tabs themselves.
	if (right)
		ChangeCursor(CursorType::Cancel);
	else
		_categoryList.UserInputs();
}

void CharaMakeAppearance::OnExceedRightmost(List&, int) {
	// At the dresser the cancel button is reached from the tabs instead, so the right edge of the
	// grid holds the cursor.
	if (_isDressUp) return;
	Wear(_currentDressUpInfo);
	ChangeCursor(CursorType::Cancel);
}

bool CharaMakeAppearance::OnExceedBottomMost(List&) {
	Wear(_currentDressUpInfo);
	ChangeCursor(CursorType::Decide);
	return false;
}

// Takes the cursor back to where it came from: the tabs for the dresser's cancel button, and else
// the grid. Coming up from the decide button it enters at the bottom line. Preview then puts the
// item under the cursor on again, because leaving the grid had taken it off.
void CharaMakeAppearance::LeaveButton(CursorType button) {
	if (button == CursorType::Cancel && _isDressUp) return ChangeCursor(CursorType::CategoryList);
	if (button == CursorType::Decide) _scrollList.SetBottomScrollLine();
	ChangeCursor(CursorType::ScrollList);
	Preview();
}

void CharaMakeAppearance::OnCancel() {
	// At the dresser a cancel in the grid or on the decide button may first lead back to the tabs,
	// as CancelLeadsBack decides. A new game has no tabs to return to and cancels at once.
	const bool isInside = CurrentCursor() == CursorType::ScrollList || CurrentCursor() == CursorType::Decide;
	if (!_isDressUp || !UIUtil::CancelLeadsBack(isInside)) return CancelTask();
	UIUtil::PlaySeUICancel();
	PutCursor(CursorType::CategoryList);
}

void CharaMakeAppearance::ShowListCursors(bool isPad) {
	const bool isInGrid = CurrentCursor() == CursorType::ScrollList;
	_categoryList.SetActivePadCursor(CurrentCursor() == CursorType::CategoryList);
	_scrollList.SetActiveCursor(isPad && isInGrid);
	// With a gamepad the item is highlighted only while the cursor is in the grid; without one it
	// stays highlighted.
	if (const auto item = _scrollList.GetCurrent()) item->SetSelected(!isPad || isInGrid);
}

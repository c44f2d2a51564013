/*
 * Shows the prompts of one group from the master data on a fixed pool of copies made from two
 * templates. Open passes the group to ChangeGuide, which marks all copies as free, fills one for
 * each prompt that the group switches on, orders them by priority and hides the rest. Changes of
 * language, device or the caption of Cancel rebuild the current group through ShowAgain.
 * Initialize has to run before the first group is shown, since it makes the copies.
 */
#include "game/ui/widget/OperateGuideUI.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/input/InputSystem.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "masterdata/MsgId.h"

#include <algorithm>

COMPONENT(OperateGuideButton)
COMPONENT(OperateGuideHoldButton)
COMPONENT(OperateGuideUI)

// One prompt

void OperateGuideButton::Publish(Publisher& fields) {
	fields.Required("iconImage", &OperateGuideButton::_iconImage);
	fields.Required("operateBrief", &OperateGuideButton::_operateBrief);
	fields.Optional("otherLook", &OperateGuideButton::_otherLook);
}

void OperateGuideButton::Initialize(const std::string& msg, OPERATEGUIDEBUTTONPARAM::Defs buttonType) {
	for (int i = 0; i < int(_iconImage.size()); i++) {
		// Each image asks for the picture at its own index. A button with one picture gets 0 for
		// the second, which hides that image.
		const int32_t picture = OperateGuideUI::GetOperateButtonAssetPath(buttonType, i);
		if (picture != 0) _iconImage[i]->SetSprite(UIManager::Instance()->GetSprite(picture));
		_iconImage[i]->Host().SetActive(picture != 0);
	}
	_operateBrief->SetText(msg);
	// Read for the button before any swap of yes and no, so a swap changes the picture but not the
	// place in the strip.
	_sortPriority = TableAccessor::OperateGuideButtonParam()->right_sort_priority(buttonType);
	if (_otherLook) _otherLook->SetActive(false);
	// Only marks the copy as taken. Its object appears when HideInactive runs.
	Active = true;
}

void OperateGuideHoldButton::Publish(Publisher& fields) {
	OperateGuideButton::Publish(fields);
	fields.Required("holdImage", &OperateGuideHoldButton::_holdImage);
}

void OperateGuideHoldButton::SetHoldValue(float val) {
	for (const auto& gauge : _holdImage) gauge->SetFillAmount(val);
}

// Groups of prompts

namespace {

using Group = OPERATEGUIDEGROUP;
using Button = OPERATEGUIDEBUTTONPARAM;

// Pointers to members tie a group's switch and its message to a button, so one loop can read all
// the columns.
struct Prompt {
	int32_t Group::* active;
	MsgId::Defs Group::* message;
	Button::Defs button;
};
// A column of the group shows up only if it has a row here. The order of the rows also decides
// between prompts of equal priority.
constexpr Prompt prompts[] = {
	{&Group::active_A, &Group::mes_id_a, Button::A},
	{&Group::active_B, &Group::mes_id_b, Button::B},
	{&Group::active_X, &Group::mes_id_x, Button::X},
	{&Group::active_X_B, &Group::mes_id_x_b, Button::X_B},
	{&Group::active_Y, &Group::mes_id_y, Button::Y},
	{&Group::active_R, &Group::mes_id_r, Button::R},
	{&Group::active_L, &Group::mes_id_l, Button::L},
	{&Group::active_LR, &Group::mes_id_lr, Button::LR},
	{&Group::active_ZR, &Group::mes_id_zr, Button::ZR},
	{&Group::active_ZL, &Group::mes_id_zl, Button::ZL},
	{&Group::active_ZLZR, &Group::mes_id_zlzr, Button::ZLZR},
	{&Group::active_StickL, &Group::mes_id_stickL, Button::Lstick},
	{&Group::active_StickL_UpDown, &Group::mes_id_stickL_ud, Button::LstickUD},
	{&Group::active_L3, &Group::mes_id_L3, Button::LstickPush},
	{&Group::active_StickR, &Group::mes_id_stickR, Button::Rstick},
	{&Group::active_StickR_UpDown, &Group::mes_id_stickR_ud, Button::RstickUD},
	{&Group::active_R3, &Group::mes_id_R3, Button::RstickPush},
	{&Group::active_AR, &Group::mes_id_ar, Button::AR},
	{&Group::active_PadUD, &Group::mes_id_padud, Button::PadUD},
	{&Group::active_PadLR, &Group::mes_id_padlr, Button::PadLR},
	{&Group::active_LZL, &Group::mes_id_lzl, Button::LZL},
	{&Group::active_Minus, &Group::mes_id_minus, Button::Minus},
	{&Group::active_Plus, &Group::mes_id_plus, Button::Plus},
	{&Group::active_hold_Y, &Group::mes_id_hold_y, Button::Yhold},
};

}

void OperateGuideUI::Publish(Publisher& fields) {
	fields.Required("guideParent", &OperateGuideUI::_guideParent);
	fields.Required("guideBtnBase", &OperateGuideUI::_guideBtnBase);
	fields.Required("guideHoldBtnBase", &OperateGuideUI::_guideHoldBtnBase);
	fields.Optional("canvas", &OperateGuideUI::_canvas);
	fields.Required("baseObj", &OperateGuideUI::_baseObj);
}

void OperateGuideUI::Initialize() {
	// The copies are appended, so a second call would add another full set.
	for (int i = 0; i < GUIDE_MAX; i++) {
		_instansedGuideList.push_back(_guideBtnBase->Host().Copy(_guideParent)->Get<OperateGuideButton>());
	}
	for (int i = 0; i < HOLDGUIDE_MAX; i++) {
		_instansedGuidHoldList.push_back(_guideHoldBtnBase->Host().Copy(_guideParent)->Get<OperateGuideHoldButton>());
	}
	_guideBtnBase->Host().SetActive(false);
	_guideHoldBtnBase->Host().SetActive(false);
	Msg::MessageManager::Instance()->LanguageChanged.Subscribe({this, &OperateGuideUI::OnChangeLanguage});
	InputSystemManager::Instance()->OnChangedControlDevice().Subscribe({this, &OperateGuideUI::OnChangeDevice});
}

void OperateGuideUI::OnDestroy() {
	// Either manager may be gone by the time this is destroyed.
	if (auto messages = Msg::MessageManager::Instance()) {
		messages->LanguageChanged.Unsubscribe({this, &OperateGuideUI::OnChangeLanguage});
	}
	if (InputSystemManager::ExistsInstance()) {
		InputSystemManager::Instance()->OnChangedControlDevice().Unsubscribe({this, &OperateGuideUI::OnChangeDevice});
	}
}

void OperateGuideUI::OnChangeLanguage() {
	// The cached texts are in the old language and have to go before the group is built again.
	_cachedMsgList.clear();
	ShowAgain();
}

void OperateGuideUI::OnChangeDevice(InputSystemManager::Device, InputSystemManager::GamepadType) { ShowAgain(); }

void OperateGuideUI::ShowAgain() {
	// ChangeGuide ignores the group that is already current, so that is reset first. If none was
	// shown, nothing happens.
	const auto group = std::exchange(_currentGuideGroup, OPERATEGUIDEGROUP::None);
	ChangeGuide(group);
}

void OperateGuideUI::Open(OPERATEGUIDEGROUP::Defs guidgroup, BaseType type, CanvasOverride canvasOverride) {
	if (MainMenuManager::Instance()->IsEventMap) return;
	Host().SetActive(true);
	// A type without an entry in the list hides every background.
	for (int i = 0; i < int(_baseObj.size()); i++) _baseObj[i]->SetActive(i == int(type));
	// The caption from NameCancel belongs to the group it was set for. It is dropped before
	// ChangeGuide, which reads it.
	if (guidgroup != _currentGuideGroup) _cancelGroup = OPERATEGUIDEGROUP::None;
	ChangeGuide(guidgroup);
	if (!_canvas) return;
	// The first entry only keeps the index in step, as None switches the override off and sets no
	// order. OtherMenu, at index 2, gets 410.
	static constexpr int32_t orders[] = {0, 600, 410, 9999, 9999}; // by CanvasOverride
	_canvas->SetOverrideSorting(canvasOverride != CanvasOverride::None);
	if (canvasOverride != CanvasOverride::None) _canvas->SetSortingOrder(orders[int(canvasOverride)]);
}

void OperateGuideUI::Close() {
	if (IsLock) return;
	Host().SetActive(false);
	for (const auto& guide : _instansedGuideList) guide->SetActive(false);
	for (const auto& guide : _instansedGuidHoldList) guide->SetActive(false);
	HideInactive();
	// Lets the next Open build its group even if it is the same one as before.
	_currentGuideGroup = OPERATEGUIDEGROUP::None;
}

bool OperateGuideUI::IsActive() const { return Host().IsActive(); }

// Carries the Active flags over to the objects in one go, so a copy that serves both the old and
// the new group isn't switched off in between.
void OperateGuideUI::HideInactive() {
	for (const auto& guide : _instansedGuideList) guide->Host().SetActive(guide->Active);
	for (const auto& guide : _instansedGuidHoldList) guide->Host().SetActive(guide->Active);
}

void OperateGuideUI::ChangeGuide(OPERATEGUIDEGROUP::Defs guidgroup) {
	if (guidgroup == OPERATEGUIDEGROUP::None || guidgroup == _currentGuideGroup) return;
	// Frees all copies for FreeGuide by their flags alone; what is on screen stays until
	// HideInactive.
	for (const auto& guide : _instansedGuideList) guide->SetActive(false);
	for (const auto& guide : _instansedGuidHoldList) guide->SetActive(false);

	const auto groups = TableAccessor::OperateGuideGroup();
	const OPERATEGUIDEGROUP& group = groups->Item(guidgroup);
	// A member used as scratch space: it is empty on entry because it is cleared below.
	auto& sorted = _tempPriorityIndex;
	for (const Prompt& prompt : prompts) {
		if (group.*prompt.active == 0) continue;
		OperateGuideButton& guide = FreeGuide(prompt.button == Button::Yhold);
		// Only the words of B come from the other group; whether B shows at all is still up to the
		// current one.
		const bool isNamed = prompt.button == Button::B && _cancelGroup != OPERATEGUIDEGROUP::None;
		const OPERATEGUIDEGROUP& words = isNamed ? groups->Item(_cancelGroup) : group;
		guide.Initialize(GetCachedMsg(words.*prompt.message), prompt.button);
		std::erase(sorted, Ref(&guide)); // with more prompts than places, the first ones make room
		// Inserts before the first higher priority. With 10 and 20 in the list, another 10 lands
		// between them, so equal ones keep the order of the table.
		auto next = std::find_if(sorted.begin(), sorted.end(),
								 [&](const auto& other) { return other->SortPriority() > guide.SortPriority(); });
		sorted.insert(next, &guide);
	}
	// Each one moves behind all its siblings in turn, which leaves them in sorted order.
	for (const auto& guide : sorted) guide->Host().SetLastSibling();
	sorted.clear();
	_currentGuideGroup = guidgroup;
	HideInactive();
}

OperateGuideButton& OperateGuideUI::FreeGuide(bool isHold) {
	const auto firstFree = [](const auto& guides) -> OperateGuideButton& {
		for (const auto& guide : guides) {
			if (!guide->Active) return *guide;
		}
		// With every copy taken, the front one is handed out again; ChangeGuide then removes its
		// earlier entry from the sorted list. The pool must not be empty.
		return *guides.front();
	};
	return isHold ? firstFree(_instansedGuidHoldList) : firstFree(_instansedGuideList);
}

void OperateGuideUI::SetHoldValue(float val, int idx) {
	// An index past the pool is ignored. The value is limited here, because the prompt hands it to
	// its gauges unchanged.
	if (idx < int(_instansedGuidHoldList.size()))
		_instansedGuidHoldList.at(std::size_t(idx))->SetHoldValue(Clamp01(val));
}

void OperateGuideUI::NameCancel(bool leadsBack) {
	// These groups serve only for their caption of B; the prompts shown remain those of the
	// current group.
	const auto group = leadsBack ? OPERATEGUIDEGROUP::Default : OPERATEGUIDEGROUP::MainMenu_Close_Only;
	// Rebuilds the strip only when the caption really changes, so this can be called repeatedly.
	if (std::exchange(_cancelGroup, group) != group) ShowAgain();
}

int32_t OperateGuideUI::GetOperateButtonAssetPath(OPERATEGUIDEBUTTONPARAM::Defs operate, int idx) {
	using Pad = InputSystemManager::GamepadType;
	const auto input = InputSystemManager::Instance();
	const bool usesPad = input->CurrentDevice() == InputSystemManager::Device::Gamepad;
	// Keyboard, mouse and touch count as no gamepad, even if one was used before.
	const Pad pad = usesPad ? input->CurrentGamepadType() : Pad::None;
	const OPERATEGUIDEBUTTONPARAM& button =
		TableAccessor::OperateGuideButtonParam()->Item(OperateGuideIcon::ButtonOn(pad, operate));
	if (pad == Pad::DualShock || pad == Pad::DualSense) return button.button_icon_path_ps[idx];
	// Keys are shown only on a desktop. Without a gamepad elsewhere, the last column is used, as
	// it is for the remaining gamepads.
	if (pad == Pad::None && InputSystem::IsDesktop()) return button.button_icon_path[idx];
	return button.button_icon_path_steam[idx];
}

const std::string& OperateGuideUI::GetCachedMsg(uint32_t id) {
	// Looks up and inserts in one step, and fetches the text only for a new id. The reference
	// survives later insertions but not the clearing in OnChangeLanguage, so callers shouldn't
	// hold on to it.
	auto [cached, isNew] = _cachedMsgList.try_emplace(id);
	if (isNew) cached->second = Msg::MessageManager::Instance()->GetMessage(int(id));
	return cached->second;
}

/*
 * Types out the messages of a talk and lets the player complete, turn or hurry them. AddMsgInfo
 * queues the messages, and the front one is on view until it is confirmed, even when it is fully
 * typed. OnUpdate notices the end of a text, reads the input and then moves the typing on.
 * _holdTime_confirm is negative while confirm is released and counts the seconds while it is held;
 * _isConfirm marks the hurry that a long hold brings.
 */
#include "game/event/talk/TextBox.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/talk/Favorability.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIAssetPath.h"
#include "masterdata/UIParam.h"

namespace ui {

namespace {

UIASSETPATH::Defs IconOf(npc::NpcInfo::NpcNoteCategory category) {
	using enum npc::NpcInfo::NpcNoteCategory;
	if (category == Friendship) return UIASSETPATH::icon_friendship_001_00;
	// Whatever is neither friendship nor love gets the marriage icon.
	return category == Love ? UIASSETPATH::icon_partner_001_00 : UIASSETPATH::icon_marriage_001_00;
}

bool IsPressed(const Ref<InputAction>& action) { return action && action->IsPressed(); }

}

COMPONENT(TextBox)
void TextBox::Publish(Publisher& fields) {
	fields.Required("name", &TextBox::_name);
	fields.Required("namePlate", &TextBox::_namePlate);
	fields.Required("context", &TextBox::_context);
	fields.Required("iconPartner", &TextBox::_iconPartner);
	fields.Required("favorability", &TextBox::_favorability);
	fields.Required("cursor", &TextBox::_cursor);
	fields.Required("cursorFast", &TextBox::_cursorFast);
	fields.Required("touchPanel", &TextBox::_touchPanel);
	fields.Required("tweens", &TextBox::_BTweenGroup);
	fields.Required("canvasGroup", &TextBox::_canvasGroup);
}

void TextBox::OnCreate() {
	_fontSize = _context->FontSize();
	_touchPanel->OnPressCallback = {this, &TextBox::TouchStart};
	_touchPanel->OnExitCallback = {this, &TextBox::TouchExit};
	_touchPanel->OnReleaseCallback = {this, &TextBox::TouchEnd};
	SetActiveTouch(false);
}

void TextBox::SetActiveTouch(bool active) {
	_touchPanel->SetActiveTouch(active);
	// A finger may still be on the panel when it is switched off, and the touch would otherwise go
	// on counting as a hold.
	if (!active) IsTouching = false;
}

void TextBox::TouchEnd(InputTouch&, InputTouchTarget&) {
	IsTouching = false;
	// Lasts until the end of the next OnUpdate, which uses it up.
	TouchTrigger = true;
}

// Opening and closing.

void TextBox::OpenTextBox(bool popup, bool canSkip, bool defaultTouchActive) {
	_popup = popup;
	// A box that is already open is only emptied and set up anew, without playing its entrance
	// again.
	if (!std::exchange(_isOpen, true)) _BTweenGroup->PlayAndOthersPause({CommonTweenID::IN, CommonTweenID::WAIT});
	_isTalking = false;
	ShowText({}, 0);
	ShowName({});
	ShowCursors(false, false);
	_favorability->Host().SetActive(false);
	_iconPartner->Host().SetActive(false);
	_canSkip = canSkip && !popup;
	SetActiveTouch(defaultTouchActive);
	TakeActions();
	// Starts as held, so a button still down from before the opening isn't taken for a new press.
	// If nothing is held, the first UpdateHold corrects this.
	_holdTime_confirm = 0;
	// A hurry goes on into the next box as long as the button or finger stays down. TakeActions
	// must have run before, since it picks the actions that are asked here.
	if (!IsPressed(_skip) && !IsPressed(_confirm) && !IsTouching) _isConfirm = false;

	const auto menu = MainMenuManager::Instance();
	if (!_canSkip) return menu->CloseOperateGuide();
	menu->ChangeOperateGuide(OPERATEGUIDEGROUP::BustUp, OperateGuideUI::BaseType::Normal,
							 OperateGuideUI::CanvasOverride::BustUp);
	menu->SetOperateGuideHoldValue(0, 0);
}

// Under any other set of actions it keeps those that it had, and at first takes the player's.
void TextBox::TakeActions() {
	using Set = InputSystemManager::ActionSetId;
	const auto input = InputSystemManager::Instance();
	const Set current = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	if (current == Set::Event) {
		_confirm = input->GetActionMap(Set::Event)->Find("Confirm");
		_skip = input->GetActionMap(Set::Event)->Find("Skip");
	} else if (current == Set::Player || !_confirm) {
		_confirm = input->GetActionMap(Set::Player)->Find("East");
		_skip = input->GetActionMap(Set::Player)->Find("West");
	}
}

void TextBox::CloseTextBox(bool anim) {
	if (!std::exchange(_isOpen, false)) return;
	if (anim) {
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	} else {
		// Paused first, so that no running tween works against the alpha set below.
		_BTweenGroup->Pause();
		_canvasGroup->SetAlpha(0);
	}
	if (_chara) _chara->StopTalk();
	_msgIds.clear();
	_sound.Stop();
	SetActiveTouch(false);
	_canSkip = false;
	MainMenuManager::Instance()->CloseOperateGuide();
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(false, UIUtil::EventWindow);
}

void TextBox::OnOpenChoiceWindow() {
	ShowCursors(false, false);
	_canSkip = false;
}

// The speaker.

void TextBox::SetChara(Ref<chara::CharacterBase> chara, std::string_view name) {
	_chara = chara;
	UpdateCharaInfo(chara->_characterParam, name);
}

// With no figure, nobody is animated and the typing uses the default sound.
void TextBox::SetChara(Id<CHARACTERPARAM> chara) {
	_chara = nullptr;
	UpdateCharaInfo(chara, {});
}

void TextBox::UpdateCharaInfo(Id<CHARACTERPARAM> chara, std::string_view name) {
	// Has to come before the rest, because opening clears the name and hides the hearts and the
	// icon.
	if (!_isOpen) OpenTextBox(false, true, true);
	const CHARACTERPARAM& speaker = TableAccessor::CharacterParam()->Item(chara);
	const bool isVillager = speaker.npc_param >= 1;
	// The note is looked up for villagers alone, as others have no row number for it.
	const bool isDear = isVillager && TableAccessor::NpcNoteParam()->Item(speaker.npc_param).dear >= 1;
	if (isVillager) {
		_favorability->Host().SetActive(true);
		_favorability->SetValue(speaker.npc_param);
	}
	_iconPartner->Host().SetActive(isDear);
	if (isDear) {
		const auto category = GameInfo::Instance()->NpcInfo().GetCategory(speaker.npc_param);
		_iconPartner->SetSprite(UIManager::Instance()->GetSprite(IconOf(category)));
	}
	const auto messages = Msg::MessageManager::Instance();
	// A name that is passed in wins over the table's. If both are missing, the empty name hides
	// the plate as well.
	ShowName(!name.empty() ? messages->GetMessage(name) : speaker.name != 0 ? messages->GetMessage(speaker.name) : "");
}

void TextBox::ShowName(std::string_view name) {
	_name->SetText(name);
	_namePlate->SetActive(!name.empty());
}

Id<SOUNDFILE> TextBox::GetSoundIFileId() const { return _chara ? _chara->Param().talk_sound : SOUNDFILE::SE_095; }

// Typing.

void TextBox::AddMsgInfo(Id<MsgId> msgId) {
	if (msgId < 1) return;
	if (!_isOpen) OpenTextBox(false, true, true);
	_msgIds.push_back(msgId);
	// Later messages wait in the queue until OnConfirmTrigger gets to them.
	if (_msgIds.size() == 1) StartTalk();
}

// The letters are fitted to the whole text once, so that they keep their size while it is typed.
void TextBox::ShowText(std::string_view text, int visibleCharacters) {
	_context->SetText(text);
	// Back to the size noted in OnCreate, so that the fit of the last text doesn't carry over to
	// this one.
	_context->SetFontSize(_fontSize);
	_context->SetAutoSize(true);
	_context->SetAutoSize(false);
	_context->SetVisibleCharacters(visibleCharacters);
}

void TextBox::ShowCursors(bool next, bool fast) {
	_cursor->SetActive(next && !_popup);
	_cursorFast->SetActive(fast && !_popup);
}

void TextBox::StartTalk() {
	if (_chara) _chara->StartTalk();
	_ctrl.SetupMessage(_msgIds.front());
	// Nothing is visible at first; OnUpdate uncovers the letters as _ctrl counts them.
	ShowText(Msg::MessageManager::Instance()->GetMessage(_msgIds.front()), 0);
	_isTalking = true;
	if (const auto sound = GetSoundIFileId(); sound != 0) _sound = SoundManager::Instance()->PlaySe(sound);
	ShowCursors(false, _isConfirm);
}

void TextBox::EndTalk() {
	if (_chara) _chara->StopTalk();
	_isTalking = false;
	// -1 shows the whole text.
	_context->SetVisibleCharacters(-1);
	ShowCursors(!_isConfirm, _isConfirm);
	_sound.Stop();
}

void TextBox::DisplayAll() {
	if (_msgIds.empty()) return;
	_ctrl.DisplayAll();
	// Before _chara is cleared, since it stops that figure's talking.
	EndTalk();
	// Jumps to the end of the queue: of three waiting messages, just the third is left on view.
	ShowText(Msg::MessageManager::Instance()->GetMessage(_msgIds.back()), -1);
	_msgIds.clear();
	_chara = nullptr;
}

void TextBox::Debug_SetText(std::string_view name, std::string_view content) {
	ShowName(name);
	ShowText(content, -1);
}

// The player's input.

void TextBox::OnConfirmTrigger() {
	if (!std::exchange(_isConfirm, true)) {
		ShowCursors(false, false);
		_BTweenGroup->Play("FastFoward_Loop");
	}
	if (_msgIds.empty()) return;
	// The first confirm completes a text that is still being typed, and the next one turns the
	// page.
	if (!IsTextEnd()) {
		_ctrl.DisplayAll();
		return EndTalk();
	}
	_msgIds.erase(_msgIds.begin());
	if (_msgIds.empty()) {
		// The speaker goes with the last message, so the next talk has to name one again.
		_chara = nullptr;
	} else {
		StartTalk();
	}
}

void TextBox::OnUpdate() {
	if (!_msgIds.empty()) {
		if (IsTextEnd() && _isTalking) EndTalk();
		if (!_popup) {
			UpdateHold();
			UpdateConfirm();
		}
		_ctrl.Update();
		// A confirm above may have ended the text, and the count must not then hide letters that
		// EndTalk has shown.
		if (_isTalking) _context->SetVisibleCharacters(_ctrl.VisibleCharacters());
	}
	// Cleared even with no message, so that an early tap doesn't confirm the next one.
	TouchTrigger = false;
}

void TextBox::UpdateHold() {
	const bool isHeld = IsPressed(_confirm) || IsTouching;
	// A finger starts the count when it goes down but confirms when it is lifted; a button
	// confirms on the press, and UpdateConfirm starts its count.
	if (IsTouching && _holdTime_confirm < 0) _holdTime_confirm = 0;
	if (_holdTime_confirm < 0) return;
	// A new press ends the old hold too, which lets UpdateConfirm accept it in this same frame.
	if (!isHeld || (_confirm && _confirm->WasPressedThisFrame())) {
		_holdTime_confirm = NOT_HELD;
		TouchTrigger &= !_isConfirm; // lifting the finger only ends the hurry
		_isConfirm = false;
		return ShowCursors(!_isTalking, false);
	}
	_holdTime_confirm += Time::UnscaledDelta();
	// Repeats for as long as the hold lasts. With a bustup_confirm of 0.5, a button pressed at 0
	// confirms then, at about 0.5 and at about 1 second, completing a text or turning the page
	// each time.
	if (_holdTime_confirm >= TableAccessor::UIParam()->Item(0).bustup_confirm) {
		OnConfirmTrigger();
		_holdTime_confirm = 0;
	}
	ShowCursors(false, _isConfirm);
}

void TextBox::UpdateConfirm() {
	const bool isConfirmed = TouchTrigger || (_confirm && _confirm->WasPressedThisFrame());
	// While a hold is counted, confirming is left to UpdateHold, which must therefore run first.
	if (!isConfirmed || _holdTime_confirm >= 0) return;
	OnConfirmTrigger();
	_holdTime_confirm = 0;
	// OnConfirmTrigger has set this, but a single press isn't a hurry yet; that begins when the
	// hold time is up.
	_isConfirm = false;
	ShowCursors(false, false);
}

} // namespace ui

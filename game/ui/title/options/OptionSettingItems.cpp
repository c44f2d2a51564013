/*
 * Lets the rows of the settings page show and change one option each. A row takes a copy of the
 * game's options, changes a field and hands the copy to Store, which saves it, applies it, shows
 * it again and reports the change. The device row differs: it holds its choice back until Reflect.
 * The camera rows write on their own, since their picker already shows the number. Buttons and
 * gamepad both arrive at OnChangeNumImpl, so the limits are checked there and not only by
 * disabling buttons.
 */
#include "game/ui/title/options/OptionSettingItems.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/MsgId.h"
#include "masterdata/OptionDefaultParam.h"
#include "masterdata/OptionDialogType.h"

using InputOptionType = InputSystemManager::InputOptionType;

COMPONENT(OptionSettingsPadSelectButtonBase)

Ref<OptionSettingsPadSelectButtonBase> OptionSettingItemBase::ButtonBase() const {
	return Host().Get<OptionSettingsPadSelectButtonBase>();
}

// Returns a copy, so a change to it has no effect until it goes back through SetData.
OptionInfo::OptionData OptionSettingItemBase::Options() { return GameInfo::Instance()->OptionInfo().Data(); }

// The options are set first because Reflect and Reset take no argument and read the stored options
// again. The callback comes last and so finds the new value in force.
void OptionSettingItemBase::Store(const OptionInfo::OptionData& options) {
	GameInfo::Instance()->OptionInfo().SetData(options);
	Reflect();
	Reset();
	NoteChange();
}

void OptionSettingItemBase::NoteChange() {
	UIUtil::PlaySeUICursorMove();
	if (OnModifiedCallback) OnModifiedCallback();
}

// The text and the tweens are optional because a volume row shows marks instead of a word. Rows
// that do use them don't test for them, so their scene objects must supply them.
void OptionSettingItem::Publish(Publisher& row) {
	row.Required("minus", &OptionSettingItem::_buttonMinus);
	row.Required("plus", &OptionSettingItem::_buttonPlus);
	row.Optional("text", &OptionSettingItem::_text);
	row.Optional("tweens", &OptionSettingItem::_BtweenMoveCtrl);
}

void OptionSettingItem::Setup() {
	_buttonMinus->Init([this](int) { OnChangeNumImpl(-1); });
	_buttonPlus->Init([this](int) { OnChangeNumImpl(1); });
}

void OptionSettingItem::EnableButtons(bool minus, bool plus) {
	if (minus)
		_buttonMinus->Enable();
	else
		_buttonMinus->Disable();
	if (plus)
		_buttonPlus->Enable();
	else
		_buttonPlus->Disable();
}

// Volumes

COMPONENT(OptionSettingItemVolumeCtrl)
void OptionSettingItemVolumeCtrl::Publish(Publisher& row) {
	OptionSettingItem::Publish(row);
	row.Required("kind", &OptionSettingItemVolumeCtrl::_paramType);
	row.Required("marks", &OptionSettingItemVolumeCtrl::_volumeBox);
}

// The reference points into the caller's copy, so one choice of field serves both reading and
// writing. It must not outlive that copy.
int32_t& OptionSettingItemVolumeCtrl::LevelIn(OptionInfo::OptionData& options) const {
	return _paramType == ParamType::Bgm  ? options._bgmVolume
		   : _paramType == ParamType::Se ? options._seVolume
										 : options._envVolume;
}

void OptionSettingItemVolumeCtrl::Reset() {
	auto options = Options();
	const int level = LevelIn(options), count = int(_volumeBox.size());
	// Level 0 still lights the first mark. With 11 marks the levels run from 0 to 10, and level 3
	// lights marks 0 to 3.
	for (int i = 0; i < count; i++) _volumeBox[i]->SetActive(level >= i);
	EnableButtons(level > 0, level < count - 1);
}

void OptionSettingItemVolumeCtrl::Reflect() { SoundManager::Instance()->UpdateAllVolume(); }

void OptionSettingItemVolumeCtrl::OnChangeNumImpl(int sign) {
	auto options = Options();
	auto& level = LevelIn(options);
	level += sign;
	// The step is tried on the copy, and a copy out of range is simply dropped, without sound or
	// callback. With 11 marks, a step up from 10 gives 11, which is not stored. The gamepad gets
	// here even when the button is disabled.
	if (level >= 0 && level < int(_volumeBox.size())) Store(options);
}

// The device

COMPONENT(OptionSettingItemInputSettings)

void OptionSettingItemInputSettings::Reset() {
	// Drops a choice that was not reflected yet and goes back to the stored device.
	_cachedInputOptionType = InputOptionType(Options()._inputType);
	ShowText();
	SetUpHasAnyGamePadImpl(InputSystemManager::Instance()->HasConnectedGamePad());
}

// Here the held choice enters the options. It has to be stored before the input system is told to
// take over the option data.
void OptionSettingItemInputSettings::Reflect() {
	auto options = Options();
	options._inputType = int32_t(_cachedInputOptionType);
	GameInfo::Instance()->OptionInfo().SetData(options);
	InputSystemManager::Instance()->ReflectOptionData();
}

void OptionSettingItemInputSettings::OnChangeNumImpl(int sign) {
	const auto next = InputOptionType(int(_cachedInputOptionType) + sign);
	// Without a gamepad the choice is fixed, and at either end it stops rather than wraps. The new
	// choice is only shown and reported, not stored.
	if (!InputSystemManager::Instance()->HasConnectedGamePad() || next < InputOptionType::Touch ||
		next > InputOptionType::SubmitReversedPad)
		return;
	_cachedInputOptionType = next;
	ShowText();
	NoteChange();
}

void OptionSettingItemInputSettings::ShowText() {
	// Indexed by the option's number, so the entries must keep the order of InputOptionType, and a
	// new type needs an entry here.
	constexpr MsgId::Defs NAMES[] = {MsgId::OPTION_INPUT_TOUCH, MsgId::OPTION_INPUT_PAD,
									 MsgId::OPTION_INPUT_PAD_REVERSED};
	_text->SetText(UIUtil::Message(NAMES[int(_cachedInputOptionType)]));
}

// Walking by touch

COMPONENT(OptionSettingItemMoveCtrl)

void OptionSettingItemMoveCtrl::CheckButtonActive(InputOptionType type) {
	// Remembered as well as shown on the buttons, because the gamepad calls OnChangeNumImpl
	// without going through them.
	_enableInput = type == InputOptionType::Touch;
	EnableButtons(_enableInput, _enableInput);
}

void OptionSettingItemMoveCtrl::Reset() {
	_text->SetText(UIUtil::Message(Options()._moveTracking ? MsgId::OPTION_ON : MsgId::OPTION_OFF));
}

void OptionSettingItemMoveCtrl::Reflect() {
	const bool isTracking = Options()._moveTracking;
	// There may be no player at this time, and then only the pad on the screen is switched.
	// Tracking and that pad exclude each other: turning one on turns the other off.
	if (const auto player = PlayerManager::Instance()->Player()) player->Input()->SetActiveTrackMove(isTracking);
	UIVirtualPad& pad = UIIngame::Instance()->VirtualPad();
	pad.SetActiveRelative(!isTracking);
	pad.SetSystemActive(!isTracking);
}

void OptionSettingItemMoveCtrl::OnChangeNumImpl(int sign) {
	if (!_enableInput) return;
	auto options = Options();
	// Either direction flips the value; the sign only picks the side to which the animation moves.
	options._moveTracking = !options._moveTracking;
	_BtweenMoveCtrl->PlayAndOthersPause(sign < 0 ? "Left_On" : "Right_On");
	Store(options);
}

// The camera's speeds

void OptionSettingItemSliderBase::Publish(Publisher& row) {
	row.Required("picker", &OptionSettingItemSliderBase::_numSelect);
}

void OptionSettingItemSliderBase::Setup() {
	// The picker reports its changes to this row, which receives them in OnNumChanged.
	_numSelect->Initialize(this);
	_numSelect->SetSliderMinMax(0, MAX);
}

// The inverse of OnNumChanged. With limits of 0.5 and 2.0 a step is 0.1, so a stored 1.2 shows as
// 7; the small addition keeps 6.9999 from being cut to 6. The two limits must differ, as their
// distance is a divisor.
void OptionSettingItemSliderBase::Reset() {
	const Speed speed = GetSpeed();
	// A step that was stored may read back as a hair less.
	_numSelect->SetCurrentNum(int((Options().*speed.option - speed.min) / ((speed.max - speed.min) / MAX) + 1e-3f));
}

void OptionSettingItemSliderBase::OnNumChanged(int num) {
	const Speed speed = GetSpeed();
	auto options = Options();
	// Number 7 of 15 between 0.5 and 2.0 gives 1.2. Without the cast the division would be one of
	// integers and give 0 for every number below 15.
	options.*speed.option = speed.min + float(num) / MAX * (speed.max - speed.min);
	GameInfo::Instance()->OptionInfo().SetData(options);
	if (OnModifiedCallback) OnModifiedCallback();
}

COMPONENT(OptionSettingItemZoomCameraSpeed)
OptionSettingItemSliderBase::Speed OptionSettingItemZoomCameraSpeed::GetSpeed() const {
	// The limits come from the table's first row. The member pointer tells the base class which
	// field to read and write.
	const auto& limits = TableAccessor::OptionDefaultParam()->Item(0);
	return {&OptionInfo::OptionData::_zoomCamSpeed, limits.zoom_cam_speed_min_rate, limits.zoom_cam_speed_max_rate};
}

COMPONENT(OptionSettingItemSlideCameraSpeed)
OptionSettingItemSliderBase::Speed OptionSettingItemSlideCameraSpeed::GetSpeed() const {
	const auto& limits = TableAccessor::OptionDefaultParam()->Item(0);
	return {&OptionInfo::OptionData::_slideCamSpeed, limits.slide_cam_speed_min_rate, limits.slide_cam_speed_max_rate};
}

// Questions

COMPONENT(OptionSettingItemDialogFlag)
void OptionSettingItemDialogFlag::Publish(Publisher& row) {
	row.Required("type", &OptionSettingItemDialogFlag::_type);
	row.Required("toggle", &OptionSettingItemDialogFlag::_toggle);
	row.Required("text", &OptionSettingItemDialogFlag::_text);
}

// The flag is looked up by type in OptionInfo itself, not in the copy that Options returns, so
// Store plays no part in this row.
bool OptionSettingItemDialogFlag::IsOn() const { return GameInfo::Instance()->OptionInfo().GetDialogFlag(_type); }
void OptionSettingItemDialogFlag::SetOn(bool on) { GameInfo::Instance()->OptionInfo().SetDialogFlag(_type, on); }

void OptionSettingItemDialogFlag::Setup() {
	_toggle->Init([this](int) { OnDecide(); });
}

void OptionSettingItemDialogFlag::Reset() {
	_text->SetText(UIUtil::Message(TableAccessor::OptionDialogType()->option_message(_type)));
	_toggle->SetInitActive(IsOn());
	_toggle->PlayTweenSelf();
}

void OptionSettingItemDialogFlag::OnChangeNumImpl(int sign) {
	// Left means off and right means on. A step towards the state it already has does nothing and
	// makes no sound.
	if (IsOn() != (sign > 0)) OnDecide();
}

// The toggle's click, the gamepad's confirmation and a step to the side all end here. The flag is
// set before Reset, which reads it back to show it.
void OptionSettingItemDialogFlag::OnDecide() {
	SetOn(!IsOn());
	Reset();
	NoteChange();
}

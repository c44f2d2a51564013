/*
 * Builds pages that tune cameras, the world map, input, sounds and texts while the game runs. A
 * CreateWindow mostly reads the present values from the managers and adds entries whose handlers
 * write back when used. A window can outlast the state it was built in, so many handlers ask
 * debug::IsInPlay again and look their objects up anew. Camera and flick entries get their
 * handlers from the two Setting overloads, and drop-downs of easings turn an index back into a
 * value through Easings. The two text pages work on one viewer, which they reach through the
 * DebugRoot.
 */
#include "game/debug/pages/DevicePages.h"

#include "engine/base/Log.h"
#include "engine/picture/Texture.h"
#include "game/chara/CharacterInputBase.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugCameraControl.h"
#include "game/debug/DebugGameParam.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/camera/CameraController.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/OverheadCameraBehavior.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/CameraPathSettingsKeys.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFileKeys.h"

#include <algorithm>

using cam::CameraMode;
using cam::CameraModel;
using Device = InputSystemManager::Device;
using FlickSettings = InputSystemManager::FlickSettings;

namespace {

constexpr int32_t LAST_MUSIC = 2000, LAST_AMBIENCE = 4000; // Of the ids of sounds; effects follow.

CameraManager& Cameras() { return *CameraManager::Instance(); }
InputSystemManager& Input() { return *InputSystemManager::Instance(); }

// What the camera must do once a value is written. With Nothing, the value is stored and no
// further call follows.
enum class Then { Nothing, Reposition, ResetAnimation };

// One row joins a label to a member of CameraModel, so a new slider needs only a new row in
// CAMERA_VALUES.
struct CameraValue {
	std::string_view label;
	float CameraModel::* field;
	float min, max;
	Then then = Then::Nothing;
};

// Kept out of the table because it is typed in as a number, while the table's rows all become
// sliders.
constexpr CameraValue CAMERA_YAW = {"InitYaw", &CameraModel::IniYawAngle, 0, 360, Then::Reposition};
constexpr CameraValue CAMERA_VALUES[] = {
	{"Height", &CameraModel::Height, 0, 50, Then::Reposition},
	{"Distance", &CameraModel::Distance, 0, 200, Then::Reposition},
	{"DistanceMax", &CameraModel::DistanceMax, 0, 200},
	{"DistanceMin", &CameraModel::DistanceMin, 0, 200},
	{"PitchAngle", &CameraModel::IniPitchAngle, 0, 90, Then::Reposition},
	{"PitchMax", &CameraModel::PitchMax, 0, 90},
	{"PitchMin", &CameraModel::PitchMin, 0, 90},
	{"ZoomSpeed", &CameraModel::ZoomSpeed, 1, 90},
	{"NeededPinchValueMax", &CameraModel::NeededPinchValueMax, 0.01f, 10},
	{"NeededPinchValueMin", &CameraModel::NeededPinchValueMin, 0.01f, 10},
	{"CollisionDistance", &CameraModel::CollisionDistance, 0, 100, Then::Reposition},
	{"CollisionDistanceMax", &CameraModel::CollisionDistanceMax, 0, 100, Then::ResetAnimation},
	{"CollisionDistanceMin", &CameraModel::CollisionDistanceMin, 0, 100, Then::ResetAnimation},
	{"CollisionDistanceSide", &CameraModel::CollisionDistanceSide, 0, 100, Then::ResetAnimation},
	{"InterpolationSpeed", &CameraModel::InterpolationSpeed, 0, 100},
};

// The handler keeps a reference to the row, not a copy, so the row must outlive the window. The
// constants above do; a local CameraValue would not.
Delegate<void(float)> Setting(const CameraValue& entry) {
	return [&entry](float value) {
		if (!debug::IsInPlay()) return;
		cam::FreeCameraBehavior& camera = *Cameras().FreeCamera();
		camera.FieldCameraModel().*entry.field = value;
		// Both follow-ups come after the write, so that they work with the new value.
		if (entry.then == Then::Reposition) camera.InitCameraPosition(true);
		if (entry.then == Then::ResetAnimation) camera.ResetCameraAnimationSetting();
	};
}

// Flick settings are replaced as a whole: the handler copies the current ones, changes one field
// and hands the copy back, so changes made through other sliders are kept. The float is converted
// to the field's own type.
template <class Value>
Delegate<void(float)> Setting(Value FlickSettings::* field) {
	return [field](float value) {
		FlickSettings settings = Input().FlickSetting();
		settings.*field = Value(value);
		Input().SetFlickSetting(settings);
	};
}

// An easing is one flag for its direction and one for its curve.
std::vector<std::pair<std::string, cam::Easing>> Easings() {
	// Linear has no direction and takes index 0. Eight curves with three directions follow, which
	// makes 25 entries.
	std::vector<std::pair<std::string, cam::Easing>> easings = {{"Linear", cam::Easing::Linear}};
	int curveFlag = int(cam::Easing::ForFlagSine);
	// The order of the names must match the order of the flags, as each curve's flag is twice the
	// one before: Cubic is Sine's times 2, Quint Sine's times 4.
	for (const std::string curve : {"Sine", "Cubic", "Quint", "Circ", "Quad", "Quart", "Expo", "Bounce"}) {
		// Starts again for each curve, so an index is 1 + 3 * curve + direction. EaseOutCubic is
		// curve 1 and direction 1, hence index 5.
		int directionFlag = int(cam::Easing::ForFlagIn);
		for (const std::string direction : {"EaseIn", "EaseOut", "EaseInOut"}) {
			easings.emplace_back(direction + curve, cam::Easing(curveFlag | directionFlag));
			directionFlag *= 2;
		}
		curveFlag *= 2;
	}
	return easings;
}

// Keeps the order of Easings, so the index of a chosen name can be looked up there.
std::vector<std::string> EasingNames() {
	return debug::NamesOf(Easings(), [](const auto& easing) { return easing.first; });
}

// A negative amount takes health away. The sum is not limited here but goes to SetHp as it is.
void AddHp(int32_t hp) {
	PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	player.SetHp(player.Hp() + hp);
}

}

// Cameras

void DebugMenuConstructorCameraSettings::CreateWindow() {
	// The entries depend on the mode at the time of building. Outside play, or in a mode other
	// than these two, the page stays empty.
	if (!debug::IsInPlay()) return;
	if (Cameras().CameraMode() == CameraMode::OverrHead) CreateFreeCameraDebugWindow();
	if (Cameras().CameraMode() == CameraMode::Fixed) CreateFixedCameraDebugWindow();
}

void DebugMenuConstructorCameraSettings::CreateFreeCameraDebugWindow() {
	// Used only for the values shown at first. The handlers fetch the camera again, so none of
	// them holds this reference.
	const CameraModel& model = Cameras().FreeCamera()->FieldCameraModel();
	AddInput(CAMERA_YAW.label, model.*CAMERA_YAW.field, Setting(CAMERA_YAW));
	for (const CameraValue& entry : CAMERA_VALUES)
		AddSlider(entry.label, model.*entry.field, entry.max, entry.min, Setting(entry), 0.1f);
	AddWholeSlider("ピンチをリセットするタップ数", 2, 3, 0, [](int32_t taps) {
		if (debug::IsInPlay()) Cameras().CameraController()->Overhead().DebugSetResetCount(taps);
	});
}

void DebugMenuConstructorCameraSettings::CreateFixedCameraDebugWindow() {
	// The pose is edited in the members and starts from where the camera stands now, so rebuilding
	// the window drops changes that were not applied.
	Vector3& at = _cashedPosition;
	Vector3& angle = _cashedRotateAngle;
	at = Cameras().MainCameraTransform().Position();
	angle = Cameras().MainCameraTransform().LocalEulerAngles();
	const std::pair<std::string_view, float*> numbers[] = {{"Position X", &at.x},       {"Position Y", &at.y},
														   {"Position Z", &at.z},       {"RotateAngle X", &angle.x},
														   {"RotateAngle Y", &angle.y}, {"RotateAngle Z", &angle.z}};
	// The handler copies the pointer, which leads to a member of this page, so it stays valid
	// after the local array is gone. The camera does not move until Apply sends all six numbers
	// together.
	for (const auto& [label, number] : numbers) AddInput(label, *number, [number](float value) { *number = value; });
	AddButton("Apply", [this] {
		if (debug::IsInPlay()) Cameras().SetCameraPositionRotate(_cashedPosition, _cashedRotateAngle);
	});
	AddButton("フリーカメラに切り替え", [this] {
		if (debug::IsInPlay()) Cameras().ChangeSwtichMode(CameraMode::Free);
		// Rebuilds the window because its entries belong to the mode that was just left.
		RefreshWindow();
	});
}

void DebugMenuConstructorFreeCamera::CreateWindow() {
	DebugRoot& root = *_context.Root;
	AddToggle("DebugCamera", root.IsActiveDebugCamera(), {&root, &DebugRoot::SetActivateDebugCamera});
	// The entries for the pose exist only if the camera was already on when the window was built.
	if (!root.IsActiveDebugCamera()) return;
	SceneObject& camera = root.FreeCamera().Host();
	AddButton("Fly", [&root] { root.SetActivateDebugCamera(true); });
	// These two are bound to the camera's object itself, so it has to live as long as the entries.
	AddInput("Position", camera.Position(), {&camera, &SceneObject::SetPosition});
	AddInput("EulerAngle", camera.EulerAngles(), {&camera, &SceneObject::SetEulerAngles});
}

void DebugMenuConstructorCameraAnimation::CreateWindow() {
	// Path and duration are only stored. A choice in either of the two lists below starts the path
	// with them.
	AddDropdown("PathID", debug::KeyNames<CAMERAPATHSETTINGS>(), _pathIdx, [this](int index) { _pathIdx = index; });
	AddInput("Duration", _duration, [this](float seconds) { _duration = seconds; });
	AddChoice("ValueAnimMode", debug::EnumNames(cam::ValueAnimMode::ModeUpLinearDown1), 0,
			  [this](int mode) { StartPath(cam::ValueAnimMode(mode)); });
	AddChoice("EasingAnimMode", EasingNames(), 0, [this](int index) { StartPath(Easings().at(index).second); });
	// StartPath leaves the camera in Fixed mode, so going back has to return it to Free before the
	// window closes.
	SetActionToBackButton([this] {
		if (debug::IsInPlay()) Cameras().ChangeSwtichMode(CameraMode::Free);
		CloseThisWindow();
	});
}

// Takes a ValueAnimMode or an Easing alike, since either converts to a Timing. The mode is
// switched before the path starts, and the index is resolved in the same row order that KeyNames
// used for the options.
void DebugMenuConstructorCameraAnimation::StartPath(cam::Timing timing) const {
	if (!debug::IsInPlay()) return;
	Cameras().ChangeSwtichMode(CameraMode::Fixed);
	Cameras().EventCameraController().StartTrackPath(debug::KeyAt<CAMERAPATHSETTINGS>(_pathIdx), _duration, timing);
}

// The map

void DebugMenuConstructorWorldMap::CreateWindow() {
	const auto map = WorldMapManager::Instance();
	if (!map) return;
	// These entries write straight into the map's own variables by reference, so the map must
	// outlive them.
	AddPositive("ScalingTime", map->DebugScalingTime());
	AddEasing("ScalingAnimEasing", map->DebugScalingEasing());
	AddPositive("ResetPosTime_MinScale", map->DebugResetTime()[0]);
	AddPositive("ResetPosTime_IntermediateScale", map->DebugResetTime()[1]);
	AddPositive("ResetPosTime_MaxScale", map->DebugResetTime()[2]);
	AddEasing("ResetPosAnimEasing", map->DebugResetEasing());
	AddPositive("IntermediateScaleRate", map->DebugScaleRates()[1]);
	AddPositive("MaxScaleRate", map->DebugScaleRates()[2]);
	AddToggle("ActivateMap", map->IsActive(), [map](bool isOn) {
		if (debug::IsInPlay()) map->SetDebugActive(isOn);
	});
}

// Zero and negative numbers are ignored and the old value stays: with 0.5 set, entering 0 leaves
// 0.5.
void DebugMenuConstructorWorldMap::AddPositive(std::string_view label, float& variable) {
	AddInput(label, variable, [&variable](float value) {
		if (value > 0) variable = value;
	});
}

void DebugMenuConstructorWorldMap::AddEasing(std::string_view label, cam::Easing& variable) {
	const auto easings = Easings();
	// Finds the option that matches the variable's present value. The variable must hold one of
	// the 25 listed easings, or the index would be 25, one past the last option.
	const auto current = std::ranges::find(easings, variable, [](const auto& easing) { return easing.second; });
	AddDropdown(label, EasingNames(), int(current - easings.begin()),
				[&variable](int index) { variable = Easings().at(index).second; });
}

// Input

void DebugMenuConstructorInput::CreateWindow() {
	AddToggle("ShowInputInfo", Input().DebugDispInfoInput);
	// Without the field's screen the entries for the pad are left out, while those for devices and
	// flicks still follow.
	if (const auto hud = UIIngame::Instance()) {
		UIVirtualPad& pad = hud->VirtualPad();
		AddToggle("VirtualPad", pad.IsSystemActive(), {&pad, &UIVirtualPad::SetSystemActive});
		// Needs a player to read the first state from. The handler asks for the player again, as
		// this one may be gone by then.
		if (const auto player = debug::Player()) {
			AddToggle("TrackMove", player->Input()->IsActiveTrackMove(), [](bool isOn) {
				if (debug::IsInPlay()) debug::Player()->Input()->SetActiveTrackMove(isOn);
			});
		}
		AddToggle("相対パッドにする", pad.IsRelative(), {&pad, &UIVirtualPad::SetActiveRelative});
	}
	AddDevices();
	AddFlick();
}

// A change of the device would lift a ban on a desktop, so each ban follows it.
void DebugMenuConstructorInput::AddDevices() {
	AddToggle("タッチを制限", Input().PlayerTouch().ForbidTouch(), [](bool isBanned) {
		Input().DebugChangeDevice(isBanned ? Device::Gamepad : Device::Touch);
		Input().PlayerTouch().SetForbidTouch(isBanned);
	});
	// Mirrors the toggle above: a ban on the pad makes touch the device, and lifting it returns to
	// the pad. The toggle is on while the action set is disabled.
	AddToggle("パッドを制限", !Input().EnabledInputActionSet(), [](bool isBanned) {
		Input().DebugChangeDevice(isBanned ? Device::Touch : Device::Gamepad);
		if (isBanned)
			Input().DeactivateInputActionSet();
		else
			Input().ActivateInputActionSet();
	});
	AddToggle("決定　入れ替え", Input().IsReversedSubmit(), {&Input(), &InputSystemManager::ReverseSubmitCancelButton});
	AddToggle("コントローラー切断フラグ", false, {&Input(), &InputSystemManager::DebugDisconnectDevice});
}

void DebugMenuConstructorInput::AddFlick() {
	// Read only to fill the sliders, whose upper limit is given before the lower one.
	const FlickSettings& flick = Input().FlickSetting();
	AddSlider("FlickJudgeFrame", float(flick.FlickJudgeFrame), 10, 1, Setting(&FlickSettings::FlickJudgeFrame), 1);
	AddSlider("FlickMinValue", flick.Min_value, 100, 0, Setting(&FlickSettings::Min_value), 1);
	AddSlider("FlickMaxValue", flick.Max_value, 200, 0, Setting(&FlickSettings::Max_value), 1);
	AddSlider("FlickDecreaseRate", flick.Decrease_rate, 1, 0.01f, Setting(&FlickSettings::Decrease_rate), 0.01f);
	AddSlider("FlickEndRate", flick.End_rate, 1, 0, Setting(&FlickSettings::End_rate), 0.01f);
}

// Sounds

void DebugMenuConstructorSound::CreateWindow() {
	AddChoice("サウンド一覧", debug::KeyNames<SOUNDFILE>(), 1, [this](int index) {
		const SOUNDFILE::Defs id = debug::KeyAt<SOUNDFILE>(index);
		const auto sounds = SoundManager::Instance();
		// The id, not the index, decides how a sound plays: 2000 is still music, 2001 to 4000 is
		// ambience, and 4001 is an effect. Id 0 plays nothing.
		if (id > LAST_AMBIENCE) {
			// Only effects leave a handle behind, which the reset button needs in order to stop
			// them.
			_handles.push_back(sounds->PlaySe(id, Cameras().MainCameraTransform().Position()));
		} else if (id != 0) {
			if (id > LAST_MUSIC)
				sounds->PlayEnvBGM(id);
			else
				sounds->PlayBGM(id);
		}
	});
	AddButton("リセット", [this] {
		// Takes the handles out and leaves the list empty, so a second press does not stop the
		// same ones again.
		for (AudioHandle& handle : std::exchange(_handles, {})) handle.Stop();
	});
}

// Texts

void DebugTextPage::AddViewerToggle() {
	DebugTextTest& viewer = _context.Root->DebugTextTest();
	AddToggle("ShowTextTest", viewer.Active, {&viewer, &DebugTextTest::Show});
}

void DebugTextPage::AddViewerEntries() {
	DebugTextTest& viewer = _context.Root->DebugTextTest();
	AddButton("MessageId +1", {&viewer, &DebugTextTest::IncrementMesId});
	AddButton("MessageId -1", {&viewer, &DebugTextTest::DecrementMesId});
	AddWholeInput("JumpMessageId", viewer.MsgId(), {&viewer, &DebugTextTest::JumpMesId});
	// Slot, value and type are merely stored by their handlers. ApplyArg is passed to the
	// drop-down as a separate action that follows the type's own.
	AddWholeInput("Arg Idx", viewer.ArgIdx, [&viewer](int32_t slot) { viewer.ArgIdx = slot; });
	AddWholeInput("Arg Value", viewer.ArgValue, [&viewer](int32_t value) { viewer.ArgValue = value; });
	AddDropdown("Arg Type", debug::EnumNames(DebugTextTest::Money), viewer.ArgType,
				[&viewer](int type) { viewer.ArgType = type; }, {&viewer, &DebugTextTest::ApplyArg});
}

// The list is captured by value because the button outlives this call. It must not be empty, since
// its size is the divisor below.
void DebugTextPage::AddLanguageButton(std::vector<SystemLanguage> languages) {
	AddButton("ChangeLanguage", [=, this] {
		// Moves on before choosing, so the first press takes the second language: Japanese,
		// English, German gives English, German, then Japanese.
		_langIdx = (_langIdx + 1) % languages.size();
		Log::Info("ChangeLanguage : {}", EnumName(languages[_langIdx]));
		Msg::MessageManager::Instance()->ChangeLanguage(languages[_langIdx]);
		// Comes after the change of language, so that the viewer fetches its message in the new
		// one.
		_context.Root->DebugTextTest().ChangeMessage();
	});
}

void DebugMenuConstructorMessage::CreateWindow() {
	using enum SystemLanguage;
	AddViewerToggle();
	AddLanguageButton({Japanese, English, German});
	AddViewerEntries();
}

void DebugMenuConstructorUI::CreateWindow() {
	using enum SystemLanguage;
	// The test for play comes first, so the field's screen is not asked about outside it.
	AddToggle("ShowUI", debug::IsInPlay() && !UIIngame::Instance()->IsHide(), [this](bool isShown) {
		debug::ShowFieldUI(isShown);
		_context.Root->DebugGameParam()->ShowUI(isShown);
	});
	AddLanguageButton({Japanese, English, French, German, Spanish, ChineseSimplified, ChineseTraditional});
	// The amount comes from HALF_HEART_HP. The 50 in both labels is plain text and does not follow
	// a change of that constant.
	AddButton("Hp +50", [] { AddHp(PlayerInfo::HALF_HEART_HP); });
	AddButton("Hp -50", [] { AddHp(-PlayerInfo::HALF_HEART_HP); });
	AddInput("  LogShowTime", 4.0f, [](float seconds) {
		if (debug::IsInPlay()) UIIngame::Instance()->LogContainer().ShowTime = seconds;
	});
	AddButton("AddLog", [] {
		if (debug::IsInPlay()) UIIngame::Instance()->LogContainer().AddItemLog(ITEMPARAM::Money, 1, true);
	});
	AddViewerToggle();
	AddViewerEntries();
	// Every machine that the game runs on has all of the engine's formats.
	AddDropdown(
		"RenderTextureFormat", debug::EnumNames(Texture::Format::Half), _formatIdx,
		[this](int format) { _formatIdx = format; }, [this] { RefreshWindow(); });
	AddInput("Rndertexture", "true", nullptr);
}

// The menu itself

void DebugMenuConstructorSample::CreateWindow() {
	AddButton("テストHP を0にして21時にする", [] {
		// Neither the hour nor the health is touched outside play.
		if (!debug::IsInPlay()) return;
		EnvironmentManager::Instance()->TimeSchedule().SetHour(21);
		GameInfo::Instance()->PlayerInfo().SetHp(0);
	});
	AddSlider("スライダー", 25, 50, 0, nullptr, 0.1f);
	AddInput("数値入力", 22.0f, nullptr);
	AddInput("文字列入力", "ほげ", nullptr);
	AddDropdown("ドロップダウン", {"hoge1", "hoge2", "hoge3", "hoge4"}, 0, nullptr);
}

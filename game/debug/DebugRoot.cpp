/*
 * Opens the developers' menu on request, gathers running measurements and rebuilds the text over
 * the game, all from one update. The menu and the free camera take turns at the input: the methods
 * that switch between them give control to one and take it from the other. The text is made in a
 * fixed round: it is cleared, its contributors append their lines, and only then is it passed on
 * for display. Menu, camera and log view come from the template, and the methods that use them
 * rely on it.
 */
#include "game/debug/DebugRoot.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"
#include "engine/input/Touchscreen.h"
#include "engine/picture/Picture.h"
#include "engine/world/Publish.h"
#include "game/contests/TournamentManager.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugCameraControl.h"
#include "game/debug/DebugGameParam.h"
#include "game/debug/DebugRootLogControl.h"
#include "game/debug/DebugSceneManager.h"
#include "game/debug/menu/DebugMenuRoot.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/player/Player.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"

namespace {

// Asks for one stick newly pressed while both are down, so their order doesn't matter and holding
// them counts once. With the left down since frame 10 and the right pressed in frame 14, only
// frame 14 gives true. Fingers count from 0, so number 3 is the fourth.
bool IsMenuAskedFor() {
	for (const Ref<Gamepad>& pad : Gamepad::All()) {
		constexpr PadButton left = PadButton::LeftStickPress, right = PadButton::RightStickPress;
		const bool isNew = pad->WasPressedThisFrame(left) || pad->WasPressedThisFrame(right);
		if (isNew && pad->IsPressed(left) && pad->IsPressed(right)) return true;
	}
	const Finger* fourth = Touchscreen::Find(3);
	return Keyboard::WasPressedThisFrame(Key::F1) || (fourth && fourth->phase == Finger::Phase::Began);
}

// Calls the managers of a game in play without a check, so the caller must ask IsInPlay first.
// Only the world map may be absent.
void DisplayPlay() {
	EnvironmentManager::Instance()->OnDisplayInfo();
	evet::EventManager::Instance()->OnDisplayInfo();
	CameraManager::Instance()->OnDisplayInfo();
	PartMapManager::Instance()->OnDisplayInfo();
	debug::Player()->OnDisplayInfo();
	gimmick::GimmickManager::Instance()->OnDisplayInfo();
	gimmick::GimmickManager::Instance()->CharaSchedule().OnDisplayInfo();
	tournament::TournamentManager::Instance()->OnDisplayInfo();
	GameInfo::Instance()->DeliveryBoxInfo().OnDisplayInfo();
	if (const auto map = WorldMapManager::Instance())
		DebugRoot::Instance()->DebugInfoDisplay().AddTextL(
			Format("WorldMapState => {}\n", EnumName(map->CurrentState())));
}

}

COMPONENT(DebugRoot)
void DebugRoot::Publish(Publisher& root) {
	root.Required("debugInfoDisplay", &DebugRoot::_debugInfoDisplay);
	root.Required("debugGameParam", &DebugRoot::_debugGameParam);
	root.Required("camera", &DebugRoot::_debugCameraControl);
	root.Required("menu", &DebugRoot::_debugMenuRoot);
	root.Required("scenes", &DebugRoot::_debugSceneManager);
	root.Required("log", &DebugRoot::_logControl);
}

void DebugRoot::OnCreate() {
	SingletonBehaviour::OnCreate();
	if (!_debugMenuRoot) return; // Made without its template, it is only the switches.
	_debugMenuRoot->Initialize({this, _debugMenuRoot, _debugSceneManager});
	_debugCameraControl->Initalize();
}

// The menu and the free camera

void DebugRoot::ShowErrors() { _logControl->Listen(); }

void DebugRoot::ToggleDebugMenu() {
	ShowErrors();
	// While the camera takes input, the menu gets control back and returns to its main page;
	// otherwise it is simply switched.
	if (_debugCameraControl->ActiveControl()) {
		_debugMenuRoot->SetActiveControl(true, false);
		_debugMenuRoot->ReturnMain();
	} else {
		_debugMenuRoot->SwitchingActivateDebugMenu();
	}
	// Must follow the test above, which reads this same switch. The camera stays active and only
	// stops reacting to input.
	_debugCameraControl->SetActivateConrtol(false);
}

void DebugRoot::CloseDebugMenu() {
	// Without this check, the toggle would open a closed menu.
	if (_debugMenuRoot->IsOpen()) ToggleDebugMenu();
}

void DebugRoot::SetEzActive(bool active) {
	_debugCameraControl->SetActivateConrtol(false);
	_debugMenuRoot->SetActiveControl(active, true);
}

bool DebugRoot::IsActiveDebugCamera() const { return _debugCameraControl->Active(); }

void DebugRoot::SetActivateDebugCamera(bool active) {
	_debugMenuRoot->CloseSubWindow();
	_debugCameraControl->SetActivate(active);
	// Activation does nothing without a main camera, so the result is asked for again. The menu
	// gives up control only if the camera really came on; otherwise neither would take input.
	if (active && IsActiveDebugCamera()) _debugMenuRoot->SetActiveControl(false, false);
}

// Switches and figures

void DebugRoot::SetIsDispInfo(bool value) {
	DispInfo._isDispInfo = value;
	_debugInfoDisplay.SetEnable(value);
}

void DebugRoot::StartMeasureFps() {
	_fpsStack = 0;
	_stackFpsCount = 0;
	_isMeasureFps = true;
}

float DebugRoot::StopMeasureFps() {
	_isMeasureFps = false;
	// This is the mean of the frames' rates, not frames divided by time. Frames of 0.01 and 0.03
	// seconds give (100 + 33.3) / 2, about 66.7, though two frames in 0.04 seconds make 50.
	return _fpsStack / float(_stackFpsCount);
}

void DebugRoot::StartMeasureGpuFt() {
	_gpuFtStack = 0;
	_stackGpuFtCount = 0;
	_isMeasureGpuFrameTime = true;
}

float DebugRoot::StopMeasureGpuFt() {
	_isMeasureGpuFrameTime = false;
	return _gpuFtStack / float(_stackGpuFtCount);
}

void DebugRoot::ExternalUpdate(float) {
	if (_isDeveloper && IsMenuAskedFor()) ToggleDebugMenu();
	// A frame in which no time passed has no rate. It is left out of both the sum and the count,
	// which also avoids a division by zero.
	if (_isMeasureFps && Time::UnscaledDelta() > 0) {
		_fpsStack += 1 / Time::UnscaledDelta();
		_stackFpsCount++;
	}
	// Frames without drawing are left out, so that they don't add the time of an earlier picture
	// again.
	if (_isMeasureGpuFrameTime && Picture::IsDrawing()) {
		_gpuFtStack += Picture::LastFrame().seconds;
		_stackGpuFtCount++;
	}
	if (_debugInfoDisplay.IsEnable()) UpdateInfo();
}

// Everybody who has lines for the developers writes them.
void DebugRoot::UpdateInfo() {
	// The texts grow by appending, so without this the lines of earlier frames would pile up.
	_debugInfoDisplay.Reset();
	GameInfo::Instance()->OnDisplayInfo();
	account::AccountManager::Instance()->OnDisplayInfo();
	InputSystemManager::Instance()->OnDisplayInfo();
	AlwaysOnDisplayUIContainer::LoadingScreen().OnDisplayInfo();
	if (DebugInputField) DebugInputField->OnDisplayInfo();
	if (debug::IsInPlay()) DisplayPlay();
	_memMonitor.DispMemoryInfoOnGUI(_debugInfoDisplay);
	// Has to come last: lines added after it would be cleared by the next round before they are
	// passed on.
	_debugInfoDisplay.Reflection();
}

void DebugRoot::SetUpdatePriority() {
	SetPriorities(UpdatePriority::MostHigh, UpdatePriority::InValid, UpdatePriority::InValid);
}

void DebugRoot::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }

#include "game/debug/DebugRoot.h"

#include "engine/base/Time.h"
#include "engine/picture/Picture.h"
#include "engine/world/Publish.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugGameParam.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"

COMPONENT(DebugRoot)
void DebugRoot::Publish(Publisher& root) {
	root.Required("debugInfoDisplay", &DebugRoot::_debugInfoDisplay);
	root.Required("debugGameParam", &DebugRoot::_debugGameParam);
}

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
	if (_isMeasureFps && Time::UnscaledDelta() > 0) {
		_fpsStack += 1 / Time::UnscaledDelta();
		_stackFpsCount++;
	}
	if (_isMeasureGpuFrameTime && Picture::IsDrawing()) {
		_gpuFtStack += Picture::LastFrame().seconds;
		_stackGpuFtCount++;
	}
	if (_debugInfoDisplay.IsEnable()) UpdateInfo();
}

// Everybody who has lines for the developers writes them.
void DebugRoot::UpdateInfo() {
	_debugInfoDisplay.Reset();
	GameInfo::Instance()->OnDisplayInfo();
	account::AccountManager::Instance()->OnDisplayInfo();
	InputSystemManager::Instance()->OnDisplayInfo();
	AlwaysOnDisplayUIContainer::LoadingScreen().OnDisplayInfo();
	if (DebugInputField) DebugInputField->OnDisplayInfo();
	_debugInfoDisplay.Reflection();
}

void DebugRoot::SetUpdatePriority() {
	SetPriorities(UpdatePriority::MostHigh, UpdatePriority::InValid, UpdatePriority::InValid);
}

void DebugRoot::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }

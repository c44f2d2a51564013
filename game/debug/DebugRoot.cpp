#include "game/debug/DebugRoot.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"

COMPONENT(DebugRoot)

void DebugRoot::StartMeasureFps() {
	_fpsStack = 0;
	_stackFpsCount = 0;
	_isMeasureFps = true;
}

float DebugRoot::StopMeasureFps() {
	_isMeasureFps = false;
	return _fpsStack / float(_stackFpsCount);
}

void DebugRoot::ExternalUpdate(float) {
	if (!_isMeasureFps || Time::UnscaledDelta() <= 0) return;
	_fpsStack += 1 / Time::UnscaledDelta();
	_stackFpsCount++;
}

void DebugRoot::SetUpdatePriority() {
	SetPriorities(UpdatePriority::MostHigh, UpdatePriority::InValid, UpdatePriority::InValid);
}

void DebugRoot::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }

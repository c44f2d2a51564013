#include "game/debug/DebugGameParam.h"

#include "engine/assets/Assets.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/player/PlayerInfo.h"

DATA_ASSET(DebugGameParam)
void DebugGameParam::Publish(Publisher& param) {
	param.Optional("ignoreBreakDown", &DebugGameParam::_ignoreBreakDown);
	param.Optional("environment", &DebugGameParam::_dbgEnvParam);
	param.Optional("display", &DebugGameParam::_dbgDispParam);
}
void DebugGameParam::DebEnvParam::Publish(Publisher& param) { param.Optional("hour", &DebEnvParam::_hour); }
void DebugGameParam::DebDispParam::Publish(Publisher& param) {
	param.Optional("isDipsDebugInfo", &DebDispParam::_isDipsDebugInfo);
}

namespace {

// Stays loaded, and with it what was saved.
Ref<DebugGameParam> Loaded() { return Assets::LoadNow<DebugGameParam>("Prefab/DebugGameParam"); }

}

void DebugGameParam::SaveDebugParam() {
	if (const auto param = Loaded()) param->SaveDebugParamImpl();
}

void DebugGameParam::LoadDebugParam() {
	if (const auto param = Loaded()) param->LoadDebugParamImpl();
}

void DebugGameParam::SaveDebugParamImpl() {
	_ignoreBreakDown = GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown;
	if (_tempHour >= 0) _dbgEnvParam._hour = _tempHour;
	_dbgDispParam._isDipsDebugInfo = DebugRoot::Instance()->IsDispInfo();
}

void DebugGameParam::LoadDebugParamImpl() const {
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = _ignoreBreakDown;
	if (_dbgEnvParam._hour >= 0) GameInfo::Instance()->SetTime(_dbgEnvParam._hour, 0);
	DebugRoot::Instance()->DispInfo._isDispInfo = _dbgDispParam._isDipsDebugInfo; // the panes stay as they are
}

#include "game/environment/lighting/ReflectionProbes.h"

#include "engine/base/Time.h"
#include "engine/picture/Atmosphere.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/ShaderGlobals.h"
#include "game/ui/ModelViewerManager.h"

COMPONENT(ReflectionProbeUpdate)
COMPONENT(ReflectionProbeBake)

namespace {

void Show(Color reflection) { SetGlobal<"_reflectionColor">(reflection); }

}

// From fixed colours

void ReflectionProbeUpdate::Publish(Publisher& fields) {
	fields.Required("suny", &ReflectionProbeUpdate::_suny);
	fields.Required("rain", &ReflectionProbeUpdate::_rain);
	fields.Required("storm", &ReflectionProbeUpdate::_storm);
	fields.Required("snow", &ReflectionProbeUpdate::_snow);
	fields.Required("resultScreen", &ReflectionProbeUpdate::_resultScreen);
}

void ReflectionProbeUpdate::OnCreate() {
	Initialize();
	_ofTime = Lerp(_suny.morning, _suny.night, 0.5f);
	if (const auto viewer = ModelViewerManager::Instance()) {
		viewer->OnChangeReflectionProbe.Subscribe({this, &ReflectionProbeUpdate::OnChangeReflectionProbe});
	}
}

void ReflectionProbeUpdate::OnDestroy() {
	if (!ModelViewerManager::ExistsInstance()) return;
	ModelViewerManager::Instance()->OnChangeReflectionProbe.Unsubscribe(
		{this, &ReflectionProbeUpdate::OnChangeReflectionProbe});
}

void ReflectionProbeUpdate::OnChangeReflectionProbe(bool enable) {
	UpdateBlendProbe = enable;
	Show(_ofTime = _suny.morning);
}

void ReflectionProbeUpdate::OnLateUpdate() {
	if (!_initialized || !UpdateBlendProbe) return;
	TakeTimeRateOfScene();
	ChooseByTime();
	const EnvironmentParam& param = *_environmentParam;
	Color shown = _ofTime;
	for (const auto& [color, weight] :
		 {std::pair(_rain, param._weatherRain), {_storm, param._weatherStorm}, {_snow, param._weatherSnow}}) {
		if (weight > 0) shown = Lerp(_ofTime, color, weight); // they don't add up: the last one shows
	}
	Show(param._resultLighting ? _resultScreen : shown);
}

void ReflectionProbeUpdate::ChooseByTime() {
	if (_eveningRate == 0) {
		if (_morningRate == 0) _ofTime = _suny.night;
		if (_morningRate == 1) _ofTime = _suny.evening;
	} else if (_eveningRate < 1) {
		_ofTime = Lerp(_suny.night, _suny.evening, _eveningRate);
	} else {
		_ofTime = Lerp(_suny.evening, _suny.morning, (_morningRate - 0.5f) * 2);
	}
}

// From the air

void ReflectionProbeBake::Publish(Publisher& fields) {
	fields.Optional("updateBlendProbe", &ReflectionProbeBake::UpdateBlendProbe);
	fields.Optional("updateReflectionEveryNSeconds", &ReflectionProbeBake::updateReflectionEveryNSeconds);
}

void ReflectionProbeBake::OnStart() { Show(samplerProbe = previousProbe = Atmosphere::Current().fogColor); }

void ReflectionProbeBake::OnUpdate() {
	updateTimer += Time::Delta();
	if (updateTimer >= updateReflectionEveryNSeconds) {
		updateTimer -= updateReflectionEveryNSeconds;
		previousProbe = std::exchange(samplerProbe, Atmosphere::Current().fogColor);
	}
	if (UpdateBlendProbe) Show(Lerp(previousProbe, samplerProbe, updateTimer / updateReflectionEveryNSeconds));
}

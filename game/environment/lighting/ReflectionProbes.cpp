/*
 * Gives shaders something to mirror, either a single colour or a pair of cube pictures with a
 * weight between them. The colour is chosen anew in each late update from the scene's time
 * weights, then tinted by the weather and written to a global. The pictures are taken side by side
 * over several frames into samplerProbe, while previousProbe holds the last finished one. When a
 * picture is due the two swap roles, and the timer that triggers the swap also drives the fade.
 */
#include "game/environment/lighting/ReflectionProbes.h"

#include "engine/base/Time.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Cubemap.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/Properties.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/ShaderGlobals.h"
#include "game/field/PartMapManager.h"
#include "game/ui/ModelViewerManager.h"

COMPONENT(ReflectionProbeUpdate)
COMPONENT(ReflectionProbeBake)

// From fixed colours

static void Show(Color reflection) { SetGlobal<"_reflectionColor">(reflection); }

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
	// The viewer may be gone before this object, and then there is no event left to leave.
	if (!ModelViewerManager::ExistsInstance()) return;
	ModelViewerManager::Instance()->OnChangeReflectionProbe.Unsubscribe(
		{this, &ReflectionProbeUpdate::OnChangeReflectionProbe});
}

void ReflectionProbeUpdate::OnChangeReflectionProbe(bool enable) {
	UpdateBlendProbe = enable;
	// Written here at once, because OnLateUpdate returns early while the updates are off.
	Show(_ofTime = _suny.morning);
}

void ReflectionProbeUpdate::OnLateUpdate() {
	if (!_initialized || !UpdateBlendProbe) return;
	TakeTimeRateOfScene();
	// Needs the weights just taken. It changes _ofTime, which the weather below is blended onto.
	ChooseByTime();
	const EnvironmentParam& param = *_environmentParam;
	Color shown = _ofTime;
	for (const auto& [color, weight] :
		 {std::pair(_rain, param._weatherRain), {_storm, param._weatherStorm}, {_snow, param._weatherSnow}}) {
		// Each blend starts from _ofTime and not from shown. With rain at 1 and snow at 0.2, the
		// result is the day's colour with a fifth of snow and no rain.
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
		// Stretches the upper half of the morning weight over the whole blend: 0.5 gives evening,
		// 0.75 the middle and 1 morning.
		_ofTime = Lerp(_suny.evening, _suny.morning, (_morningRate - 0.5f) * 2);
	}
}

// From pictures

int ReflectionProbeBake::GetReflectionRes(ReflectionRes res) {
	const bool isKnown = res >= ReflectionRes::_16 && res <= ReflectionRes::_2048;
	// Each step doubles the width: _64 has the index 2, and 16 << 2 = 64. A value outside the enum
	// gets the smallest size.
	return isKnown ? 16 << int(res) : 16;
}

void ReflectionProbeBake::Publish(Publisher& fields) {
	fields.Optional("updateBlendProbe", &ReflectionProbeBake::UpdateBlendProbe);
	fields.Optional("boxSize", &ReflectionProbeBake::BosSize);
	fields.Optional("cullingMask", &ReflectionProbeBake::cullingMask);
	fields.Optional("resolution", &ReflectionProbeBake::ReflectionResolution);
	fields.Optional("updateReflectionEveryNSeconds", &ReflectionProbeBake::updateReflectionEveryNSeconds);
}

// Defined here because the header only declares Cubemap, and destroying the owned pictures needs
// the complete type.
ReflectionProbeBake::ReflectionProbeBake() = default;
ReflectionProbeBake::~ReflectionProbeBake() = default;

void ReflectionProbeBake::OnStart() {
	_camera = SceneObject::Create("Eye", &Host())->Add<Camera>();
	_camera->SetEnabled(false);
	_camera->SetLayers(cullingMask.bits);
	_camera->sketches = true;
}

void ReflectionProbeBake::OnUpdate() {
	// Nothing mirrors a picture at low quality, and a place that is being entered may still have another's light.
	const auto maps = PartMapManager::Instance();
	if (Pipeline::Current().IsLow() || (maps && maps->IsRunning())) return;
	// With the blending off, one picture is finished and the globals then stay as they were last
	// set.
	if (!_isOutdated && !UpdateBlendProbe) return;

	const bool hasLeapt = FollowSun();
	if (hasLeapt) {
		_isOutdated = true;
		// The sides taken so far show the old sky, so the picture begins again from the first
		// side.
		_sidesTaken = 0;
	}
	updateTimer += Time::Delta();
	TakeNextSide();
	// An outdated picture is swapped in as soon as its sides are complete; otherwise a finished
	// one waits until the interval is over.
	if (_isOutdated ? _sidesTaken == Cubemap::Sides : updateTimer >= updateReflectionEveryNSeconds) {
		while (_sidesTaken < Cubemap::Sides) TakeNextSide(); // after few, long frames
		// Keeping the remainder holds the pace: at an interval of 1, a timer of 1.02 goes on from
		// 0.02.
		updateTimer = _isOutdated ? 0 : updateTimer - updateReflectionEveryNSeconds;
		// The finished picture becomes the one that is faded from, and the older one is drawn over
		// next.
		std::swap(samplerProbe, previousProbe);
		_isOutdated = false;
		_sidesTaken = 0;
	}
	if (previousProbe) Show();
}

// A size of zero leaves no space in which things mirror the picture.
void ReflectionProbeBake::OnDisable() { SetGlobal<"_reflectionSize">(Vector3::Zero); }

// Whether time has leapt, after which the sky of before mustn't linger.
bool ReflectionProbeBake::FollowSun() {
	static const PropertyId direction("_Sun_Direction");
	constexpr float leap = 0.1f;
	const Vector4 now = GlobalProperties().GetVector(direction);
	const Vector3 before = std::exchange(_sun, {now.x, now.y, now.z});
	return Distance(before, _sun) > leap;
}

void ReflectionProbeBake::TakeNextSide() {
	// Created on demand. After the first swap this is empty once more, so a second picture is
	// made, and from then on the two are reused.
	if (!samplerProbe) samplerProbe.reset(new Cubemap(GetReflectionRes(ReflectionResolution)));
	if (_sidesTaken < Cubemap::Sides) samplerProbe->Capture(_sidesTaken++, *_camera);
}

void ReflectionProbeBake::Show() const {
	static const PropertyId before("_reflectionBefore"), now("_reflection");
	GlobalProperties().SetTexture(before, previousProbe.get());
	GlobalProperties().SetTexture(now, samplerProbe.get());
	// Starts near 0 after a swap, so previousProbe covers the sides that are being retaken. Near 1
	// samplerProbe shows alone, and as the swap then makes it the previous one, the picture
	// doesn't jump.
	SetGlobal<"_reflectionBlend">(Clamp01(updateTimer / updateReflectionEveryNSeconds));
	SetGlobal<"_reflectionCenter">(Host().Position());
	SetGlobal<"_reflectionSize">(BosSize);
}

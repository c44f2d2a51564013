/*
 * Copies a particle template once the amount of its weather rises above 0, keeps the copy near the
 * player or the camera, and shapes it with curves over wind and amount. Update carries the whole
 * course: copy, follow, shape, fill the air, then play or stop. The amounts are references to
 * fields of EnvironmentParam, so a change there is seen without a call, and the parameters have to
 * outlive the controllers.
 */
#include "game/environment/weather/WeatherEffectController.h"

#include "engine/picture/Camera.h"
#include "engine/picture/Particles.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/ShaderGlobals.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"

namespace {

// Flakes get brighter with the strength of the storm.
class WeatherEffectController_SnowStorm final : public WeatherEffectController {
public:
	using WeatherEffectController::WeatherEffectController;

	void OnUpdate(ParticleSystem& emitter, Vector2 windDirection) override {
		WeatherEffectController::OnUpdate(emitter, windDirection);
		// A shader global, not a property of this emitter. It is written only while the amount is
		// above 0, and keeps its last value afterwards.
		SetGlobal<"_enviromentSnowStormEmissionIntensity">(
			_environmentParam._weatherSnowStormEffectCurve_EmissionIntensity.Evaluate(_amount));
	}
};

// Streaks that lie along the wind, longer and faster as it grows.
class WeatherEffectController_AirFlow final : public WeatherEffectController {
public:
	using WeatherEffectController::WeatherEffectController;

	void OnUpdate(ParticleSystem& emitter, Vector2 windDirection) override {
		constexpr float degreeadustment = 1.5708f;
		WeatherEffectController::OnUpdate(emitter, windDirection);
		const EnvironmentParam& param = _environmentParam;
		// The quarter turn is added in radians, before the conversion to degrees. A wind of (1, 0)
		// gives 0 + 1.5708, which is 90 degrees; a wind of (0, 1) gives 180.
		const float turn = (std::atan2(windDirection.y, windDirection.x) + degreeadustment) * RadiansToDegrees;
		emitter.rotation = {turn, turn};
		emitter.simulationSpeed = param._weatherAirFlowEffectCurve_SimulationSpeed.Evaluate(param._windSpeed);
		emitter.size = {param._weatherAirFlowEffectCurve_StartSizeZ_Min.Evaluate(param._windSpeed),
						param._weatherAirFlowEffectCurve_StartSizeZ_Max.Evaluate(param._windSpeed)};
	}
};

// The player, or the camera where it stands apart from them: on the title and in a story's scene.
Ref<SceneObject> Onlooker() {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	// The camera also stands in while there is no player. With neither, FollowTarget leaves the
	// emitter where it is.
	if (player && CameraManager::Instance()->CameraMode() != cam::CameraMode::Fixed) return player;
	const Ref<Camera> camera = Camera::Main();
	return camera ? &camera->Host() : nullptr;
}

}

std::vector<std::unique_ptr<WeatherEffectController>> WeatherEffectController::CreateAll(const EnvironmentParam& p,
																						 Ref<SceneObject> group) {
	std::vector<std::unique_ptr<WeatherEffectController>> all;
	const auto add = [&]<class Kind = WeatherEffectController>(const WeatherEffectShape& shape, const float& amount,
															   RateBy rateBy, std::type_identity<Kind> = {}) {
		// A shape without a template is left out, so a place in the list doesn't stand for a fixed
		// kind.
		if (shape.particles && group) all.push_back(std::make_unique<Kind>(p, shape, amount, rateBy, group));
	};
	add(p._rainEffect, p._weatherRainEffect, RateBy::Wind);
	add(p._stormEffect, p._weatherStormEffect, RateBy::Amount);
	add(p._snowEffect, p._weatherSnowEffect, RateBy::Wind);
	add(p._SnowStormEffect, p._weatherSnowStormEffect, RateBy::Amount,
		std::type_identity<WeatherEffectController_SnowStorm>());
	add(p._SpringEffect, p._weatherSpringEffect, RateBy::Wind);
	add(p._AutumnEffect, p._weatherAutumnEffect, RateBy::Wind);
	add(p._StarbloomEffect, p._weatherStarbloomEffect, RateBy::Wind);
	add(p._AirFlowEffect, p._weatherAirFlowEffect, RateBy::Wind, std::type_identity<WeatherEffectController_AirFlow>());
	add(p._ShootingStarEffect, p._weatherShootingStarEffect, RateBy::Amount);
	return all;
}

void WeatherEffectController::Update(Vector2 windDirection) {
	const bool falls = _amount > 0;
	// Kept in a variable, because the copy is made just below and the filling of the air further
	// down still has to know that it is new.
	const bool isNew = falls && !_particleSystem;
	if (isNew) {
		_particleSystem = _shape.particles->Host().Copy(_group)->Get<ParticleSystem>();
		_particleSystem->Host().SetRotation(Quaternion::Identity);
	}
	if (!_particleSystem) return;
	// The emitter is moved along even after the amount has dropped to 0, while its shape stays as
	// it was last set.
	FollowTarget(windDirection);
	// Shaping comes before the simulation below, so that the air is filled with this frame's rate
	// and drift.
	if (falls) OnUpdate(*_particleSystem, windDirection);
	// Who steps out of a door finds the air already full.
	if (isNew && PartMapManager::Instance()->IsRunning()) _particleSystem->Simulate(_particleSystem->life.to);
	// Play and Stop are called only when the state has to turn, not in each frame.
	if (falls == _particleSystem->IsPlaying()) return;
	if (falls) {
		_particleSystem->Play();
	} else {
		_particleSystem->Stop();
	}
}

void WeatherEffectController::FollowTarget(Vector2 windDirection) {
	// Looked up only when there is none, so a target from ChangeConstraintTarget isn't replaced by
	// the onlooker while it lives.
	if (!_target) _target = Onlooker();
	if (!_target) return;
	// Hangs the emitter upwind. With a wind of (1, 0) and a curve value of 3 it moves by -3 along
	// x, on top of the template's own offset.
	const Vector2 upwind = -windDirection * _shape.position.Evaluate(_environmentParam._windSpeed);
	const Vector3 offset = _shape.particles->Host().LocalPosition() + Vector3{upwind.x, 0, upwind.y};
	_particleSystem->Host().SetPosition(_target->Position() + offset);
}

void WeatherEffectController::OnUpdate(ParticleSystem& emitter, Vector2 windDirection) {
	const float wind = _environmentParam._windSpeed;
	emitter.rate = _shape.rate.Evaluate(_rateBy == RateBy::Wind ? wind : _amount);
	// An empty curve leaves the template's value alone. The vertical drift is carried over here
	// for the same reason, as it has a curve of its own.
	if (!_shape.xz.IsEmpty()) {
		const Vector2 along = windDirection * _shape.xz.Evaluate(wind);
		emitter.drift = {along.x, emitter.drift.y, along.y};
	}
	if (!_shape.y.IsEmpty()) emitter.drift.y = _shape.y.Evaluate(wind);
	if (!_shape.startLifetime.IsEmpty()) emitter.life.from = emitter.life.to = _shape.startLifetime.Evaluate(wind);
}

void WeatherEffectController::ChangeConstraintTarget(Ref<SceneObject> target) {
	// Dropped while there is no emitter. Passing none hands the emitter back to the onlooker at
	// the next Update.
	if (_particleSystem) _target = target;
}

void WeatherEffectController::ForceKill() {
	// The reference is cleared with the object, so the next Update with an amount above 0 makes a
	// new copy.
	if (_particleSystem) std::exchange(_particleSystem, nullptr)->Host().Destroy();
	_target = nullptr;
}

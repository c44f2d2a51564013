/*
 * Moves fruit with the wind and starts looping objects out of step. The fruit finds the
 * environment's parameters when created, notes its resting pose at the start and registers with
 * the common updater, which then calls ExternalLateUpdate. Each of those calls builds the pose
 * from the resting one, so nothing adds up but the phase of the swing.
 */
#include "game/environment/scenery/AmbientMotion.h"

#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "engine/base/Time.h"
#include "engine/picture/Camera.h"
#include "game/core/update/CommonUpdater.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"

COMPONENT(FruitWindAnimation)
COMPONENT(RandomStartAnimation)

void FruitWindAnimation::Publish(Publisher& fields) {
	fields.Optional("rotateCycleRateMin", &FruitWindAnimation::rotateCycleRate_Min);
	fields.Optional("rotateCycleRateMax", &FruitWindAnimation::rotateCycleRate_Max);
	fields.Optional("rotatePowerXMin", &FruitWindAnimation::rotatePower_x_Min);
	fields.Optional("rotatePowerXMax", &FruitWindAnimation::rotatePower_x_Max);
	fields.Optional("rotatePowerZMin", &FruitWindAnimation::rotatePower_z_Min);
	fields.Optional("rotatePowerZMax", &FruitWindAnimation::rotatePower_z_Max);
}

void FruitWindAnimation::OnStart() {
	if (!_initialized) return;
	originPositon = Host().Position();
	originRotate = Host().LocalEulerAngles();
	updateIndex = util::CommonUpdater::Instance()->Registerbehaviour(*this);
	util::CommonUpdater::Instance()->RegisterUpdateFlag(updateIndex, util::CommonUpdater::UpdateType::Late);
}

void FruitWindAnimation::OnDestroy() {
	// The index stays -1 if OnStart gave up before registering.
	if (updateIndex >= 0 && util::CommonUpdater::ExistsInstance())
		util::CommonUpdater::Instance()->UnRegisterbehaviour(updateIndex);
}

void FruitWindAnimation::ExternalLateUpdate() {
	const Ref<Camera> camera = Camera::Main();
	// Squared lengths are compared, which spares a root: 65 * 65 = 4225. Beyond that the fruit
	// keeps its last pose.
	if (!camera || (camera->Host().Position() - Host().Position()).SqrLength() > ANIMATE_DISTANCE_SQL) return;
	if (const auto lighting = EnvironmentLightingBehaviour::Instance()) windDirection = lighting->WindDirection();
	const EnvironmentParam& param = *_environmentParam;
	const float wind = param._windSpeed;

	// The wind's direction is flat, so its y goes to the z axis, and the vertical part of the lean
	// doesn't depend on it.
	const Vector3 lean = Scale(param._home_TreeWindPower, {windDirection.x, 1, windDirection.y});
	Host().SetPosition(originPositon + lean * (wind * param._home_TreeScale));

	// The phase is summed up, so a change of wind alters the speed without a jump. At a wind of
	// 0.5 the default rates give 17.5 * 0.5 = 8.75 radians a second, before the random factor
	// slows it.
	timeCycle +=
		Time::Delta() * Random::Range(0.5f, 1.0f) * Lerp(rotateCycleRate_Min, rotateCycleRate_Max, wind) * wind;
	const Vector3 swing = {Lerp(rotatePower_x_Min, rotatePower_x_Max, wind) * windDirection.x, 0,
						   Lerp(rotatePower_z_Min, rotatePower_z_Max, wind) * windDirection.y};
	// Wind counts twice, in the range and here: at 0.5 along x, the default swing reaches 7.5 *
	// 0.5 = 3.75 degrees.
	Host().SetLocalEulerAngles(originRotate + swing * (std::sin(timeCycle) * wind));
}

void RandomStartAnimation::OnStart() {
	Animator& animator = *Host().Get<Animator>();
	// Plays the state the animator already names, with a random starting point.
	animator.Play(animator.StateName(), 0, Random::Value());
}

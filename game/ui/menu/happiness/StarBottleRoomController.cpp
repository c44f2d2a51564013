/*
 * Turns the page's commands into changes of the scene: fill, bottles, cork, camera, star, streams
 * and pond. Init runs once after loading and keeps the animator and the camera's own field of
 * view, which later calls build on. Setup and UnSetup frame each showing, and also switch the
 * lighting and the lamp limit, which reach beyond this room. Before an animation InitParticles
 * readies the effects and fixes the star's size, which SetStarScaleRate then shrinks as the star
 * is poured out.
 */
#include "game/ui/menu/happiness/StarBottleRoomController.h"

#include "engine/animation/Animator.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/PartMapManager.h"
#include "game/items/quest/QuestInfo.h"
#include "masterdata/HappinessParam.h"

namespace ui {

namespace {

constexpr int ROOM_LAMPS = 8, FIELD_LAMPS = 0;
constexpr const char* POND_STATE = "fn_stb_03_01_full";

void PlayOrStop(ParticleSystem& effect, bool isPlay) {
	if (isPlay)
		effect.Play();
	else
		effect.Stop();
}

}

void StarBottleRoomController::Pace::Publish(Publisher& fields) {
	fields.Optional("sharePerSecond", &Pace::PercentPerSecond);
	fields.Optional("shortestPouring", &Pace::MinAnimationTime);
	fields.Optional("streamStopsBefore", &Pace::StartDustStopTime);
	fields.Optional("afterFilled", &Pace::DelayAfterFilled);
	fields.Optional("afterFlare", &Pace::DelayAfterMaxFilled);
	fields.Optional("afterCork", &Pace::DelayAfterColk);
	fields.Optional("afterAll", &Pace::DelayAfterAll);
}

COMPONENT(StarBottleRoomController)
void StarBottleRoomController::Publish(Publisher& room) {
	using Room = StarBottleRoomController;
	room.Required("camera", &Room::_camera);
	room.Required("resultCameraPlaces", &Room::_onResultCameraPos);
	room.Required("menuCameraPlaces", &Room::_onMenuCameraPos);
	room.Required("bottles", &Room::_bottles);
	room.Required("frontBottle", &Room::_frontBottle);
	room.Required("frontBottleScales", &Room::_starScaleList);
	room.Required("liquid", &Room::_liquidRenderer);
	room.Required("cork", &Room::_colk);
	room.Required("light", &Room::_frontBottleLight);
	room.Optional("lightIntensity", &Room::_frontBottleLightIntencity);
	room.Required("star", &Room::_star);
	room.Optional("smallestStar", &Room::_starEffectSizeMin);
	room.Optional("largestStar", &Room::_starEffectSizeMax);
	room.Required("stream", &Room::_stardust);
	room.Required("stepFlare", &Room::_starStep);
	room.Required("fullFlare", &Room::_starStep_max);
	room.Required("fullGlow", &Room::_starFull_efffect);
	room.Required("corking", &Room::_starFull_comp);
	room.Required("noGain", &Room::_bottle_zero);
	room.Required("brimming", &Room::_stardust_full);
	room.Required("runningOver", &Room::_stardust_full2);
	room.Required("dripping", &Room::_stardust_overflow);
	room.Required("pond", &Room::_stardust_pond);
	room.Optional("pondSpeed", &Room::_flow_animation_speed);
	room.Optional("pace", &Room::_pace);
}

void StarBottleRoomController::Init() {
	SetRate(0);
	SetActiveAnimParticles(false);
	_animator = _frontBottle->Get<Animator>();
	// Kept before SetTarget first changes the camera. SetTarget scales from this value, so
	// repeated calls don't widen the view further and further.
	_baseFoV = _camera->fieldOfView;
}

void StarBottleRoomController::Setup(Ref<RenderTexture> texture) {
	const int level = GameInfo::Instance()->QuestInfo().GetHappinessLevel(HAPPINESSPARAM::HappinessDefault);
	SetBackGroundBottles(level);
	SetFrontBottoleSizeLevel(level);
	SetColkActive(false);
	SetTarget(texture);
	// The camera is switched on only after it has its target, so that it draws into the texture
	// from the start.
	_camera->SetEnabled(true);
	EnvironmentManager::Instance()->ChangeResultLighting(true);
	Light::SetLampLimit(ROOM_LAMPS);
}

// A narrow screen sees more above and below, so that it loses no bottle at the sides.
void StarBottleRoomController::SetTarget(Ref<RenderTexture> texture) {
	_camera->SetTarget(texture);
	// At 4:3 the factor is 1.778 / 1.333 = 1.333, and a field of view of 30 becomes 40. A screen
	// wider than 16:9 would give less than 1, so Max keeps the normal view there.
	_camera->fieldOfView = Max(_baseScreenRatio / _camera->Aspect(), 1.0f) * _baseFoV;
}

void StarBottleRoomController::UnSetup() {
	SetBackGroundBottles(0);
	_camera->SetEnabled(false);
	EnvironmentManager::Instance()->ChangeResultLighting(false);
	// The former limit isn't remembered but worked out from the current map, so this is right even
	// if the map has changed since Setup.
	Light::SetLampLimit(PartMapManager::Instance()->IsFieldMap() ? FIELD_LAMPS : ROOM_LAMPS);
}

// The bottles and the camera

float StarBottleRoomController::Rate() const { return _liquidRenderer->OwnMaterial()->GetFloat(PARAM_NAME_FILLRATE); }

void StarBottleRoomController::SetRate(float value) {
	for (int i = 0; i < _liquidRenderer->MaterialCount(); i++)
		_liquidRenderer->OwnMaterial(i)->SetFloat(PARAM_NAME_FILLRATE, value);
	// Only the light is clamped; the materials get the value as it is. With the default intensity,
	// a rate of 0.5 gives 0.5 * 0.03 = 0.015.
	_frontBottleLight->intensity = Clamp01(value) * _frontBottleLightIntencity;
}

void StarBottleRoomController::SetBackGroundBottles(int level) {
	// Level 3 shows the bottles 0, 1 and 2; level 0 hides them all, and a level above their number
	// shows them all.
	for (int i = 0; const auto& bottle : _bottles) bottle->SetActive(i++ < level);
}

void StarBottleRoomController::SetFrontBottoleSizeLevel(int level) {
	// The list needs an entry for each level from 0 to 8, as at() throws beyond its end. The same
	// holds for both lists of camera places.
	_frontBottle->SetLocalScale(Vector3::One * _starScaleList.at(level));
}

void StarBottleRoomController::SetColkActive(bool active) { _colk->SetActive(active); }

void StarBottleRoomController::SetUpCameraMenu(int level) {
	_camera->Host().SetLocalPosition(_onMenuCameraPos.at(level));
}

void StarBottleRoomController::SetUpCameraResult(int level) {
	_camera->Host().SetLocalPosition(_onResultCameraPos.at(level));
}

// The star and its stream

void StarBottleRoomController::InitParticles(float starScaleRate) {
	SetActiveAnimParticles(false); // An effect that is switched off stops, and loses its particles.
	SetActiveAnimParticles(true);
	// With the default sizes a rate of 0.5 gives Lerp(0.5, 1.5, 0.5) = 1. This must be set before
	// SetStarScaleRate, which multiplies by it.
	_starScale = Lerp(_starEffectSizeMin, _starEffectSizeMax, starScaleRate);
	SetStarScaleRate(0);
	// An earlier PlayStarDustPond(false) leaves the speed at 0, and a pond played after that would
	// stand still.
	_stardust_pond->SetSpeed(_flow_animation_speed);
}

void StarBottleRoomController::SetStarScaleRate(float rate) {
	// The rate is the part already gone: at 0.25 a star of scale 1.2 is drawn at 0.9, and from 1
	// on it has no size and stops.
	_star->Host().SetLocalScale(Vector3::One * (_starScale * (1 - Clamp01(rate))));
	if (rate >= 1) _star->Stop();
}

void StarBottleRoomController::PlayStar() { _star->Play(); }
void StarBottleRoomController::PlayStarDust() { _stardust->Play(); }
void StarBottleRoomController::StopStarDust() { _stardust->Stop(); }

// The pond stays hidden until it is played.
void StarBottleRoomController::SetActiveAnimParticles(bool active) {
	SetActiveDusts(active);
	for (const auto& effect : {_star, _starFull_comp, _starStep_max, _starStep, _bottle_zero, _starFull_efffect})
		effect->Host().SetActive(active);
	if (!active) _stardust_pond->Host().SetActive(false);
}

void StarBottleRoomController::SetActiveDusts(bool active) {
	for (const auto& dust : {_stardust, _stardust_full, _stardust_full2, _stardust_overflow})
		dust->Host().SetActive(active);
}

// What the bottle does

void StarBottleRoomController::PlayBottleZero() { _bottle_zero->Play(); }

// Both flares fire the same trigger on the bottle's animator and differ only in their particles.
void StarBottleRoomController::PlayBottleEmission(bool isStep) {
	(isStep ? _starStep : _starStep_max)->Play();
	_animator->SetTrigger(EMISSION_ANIMATION_TRIEGGER);
}

void StarBottleRoomController::PlayBottleMax() {
	PlayBottleEmission(false);
	PlayBottleMaxEffect(true);
}

void StarBottleRoomController::PlayBottleMaxEffect(bool isPlay) {
	// Switched on before it is played, since the glow may have been hidden by an earlier call with
	// false.
	_starFull_efffect->Host().SetActive(isPlay);
	PlayOrStop(*_starFull_efffect, isPlay);
}

void StarBottleRoomController::PlayBottleColkOn() {
	_starFull_comp->Play();
	SetColkActive(true);
}

void StarBottleRoomController::PlayStardustFull(bool isPlay) { PlayOrStop(*_stardust_full, isPlay); }

// The last bottle

void StarBottleRoomController::PlayStardustFull2(bool isPlay) { PlayOrStop(*_stardust_full2, isPlay); }
void StarBottleRoomController::PlayStarDustOverFLow(bool isPlay) { PlayOrStop(*_stardust_overflow, isPlay); }

// Playing starts the pond from nothing but leaves its speed alone, so after a pause InitParticles
// or SetFillPondSpeedRate has to set the speed first.
void StarBottleRoomController::PlayStarDustPond(bool isPlay) {
	if (isPlay)
		SkipOverFlowDust(0);
	else
		_stardust_pond->SetSpeed(0);
}

void StarBottleRoomController::SkipOverFlowDust(float rate) {
	_stardust_pond->Host().SetActive(true);
	_stardust_pond->Play(POND_STATE, 0, rate);
	_stardust_pond->Pose();
}

void StarBottleRoomController::SetFillPondSpeedRate(float rate) {
	// The rate is the share of the normal duration, and has to be above 0. At 0.5 the pond runs
	// twice as fast and is full in half of FillTableAnimationTime.
	_stardust_pond->SetSpeed(_flow_animation_speed / rate);
}

float StarBottleRoomController::FillTableAnimationTime() const {
	// The duration at normal speed, whatever SetFillPondSpeedRate has set: a clip of 4 seconds at
	// a flow speed of 2 takes 2. The pond's clip must be the first in its graph.
	return _stardust_pond->Graph()->Clips().front()->Length() / _flow_animation_speed;
}

} // namespace ui

/*
 * Gives fences and sprinklers their visible behaviour and hands touches on tile models to the
 * field's controller. Fence and Sprinkler share a pattern: Initialize subscribes to a game event
 * and at once calls the handler with the current value, and OnDestroy unsubscribes if the
 * singleton still exists. Sprinkler's handler starts or stops the jets, and OnUpdate turns the
 * head while they exist. ObstacleStone holds nothing but the controller, which must be set before
 * the first touch.
 */
#include "game/farm/FarmItems.h"

#include "engine/base/Time.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/farm/CropFieldController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/FarmItemParam.h"

namespace farm {

void Fence::Initialize() {
	env::WeatherController& weather = EnvironmentManager::Instance()->Weather();
	weather.CurrentWeatherChange.Subscribe({this, &Fence::OnWeatherChange});
	OnWeatherChange(weather.CurrentWeather());
}

void Fence::OnDestroy() {
	if (!EnvironmentManager::ExistsInstance()) return;
	EnvironmentManager::Instance()->Weather().CurrentWeatherChange.Unsubscribe({this, &Fence::OnWeatherChange});
}

void Fence::OnWeatherChange(WEATHERID::Defs weather) {
	const bool isBad = weather != WEATHERID::Sunny && weather != WEATHERID::Starbloom;
	// Goes on only when the weather turns from fair to bad or back; Sunny to Starbloom changes
	// nothing. As _light starts false, a fence set up in fair weather leaves its renderers
	// untouched.
	if (std::exchange(_light, isBad) == isBad) return;
	for (const Ref<MeshRenderer>& renderer : Host().GetAllBelow<MeshRenderer>()) {
		Properties block = renderer->PropertyBlock();
		block.SetInt("_badWeather", isBad);
		renderer->SetPropertyBlock(block);
	}
}

void Sprinkler::Initialize(std::shared_ptr<const FarmItemInfo> farmItemInfo) {
	_rotate = Host().Find("rotate");
	if (!_rotate) return;
	_farmItemInfo = std::move(farmItemInfo);
	_effectPoint = Host().Find("EffectPoint");
	if (!_effectPoint) _effectPoint = _rotate;
	GameInfo::Instance()->TimeChange.Subscribe({this, &Sprinkler::OnTimeChange});
	OnTimeChange(GameInfo::Instance()->Time());
}

void Sprinkler::OnDestroy() {
	if (GameInfo::ExistsInstance()) GameInfo::Instance()->TimeChange.Unsubscribe({this, &Sprinkler::OnTimeChange});
}

void Sprinkler::OnTimeChange(TimeInfo time) {
	// Both bounds are exclusive: at exactly 6:00 or 7:00 this handler stops the jets.
	const bool isDue = !_farmItemInfo->TodayPlace && time > EffectStartTime && time < EffectEndTime;
	if (isDue)
		PlayEffect();
	else
		StopEffect();
}

void Sprinkler::PlayEffect() {
	// Furrow::OnDayFinished calls this directly, also for a model without "rotate", whose
	// _farmItemInfo was never set.
	if (!_rotate) return;
	const auto spray = TableAccessor::FarmItemParam()->effect(_farmItemInfo->FarmItemId);
	for (std::size_t i = 0; i < _effects.size(); i++) {
		// Fills only empty slots, so repeated calls within the hour don't stack effects.
		if (_effects[i]) continue;
		_effects[i] = EffectManager::Instance()->PlayEffect(
			spray, _effectPoint, Vector3::Zero, Quaternion::Euler(0, 180.0f * float(i), 0), Vector3::One, true);
	}
}

void Sprinkler::StopEffect() {
	for (Ref<ParticleSystem>& effect : _effects) {
		if (effect) effect->Stop();
		effect = nullptr;
	}
}

void Sprinkler::OnUpdate() {
	if (!_rotate || !IsSpraying()) return;
	// At 90 degrees a second a full turn takes four seconds. Repeat wraps the angle: 350 + 18
	// becomes 8.
	_rotate->SetLocalEulerAngles({0, Repeat(_rotate->LocalEulerAngles().y + RotateSpeed * Time::Delta(), 360), 0});
}

void ObstacleStone::SetCropFieldController(Ref<CropFieldController> owner) {
	_cropOwner = owner;
	SetEventOwner(owner->EventOwner());
}

bool ObstacleStone::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	return _cropOwner->CheckExecuteTouchDownEvent(touchDownPos, eventTargetPos, updateCursor);
}

bool ObstacleStone::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	return _cropOwner->OnTapEvent(tapResult, eventTargetPos, forceMove);
}

bool ObstacleStone::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
										 bool& updatedCursor) {
	return _cropOwner->JudgeNavMoveApproach(navMove, cursor, updatedCursor);
}

bool ObstacleStone::CheckExecuteTapEvent(bool& cancel) { return _cropOwner->CheckExecuteTapEvent(cancel); }
void ObstacleStone::OnCancelTapApproach() { _cropOwner->OnCancelTapApproach(); }

} // namespace farm

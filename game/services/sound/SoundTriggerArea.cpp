/*
 * Starts a sound when the player enters the area and fades it out when they leave, when the area
 * is disabled, or when the weather calls for another. StartSound picks the id by the current
 * weather and keeps the handle, and a valid handle is the sign for the other methods that there is
 * something to stop.
 */
#include "game/services/sound/SoundTriggerArea.h"

#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaWall.h"
#include "game/environment/weather/WeatherController.h"
#include "game/field/PartMapRoot.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/SoundFileKeys.h"

COMPONENT(SoundTriggerArea)

void SoundTriggerArea::Publish(Publisher& fields) {
	fields.Optional("soundFileId", &SoundTriggerArea::_soundFileId);
	fields.Optional("soundFileId2", &SoundTriggerArea::_soundFileId2);
	fields.Optional("soundFileId3", &SoundTriggerArea::_soundFileId3);
	fields.Optional("soundFileId4", &SoundTriggerArea::_soundFileId4);
	fields.Optional("isBgm", &SoundTriggerArea::_isBgm);
}

void SoundTriggerArea::OnCreate() {
	// Without a PartMapRoot on the scene's first root the area isn't registered, but it still
	// answers to the player's coming and going.
	if (auto root = Host().GetScene()->Roots().front()->Get<PartMapRoot>()) root->AddSoundTriggerArea(this);
}

SOUNDFILE::Defs SoundTriggerArea::GetSoundId() const {
	switch (EnvironmentManager::Instance()->Weather().CurrentWeather()) {
	case WEATHERID::Sunny:
	case WEATHERID::Starbloom:
		return _soundFileId;
	case WEATHERID::Rainy:
		return _soundFileId2;
	case WEATHERID::Snow:
		return _soundFileId3;
	case WEATHERID::BadWeather:
		return _soundFileId4;
	default:
		return SOUNDFILE::NONE;
	}
}

void SoundTriggerArea::StartSound() {
	_isEntered = true;
	const SOUNDFILE::Defs sound = GetSoundId();
	if (sound == SOUNDFILE::NONE) return;
	const SceneObject& place = Host().ChildCount() > 0 ? Host().Child(0) : Host();
	auto manager = SoundManager::Instance();
	// The handle stays empty when this music is playing already, and then leaving the area doesn't
	// fade it out.
	_handle = _isBgm ? manager->FadeInBGM(sound) : manager->FadeInSe(sound, place.Position());
}

void SoundTriggerArea::StopSound() {
	_isEntered = false;
	if (_isBgm) {
		SoundManager::Instance()->FadeOutBGM();
	} else {
		_handle.FadeOut().Forget();
	}
	_handle.Reset();
}

void SoundTriggerArea::OnWeatherChanged() {
	if (!_handle.IsValid()) return;
	// Stopping has to come first: StartSound replaces the handle, and an effect can't be faded out
	// without it.
	StopSound();
	StartSound();
}

void SoundTriggerArea::OnTriggerEnter(Ref<Collider> other) {
	if (!_handle.IsValid() && LocalAreaWall::GetPlayerTarget(other)) StartSound();
}

void SoundTriggerArea::OnTriggerExit(Ref<Collider> other) {
	if (_handle.IsValid() && LocalAreaWall::GetPlayerTarget(other)) StopSound();
}

void SoundTriggerArea::OnDisable() {
	if (_isEntered && _handle.IsValid()) StopSound();
}

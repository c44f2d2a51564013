/*
 * Fades in the scene's music when the component starts or, with waits set, once Play is called; a
 * locked track or the id NONE leaves the music as it is.
 */
#include "game/services/sound/BGMStarter.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/SoundFileKeys.h"

COMPONENT(BGMStarter)

void BGMStarter::Publish(Publisher& fields) {
	fields.Required("soundId", &BGMStarter::_soundId);
	fields.Optional("waits", &BGMStarter::_waits);
	fields.Operation("Play", &BGMStarter::Play);
}

void BGMStarter::OnStart() {
	if (!_waits) Play();
}

void BGMStarter::Play() {
	if (_soundId != SOUNDFILE::NONE && !GameInfo::Instance()->LockBGM) SoundManager::Instance()->FadeInBGM(_soundId);
}

#pragma once

#include "engine/world/Component.h"
#include "game/services/sound/AudioHandle.h"
#include "masterdata/SoundFile.h"

// A place of the field that sounds while the player is in it, as the weather there is: a river, the
// shore, a square with music of its own. The sound comes from the first child, if there is one.
class SoundTriggerArea : public Component {
public:
	void StartSound();
	void StopSound();
	void OnWeatherChanged();

	void OnCreate() override;
	void OnDisable() override;
	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	static void Publish(Publisher& fields);

private:
	SOUNDFILE::Defs GetSoundId() const;

	SOUNDFILE::Defs _soundFileId = SOUNDFILE::NONE;  // in clear weather
	SOUNDFILE::Defs _soundFileId2 = SOUNDFILE::NONE; // in rain
	SOUNDFILE::Defs _soundFileId3 = SOUNDFILE::NONE; // in snow
	SOUNDFILE::Defs _soundFileId4 = SOUNDFILE::NONE; // in a storm
	bool _isBgm = false;                             // true: music; false: an effect at its position
	AudioHandle _handle;
	bool _isEntered = false;
};

#pragma once

#include "game/core/SingletonBehaviour.h"
#include "masterdata/SoundFile.h"

// Plays every sound of the game by its id.
class SoundManager : public SingletonBehaviour<SoundManager> {
public:
	// Loads in the background; ready when IsInitialized says so.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return _isInitialized; }

	void PlaySe(SOUNDFILE::Defs sound) {} // silent, as yet

	// Follow the volumes that the player has set.
	void UpdateVolumeBGM() {}
	void UpdateVolumeSE() {}
	void UpdateVolumeENV() {}

	void SetUpdatePriority() override;

private:
	bool _isInitialized = false;
};

#pragma once

#include "engine/world/Component.h"
#include "masterdata/SoundFile.h"

// Starts a scene's music, unless the story has locked the one that plays.
class BGMStarter : public Component {
public:
	void Play();

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	SOUNDFILE::Defs _soundId = SOUNDFILE::NONE;
	bool _waits = false; // doesn't start before Play is called
};

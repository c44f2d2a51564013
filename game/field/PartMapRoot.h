#pragma once

#include "engine/world/Component.h"

#include <vector>

class SoundTriggerArea;

// The root of a part of the field, which passes on to it what happens in the world.
// Stand-in: only the weather is passed on.
class PartMapRoot : public Component {
public:
	void AddSoundTriggerArea(Ref<SoundTriggerArea> soundTrigger) { _soundTriggerAreaList.push_back(soundTrigger); }
	void OnWeatherChanged();

private:
	std::vector<Ref<SoundTriggerArea>> _soundTriggerAreaList;
};

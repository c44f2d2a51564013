/*
 * Keeps a stack of the enabled listeners, so that disabling the current one returns hearing to the
 * one enabled before.
 */
#include "engine/sound/AudioListener.h"

#include "engine/world/Publish.h"

#include <vector>

COMPONENT(AudioListener)

static std::vector<Ref<AudioListener>> listeners; // the enabled ones; the last was enabled last

Ref<AudioListener> AudioListener::Current() { return listeners.empty() ? nullptr : listeners.back(); }

void AudioListener::OnEnable() { listeners.push_back(this); }

void AudioListener::OnDisable() {
	// Empty references are dropped along the way.
	std::erase_if(listeners, [this](const Ref<AudioListener>& listener) { return !listener || listener == this; });
}

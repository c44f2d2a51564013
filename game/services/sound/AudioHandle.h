#pragma once

#include "engine/base/Task.h"

class AudioSource;
class AudioSourceCtrl;
class SceneObject;

// What a caller keeps of a sound that it has started, to stop or fade it later. Once the sound's channel
// plays something else, the handle no longer affects it. An empty one means that nothing was started.
class AudioHandle {
public:
	AudioHandle() = default;
	AudioHandle(Ref<AudioSourceCtrl> ctrl, Ref<AudioSource> source, Ref<SceneObject> owner);

	Ref<AudioSource> Source() const { return _source; }
	// True from the start until Stop or Reset, also when the sound has ended by itself.
	bool IsValid() const { return bool(_source); }

	void Stop();
	// The handle stays valid; call Reset to release it.
	Task<> FadeOut() const;
	void Reset();

	// Seconds, for all later fades of the channel, whoever uses it.
	void SetFadeTime(float time);
	// Moves the sound to where its owner is now.
	void OnUpdate();

private:
	Ref<AudioSourceCtrl> _controller;
	Ref<AudioSource> _source;
	Ref<SceneObject> _owner;
	int _start = 0; // identifies the sound among those that the channel has played
};

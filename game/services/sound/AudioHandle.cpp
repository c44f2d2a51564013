/*
 * Ties a caller to one sound on a shared channel by remembering the channel's start number. Stop
 * and FadeOut reach the channel only while that number is unchanged.
 */
#include "game/services/sound/AudioHandle.h"

#include "engine/sound/AudioSource.h"
#include "engine/world/SceneObject.h"
#include "game/services/sound/AudioSourceCtrl.h"

// ctrl must not be null, as its start number is read here.
AudioHandle::AudioHandle(Ref<AudioSourceCtrl> ctrl, Ref<AudioSource> source, Ref<SceneObject> owner)
	: _controller(ctrl), _source(source), _owner(owner), _start(ctrl->_start) {}

void AudioHandle::Stop() {
	if (_source && _controller->_start == _start) {
		_controller->EndStart();
		_source->Stop();
	}
	Reset();
}

Task<> AudioHandle::FadeOut() const {
	return _controller && _controller->_start == _start ? _controller->FadeOut() : Task<>();
}

// Keeps the controller, so SetFadeTime still reaches the channel afterwards.
void AudioHandle::Reset() {
	_source = nullptr;
	_owner = nullptr;
}

void AudioHandle::SetFadeTime(float time) {
	if (_controller) _controller->SetFadeTime(time);
}

void AudioHandle::OnUpdate() {
	if (_source && _owner) _source->Host().SetPosition(_owner->Position());
}

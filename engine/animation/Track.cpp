/*
 * Moves a time line forward once a frame and fires what it passes: first the signals in order of
 * time, then the clips, track by track. Playing goes through Reach, which compares the time before
 * with the new one. SetTime fires nothing itself: it marks the time as fresh, so that what stands
 * exactly there still fires on the next update. The flags that tell which clips are on live in the
 * tracks, but are written here.
 */
#include "engine/animation/Track.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"

#include <algorithm>

COMPONENT(Sequence)

void TrackClip::Publish(Publisher& clip) {
	clip.Optional("name", &TrackClip::name);
	clip.Required("start", &TrackClip::start);
	clip.Required("length", &TrackClip::length);
}

void Track::Publish(Publisher& track) { track.Required("clips", &Track::_clips); }

void Sequence::Signal::Publish(Publisher& signal) {
	signal.Required("time", &Signal::time);
	signal.Required("call", &Signal::call);
}

void Sequence::Publish(Publisher& sequence) {
	sequence.Optional("signals", &Sequence::_signals);
	sequence.Optional("length", &Sequence::_length);
	sequence.Optional("playsAtStart", &Sequence::_playsAtStart);
	sequence.Optional("unscaled", &Sequence::_unscaled);
	sequence.Operation("Play", &Sequence::Play);
	sequence.Operation("Pause", &Sequence::Pause);
	sequence.Operation("Stop", &Sequence::Stop);
}

float Sequence::Length() const {
	// The given length is a minimum: with 2 and a clip of 1 second starting at 3, the result is 4.
	float length = _length;
	for (const Signal& signal : _signals) length = Max(length, signal.time);
	for (const Ref<Track>& track : _tracks) {
		if (!track) continue;
		for (const TrackClip& clip : track->_clips) length = Max(length, clip.start + clip.length);
	}
	return length;
}

void Sequence::OnCreate() {
	_tracks = Host().GetAllBelow<Track>();
	// Stable, so signals at the same time are called in the order in which they were written.
	std::stable_sort(_signals.begin(), _signals.end(),
					 [](const Signal& a, const Signal& b) { return a.time < b.time; });
}

void Sequence::OnStart() {
	if (_playsAtStart) Play();
}

void Sequence::Play() {
	if (IsFinished()) SetTime(0);
	_isPlaying = true;
}

void Sequence::Pause() {
	_isPlaying = false;
	// Forgetting the clips makes one that is resumed in its middle start again.
	LeaveClips();
}

void Sequence::Stop() {
	Pause();
	SetTime(0);
}

void Sequence::SetTime(float seconds) {
	_time = Clamp(seconds, 0.0f, Length());
	_isFresh = true;
	LeaveClips();
}

// Clips at the present time will start again.
void Sequence::LeaveClips() {
	for (const Ref<Track>& track : _tracks) {
		if (track) std::fill(track->_isInside.begin(), track->_isInside.end(), false);
	}
}

void Sequence::OnUpdate() {
	if (!_isPlaying) return;
	const float length = Length();
	Reach(Min(_time + (_unscaled ? Time::UnscaledDelta() : Time::Delta()), length));
}

void Sequence::Reach(float time) {
	const float before = std::exchange(_time, time);
	const bool isFresh = std::exchange(_isFresh, false);
	// From 1.0 to 1.5, a moment at 1.5 is passed now and one at 1.0 was passed last time, unless
	// the time is fresh.
	auto isPassed = [&](float moment) { return moment <= time && (isFresh ? moment >= before : moment > before); };

	// The callee may stop or destroy the sequence.
	const Ref<Sequence> self = this;
	// A fresh time means that the callee has called SetTime, so the rest of this pass would belong
	// to the old time.
	auto goesOn = [&] { return self && _isPlaying && !_isFresh; };
	for (std::size_t i = 0; i < _signals.size(); i++) {
		if (!isPassed(_signals[i].time)) continue;
		_signals[i].call();
		if (!goesOn()) return;
	}
	for (std::size_t i = 0; i < _tracks.size(); i++) {
		const Ref<Track> track = _tracks[i];
		if (!track) continue;
		track->_isInside.resize(track->_clips.size());
		for (std::size_t j = 0; track && j < track->_clips.size(); j++) {
			const TrackClip& clip = track->_clips[j];
			const bool isInside = clip.start <= time && time < clip.start + clip.length;
			// A clip shorter than a frame may be jumped over; isPassed still gives it one start
			// and one frame.
			const bool isStarting = isPassed(clip.start) || (isInside && !track->_isInside[j]);
			track->_isInside[j] = isInside;
			if (isStarting) track->OnClipStart(clip);
			if (track && (isStarting || isInside)) track->OnClipFrame(clip);
			if (!goesOn()) return;
		}
	}
	if (time < Length()) return;
	// Cleared before the notice, so that a listener may call Play to begin again.
	_isPlaying = false;
	_finished();
}

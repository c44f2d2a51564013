#pragma once

#include "engine/base/Notice.h"
#include "engine/world/Callback.h"
#include "engine/world/Component.h"

#include <string>
#include <vector>

// A section of a track, in seconds. Its name says what the track plays then.
struct TrackClip {
	std::string name;
	float start = 0;
	float length = 0;

	static void Publish(Publisher&);
};

// One line of a sequence. It stands on the object of the Sequence or below it, which tells it
// when a clip comes on. What a clip does is up to the kind of track: it may play an
// animation of a screen, or a sound.
class Track : public Component {
public:
	const std::vector<TrackClip>& Clips() const { return _clips; }

	// Once each time the sequence comes into the clip, also when it starts in the middle of it.
	virtual void OnClipStart(const TrackClip& clip) {}
	// Each frame that the sequence is inside the clip, also the one in which it starts.
	virtual void OnClipFrame(const TrackClip& clip) {}

	static void Publish(Publisher&);

private:
	friend class Sequence;

	std::vector<TrackClip> _clips;
	std::vector<char> _isInside; // by clip: whether the sequence is within it
};

// Plays tracks in parallel on one time line, and calls operations at set times.
//
//	Sequence {
//		length = 60,
//		signals = { { time = 2.5, call = { 'Roll', 'OnTitleTextSignal' } } },
//	}
//
class Sequence : public Component {
public:
	struct Signal {
		float time = 0;
		Callback call;

		static void Publish(Publisher&);
	};

	// Continues from the present time, or from the start if it has finished.
	void Play();
	void Pause();
	void Stop(); // sets the time to 0
	bool IsPlaying() const { return _isPlaying; }

	// Seconds; it stops at the length.
	float Time() const { return _time; }
	void SetTime(float seconds);
	float Length() const;
	bool IsFinished() const { return _time >= Length(); }
	Notice<>& FinishedNotice() { return _finished; }

	void OnCreate() override;
	void OnStart() override;
	void OnUpdate() override;

	static void Publish(Publisher&);

private:
	void Reach(float time);
	void LeaveClips();

	std::vector<Signal> _signals;
	float _length = 0; // seconds; extended to the end of the last clip or signal
	bool _playsAtStart = false;
	bool _unscaled = false;

	std::vector<Ref<Track>> _tracks;
	float _time = 0;
	bool _isPlaying = false;
	bool _isFresh = true; // Clips and signals at the present time have not fired yet.
	Notice<> _finished;
};

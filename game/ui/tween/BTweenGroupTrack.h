#pragma once

#include "engine/animation/Track.h"

// A line of a Sequence that starts a group's animations: each clip plays the one of its name, once each time that
// the sequence comes into it. From there the tweens run by themselves.
//
//	BTweenGroupTrack { group = 'Title', clips = { { name = 'In', start = 0.5, length = 1 } } }
class TweenTrack : public Track {
public:
	static void Publish(Publisher& track);

protected:
	// Does nothing without a bound object, or when that has no such group.
	template <class Group>
	void PlayOn(const TrackClip& clip) const {
		if (const Ref<Group> group = _bound ? _bound->Get<Group>() : nullptr) group->Play(clip.name, true);
	}

private:
	Ref<SceneObject> _bound;
};

class BTweenGroupTrack : public TweenTrack {
public:
	void OnClipStart(const TrackClip& clip) override;
};

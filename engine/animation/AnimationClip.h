#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <string>
#include <vector>

class Skeleton;
struct ContentValue;

// A movement: how parts of a figure turn, move and grow over time, and what happens
// when. A clip without parts is a clock with events.
//
// Everything is relative to how a part stands in its template, so the same clip
// serves a tall and a small figure.
//
//	Clip 'wave' { length = 1.6, loop = true,
//		At(0)   { ['UpperArm.R'] = {0, 0, 130}, ['LowerArm.R'] = {0, 0, 20} },
//		At(0.4) { ['LowerArm.R'] = {0, 0, -25} },
//		Call(0.4) { 'PlayActionSE', 'SE_012' },
//	}
//
// Parts are the objects of that name below the animator's own, which is '.'. A part's value is its turn in Euler
// degrees, or { turn = …, move = …, scale = … }, or a named number of it such as { Smile = 0.5 }. Between its keys, a
// part moves smoothly and never beyond them. At(0.4) 'hit' is reached at full speed and stops dead.
class AnimationClip : public Object {
public:
	// Something that is called at its time on the components of the animator's object.
	struct Event {
		float time;
		std::string operation;
		std::string text;
	};

	explicit AnimationClip(const ContentValue& content, const Skeleton* skeleton = nullptr);
	~AnimationClip() override;

	const std::string& Name() const { return _name; }
	float Length() const { return _length; } // seconds, never 0
	bool IsLoop() const { return _loop; }
	const std::vector<Event>& Events() const { return _events; } // by time

	std::string Describe() const override { return "clip " + _name; }

	// The keyframes, made ready to be played.
	const struct Motion& GetMotion() const { return *_motion; }

private:
	std::string _name;
	float _length = 1;
	bool _loop = false;
	std::vector<Event> _events;
	std::unique_ptr<Motion> _motion;
};

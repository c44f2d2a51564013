#pragma once

#include <memory>
#include <string>
#include <vector>

class Skeleton;
struct ContentValue;

// An animation: keyframes that rotate, move and scale the parts of a figure, and events that fire
// at their times. A clip without parts only fires its events.
//
//	Clip 'wave' { length = 1.6, loop = true,
//		At(0)   { ['UpperArm.R'] = {0, 0, 130}, ['LowerArm.R'] = {0, 0, 20} },
//		At(0.4) { ['LowerArm.R'] = {0, 0, -25} },
//		Call(0.4) { 'PlayActionSE', 'SE_012' },
//	}
//
// Parts are the objects of that name below the animator's own, which is '.' ('..': its parent). Each has, at a moment,
// a rotation in Euler degrees, or several of { turn = …, move = …, scale = …, Smile = 100 }, where the last is a blend
// shape or a material's value. All are relative to the part's rest pose, so that a clip serves tall and
// small figures. Between its keys, a part moves smoothly and never beyond them. At(0.4) 'hit' is
// reached at full speed and stops dead.
//
// With a Skeleton, a hand or foot can be given a position, and its limb follows (inverse kinematics):
//
//	At(0) { ['Hand.R'] = { reach = {0.2, 0.8, 0.3}, turn = {0, 45, 0} } }   -- relative to the figure
//
// `holds = { ['Hand.L'] = 'Hand.R' }` makes the left hand's position relative to the right hand, as on a tool's handle.
// `late = { Head = 0.05 }` delays a part by that many seconds.
class AnimationClip {
public:
	// An operation that is called at its time on the components of the animator's object.
	struct Event {
		float time;
		std::string operation;
		std::string text;
	};

	explicit AnimationClip(const ContentValue& content, const Skeleton* skeleton = nullptr);
	~AnimationClip();

	const std::string& Name() const { return _name; }
	float Length() const { return _length; } // seconds, never 0
	bool IsLoop() const { return _loop; }
	const std::vector<Event>& Events() const { return _events; } // sorted by time

	// The keyframes, sampled for playing.
	const struct Motion& GetMotion() const { return *_motion; }

private:
	std::string _name;
	float _length = 1;
	bool _loop = false;
	std::vector<Event> _events;
	std::unique_ptr<Motion> _motion;
};

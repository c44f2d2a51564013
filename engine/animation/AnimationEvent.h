#pragma once

#include <string>
#include <string_view>

// The argument of an operation that a clip calls. "StartInput" takes nothing, "PlayActionSE" a text,
// and "LeftFootStepSE" this record, for its weight.
//
//	void Player::Publish(Publisher& player) {
//		player.Operation("LeftFootStepSE", &Player::LeftFootStepSE);  // void LeftFootStepSE(const AnimationEvent&)
struct AnimationEvent {
	std::string_view name; // the operation's
	std::string_view text;
	float weight = 1; // the clip's blend weight, 0 to 1
};

// Lets published operations take the record; a call that doesn't come from a clip has weight 1.
namespace publishing {
template <class T>
T ArgumentFrom(const std::string& text);
template <>
AnimationEvent ArgumentFrom<AnimationEvent>(const std::string& text);
}

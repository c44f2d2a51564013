/*
 * Reads a clip from content: its fields, then its calls as events, while the keyframes go to
 * Motion. Whatever it doesn't know fails at the item concerned.
 */
#include "engine/animation/AnimationClip.h"

#include "engine/animation/Motion.h"
#include "engine/assets/ContentValue.h"

#include <algorithm>

AnimationClip::AnimationClip(const ContentValue& content, const Skeleton* skeleton) : _name(content.Label()) {
	if (_name.empty()) content.Fail("a clip needs a name");
	for (const ContentValue& field : content.fields) {
		if (field.name == "length")
			_length = float(field.Number());
		else if (field.name == "loop")
			_loop = field.Boolean();
		else if (field.name != "holds" && field.name != "late")
			field.Fail("a clip has no '" + field.name + "'");
	}
	// Written as a negation so that NaN is refused too.
	if (!(_length > 0)) content.Fail("a clip's length is above 0");
	for (const ContentValue& item : content.items) {
		if (item.IsCall("Call")) {
			if (item.items.empty() || item.items.size() > 2)
				item.Fail("an operation's name expected, and perhaps a text");
			_events.push_back(
				{TimeOf(item, _length), item.items[0].Text(), item.items.size() > 1 ? item.items[1].Text() : ""});
		} else if (!item.IsCall("At")) {
			item.Fail("At or Call expected");
		}
	}
	// Stable, so calls at the same time keep their order in the content.
	std::ranges::stable_sort(_events, {}, &Event::time);
	// Needs the checked length and the loop flag, so it comes last.
	_motion = std::make_unique<Motion>(content, _length, _loop, skeleton);
}

AnimationClip::~AnimationClip() = default;

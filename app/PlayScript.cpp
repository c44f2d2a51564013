/*
 * Plays a script one step after another by feeding keys and touches into ScriptedInput. Each wait
 * suspends the coroutine, so the game's frames go on between a press and its release. Steps that
 * can't be read are reported through Fail on the step or point itself.
 */
#include "app/PlayScript.h"

#include "engine/assets/ContentValue.h"
#include "engine/base/EnumNames.h"
#include "engine/input/ScriptedInput.h"

template <>
inline constexpr int EnumLast<Key> = int(Key::RightMeta);

namespace {

constexpr float moment = 0.1f; // as long as a tap or the way to the next point of a drag

Key KeyOf(const ContentValue& step) {
	Key key;
	if (!ParseEnumName(step.Label(), key)) step.Fail("no such key");
	return key;
}

Vector2 PointOf(const ContentValue& point) {
	if (point.items.size() != 2) point.Fail("{ x, y } expected"); // a table, or the step itself
	return {float(point.items[0].Number()), float(point.items[1].Number())};
}

// The label is counted from 0: Wait(2.5) has its seconds at 0, while Hold 'W' (2) has the key
// there and the seconds at 1.
float SecondsOf(const ContentValue& step, std::size_t label) {
	if (step.labels.size() <= label) step.Fail("for how many seconds?");
	return std::stof(step.labels[label]);
}

}

Task<> FollowPlayScript(std::string path, std::function<void(const std::string&)> savePicture) {
	for (const ContentValue& step : ContentFile::Read(path)) {
		if (step.IsCall("Wait")) {
			co_await UnscaledSeconds(SecondsOf(step, 0));
		} else if (step.IsCall("Press") || step.IsCall("Hold")) {
			Key key = KeyOf(step);
			ScriptedInput::Press(key);
			co_await UnscaledSeconds(step.IsCall("Hold") ? SecondsOf(step, 1) : moment);
			ScriptedInput::Release(key);
			// Gives the game a frame with the key up, so that a second press of the same key
			// counts as a new one.
			co_await NextFrame();
		} else if (step.IsCall("Tap")) {
			ScriptedInput::Touch(0, PointOf(step));
			co_await UnscaledSeconds(moment);
			ScriptedInput::Lift(0);
			co_await NextFrame();
		} else if (step.IsCall("Drag")) {
			for (const ContentValue& point : step.items) {
				// The finger isn't lifted between points, so they make one movement; three points
				// take 0.3 seconds before the lift.
				ScriptedInput::Touch(0, PointOf(point));
				co_await UnscaledSeconds(moment);
			}
			ScriptedInput::Lift(0);
			co_await NextFrame();
		} else if (step.IsCall("Picture")) {
			co_await EndOfFrame();
			savePicture(std::string(step.Label()));
		} else {
			step.Fail("no such step: '" + step.text + "'");
		}
	}
}

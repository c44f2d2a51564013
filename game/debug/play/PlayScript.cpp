#include "game/debug/play/PlayScript.h"

#include "engine/base/Log.h"
#include "engine/script/ScriptClass.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"

#include <fstream>
#include <iterator>

template <>
inline constexpr int EnumLast<Key> = int(Key::RightMeta);

namespace {

// Gives every deed all its arguments, so that each is bound once.
constexpr std::string_view PRELUDE = R"(
local function Either(byName, byPlace)
	return function(what, ...) return (type(what) == 'string' and byName or byPlace)(what, ...) end
end
local function Defaulting(deed, default) return function(what, how) return deed(what, how or default) end end
local waitUntil = WaitUntil
WaitUntil = function(what, holds, limit) waitUntil(what, function() return not not holds() end, limit or 20) end
WaitFor = Defaulting(WaitFor, 20)
WalkTo = Defaulting(WalkTo, 0.6)
Use = Defaulting(Either(UseObject, UsePlace), 1.2)
Tap = Either(TapShown, TapPlace)
Press = Defaulting(Hold, 0)
Pad = Defaulting(Pad, 0)
function Position() return { x = Coordinate(0), y = Coordinate(1), z = Coordinate(2) } end
)";

template <class E>
E Named(const std::string& name) {
	E value{};
	if (!ParseEnumName(name, value)) Fail("there is no '{}'", name);
	return value;
}

Vector2 PointOf(const ScriptValue& point) { return {point.Items().at(0).As<float>(), point.Items().at(1).As<float>()}; }

// Without a height, a place is as high as the player stands.
Vector3 PlaceOf(const ScriptValue& place) {
	const std::vector<ScriptValue> parts = place.Items();
	const float y = parts.size() > 2 ? parts[1].As<float>() : Playtester::Position().y;
	return {parts.at(0).As<float>(), y, parts.back().As<float>()};
}

void BindDeeds(Script& script, Playtester& tester) {
	const auto bind = [&](std::string_view name, auto deed) { SetScriptFunction(script, name, deed); };
	using Name = std::string;
	bind("Device", [&](Name device) { tester.SetDevice(Named<Playtester::Device>(device)); });
	bind("Wait", [&](float seconds) { tester.Seconds(seconds); });
	bind("WaitFor", [&](Name shown, float limit) { tester.WaitFor(shown, limit); });
	bind("WaitUntil", [&](Name what, Delegate<bool()> holds, float limit) { tester.WaitUntil(what, holds, limit); });
	bind("Expect", [&](Name what, ScriptValue holds) { tester.Expect(what, holds.As<bool>()); });
	bind("Choose", [&](Name button) { tester.Choose(button); });
	bind("Confirm", [&] { tester.Confirm(); });
	bind("WalkTo", [&](ScriptValue place, float reach) { tester.WalkTo(PlaceOf(place), reach); });
	bind("UseObject", [&](Name object, float reach) { tester.Use(object, reach); });
	bind("UsePlace", [&](ScriptValue place, float reach) { tester.Use(PlaceOf(place), reach); });
	bind("TapShown", [&](Name shown) { tester.Tap(shown); });
	bind("TapPlace", [&](ScriptValue point) { tester.Tap(PointOf(point)); });
	bind("TapWorld", [&](ScriptValue place) { tester.TapWorld(PlaceOf(place)); });
	bind("Drag", [&](ScriptValue way) { tester.Drag(PointOf(way.Items().at(0)), PointOf(way.Items().at(1))); });
	bind("Hold", [&](Name key, float seconds) { tester.Hold(Named<Key>(key), seconds); });
	bind("Pad", [&](Name button, float seconds) { tester.Hold(Named<PadButton>(button), seconds); });
	bind("Push", [&](ScriptValue direction, float seconds) { tester.Push(PointOf(direction), seconds); });
	bind("Type", [&](Name text) { tester.Type(text); });
	bind("Picture", [&](Name path) {
		if (!tester.Picture(path)) Fail("no picture could be written to {}", path);
	});
}

void BindQuestions(Script& script) {
	const auto bind = [&](std::string_view name, auto question) { SetScriptFunction(script, name, question); };
	bind("Shows", [](std::string shown) { return bool(ScreenReader::FindVisible(shown)); });
	bind("Look", [] { Log::Print(ScreenReader::Describe()); });
	bind("Say", [](std::string line) { Log::Print(line); });
	bind("Flag", [](int flag) { return GameInfo::Instance()->GetEventFlagInt(flag); });
	bind("Coordinate", [](int axis) {
		const Vector3 position = Playtester::Position();
		return axis == 0 ? position.x : axis == 1 ? position.y : position.z;
	});
}

}

void FollowPlayScript(const std::string& path, Playtester& tester) {
	std::ifstream file(path);
	if (!file) Fail("there is no script {}", path);
	Script script;
	BindDeeds(script, tester);
	BindQuestions(script);
	script.Run(PRELUDE, "the deeds");
	script.Run(std::string(std::istreambuf_iterator<char>(file), {}), path);
}

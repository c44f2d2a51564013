#include "game/debug/play/PlayScript.h"

#include "engine/Engine.h"
#include "engine/base/Failure.h"
#include "engine/base/Log.h"
#include "engine/script/ScriptClass.h"
#include "game/debug/play/PlayQuestions.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"

#include <filesystem>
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
local within = Within
Within = function(limit, holds) return within(limit, function() return not not holds() end) end
WaitFor = Defaulting(WaitFor, 20)
local walkTo = WalkTo
WalkTo = function(place, reach, limit) walkTo(place, reach or 0.6, limit or 120) end
Use = Defaulting(Either(UseObject, UsePlace), 1.2)
Tap = Either(TapShown, TapPlace)
Press = Defaulting(Hold, 0)
Pad = Defaulting(Pad, 0)
function Position() local place = Place() return { x = place[1], y = place[2], z = place[3] } end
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

// The game for whatever takes time. Once the player has closed it nothing does, and a script that waits in a loop
// would never end.
struct OpenGame {
	Playtester& tester;
	Playtester* operator->() const {
		if (Engine::IsQuitting()) Fail("the game has been closed");
		return &tester;
	}
};

void BindDeeds(Script& script, Playtester& tester) {
	const auto bind = [&](std::string_view name, auto deed) { SetScriptFunction(script, name, deed); };
	const OpenGame play{tester};
	using Name = std::string;
	bind("Device", [&](Name device) { tester.SetDevice(Named<Playtester::Device>(device)); });
	bind("Wait", [play](float seconds) { play->Seconds(seconds); });
	bind("WaitFor", [play](Name shown, float limit) { play->WaitFor(shown, limit); });
	bind("WaitUntil", [play](Name what, Delegate<bool()> holds, float limit) { play->WaitUntil(what, holds, limit); });
	bind("Within", [play](float limit, Delegate<bool()> holds) { return play->Within(limit, holds); });
	bind("StopWalksWhen", [&](Delegate<bool()> holds) { tester.IsInterrupted = holds; });
	const auto print = [](const std::string& text) {
		Log::Print(text);
		Log::Flush(); // Somebody may be watching.
	};
	bind("Look", [=] { print(ScreenReader::Describe()); });
	bind("Say", [=](Name line) { print(line); });
	bind("Expect", [&](Name what, ScriptValue holds) { tester.Expect(what, holds.As<bool>()); });
	bind("Choose", [play](Name button) { play->Choose(button); });
	bind("Confirm", [play] { play->Confirm(); });
	bind("WalkTo", [play](ScriptValue place, float reach, float limit) { play->WalkTo(PlaceOf(place), reach, limit); });
	bind("UseObject", [play](Name object, float reach) { play->Use(object, reach); });
	bind("UsePlace", [play](ScriptValue place, float reach) { play->Use(PlaceOf(place), reach); });
	bind("TapShown", [play](Name shown) { play->Tap(shown); });
	bind("TapPlace", [play](ScriptValue point) { play->Tap(PointOf(point)); });
	bind("TapWorld", [play](ScriptValue place) { play->TapWorld(PlaceOf(place)); });
	bind("Drag", [play](ScriptValue way) { play->Drag(PointOf(way.Items().at(0)), PointOf(way.Items().at(1))); });
	bind("Hold", [play](Name key, float seconds) { play->Hold(Named<Key>(key), seconds); });
	bind("Pad", [play](Name button, float seconds) { play->Hold(Named<PadButton>(button), seconds); });
	bind("Push", [play](ScriptValue direction, float seconds) { play->Push(PointOf(direction), seconds); });
	bind("Type", [play](Name text) { play->Type(text); });
	bind("Picture", [&](Name path) {
		if (!tester.Picture(path)) Fail("no picture could be written to {}", path);
	});
}

ScriptValue LoadFile(Script& script, const std::filesystem::path& path) {
	std::ifstream file(path);
	if (!file) Fail("there is no script {}", path.string());
	return script.Load(std::string(std::istreambuf_iterator<char>(file), {}), path);
}

}

void FollowPlayScript(const std::string& path, Playtester& tester) {
	Script script;
	script.ShowTracebacks();
	script.SetModuleLoader([&](std::string_view module) {
		return LoadFile(script, std::filesystem::path(path).replace_filename(Format("{}.lua", module)));
	});
	BindDeeds(script, tester);
	BindPlayQuestions(script);
	script.Run(PRELUDE, "the deeds");
	const Finally forget([&] { tester.IsInterrupted = nullptr; }); // it may be a function of this script
	LoadFile(script, path).Call();
}

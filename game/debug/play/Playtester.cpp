#include "game/debug/play/Playtester.h"

#include "engine/Engine.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Camera.h"
#include "engine/world/SceneObject.h"
#include "engine/world/World.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/IEventTouchObject.h"
#include "game/gimmick/schedule/HouseController.h"
#include "game/player/PlayerInputController.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <ctime>
#include <filesystem>
#include <utility>

#include <unistd.h>

namespace {

Vector2 CenterOf(SceneObject& object) { return RectTransform::Of(object).ScreenArea().Center(); }
Vector3 Level(Vector3 way) { return {way.x, 0, way.z}; }
float LevelDistance(Vector3 a, Vector3 b) { return Level(a - b).Length(); }

Vector2 OnScreen(Vector3 place) {
	const Vector3 point = Camera::Main()->WorldToScreen(place);
	return {point.x, point.y};
}

// Whether a finger there would reach the world.
bool IsInPlainView(Vector3 place) {
	const Vector3 point = Camera::Main()->WorldToViewport(place);
	if (point.z <= 0 || point.x < 0.05f || point.x > 0.95f || point.y < 0.05f || point.y > 0.95f) return false;
	return !ScreenReader::CoversWorldAt(OnScreen(place));
}

// How to push the stick for a way in the world.
Vector2 StickFor(Vector3 way) {
	const SceneObject& camera = Camera::Main()->Host();
	const Vector3 direction = Level(way).Normalized();
	return {Dot(direction, Level(camera.Right()).Normalized()), Dot(direction, Level(camera.Forward()).Normalized())};
}

// The corner of the way that comes next; the goal itself where there is no walkable ground.
// Nothing else would get a tap there.
bool IsBareGround(Vector3 place) {
	const Ray ray = Camera::Main()->ScreenRay(OnScreen(place));
	std::vector<Hit> hits;
	Physics::RaycastAll(hits, ray.origin, ray.direction, Distance(ray.origin, place), Physics::DefaultLayers,
						Physics::Triggers);
	const auto takesTap = [&](const Hit& hit) {
		if (hit.object->Layer() == Layers::Number("Stage") && Distance(hit.point, place) > 0.4f) return true;
		return hit.object->Get<evet::IEventTouchObject>() || hit.object->Get<evet::EventController>();
	};
	const Ref<SceneObject> target = chara::PlayerInputController::GetTarget(OnScreen(place), true).HitObject;
	const bool isBehindHouse = target && target->Get<gimmick::HouseController>();
	Vector3 tuft;
	return IsInPlainView(place) && !isBehindHouse && std::ranges::none_of(hits, takesTap) &&
		   !evet::EventManager::Instance()->OnPreGrassApproachIgnoreHp(OnScreen(place), tuft);
}

bool CanWalk(Vector3 from, Vector3 to) {
	NavMeshPath path;
	return Navigation::FindPath(from, to, path) && path.status == NavMeshPath::Status::Complete;
}

// The farthest bare ground towards the corner, or else beside that way, also after taps that led nowhere. Where there
// is none, grass gets mown.
Vector3 SpotToTap(Vector3 here, Vector3 corner, int vainTaps) {
	const Vector3 way = (corner - here).Normalized() * std::min((corner - here).Length(), 5.0f);
	const std::array<float, 9> sides{0, 12, -12, 25, -25, 40, -40, 60, -60};
	for (std::size_t i = 0; i < sides.size(); i++) {
		const float degrees = sides[(i + std::size_t(vainTaps)) % sides.size()];
		for (const float share : {1.0f, 0.85f, 0.7f, 0.55f, 0.4f, 0.25f}) {
			const auto spot = Navigation::NearestPoint(here + Quaternion::Euler(0, degrees, 0) * way * share, 1.5f);
			if (spot && LevelDistance(*spot, here) > 0.2f && IsBareGround(*spot) && CanWalk(here, *spot)) return *spot;
		}
	}
	return here + way * 0.25f;
}

Vector3 NextCorner(Vector3 from, Vector3 goal, float atLeast) {
	NavMeshPath path;
	if (!Navigation::FindPath(from, Navigation::NearestPoint(goal, 3).value_or(goal), path)) return goal;
	for (const Vector3 corner : path.corners) {
		if (LevelDistance(corner, from) > atLeast) return corner;
	}
	return goal;
}

Key KeyFor(PadButton button) {
	switch (button) {
	case PadButton::Up:
		return Key::Up;
	case PadButton::Down:
		return Key::Down;
	case PadButton::Left:
		return Key::Left;
	case PadButton::Right:
		return Key::Right;
	default:
		return Key::Enter;
	}
}

}

double Playtester::Worked() {
	timespec time{};
	clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
	return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

void Playtester::Frames(int count, float secondsEach) {
	for (int i = 0; i < count && !Engine::IsQuitting(); i++) {
		const double begin = OnFrame ? Worked() : 0;
		_engine.Run(1, secondsEach);
		if (OnFrame) OnFrame(Worked() - begin);
		_now += Time::UnscaledDelta();
	}
}

void Playtester::Seconds(float seconds) {
	const double end = _now + seconds - _step / 2;
	while (_now < end && !Engine::IsQuitting()) Frames(1);
}

bool Playtester::Within(float limit, Delegate<bool()> holds) {
	const double end = _now + limit;
	while (!holds()) {
		if (_now >= end || Engine::IsQuitting()) return false;
		Frames(1);
	}
	return true;
}

void Playtester::WaitUntil(std::string_view what, Delegate<bool()> holds, float limit) {
	if (!Within(limit, holds)) GiveUp(Format("waited {} s in vain until {}", limit, what));
}

void Playtester::WaitFor(std::string_view shown, float limit) {
	WaitUntil(Format("'{}' shows", shown), [&] { return bool(ScreenReader::FindVisible(shown)); }, limit);
}

void Playtester::Expect(std::string_view what, bool holds) {
	if (!holds) GiveUp(Format("expected that {}", what));
}

void Playtester::GiveUp(const std::string& why) {
	const std::string path = std::filesystem::temp_directory_path() / Format("dellby-failure-{}.png", getpid());
	Fail("{}\n{}{}", why, ScreenReader::Describe(), Picture(path) ? "A picture of it: " + path : "");
}

void Playtester::Choose(std::string_view name) {
	Ref<SceneObject> button;
	Vector2 before;
	const auto standsStill = [&] {
		button = ScreenReader::FindButton(name);
		if (!button || (_device == Device::Touch && !ScreenReader::TakesTouches(*button))) return false;
		return (std::exchange(before, CenterOf(*button)) - before).Length() < 0.5f;
	};
	WaitUntil(Format("'{}' can be chosen", name), standsStill);
	Seconds(0.5f); // A screen takes no input until all of it has come in.
	WaitUntil(Format("'{}' can be chosen", name), standsStill);
	if (_device == Device::Touch) return Tap(CenterOf(*button));
	MoveCursorTo(*button, name);
	PressOnDevice(PadButton::A);
}

// Goes the longer way of the two first, and the other when the cursor won't move.
void Playtester::MoveCursorTo(SceneObject& button, std::string_view name) {
	bool isBlocked = false;
	for (int presses = 0; presses < 60; presses++) {
		const Ref<SceneObject> cursor = ScreenReader::SelectedNear(button);
		if (cursor.Get() == &button) return;
		const Vector2 way = cursor ? CenterOf(button) - CenterOf(*cursor) : Vector2(0, -1);
		const bool isAcross = (std::abs(way.x) > std::abs(way.y)) != isBlocked;
		PressOnDevice(isAcross ? (way.x > 0 ? PadButton::Right : PadButton::Left)
							   : (way.y > 0 ? PadButton::Up : PadButton::Down));
		Seconds(0.2f);
		isBlocked = ScreenReader::SelectedNear(button) == cursor && !isBlocked;
	}
	GiveUp(Format("the cursor doesn't reach '{}'", name));
}

void Playtester::Confirm() {
	if (_device != Device::Touch) return PressOnDevice(PadButton::A);
	const Vector2 screen = Canvas::ScreenSize();
	Tap(Vector2(screen.x * 0.5f, screen.y * 0.15f));
}

Vector3 Playtester::Position() {
	const Ref<SceneObject> figure = World::FindWithTag("Player");
	if (!figure) Fail("there is no player");
	return figure->Position();
}

void Playtester::WalkTo(Vector3 place, float reach, float limit) {
	const double end = _now + limit;
	int vainSteps = 0; // since it last moved
	while (LevelDistance(Position(), place) > reach && !(IsInterrupted && IsInterrupted())) {
		const Vector3 here = Position();
		if (_now >= end || Engine::IsQuitting()) {
			SetStick({});
			GiveUp(Format("the way to ({}, {}) ends at ({}, {})", place.x, place.z, here.x, here.z));
		}
		// A tap finds its own way round near corners. A stick that is held up has cut one too early.
		StepToward(NextCorner(here, place, _device == Device::Touch ? 1.5f : vainSteps > 0 ? 0.05f : 0.3f), vainSteps);
		if (!World::FindWithTag("Player") || LevelDistance(Position(), here) > 20) break; // through a door
		vainSteps = LevelDistance(Position(), here) < 0.01f ? vainSteps + 1 : 0;
	}
	SetStick({});
	Frames(2);
}

void Playtester::StepToward(Vector3 corner, int vainSteps) {
	const Vector3 here = Position();
	if (_device != Device::Touch) {
		SetStick(StickFor(corner - here));
		return Frames(1);
	}
	if (!Camera::Main()) return Confirm(); // a tap has met somebody who was passing, and they talk
	const Vector3 spot = SpotToTap(here, corner, vainSteps);
	TapWorld(spot);
	Within(1, [&] { return !World::FindWithTag("Player") || LevelDistance(Position(), spot) < 0.3f; });
}

void Playtester::Face(Vector3 place) {
	const auto faces = [&] {
		return Dot(World::FindWithTag("Player")->Forward(), Level(place - Position()).Normalized()) > 0.9f;
	};
	if (faces()) return;
	SetStick(StickFor(place - Position()) * (_device == Device::Pad ? 0.5f : 1));
	Within(0.4f, faces);
	SetStick({});
}

void Playtester::Use(Vector3 place, float reach) {
	if (_device == Device::Touch) {
		if (!IsInPlainView(place)) WalkTo(place, std::max(reach, 2.5f));
		Seconds(0.3f);
		if (evet::EventManager::Instance()->EventIsRunning()) return; // A tap on the way has met it.
		return TapWorld(place);
	}
	WalkTo(place, reach);
	Face(place);
	Seconds(0.3f);
	PressOnDevice(PadButton::A);
}

void Playtester::Use(std::string_view object, float reach) {
	WaitUntil(Format("there is a '{}'", object), [&] { return bool(ScreenReader::FindNamed(object)); });
	Use(ScreenReader::FindNamed(object)->Position() + Vector3::Up * 0.4f, reach);
}

void Playtester::Tap(std::string_view shown) {
	Ref<SceneObject> object = ScreenReader::FindNamed(shown);
	if (!object) object = ScreenReader::FindVisible(shown);
	if (!object) GiveUp(Format("there is no '{}' to tap", shown));
	Tap(CenterOf(*object));
}

void Playtester::Tap(Vector2 place) { Drag(place, place, 0.04f); }
void Playtester::TapWorld(Vector3 place) { Tap(OnScreen(place)); }

void Playtester::Drag(Vector2 from, Vector2 to, float seconds) {
	const double begin = _now;
	for (float way = 0; way < 1 && !Engine::IsQuitting();) {
		way = float(_now - begin) / seconds;
		if (way > 0.999f) way = 1;
		ScriptedInput::Touch(0, Lerp(from, to, way));
		Frames(1);
	}
	ScriptedInput::Lift(0);
	Frames(2);
}

void Playtester::Hold(PadButton button, float seconds) {
	ScriptedInput::Press(Pad(), button);
	Frames(1);
	Seconds(seconds);
	ScriptedInput::Release(Pad(), button);
	Frames(1);
}

void Playtester::Hold(Key key, float seconds) {
	ScriptedInput::Press(key);
	Frames(1);
	Seconds(seconds);
	ScriptedInput::Release(key);
	Frames(1);
}

void Playtester::PressOnDevice(PadButton button) {
	if (_device == Device::Pad)
		Press(button);
	else
		Press(KeyFor(button));
}

void Playtester::Push(Vector2 direction, float seconds) {
	SetStick(direction);
	Seconds(seconds);
	SetStick({});
	Frames(1);
}

void Playtester::SetStick(Vector2 direction) {
	if (_device == Device::Pad) return ScriptedInput::Push(Pad(), PadStick::LeftStick, direction);
	constexpr float EIGHTH = 0.38f; // sine of half the angle between two of the keys' directions
	const auto set = [](Key key, float share) {
		if (share > EIGHTH)
			ScriptedInput::Press(key);
		else
			ScriptedInput::Release(key);
	};
	set(Key::W, direction.y);
	set(Key::S, -direction.y);
	set(Key::D, direction.x);
	set(Key::A, -direction.x);
}

void Playtester::Type(std::string_view text) {
	ScriptedInput::Type(text);
	Frames(2);
}

int Playtester::Pad() {
	if (_pad < 0) PlugInPad();
	return _pad;
}

void Playtester::PlugInPad() {
	_pad = ScriptedInput::AddPad();
	Frames(2);
}

void Playtester::UnplugPad() {
	ScriptedInput::RemovePad(Pad());
	Frames(2);
}

bool Playtester::Picture(const std::string& path) { return _engine.SavePicture(path); }

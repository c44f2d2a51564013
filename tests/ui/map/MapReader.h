#pragma once

#include "engine/input/ScriptedInput.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/map/icons/CharacterIcons.h"
#include "tests/PlayedGame.h"

#include <cstdlib>

// A player in the field who uses the map, and has read its tip.
class MapReader : public PlayedGame {
public:
	using State = WorldMapManagerState;

	explicit MapReader(std::string_view start, Device device = Device::Touch) : PlayedGame(FieldStart::Parse(start)) {
		SetDevice(device);
		SetFlag(TableAccessor::TipsDialogParam()->showFlag(TIPSDIALOGPARAM::Tips_Com_005));
	}

	static WorldMapManager& Map() { return *WorldMapManager::Instance(); }
	static WorldMapIconBase& Icon(int32_t id) { return *Map().IconDic().at(id); }
	static Vector2 OnScreen(const SceneObject& part) { return {part.Position().x, part.Position().y}; }
	static Vector2 OnScreen(const WorldMapIconBase& icon) { return OnScreen(icon.Host()); }
	// The place of the world that the map shows at a pixel, and the other way round.
	static Vector3 WorldAt(Vector2 pixel) {
		return Map().ConvertPositionCsToWs(Map().ConvertScreenPostoMapPos(pixel) / Map().CurrentScaleRate());
	}
	static Vector2 PixelOf(Vector3 place) { return OnScreen(Find("MapImage")) + Map().ConvertPosition(place); }

	bool ByTouch() const { return GetDevice() == Device::Touch; }
	void SetFlag(int32_t flag) {
		GameInfo::Instance()->SetEventFlag(flag, true);
		Frames(2);
	}
	void OpenMap() {
		if (ByTouch())
			Tap("MenuButton");
		else
			Press(PadButton::Start);
		WaitUntil("the map is open", [] { return Map().CurrentState() == State::WorldMapCursor; });
		Seconds(0.3f);
	}
	void WaitForArrival() {
		WaitUntil("the travel begins", [] { return PartMapManager::Instance()->IsRunning(); }, 2);
		WaitUntil("the travel ends", [] { return !PartMapManager::Instance()->IsRunning(); });
		Frames(3);
	}

	// Brings a place of the world into view and chooses it: with a drag and a tap, or with the stick and A.
	void Pick(Vector3 place) {
		if (ByTouch()) {
			const Vector2 middle{960, 520};
			for (int i = 0; i < 4 && Distance(PixelOf(place), middle) > 300; i++)
				SlowDrag(middle, middle - ClampLength(PixelOf(place) - middle, 380));
			return Tap(PixelOf(place));
		}
		const auto way = [&] { return PixelOf(place) - OnScreen(Find("MapCursor")); };
		for (int i = 0; i < 300 && way().Length() > 4; i++) {
			ScriptedInput::Push(Pad(), PadStick::LeftStick,
								way().Normalized() * Clamp(way().Length() / 60, 0.3f, 1.0f));
			Frames(1);
		}
		ScriptedInput::Push(Pad(), PadStick::LeftStick, {});
		Seconds(0.3f);
		Press(PadButton::A);
	}
	// The finger rests before it lifts, so this is no flick.
	void SlowDrag(Vector2 from, Vector2 to) {
		for (int frame = 0; frame <= 14; frame++) {
			ScriptedInput::Touch(0, Lerp(from, to, float(frame) / 10));
			Frames(1);
		}
		ScriptedInput::Lift(0);
		Frames(2);
	}

	// Leaves a picture in the folder that DELLBY_PICTURES names.
	void Show(const std::string& name) {
		if (const char* folder = std::getenv("DELLBY_PICTURES")) Picture(folder + ("/" + name) + ".png");
	}
};

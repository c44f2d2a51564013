#pragma once

#include "game/core/state/GameInfo.h"
#include "game/farm/CropFieldController.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/QuestParam.h"
#include "tests/PlayedGame.h"

// Plays the story with one device, and sits through whatever scene comes. It looks into the game only to know what a
// person would see on the screen.
//
// With DELLBY_PICTURES set to a folder, it leaves a picture there of every line that is said.
class StoryPlayer : public PlayedGame {
public:
	explicit StoryPlayer(Device device);                // from the first logo
	StoryPlayer(Device device, std::string_view words); // of a FieldStart

	static GameInfo& Game() { return *GameInfo::Instance(); }
	static int Has(Id<ITEMPARAM> item);
	static QUESTPARAM::Defs Task(); // the story's, as the HUD shows it
	static bool IsInEvent();
	static farm::CropFieldController& Field();

	bool Skips = false; // scenes that can be skipped

	void Go(std::string_view button); // chooses it, and waits for what follows
	void Back(std::string_view button = "Close");
	void GoOn();
	void Listen();             // until the controls are back
	void SitThroughTheNight(); // that has begun without the bed, and through the morning
	void ListenUntil(std::string_view shown);
	void Walk(Vector3 place, float reach = 0.6f);
	void Enter(Vector3 door);
	void LeaveRoom();
	void Approach(std::string_view object, float reach = 1.3f); // and uses it

	void Work(farm::TilePos tile);
	void FillCan();
	void Ship(int turnips);
	void Sleep(bool saves);
	void SitThroughTheRoll(); // up to the morning after

	// Short cuts, for what takes a player days.
	static void Give(Id<ITEMPARAM> item, int count);
	static void FillBottle();
	void Travel(Id<FASTTRAVEL> point);
	void Jump(Vector3 place);               // within the map
	void TalkTo(Id<CHARACTERPARAM> person); // who is brought here; hands over whatever they ask for
	void NextMorning();                     // goes home, sleeps, and steps out of the door
	void BringFullBottle();                 // fills it, and walks up to the Inkwell

	void Snapshot();

private:
	void Begin(Device device);
	void MoveToBox(int slot, int count);
};

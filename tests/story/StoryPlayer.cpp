/*
 * Plays stretches of the story with one input device and lets each deed settle before the next
 * begins. A deed in the field starts a scene, IsInEvent tells that one is under way, and Listen
 * calls GoOn until none is left. GoOn looks at the screen and gives it one fitting answer. Touch
 * can tap a thing directly, while pad and keyboard first have to stand in the right place, so many
 * steps come in two forms. The short cuts at the end change the game's state instead of playing
 * for it.
 */
#include "tests/story/StoryPlayer.h"

#include "engine/base/Text.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/QuestType.h"

#include <cstdlib>

namespace {

// The first lies on the field map, the second inside a room, so the two are never measured against
// each other.
constexpr Vector3 HOUSE_DOOR{54, 2, -5}, DOORWAY{0, 0, 300.2f};

bool Sees(std::string_view shown) { return bool(ScreenReader::FindVisible(shown)); }
bool IsOutdoors() { return PartMapManager::Instance()->IsFieldMap(); }

}

StoryPlayer::StoryPlayer(Device device) : PlayedGame(From::FirstLogo) {
	Begin(device);
	WaitFor("NewGame", 60);
	Seconds(2);
}

StoryPlayer::StoryPlayer(Device device, std::string_view words) : PlayedGame(FieldStart::Parse(words)) {
	Begin(device);
	Seconds(0.5f);
}

void StoryPlayer::Begin(Device device) {
	SetDevice(device);
	if (device != Device::Pad) UnplugPad();
	IsInterrupted = IsInEvent;
}

int StoryPlayer::Has(Id<ITEMPARAM> item) { return Game().ItemInfo().GetHaveItem(item, item::ItemInfo::Itembag, true); }
QUESTPARAM::Defs StoryPlayer::Task() { return Game().QuestInfo().GetTodoQuestId(QUESTTYPE::Main); }

// A scene that is only queued and a map that is still changing count too; otherwise the gap
// between two scenes would look like the end of both.
bool StoryPlayer::IsInEvent() {
	const evet::EventManager& events = *evet::EventManager::Instance();
	return events.EventIsRunning() || events.HasNextEvent() || PartMapManager::Instance()->IsRunning();
}

farm::CropFieldController& StoryPlayer::Field() {
	return *Find("CropField00_01/Field").Get<farm::CropFieldController>();
}

void StoryPlayer::Snapshot() {
	// Shared by all players in the process and moved on only when a picture is taken. Starting
	// from 1000 keeps the names equally long, so 1000.png, 1001.png and so on sort in the order of
	// the story.
	static int taken = 0;
	if (const char* folder = std::getenv("DELLBY_PICTURES")) Picture(Format("{}/{}.png", folder, 1000 + taken++));
}

// Screens and scenes.

void StoryPlayer::Go(std::string_view button) {
	Choose(button);
	Seconds(1);
}

void StoryPlayer::Back(std::string_view button) {
	if (GetDevice() == Device::Touch) Choose(button);
	if (GetDevice() == Device::Pad) Press(PadButton::B);
	if (GetDevice() == Device::Keyboard) Press(Key::Escape);
	Seconds(1);
}

// Does what the screen waits for, if anything.
void StoryPlayer::GoOn() {
	const bool byTouch = GetDevice() == Device::Touch;
	Seconds(0.3f);
	// The first match wins and one call gives one answer, so the callers loop. Where an answer and
	// the talk window's Next are both visible, the answer is chosen.
	if (Sees("Answer1")) {
		Seconds(0.3f);
		Snapshot();
		Go("Answer1");
	} else if (Shows("HandOver")) {
		Seconds(1);
		Snapshot();
		if (!byTouch) Press(PadButton::Down);
		Go("HandOver");
		Go("Yes");
	} else if (Shows("InputFieldDialog")) { // a name, which is suggested
		Go("OK");
	} else if (Sees("Decline")) { // somebody's own request
		Go("Decline");
		if (Sees("Yes")) Go("Yes");
	} else if (Skips && Sees("Skip")) {
		if (byTouch)
			Tap("Skip");
		else
			Press(PadButton::Start);
	} else if (Sees("TalkWindow/Next")) { // NOLINT(bugprone-branch-clone): the order counts
		Snapshot();
		Confirm();
	} else if (Shows("TipsDialog")) {
		Seconds(0.5f);
		if (!byTouch) return Confirm();
		// Each call turns one page; when there is no arrow left, the dialog is closed. If neither
		// button is visible yet, the next call looks again.
		if (Sees("ArrowR") || Sees("Close")) Go(Sees("ArrowR") ? "ArrowR" : "Close");
	} else if (UIIngame::Instance()->SelectBar().CurrentState() == SelectBar::State::Selecting) {
		if (byTouch)
			Tap("Carousel/Shown/List/Frame");
		else
			Confirm();
	} else if (Shows("DayResultDeliveryBox") || Shows("DayResultHonestyBox")) {
		Snapshot();
		Confirm();
	}
}

void StoryPlayer::Listen() {
	// The 0.2 seconds let a following scene begin before the loop takes the pause for the end.
	// GoOn waits at least 0.3 seconds, so 600 steps are three minutes or more. Without any scene
	// this returns almost at once.
	for (int steps = 0; steps < 600 && Within(0.2f, IsInEvent); steps++) GoOn();
	Expect("the controls are back", !IsInEvent());
}

// Has to be called before the date turns, because it waits for a day other than the one it finds.
// The loop then works through screens that come while no event is running, where Listen might stop
// too early.
void StoryPlayer::SitThroughTheNight() {
	const int today = Game().Date()._day;
	WaitUntil("it is tomorrow", [=] { return Game().Date()._day != today; });
	for (int steps = 0;
		 steps < 100 && !Within(0.3f, [] { return evet::EventManager::Instance()->EventIsRunning(); }); steps++)
		GoOn();
	Listen();
}

void StoryPlayer::ListenUntil(std::string_view shown) {
	// Goes by the screen alone, not by IsInEvent, and answers nothing more once the text is
	// visible, so the caller finds that screen untouched.
	for (int steps = 0; steps < 100 && !Within(0.5f, [&] { return Sees(shown); }); steps++) GoOn();
	WaitFor(shown, 1);
}

// Getting about.

void StoryPlayer::Walk(Vector3 place, float reach) {
	// A scene may come up on the way, so it is sat through and the walk to the same place begins
	// again. It is over only when a walk ends without a scene.
	for (WalkTo(place, reach); IsInEvent(); WalkTo(place, reach)) Listen();
}

void StoryPlayer::Enter(Vector3 door) {
	// Doors are entered from the side of greater z. For the house door at z -5 the player goes to
	// z 0 and then to -3.5, which brings them straight up to it.
	Walk(door + Vector3(0, 0, 5), 1);
	Walk(door + Vector3(0, 0, 1.5f));
	for (int tries = 0; tries < 3 && IsOutdoors(); tries++) {
		if (GetDevice() == Device::Touch)
			TapWorld(door + Vector3::Up);
		else
			WalkTo(door, 0.1f);
		Within(3, IsInEvent);
		Listen();
	}
	Expect("the door has let the player in", !IsOutdoors());
}

void StoryPlayer::LeaveRoom() {
	Walk(DOORWAY + Vector3(0, 0, -1.7f));
	// WalkTo and not Walk: once the map has changed, Walk would set out again for the same numbers
	// on the other map.
	WalkTo(DOORWAY, 0.1f);
	Listen();
	Expect("the player is out of doors", IsOutdoors());
}

// Villagers walk on, and a pad mows whatever grass is in the way first.
void StoryPlayer::Approach(std::string_view object, float reach) {
	const auto isUsing = [&] {
		const Ref<SceneObject> target = evet::EventManager::Instance()->Target();
		return target && target->Path().find(object) != std::string::npos;
	};
	// Each try first sits through whatever the last one set off, perhaps on another thing. It
	// returns while the object is still in use, so the caller has to go on with its screen or call
	// Listen.
	for (int tries = 0; tries < 12 && !isUsing(); tries++) {
		Listen();
		Use(object, reach);
		Within(4, [&] { return evet::EventManager::Instance()->EventIsRunning(); });
	}
	Expect(Format("'{}' is being used", object), isUsing());
}

// The day's work.

// A pad works the tile in front of the player, who therefore comes from the tile before it.
void StoryPlayer::Work(farm::TilePos tile) {
	// Counts back along the first coordinate: for tile {5, 2}, placeOf(2) is the centre of {3, 2}
	// and placeOf(-3) that of {8, 2}.
	const auto placeOf = [&](int rowsBefore) { return Field().TileCenter(tile + farm::TilePos{-rowsBefore, 0}); };
	if (GetDevice() == Device::Touch) {
		if (!Field().IsPlayerInArea()) Walk(placeOf(-3), 1);
		Use(placeOf(0));
		if (!Within(3, IsInEvent)) Use(placeOf(0)); // From outside, the first tap only leads into the field.
	} else {
		// When the tile is already selected, as after earlier work on it, the player stays put and
		// only confirms.
		if (Field().GetSelectedPosOnEvent() != tile || !Field().IsPlayerInArea()) {
			for (const int rowsBefore : {1, 2}) { // where a night may have left a stone
				const farm::TilePos way = tile + farm::TilePos{-rowsBefore, 0};
				if (Field().GetFurrowInfo(way)->FurrowInfo().IsStone()) Field().DestroyObstacle(way);
			}
			Walk(placeOf(2), 0.25f);
			Walk(placeOf(1), 0.25f);
			Seconds(0.4f);
		}
		Confirm();
	}
	// Listen alone gives a scene 0.2 seconds to begin and could return before the work has
	// started.
	WaitUntil("the work begins", IsInEvent, 10);
	Listen();
}

void StoryPlayer::FillCan() {
	Approach("Well", 1.4f);
	Listen();
}

// Their grades lie in stacks of their own, behind the food that a new game begins with.
void StoryPlayer::Ship(int turnips) {
	Walk({46, 2, -1});
	Approach("Deliverybox", 1.6f);
	ListenUntil("Shipping box");
	Seconds(1);
	if (GetDevice() != Device::Touch) Confirm(); // from the tabs into the list
	Seconds(0.5f);
	// Counts down, so that if the list closes up behind an emptied stack, the slots still to come
	// keep their numbers. With 5 turnips to ship and stacks of 3 and 4 in slots 4 and 3, it moves
	// 3, then 2, then none. A slot without a number counts as 0.
	for (int slot = 4; slot >= 2; slot--) {
		const std::string stack = Format("Slot{}", slot);
		const int count = std::min(std::atoi(ScreenReader::TextOf(Find(stack)).c_str()), turnips);
		if (count > 0) MoveToBox(slot, count);
		turnips -= count;
	}
	for (int tries = 0; tries < 3 && Sees("Tonight’s earnings"); tries++) Back();
	Listen();
}

void StoryPlayer::MoveToBox(int slot, int count) {
	const bool byTouch = GetDevice() == Device::Touch;
	const auto step = [&](PadButton way, int times) {
		for (int i = 0; i < times && !byTouch; i++, Seconds(0.3f)) Press(way);
	};
	// The slots stand in two columns and the cursor is expected on slot 1: slot 4 is one right and
	// one down, slot 3 only one down. By touch, step does nothing.
	step(PadButton::Right, (slot - 1) % 2);
	step(PadButton::Down, (slot - 1) / 2);
	if (byTouch)
		Choose(Format("Slot{}", slot));
	else
		Confirm();
	Seconds(1);
	for (int i = 0; i < count; i++, Seconds(0.3f)) {
		if (byTouch)
			Tap("Plus");
		else
			Press(PadButton::Right);
	}
	Snapshot();
	step(PadButton::Down, 1);
	if (byTouch)
		Choose("Move");
	else
		Confirm();
	Seconds(1);
	// Goes back to slot 1, from where the next call counts its steps.
	step(PadButton::Up, (slot - 1) / 2);
	step(PadButton::Left, (slot - 1) % 2);
}

void StoryPlayer::Sleep(bool saves) {
	if (IsOutdoors()) Enter(HOUSE_DOOR);
	const int today = Game().Date()._day;
	Use("PlayerBed", 1.4f);
	Go(saves ? "Save first" : "Yes");
	if (saves) {
		ListenUntil("Slot1");
		Go("Slot1");
		Seconds(3);
		for (int tries = 0; tries < 9 && Sees("CloseOptions"); tries++) Back("CloseOptions");
	}
	Listen();
	Expect("the next day has begun", Game().Date()._day == today + 1);
}

void StoryPlayer::SitThroughTheRoll() {
	WaitFor("Endroll");
	Seconds(1);
	if (GetDevice() == Device::Touch)
		Choose("Skip");
	else
		Confirm();
	// The date must still be the old one here, since the call waits for it to change.
	SitThroughTheNight();
}

// Short cuts.

void StoryPlayer::Give(Id<ITEMPARAM> item, int count) {
	int32_t overflow = 0;
	// What is reported as overflow is dropped; whoever needs an exact number has to ask Has
	// afterwards.
	Game().ItemInfo().AddHaveItem(item, count, overflow);
}

void StoryPlayer::FillBottle() {
	quest::QuestInfo& quests = Game().QuestInfo();
	quest::HappinessData bottle = quests.DEBUG_GetHappinessData();
	bottle.DEBUG_OverrideHappiness(quests.GetCurrentLimitHappiness());
	quests.DEBUG_OverrideHappinessData(bottle);
}

void StoryPlayer::Travel(Id<FASTTRAVEL> point) {
	PartMapManager::Instance()->RequestFastTravel(point.Key());
	Listen();
}

void StoryPlayer::Jump(Vector3 place) {
	PlayerManager::Instance()->Player()->SetPos(place);
	CameraManager::Instance()->ResetCameraPosAngle(false);
	Seconds(0.5f);
}

void StoryPlayer::TalkTo(Id<CHARACTERPARAM> person) {
	auto coming =
		gimmick::GimmickManager::Instance()->CreateNpc(person.Key(), Position() + Vector3(0, 0, -1.3f), Quaternion());
	WaitUntil("they have come", [&] { return coming.IsDone(); });
	const Ref<SceneObject> villager = coming.await_resume();
	Seconds(0.5f);
	Use(villager->Position() + Vector3::Up * 0.6f);
	WaitUntil("they are talking", IsInEvent, 5);
	Listen();
	if (villager) villager->Destroy();
}

void StoryPlayer::NextMorning() {
	Travel(FASTTRAVEL::Ft_my_room_01);
	Game().RegisterFixedWeather(1, AREATYPE::Default, WEATHERID::Sunny);
	Sleep(false);
	LeaveRoom();
}

void StoryPlayer::BringFullBottle() {
	FillBottle();
	Jump({16, 7.2f, -52});
	// Only the last 8 units are walked. Listen then sits through what the arrival starts, without
	// walking back to the spot afterwards.
	WalkTo({24, 7, -52}, 1);
	Listen();
}

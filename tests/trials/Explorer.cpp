/*
 * Plays the game at random and looks for places where the player gets stuck. Act does one deed at
 * a time: it roams while the player is free, works the buttons of a scene or menu otherwise, and
 * now and then fidgets blindly. Every so often ProveControls demands through Insist that the menu
 * opens and the player can walk, and Insist fails the trial if that stays impossible for too long.
 * Note keeps the latest deeds in a diary, and _seen collects the events and buttons met on the
 * way.
 */
#include "tests/trials/Explorer.h"

#include "engine/base/Text.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/InputSystem.h"
#include "engine/input/ScriptedInput.h"
#include "engine/navigation/Navigation.h"
#include "engine/picture/Camera.h"
#include "engine/world/World.h"
#include "game/chara/family/ChildInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/EventListKeys.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/MenuOpenState.h"
#include "tests/story/StoryPlayer.h"
#include "tests/trials/Trial.h"

#include <algorithm>
#include <map>

namespace {

using Device = Playtester::Device;
using enum PadButton;

// The first decides whether the menu can be demanded, the second whether the bottle may be filled,
// and the third keeps Approach from jumping ahead.
constexpr int32_t FIRST_CHAPTER_DONE = 201, HAPPINESS = 310, CELEBRATING = 630; // flags

// The keys for the buttons, in the order of PadButton.
constexpr Key KEYS[PadButtonCount] = {Key::Space, Key::C, Key::F, Key::R, Key::Q,  Key::E,    Key::Z,    Key::X,
									  Key::Tab,   Key::T, Key::G, Key::V, Key::Up, Key::Down, Key::Left, Key::Right};

std::vector<Ref<SceneObject>> Buttons() {
	std::vector<Ref<SceneObject>> buttons;
	for (const Ref<UIButtonBase>& button : World::FindAll<UIButtonBase>()) {
		if (ScreenReader::TakesTouches(button->Host())) buttons.push_back(&button->Host());
	}
	return buttons;
}

// Things that differ only in their numbers are of one kind.
std::string KindOf(const SceneObject& object) {
	std::string name(object.Name());
	// Slot1 and Slot2 both become Slot.
	std::erase_if(name, [](char letter) { return letter >= '0' && letter <= '9'; });
	return name;
}

std::string NameOfEvent(int32_t event) {
	const std::string_view key = KeyName<EVENTLIST>(event);
	return Format("{}:{}", event, key.empty() ? TableAccessor::EventList()->Item(event).macro_path : key);
}

// These lead to more than a swing of a tool.
bool IsPromising(SceneObject& thing) {
	const std::string kind = KindOf(thing);
	return thing.Get<chara::CharacterBase>() || kind.ends_with("_Desk") || kind == "Honestybox" || kind == "PlayerBed";
}

bool IsAskedToQuit() {
	return InputSystemManager::Instance()->GetTopPriorityActionSetId() == InputSystemManager::ActionSetId::AppQuit;
}

bool IsClockStopped() { return !EnvironmentManager::Instance()->IsActiveTimeSchedule(); }
bool IsInContest() { return tournament::TournamentManager::Instance()->IsBusy(); }

}

void Explorer::Act() {
	if (_game.Now() > _nextProof) {
		ProveControls();
		// The clock is read again, because the proof itself may have taken minutes.
		_nextProof = _game.Now() + Between(40, 160);
	}
	if (Chance(0.03f)) ChangeDevice();
	// Haste is reconsidered in 3 of 100 deeds and chosen in 3 of 10 of those, so it lasts for a
	// while and holds about a third of the time.
	if (Chance(0.03f)) _isHasty = Chance(0.3f);
	// Comes before every other deed, as a random press could say yes and end the game.
	if (IsAskedToQuit()) {
		Press(B);
	} else if (Chance(0.15f)) {
		Fidget();
	} else {
		if (trial::IsPlayerFree())
			Roam();
		else
			WorkTheScreen();
	}
	_game.Seconds(_isHasty ? Between(0, 0.1f) : Between(0.1f, 0.6f));
	Look();
}

void Explorer::Look() {
	if (const int32_t event = evet::EventManager::Instance()->RunningEvent())
		_seen.insert("event " + NameOfEvent(event));
}

void Explorer::RegainControl() {
	// CanWalk sets the device it is given, so the explorer goes on with the pad afterwards.
	Insist("walk", [this] { return CanWalk(Device::Pad); });
}

// One device may be locked while the others work, and so may the menu.
void Explorer::ProveControls() {
	// Remembered here because Insist changes devices while it works its way out; each check then
	// sets this one again.
	const Device device = _game.GetDevice();
	Insist("open the menu", [=, this] { return CanOpenMenu(device); });
	Insist("walk", [=, this] { return CanWalk(device); });
}

// Tries the wish whenever the player is free and otherwise works its way out of whatever is on the
// screen. It returns on success, but also when the engine is quitting, so a return alone doesn't
// prove that the wish came true.
void Explorer::Insist(std::string_view wish, Delegate<bool()> succeeds) {
	constexpr double PATIENCE = 600; // seconds, enough for the last scene and the ending roll
	Note(Format("wants to {}", wish));
	for (const double end = _game.Now() + PATIENCE; !Engine::IsQuitting(); _game.Seconds(0.4f)) {
		if (trial::IsPlayerFree() && succeeds()) return;
		if (_game.Now() > end) Fail("the controls are locked: the player can't {}\n{}", wish, ScreenReader::Describe());
		// There is nothing to leave, so the wish is simply tried again. The 0.4 seconds pass all
		// the same, being the loop's own step.
		if (trial::IsPlayerFree()) continue;
		if (Chance(0.1f)) ChangeDevice();
		if (ScreenReader::FindNamed("Continue") && Chance(0.3f)) ReturnToItsGame();
		// The question whether to quit is only ever backed out of. Elsewhere half of the steps
		// back out, so that a list isn't entered again and again without an end.
		if (IsAskedToQuit() || Chance(0.5f))
			BackOut();
		else if (Chance(0.1f))
			TypeAName();
		else
			WorkTheScreen();
	}
}

// From the title, where it would otherwise back out of every list again.
void Explorer::ReturnToItsGame() {
	for (const char* button : {"Continue", "Slot1", "Yes"}) {
		// A button that isn't there is passed over, so this also works from halfway through the
		// three screens.
		if (ScreenReader::FindNamed(button)) _game.Tap(button);
		_game.Seconds(1);
	}
}

bool Explorer::CanWalk(Device device) {
	const Vector3 before = _game.Position();
	if (before.y < -5) Fail("the player has fallen out of the world at {}, {}", before.x, before.z);
	_game.SetDevice(device);
	if (ByTouch()) {
		// With a direction of length one, the tap lands 150 to 520 pixels from the middle of a
		// 1920 by 1080 screen: far enough to mean a walk, and still within the 540 above and
		// below.
		_game.Tap(Vector2(960, 540) + Direction() * Between(150, 520));
		_game.Seconds(0.7f);
	} else {
		_game.Push(Direction(), 0.5f);
	}
	// A walk that ends in a scene doesn't count. The direction is random and may lead into a wall,
	// so one failure says little, and Insist asks again.
	return trial::IsPlayerFree() && Distance(before, _game.Position()) > 0.5f;
}

// Or the game has a reason to keep it shut.
bool Explorer::CanOpenMenu(Device device) {
	// True here means that nothing is locked, not that a menu is open: in these cases it can't be
	// demanded.
	if (IsInContest() || !StoryPlayer::Game().GetEventFlag(FIRST_CHAPTER_DONE)) return true;
	if (PlayerManager::Instance()->IsBathing()) return true;
	_game.SetDevice(device);
	// Whoever rides, or has something in their hands, has no menu until they let go. A baby waits for its bed.
	chara::Player& player = *PlayerManager::Instance()->Player();
	if (StoryPlayer::Game().ChildInfo().Hugged) return true;
	if (player.IsRiding() || player.IsCarrying() || player.HandItemCtrl().IsKeeping()) {
		if (!ByTouch()) Press(B);
		if (ByTouch() && ScreenReader::FindNamed("CommonButton")) _game.Tap("CommonButton");
		// The hands may be free by the next try, and Insist asks again.
		return false;
	}
	if (!ByTouch()) Press(Start);
	if (ByTouch() && ScreenReader::FindNamed("MenuButton")) _game.Tap("MenuButton");
	// The menu stays open on success; the wish to walk, which ProveControls has next, must first
	// get out of it.
	return _game.Within(0.5f, [] { return MainMenuManager::Instance()->IsOpenMainMenu(); });
}

// In the field.

void Explorer::Roam() {
	// The limits add up: half of the deeds use something, 12 in 100 act on the spot, 8 press a
	// button, 15 stroll and 15 take a short cut. A whim of 0.65 lies between 0.62 and 0.7 and so
	// presses a button.
	const float whim = Between(0, 1);
	if (whim < 0.5f) {
		UseSomething();
	} else if (whim < 0.62f) {
		Note("acts where it stands");
		if (ByTouch())
			_game.Tap(Vector2(960, 540) + Direction() * Between(0, 200));
		else
			Press(A);
	} else if (whim < 0.7f) {
		if (ByTouch())
			TapAButton(Buttons());
		else
			Press(OneOf(std::array{Start, Start, Select, X, X, Y, LeftTrigger}));
	} else if (whim < 0.85f) {
		Note("strolls");
		if (ByTouch())
			_game.Drag(Spot(), Spot(), 1);
		else
			_game.Push(Direction(), Between(0.1f, 2));
	} else if (!IsInContest()) {
		TakeShortCut();
	}
}

// A kind first and then one of it, or it would meet nothing but trees. Mostly it stays with what is near.
void Explorer::UseSomething() {
	const float range = Chance(0.5f) || IsInContest() ? 12 : 200;
	const bool isChoosy = Chance(0.45f);
	std::map<std::string, std::vector<Ref<SceneObject>>> kinds;
	for (const Ref<evet::EventController>& events : World::FindAll<evet::EventController>()) {
		SceneObject& thing = events->Host();
		if (isChoosy && !IsPromising(thing)) continue;
		if (Distance(thing.Position(), _game.Position()) < range) kinds[KindOf(thing)].push_back(&thing);
	}
	for (const auto& [kind, things] : kinds) {
		// Outside contests a desk gets this chance before the draw, so it is used far more often
		// than its share among the kinds.
		if (kind.ends_with("_Desk") && !IsInContest() && Chance(0.5f)) return Use(*things.front());
	}
	// Also keeps the remainder below from dividing by zero.
	if (kinds.empty()) return;
	Use(*OneOf(std::next(kinds.begin(), _chance() % kinds.size())->second));
}

void Explorer::Try(std::string_view name) {
	const Ref<SceneObject> thing = ScreenReader::FindNamed(name);
	// Ends as soon as a use takes effect. If nothing has that name, both the uses and the wait for
	// them fall away, and only control is regained.
	for (int tries = 0; tries < 4 && thing && trial::IsPlayerFree(); tries++) Use(*thing);
	for (int deeds = 0; deeds < 14 && !trial::IsPlayerFree(); deeds++) {
		WorkTheScreen();
		Look();
		_game.Frames(4, 0.1f);
	}
	RegainControl();
}

void Explorer::Use(SceneObject& thing) {
	// Copied first, because time passes in Approach and CutItFine and the thing may be gone
	// afterwards. From there on only the place is used.
	const Vector3 place = thing.Position();
	Note(Format("goes to {}", thing.Path()));
	Approach(place);
	if (CutsItFine && trial::IsPlayerFree() && Chance(0.3f)) CutItFine();
	// The way there may already have set off a scene, and a press would then answer that instead.
	if (!trial::IsPlayerFree() || !Camera::Main()) return;
	if (ByTouch())
		_game.TapWorld(place + Vector3::Up * 0.5f);
	else
		Press(A);
	// After a tap the player may still have to walk there, so touch gets more time.
	_game.Within(ByTouch() ? 2 : 0.5f, [] { return !trial::IsPlayerFree(); });
}

// It skips all but the last steps of a way that is open.
void Explorer::Approach(Vector3 place) {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	const Vector2 side = Direction() * 2.5f;
	// Aims at a random point 2.5 units beside the thing, moved to the nearest walkable ground, so
	// that things are met from all sides.
	const auto near = Navigation::NearestPoint(place + Vector3(side.x, 0, side.y), 3);
	NavMeshPath way;
	// Only a complete path allows the jump, so it doesn't reach a place that walking couldn't.
	// Short ways, rides, contests and the celebration are left to the stick.
	if (near && Distance(*near, _game.Position()) > 8 && !player->IsRiding() && !IsInContest() &&
		!StoryPlayer::Game().GetEventFlag(CELEBRATING) && Navigation::FindPath(_game.Position(), *near, way) &&
		way.status == NavMeshPath::Status::Complete) {
		player->SetPos(*near);
		CameraManager::Instance()->ResetCameraPosAngle(false);
		_game.Seconds(0.3f);
	}
	if (ByTouch()) return;
	for (int steps = 0; steps < 12 && trial::IsPlayerFree() && Camera::Main(); steps++) {
		const Vector3 rest = place - _game.Position();
		const SceneObject& camera = Camera::Main()->Host();
		// Level even when the camera looks down. With the camera's right at (1, 0, 0) this is (0,
		// 0, 1), so a rest of (3, 0, 4) becomes the stick position (0.6, 0.8).
		const Vector3 ahead = Cross(camera.Right(), Vector3::Up);
		_game.Push(Vector2(Dot(rest, camera.Right()), Dot(rest, ahead)).Normalized(), 0.16f);
		// Height is left out, or a thing on a ledge would never count as reached.
		if (Vector2(rest.x, rest.z).Length() < 1.5f) break;
	}
}

// The hour, the day or the player's strength runs out during the next deed.
void Explorer::CutItFine() {
	GameInfo& game = StoryPlayer::Game();
	if (Chance(0.25f)) {
		Note("is nearly spent");
		// Gives 1, 2 or 3, as the fraction is cut off.
		game.PlayerInfo().SetHp(int(Between(1, 4)));
	} else if (!IsClockStopped()) {
		Note("is just in time");
		// One time in five, outside contests, it is the last minute of the day; otherwise the last
		// one of the present hour.
		const int hour = Chance(0.2f) && !IsInContest() ? 23 : game.Time()._hour;
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, 59);
		// Lets the turn of the hour fall at a different moment of the deed each time.
		_game.Seconds(Between(0, 1));
	}
}

void Explorer::TakeShortCut() {
	GameInfo& game = StoryPlayer::Game();
	const float whim = Between(0, 1);
	if (whim < 0.2f) {
		FindGoods();
	} else if (whim < 0.45f) {
		CallOnSomebody();
	} else if (whim < 0.48f) {
		Note("stays up");
		if (!IsClockStopped()) EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(23, 55);
	} else if (whim < 0.6f) {
		Note("is rested");
		game.PlayerInfo().SetHp(Chance(0.8f) ? game.PlayerInfo().MaxHp() : 2);
	} else if (whim < 0.7f) {
		Note("has filled the bottle");
		if (game.GetEventFlag(HAPPINESS)) StoryPlayer::FillBottle();
	} else if (!IsClockStopped()) {
		Note("lets the hour run out");
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(game.Time()._hour, 59);
	}
}

void Explorer::CallOnSomebody() {
	using enum FASTTRAVEL::Defs;
	// Without a barn, another room takes its place in the draw, and the barn's own destination
	// isn't even asked for.
	const bool hasBarn = StoryPlayer::Game().IsAnimalHouseOpend();
	const auto place =
		OneOf(std::array{Ft_room_05, Ft_room_06, Ft_room_07, Ft_room_08, Ft_room_01,
						 hasBarn ? gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromAnimalHouse() : Ft_room_06,
						 gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromHome()});
	// Bathers get their menus back only on the way out.
	const bool isBathing = StoryPlayer::Game().MenuOpenState() == MENUOPENSTATE::HotSpring;
	if (isBathing || !PartMapManager::Instance()->IsFieldMap() || PlayerManager::Instance()->Player()->IsRiding() ||
		IsClockStopped())
		return;
	Note(Format("calls at {}", KeyName<FASTTRAVEL>(place)));
	// Only asks for the journey; the deeds that follow have to cope with it while it happens.
	PartMapManager::Instance()->RequestFastTravel(place);
}

// Among them is what the story asks for.
void Explorer::FindGoods() {
	Note("finds goods and money");
	const auto& items = *TableAccessor::ItemParam();
	for (int tries = 0; tries < 8; tries++) {
		const ITEMPARAM& item = items.GetDataFromIndex(int32_t(_chance() % items.GetSize()));
		// Only goods with a price and a category are handed out; other draws are lost, so eight
		// tries may bring fewer than eight kinds.
		if (item.deliver_money > 0 && item::ItemInfo::GetCategoryGroupByItemID(item.uid) != ITEMCATEGORYGROUP::None)
			StoryPlayer::Give(item.uid, int(Between(1, 40)));
	}
	for (const QUESTPARAM_REQUEST& wish : TableAccessor::QuestParam()->Item(StoryPlayer::Task()).Request) {
		if (wish.item && wish.num > 0) StoryPlayer::Give(wish.item, wish.num);
	}
	StoryPlayer::Game().ItemInfo().AddMoney(int(Between(0, 20'000)));
}

// In scenes and menus.

void Explorer::WorkTheScreen() {
	// By touch, 73 of 100 deeds tap a button and 20 confirm. Otherwise 48 press A and 45 one of
	// the other buttons, where Down and Right weigh more so that lists are gone through to their
	// ends.
	const float whim = Between(0, 1);
	if (whim < 0.07f) {
		BackOut();
	} else if (ByTouch()) {
		if (whim < 0.8f)
			TapAButton(Buttons());
		else
			_game.Confirm();
	} else if (whim < 0.55f) {
		Press(A, Chance(0.1f) ? Between(0, 2) : 0);
	} else {
		Press(OneOf(std::array{Up, Down, Down, Down, Left, Right, Right, LeftShoulder, RightShoulder, X, Y}));
	}
}

void Explorer::BackOut() {
	// Left empty on purpose for pad and keyboard, which leads to B below. Touch falls back on B as
	// well when no button to leave by is visible.
	std::vector<Ref<SceneObject>> buttons = ByTouch() ? Buttons() : std::vector<Ref<SceneObject>>();
	std::erase_if(buttons, [](const Ref<SceneObject>& button) {
		return !button->Name().starts_with("Close") && button->Name() != "Back" && button->Name() != "No";
	});
	if (buttons.empty())
		Press(B);
	else
		TapAButton(buttons);
}

void Explorer::TapAButton(const std::vector<Ref<SceneObject>>& buttons) {
	if (buttons.empty()) return _game.Confirm();
	const Ref<SceneObject> button = OneOf(buttons);
	Note(Format("taps {}", button->Path()));
	// Kept by kind, so the slots of a list count as one button.
	_seen.insert(Format("button {}", KindOf(*button)));
	_game.Tap(RectTransform::Of(*button).ScreenArea().Center());
}

// Anywhere, without looking.

void Explorer::Fidget() {
	const float whim = Between(0, 1);
	// The number tells the branch when the diary is read: 0.77 was a stutter, 0.79 a loss of
	// focus.
	Note(Format("fidgets ({:.2})", whim));
	if (whim < 0.4f) {
		Press(PadButton(_chance() % PadButtonCount), Chance(0.2f) ? Between(0, 1) : 0);
	} else if (whim < 0.5f) { // Both in one frame, but never the two sticks, which open the developers' menu.
		const PadButton held = OneOf(std::array{A, B, X, Start});
		ScriptedInput::Press(_game.Pad(), held);
		if (Chance(0.5f))
			Press(PadButton(_chance() % PadButtonCount));
		else
			_game.Tap(Spot());
		// Must follow on both ways, or the button would stay down during all later deeds.
		ScriptedInput::Release(_game.Pad(), held);
	} else if (whim < 0.65f) {
		_game.Tap(Spot());
	} else if (whim < 0.75f) {
		_game.Drag(Spot(), Spot());
	} else if (whim < 0.78f) { // The machine stutters.
		_game.Frames(3, Between(0.1f, 0.5f));
	} else if (whim < 0.8f) {
		Engine::FocusNotice()(false);
		_game.Seconds(Between(0, 1));
		// Without this the game would go on as if it were still in the background.
		Engine::FocusNotice()(true);
	} else if (whim < 0.85f) {
		ScriptedInput::Pinch(Spot(), Between(-300, 300));
	} else if (whim < 0.92f) {
		ScriptedInput::Push(_game.Pad(), PadStick::RightStick, Direction());
		_game.Push(Direction(), Between(0.1f, 1));
		// The stick keeps its last position until it is told otherwise, so it is let go here.
		ScriptedInput::Push(_game.Pad(), PadStick::RightStick, {});
	} else if (whim < 0.94f) {
		_game.Press(Key::Escape);
	} else if (whim < 0.95f) { // A second time would end the game, and so would the title.
		const bool plays = scene::SceneChanger::Instance()->CurSceneType() != scene::SceneChanger::SceneType::Title;
		if (plays && !InputSystem::IsClosing()) InputSystem::CloseWindow();
	} else if (whim < 0.99f) {
		TypeAName();
	} else {
		_game.UnplugPad();
		_game.Seconds(Between(0, 2));
		_game.PlugInPad();
	}
}

void Explorer::TypeAName() {
	// Besides a plain name there are an umlaut, a tag, a placeholder and a lone blank, which code
	// that formats or shows names may take differently.
	_game.Type(OneOf(std::array{"Ida", "Bärbel", "<b>", "{0}", " "}));
	_game.Press(Key::Enter);
}

void Explorer::ChangeDevice() { _game.SetDevice(OneOf(std::array{Device::Touch, Device::Pad, Device::Keyboard})); }

void Explorer::Press(PadButton button, float seconds) {
	// In the order of PadButton, as KEYS is; a change to that enum has to be made in both.
	constexpr const char* NAMES[PadButtonCount] = {"A",      "B",     "X",  "Y",  "L",  "R",    "LT",   "RT",
												   "Select", "Start", "LS", "RS", "Up", "Down", "Left", "Right"};
	const bool byKey = _game.GetDevice() == Device::Keyboard;
	Note(Format("presses {}{}", NAMES[int(button)], byKey ? " (key)" : ""));
	if (byKey)
		_game.Hold(KEYS[int(button)], seconds);
	else
		_game.Hold(button, seconds);
}

void Explorer::Note(std::string_view deed) {
	// Twelve lines unless the setting says otherwise; the thirteenth pushes out the first. One
	// line comes in and at most one goes out, so the length holds while the setting stays the
	// same.
	const std::size_t length = trial::Setting("DELLBY_DIARY", 12);
	const int32_t event = evet::EventManager::Instance()->RunningEvent();
	_diary.push_back(Format("{:8.2f} {} [{}]\n", _game.Now(), deed, event ? NameOfEvent(event) : ""));
	if (_diary.size() > length) _diary.pop_front();
}

std::string Explorer::Diary() const {
	std::string diary;
	for (const std::string& line : _diary) diary += line;
	return diary;
}

/*
 * Runs a farmer's errands for tests that play by pad. Time, place, weather and strength are set by
 * direct calls, while talking, buying, chopping, fishing and mining go through the buttons. The
 * errands build on one another: Seek goes where a person should be, Meet gets them talking and Buy
 * trades with them, while Mine works the veins of a floor, takes the stair and goes on with the
 * next. Tries are limited, and an errand that runs out of them generally ends in a failed Expect.
 */
#include "tests/trials/Settler.h"

#include "engine/base/EnumNames.h"
#include "engine/base/Text.h"
#include "engine/input/ScriptedInput.h"
#include "engine/navigation/Navigation.h"
#include "engine/world/World.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/forage/FieldItemEntity.h"
#include "game/items/shop/ShopGoods.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/AreaType.h"
#include "masterdata/FastTravelKeys.h"
#include "tests/barn/Keeper.h"
#include "tests/trials/Trial.h"

#include <map>

namespace {

using Cell = MineFloorCell;

// The names are those of the figures in the world, by which Meet finds them too. Seek has fixed
// places for people who are missing here.
const std::map<std::string_view, SCHEDULEINFO::Defs> SCHEDULES = {
	{"Toni", SCHEDULEINFO::Chf},       {"Caspar", SCHEDULEINFO::Ygo},   {"Hedda", SCHEDULEINFO::Brd},
	{"Ivo", SCHEDULEINFO::Sro},        {"Trudy", SCHEDULEINFO::Ana},    {"Nils", SCHEDULEINFO::Hrt},
	{"Paloma", SCHEDULEINFO::Mrk},     {"Pell", SCHEDULEINFO::Unq_01},  {"Midge", SCHEDULEINFO::Unq_02},
	{"Osbert", SCHEDULEINFO::Unq_03},  {"Maud", SCHEDULEINFO::Unq_04},  {"Gregor", SCHEDULEINFO::Unq_05},
	{"Dorrit", SCHEDULEINFO::Unq_06},  {"Ulf", SCHEDULEINFO::Unq_07},   {"Felix", SCHEDULEINFO::Unq_08},
	{"Rosalba", SCHEDULEINFO::Unq_09}, {"Bruna", SCHEDULEINFO::Unq_10}, {"Eskil", SCHEDULEINFO::Unq_11},
	{"Winnie", SCHEDULEINFO::Unq_12}};

constexpr Vector3 WAGON{-64, 2, 0}, BUS_STOP{-75, 2, 0}, INKWELL{24, 7, -52};

bool Sees(std::string_view shown) { return bool(ScreenReader::FindVisible(shown)); }
bool IsOutdoors() { return PartMapManager::Instance()->IsFieldMap(); }
// Called ahead of blows and while fishing, so that the work doesn't end for want of strength.
void Rest() { StoryPlayer::Game().PlayerInfo().SetHp(StoryPlayer::Game().PlayerInfo().MaxHp()); }
gimmick::CharaScheduleControllerManager& Schedules() { return gimmick::GimmickManager::Instance()->CharaSchedule(); }
MineController& Floor() { return *MineManager::Instance()->CurrentMineCtrl(); }

template <class T>
Ref<T> Nearest(Vector3 place, auto isWanted) {
	// Stays empty if nothing fits, so callers must test the result.
	Ref<T> nearest;
	const auto away = [=](const Ref<T>& one) { return Distance(one->Host().Position(), place); };
	for (const Ref<T>& one : World::FindAll<T>()) {
		if (isWanted(*one) && (!nearest || away(one) < away(nearest))) nearest = one;
	}
	return nearest;
}

// Free floor beside a cell, from which it is worked.
const Cell* Beside(const Cell& cell) {
	for (const Cell* next : cell.NextCells) {
		if (Distance(next->CenterPos, cell.CenterPos) < 1.6f && next->IsWalkable() && !next->HasTrap()) return next;
	}
	return nullptr;
}

const Cell* FindCell(auto isWanted) {
	for (const auto& element : Floor().Elements()) {
		for (const Cell& cell : element->Cells()) {
			// A cell counts only with free floor beside it, because StandBeside goes there without
			// asking. The pointer leads into the floor's own cells, so callers look for it again
			// before each blow.
			if (isWanted(cell) && Beside(cell)) return &cell;
		}
	}
	return nullptr;
}

void StandBeside(StoryPlayer& game, const Cell& cell) {
	PlayerManager::Instance()->Player()->SetRotate(Quaternion::LookRotation(cell.CenterPos - Beside(cell)->CenterPos));
	game.Jump(Beside(cell)->CenterPos);
}

void Swing(StoryPlayer& game) {
	Rest();
	game.Confirm();
	game.Listen();
	game.Within(9, [] { return !Floor().IsFallingStone(); });
	game.Listen();
}

}

Settler::Settler(std::string_view words) : StoryPlayer(Device::Pad, words) {}

// Time and place.

void Settler::SetClock(int hour, int minute) {
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute);
	Schedules().OnChangedTime();
	Seconds(0.2f);
	Listen();
}

void Settler::GoHome() { Travel(gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromHome()); }

void Settler::GoOut() {
	if (!IsOutdoors()) Travel(FASTTRAVEL::Ft_my_house_01);
}

void Settler::Night(WEATHERID::Defs tomorrow) {
	GoHome();
	// Has to come before the bed, because it is meant for the day that the sleep brings.
	Game().RegisterFixedWeather(1, AREATYPE::Default, tomorrow);
	Use("PlayerBed", 1.4f);
	Go("Yes");
	Listen();
	LeaveRoom();
}

void Settler::StandBefore(Vector3 place, float metres) {
	// A negative distance goes to the other side: from z = 5, 2 metres give 7 and -2 give 3. If
	// navigation finds no point within 3 metres, the bare point is used.
	const Vector3 south = place + Vector3(0, 0, metres);
	Jump(Navigation::NearestPoint(south, 3).value_or(south));
	Listen();
}

void Settler::SaveAndLoad() {
	trial::Save(*this, 0);
	Reload();
}

void Settler::Reload() {
	trial::Load(*this, 0);
	OptionMenuManager::Instance()->DebugLoadFinished();
	Seconds(2);
	Listen();
}

// People.

void Settler::Seek(std::string_view person) {
	GoOut();
	if (!SCHEDULES.contains(person)) return Jump(person == "Otto" ? WAGON : person == "Kofi" ? BUS_STOP : INKWELL);
	const SCHEDULEINFO::Defs schedule = SCHEDULES.at(person);
	const HOUSEPARAM::Defs house = Schedules().GetScheduleData(schedule)->CurHouseId();
	// From VillageHall on, the houses must stand in the order of the rooms: VillageHall itself
	// gives Ft_room_01, the third house after it Ft_room_04. A lower house other than None leads
	// to the player's own home.
	if (house >= HOUSEPARAM::VillageHall) {
		const std::string room = Format("Ft_room_{:02}", house - HOUSEPARAM::VillageHall + 1);
		return Travel(FASTTRAVEL::Defs(FindKey<FASTTRAVEL>(room, 0)));
	}
	if (house != HOUSEPARAM::None) return GoHome();
	for (const auto& controller : Schedules().Controllers()) {
		// Whoever is in no house is sought at the gate of their controller. Without a match the
		// player stays put, and Meet tries again.
		if (controller->ScheduleId() == schedule) StandBefore(controller->Gate()->Host().Position(), -2);
	}
}

void Settler::Meet(std::string_view person) {
	const auto figure = [=] {
		return Nearest<chara::CharacterBase>(Position(), [=](auto& one) { return one.Host().Name() == person; });
	};
	const auto isTalking = [&] {
		// A talk with somebody else doesn't count; the next try first listens to its end.
		const Ref<SceneObject> target = evet::EventManager::Instance()->Target();
		return IsInEvent() && target && target->Name() == person;
	};
	for (int tries = 0; tries < 8 && !isTalking(); tries++) {
		Listen();
		if (tries == 0 || !figure()) {
			Seek(person); // They may have gone through a door meanwhile.
			Within(9, [&] { return bool(figure()); });
			Seconds(1);
		}
		// Goes closer with every failure: 2.2 metres, then 1.9, 1.6, 1.3, 1.0 and from then on
		// 0.9. The place is read afresh each time, since people walk.
		if (figure()) Use(figure()->Host().Position(), Max(2.2f - 0.3f * float(tries), 0.9f));
		Within(1, isTalking);
	}
	Expect(Format("{} is talking", person), isTalking());
}

void Settler::Visit(std::string_view person) {
	Meet(person);
	Listen();
}

bool Settler::IsSold(Id<SHOPPARAM> shop, std::string_view goods) {
	return std::ranges::count(shop::ListGoods(shop), goods, &shop::ShopGood::Name) > 0;
}

void Settler::Buy(std::string_view keeper, Id<SHOPPARAM> shop, std::string_view goods, int times) {
	const std::vector<shop::ShopGood> list = shop::ListGoods(shop);
	const auto good = std::ranges::find(list, goods, &shop::ShopGood::Name);
	Expect(Format("{} sells {}", keeper, goods), good != list.end());
	item::ItemInfo& purse = Game().ItemInfo();
	// Gives exactly the price, so that money can't be what stops the errand and the purse ends as
	// it began.
	purse.AddMoney(good->price * times);
	const int money = purse.GetMoney();

	// What else they have to say comes first.
	for (int talks = 0; talks < 4 && !Sees("Decide"); talks++) {
		Meet(keeper);
		for (int steps = 0; steps < 99 && IsInEvent() && !Sees("Decide"); steps++) {
			if (Shows("HandOver")) {
				Seconds(1);
				Back();
			} else {
				GoOn();
			}
		}
	}
	Seconds(1);
	const auto press = [&](PadButton button) {
		Press(button);
		Seconds(0.5f);
	};
	if (Sees("Tab1")) press(PadButton::A);
	// One step down for each good ahead of the wanted one, which relies on the screen keeping the
	// order of ListGoods.
	for (auto row = list.begin(); row < good; row++, Seconds(0.1f)) Press(PadButton::Down);
	// Stops as soon as the price is paid. A purchase may take several presses, and giving a name
	// costs a step too, so four are allowed for each piece.
	for (int steps = 0; steps < 4 * times && purse.GetMoney() > money - good->price * times; steps++) {
		if (Shows("InputFieldDialog")) {
			Seconds(1);
			Type("Pip");
			Go("OK");
		} else {
			press(PadButton::A);
		}
	}
	Expect(Format("{} is bought", goods), purse.GetMoney() == money - good->price * times);
	for (int tries = 0; tries < 12 && Sees("Decide"); tries++) {
		if (Shows("TipsDialog"))
			GoOn();
		else
			Back();
	}
	Listen();
}

// Work.

void Settler::Strike(Vector3 place) {
	Rest();
	if (Distance(Position(), place) > 4) StandBefore(place, 2);
	Use(place, 1.3f);
	Within(1, IsInEvent);
	Listen();
}

void Settler::FellTrees(Vector3 near, int logs) {
	GoOut();
	// Counts all the wood in the bag, not what this call has felled: with 10 logs in hand, 30 asks
	// for 20 more and allows 120 blows. The nearest tree is sought anew before each blow, so one
	// is struck until it no longer fits.
	for (int blows = 0; Has(ITEMPARAM::Mtl_02_00) < logs; blows++) {
		const auto tree = Nearest<Tree>(near, [](Tree& one) {
			return one.CanCutTree() && !one.IsStump() && one.ItemParam() == ITEMPARAM::Mtl_02_00;
		});
		Expect("there is wood to be had", tree && blows < 4 * logs);
		Strike(tree->Host().Position());
	}
}

void Settler::BreakRocks(int stones) {
	GoOut();
	for (int blows = 0; Has(ITEMPARAM::Mtl_00_01) < stones; blows++) {
		const auto rock = Nearest<Stone>({70, 2, -24}, [](Stone& one) { return one.CanCrushStone(); });
		Expect("there is stone to be had", rock && blows < 4 * stones);
		Strike(rock->Host().Position());
	}
}

void Settler::Gather(Id<ITEMPARAM> find) {
	GoOut();
	// Stops at the first one in the bag; with one already there, the player just goes outdoors.
	for (int tries = 0; Has(find) == 0; tries++) {
		const auto one =
			Nearest<item::FieldItemEntity>({54, 2, -30}, [=](auto& each) { return each.ItemParamId() == find.Key(); });
		Expect("the find lies somewhere", one && tries < 4);
		StandBefore(one->Host().Position());
		Use(one->Host().Position(), 0.8f);
		Listen();
	}
}

void Settler::MowPatch(Vector3 middle) {
	GoOut();
	const grass::GrassInfo& grass = Game().GrassInfo();
	// Mowing ends as soon as the task changes, even in the midst of a round.
	const auto task = Task();
	for (int round = 0; round < 3; round++) {
		for (int32_t tuft = 0; tuft < std::ssize(grass.AllInstancedGrassPosition()) && Task() == task; tuft++) {
			const Vector3 place = grass.AllInstancedGrassPosition()[tuft];
			// Asked right before the blow, as an earlier stroke may have cut this tuft too. One
			// that was missed gets another chance in the next round.
			if (grass.AllInstancedGrassCutFrags()[tuft] == 0 && Distance(place, middle) < 4) Strike(place);
		}
	}
}

void Settler::MowWeeds(int weeds) {
	for (Vector3 patch : {Vector3{50, 2, -18}, Vector3{68, 2, -16}}) {
		if (Has(ITEMPARAM::Weed) < weeds) MowPatch(patch);
	}
	Expect("the farm has weeds enough", Has(ITEMPARAM::Weed) >= weeds);
}

void Settler::TendHens() {
	Travel(Game().GetEventFlag(325) ? FASTTRAVEL::Ft_my_room_05 : FASTTRAVEL::Ft_my_room_04);
	const auto work = [&](Vector3 place) {
		Use(place, 1.1f);
		Listen();
		if (PlayerManager::Instance()->Player()->IsCarrying()) Back(); // A hen was in the way.
		Listen();
	};
	for (const farm::Animal& hen : keeper::Houses().AllAnimals()) {
		// The hen's place is read anew for each try, since it walks about. A hen that can't be
		// stroked now is passed over.
		for (int tries = 0; tries < 4 && hen->NpcAnimal() && hen->IsEnableAction(chara::AnimalAction::Stroke); tries++)
			work(hen->NpcAnimal()->Host().Position());
	}
	for (int tries = 0; tries < 4 && keeper::Trough(0).FoodCount() == 0; tries++) work(Find("Trough").Position());
	for (int nest = 0; nest < std::ssize(keeper::Barn().SmallBedArgs); nest++) {
		for (int tries = 0; tries < 4 && keeper::Barn().SmallBedArgs[nest]; tries++)
			work(Find(Format("Nest{}", nest + 1)).Position());
	}
}

void Settler::Fish(std::string_view spotName, Id<ITEMPARAM> fish, int count) {
	using State = fishing::FishingState;
	for (int outings = 0; Has(fish) < count; outings++) {
		Expect("the fish bites within a week", outings < 7);
		// Each outing after the first costs a night, so seven of them span seven days. Night
		// leaves the house by itself.
		if (outings > 0)
			Night();
		else
			GoOut();
		const Ref<fishing::FishingController> spot = Find(spotName).Get<fishing::FishingController>();
		StandBefore(spot->EventPos(), -1);
		Seconds(2);
		WalkTo(spot->EventPos(), 0.4f);
		Use(spot->Host().Position(), 6);
		WaitUntil("the outing begins", [&] { return spot->IsFishing(); }, 3);

		for (const double end = Now() + 400; spot->IsFishing() && Now() < end; Frames(1)) {
			Rest();
			const State state = spot->State();
			const bool isDone = Has(fish) >= count || spot->Host().ChildCount() == 0;
			if (state == State::Fighting) {
				// Holds the button while the fish isn't running and lets go while it is.
				if (spot->RunAwayDir == Vector3::Zero)
					ScriptedInput::Press(Pad(), PadButton::A);
				else
					ScriptedInput::Release(Pad(), PadButton::A);
			} else if (state != State::WaitHit) {
				// A fight can leave the button held, and a held button can't be pressed anew.
				ScriptedInput::Release(Pad(), PadButton::A);
				Seconds(0.3f);
				// The state is compared again after the pause, so that the press isn't meant for
				// one that has passed. With fish enough or nothing left at the spot, B at the
				// choice of bait ends the outing.
				if (spot->State() == state) Press(state == State::SelectBait && isDone ? PadButton::B : PadButton::A);
			}
		}
		Listen();
	}
}

// The mine.

void Settler::BreakVeins(Id<ITEMPARAM> ore, int count) {
	const auto isVein = [=](const Cell& cell) {
		if (cell.State != Cell::CellState::ThingsOn) return false;
		const auto rock = cell.Owner->GetCanHitObject(cell.Index);
		return rock && rock->GetItemId() == ore.Key() && rock->CanCrushStone();
	};
	const int floor = Floor().CurrentFloor();
	for (int blows = 0; blows < 80 && Has(ore) < count && Floor().CurrentFloor() == floor; blows++) {
		const Cell* vein = FindCell(isVein);
		// No failure: Mine then goes on to the next floor.
		if (!vein) return;
		StandBeside(*this, *vein);
		Swing(*this);
	}
}

// Knows where the stair lies, which saves the digging for it.
void Settler::ClimbDown() {
	const int floor = Floor().CurrentFloor();
	for (int tries = 0; tries < 20 && Floor().CurrentFloor() == floor; tries++) {
		if (Floor().IsInRestArea()) {
			Expect(Format("floor {} has a way down", floor), Shows("DownStair"));
			Use("DownStair");
		} else {
			// Takes a stair that has yet to appear as well as an open one, so that one try can
			// uncover it and the next go down.
			const Cell* stair = FindCell([](const Cell& cell) {
				return cell.EventType == Cell::CellEventType::StairAppear || cell.State == Cell::CellState::DownStair;
			});
			Expect(Format("floor {} has a stair", floor), stair);
			StandBeside(*this, *stair);
			Rest();
			Confirm();
		}
		if (Within(1, [] { return Sees("Yes"); })) Go("Yes");
		Listen();
	}
	Expect(Format("the stair of floor {} leads down", floor), Floor().CurrentFloor() > floor);
}

void Settler::Mine(int firstFloor, Id<ITEMPARAM> ore, int count) {
	for (int visits = 0; Has(ore) < count; visits++) {
		Expect("the ore is found within six visits", visits < 6);
		Night();
		Travel(FASTTRAVEL::Ft_Front_Mine);
		WalkTo({-50, 7, -63}, 0.1f);
		if (Within(2, [] { return Sees("Floor 6"); })) {
			// Goes up in steps of five to the nearest floor on offer: asked for 16 with 11 as the
			// deepest button, it takes 11. The first floor must therefore belong to the row 6, 11,
			// 16 and so on.
			int floor = firstFloor;
			Seconds(1);
			while (!ScreenReader::FindButton(Format("Floor {}", floor))) floor -= 5;
			Go(Format("Floor {}", floor));
		}
		Listen();
		Expect("the player is in the mine", MineManager::Instance()->IsCtrlRegistered());
		// Works the first floor and the four below it: from 6, it climbs while the floor is under
		// 10. After a start higher up, the floors on the way are worked too.
		for (BreakVeins(ore, count); Has(ore) < count && Floor().CurrentFloor() < firstFloor + 4;
			 BreakVeins(ore, count))
			ClimbDown();
		Travel(FASTTRAVEL::Ft_Front_Mine);
	}
}

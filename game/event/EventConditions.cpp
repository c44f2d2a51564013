// What each kind of condition asks: EventController::CheckCondition, as a table of one rule a kind.

#include "game/event/EventController.h"

#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/FoodPlace.h"
#include "game/chara/ContainerBase.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/WeatherForecast.h"
#include "game/event/EventManager.h"
#include "game/event/FastTravelNominator.h"
#include "game/event/Nominators.h"
#include "game/farm/CropFieldController.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FarmUtil.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/AreaType.h"
#include "masterdata/CalenderScheduleParam.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventList.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/GroupFlag.h"
#include "masterdata/HouseParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/SubAreaType.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

namespace evet {

namespace {

using Kind = EVENTCONDITIONTYPE;

// As a parameter or in a quest row's season columns, -1 leaves the choice open: any season, any
// day, or anything at all in the hand.
constexpr int32_t ANY = -1;
constexpr ITEMPARAM::Defs BABY_MILK = ITEMPARAM::DishLV1_24_01;

// One condition as it is being asked.
struct Query {
	// Null when a condition is asked for no object. Rules that need one fail then, instead of
	// reading through it.
	Ref<SceneObject> obj;
	// CheckCondition fills this struct by position, so the order of the members has to match its
	// braces.
	int32_t p0, p1, p2;
	// The caller's own reasons. As this is a reference, a rule can add to it through a const
	// Query.
	EventUndone& undone;

	// Parameters below `least` are absent. With none present, Some fails and Every holds.
	bool Some(int32_t least, auto test) const {
		// With least 1 and the parameters 5, 0, 0 only 5 is tested, and the first that passes ends
		// the search.
		return (p0 >= least && test(p0)) || (p1 >= least && test(p1)) || (p2 >= least && test(p2));
	}
	bool Every(int32_t least, auto test) const {
		// Holds when no present parameter fails the test. The parameters 12, 0, 0 with least 1
		// come down to the test of 12 alone.
		return !Some(least, [&](int32_t param) { return !test(param); });
	}
	// With the default least, 0 is a real value and only negative parameters are absent. For
	// seasons, 0, 2, -1 means season 0 or 2, while 2, 0, 0 accepts season 0 as well, so unused
	// parameters have to be -1 there.
	bool Names(int32_t value, int32_t least = 0) const {
		return Some(least, [=](int32_t param) { return param == value; });
	}
	// False when the object has no such component.
	template <class T>
	bool Of(auto test) const {
		// The test runs only on a component that was found, so the rules built on Of need no null
		// check of their own.
		const Ref<T> component = obj ? obj->Get<T>() : nullptr;
		return component && test(*component);
	}
	// Returns false so that it can stand as the last operand of a rule: the reason is added only
	// when everything before it has failed.
	bool Refuse(EventUndone reason) const {
		undone |= reason;
		return false;
	}
};

using Rule = bool (*)(const Query&);
using Rules = std::array<Rule, Kind::AnimalHouseLevel + 1>;

GameInfo& Game() { return *GameInfo::Instance(); }
// May be null. Rules that read the player test for that first.
Ref<chara::Player> ThePlayer() { return PlayerManager::Instance()->Player(); }
int32_t Flag(int32_t flag) { return Game().GetEventFlagInt(flag); }

// Flags and the story.

// At least p1 flags of the group are off, and at least one.
bool AreSomeOff(const Query& q) {
	const auto& flags = TableAccessor::GroupFlag()->Item(q.p0).flag_list;
	// The list ends at its first 0, so unused slots behind it are not counted as flags that are
	// off.
	const auto end = std::find(flags.begin(), flags.end(), 0);
	// With the flags 11, 12, 13 and only 11 on, two are off: p1 = 2 holds and p1 = 3 fails. The
	// lower bound of 1 makes an empty group fail even when p1 is 0.
	return std::count_if(flags.begin(), end, [](int32_t flag) { return Flag(flag) == 0; }) >= std::max(q.p1, 1);
}

// A quest can start when it has not been received, its season and last day allow it, it is not
// cooling down and its own conditions hold for the object.
bool CanQuestStart(const Query& q) {
	const quest::QuestInfo& quests = Game().QuestInfo();
	const QUESTPARAM& request = TableAccessor::QuestParam()->Item(q.p0);
	// Only common quests are looked up for a cool time. For the others, and for a common one
	// without data, the pointer is null and the cool time does not count.
	const auto* lottery = request.quest_type == QUESTTYPE::Common ? quests.GetProbabilityData(q.p0) : nullptr;
	// The date's _day counts from 0, so a season_day of 10 still passes when _day is 9, which is
	// the tenth day, and fails from the next one.
	return quests.GetQuestOrder(q.p0) == quest::QuestOrder::NoReceived &&
		   (request.season == ANY || request.season == EnvironmentManager::Instance()->Season().Season()) &&
		   (request.season_day == ANY || request.season_day > Game().Date()._day) &&
		   (!lottery || lottery->CoolTime() < 1) && quest::QuestInfo::CheckCondition(q.obj, q.p0);
}

bool CanQuestFinish(const Query& q) {
	const quest::QuestInfo& quests = Game().QuestInfo();
	return q.p0 >= 1 && quests.CheckQuestReceived(q.p0, false) &&
		   quests.GetQuestStep(q.p0) == quest::QuestData::Step::CanFinish;
}

// A running event of 0 means that there is none. The lower bound of 1 keeps an unused parameter of
// 0 from matching it.
bool FollowsEvent(const Query& q) {
	const int32_t running = EventManager::Instance()->RunningEvent();
	return q.p0 == EVENTLIST::AfterEventAny ? running != 0 : q.Names(running, 1);
}

int32_t HappinessLevel(const Query& q) { return Game().QuestInfo().GetHappinessLevel(q.p0); }

// Like the other Add functions, fills the slots of its own kinds. A rule is a plain function
// pointer, so everything that varies has to reach it through the Query.
void AddStoryRules(Rules& rules) {
	// Static, so that the rules below can name these two without capturing them. A lambda that
	// captures would not convert to a Rule.
	static constexpr auto isOff = [](int32_t flag) { return Flag(flag) == 0; };
	static constexpr auto isOne = [](int32_t flag) { return Flag(flag) == 1; };
	rules[Kind::FlagEqual] = [](const Query& q) { return q.p0 >= 1 && Flag(q.p0) == q.p1; };
	// Both bounds are inclusive: a flag of 3 passes FlagGreater and FlagLess alike when p1 is 3.
	rules[Kind::FlagGreater] = [](const Query& q) { return q.p0 >= 1 && Flag(q.p0) >= q.p1; };
	rules[Kind::FlagLess] = [](const Query& q) { return q.p0 >= 1 && Flag(q.p0) <= q.p1; };
	rules[Kind::Flag0] = [](const Query& q) { return q.Every(1, isOff); };
	rules[Kind::Flag0OR] = [](const Query& q) { return q.Some(1, isOff); };
	// Asks for exactly 1. A flag that counts and stands at 2 is neither off nor on here, so it
	// fails Flag0 and Flag1 both.
	rules[Kind::Flag1] = [](const Query& q) { return q.Every(1, isOne); };
	rules[Kind::Flag1OR] = [](const Query& q) { return q.Some(1, isOne); };
	// The opposite of GFlag1 for any group from 1 up. With a group below 1 all four group kinds
	// fail, the negated one included.
	rules[Kind::GFlag0] = [](const Query& q) { return q.p0 >= 1 && !Game().IsEnableGroupFlag(q.p0); };
	rules[Kind::GFlag0OR] = [](const Query& q) { return q.p0 >= 1 && AreSomeOff(q); };
	rules[Kind::GFlag1] = [](const Query& q) { return q.p0 >= 1 && Game().IsEnableGroupFlag(q.p0); };
	rules[Kind::GFlag1OR] = [](const Query& q) { return q.p0 >= 1 && Game().IsEnableGroupFlag(q.p0, q.p1); };
	rules[Kind::AfterEvent] = FollowsEvent;
	// The number of days to wait comes from the counter's row, not from a parameter.
	rules[Kind::ElapsedDays] = [](const Query& q) {
		return Game().GetElapsedDayFlag(q.p0) >= TableAccessor::ElapsedDayFlag()->target_day(q.p0);
	};
	rules[Kind::QuestStart] = CanQuestStart;
	rules[Kind::Quest] = CanQuestFinish;
	rules[Kind::Happiness] = [](const Query& q) { return Game().QuestInfo().GetHappinessValue(q.p0) >= float(q.p1); };
	// Either of two levels will do. Both are compared without a check for absence, so a p2 of 0
	// also accepts level 0.
	rules[Kind::HappinessLv] = [](const Query& q) { return HappinessLevel(q) == q.p1 || HappinessLevel(q) == q.p2; };
	rules[Kind::HappinessLvOver] = [](const Query& q) { return HappinessLevel(q) >= q.p1; };
	rules[Kind::HappinessLvLess] = [](const Query& q) { return HappinessLevel(q) <= q.p1; };
}

// What the title shows of the last saved game.

int32_t TitleChapter() { return SystemDataInfo::Instance()->ChapterProgressState(); }
int32_t TitleFlag(const Query& q) { return SystemDataInfo::Instance()->GetTitlePlacementFlagValue(q.p0); }

void AddTitleRules(Rules& rules) {
	rules[Kind::TestMode] = [](const Query&) { return TitleUI::TestMode(); };
	rules[Kind::TitleChapterEqual] = [](const Query& q) { return TitleChapter() == q.p0; };
	rules[Kind::TitleChapterGreater] = [](const Query& q) { return TitleChapter() >= q.p0; };
	// Strict, unlike FlagLess: at chapter 3 with p0 = 3 Greater holds and Less fails, so the two
	// split the chapters without overlap. The placement flags below do the same.
	rules[Kind::TitleChapterLess] = [](const Query& q) { return TitleChapter() < q.p0; };
	rules[Kind::TitlePlacementFlag] = [](const Query& q) { return TitleFlag(q) == q.p1; };
	rules[Kind::TitlePlacementFlagGreater] = [](const Query& q) { return TitleFlag(q) >= q.p1; };
	rules[Kind::TitlePlacementFlagLess] = [](const Query& q) { return TitleFlag(q) < q.p1; };
}

// The bag, the hands and the player's strength.

int32_t BagCount(const Query& q) { return Game().ItemInfo().GetHaveItem(q.p0, item::ItemInfo::Itembag, q.p2 != 0); }
bool HasCategory(int32_t category) { return Game().ItemInfo().IsExistHaveItem(ITEMCATEGORY::Defs(category)); }
// Without a player this is false for every item, None included, so its negation does not prove
// that something is held.
bool Holds(int32_t item) { return ThePlayer() && ThePlayer()->HandItem == item; }

// The cost is an id from PLAYERHPCOST, not a number of points. A missing player is refused with
// the same reason as missing strength.
bool CanPay(const Query& q, int32_t cost) {
	return (ThePlayer() && ThePlayer()->HpCostCtrl().CanApplyHpCost(PLAYERHPCOST::Defs(cost))) ||
		   q.Refuse(EventUndone::HpNotEnough);
}

// A missing tool is reported before the strength is looked at, as the cost is read from the row of
// the tool that the player has.
bool CanUseTool(const Query& q) {
	const auto tool = Game().ItemInfo().GetToolParamId(ITEMCATEGORY::Defs(q.p0));
	return tool == 0 ? q.Refuse(EventUndone::HaveNoTool) : CanPay(q, TableAccessor::ToolParam()->hp_cost(tool));
}

void AddPlayerRules(Rules& rules) {
	// An item below 1 fails all three counts, even Less, for which a count of nothing would
	// otherwise pass.
	rules[Kind::ItemNumEqual] = [](const Query& q) { return q.p0 >= 1 && BagCount(q) == q.p1; };
	rules[Kind::ItemNumGreater] = [](const Query& q) { return q.p0 >= 1 && BagCount(q) >= q.p1; };
	rules[Kind::ItemNumLess] = [](const Query& q) { return q.p0 >= 1 && BagCount(q) <= q.p1; };
	rules[Kind::HaveItemCategory] = [](const Query& q) { return q.p0 >= 1 && HasCategory(q.p0); };
	rules[Kind::GetItem] = [](const Query& q) { return q.p0 >= 1 && EventManager::Instance()->LastItem() == q.p0; };
	// With -1 any item in the hand will do, so the question turns into whether the hand is not
	// empty.
	rules[Kind::HandItem] = [](const Query& q) { return q.p0 == ANY ? !Holds(ITEMPARAM::None) : Holds(q.p0); };
	rules[Kind::HandNoItem] = [](const Query&) { return Holds(ITEMPARAM::None); };
	// A negative p1 fails instead of passing with any tool.
	rules[Kind::ToolLvGreater] = [](const Query& q) {
		return q.p0 >= 1 && q.p1 >= 0 && Game().ItemInfo().GetToolLv(ITEMCATEGORY::Defs(q.p0)) >= q.p1;
	};
	rules[Kind::HPEnough] = [](const Query& q) { return CanPay(q, q.p0); };
	rules[Kind::HPEnoughTool] = CanUseTool;
	// The action leads to its level, the level to a row and the row to the cost that CanPay tests.
	rules[Kind::HPEnoughFarmAction] = [](const Query& q) {
		return CanPay(q, TableAccessor::FarmActionParam()->hp_cost(farm::FarmUtil::GetFarmActionLv(q.p0)));
	};
	// Compares the points themselves, whereas HPEnough takes the id of a cost and gives a reason
	// when it refuses.
	rules[Kind::HPGreater] = [](const Query& q) { return Game().PlayerInfo().Hp() >= q.p0; };
	rules[Kind::HPLess] = [](const Query& q) { return Game().PlayerInfo().Hp() <= q.p0; };
	// p0 is an offset from Player_Male: 0 asks for that id and 1 for the next. The check on p0
	// keeps a larger number from matching some other character.
	rules[Kind::PlayerGender] = [](const Query& q) {
		return (q.p0 == 0 || q.p0 == 1) && Game().PlayerInfo().CharaType == CHARACTERPARAM::Player_Male + q.p0;
	};
	// Holds while the player's hands are taken. ForceOff below also holds while the player rides.
	rules[Kind::ForceCarryOff] = [](const Query&) { return ThePlayer() && ThePlayer()->IsCarrying(); };
	rules[Kind::ForceOff] = [](const Query&) {
		return ThePlayer() && (ThePlayer()->IsCarrying() || ThePlayer()->IsRiding());
	};
}

// Work in the fields, in the woods and with animals.

template <farm::CropAction Action>
bool CanWorkField(const Query& q) {
	// Only watering and crushing hand the field's reasons on to the caller. When another action is
	// refused, the caller's reasons stay as they were.
	constexpr bool tellsWhyNot = Action == farm::CropAction::Watering || Action == farm::CropAction::CrushStone;
	// IsEnableAction wants somewhere to write its reasons, so those that nobody should see go here
	// and are dropped.
	EventUndone untold = EventUndone::None;
	return q.Of<farm::CropFieldController>(
		[&](auto& field) { return field.IsEnableAction(Action, tellsWhyNot ? q.undone : untold); });
}

// The container is tested here so that CanTendAnimal can go on to read it.
bool IsAnimal(const chara::NpcCharacter& npc) { return npc.IsAnimal() && npc.Container(); }

template <chara::AnimalAction Action>
bool CanTendAnimal(const Query& q) {
	return q.Of<chara::NpcCharacter>(
		[](auto& npc) { return IsAnimal(npc) && npc.Container()->IsEnableAction(Action); });
}

void AddWorkRules(Rules& rules) {
	using farm::CropAction;
	// The action is a template argument, which gives each one a function of its own whose address
	// fits the table.
	rules[Kind::Plow] = CanWorkField<CropAction::Plow>;
	rules[Kind::Plant] = CanWorkField<CropAction::Plant>;
	rules[Kind::Watering] = CanWorkField<CropAction::Watering>;
	rules[Kind::Fertilize] = CanWorkField<CropAction::Fertilize>;
	rules[Kind::Harvest] = CanWorkField<CropAction::Harvest>;
	rules[Kind::Weeding] = CanWorkField<CropAction::Weeding>;
	rules[Kind::CutTree] = CanWorkField<CropAction::CutTree>;
	rules[Kind::CrushStone] = CanWorkField<CropAction::CrushStone>;
	rules[Kind::SetFarmItem] = CanWorkField<CropAction::SetFarmItem>;
	rules[Kind::UnSetFarmItem] = CanWorkField<CropAction::UnSetFarmItem>;
	rules[Kind::SelectSeed] = CanWorkField<CropAction::SelectSeed>;
	rules[Kind::SelectFertilizer] = CanWorkField<CropAction::SelectFertilizer>;
	rules[Kind::KillCrop] = CanWorkField<CropAction::KillCrop>;

	// The tree adds its own reasons to the caller's, so a refused cut can be explained.
	// IsEnableHarvest below takes none.
	rules[Kind::CutTreeField] = [](const Query& q) {
		return q.Of<Tree>([&](Tree& tree) { return tree.IsEnableCut(q.undone); });
	};
	rules[Kind::HarvestFruits] = [](const Query& q) {
		return q.Of<Tree>([](Tree& tree) { return tree.IsEnableHarvest(); });
	};
	// A stump alone is not enough: it has to be the target of the manager's event too, so that
	// other stumps do not react.
	rules[Kind::AfterCutTreeField] = [](const Query& q) {
		return EventManager::Instance()->Target() == q.obj && q.Of<Tree>([](Tree& tree) { return tree.IsStump(); });
	};
	rules[Kind::CrushStoneField] = [](const Query& q) {
		return q.Of<Stone>([&](Stone& stone) { return stone.IsEnableCrush(q.undone); });
	};
	rules[Kind::AfterCrushStoneField] = [](const Query& q) {
		return q.Of<Stone>([](Stone& stone) { return stone.IsEnableCrushIgnoreHP(); });
	};
	// The object plays no part, as the controller of the grass is asked directly.
	rules[Kind::GrassCut] = [](const Query& q) {
		return GrassCutActionController::Instance()->IsEnableAction(q.undone);
	};
	// A spot without children has nothing to offer and fails, just as a missing object does.
	rules[Kind::Fishing] = [](const Query& q) { return q.obj && q.obj->ChildCount() > 0; };
	rules[Kind::MineCrushFloor] = [](const Query&) { return MineManager::Instance()->CanDigHere(); };
}

void AddAnimalRules(Rules& rules) {
	using chara::AnimalAction;
	rules[Kind::Stroke] = CanTendAnimal<AnimalAction::Stroke>;
	rules[Kind::Touch] = CanTendAnimal<AnimalAction::Touch>;
	rules[Kind::Brushing] = CanTendAnimal<AnimalAction::Brushing>;
	rules[Kind::Ride] = CanTendAnimal<AnimalAction::Ride>;
	rules[Kind::Milk] = CanTendAnimal<AnimalAction::Milk>;
	rules[Kind::Shear] = CanTendAnimal<AnimalAction::Shear>;
	// The player is asked for separately, since !Holds(None) is also true when there is no player.
	rules[Kind::Give] = [](const Query& q) {
		return q.Of<chara::NpcCharacter>(IsAnimal) && ThePlayer() && !Holds(ITEMPARAM::None);
	};
	// Needs feed and an empty trough. One that still holds any food is refused.
	rules[Kind::Feed] = [](const Query& q) {
		return HasCategory(ITEMCATEGORY::Feed) &&
			   q.Of<farm::FoodSlot>([](auto& trough) { return trough.GetFoodNum() == 0; });
	};
	rules[Kind::Clean] = [](const Query&) { return HasCategory(ITEMCATEGORY::Fork); };
	// These need a rule that says no, because a kind whose slot is left empty always holds.
	rules[Kind::Keep] = rules[Kind::Coockle] = [](const Query&) { return false; };
	rules[Kind::IsExistBirthAnimal] = [](const Query&) { return !Game().AnimalHosueInfo().BirthInfo.empty(); };
	rules[Kind::IsExistSickAnimal] = [](const Query&) { return !Game().AnimalHosueInfo().SickName.empty(); };
	rules[Kind::IsExistRunAnimal] = [](const Query&) { return !Game().AnimalHosueInfo().RunName.empty(); };
	rules[Kind::IsExistDeadAnimal] = [](const Query&) { return !Game().AnimalHosueInfo().DeadName.empty(); };
	// Asks for exactly this level. A house that has grown beyond p0 fails.
	rules[Kind::AnimalHouseLevel] = [](const Query& q) {
		return q.p0 == gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyAnimalHouseLevel);
	};
}

// Clock, calendar and weather. Days count from 1 here, seasons from 0.

int32_t Season() { return Game().Date()._month; }
// The date's _day starts at 0, so the first day of a season becomes 1.
int32_t Day() { return Game().Date()._day + 1; }
bool IsToday(int32_t season, int32_t day) { return season == Season() && day == Day(); }
// Follows from the sub area where the player is now, not from the place of the object asked about.
AREATYPE::Defs Area() { return TableAccessor::SubAreaType()->area_type(Game().PlayerInfo().CurSubArea); }

// 6001200 lies between 6:00 and 12:00, without its ends.
bool IsNowWithin(int32_t window) {
	// Hours and minutes are packed as in the window: 6:30 becomes 630, which lies between the 600
	// and 1200 of 6001200. The start has to be the smaller number, as no time is both later than
	// 2200 and earlier than 200.
	const int32_t now = Game().Time()._hour * 100 + Game().Time()._minute;
	return now > window / 10000 && now < window % 10000;
}

bool IsSpecialDay() {
	// Days are kept under two sorts of keys. Day 14 of season 1 is found as 214, for that season
	// alone, or as plain 14, which stands for the day in every season.
	const auto& days = Game().Forecast().SpecialDayInfo;
	return days.contains(100 * (Season() + 1) + Day()) || days.contains(Day());
}

bool FallsOnToday(int32_t row) { return ui::CalenderDayItem::CheckDate(row, Season(), Day()); }
// The schedule kinds need the row's flag as well as its date. The date kinds use FallsOnToday and
// leave the flag out.
bool IsOnToday(int32_t row) { return ui::CalenderDayItem::CheckEnableFlag(row) && FallsOnToday(row); }

// p0 picks the day of the forecast, 0 being the one that the Weather rule reads, and has to stay
// below WEATHER_SAVE_DAYS. The range is tested first, so a bad index never reaches GetWeather. An
// area whose flag is 0 needs none; any other counts only once its flag is set.
bool IsStormNear(const Query& q) {
	const int32_t flag = TableAccessor::AreaType()->flag(Area());
	return q.p0 >= 0 && q.p0 < WeatherForecast::WEATHER_SAVE_DAYS && (flag == 0 || Flag(flag) != 0) &&
		   Game().GetWeather(Area(), q.p0) == WEATHERID::BadWeather;
}

void AddCalendarRules(Rules& rules) {
	rules[Kind::Timezone] = [](const Query& q) { return q.Names(int32_t(EnvironmentManager::Instance()->TimeZone())); };
	// Up to three windows can be named, and lying inside one of them is enough.
	rules[Kind::TimeQuantum] = [](const Query& q) { return q.Some(1, IsNowWithin); };
	rules[Kind::Season] = [](const Query& q) { return q.Names(EnvironmentManager::Instance()->Season().Season()); };
	// Day 1 gives 0, and the count starts again after MAX_WEEK days. Parameters that are not used
	// have to be -1, as 0 names a day of the week.
	rules[Kind::Week] = [](const Query& q) { return q.Names((Day() - 1) % TimeScheduleController::MAX_WEEK); };
	// With -1 for the season the current one is put in, so -1 and 5 hold on the fifth day of every
	// season.
	rules[Kind::SeasonDate] = [](const Query& q) { return IsToday(q.p0 == ANY ? Season() : q.p0, q.p1); };
	rules[Kind::FullMoon] = [](const Query&) { return EnvironmentUtil::IsFullMoon(Day()); };
	// A p0 of 1 asks for a special day, and any other value for an ordinary one.
	rules[Kind::IsFestivalToday] = [](const Query& q) { return IsSpecialDay() == (q.p0 == 1); };
	rules[Kind::ValidCalenderSchedule] = [](const Query& q) { return q.Some(0, IsOnToday); };
	// Holds too when no row is named at all, since Some fails then. Row 0 counts as named.
	rules[Kind::InvalidCalenderSchedule] = [](const Query& q) { return !q.Some(0, IsOnToday); };
	rules[Kind::ValidCalenderDate] = [](const Query& q) { return q.Some(0, FallsOnToday); };
	rules[Kind::InvalidCalenderDate] = [](const Query& q) { return !q.Some(0, FallsOnToday); };
	rules[Kind::Weather] = [](const Query& q) { return q.Names(Game().GetWeather(Area(), 0)); };
	// Here p0 is the area, and p1 and p2 are the two weathers that will do, unlike Weather, where
	// all three parameters are weathers.
	rules[Kind::AreaWeather] = [](const Query& q) {
		const int32_t weather = Game().GetWeather(q.p0, 0);
		return weather == q.p1 || weather == q.p2;
	};
	rules[Kind::IsNearBadWeather] = IsStormNear;
	rules[Kind::AfterBadWeather] = [](const Query& q) { return Game().FarmInfo().GetProtectLevel() == q.p0; };
}

// Places and houses.

const gimmick::HouseData* House(int32_t house) {
	// May give null for a house without data, so the callers test the result before they read it.
	return gimmick::GimmickManager::Instance()->CharaSchedule().GetHouseData(HOUSEPARAM::Defs(house));
}

// The house of the door that the event belongs to.
const gimmick::HouseData* HouseOf(const Query& q) {
	const auto door = q.obj ? q.obj->Get<EventController>() : nullptr;
	// What the door's getter returns takes the place of p0. Without an object, a controller or a
	// getter the parameter decides.
	return House(door && door->ParamGetter ? door->ParamGetter() : q.p0);
}

int32_t Place() { return PartMapManager::Instance()->CurrentPlayerPartMapId(); }

void AddPlaceRules(Rules& rules) {
	rules[Kind::Location] = [](const Query& q) { return q.Names(Place()); };
	// With only negative parameters nothing is excluded, and the rule holds everywhere.
	rules[Kind::LocationNot] = [](const Query& q) { return !q.Names(Place()); };
	rules[Kind::AreaType] = [](const Query& q) { return q.Names(Area()); };
	rules[Kind::MovingHomeParam] = [](const Query& q) { return q.Names(PlayerInfo::MovingHomeId); };
	// Holds only for a place other than the one where the home stands now.
	rules[Kind::MoveHome] = [](const Query& q) {
		return q.Of<MovingHomeNominator>([](auto& place) { return place.MovingHomeParam != PlayerInfo::MovingHomeId; });
	};
	// Holds while the door's flag is still off, so it stops holding once the flag is set.
	rules[Kind::UnlockFastTravel] = [](const Query& q) {
		return q.Of<FastTravelNominator>(
			[](auto& door) { return Flag(TableAccessor::FastTravel()->eventFlag(door.FastTravelID)) == 0; });
	};
	rules[Kind::CanWarp] = [](const Query&) {
		return ThePlayer() && !ThePlayer()->IsRiding() && !tournament::TournamentManager::Instance()->IsBusy();
	};
	// A house that is not found fails all four of these kinds, so Absence is not simply the
	// opposite of AtHome. Each rule therefore tests the pointer itself.
	rules[Kind::AtHome] = [](const Query& q) { return HouseOf(q) && HouseOf(q)->IsExistResident(); };
	rules[Kind::Absence] = [](const Query& q) { return HouseOf(q) && !HouseOf(q)->IsExistResident(); };
	rules[Kind::Sleeping] = [](const Query& q) { return HouseOf(q) && HouseOf(q)->IsSleeping(); };
	rules[Kind::NotSleeping] = [](const Query& q) { return HouseOf(q) && !HouseOf(q)->IsSleeping(); };
}

// Friends and family.

CHARACTERPARAM::Defs Spouse() { return Game().PlayerInfo().ParentType; }
const chara::ChildInfo& Child() { return Game().ChildInfo(); }
float Favour(const Query& q) { return Game().NpcInfo().GetFavorability(q.p0); }
// From 1 up p0 names the spouse. Below that, being married to anyone is enough.
bool IsMarried(const Query& q) { return q.p0 >= 1 ? Spouse() == q.p0 : Spouse() != CHARACTERPARAM::None; }

bool IsMarriedToFriend(const Query&) {
	return Spouse() == CHARACTERPARAM::ChildhoodFriend_Male || Spouse() == CHARACTERPARAM::ChildhoodFriend_Female;
}

// Each parameter wants its state (1), its absence (0), or neither.
bool IsChildInState(const Query& q) {
	// A wanted 1 clashes with a false state and a wanted 0 with a true one. Any other number, such
	// as -1, equals neither and suits both.
	const auto suits = [](int32_t wanted, bool state) { return wanted != int32_t(!state); };
	// Without a growing child the states are not looked at, and the condition holds.
	return !Child().Growing() ||
		   (suits(q.p0, Child().IsHungry()) && suits(q.p1, Child().IsCring()) && suits(q.p2, Child().Sleep()));
}

// A small child can be offered anything, though the prompt shows that nothing will come of it.
bool CanOfferToChild(const Query&) {
	// Past the walking phase neither crying nor sleep nor what the player holds makes a
	// difference.
	if (Child().Phase() > chara::ChildInfo::ChildPhase::Walk) return true;
	if (Child().IsCring() || Child().Sleep() || Holds(BABY_MILK)) return false;
	// Asking this condition writes to the manager, so asking it for another purpose than a prompt
	// would raise the flag too.
	EventManager::Instance()->GrayoutGuide = true;
	return true;
}

bool CanGiveMilk(const Query&) {
	// Milk in the bag is needed in every case. Milk already in the hand makes up for a child that
	// is not hungry, but not for one that sleeps or cries.
	return Game().ItemInfo().GetHaveItem(BABY_MILK) > 0 && !Child().Sleep() && !Child().IsCring() &&
		   (Holds(BABY_MILK) || Child().IsHungry());
}

// A waiting event makes this fail. Residents are listed by schedule id, so the spouse's character
// id is turned into one before it is looked for. The tests for the house and the spouse come first
// because the last step reads both.
bool IsSpouseAtHome(const Query&) {
	const gimmick::HouseData* home = House(HOUSEPARAM::PCRoom_Lv3);
	return !EventManager::Instance()->HasNextEvent() && home && Spouse() != CHARACTERPARAM::None &&
		   std::ranges::count(home->Resident(), TableAccessor::CharacterParam()->schedule_info(Spouse())) > 0;
}

void AddFamilyRules(Rules& rules) {
	// With p0 below 1 no single person is meant, and p1 goes to a check across the NPCs instead.
	rules[Kind::FavorabilityGreater] = [](const Query& q) {
		return q.p0 >= 1 ? Favour(q) >= float(q.p1) : Game().NpcInfo().HasNPCFavorabilityGreater(float(q.p1));
	};
	// Strict, where the next kind includes the bound: a favour of 100 against 100 fails here and
	// passes there. Both need a named person.
	rules[Kind::FavorabilityLess] = [](const Query& q) { return q.p0 >= 1 && Favour(q) < float(q.p1); };
	rules[Kind::FavorabilityLessEqual] = [](const Query& q) { return q.p0 >= 1 && Favour(q) <= float(q.p1); };
	rules[Kind::Married] = IsMarried;
	// With a name in p0 this also holds for a player who is married to somebody else.
	rules[Kind::NotMarried] = [](const Query& q) { return !IsMarried(q); };
	rules[Kind::MarriedChf] = IsMarriedToFriend;
	rules[Kind::NotMarriedChf] = [](const Query& q) { return !IsMarriedToFriend(q); };
	// IsToday compares with a season from 0 and a day from 1, so the stored birthday has to count
	// the same way. The next two dates rely on this too.
	rules[Kind::PlayerBirthday] = [](const Query&) {
		return IsToday(Game().PlayerInfo().BirthMonth, Game().PlayerInfo().BirthDay);
	};
	rules[Kind::WeddingAnniversary] = [](const Query&) {
		return IsToday(Game().PlayerInfo().WeddingMonth, Game().PlayerInfo().WeddingDay);
	};
	rules[Kind::ChildBirthday] = [](const Query&) { return IsToday(Child().BirthMonth, Child().BirthDay); };
	rules[Kind::ChildState] = IsChildInState;
	// Beyond the child's phase, p0 has to be the NPC id of the spouse, which is not the same
	// number as the character id.
	rules[Kind::Hihi] = [](const Query& q) {
		return q.p0 >= 1 && Child().Phase() == chara::ChildInfo::ChildPhase::HiHi &&
			   q.p0 == TableAccessor::CharacterParam()->npc_param(Spouse());
	};
	rules[Kind::CarryChild] = [](const Query&) { return Child().Hugged; };
	rules[Kind::CarryBaby] = [](const Query&) { return Child().Hugged && Child().IsBaby(); };
	rules[Kind::ChildGiveItemCheck] = CanOfferToChild;
	rules[Kind::GiveMilk] = CanGiveMilk;
	rules[Kind::CancelCryPartner] = IsSpouseAtHome;
}

Rules MakeRules() {
	// The braces set every slot to null, which CheckCondition takes for a kind without a rule.
	Rules rules{};
	// The functions fill different kinds, so their order does not matter. A new group of rules
	// takes effect only when it is listed here.
	for (const auto add : {AddStoryRules, AddTitleRules, AddPlayerRules, AddWorkRules, AddAnimalRules, AddCalendarRules,
						   AddPlaceRules, AddFamilyRules}) {
		add(rules);
	}
	return rules;
}

} // namespace

// A kind without a rule always holds.
bool EventController::CheckCondition(Ref<SceneObject> obj, Kind::Defs condition, int32_t param0, int32_t param1,
									 int32_t param2, EventUndone& undone) {
	// Built on the first call and kept, so later questions cost a look into the table and one
	// call.
	static const Rules rules = MakeRules();
	// Cleared before the rule runs, as rules only add to it. What the caller had in it is lost.
	undone = EventUndone::None;
	// The cast turns a negative kind into a huge number, so one comparison catches both ends.
	// Kinds beyond AnimalHouseLevel are refused, so a kind added behind it needs a larger table.
	if (uint32_t(condition) >= rules.size()) return false;
	return !rules[condition] || rules[condition]({obj, param0, param1, param2, undone});
}

} // namespace evet

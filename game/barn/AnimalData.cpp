/*
 * Holds the rules by which care, gifts, grazing and riding change an animal's record. Most effects
 * run through ChangeStateValue, which looks up the amounts for the kind and the animal's condition
 * and adds them to love, health, growth and harvest points. Flags for the day make sure that a
 * kind of care counts once, however often it is given. IsEnableAction decides what the player may
 * do and DoAction carries it out without asking again, so callers have to ask first. Effects of
 * feed and gifts wait for the end of the running event.
 */
#include "game/barn/AnimalData.h"

#include "engine/base/Random.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/farm/FarmUtil.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/AnimalHarvestChange.h"
#include "masterdata/AnimalProduct.h"
#include "masterdata/AnimalRiding.h"
#include "masterdata/AnimalStateChange.h"
#include "masterdata/CharacterID.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EventList.h"
#include "masterdata/EventPattern.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/SoundFile.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

namespace chara {

namespace {

item::ItemInfo& Items() { return GameInfo::Instance()->ItemInfo(); }
farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }

bool HasEvent(CHARACTERPARAM::Defs kind, EVENTLIST::Defs id) {
	const auto& events = TableAccessor::EventPattern()->Item(TableAccessor::CharacterParam()->eventlist(kind)).events;
	return std::ranges::any_of(events, [id](const auto& event) { return event.id == id; });
}

// The item itself, or another grade of it.
bool CheckContainNoLevel(const auto& items, ITEMPARAM::Defs item) {
	const auto table = TableAccessor::ItemParam();
	// A subcategory of 0 means the item has no other grades, so only the very same item matches.
	// Without that test, all items that lack a subcategory would count as alike.
	const auto product = table->subcategory(item);
	return std::ranges::any_of(items, [&](ITEMPARAM::Defs other) {
		return other == item || (other != 0 && product != 0 && table->subcategory(other) == product);
	});
}

void Tell(MsgId::Defs message) {
	UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(message),
											 .type = DialogType::OK,
											 .defaultButton = DialogButton::OK,
											 .enableCancel = false});
}

// Any action other than brushing and milking gets the scissors, so this is meant for the three
// tool actions alone.
ITEMCATEGORY::Defs ToolFor(AnimalAction action) {
	return action == AnimalAction::Brushing ? ITEMCATEGORY::Brush
		   : action == AnimalAction::Milk   ? ITEMCATEGORY::Milker
											: ITEMCATEGORY::Scissors;
}

}

AnimalData::AnimalData(CHARACTERPARAM::Defs kind) : _charaId(kind) {
	if (Param().name_msg != 0) _name = UIUtil::Message(Param().name_msg);
	Init();
}

// Called again when the kind changes.
void AnimalData::Init() {
	// SetHealth ignores pets, so the full health given here stays.
	if (IsPet()) {
		_hungry = false;
		_health = FULL;
	}
	_haveRideEvent = HasEvent(_charaId, EVENTLIST::Ride);
	_haveBrushingEvent = HasEvent(_charaId, EVENTLIST::Brushing);
	CreateParam();
	// A woolly kind starts out ready to shear. On a change of model this also applies to the new
	// kind, while a kind without a product keeps the harvest values it had.
	if (Param().category == ANIMALCATEGORY::Sheep && Param().product > 0) { // it has wool
		_canHarvest = true;
		_harvest = Param().can_harvest_pt;
	}
}

// Draws its favourites, once in its life.
void AnimalData::CreateParam() {
	// Favourites that were drawn or loaded survive a change of kind, as Init calls this again.
	if (!_loveItem.empty()) return;
	std::vector<ITEMPARAM::Defs> candidates;
	for (const ITEMPARAM::Defs item : Param().like_item) {
		// Empty entries and repeats are dropped, so that no item has a double chance: 4, 4, 0, 7
		// leaves 4 and 7.
		if (item > 0 && !std::ranges::count(candidates, item)) candidates.push_back(item);
	}
	const int most = std::min(Param().max_love_item_count, int(candidates.size()));
	if (most < 1) return;
	Random::Shuffle(candidates);
	// The added 1 guarantees at least one favourite. With five candidates and a limit of 3, most
	// is 3: a draw of 0 gives one favourite and a draw of 2 gives three.
	_loveItem.assign(candidates.begin(), candidates.begin() + Random::Range(0, most) + 1);
}

farm::AnimalHouseData& AnimalData::House() const { return Houses().House(HouseType()); }

// The riding table is read only for kinds that have the ride event.
bool AnimalData::CanRunInBadWeather() const { return _haveRideEvent && farm::RidingParamOf(_charaId).run; }

bool AnimalData::IsSleeping() const {
	const TimeInfo now = GameInfo::Instance()->Time();
	// A sick or pregnant animal counts as asleep at any hour. For the others the night runs from
	// 21:00 up to, but not including, 6:00.
	return IsSickOrPregnant() || now >= SleepTime || now < AwakeTime;
}

void AnimalData::SetLove(int32_t love) {
	love = std::clamp(love, 0, FULL);
	const bool isSeen = _npcAnimal && !(_npcAnimal->DitherCtrl() && _npcAnimal->DitherCtrl()->IsHide());
	// The exchange stands last so that only a visible rise in love uses up the shared flag. While
	// SE stays true, no other animal shows the emotion, which keeps a whole barn from doing it at
	// once.
	if (love > _love && isSeen && !std::exchange(farm::AnimalHouseInfo::SE, true)) {
		_npcAnimal->PlayEmotion(EMOTIONFILE::HAPPY_01_FIELD);
	}
	_love = love;
}

void AnimalData::SetHealth(int32_t health) {
	if (!IsPet()) _health = std::clamp(health, 0, FULL);
}

// Picks one column for the type of change and one value in it for the condition; sickness goes
// before pregnancy. With multiple 2, a love entry of 5 adds 10, but a health entry of 5 still adds
// 5.
void AnimalData::ChangeStateValue(StatusChangeType type, int32_t multiple) {
	const auto amount = [&](ANIMALSTATECHANGE::Defs row) {
		const auto& change = TableAccessor::AnimalStateChange()->Item(row).change[int(type)];
		return row < 1 ? 0 : IsSick() ? change.sick : IsPregnant() ? change.pregnant : change.normal;
	};
	const DOMESTICANIMALPARAM& kind = Param();
	SetLove(_love + multiple * amount(kind.love_change));
	SetHealth(_health + amount(kind.health_change));
	// Growth stands still during a pregnancy, unless the animal is sick as well.
	if (IsSick() || !IsPregnant()) _grow += amount(kind.grow_change);
	// Sick and pregnant animals gain no harvest points, and neither do kinds without a harvest
	// row.
	if (IsSickOrPregnant() || kind.harvest_change < 1) return;
	// The day's care names a row, which gives more to an animal that loves its keeper.
	const bool isDaysCare = type == StatusChangeType::DoSomething || type == StatusChangeType::DoNothing;
	const int32_t points = amount(kind.harvest_change);
	// SetLove has already run, so the new love picks the column. Love is 0 to 100 here, which
	// gives columns 0 to 5; 85 falls in column 4.
	_harvest += isDaysCare ? TableAccessor::AnimalHarvestChange()->value(points, _love / 20) : points;
}

bool AnimalData::IsEnableAction(AnimalAction action) const {
	if (!_npcAnimal || AnimalHouseManager::Instance()->IsDithering()) return false;
	const bool isRidden = bool(_npcAnimal->RidedNPC);
	// The state machine is asked only if nobody rides the animal.
	const bool standsFree = !isRidden && _npcAnimal->StateMachine()->BaseState() != ACTIONSTATEID::AnimalCarriedLp;
	const auto contests = tournament::TournamentManager::Instance();
	switch (action) {
	case AnimalAction::Stroke:
		// In a contest of this type the player can stroke regardless of what was done today or
		// whether the animal stands free.
		if (contests->IsBusy() && contests->CheckConditionTournamentType(TOURNAMENTTYPE::ComeHere)) return true;
		// For a kind that can be brushed, _stroked must be true, and brushing sets it. For any
		// other kind it must still be false, which allows one stroke a day.
		return standsFree && _stroked == _haveBrushingEvent; // an animal that can be brushed is stroked after that
	case AnimalAction::Touch:
		return standsFree && _stroked;
	case AnimalAction::Brushing:
		return standsFree && !_stroked && Items().IsExistHaveItem(ToolFor(action));
	case AnimalAction::Ride:
		// Riding has to be earned by a touch on the same day, and isn't offered while an animal
		// house exists.
		return !isRidden && !AnimalHouseManager::ExistsInstanceImpl() && _touched && !IsSickOrPregnant();
	case AnimalAction::Milk:
	case AnimalAction::Shear:
		return standsFree && _canHarvest && Items().IsExistHaveItem(ToolFor(action));
	default:
		return false;
	}
}

void AnimalData::DoAction(AnimalAction action) {
	_doSomething = true;
	switch (action) {
	case AnimalAction::Stroke:
		if (tournament::TournamentManager::Instance()->IsBusy()) break;
		// A brushable animal got its stroke bonus from the brush, so stroking it afterwards counts
		// as the day's touch.
		if (_haveBrushingEvent) return DoAction(AnimalAction::Touch);
		_stroked = true;
		// Repeated calls would add the bonus again; the test of _stroked in IsEnableAction is what
		// limits it.
		ChangeStateValue(StatusChangeType::Stroke);
		break;
	case AnimalAction::Touch:
		// Later touches are allowed but change nothing.
		if (!std::exchange(_touched, true)) ChangeStateValue(StatusChangeType::Touch);
		break;
	case AnimalAction::Brushing:
	case AnimalAction::Milk:
	case AnimalAction::Shear:
		UseTool(action);
		break;
	default:
		break;
	}
}

void AnimalData::UseTool(AnimalAction action) {
	const TOOLPARAM& tool = TableAccessor::ToolParam()->Item(Items().GetToolParamId(ToolFor(action)));
	if (action == AnimalAction::Brushing) {
		_stroked = true;
		// A better brush multiplies the gain in love, whereas for milk and wool the tool
		// multiplies the number of items.
		ChangeStateValue(StatusChangeType::Stroke, tool.multiple);
	} else {
		const Product product = GetProduct(Param().product);
		// With no product, the harvest isn't spent and the player pays no HP.
		if (product.item <= 0) return;
		// Two items from the table and a tool with multiple 3 give six.
		const int32_t count = product.count * tool.multiple;
		if (item::ItemInfo::AddItemToBagImpl(product.item, count, true, true, false) > 0) {
			SoundManager::Instance()->PlaySe(SOUNDFILE::SE_024);
		}
		_canHarvest = false;
		_harvest = 0;
		using Harvest = item::ItemInfo::HarvestItemType;
		Items().AddHarvestDataCount(action == AnimalAction::Milk ? Harvest::Milk : Harvest::Wool);
		Items().AddItemHarvestCount(product.item, count);
	}
	if (const auto player = PlayerManager::Instance()->Player()) player->HpCostCtrl().ApplyHpCost(tool.hp_cost);
}

AnimalData::Product AnimalData::GetProduct(Id<ANIMALPRODUCT> product) const {
	if (product < 1) return {};
	const ANIMALPRODUCT& row = TableAccessor::AnimalProduct()->Item(product);
	// Love, measured against FULL, weighs in the draw of the grade.
	const auto& grade = row.product[farm::FarmUtil::LotProductQualityIndex(row.probability, _love, FULL)];
	return {grade.item, grade.count};
}

void AnimalData::EatFeed(bool fromPlayer) {
	_hungry = false;
	// Hunger ends with each feed, but only the first of the day brings points, whether the player
	// or the house gave it.
	if (std::exchange(_eatFeed, true)) return;
	ChangeStateValue(fromPlayer ? StatusChangeType::EatFeedFromPlayer : StatusChangeType::EatFeed);
}

bool AnimalData::GetItem(ITEMPARAM::Defs item) {
	const bool isTaken = item == ITEMPARAM::Food_01          ? TakeFeed()
						 : item == ITEMPARAM::AnimalMedicine ? TakeMedicine()
						 : item == ITEMPARAM::MiraclePotion  ? TakePotion()
															 : TakeGift(item);
	// Or-ing keeps the flag from earlier care when this item is refused.
	_doSomething |= isTaken;
	return isTaken;
}

bool AnimalData::TakeFeed() {
	// The shared pointer keeps the record alive until the event ends, even if the animal is given
	// away meanwhile.
	evet::EventManager::Instance()->AddEventEndAction([self = shared_from_this()] { self->EatFeed(true); });
	return true;
}

bool AnimalData::TakeMedicine() {
	if (!IsSick() || _medicine) return Refuse();
	// The medicine adds 30 at once, so 20 becomes 50. Its flag blocks a second dose and is left
	// for the night to act on.
	SetHealth(_health + HEALTHY);
	_medicine = true;
	return true;
}

bool AnimalData::TakePotion() {
	// Health of 30 is enough and 29 isn't. Pets, like any other kind, need a child entry in their
	// row.
	if (_health < HEALTHY || IsSickOrPregnant() || Param().child < 1 || _potion) return Refuse();
	const farm::AnimalCategory category = farm::CategoryOf(_charaId);
	// The young one will need a place, so a slot must be free when the potion is given.
	if (Houses().HasEmptySlot(HouseType(), category)) {
		_potion = true;
		return true;
	}
	const bool isFullOfAnimals = House().GetNum(category) == farm::AnimalHouseInfo::GetMaxSlot(category);
	// The first message is for a house that holds the most animals of this category there can be,
	// the second for one that lacks a free slot below that number.
	Tell(isFullOfAnimals ? MsgId::ANIMAL_CANNOT_PREGNANT : MsgId::ANIMAL_CANNOT_PREGNANT2);
	return false;
}

// It takes any number of gifts, but only the first of a day counts.
bool AnimalData::TakeGift(ITEMPARAM::Defs item) {
	const bool isDislikedKind =
		std::ranges::count(Param().dislike_category, TableAccessor::ItemParam()->category(item));
	if (isDislikedKind || CheckContainNoLevel(Param().dislike_item, item)) return Refuse();
	const bool isFood = item::ItemInfo::GetCategoryGroupByItemID(item) == ITEMCATEGORYGROUP::Foods;
	// This comes before the check for the day's first gift, so a second meal still ends hunger.
	if (isFood) _hungry = false;
	// The flag is set now although the points come at the event's end; another gift before then
	// can't earn them twice.
	if (std::exchange(_getItem, true)) return true;
	using enum StatusChangeType;
	const bool isLoved = CheckContainNoLevel(_loveItem, item);
	ChangeAtEventEnd(isFood ? (isLoved ? EatLoveFood : EatLikeFood) : (isLoved ? GetLoveItem : GetLikeItem));
	return true;
}

void AnimalData::ChangeAtEventEnd(StatusChangeType type) {
	evet::EventManager::Instance()->AddEventEndAction(
		[self = shared_from_this(), type] { self->ChangeStateValue(type); });
}

bool AnimalData::Refuse() const {
	// The name has to be in place before Tell fetches the text. The result is false so that the
	// callers can return it directly.
	Msg::MessageManager::Instance()->SetArgMessage(_name, 0);
	Tell(MsgId::ANIMAL_CANNOT_GIVE);
	return false;
}

void AnimalData::StartGraze() {
	if (_grazeTime < GRAZE_MINUTES) _grazeStartTime = GameInfo::Instance()->Time();
}

void AnimalData::CheckGrazeTime(TimeInfo time) {
	// The hour is due when the missing minutes have passed since the start of this spell. With 20
	// minutes already grazed and a start at 14:00, that is 14:40. The first test stops a second
	// reward on the same day.
	if (_grazeTime >= GRAZE_MINUTES || time < _grazeStartTime + (GRAZE_MINUTES - _grazeTime)) return;
	_grazeTime = GRAZE_MINUTES;
	ChangeStateValue(StatusChangeType::GrazeOneHour);
}

void AnimalData::EndGraze(TimeInfo time) {
	CheckGrazeTime(time);
	// The check above has taken care of a completed hour, so this adds only spells that leave the
	// total below 60. A time before the start adds nothing.
	if (_grazeTime < GRAZE_MINUTES) _grazeTime += std::max(time - _grazeStartTime, 0);
}

bool AnimalData::AddRidingTime(float minutes) {
	if (_rided) return false;
	const auto& bonus = farm::RidingParamOf(_charaId).love_up;
	_ridingTime += minutes;
	// Minutes add up over several rides, and the bonus is paid in the call that reaches the limit.
	if (_ridingTime < float(bonus.minute)) return false;
	_love += bonus.value; // It may pass 100 until the next change.
	_rided = true;
	return true;
}

float AnimalData::RideSpeed() const {
	const auto& speeds = farm::RidingParamOf(_charaId).speed;
	// Searching from the top finds the fastest step that love has reached, provided the thresholds
	// ascend. With 0, 50 and 80, a love of 60 takes the 50 step. The first entry serves as the
	// fallback whatever its threshold, so the list must not be empty.
	for (int i = speeds.size() - 1; i > 0; i--) {
		if (speeds[i].love_threshold <= _love) return speeds[i].value;
	}
	return speeds[0].value;
}

void AnimalData::Free() {
	const auto self = shared_from_this(); // Its house may be its last owner.
	DestroyCharacter();
	ReleaseBed();
	// The animal leaves the list first, so OnAnimalFree finds the house without it.
	House().AnimalDatas.Remove(_id);
	Houses().OnAnimalFree();
}

// One routine serves both saving and loading. The fields carry no names, so their order is the
// format. The kind comes early because later checks look up its row through Param.
void AnimalData::Fields(SaveFields& fields) {
	constexpr int32_t MOST_POINTS = 1'000'000'000;
	const auto time = [&](TimeInfo& time) {
		fields.Int(time._hour, 0, 23);
		fields.Int(time._minute, 0, 59);
	};
	fields.Enum(_state);
	fields.Int(_id, 1);
	fields.Int(_charaId);
	fields.Require(farm::IsAnimalKind(_charaId), _charaId);
	fields.Row(_dataId, TableAccessor::CharacterID());
	fields.Text(_name);
	// The upper limit is 200 because the riding bonus can lift love above 100.
	fields.Int(_love, 0, 2 * FULL);
	fields.Int(_health, 0, FULL);
	fields.Int(_harvest, -MOST_POINTS, MOST_POINTS);
	fields.Bool(_canHarvest);
	fields.Int(_grow, -MOST_POINTS, MOST_POINTS);
	for (bool* today : {&_stroked, &_touched, &_eatFeed, &_getItem, &_rided, &_doSomething}) fields.Bool(*today);
	fields.Int(_coolDown);
	fields.Int(_pickItem);
	fields.Bool(_hungry);
	for (int32_t* part : {&_hungryTime._year, &_hungryTime._date._month, &_hungryTime._date._day}) fields.Int(*part);
	time(_hungryTime._time);
	fields.Bool(_potion);
	fields.Bool(_medicine);
	fields.Int(_sick, 0, 10);
	fields.Int(_pregnant, 0, 7);
	// A pregnancy or a pending potion is accepted only for a kind that can have young.
	fields.Require((_pregnant == 0 && !_potion) || Param().child > 0, _pregnant);
	fields.Int(_grazeTime, 0, GRAZE_MINUTES);
	time(_grazeStartTime);
	fields.Float(_ridingTime);
	fields.List(_loveItem, [&](ITEMPARAM::Defs& item) { fields.Row(item, TableAccessor::ItemParam()); });
	if (!fields.IsReading()) return;
	// A ride doesn't survive loading; the mount is back in its house.
	if (_state == AnimalState::Riding || _state == AnimalState::RidingWait) _state = AnimalState::InHouse;
	const bool canHarvest = _canHarvest;
	const int32_t harvest = _harvest;
	Init(); // which gives a sheep its wool, also one that was too sick to grow any
	// Init is still needed for the event flags, which aren't saved, but the saved harvest values
	// have to win over the ones it sets.
	_canHarvest = canHarvest;
	_harvest = harvest;
}

void AnimalData::TakeSavedValues(const AnimalData& saved) {
	// The assignment overwrites every member, so the character in the scene is set aside and put
	// back. Existing shared pointers to this record stay valid, as assigning doesn't touch their
	// ownership.
	const Ref<NpcCharacter> character = _npcAnimal;
	*this = saved;
	_npcAnimal = character;
}

}

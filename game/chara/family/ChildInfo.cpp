/*
 * Keeps the state of the player's child as it grows up: its phase, its figure in the world, its
 * save data and its needs. OnDayFinished draws the times of hunger, crying and a possible fall;
 * OnTimeChange compares them with the clock and raises the needs, and the caring methods end them
 * and mostly mark them as done for the day. Code that changes the phase must then call
 * SetWakeUpAndSleepTime and FollowClock, since both go by it.
 */
#include "game/chara/family/ChildInfo.h"

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/picture/MeshRenderer.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/ai/BehaviorTreeController.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventFlag.h"
#include "masterdata/GameParameter.h"

#include <algorithm>

namespace chara {

namespace {

constexpr int CHARA_PARAM_COUNT = 3;

// By sex: the baby, the toddler, the grown child.
constexpr CHARACTERPARAM::Defs CharaParams[][CHARA_PARAM_COUNT] = {
	{CHARACTERPARAM::Kid_M_01_01, CHARACTERPARAM::Kid_M_02_01, CHARACTERPARAM::Kid_M_03_01},
	{CHARACTERPARAM::Kid_W_01_01, CHARACTERPARAM::Kid_W_02_01, CHARACTERPARAM::Kid_W_03_01}};

GameInfo& Game() { return *GameInfo::Instance(); }
int32_t Parameter(GAMEPARAMETER::Defs row) { return TableAccessor::GameParameter()->int_param(row); }
void SetElapsedFlag(ELAPSEDDAYFLAG::Defs counter) { Game().SetElapsedDayFlag(counter, 1); }

void TimeFields(SaveFields& fields, GameTime& time) {
	fields.Int(time._year, 0);
	fields.Int(time._date._month, 0, SEASONS - 1);
	fields.Int(time._date._day, 0, DAYS_IN_SEASON - 1);
	fields.Int(time._time._hour, 0, 23);
	fields.Int(time._time._minute, 0, 59);
}

}

void ChildInfo::Initialize() {
	RemoveChild();
	_phase = ChildPhase::BeforeMarry;
	_sex = chara::Sex::Male;
	_name = "Child";
	_love = 0;
	BirthMonth = 0;
	BirthDay = 0;
	_sleep = false;
	_cry = false;
	_cried = false;
	_hungry = false;
	_hungered = false;
	_garaed = false;
	_isFallDownToday = false;
	_canFallDown = false;
	_fallDownClied = false;
	_firstBackHome = false;
	_hungryTime = {};
	_cryTime = {};
	_fallDownTime = {};
	_scoldTime = {};
	_backHomeTime = {};
	_cancelCryTime = {};
	CancelCryTimeNpc = 0;
	SetWakeUpAndSleepTime();
	FollowClock();
}

void ChildInfo::Fields(SaveFields& fields) {
	// The same calls read and write, and the fields carry no names, so their order has to stay the
	// same for both. The sex passes through a local bool, which is copied back only when reading.
	fields.Version(S_VERSION);
	fields.Int(_phase, 0, int32_t(ChildPhase::End));
	bool isMale = _sex == chara::Sex::Male;
	fields.Bool(isMale);
	fields.Text(_name);
	fields.Int(_love);
	for (bool* state : {&_sleep, &_cry, &_cried, &_hungry, &_hungered, &_garaed, &_isFallDownToday, &_fallDownClied})
		fields.Bool(*state);
	for (GameTime* time : {&_hungryTime, &_cryTime, &_fallDownTime, &_scoldTime, &_backHomeTime})
		TimeFields(fields, *time);
	fields.Bool(_firstBackHome);
	// BirthDay counts from 1, with 0 while none is set, hence a bound one higher than for the days
	// in TimeFields. BirthMonth counts from 0.
	fields.Int(BirthDay, 0, DAYS_IN_SEASON);
	fields.Int(BirthMonth, 0, SEASONS - 1);
	if (!fields.IsReading()) return;

	_sex = isMale ? chara::Sex::Male : chara::Sex::Female;
	Hugged = false;
	// Not saved: if a fall is still due, RaiseNeeds sets it again from _isFallDownToday and
	// _fallDownTime.
	_canFallDown = false;
	_cancelCryTime = {};
	CancelCryTimeNpc = 0;
	SetWakeUpAndSleepTime();
	FollowClock();
}

// Growing up.

void ChildInfo::SetPhase(ChildPhase phase) {
	// Phases only go forward; the same one, an earlier one or one beyond End is ignored silently.
	if (phase <= _phase || phase > ChildPhase::End) return;
	const CHARACTERPARAM::Defs figure = CharaParam();
	_phase = phase;
	// The figure is removed only when the new phase calls for another model, so other changes
	// leave the child where it is.
	if (CharaParam() != figure) RemoveChild();

	// These branches test the phase that is reached, not those passed over: a jump beyond
	// DecideName sets no birthday.
	if (phase == ChildPhase::Married) PartMapManager::Instance()->RefreshPlacementCondition();
	if (phase == ChildPhase::DecideName) {
		SetElapsedFlag(ELAPSEDDAYFLAG::after_birth);
		BirthDay = Game().Date()._day + 1;
		BirthMonth = Game().Date()._month;
	}
	if (phase == ChildPhase::HiHi) SetElapsedFlag(ELAPSEDDAYFLAG::after_hihi);
	if (phase == ChildPhase::Walk) SetElapsedFlag(ELAPSEDDAYFLAG::after_walk);
	if (phase == ChildPhase::Grow) SetElapsedFlag(ELAPSEDDAYFLAG::after_grew);

	SetWakeUpAndSleepTime();
	FollowClock();
	OnGoToNextPhase();
}

// A figure that is already there stays as it is, though CharaParam answers for the new sex at
// once.
void ChildInfo::SetSex(bool isMale) {
	Game().SetEventFlag(EVENTFLAG::Flag_780, isMale);
	_sex = isMale ? chara::Sex::Male : chara::Sex::Female;
}

CHARACTERPARAM::Defs ChildInfo::CharaParam() const {
	return CharaParams[int(_sex)][IsLastModel() ? 2 : _phase >= ChildPhase::HiHi ? 1 : 0];
}

bool ChildInfo::IsChildID(int32_t charaId) {
	return std::ranges::any_of(CharaParams, [=](const auto& ids) { return std::ranges::count(ids, charaId) > 0; });
}

void ChildInfo::RemoveChild() {
	if (Child) Child->Host().Destroy();
	Child = nullptr;
	// BabyBed reads this flag, so clearing it gives the cradle its own events back.
	InBed = false;
	Hugged = false;
	AiStop = false;
}

// Goes by what the room's gate holds, not by Child, and only switches the renderers off; the
// object itself lives on.
void ChildInfo::SetChildHide(bool hide) {
	const Ref<FamilyManagerRoom> room = FamilyManager::InstanceRoom();
	const Ref<SceneObject> child = room && room->ChildGate ? room->ChildGate->Target() : nullptr;
	if (!child) return;
	for (const auto& renderer : child->GetAllBelow<MeshRenderer>()) renderer->SetEnabled(!hide);
}

// Its day.

GameTime ChildInfo::SetTime(int32_t time) {
	// The number's decimal digits are month, day, hour and minute, two each, with month and day
	// counted from 1. So 2030630 gives month 1 and day 2, counted from 0, at 6:30. A bare 630 has
	// neither: both come out as -1 and are clamped to 0.
	return {0,
			{Clamp(time / 1000000 - 1, 0, SEASONS - 1), Clamp(time / 10000 % 100 - 1, 0, DAYS_IN_SEASON - 1)},
			{Clamp(time / 100 % 100, 0, 23), Clamp(time % 100, 0, 59)}};
}

void ChildInfo::SetWakeUpAndSleepTime() {
	using enum GAMEPARAMETER::Defs;
	const auto byAge = [this](GAMEPARAMETER::Defs baby, GAMEPARAMETER::Defs crawling, GAMEPARAMETER::Defs walking) {
		// Every phase after HiHi, the grown child's included, keeps the walking hours.
		return SetTime(Parameter(_phase < ChildPhase::HiHi    ? baby
								 : _phase == ChildPhase::HiHi ? crawling
															  : walking))
			._time;
	};
	_wakeupTime = byAge(ChildWakeUpTimeBaby, ChildWakeUpTimeHihi, ChildWakeUpTimeWalk);
	_sleepTime = byAge(ChildSleepTimeBaby, ChildSleepTimeHihi, ChildSleepTimeWalk);
}

// A need that wasn't met carries over into the new day.
void ChildInfo::OnDayFinished() {
	using enum GAMEPARAMETER::Defs;
	// Draws a time between two table rows and puts it on the game's date at the moment of the
	// call, so the date must already be that of the day meant.
	const auto between = [](GAMEPARAMETER::Defs earliest, GAMEPARAMETER::Defs latest) {
		const auto minutes = [](GAMEPARAMETER::Defs row) { return SetTime(Parameter(row))._time - TimeInfo(); };
		return GameTime{Game().Year(), Game().Date(),
						TimeInfo() + Random::Range(minutes(earliest), minutes(latest) + 1)};
	};
	_cried = false;
	_canFallDown = false;
	_hungered = false;
	_garaed = false;
	_fallDownClied = false;
	_isFallDownToday = Random::Value() <= TableAccessor::GameParameter()->float_param(ChildFallDownProbability);
	// Without a fall the old time stays, which does no harm, as RaiseNeeds looks at
	// _isFallDownToday first.
	if (_isFallDownToday) _fallDownTime = between(ChildFallDownTimeMin, ChildFallDownTimeMax);
	_hungryTime = between(ChildHungryTimeMin, ChildHungryTimeMax);
	_cryTime = between(ChildCryTimeMin, ChildCryTimeMax);
}

// The clock matters only while there is a child to look after.
void ChildInfo::FollowClock() {
	// Stores the new answer and compares it with the old one, so the listener is added or removed
	// only on a change and repeated calls don't subscribe twice.
	if (std::exchange(_followsClock, Growing()) == Growing()) return;
	const Delegate<void(TimeInfo)> listener{this, &ChildInfo::OnTimeChange};
	if (_followsClock)
		Game().TimeChange.Subscribe(listener);
	else
		Game().TimeChange.Unsubscribe(listener);
}

void ChildInfo::OnTimeChange(TimeInfo time) {
	// Nothing is lost by skipping a tick: the times are compared with >=, so a need that came due
	// meanwhile arises at the next one that gets through.
	if ((Child && Child->InEvent) || EnvironmentManager::Instance()->IsRunningOnDayFinishTask() ||
		evet::EventManager::Instance()->EventIsRunning())
		return;
	const GameTime now = Game().GameTime();
	// Needs come before sleep, so that one arising now keeps a waking child up. A child already
	// asleep sleeps on through hunger or crying until bedtime is over.
	RaiseNeeds(now);
	_sleep = IsBedtime(time) && (_sleep || (!_hungry && !_cry));
	if (_cry && ((Hugged && now >= _cancelCryTime) || CancelCryTimeNpc < 0)) {
		CancelCry();
		// A count left below zero would end the next crying at once.
		ResetCancelCryTimerNpc();
	}
}

// A child that is held when its time comes doesn't cry that day.
void ChildInfo::RaiseNeeds(GameTime now) {
	const bool isFalling =
		Child && Child->IsInitialized() && Child->StateMachine()->BaseState() == ACTIONSTATEID::ChildFall;
	if (now >= _hungryTime && !_hungered) _hungry = true;
	if (now >= _cryTime && !_cried && !_cry) {
		_cried = Hugged;
		// If it is just falling when its time comes, neither flag is set, and the crying is tried
		// again at the next tick.
		_cry = !Hugged && !isFalling;
	}
	if (_isFallDownToday && !_fallDownClied && !_cry && now >= _fallDownTime && _phase >= ChildPhase::Walk)
		_canFallDown = true;
}

// Looking after it.

void ChildInfo::Gara() {
	if (!std::exchange(_garaed, true)) Game().NpcInfo().AddFavorability(NPCNOTEPARAM::Child, LoveGara);
}

void ChildInfo::CancelHungry() {
	_hungry = false;
	_hungered = true;
}

// The crying after a fall doesn't count as the day's.
void ChildInfo::CancelCry() {
	_cry = false;
	(std::exchange(_canFallDown, false) ? _fallDownClied : _cried) = true;
}

void ChildInfo::FallDown() {
	// Keeps RaiseNeeds from allowing a second fall. _canFallDown stays set, and by it CancelCry
	// knows this crying for the fall's.
	_isFallDownToday = false;
	_cry = true;
}

// Held crying lasts until this moment. A moment already past, or the zero set on loading, would
// let it end at the first tick in the player's arms.
void ChildInfo::ResetCancelCryTimer() { _cancelCryTime = Game().GameTime() + CANCEL_CRY_TIME; }

void ChildInfo::OnPlayerSleep() {
	if (Growing() && !_cried && !_hungered) _sleep = true;
}

void ChildInfo::AfterCancelCryPartnerNotice() {
	// A child that isn't crying is left alone, so its crying for the day can still come.
	if (std::exchange(_cry, false)) _cried = true;
}

void ChildInfo::AfterNightCry() {
	// Neither _cried nor _hungered is set, so the day's own needs can still arise at their times.
	_cry = false;
	_hungry = false;
	Game().NpcInfo().AddFavorability(NPCNOTEPARAM::Child, LoveNightCry);
}

void ChildInfo::OnDisplayInfo() const {
	const auto debug = IDebugRoot::Instance();
	if (!debug->IsDispChildInfo() || !Child) return;
	Child->AI()->BehaviorTree().OnDisplayInfo();
	const auto word = [](bool holds) { return holds ? "True" : "False"; };
	DebugInfoDisplay& display = debug->DebugInfoDisplay();
	display.AddTextL(
		Format("---\nHungryTime\t\t: {0}\nCryTime\t\t\t: {1}\n", _hungryTime.ToString(), _cryTime.ToString()));
	display.AddTextL(_canFallDown ? Format("FallDownTime\t\t\t: {0}\n", _fallDownTime.ToString())
								  : "will not FallDown Today\n");
	display.AddTextL(Format("Amused Today : {}\nCried Today : {}\nHungered Today : {}\nfallDownCried Today : {}\n---\n",
							word(_garaed), word(_cried), word(_hungered), word(_fallDownClied)));
}

}

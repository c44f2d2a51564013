/*
 * Runs queued events one at a time. The late update starts the next one when nothing blocks it:
 * time is stopped unless the event's settings say otherwise, the player is made ready, and a
 * script or an executor takes over. The end applies the outcome, tells the player and the HUD,
 * runs the end actions, and then either starts another event a frame later or closes the chain. A
 * serial number rises at each start and end; code that has waited, or called into an executor,
 * compares it to learn whether its event is still the current one.
 */
#include "game/event/EventManager.h"

#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventController.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/EventUtil.h"
#include "game/event/TargetCursor.h"
#include "game/event/lua/LuaManager.h"
#include "game/farm/ActionArea.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/EventExceptionSettings.h"
#include "masterdata/EventHightPriority.h"
#include "masterdata/EventList.h"

#include <algorithm>

namespace evet {

using Kestle::Lua::LuaManager;

namespace {

constexpr int32_t DISMOUNTS = 2;     // value of the column `ride`
constexpr float MOUNT_FADE_TIME = 1; // seconds

// These go on with what the player holds or is doing.
constexpr int32_t KEEPING_THE_ACTION[] = {EVENTLIST::SetFarmItem,
										  EVENTLIST::Give,
										  EVENTLIST::BuyMilk,
										  EVENTLIST::GiveChildItem,
										  EVENTLIST::DontGiveBabyItem,
										  EVENTLIST::GiveNpcItem,
										  EVENTLIST::EndFishing,
										  EVENTLIST::HitFallStone,
										  EVENTLIST::FishingTournament_Announce};

// These leave the player with something that the common button puts away.
constexpr int32_t KEEPING_THE_BUTTON[] = {EVENTLIST::SetFarmItem,   EVENTLIST::KillCrop,
										  EVENTLIST::Carry,         EVENTLIST::Ride,
										  EVENTLIST::Give,          EVENTLIST::Cuddle,
										  EVENTLIST::GiveChildItem, EVENTLIST::DontGiveBabyItem,
										  EVENTLIST::WarpCancel,    EVENTLIST::FishingTournament_Announce};

// These states collapse by their own transition, once the rod is put away or the saddle left.
constexpr ACTIONSTATEID::Defs COLLAPSING_BY_THEMSELVES[] = {ACTIONSTATEID::Fishing, ACTIONSTATEID::RidingWait,
															ACTIONSTATEID::RidingMove};

template <class List, class Value>
bool Contains(const List& list, const Value& value) {
	return std::find(std::begin(list), std::end(list), value) != std::end(list);
}

// A script that stops time, unless the event has a row.
EVENTEXCEPTIONSETTINGS SettingsOf(int32_t id) {
	for (const EVENTEXCEPTIONSETTINGS& row : *TableAccessor::EventExceptionSettings()) {
		if (int32_t(row.eventUid) == id) return row;
	}
	return {};
}

// Clearing the input alone would leave the body with the velocity that it already has.
void StopWalking(chara::Player& player) {
	player.Input()->SetMoveVec(Vector3::Zero);
	if (const auto body = player.Rig()) body->SetVelocity(Vector3::Zero);
}

// An event without a row gets Default. One with a row gets the row's priority, capped at
// ExclusiveHigh however large the number in the table is.
EventInfo::Priority PriorityOf(int32_t id) {
	for (const EVENTHIGHTPRIORITY& row : *TableAccessor::EventHightPriority()) {
		if (int32_t(row.eventId) == id)
			return std::min(EventInfo::Priority(row.priority), EventInfo::Priority::ExclusiveHigh);
	}
	return EventInfo::Priority::Default;
}

std::string ScriptOf(int32_t id) { return std::string(EventDataAccessor::macro_path(id)) + ".lua"; }

auto ThePlayer() { return PlayerManager::Instance()->Player(); }

} // namespace

COMPONENT(EventManager)

EventManager::EventManager() : _exChecker(new EventConditionExChecker), _cursor(std::make_unique<TargetCursor>()) {}
EventManager::~EventManager() = default;

void EventManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::High, UpdatePriority::InValid, UpdatePriority::High);
}

void EventManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void EventManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	GameInfo::Instance()->TimeChange.Subscribe({this, &EventManager::OnTimeChange});
	_exChecker->Initialize();
}

// The course of a game.

farm::ActionArea& EventManager::ActionArea() {
	EventManager& manager = *Instance();
	// Created on first use, so a caller that comes before OnLoadFinished gets an area too.
	if (!manager._actionArea) manager.InitActionArea();
	return *manager._actionArea;
}

void EventManager::InitActionArea() {
	if (!_actionArea) _actionArea = std::make_shared<farm::ActionArea>(&Host());
	_actionArea->HideAll();
}

void EventManager::OnLoadFinished() {
	InitActionArea();
	_exChecker->OnLoadFinished();
}

// What still waits belongs to the game that is being left.
void EventManager::GoTitle() {
	_cursor = std::make_unique<TargetCursor>();
	// Of the two updates only ExternalUpdate looks at this flag. ExternalLateUpdate goes by the
	// queue, which is why that is cleared as well.
	_isIngame = false;
	_eventQueue.Clear();
	ClearTriggerEnterEvent();
}

void EventManager::RegisteEvent(Ref<EventController> controller) { _controllers.push_back(controller); }

void EventManager::UnRegisteEvent(Ref<EventController> controller) {
	if (const auto found = std::ranges::find(_controllers, controller); found != _controllers.end())
		_controllers.erase(found);
}

// Queueing.

void EventManager::AddNextEvent(int32_t eventId, Ref<SceneObject> target) {
	_eventQueue.AddEvent({eventId, target, !target, PriorityOf(eventId)});
}

void EventManager::AddEventAfterEventEnd(int32_t eventId) {
	// Asks for the uid and not for _eventIsRunning, which stays true between two events of a
	// chain. In that gap the event is queued at once.
	if (RunningEvent() == 0) return AddNextEvent(eventId, nullptr);
	// EventEnd runs this action before it asks for a next event, so the event queued here can
	// continue the same chain.
	AddEventEndAction([this, eventId] { AddNextEvent(eventId, nullptr); });
}

void EventManager::AddEventEndAction(Delegate<void()> action) {
	if (!Contains(_eventEndAction, action)) _eventEndAction.push_back(std::move(action));
}

void EventManager::AddCharaActiveOnEventEnd(Ref<SceneObject> chara) {
	if (!Contains(_activeOnEventEnd, chara)) _activeOnEventEnd.push_back(chara);
}

bool EventManager::IsHideUIEvent() const {
	// Uid 0 means no event but lies in the range of the first list, so without the first test the
	// column lookup would go looking for a row 0.
	return RunningEvent() > 0 && EventDataAccessor::hide_ui(RunningEvent()) == 1;
}

bool EventManager::IsInvalidExecuteEvent() const {
	return IsMenuOpen() || EnvironmentManager::Instance()->IsRunningOnDayFinishTask();
}

bool EventManager::IsMenuOpen() {
	const auto mainMenu = MainMenuManager::Instance();
	const auto options = OptionMenuManager::Instance();
	return (mainMenu && mainMenu->IsOpenMainMenu()) || (options && options->IsOpenOptionMenu());
}

// Each frame.

void EventManager::ExternalUpdate(float) {
	if (!_isIngame) return;
	// A running script needs nothing from here, as StartLuaEvent waits for its end. Only executors
	// are updated each frame.
	if (!_eventIsRunning) return UpdateIdle();
	if (_executor) CallExecutor([](EventExecutor& executor) { executor.OnUpdate(); });
}

void EventManager::UpdateIdle() {
	const auto player = ThePlayer();
	if (!player || !player->IsInitialized()) return;
	const bool isCarrying = player->IsCarrying() || player->IsPutDown(); // first puts down a hen or the baby
	const PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	if (profile.Hp() < 1 && !profile.DEBUG_IgnoreBreakDown && !isCarrying &&
		!Contains(COLLAPSING_BY_THEMSELVES, player->CurrentState())) {
		// Reached only while no event runs, so a player whose health drops to 0 during an event
		// collapses after the whole chain.
		player->ChangeState(ACTIONSTATEID::BreakDown);
	}
	if (player->Input()->IsTriggerEast()) player->Input()->StartGamepadEvent();
}

void EventManager::ExternalLateUpdate(float) {
	// Has to come before the next start. An executor that ends within its own OnStarted lands in
	// this list during ExecuteEvent, and must outlive that call.
	_endedExecutors.clear();
	if (CanStartEvent()) ExecuteEvent().Forget();
}

bool EventManager::CanStartEvent() const {
	if (_eventIsRunning || !HasNextEvent() || !ThePlayer() || IsMenuOpen()) return false;
	const auto grass = GrassCutActionController::Instance();
	const auto bag = ItemBagMenuManager::Instance();
	// A missing grass controller or bag menu blocks nothing, whereas a missing player does.
	return !(grass && grass->InFieldCut) && (!bag || bag->IsClosed());
}

// The start of an event.

Task<> EventManager::ExecuteEvent() {
	const int32_t id = _eventQueue.ShiftNextEventInfo().EventId;
	// Identifies this event after the wait below. If _serial was 7, this event is 8; a stop during
	// the wait makes it 9, and the comparison fails.
	const uint32_t serial = ++_serial;
	// Set before the first wait, so that CanStartEvent refuses a second start while this one is
	// still getting the player ready.
	_eventIsRunning = true;
	try {
		const EVENTEXCEPTIONSETTINGS settings = SettingsOf(id);
		StopTime(!settings.ignoreTimeStop);
		co_await ResetPlayerState(id);
		// If the event was stopped while the player dismounted, the controls must not be hidden
		// now: EndChain may already have run and would not bring them back.
		if (_serial != serial) co_return;
		if (IsHideUIEvent()) HideFieldControls();
		InputSystemManager::Instance()->ChangeDisconnectShowFlag(true, UIUtil::Event);
		EventStart();
		if (settings.c_sharp_scripting == CSEVENTEXECUTORTYPE::None) {
			co_await StartLuaEvent(id);
		} else {
			StartCSharpEvent(settings.c_sharp_scripting);
		}
	} catch (const Cancelled&) {
		throw;
	} catch (...) {
		LogCaughtError("the start of an event");
		// The failure may surface after this event has ended, and must not stop the one that
		// followed.
		if (_serial == serial) StopEvent();
	}
}

void EventManager::StopTime(bool stop) {
	const auto root = Kestle::SingletonUpdateRoot::Instance();
	if (stop) {
		root->LockUpdate(ValidUpdateType::Event);
	} else {
		// In a chain the previous event may have left the lock on, so an event that lets time run
		// has to release it and not merely refrain from locking.
		root->UnlockUpdate(ValidUpdateType::Event);
	}
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::Event, !stop);
}

Task<> EventManager::ResetPlayerState(int32_t id) {
	const auto player = ThePlayer();
	if (!player) co_return;
	// Only a 1 in the column lets the player keep walking into the event.
	if (EventDataAccessor::can_move(id) != 1) StopWalking(*player);
	if (!player->IsRiding()) {
		if (id != EVENTLIST::KillCrop) player->SelectedHerbicide = {};
		if (!Contains(KEEPING_THE_ACTION, id) && !player->IsCarrying()) player->CancelAction();
	} else if (EventDataAccessor::ride(id) == DISMOUNTS) {
		// Remembered before the wait, so that EndChain can let the mount reappear even if the
		// event is stopped during the dismount.
		_animal = player->RideCtrl()->RidingAnimal();
		for (const auto hider : {UIUtil::Player, UIUtil::Action})
			UIIngame::Instance()->SetActiveFieldUIBtns(true, hider);
		co_await player->RideCtrl()->Unride();
		// Empty if EndChain ran during the dismount. The mount was told to appear then, and must
		// not be faded out afterwards.
		if (_animal) _animal->DitherCtrl()->StartDitherVanish(MOUNT_FADE_TIME).Forget();
	}
}

void EventManager::HideFieldControls() {
	UIIngame& hud = *UIIngame::Instance();
	const auto player = ThePlayer();
	if (player && !player->HandItemCtrl().IsKeeping() && hud.SelectBar().IsShowing()) hud.SelectBar().Hide(true);
	hud.VirtualPad().SetActive(false, UIUtil::Event, false);
	hud.SetActiveFieldUIBtns(false, UIUtil::Event);
	hud.HideFieldUI(false, false, true, false, false);
	_hasHiddenControls = true;
}

void EventManager::EventStart() {
	// Set ahead of the calls: if one of them throws, the event is stopped and TellOfEnd still
	// reports the end to balance the start.
	_hasToldOfStart = true;
	if (const auto player = ThePlayer()) player->OnEventStart();
	if (const auto hud = UIIngame::Instance()) hud->OnEventStart();
}

Task<> EventManager::StartLuaEvent(int32_t id) {
	const uint32_t serial = _serial;
	const auto lua = LuaManager::Instance();
	lua->ExecuteScript(ScriptOf(id), Target(), EventDataAccessor::can_skip(id));
	// A script that finishes at once still holds its event until the next frame, since IsRunning
	// is first asked then.
	co_await NextFrame();
	// A stopped event also releases this wait, by its changed serial. Only a script that finished
	// by itself goes on to EventEnd.
	co_await Until([&] { return _serial != serial || !lua->IsRunning(); });
	if (_serial == serial) EventEnd();
}

void EventManager::StartCSharpEvent(int32_t executor) {
	_executor = EventUtil::GetRunExecutor(executor);
	// Without an executor nothing would ever end this event, so it ends here.
	if (!_executor) return EventEnd();
	SkipIndex = 0;
	_executor->SetTarget(Target());
	_cursor->Hide();
	if (const auto player = ThePlayer()) player->SetInterpolate(false);
	// Must precede OnStarted, which may end the event at once. EventEnd sets this back to true,
	// and clearing it afterwards would leave it false with no executor running.
	LoadLuaEvent = false;
	CallExecutor([](EventExecutor& started) { started.OnStarted(); });
}

// An executor that fails would hold the player for ever, so its event is stopped.
template <class Call>
void EventManager::CallExecutor(Call call) {
	const uint32_t serial = _serial;
	try {
		call(*_executor);
	} catch (...) {
		LogCaughtError("an event");
		// An executor may end its event and then throw. The serial has changed by then, so the
		// error is logged and nothing is stopped.
		if (_serial == serial) StopEvent();
	}
}

void EventManager::CallEvent(std::string_view eventName) {
	// The executor comes first. Without one the signal goes to the Lua manager whether or not an
	// event is running, since EventEnd leaves LoadLuaEvent true.
	if (_executor) {
		CallExecutor([=](EventExecutor& executor) { executor.CallEvent(eventName); });
	} else if (LoadLuaEvent) {
		LuaManager::Instance()->CallFunction(eventName);
	}
}

// The end of an event.

// Between two events of a chain there is nothing to stop.
void EventManager::StopEvent() {
	if (RunningEvent() == 0) return;
	const uint32_t serial = _serial;
	if (const auto player = ThePlayer()) player->InCAction = false;
	if (_executor) _executor->Cancel();
	// An overridden Cancel may have ended the event itself, and a second EventEnd would then hit
	// whatever follows.
	if (_serial == serial) EventEnd();
}

void EventManager::EventEnd() {
	// Read up front, while the queue still names the event that is ending.
	const int32_t id = RunningEvent();
	// Raised before any other step, so that whatever those steps call or wake already sees this
	// event as over.
	_serial++;
	// Kept alive because this call often comes from inside the executor. Moving it out also makes
	// IsRunBy false, so a further End() from it does nothing.
	if (_executor) _endedExecutors.push_back(std::move(_executor));
	LoadLuaEvent = true;
	// An error in the outcome must not skip the steps below, or the player would stay held by an
	// event that is over.
	try {
		ApplyOutcome(id);
	} catch (...) {
		LogCaughtError("the end of an event");
	}
	// Needs the uid of the running event, hence ahead of EndEvent.
	TellOfEnd();
	_eventQueue.EndEvent();
	_lastItem = ITEMPARAM::None;
	// The actions come after EndEvent, so they find no running event, and before HasNextEvent, so
	// that events they queue still join the chain.
	RunEndActions();
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::Event, true);
	if (!HasNextEvent()) return EndChain();

	UIIngame::Instance()->SelectBar().Hide(false);
	StartChainedEvent().Forget();
}

void EventManager::ApplyOutcome(int32_t id) {
	const auto lua = LuaManager::Instance();
	if (lua->IsRunning()) lua->Abort();
	if (SettingsOf(id).c_sharp_scripting == CSEVENTEXECUTORTYPE::None) lua->ReleaseScript(ScriptOf(id));
	AfterProcess(id);
	gimmick::GimmickManager::Instance()->CharaSchedule().CheckQuestStartEvent();
	// Comes after AfterProcess, so the flags set by this event are in place when the controllers
	// are asked what follows.
	QueueAfterEvents();
	if (IsHideUIEvent()) UIIngame::Instance()->ShowFieldUI();
}

void EventManager::AfterProcess(int32_t evId) {
	const std::optional<IEventList> row = EventDataAccessor::GetData(evId);
	if (!row) return;
	for (const EVENTLIST_CHANGE_FLAG& change : row->Change_flag) {
		if (change.flag > 0) GameInfo::Instance()->SetEventFlagAfterEventImpl(change.flag, change.value);
	}
}

void EventManager::QueueAfterEvents() {
	// The last tuft or rock of a request may have gone without a flag or the bag changing.
	GameInfo::Instance()->QuestInfo().UpdateQuestStep(true);
	for (const Ref<EventController>& controller : _controllers) {
		if (!controller) continue;
		for (const int32_t uid : controller->GetAfterEventEvents()) {
			// If two controllers offer the same uid, it is queued once, with the host of the first
			// as its target.
			if (!_eventQueue.Contains(uid)) AddNextEvent(uid, &controller->Host());
		}
	}
}

// The player counts the events that hold them, so they hear only of the end of one whose start they have heard of.
void EventManager::TellOfEnd() {
	UIIngame& hud = *UIIngame::Instance();
	const bool isRiding = ThePlayer() && ThePlayer()->IsRiding(); // and gets off by the button
	if (!isRiding && !Contains(KEEPING_THE_BUTTON, RunningEvent())) hud.CommonButton().RemoveButton();
	// False when the event was stopped before EventStart, for instance during the dismount. The
	// exchange also resets it for the next event.
	if (!std::exchange(_hasToldOfStart, false)) return;
	if (ThePlayer())
		ThePlayer()->OnEventEnd();
	else
		PlayerManager::Instance()->OnEventEnd(); // without one it has to be counted off too
	hud.OnEventEnd();
}

void EventManager::RunEndActions() {
	// The list is emptied before it is walked, since an action may add another. That one waits for
	// the next event's end. Each action has its own catch, so one failure does not keep the others
	// from running.
	for (const Delegate<void()>& action : std::exchange(_eventEndAction, {})) {
		try {
			action();
		} catch (...) {
			LogCaughtError("an action at an event's end");
		}
	}
	for (const Ref<SceneObject>& chara : std::exchange(_activeOnEventEnd, {})) {
		if (chara) chara->SetActive(true);
	}
}

// The lock, the hidden buttons and the mount stay as they are meanwhile, and no open menu holds it up.
Task<> EventManager::StartChainedEvent() {
	const uint32_t serial = _serial;
	co_await NextFrame();
	// The manager may be gone after the wait, so that is asked before any member is read.
	if (IsGone() || _serial != serial) co_return;
	if (HasNextEvent()) {
		co_await ExecuteEvent();
	} else {
		// The queue can be emptied during the waited frame, for example by CancelEventOnDayFinish.
		// The chain still has to be closed then, or _eventIsRunning would stay true and block
		// further starts.
		EndChain();
	}
}

void EventManager::EndChain() {
	_eventIsRunning = false;
	if (std::exchange(_hasHiddenControls, false)) {
		UIIngame::Instance()->VirtualPad().SetActive(true, UIUtil::Event, false);
		UIIngame::Instance()->SetActiveFieldUIBtns(true, UIUtil::Event);
	}
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(false, UIUtil::Event);
	GameInfo::Instance()->ShopInfo().OnEventEnd();
	Kestle::SingletonUpdateRoot::Instance()->UnlockUpdate(ValidUpdateType::Event);
	if (const auto mount = std::exchange(_animal, nullptr))
		mount->DitherCtrl()->StartDitherAppear(MOUNT_FADE_TIME).Forget();
}

void EventManager::OnDisplayInfo() const {
	if (!IDebugRoot::Instance()->IsDispInfo() || !_eventIsRunning) return;
	// GetLabel has a fallback text where the column readers would throw, so an event with an
	// unknown uid can be displayed too.
	IDebugRoot::Instance()->DebugInfoDisplay().AddTextL(Format("[{0}-{1}], EventTarget => {2}\n", RunningEvent(),
															   EventDataAccessor::GetLabel(RunningEvent()),
															   Target() ? Target()->Name() : ""));
}

} // namespace evet

#pragma once

#include "engine/base/Owned.h"
#include "game/core/state/GameTime.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/event/EventManagerEventQueue.h"
#include "game/event/EventUndone.h"
#include "masterdata/EVENTINVOCATIONTYPE.h"

#include <memory>
#include <string_view>

namespace chara {
class CharacterBase;
}
namespace keys::CharacterParam {
enum Defs : int32_t;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}
namespace keys::Scene {
enum Defs : int32_t;
}
namespace farm {
class ActionArea;
}

namespace evet {

class EventConditionExChecker;
class EventController;
class EventExecutor;
class TargetCursor;

// Runs events, one at a time: everything from a swing of the hoe to a scene of the story. Whoever wants one queues
// its uid with the object that it is about, and it starts at the end of the first frame in which nothing is in its
// way. It runs as a script, or as an EventExecutor where EventExceptionSettings names one.
//
//	EventManager::Instance()->AddNextEvent(EVENTLIST::OnBreakDown, nullptr);
class EventManager : public SingletonBehaviour<EventManager> {
public:
	EventManager();
	~EventManager() override;

	// The running event. It counts as running also between two events that follow each other at once.
	bool EventIsRunning() const { return _eventIsRunning; }
	int32_t RunningEvent() const { return _eventQueue.CurrentEvent().EventId; } // 0: none
	Ref<SceneObject> Target() const { return _eventQueue.CurrentEvent().Target; }
	bool IsHideUIEvent() const;
	bool IsRunBy(const EventExecutor& executor) const { return _executor.get() == &executor; }
	// Changes whenever an event starts or ends. Compare it after a wait to see if the event is the same.
	uint32_t Serial() const { return _serial; }

	bool LoadLuaEvent = true;  // false while an executor runs
	bool GrayoutGuide = false; // a condition asks for the action's prompt to be shown grey
	int32_t SkipIndex = 0;
	std::vector<keys::CharacterParam::Defs> HideInEvent; // who stays out of sight until the event ends
	keys::ItemParam::Defs LastItem() const { return _lastItem; }
	EventConditionExChecker& ExChecker() const { return *_exChecker; }
	// The marks on the ground that show which tiles can be worked.
	static farm::ActionArea& ActionArea();

	// Queueing.
	void AddNextEvent(int32_t eventId, Ref<SceneObject> target);
	void AddEventAfterEventEnd(int32_t eventId); // at once if no event is running
	bool HasNextEvent() const { return _eventQueue.HasNextEvent(); }
	void CancelEventOnDayFinish() { _eventQueue.CancelOnDayFinish(); }
	bool IsInvalidExecuteEvent() const; // a menu is open, or the day is ending

	// Running.
	Task<> ExecuteEvent(); // starts the next event; the queue must not be empty
	void EventStart();
	void CallEvent(std::string_view eventName); // passes a signal to the running script or executor
	void EventEnd();
	void StopEvent();
	void AfterProcess(int32_t evId); // sets the flags that the event's row names

	// Once, when the running event ends. What is listed already isn't listed again.
	void AddEventEndAction(Delegate<void()> action);
	void AddCharaActiveOnEventEnd(Ref<SceneObject> chara);

	// Controllers register themselves while they are enabled.
	void RegisteEvent(Ref<EventController> controller);
	void UnRegisteEvent(Ref<EventController> controller);

	// Touches. True when an event was queued; cancel ends the player's walk.
	bool ExecuteTouchDownEvent(Ref<EventController> ev, bool showUndoneStatus, EventUndone& undone);
	bool ExecuteTouchApproachEvent(Ref<EventController> ev, bool& cancel, EventUndone& undone);
	bool ShowUndoneStatus(int32_t eventId, EventUndone undone); // true for a reason that has its own way of showing
	// For gamepads: the nearest controller in sight that has no touch-down events, and the nearest that has. With
	// nothing ahead, the first is a villager beside the player, and the distance stays the largest number.
	std::pair<Ref<EventController>, Ref<EventController>> GetSightableController(Vector3 front, float& distanceSqr);

	// Grass.
	bool OnPreGrassApproachIgnoreHp(Vector2 touchPos, Vector3& goalPos);
	bool OnFindGrassIgnoreHp(Vector3& goalPos, bool& changeIdx);
	bool ExecuteGrassCut(bool& cancel);

	// Trigger volumes. One whose event can't start when it is entered is asked again while the player stays in it.
	void ExecuteTriggerEvent(Ref<Collider> collider, EVENTINVOCATIONTYPE::Defs triggerType);
	void ExecuteTriggerEnterEventAfter();
	void ClearTriggerEnterEvent() { _triggerEnterEvent.clear(); }

	// Other triggers of events.
	void OnTimeChange(TimeInfo time);
	void ExecuteGetItemEvent(keys::ItemParam::Defs item);
	void OnFinishedFastTravel(keys::Scene::Defs scene = {});

	// Start and end of a game.
	void InitActionArea();
	void StartIngame() { _isIngame = true; }
	void OnLoadFinished();
	void GoTitle();

	void OnDisplayInfo() const;
	void OnCreate() override;
	void OnStart() override { _isIngame = false; }
	void ExternalUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	bool CanStartEvent() const;
	static bool IsMenuOpen();
	void StopTime(bool stop);
	Task<> ResetPlayerState(int32_t id);
	void HideFieldControls();
	Task<> StartLuaEvent(int32_t id);
	void StartCSharpEvent(int32_t executor);
	template <class Call>
	void CallExecutor(Call call);
	void UpdateIdle();

	void ApplyOutcome(int32_t id);
	void QueueAfterEvents();
	void TellOfEnd();
	void RunEndActions();
	Task<> StartChainedEvent();
	void EndChain();

	EventManagerEventQueue _eventQueue;
	std::vector<Ref<EventController>> _controllers;
	std::vector<Ref<Collider>> _triggerEnterEvent;
	std::vector<Delegate<void()>> _eventEndAction;
	std::vector<Ref<SceneObject>> _activeOnEventEnd;
	Owned<EventExecutor> _executor;
	std::vector<Owned<EventExecutor>> _endedExecutors; // until the frame's end: each ends inside a call of its own
	Owned<EventConditionExChecker> _exChecker;
	std::unique_ptr<TargetCursor> _cursor;
	std::shared_ptr<farm::ActionArea> _actionArea;
	Ref<chara::CharacterBase> _animal; // the mount that the player was taken off
	keys::ItemParam::Defs _lastItem{};
	uint32_t _serial = 0;
	bool _eventIsRunning = false;
	bool _hasToldOfStart = false;
	bool _hasHiddenControls = false; // set by any event of the chain
	bool _isIngame = false;
};

} // namespace evet

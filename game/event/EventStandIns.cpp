// Stand-in: no event starts yet. These bodies only let their callers link.

#include "engine/physics/Collider.h"
#include "engine/script/Script.h"
#include "engine/world/Publish.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventController.h"
#include "game/event/EventExecutor.h"
#include "game/event/EventManager.h"
#include "game/event/EventTouchObject.h"
#include "game/event/FastTravelNominator.h"
#include "game/event/TargetCursor.h"
#include "game/event/lua/LuaManager.h"
#include "masterdata/CursorPatternKeys.h"
#include "masterdata/EVENTLIST_CONDITION.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/ItemParam.h"
#include "masterdata/Scene.h"

namespace evet {
using Invocation = EVENTINVOCATIONTYPE;
// The components and many of the members defined here are also defined in EventTouchObject.cpp and
// EventManagerEntries.cpp. A program may hold only one definition of each such function, so a body
// has to go from here when its counterpart is linked.
COMPONENT(EventController)
COMPONENT(EventManager)
COMPONENT(EventTouchObject)
COMPONENT(EventTouchObjectCommon)
COMPONENT(UIEventTouchObject)
COMPONENT(WarpEventCollider)
COMPONENT(FastTravelNominator)
EventManager::EventManager() = default;
// Defaulted outside the class, so this is the point where the types of the members that it
// destroys have to be complete.
EventManager::~EventManager() = default;
// An override replaces the base version, so the base has to be called by name or its share of the
// set-up is skipped.
void EventManager::OnCreate() { SingletonBehaviour::OnCreate(); }
// Dereferences both the instance and its _actionArea, so both have to exist before the first call.
farm::ActionArea& EventManager::ActionArea() { return *Instance()->_actionArea; }
// Only the type None passes, whatever the parameters are; every other type fails. The reasons
// argument is not written, so a caller learns that a condition failed but not why. The two shorter
// overloads below end up here as well.
bool EventController::CheckCondition(Ref<SceneObject>, EVENTCONDITIONTYPE::Defs type, int32_t, int32_t, int32_t,
									 EventUndone&) {
	return type == EVENTCONDITIONTYPE::None;
}
// The strings are the names under which the members are published. They do not follow a renaming
// of the C++ members.
void EventController::Publish(Publisher& fields) {
	fields.Optional("events", &EventController::EventDatas);
	fields.Optional("cursor", &EventController::Cursor);
}
void EventController::OnCreate() {}
void EventController::OnEnable() {}
void EventController::OnDisable() {}
// Fields not named here keep the defaults of EventData. Designated initialisers have to follow the
// order in which the fields are declared.
void EventController::AddEvent(int32_t eventType, float distance, int32_t priority) {
	AddEvent({.EventUID = eventType, .Distance = distance, .Priority = priority});
}
// Takes its own copy and stores what InitRuntimeData returns, so entries do not get in without
// that step. Duplicates are not refused: adding uid 7 twice leaves two entries.
void EventController::AddEvent(EventData data) { EventDatas.push_back(data.InitRuntimeData()); }
// Removes every entry with this uid, so after two additions of uid 7 one call clears both. An
// unknown uid changes nothing.
void EventController::RemoveEvent(int32_t eventType) {
	std::erase_if(EventDatas, [=](const EventData& data) { return data.EventUID == eventType; });
}
EventSet EventController::GetCanExecuteEventType(float distanceSqr, Invocation::Defs targetType) { return {}; }
// The empty braces value-initialise the result: false for a bool, 0 for an int32_t, an empty list
// for a vector. Callers such as ExecuteTouchDownEvent read an event id of 0 as no event.
bool EventController::AcceptsTouches() const { return {}; }
bool EventController::CheckInvocationType(Invocation::Defs kind) const { return {}; }
bool EventController::IsInFrontOfPlayer() const { return {}; }
bool EventController::IsNearDistance(const EventData& data, float distanceSqr) const { return {}; }
bool EventController::GetIsNearTouchEvent(float distanceSqr) const { return {}; }
// Besides returning 0, this leaves undone as the caller passed it. The same holds for the other
// reference parameters in the bodies that just return empty braces.
int32_t EventController::GetNearCanTouchApproach(EventUndone& undone) { return {}; }
int32_t EventController::GetNearCanTouchDown(EventUndone& undone) { return {}; }
int32_t EventController::GetNearCanTouch(Invocation::Defs kind, EventUndone& undone) { return {}; }
bool EventController::Passes(const EventData& data) { return {}; }
std::vector<int32_t> EventController::Passing(Invocation::Defs kind) { return {}; }
int32_t EventController::GetTriggerEvent(Ref<Collider> collider, Invocation::Defs triggerType, bool& hasEvent) {
	return {};
}
int32_t EventController::GetTimeChangeEvent() { return {}; }
int32_t EventController::GetGetItemEvent() { return {}; }
bool EventController::CheckEvent(int index, EventUndone& undone, bool checkRide) { return {}; }
bool EventController::CheckEventCommon(Ref<SceneObject> obj, int32_t eventId, EventUndone& undone, bool checkRide) {
	return {};
}
// For callers that need only yes or no: the reasons go into a local variable and are dropped.
bool EventController::CheckCondition(Ref<SceneObject> obj, EVENTCONDITIONTYPE::Defs condition, int32_t param0,
									 int32_t param1, int32_t param2) {
	EventUndone reasons;
	return CheckCondition(obj, condition, param0, param1, param2, reasons);
}
// Unpacks a master data row into the overload above. A row of type None therefore passes, and a
// row of another type fails.
bool EventController::CheckCondition(Ref<SceneObject> obj, const EVENTLIST_CONDITION& condition) {
	return CheckCondition(obj, condition.type, condition.param0, condition.param1, condition.param2);
}
void EventTouchObject::Publish(Publisher& fields) {
	fields.Optional("owner", &EventTouchObject::_eventOwner);
	fields.Optional("collider", &EventTouchObject::_ownCollider);
}
void EventTouchObject::OnStart() {}
bool EventTouchObject::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	return {};
}
bool EventTouchObject::OnTapEvent(const TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) { return {}; }
bool EventTouchObject::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor>,
											bool& updatedCursor) {
	return {};
}
bool EventTouchObject::IsReachableEventObject(chara::PlayerNavMove& navMove, Ref<EventController> ev) { return {}; }
bool EventTouchObject::CheckExecuteTapEvent(bool& cancel) { return {}; }
bool EventTouchObject::CheckExecuteTapEvent(Ref<EventController> ev, bool& cancel) { return {}; }
bool EventTouchObject::OnNearbyPlayerGamepad(Ref<UIGuideAction>, bool changedEvent, bool& operatedGuide,
											 bool& forceMove) {
	return {};
}
bool EventTouchObject::OnNearbyPlayerGamepad(Ref<EventController> ctrl) { return {}; }
bool EventTouchObject::GetEventPosition(Vector3& target) { return {}; }
void EventTouchObjectCommon::OnCreate() {}
bool UIEventTouchObject::OnTapEvent(const TapResult&, Vector3& eventTargetPos, bool& forceMove) { return {}; }
void WarpEventCollider::OnCreate() {}
Vector3 WarpEventCollider::TargetPosition() const { return {}; }
bool WarpEventCollider::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos, bool& updateCursor) {
	return {};
}
bool WarpEventCollider::OnTapEvent(const TapResult&, Vector3& eventTargetPos, bool& forceMove) { return {}; }
bool WarpEventCollider::JudgeNavMoveApproach(chara::PlayerNavMove&, Ref<DestinationCursor>, bool& updatedCursor) {
	return {};
}
bool WarpEventCollider::CheckExecuteTapEvent(bool& cancel) { return {}; }
int32_t WarpEventCollider::FindTriggerEnterEvent() const { return {}; }
void EventManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::High, UpdatePriority::InValid, UpdatePriority::High);
}
void EventManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
void EventManager::InitActionArea() {}
void EventManager::OnLoadFinished() {}
void EventManager::GoTitle() {}
// Neither registering nor unregistering touches _controllers, so a controller does not get into
// that list by this call.
void EventManager::RegisteEvent(Ref<EventController> controller) {}
void EventManager::UnRegisteEvent(Ref<EventController> controller) {}
// Both arguments are dropped, so nothing reaches the queue through this call, whatever event the
// caller found.
void EventManager::AddNextEvent(int32_t eventId, Ref<SceneObject> target) {}
void EventManager::AddEventAfterEventEnd(int32_t eventId) {}
// The action is neither stored nor run, so a caller must not rely on being called back.
void EventManager::AddEventEndAction(Delegate<void()> action) {}
void EventManager::AddCharaActiveOnEventEnd(Ref<SceneObject> chara) {}
bool EventManager::IsHideUIEvent() const { return {}; }
// False means that events are not barred. CanStartEvent has the opposite sense, so its false means
// that none may start.
bool EventManager::IsInvalidExecuteEvent() const { return {}; }
bool EventManager::IsMenuOpen() { return {}; }
void EventManager::ExternalUpdate(float) {}
void EventManager::UpdateIdle() {}
void EventManager::ExternalLateUpdate(float) {}
bool EventManager::CanStartEvent() const { return {}; }
// Without co_await or co_return this is an ordinary function, not a coroutine: it runs no steps
// and hands back a default Task. The other Task methods here do the same.
Task<> EventManager::ExecuteEvent() { return {}; }
void EventManager::StopTime(bool stop) {}
Task<> EventManager::ResetPlayerState(int32_t id) { return {}; }
void EventManager::HideFieldControls() {}
void EventManager::EventStart() {}
Task<> EventManager::StartLuaEvent(int32_t id) { return {}; }
void EventManager::StartCSharpEvent(int32_t executor) {}
void EventManager::CallEvent(std::string_view eventName) {}
void EventManager::StopEvent() {}
void EventManager::EventEnd() {}
void EventManager::ApplyOutcome(int32_t id) {}
void EventManager::AfterProcess(int32_t evId) {}
void EventManager::QueueAfterEvents() {}
void EventManager::TellOfEnd() {}
void EventManager::RunEndActions() {}
Task<> EventManager::StartChainedEvent() { return {}; }
void EventManager::EndChain() {}
void EventManager::OnDisplayInfo() const {}
bool EventManager::ExecuteTouchDownEvent(Ref<EventController> ev, bool showUndoneStatus, EventUndone& undone) {
	return {};
}
bool EventManager::ExecuteTouchApproachEvent(Ref<EventController> ev, bool& cancel, EventUndone& undone) { return {}; }
// False tells the caller that no reason was recognised, and no icon or message appears.
bool EventManager::ShowUndoneStatus(int32_t eventId, EventUndone undone) { return {}; }
// Both halves of the pair are empty references and distanceSqr is not written, so callers have to
// test the references before they use the distance.
std::pair<Ref<EventController>, Ref<EventController>> EventManager::GetSightableController(Vector3 front,
																						   float& distanceSqr) {
	return {};
}
bool EventManager::OnPreGrassApproachIgnoreHp(Vector2 touchPos, Vector3& goalPos) { return {}; }
bool EventManager::OnFindGrassIgnoreHp(Vector3& goalPos, bool& changeIdx) { return {}; }
bool EventManager::ExecuteGrassCut(bool& cancel) { return {}; }
void EventManager::ExecuteTriggerEvent(Ref<Collider> collider, Invocation::Defs triggerType) {}
void EventManager::ExecuteTriggerEnterEventAfter() {}
void EventManager::OnTimeChange(TimeInfo) {}
void EventManager::ExecuteGetItemEvent(ITEMPARAM::Defs item) {}
void EventManager::OnFinishedFastTravel(SCENE::Defs) {}
void EventConditionExChecker::Initialize() {}
void EventConditionExChecker::RefreshFlag() {}
void EventConditionExChecker::OnFlagChange(int32_t flag) {}
bool EventConditionExChecker::IsTournamentBusy() const { return {}; }
// Fails for every tournament type, so a condition that depends on this check is not met.
bool EventConditionExChecker::ExCheck(TOURNAMENTTYPE::Defs type) const { return {}; }
void FastTravelNominator::Publish(Publisher& fields) {
	fields.Optional("fastTravel", &FastTravelNominator::FastTravelID);
}
// _doorType counts only while _getType is set; until then the answer is NoDoor. Name lookup before
// :: passes over functions, so DoorType::NoDoor finds the type although this method bears the same
// name.
DoorType FastTravelNominator::DoorType() { return _getType ? _doorType : DoorType::NoDoor; }
DoorType FastTravelNominator::FindDoorType() const { return {}; }
void FastTravelNominator::PlayDoorAnim(bool enter) {}
void FastTravelNominator::OnUpdate() {}
// The flag is not kept, so locking and unlocking leave the object as it was.
void FastTravelNominator::SetLocked(bool flag) {}
void FastTravelNominator::EnableEvents(bool enable) const {}
bool FastTravelNominator::IsPlayerNear() { return {}; }
// Known is passed by reference but stays as it is, and the result is an empty reference that
// callers have to test.
Ref<SceneObject> FastTravelNominator::Marker(Ref<SceneObject>& known, std::string_view name) const { return {}; }
Vector3 FastTravelNominator::Ahead(float metres) const { return {}; }
Vector3 FastTravelNominator::EnterPointPos() { return {}; }
Ref<SceneObject> FastTravelNominator::EnterLookAtObj() { return {}; }
Vector3 FastTravelNominator::EnterLookAtPos() { return {}; }
Vector3 FastTravelNominator::MoveEndPos() const { return {}; }
Vector3 FastTravelNominator::ExitPointPos() { return {}; }
Vector3 FastTravelNominator::ExitLookAtPos() { return {}; }
Vector3 FastTravelNominator::ExitPointBack() { return {}; }
}
namespace Kestle::Lua {
COMPONENT(LuaManager)
struct LuaManager::Running {};
// The component type is ignored, so the constructor body registers no module.
LuaModuleRegistration::LuaModuleRegistration(const ComponentType&) {}
// Running has to be defined above this point: the defaulted constructor and destructor need the
// complete type for any member that owns one.
LuaManager::LuaManager() = default;
LuaManager::~LuaManager() = default;
void LuaManager::OnCreate() { SingletonBehaviour::OnCreate(); }
void LuaManager::OnStart() {}
void LuaManager::ExternalUpdate(float) {}
void LuaManager::SetUpdatePriority() {}
void LuaManager::SetUpdateType() {}
// Consistent with the empty bodies around it: no script gets started here, so none is ever
// reported as running, and Stop has nothing to end.
bool LuaManager::IsRunning() const { return false; }
void LuaManager::Stop() {}
}

/*
 * Turns a tap or a gamepad search into one selected target, kept in _apprObj. Its touch object
 * answers for it if there is one, otherwise its event controller, and the event manager answers
 * for grass. A touch runs through OnStartTouchDown, which may start an event at once, then
 * OnCalculateNavMove for the goal, OnJudgeNavMove for the planned path and OnUpdateNavMove during
 * the walk. The gamepad fills the same selection through FindOutEvent and reads the goal from
 * GetApproachPos. Releasing empties the selection, tells the touch object and hides the prompt.
 */
#include "game/player/PlayerDetectEventController.h"

#include "engine/navigation/NavMeshObstacle.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/picture/Camera.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/EventTouchObject.h"
#include "game/field/grass/GrassInfo.h"
#include "game/fishing/FishingController.h"
#include "game/gimmick/schedule/HouseController.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/DestinationCursor.h"
#include "game/ui/hud/UIGuideAction.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EventList.h"

#include <limits>

namespace chara {

namespace {

using evet::EventUndone;

evet::EventManager& Events() { return *evet::EventManager::Instance(); }

Ref<UIGuideAction> Guide() { return &UIIngame::Instance()->UIGuideAction(); }

// What a tap means: right over the door of a house, where a mark may hang, that door.
SceneObject& MeantBy(const evet::TapResult& target) {
	constexpr float width = 0.8f; // metres to either side
	const bool isHouse = bool(target.HitObject->Get<gimmick::HouseController>());
	const auto door = isHouse ? target.HitObject->GetBelow<evet::WarpEventCollider>() : nullptr;
	// The height doesn't count, so a tap on a mark high above the door still means the door. A tap
	// 0.6 m to its side gives the door, one 1 m away gives the house itself.
	if (!door || (target.WorldPos - door->Host().Position()).Flat().Length() > width) return *target.HitObject;
	return door->Host();
}

// The nearest ground on the camera's side of what was touched on a house, be it a window, the gable or the roof. It
// keeps a step off the wall: whoever walks along that from window to window would walk into the door between them.
Vector3 GroundBefore(const evet::TapResult& house) {
	constexpr float step = 0.5f, reach = 0.3f, depth = 12; // metres
	// The camera's forward direction, flattened and reversed, leads along the ground from the
	// house towards the viewer.
	const Vector3 nearer = -CameraManager::Instance()->MainCamera()->Host().Forward().Flat().Normalized();
	// A tap on the roof lies far above the ground, so the search starts at the height of the
	// house's own position.
	const Vector3 foot{house.WorldPos.x, house.HitObject->Position().y, house.WorldPos.z};
	// Tries points 0, 0.5, 1 and so on up to 11.5 m in front of the touched spot, and takes the
	// first with a reachable place on the navigation mesh within 0.3 m.
	for (float way = 0; way < depth; way += step) {
		const auto ground = Navigation::NearestPoint(foot + nearer * way, reach);
		if (!ground || !PlayerManager::Instance()->Player()->NavMove().IsReachable(*ground)) continue;
		// One step further from the wall, or the found place itself if there is no mesh at that
		// distance.
		return Navigation::NearestPoint(*ground + nearer * step, reach).value_or(*ground);
	}
	return foot;
}

}

PlayerDetectEventController::PlayerDetectEventController() {
	// A change of HP can change which actions are possible, and with them the prompt. The handler
	// holds this object's address, so the destructor has to remove it.
	GameInfo::Instance()->PlayerInfo().HPChange.Subscribe({this, &PlayerDetectEventController::OnPlayerHpChange});
}

PlayerDetectEventController::~PlayerDetectEventController() {
	if (!GameInfo::ExistsInstance()) return;
	GameInfo::Instance()->PlayerInfo().HPChange.Unsubscribe({this, &PlayerDetectEventController::OnPlayerHpChange});
}

Vector3 PlayerDetectEventController::CalcCursorOffsetByCollider(const Collider& col) {
	return col.GetBounds().Max() - col.Host().Position();
}

// Letting go.

void PlayerDetectEventController::OnCancel() {
	if (_apprObj._touchObj) _apprObj._touchObj->OnCancelTapApproach();
}

void PlayerDetectEventController::ReleaseApproachObject() {
	// Emptied before the object is told, so a callback that comes back here finds nothing selected
	// and doesn't release twice.
	const AproachObject released = std::exchange(_apprObj, {});
	if (released._touchObj) released._touchObj->OnRelease();
	// The obstacle cuts its hole in the navigation mesh again, so that paths lead around the
	// object once it is no longer the target.
	if (released._obstacle) released._obstacle->SetCarving(true);
	Guide()->HideAll();
}

void PlayerDetectEventController::ReleaseEvent() {
	// Before the release, which would leave no touch object to tell.
	OnCancel();
	ReleaseApproachObject();
}

// An approach under way keeps its object: nothing would find it again before the walk is over.
void PlayerDetectEventController::RefreshHandlingEvent() {
	const Ref<Player> player = PlayerManager::Instance()->Player();
	if (player && player->NavMove().IsRunning()) return;
	// The gamepad's search selects the object anew in the next frame and decides on its prompt
	// again. A touched object would not come back by itself, so it is kept.
	if (InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad) ReleaseApproachObject();
}

// Touches.

void PlayerDetectEventController::Pick(SceneObject& object) {
	// An object with a touch object leaves its event to that. Only without one is the obstacle
	// remembered, for ReleaseApproachObject to restore its carving.
	_apprObj._touchObj = object.Get<evet::IEventTouchObject>();
	if (_apprObj._touchObj) {
		_apprObj._event = _apprObj._touchObj->EventOwner();
	} else {
		_apprObj._event = object.Get<evet::EventController>();
		_apprObj._obstacle = object.Get<NavMeshObstacle>();
	}
}

bool PlayerDetectEventController::OnStartTouchDown(const evet::TapResult& target, bool isRunningEvent) {
	if (isRunningEvent || !target.HitObject) {
		ReleaseApproachObject();
		return false;
	}
	MineManager::Instance()->ResetTapIndexes();
	const auto touchObj = target.HitObject->Get<evet::IEventTouchObject>();
	const auto event = touchObj ? touchObj->EventOwner() : target.HitObject->Get<evet::EventController>();
	// Nothing to start here, perhaps just ground; the lifted finger may still lead to a walk
	// through OnCalculateNavMove.
	if (!touchObj && !event) return false;
	// Compared before Pick overwrites the selection. Touching the selected object again keeps it,
	// without a cancel and release in between.
	if (touchObj != _apprObj._touchObj || event != _apprObj._event) ReleaseEvent();
	Pick(*target.HitObject);

	// The touch object fills in this position and the cursor flag, but a touch down doesn't use
	// them.
	Vector3 eventTargetPos;
	bool updateCursor = false;
	EventUndone undone = EventUndone::None;
	const bool started = touchObj ? touchObj->CheckExecuteTouchDownEvent(target.WorldPos, eventTargetPos, updateCursor)
								  : Events().ExecuteTouchDownEvent(event, true, undone);
	if (started) ReleaseApproachObject();
	return started;
}

auto PlayerDetectEventController::OnCalculateNavMove(const evet::TapResult& target) -> std::optional<Goal> {
	// A tap that hits nothing releases the selection without cancelling the approach.
	if (target.HitObject) OnCancel();
	ReleaseApproachObject();
	if (!target.HitObject) return std::nullopt;

	Pick(MeantBy(target));
	Goal goal;
	if (_apprObj._touchObj) {
		// The touch object sets the position and the force flag itself, and can refuse the walk.
		if (_apprObj._touchObj->OnTapEvent(target, goal.position, goal.forceMove)) return goal;
		ReleaseApproachObject();
		return std::nullopt;
	}
	// The object's own position may lie inside it, off the navigation mesh, hence the forced move.
	if (_apprObj._event) return Goal{_apprObj._event->Host().Position(), true};

	// The object has no event, so an obstacle that Pick may have remembered is let go before the
	// tap is treated as one on grass, a house or plain ground.
	ReleaseApproachObject();
	const bool isHouse = bool(target.HitObject->Get<gimmick::HouseController>());
	_apprObj._grassCut = !isHouse && Events().OnPreGrassApproachIgnoreHp(target.ScreenPos, goal.position);
	if (!_apprObj._grassCut) goal.position = isHouse ? GroundBefore(target) : target.WorldPos;
	// Kept for IsWalkAcceptable, which compares it with the place the path really leads to.
	_apprObj.approachPos = goal.position;
	return goal;
}

auto PlayerDetectEventController::OnJudgeNavMove(PlayerNavMove& navMove, Ref<DestinationCursor> cursor) -> Verdict {
	Verdict verdict;
	verdict.isAccepted = IsWalkAcceptable(navMove, cursor, verdict.updatedCursor);
	// Only for an accepted walk, and only if the touch object hasn't placed the cursor itself.
	if (verdict.isAccepted && !verdict.updatedCursor) verdict.updatedCursor = MarkApproachObject(navMove, *cursor);
	return verdict;
}

bool PlayerDetectEventController::IsWalkAcceptable(PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
												   bool& updatedCursor) const {
	if (_apprObj._touchObj) return _apprObj._touchObj->JudgeNavMoveApproach(navMove, cursor, updatedCursor);
	if (_apprObj._event) return evet::EventTouchObject::IsReachableEventObject(navMove, _apprObj._event);
	// A complete path is accepted and a failed one refused. A partial one goes on to the distance
	// check, where a goal 1.2 m from the tapped place passes and one 2 m away doesn't.
	if (navMove.CalcResult() != PlayerNavMove::Result::Partial)
		return navMove.CalcResult() == PlayerNavMove::Result::Complete;
	constexpr float nearEnough = 1.5f; // metres: a tap on a bench or at the foot of a wall leads up to it
	return Distance(navMove.GoalPos(), _apprObj.approachPos) < nearEnough;
}

bool PlayerDetectEventController::MarkApproachObject(const PlayerNavMove& navMove, DestinationCursor& cursor) const {
	constexpr auto marker = DestinationCursor::ResultType::Event;
	if (_apprObj._grassCut) {
		const float height = grass::GrassInfo::GetGrassSize().y;
		cursor.Set(navMove.GoalPos(), marker, Vector3::Up * height, nullptr, false);
		return true;
	}
	// Plain ground gets no event marker. False tells the caller that the cursor still has to be
	// placed.
	if (!_apprObj._event) return false;
	SceneObject& owner = _apprObj._event->Host();
	const Ref<Collider> collider = _apprObj._touchObj ? _apprObj._touchObj->OwnCollider() : owner.Get<Collider>();
	if (!collider) return false;
	// The marker is raised to the top of the bounds: with the collider's object at height 1 and
	// the bounds reaching up to 3, the offset is 2.
	cursor.Set(collider->Host().Position(), marker, Vector3::Up * CalcCursorOffsetByCollider(*collider).y, &owner,
			   true);
	return true;
}

bool PlayerDetectEventController::OnUpdateNavMove() {
	bool cancel = false;
	if (_apprObj._touchObj) {
		_apprObj._touchObj->CheckExecuteTapEvent(cancel);
	} else if (_apprObj._event) {
		evet::EventTouchObject::CheckExecuteTapEvent(_apprObj._event, cancel);
	} else if (_apprObj._grassCut) {
		Events().ExecuteGrassCut(cancel);
	}
	// The walk ends here, whether the event has started or can't, so the target is given up with
	// it.
	if (cancel) ReleaseApproachObject();
	return cancel;
}

std::optional<Vector3> PlayerDetectEventController::PlaceOfMoved(Vector3 goal) const {
	constexpr float step = 0.5f; // metres
	// Only characters walk about; other targets are still where the walk was planned to.
	if (!_apprObj._event || !_apprObj._event->Host().Get<CharacterBase>()) return std::nullopt;
	const Vector3 place = _apprObj._event->Host().Position();
	// Less than half a metre along the ground counts as not having moved, so no new walk is
	// planned for it.
	if ((place - goal).Flat().Length() < step) return std::nullopt;
	return place;
}

// The gamepad.

// What reacts to a press at once comes first, then somebody ahead to talk to, then grass if it is nearer than the
// rest, then the rest. Whoever only stands beside the player comes last.
bool PlayerDetectEventController::FindOutEvent(Vector3 front) {
	if (Events().HasNextEvent() || Events().EventIsRunning()) return false;
	float distanceSqr = 0;
	const auto [toApproach, toPress] = Events().GetSightableController(front, distanceSqr);
	// The largest float means that nothing lies ahead. The object to approach, if there is one,
	// then only stands beside the player.
	const bool isAhead = distanceSqr < std::numeric_limits<float>::max();
	const bool isSomebody = isAhead && toApproach->Host().Get<CharacterBase>();
	// A fishing spot lies far out, but goes before the grass on its bank.
	if (toApproach && toApproach->Host().Get<fishing::FishingController>()) distanceSqr = 0;
	// Each call both tests and selects, so the order is the priority and the first success ends
	// the search. With grass 1 m away and an object 2 m ahead, the squares 1 and 4 let the grass
	// win; a character 2 m ahead is caught before the grass is looked at.
	if (CatchNearbyEvent(toPress, true) || (isSomebody && CatchNearbyEvent(toApproach, false)) ||
		FindOutGrassCut(distanceSqr) || (!isSomebody && CatchNearbyEvent(toApproach, false)))
		return true;
	ReleaseEvent();
	if (Player::DestinationCursor) Player::DestinationCursor->Hide();
	return false;
}

bool PlayerDetectEventController::CatchNearbyEvent(Ref<evet::EventController> ctrl, bool touchDown) {
	if (!ctrl) return false;
	bool operatedGuide = false, forceMove = false;
	// Compared before the selection is replaced, so that the object can tell a new find from one
	// that already has its prompt.
	const bool changedEvent = ctrl != _apprObj._event;
	const bool isCaught =
		ctrl->TouchObject ? ctrl->TouchObject->OnNearbyPlayerGamepad(Guide(), changedEvent, operatedGuide, forceMove)
						  : !touchDown && evet::EventTouchObject::OnNearbyPlayerGamepad(ctrl);
	if (!isCaught) return false;
	_apprObj._event = ctrl;
	_apprObj._touchObj = ctrl->TouchObject;
	_apprObj._grassCut = false;
	_apprObj.padApproachEnable = true;
	_apprObj.forceMove = forceMove || !touchDown;
	return true;
}

bool PlayerDetectEventController::FindOutGrassCut(float eventDistanceSqr) {
	// The old mark is taken away first, so that grass which is gone or too far stays deselected on
	// the early returns below.
	const bool hadGrass = std::exchange(_apprObj._grassCut, false);
	Vector3 position;
	bool isOtherGrass = false;
	if (!Events().OnFindGrassIgnoreHp(position, isOtherGrass)) return false;
	// Equal distance goes to the event. A distance of 0, as set for fishing spots, therefore beats
	// any grass, and the largest float lets any grass win.
	if ((position - PlayerManager::Instance()->Player()->Position()).SqrLength() >= eventDistanceSqr) return false;

	_apprObj._touchObj = nullptr;
	_apprObj._event = nullptr;
	_apprObj._grassCut = true;
	_apprObj.approachPos = position;
	// The same grass as before keeps its prompt and its approach flag, without another check of
	// the conditions.
	if (hadGrass && !isOtherGrass) return true;

	EventUndone undone = EventUndone::None;
	const bool mayStart = evet::EventController::CheckEventCommon(nullptr, EVENTLIST::GrassCut, undone, true);
	// An unmet condition hides the prompt and forbids the approach. For another reason, the prompt
	// is still shown, but marked as not startable.
	_apprObj.padApproachEnable = undone != EventUndone::ConditionNotMeeting;
	if (_apprObj.padApproachEnable) {
		Guide()->Show(EVENTLIST::GrassCut, mayStart);
	} else {
		Guide()->HideAll();
	}
	return true;
}

Ref<SceneObject> PlayerDetectEventController::GetFoundEventObject() const {
	// Selected grass has no object, so it gives null as well.
	return _apprObj.padApproachEnable && _apprObj._event ? &_apprObj._event->Host() : nullptr;
}

bool PlayerDetectEventController::OnPressTouchDownEvent() {
	MineManager::Instance()->ResetTapIndexes();
	if (!_apprObj._touchObj || !_apprObj._touchObj->OnPressTouchDownEvent()) return false;
	ReleaseApproachObject();
	return true;
}

auto PlayerDetectEventController::GetApproachPos() const -> std::optional<Goal> {
	Goal goal{_apprObj._event ? _apprObj._event->Host().Position() : _apprObj.approachPos, _apprObj.forceMove};
	// The touch object may replace the position, and its answer decides alone; the flag from the
	// search counts only without one.
	const bool enable =
		_apprObj._touchObj ? _apprObj._touchObj->GetEventPosition(goal.position) : _apprObj.padApproachEnable;
	return enable ? std::optional(goal) : std::nullopt;
}

}

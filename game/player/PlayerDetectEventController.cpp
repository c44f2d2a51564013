#include "game/player/PlayerDetectEventController.h"

#include "engine/navigation/NavMeshObstacle.h"
#include "engine/physics/Collider.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/event/EventTouchObject.h"
#include "game/field/grass/GrassInfo.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EventList.h"

namespace chara {

namespace {

using evet::EventUndone;

evet::EventManager& Events() { return *evet::EventManager::Instance(); }

}

PlayerDetectEventController::PlayerDetectEventController() {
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

// Stand-in: does nothing.
void PlayerDetectEventController::ReleaseApproachObject() {}

void PlayerDetectEventController::ReleaseEvent() {
	OnCancel();
	ReleaseApproachObject();
}

// An approach under way keeps its object: nothing would find it again before the walk is over.
void PlayerDetectEventController::RefreshHandlingEvent() {
	const Ref<Player> player = PlayerManager::Instance()->Player();
	if (player && player->NavMove().IsRunning()) return;
	if (InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad) ReleaseApproachObject();
}

// Touches.

void PlayerDetectEventController::Pick(SceneObject& object) {
	_apprObj._touchObj = object.Get<evet::IEventTouchObject>();
	if (_apprObj._touchObj) {
		_apprObj._event = _apprObj._touchObj->EventOwner();
	} else {
		_apprObj._event = object.Get<evet::EventController>();
		_apprObj._obstacle = object.Get<NavMeshObstacle>();
	}
}

// Stand-in: does nothing.
bool PlayerDetectEventController::OnStartTouchDown(const evet::TapResult& target, bool isRunningEvent) { return {}; }

auto PlayerDetectEventController::OnCalculateNavMove(const evet::TapResult& target) -> std::optional<Goal> {
	if (target.HitObject) OnCancel();
	ReleaseApproachObject();
	if (!target.HitObject) return std::nullopt;

	Pick(*target.HitObject);
	Goal goal;
	if (_apprObj._touchObj) {
		if (_apprObj._touchObj->OnTapEvent(target, goal.position, goal.forceMove)) return goal;
		ReleaseApproachObject();
		return std::nullopt;
	}
	if (_apprObj._event) return Goal{_apprObj._event->Host().Position(), true};

	ReleaseApproachObject();
	_apprObj._grassCut = Events().OnPreGrassApproachIgnoreHp(target.ScreenPos, goal.position);
	return _apprObj._grassCut ? goal : Goal{target.WorldPos};
}

auto PlayerDetectEventController::OnJudgeNavMove(PlayerNavMove& navMove, Ref<DestinationCursor> cursor) -> Verdict {
	Verdict verdict;
	verdict.isAccepted = IsWalkAcceptable(navMove, cursor, verdict.updatedCursor);
	if (verdict.isAccepted && !verdict.updatedCursor) verdict.updatedCursor = MarkApproachObject(navMove, *cursor);
	return verdict;
}

bool PlayerDetectEventController::IsWalkAcceptable(PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
												   bool& updatedCursor) const {
	if (_apprObj._touchObj) return _apprObj._touchObj->JudgeNavMoveApproach(navMove, cursor, updatedCursor);
	if (_apprObj._event) return evet::EventTouchObject::IsReachableEventObject(navMove, _apprObj._event);
	return navMove.CalcResult() == PlayerNavMove::Result::Complete;
}

// Stand-in: does nothing.
bool PlayerDetectEventController::MarkApproachObject(const PlayerNavMove& navMove, DestinationCursor& cursor) const {
	return {};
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
	if (cancel) ReleaseApproachObject();
	return cancel;
}

// The gamepad.

// What reacts to a press at once comes first, then grass if it is nearer than the rest, then the rest.
// Stand-in: does nothing.
bool PlayerDetectEventController::FindOutEvent(Vector3 front) { return {}; }

// Stand-in: does nothing.
bool PlayerDetectEventController::CatchNearbyEvent(Ref<evet::EventController> ctrl, bool touchDown) { return {}; }

// Stand-in: does nothing.
bool PlayerDetectEventController::FindOutGrassCut(float eventDistanceSqr) { return {}; }

Ref<SceneObject> PlayerDetectEventController::GetFoundEventObject() const {
	return _apprObj.padApproachEnable && _apprObj._event ? &_apprObj._event->Host() : nullptr;
}

// Stand-in: does nothing.
bool PlayerDetectEventController::OnPressTouchDownEvent() { return {}; }

auto PlayerDetectEventController::GetApproachPos() const -> std::optional<Goal> {
	Goal goal{_apprObj._event ? _apprObj._event->Host().Position() : _apprObj.approachPos, _apprObj.forceMove};
	const bool enable =
		_apprObj._touchObj ? _apprObj._touchObj->GetEventPosition(goal.position) : _apprObj.padApproachEnable;
	return enable ? std::optional(goal) : std::nullopt;
}

}

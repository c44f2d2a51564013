/*
 * Turns the neck towards a target or to given angles, on top of the pose it already has. In
 * Mode::None the target comes from the owner's TargetCtrl in each late update; the LookAt methods
 * switch to Mode::Ev, which holds until CancelLookAt. Each axis moves its curAngle towards
 * targetAngle at currentSpeed, and UpdateRotate applies both to the neck.
 */
#include "game/chara/looks/LookAtController.h"

#include "engine/base/Time.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/TargetControllerBase.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "masterdata/SearchParam.h"

namespace chara {

namespace {

bool IsPaused() {
	const Ref<UIPauseUtil> pause = UIManager::Instance()->UIPauseUtil();
	return pause && pause->IsPause();
}

}

void LookAtController::Initialize(Ref<SceneObject> owner) {
	_owner = owner->Get<CharacterBase>();
	const CHARACTERPARAM& row = _owner->Param();
	const SEARCHPARAM_LOOKAT& look = TableAccessor::SearchParam()->Item(row.search_param).LookAt;
	_neck = owner->Find(look.ctrl_bone);
	_horizontal = {look.angle_speed_h, look.angle_speed_h, look.angle_h};
	_vertical = {look.angle_speed_v, look.angle_speed_v, look.angle_v};
	const Ref<SceneObject> head = owner->Find(row.head_obj_name);
	_lookTargetBone = head ? head : owner;
}

void LookAtController::OnLateUpdate() {
	if (!_neck) return;
	if (IsPaused()) {
		// The last rotation is put back so that the head keeps still during a pause. Before the
		// first turn _oldRot holds nothing to restore.
		if (_hasTurned) _neck->SetRotation(_oldRot);
		return;
	}
	if (_mode == Mode::None) _lookTarget = _owner->TargetCtrl() ? _owner->TargetCtrl()->Target() : nullptr;
	if (_lookTarget) {
		CalculateTargetAngle();
	} else if (_mode == Mode::None) {
		// With nothing to look at, the head turns back to the front. In Mode::Ev the angles from
		// LookAtAngle must stay.
		_horizontal.targetAngle = _vertical.targetAngle = 0;
	}
	if (_mode == Mode::Ev || Time::Scale() > 0 || evet::EventManager::Instance()->EventIsRunning()) UpdateRotate();
	_oldRot = _neck->Rotation();
	_hasTurned = true;
}

void LookAtController::CalculateTargetAngle() {
	const SceneObject& body = _owner->Host();
	const Vector3 way = _lookTarget->Position() - _neck->Position();
	const Vector3 direction = way.Normalized(), level = way.Flat().Normalized();
	// Angle has no sign, so the limit is applied first and the side added below. With a limit of
	// 60, a target 80 to the right gives 60, and one 30 to the left gives -30.
	const float sideways = Min(Angle(level, body.Forward().Flat().Normalized()), _horizontal.maxAngle);
	const float upOrDown = Min(Angle(direction, level), _vertical.maxAngle);
	_horizontal.targetAngle = Dot(level, body.Right()) < 0 ? -sideways : sideways;
	_vertical.targetAngle = direction.y > 0 ? -upOrDown : upOrDown;
}

void LookAtController::Axis::Step(float dt) {
	// From 10 towards 40 at speed 90, a step of 0.1 leads to 19. The clamp also limits angles that
	// LookAtAngle took unchecked.
	curAngle = Clamp(MoveTowards(curAngle, targetAngle, dt * currentSpeed), -maxAngle, maxAngle);
}

void LookAtController::UpdateRotate() {
	const float dt = Time::Delta();
	if (Approximately(dt, 0)) return;
	_horizontal.Step(dt);
	_vertical.Step(dt);
	// The turn is added to the neck's present rotation, so the neck must be posed anew each frame
	// or the turns would add up.
	if (_horizontal.curAngle == 0 && _vertical.curAngle == 0) return;
	// The figures' heads look along their z axis, so they nod about x.
	_neck->SetRotation(Quaternion::AngleAxis(_horizontal.curAngle, Vector3::Up) *
					   Quaternion::AngleAxis(_vertical.curAngle, _neck->Right()) * _neck->Rotation());
}

void LookAtController::LookAtAngle(float angleH, float angleV) {
	_mode = Mode::Ev;
	_lookTarget = nullptr; // else what it last noticed would replace these angles
	_horizontal.targetAngle = angleH;
	_vertical.targetAngle = angleV;
	for (Axis* axis : {&_horizontal, &_vertical}) axis->currentSpeed = axis->tableSpeed;
}

void LookAtController::LookAtAngleTime(float angleH, float angleV, float duration) {
	LookAtAngle(angleH, angleV);
	for (Axis* axis : {&_horizontal, &_vertical}) {
		// Each axis gets its own speed so that both arrive together: 45 degrees in 0.5 seconds
		// need 90 a second. An axis already there keeps its table speed.
		const float way = std::abs(axis->targetAngle - axis->curAngle);
		if (way > 0) axis->currentSpeed = duration > 0 ? way / duration : INFINITY; // at 0 it could never turn again
	}
}

void LookAtController::LookAtTarget(Ref<SceneObject> target) {
	const Ref<CharacterBase> other = target ? target->Get<CharacterBase>() : nullptr;
	const Ref<SceneObject> head = other ? other->LookAtController()->LookTargetBone() : nullptr;
	_mode = Mode::Ev;
	// A character is looked at in the face, anything else at its own position. A null target
	// leaves the angles as they are.
	_lookTarget = head ? head : target;
}

void LookAtController::CancelLookAt() {
	_mode = Mode::None;
	_lookTarget = nullptr;
}

void LookAtController::SetupDebugParam(DebugCharacterParam& param) {
	param._dbgLookMaxAngleH = _horizontal.maxAngle;
	param._dbgLookMaxAngleV = _vertical.maxAngle;
	param._dbgLookAngleSpeedH = _horizontal.tableSpeed;
	param._dbgLookAngleSpeedV = _vertical.tableSpeed;
}

// New limits count from the next step, but a new speed only from the next LookAtAngle, which
// copies tableSpeed into currentSpeed.
void LookAtController::ApplyDebugParam(DebugCharacterParam& param) {
	_horizontal.maxAngle = param._dbgLookMaxAngleH;
	_vertical.maxAngle = param._dbgLookMaxAngleV;
	_horizontal.tableSpeed = param._dbgLookAngleSpeedH;
	_vertical.tableSpeed = param._dbgLookAngleSpeedV;
}

} // namespace chara

/*
 * Passes requests for expressions on to the eyes, brows, mouth and blinking, and lets the player's
 * face follow heat, cold and tiredness. Update does nothing until Initialize has found the head
 * and its parts. While _normal is set, Update compares Condition with _normalType and has
 * UpdateNormal show the new state. A request for an expression other than Normal clears _normal,
 * and one for Normal sets it again for the player.
 */
#include "game/chara/looks/FaceController.h"

#include "engine/world/SceneObject.h"
#include "game/chara/BuffController.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"

namespace chara {

namespace {

FACEPARAM::Defs ExpressionOf(FaceCondition condition) {
	constexpr FACEPARAM::Defs expressions[] = {FACEPARAM::Normal, FACEPARAM::Hot, FACEPARAM::Cold};
	return expressions[int(condition)];
}

}

void FaceController::Initialize(Ref<SceneObject> owner, int faceType) {
	_owner = owner->Get<CharacterBase>();
	Initialize(owner, faceType, _owner->_characterParam);
}

// This overload leaves _owner alone: if the other one has not set it, no condition is followed.
void FaceController::Initialize(Ref<SceneObject> owner, int faceType, CHARACTERPARAM::Defs charaParam) {
	const Ref<SceneObject> head = owner->Find(TableAccessor::CharacterParam()->head_obj_name(charaParam));
	if (!head) return;
	const Ref<SceneObject> eye = head->Find("eye_mdl"), eyebrow = head->Find("eyebrow_mdl");
	_eye.Initialize(eye, faceType);
	_eyeblow.Initialize(eyebrow, faceType);
	_mouth.Initialize(head->Find("mouth_mdl"), faceType);
	_eyeMove.Initialize(eye, eyebrow, faceType);
	_blink.Initialize(eye, charaParam);
	_opMesh->Initialize(head->Find("head_OP_mdl"), _owner);
	// One missing part stops Update for the whole face, though commands still reach the parts.
	_isEnable = _eye.IsInitialized() && _eyeblow.IsInitialized() && _mouth.IsInitialized() &&
				_eyeMove.IsInitialized() && _blink.IsInitialized() && _opMesh->IsInitialized();
	_normal = _owner && _owner->IsPlayer();
}

void FaceController::Update(float dt) {
	if (!_isEnable) return;
	if (_normal && _owner && Condition() != _normalType) UpdateNormal();
	_eye.Update(dt);
	_eyeblow.Update(dt);
	_mouth.Update(dt);
	_eyeMove.Update(dt);
	_opMesh->Update(dt);
}

void FaceController::ChangeEye(FACEPARAM::Defs faceId) {
	_blink.ChangeFace(faceId);
	_eye.ChangeFace(faceId);
}

void FaceController::ChangeFaceImpl(FACEPARAM::Defs faceId, bool normal) {
	if (faceId == FACEPARAM::Ignore) return;
	_blink.ChangeFace(faceId);
	if (faceId != FACEPARAM::Normal) {
		_normal = normal;
	} else if (_owner && _owner->IsPlayer()) {
		_normal = true;
		// A player who is cold when Normal is asked for gets Cold instead. UpdateNormal comes back
		// here with normal true, so the detour is taken once.
		if (!normal) return UpdateNormal();
	}
	_mouth.ChangeFace(faceId);
	_eye.ChangeFace(faceId);
	_eyeblow.ChangeFace(faceId);
}

void FaceController::UpdateNormal() {
	_normalType = Condition();
	ChangeFaceImpl(ExpressionOf(_normalType), true);
}

// A tired player looks like a hot one.
FaceController::NormalType FaceController::Condition() const {
	if (!_owner->AutoChangeState) return NormalType::Normal;
	const BuffController& buffs = static_cast<Player&>(*_owner).BuffCtrl();
	// Cold is asked first and wins: with Cold and Sleep both active, the face is Cold.
	if (buffs.IsActiveBuff(BUFFPARAM::Cold)) return NormalType::Cold;
	const bool isTired =
		GameInfo::Instance()->PlayerInfo().Hp() <= PlayerInfo::FULL_HEART_HP || buffs.IsActiveBuff(BUFFPARAM::Sleep);
	return isTired || buffs.IsActiveBuff(BUFFPARAM::Hot) ? NormalType::Hot : NormalType::Normal;
}

} // namespace chara

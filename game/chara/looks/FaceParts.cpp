/*
 * Turns rows of the face tables into blend shape weights, animator settings and effects, one
 * controller for each part of the face. Eyes, brows and mouth share a fade: Take moves the current
 * shape to _pre, StartFade starts the rate at 0, and Update writes both weights until it reaches
 * 1. The mouth holds its fade back while its animator talks. Gaze and blinking work apart from
 * that fade, and the effects load asynchronously, with a counter to drop those that come too late.
 */
#include "game/chara/looks/FaceParts.h"

#include "engine/animation/Animator.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Random.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/SceneObject.h"
#include "game/chara/BuffController.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/services/effect/EffectManager.h"
#include "masterdata/EyeMoveParamPreset.h"
#include "masterdata/FaceParamPreset.h"

namespace chara {

using util::anim::ValueAnimMode;

namespace {

// Two lookups: the row of faceId holds one preset id for each face type, so faceType must be a
// valid index into param_id.
const FACEPARAMPRESET& Preset(FACEPARAM::Defs faceId, int faceType) {
	return TableAccessor::FaceParamPreset()->Item(TableAccessor::FaceParam()->Item(faceId).param_id[faceType]);
}

}

// The search covers everything below the part's parent, since the mesh need not lie below the part
// itself. The first renderer with a matching shape is kept.
FaceShapes::FaceShapes(Ref<SceneObject> part) {
	if (!part) return;
	const std::string prefix = part->Name() + ".";
	for (const Ref<MeshRenderer>& renderer : part->Parent()->GetAllBelow<MeshRenderer>()) {
		if (!renderer->GetMesh()) continue;
		const std::vector<Mesh::BlendShape>& shapes = renderer->GetMesh()->blendShapes;
		for (int i = 0; i < int(shapes.size()); i++) {
			if (!shapes[i].name.starts_with(prefix)) continue;
			// Only the first match sets _first. The part's shapes must follow one another in the
			// mesh: if 7, 8 and 9 match, _first is 7, _count is 3, and shape 2 of the part is 9.
			if (_count++ == 0) _first = i;
			_renderer = renderer;
		}
		if (_renderer) return;
	}
}

void FaceShapes::SetWeight(int shape, float weight) const {
	if (_renderer && shape < _count) _renderer->SetBlendWeight(_first + shape, weight);
}

float FaceShapes::Weight(int shape) const {
	return _renderer && shape < _count ? _renderer->BlendWeight(_first + shape) : 0;
}

// Eyes, brows and mouth.

void FacePartController::Initialize(Ref<SceneObject> part, int faceType) {
	_shapes = FaceShapes(part);
	_faceType = faceType;
	// This tells whether the part exists, not whether it has shapes; without shapes the weights
	// are simply not written.
	_isInitialized = bool(part);
}

const FACEPARAMPRESET& FacePartController::PresetOf(FACEPARAM::Defs faceId) const { return Preset(faceId, _faceType); }

template <class Row>
bool FacePartController::Take(const Row& row) {
	if (row.uid == Row::Ignore || int32_t(row.uid) == _cur.id) return false;
	// Only two shapes are remembered. If A is fading into B when C is taken, A is about to be
	// forgotten, so it goes to 0 now or its last weight would stay on the mesh.
	if (_anim.IsActive()) SetWeights(_curRate, 0);
	_pre = std::exchange(_cur, {row.uid, row.ctrl_idx, row.val, row.time, ValueAnimMode(row.anim_curve)});
	return true;
}

void FacePartController::StartFade() {
	_anim.Stop();
	// If no animation starts, the new shape gets its full weight at once and the old one none.
	if (!_anim.Start(0, 1, _cur.time, _curRate, _cur.curve)) SetWeights(1, 0);
}

void FacePartController::Update(float dt) {
	if (_anim.IsActive() && _anim.Update(dt, _curRate)) SetWeights(_curRate, 1 - _curRate);
}

// Both arguments are shares from 0 to 1 of the row's own val. With 0.25 and 0.75, a new shape of
// val 80 gets 20 and an old one of val 60 gets 45.
void FacePartController::SetWeights(float current, float previous) const {
	if (_cur.id != FACEPARAM::Normal) _shapes.SetWeight(_cur.ctrlIdx, current * float(_cur.val));
	if (_pre.id != FACEPARAM::Normal) _shapes.SetWeight(_pre.ctrlIdx, previous * float(_pre.val));
}

void EyeController::ChangeFace(FACEPARAM::Defs faceId) { ChangeEye(PresetOf(faceId).eye); }

void EyeController::ChangeEye(EYEPARAM::Defs eyeParam) {
	if (Take(TableAccessor::EyeParam()->Item(eyeParam))) StartFade();
}

void EyebrowController::ChangeFace(FACEPARAM::Defs faceId) { ChangeEyebrow(PresetOf(faceId).eyeblow); }

void EyebrowController::ChangeEyebrow(EYEBROWPARAM::Defs eyebrowParam) {
	if (Take(TableAccessor::EyebrowParam()->Item(eyebrowParam))) StartFade();
}

void MouthController::Initialize(Ref<SceneObject> mouth, int faceType) {
	FacePartController::Initialize(mouth, faceType);
	_animator = mouth ? mouth->Get<Animator>() : nullptr;
	_curTalkMouthId = TalkMouth::MouthPosi;
}

void MouthController::Update(float dt) {
	// This comes before the base class's Update so that the returning expression begins to fade in
	// the same frame.
	if (_awaitsSilence && IsStopTalk()) {
		_awaitsSilence = false;
		_pre = {}; // talking has changed the mouth already
		StartFade();
	}
	FacePartController::Update(dt);
}

void MouthController::ChangeFace(FACEPARAM::Defs faceId) { ChangeMouth(PresetOf(faceId).mouth); }

void MouthController::ChangeMouth(MOUTHPARAM::Defs mouthParam) {
	// During talk the row is only stored in _cur; Update fades it in once StopTalk has been called
	// and the animator has come to rest.
	if (Take(TableAccessor::MouthParam()->Item(mouthParam)) && IsStopTalk()) StartFade();
}

void MouthController::ChanegTalkMouth(TalkMouth mouth) {
	// The choice takes effect at the next StartTalk; a talk under way keeps its shape.
	if (mouth != TalkMouth::Ignore) _curTalkMouthId = mouth;
}

void MouthController::StartTalk() {
	if (!CanTalk()) return;
	// The switch of the previous talk is cleared first, so that two mouth shapes are not set
	// together when StartTalk is called twice without a StopTalk.
	_animator->SetBool(EnumName(_talkingMouthId), false);
	_talkingMouthId = _curTalkMouthId;
	_animator->SetBool(EnumName(_talkingMouthId), true);
	_animator->SetTrigger("TalkStart");
	_isTalking = true;
	// The expression is taken off the mesh so that it does not mix with the animator's mouth, and
	// the fade is stopped so that Update does not write it back.
	SetWeights(0, 0);
	_anim.Stop();
}

// It ends the talk that was begun, though another shape may have been chosen since.
void MouthController::StopTalk() {
	if (!_isTalking || !_animator) return;
	_animator->SetBool(EnumName(_talkingMouthId), false);
	_animator->ResetTrigger("TalkStart");
	_isTalking = false;
	_awaitsSilence = true;
}

// Clearing _isTalking is not enough: the animator may still be finishing its last movement, and it
// counts as silent only in its state "None".
bool MouthController::IsStopTalk() const { return !_isTalking && (!_animator || _animator->StateName() == "None"); }

// Where the eyes look.

void EyeMoveController::Initialize(Ref<SceneObject> eye, Ref<SceneObject> eyebrow, int faceType) {
	_eye = FaceShapes(eye);
	_eyebrow = FaceShapes(eyebrow);
	_faceType = faceType;
	_preParam = _curParam = {};
	_isInitialized = eye && eyebrow;
}

void EyeMoveController::ChangeEyeMove(EYEMOVEPARAM::Defs eyeMoveId) {
	if (eyeMoveId == EYEMOVEPARAM::Ignore || eyeMoveId == _curEyeMoveId) return;
	const EYEMOVEPARAMPRESET& preset =
		TableAccessor::EyeMoveParamPreset()->Item(TableAccessor::EyeMoveParam()->Item(eyeMoveId).param_id[_faceType]);
	// The former target becomes the start of the new move, and _curRate runs from one to the
	// other.
	_preParam = std::exchange(_curParam, {preset.upper, preset.lower, preset.left, preset.right});
	_anim.Start(0, 1, preset.time, _curRate, ValueAnimMode(preset.anim_curve));
	_curEyeMoveId = eyeMoveId;
}

void EyeMoveController::Update(float dt) {
	if (!_anim.IsActive()) return;
	_anim.Update(dt, _curRate);
	const int first = _faceType == 0 ? BLEND_SHAPE_IDX : BLEND_SHAPE_IDX_CL;
	// Each pair of opposite amounts becomes one signed number. From upper 60 to lower 40 is from
	// 60 to -40: at rate 0.5 the up shape has 10, at 0.8 the down shape has 20.
	SetPair(first, _preParam._upper - _preParam._lower, _curParam._upper - _curParam._lower);
	SetPair(first + 2, _preParam._left - _preParam._right, _curParam._left - _curParam._right);
}

// Of two opposite shapes, the first shows a positive weight and the second a negative one.
void EyeMoveController::SetPair(int shape, int from, int to) const {
	const float weight = Lerp(float(from), float(to), _curRate);
	// Both shapes are written each time, so that the one left behind returns to 0 when the sign
	// changes.
	for (const FaceShapes* part : {&_eye, &_eyebrow}) {
		part->SetWeight(shape, Max(weight, 0.0f));
		part->SetWeight(shape + 1, Max(-weight, 0.0f));
	}
}

// Blinking.

void BlinkController::Initialize(Ref<SceneObject> eye, CHARACTERPARAM::Defs charaParam) {
	_animator = eye ? eye->Get<Animator>() : nullptr;
	if (!_animator) return;
	const CHARACTERPARAM& row = TableAccessor::CharacterParam()->Item(charaParam);
	_type = row.face_type;
	_blendIdx = row.eye_blink_type;
	// The speed differs by at most 0.05 from what it was, so that faces that start together drift
	// apart.
	_animator->SetSpeed(_animator->Speed() + float(Random::Range(-5, 5)) * 0.01f);
	_isInitialized = true;
	// This comes last because it leads to ChangeFace, which needs _type and _blendIdx.
	OnEnable();
}

void BlinkController::OnEnable() {
	if (!_animator) return;
	// ChangeFace calls OnEnable when the animator is off. Turning it on first keeps the two from
	// calling each other without end.
	_animator->SetEnabled(true);
	_animator->Play("eye_blink", LAYER, float(Random::Range(0, 10)) * 0.1f);
	ChangeFace(_curFaceId);
}

void BlinkController::ChangeFace(FACEPARAM::Defs faceId) {
	if (faceId == FACEPARAM::Ignore || !_animator) return;
	_curFaceId = faceId;
	// The eye's row says how strongly the blink layer counts for this expression. It is set before
	// Pose below, so that the pose is made with the new weight.
	_animator->SetLayerWeight(LAYER, TableAccessor::EyeParam()->Item(Preset(faceId, _type).eye).blend_blink[_blendIdx]);
	if (faceId == FACEPARAM::Sleep) {
		_animator->Pose(); // else a blink that is under way would stay
		_animator->SetEnabled(false);
	} else if (!_animator->IsEnabled()) {
		OnEnable();
	}
}

// Effects on the face.

void OptionMeshController::Initialize(Ref<SceneObject> optionObj, Ref<CharacterBase> owner) {
	if (optionObj) optionObj->SetActive(false);
	_owner = owner;
	_normal = owner && owner->IsPlayer();
	// Neither the mesh nor the owner is required, so their absence does not keep FaceController
	// from updating.
	_isInitialized = true;
}

void OptionMeshController::ChangeOptionMesh(Type type, bool normal) {
	// Ignore and Max have no entry in effectList, and None is handled apart below, so ShowEffect
	// gets only 0 to 3.
	if (type == Type::Ignore || type == Type::Max || !_owner) return;
	HideEffect();
	if (type != Type::None) {
		_normal = normal;
		ShowEffect(type).Forget();
	} else if (_owner->IsPlayer()) {
		_normal = true;
		// The player's own condition takes over again. UpdateNormal calls back with normal true,
		// so this branch is not entered twice.
		if (!normal) UpdateNormal();
	}
}

void OptionMeshController::HideEffect() {
	// The new number makes any effect still loading outdated, even when nothing is to replace it.
	_requests++;
	if (_effect) _effect->SetActive(false);
	_effect = nullptr;
}

Task<> OptionMeshController::ShowEffect(Type type) {
	constexpr EFFECTFILE::Defs effectList[] = {EFFECTFILE::EF_FACE_AMAZED_01, EFFECTFILE::EF_FACE_SHY_01,
											   EFFECTFILE::EF_FACE_HOT_01, EFFECTFILE::EF_FACE_COLD_01};
	// The number is read before the wait. If Hot starts as request 1 and Cold as request 2, a late
	// Hot finds 2 in _requests and is hidden, while Cold is kept.
	const int request = _requests;
	const Ref<SceneObject> effect =
		co_await EffectManager::Instance()->PlayFaceEffect(effectList[int(type)], _owner, _owner->Host().LocalScale());
	if (request == _requests) {
		_effect = effect;
	} else if (effect) {
		effect->SetActive(false);
	}
}

void OptionMeshController::UpdateNormal() {
	constexpr Type shown[] = {Type::None, Type::Hot, Type::Cold};
	// The condition is noted before the effect changes, so that Update does not ask again until it
	// differs.
	_normalType = Condition();
	ChangeOptionMesh(shown[int(_normalType)], true);
}

void OptionMeshController::Update(float dt) {
	if (_normal && _owner && Condition() != _normalType) UpdateNormal();
}

// Unlike FaceController's, this one leaves tiredness out: a tired player gets the hot face but not
// the hot effect.
OptionMeshController::NormalType OptionMeshController::Condition() const {
	if (!_owner->AutoChangeState) return NormalType::Normal;
	const BuffController& buffs = static_cast<Player&>(*_owner).BuffCtrl();
	if (buffs.IsActiveBuff(BUFFPARAM::Cold)) return NormalType::Cold;
	return buffs.IsActiveBuff(BUFFPARAM::Hot) ? NormalType::Hot : NormalType::Normal;
}

} // namespace chara

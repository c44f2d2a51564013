/*
 * Holds a character together: its action states, face, looks, cloth, body, mount and scripted
 * moves, with calls passed on to the part concerned. OnCreate finds the body and the capsule, then
 * Initialize prepares the face, the looks and the layer. The External updates are let through only
 * once the wait for the dither controller is over. A warp puts the character in its new place at
 * once, but is finished only when IsWarpEnd says so.
 */
#include "game/chara/CharacterBase.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/animation/Cloth.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/EvMoveController.h"
#include "game/chara/TargetControllerBase.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/looks/FaceController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/ACTIONTYPE.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/SoundFileKeys.h"

namespace chara {

namespace {

// Goes down the tree, parents before children. An inactive child is left out with everything below
// it, while the object the search starts from is taken whether it is active or not.
void CollectCloths(const SceneObject& object, std::vector<Ref<Cloth>>& cloths) {
	if (Ref<Cloth> cloth = object.Get<Cloth>()) cloths.push_back(cloth);
	for (const SceneObject* child : object.Children()) {
		if (child->IsActiveSelf()) CollectCloths(*child, cloths);
	}
}

}

void CharacterBase::Publish(Publisher& fields) {
	fields.Optional("characterParam", &CharacterBase::_characterParam);
	fields.Operation("LeftFootStepSE", &CharacterBase::LeftFootStepSE);
	fields.Operation("RightFootStepSE", &CharacterBase::RightFootStepSE);
	fields.Operation("AnimationCallback", &CharacterBase::AnimationCallback);
	fields.Operation("ScriptEvent", &CharacterBase::ScriptEvent);
	fields.Operation("StartInput", &CharacterBase::StartInput);
	fields.Operation("EndInput", &CharacterBase::EndInput);
	fields.Operation("PlayActionSE", &CharacterBase::PlayActionSE);
}

// Life and frames.

CharacterBase::CharacterBase()
	: _lookAt(std::make_shared<chara::LookAtController>()), _ditherCtrl(std::make_shared<CharacterDitherController>()),
	  _customizeCtrl(std::make_shared<CharaCustomizeController>()) {}

CharacterBase::~CharacterBase() = default;

void CharacterBase::OnCreate() {
	_cashedObject = &Host();
	// The host may lack either of these; the code that uses them tests for that.
	_rig = Host().Get<Rigidbody>();
	_groundSphereCollider = Host().Get<CapsuleCollider>();
	_ditherCtrl->SetOwner(_cashedObject);
}

void CharacterBase::Initialize() {
	const CHARACTERPARAM& row = Param();
	// A negative face type gets the plain base controller, so there is an object to call in either
	// case.
	_faceController = row.face_type < 0 ? std::make_shared<FaceControllerBase>() : std::make_shared<FaceController>();
	_faceController->Initialize(&Host(), row.face_type);
	_customizeCtrl->Initialize(&Host());
	_customizeCtrl->ChangeAll();
	_ditherCtrl->Initialize();
	// A layer name that gives a negative number leaves the host on the layer it has.
	if (const int layer = Layers::Number(row.layer_name); layer >= 0) Host().SetLayer(layer);
	// The ride controller learns its character here, so it has to be set before Initialize runs.
	if (_ride) _ride->Initialize(this);
	WaitInitializeFinish().Forget();
}

Task<> CharacterBase::WaitInitializeFinish() {
	// Also ends when the character is gone, so the task isn't left waiting for a dither controller
	// that may not finish.
	co_await Until([this] { return IsGone() || _ditherCtrl->IsInitialized(); });
	_isInitialized = true;
}

void CharacterBase::OnEnable() {
	if (_faceController) _faceController->OnEnable();
}

void CharacterBase::OnDestroy() {
	_customizeCtrl->OnDestroy();
	_ditherCtrl->DestroyMaterials();
	_btAsset = nullptr;
	if (_ai) _ai->OnDestroy();
}

void CharacterBase::ExternalUpdate() {
	if (_isInitialized) OnCharacterUpdate();
}

void CharacterBase::ExternalFixedUpdate() {
	if (_isInitialized) OnCharacterFixedUpdate();
}

void CharacterBase::ExternalLateUpdate() {
	if (_isInitialized) OnCharacterLateUpdate();
}

// Does nothing before the character is initialized. LockActivate only keeps the host from being
// switched on; the state goes back to Wait all the same.
void CharacterBase::Enable() {
	if (!_isInitialized) return;
	if (!LockActivate) Host().SetActive(true);
	ChangeState(ACTIONSTATEID::Wait);
}

void CharacterBase::Disable() { Host().SetActive(false); }

const CHARACTERPARAM& CharacterBase::Param() const { return TableAccessor::CharacterParam()->Item(_characterParam); }

bool CharacterBase::IsPlayer() const { return dynamic_cast<const Player*>(this) != nullptr; }

// Action states.

void CharacterBase::ChangeState(ACTIONSTATEID::Defs state) {
	if (_stateMachine) _stateMachine->ChangeState(state);
}

void CharacterBase::SetLoopTime(float time) {
	if (_stateMachine) _stateMachine->SetLoopTime(time);
}

void CharacterBase::SetLoopCount(int count) {
	if (_stateMachine) _stateMachine->SetLoopCount(count);
}

bool CharacterBase::CanCancelAction() const { return _stateMachine && _stateMachine->CanCancelAction(); }

void CharacterBase::CancelAction() {
	if (_stateMachine) _stateMachine->CancelAction();
}

void CharacterBase::ResumeAction() {
	if (_stateMachine) _stateMachine->ResumeAction();
}

// Asks the base layer only, so something the blend layer does, such as carrying, doesn't keep the
// action from counting as ended. Without a state machine there is nothing to wait for, and the
// answer is true.
bool CharacterBase::IsActionEnd() const {
	return !_stateMachine || TableAccessor::ActionStateId()->type(_stateMachine->BaseState()) == ACTIONTYPE::Wait;
}

bool CharacterBase::IsCarrying() const {
	return _stateMachine && _stateMachine->BlendState() == ACTIONSTATEID::BlendCarryChild;
}

void CharacterBase::AnimationCallback(const AnimationEvent& evt) {
	if (_stateMachine) _stateMachine->AnimationCallback(evt);
}

void CharacterBase::StartInput() {
	if (_stateMachine) _stateMachine->StartInput();
}

void CharacterBase::EndInput() {
	if (_stateMachine) _stateMachine->EndInput();
}

// Scripted moves.

void CharacterBase::WalkTo(Vector3 goal) { _evMoveCtrl->WalkTo(goal); }
// The calls that start a scripted move use _evMoveCtrl untested, so the character must have one.
// Only StopMove and IsMoveEnd allow for its absence.
void CharacterBase::WalkTo(Vector3 goal, float time) { _evMoveCtrl->WalkTo(goal, time); }
void CharacterBase::WalkToSpeed(Vector3 goal, float speed) { _evMoveCtrl->WalkToSpeed(goal, speed); }
void CharacterBase::RunTo(Vector3 goal) { _evMoveCtrl->RunTo(goal); }
void CharacterBase::RunTo(Vector3 goal, float time) { _evMoveCtrl->RunTo(goal, time); }
void CharacterBase::RunToSpeed(Vector3 goal, float speed) { _evMoveCtrl->RunToSpeed(goal, speed); }
void CharacterBase::TurnTo(Vector3 turnPos) { _evMoveCtrl->TurnTo(turnPos); }
void CharacterBase::TurnToSpeed(Vector3 turnPos, float rotSpeed) { _evMoveCtrl->TurnToSpeed(turnPos, rotSpeed); }
bool CharacterBase::NavMoveTo(Vector3 goal, float upperTime) { return _evMoveCtrl->NavMoveTo(goal, upperTime); }
void CharacterBase::SlideTo(Vector3 movePos, Vector3 turnPos, float time) {
	_evMoveCtrl->SlideTo(movePos, turnPos, time);
}

void CharacterBase::StopMove() {
	if (_evMoveCtrl) _evMoveCtrl->StopMove();
}

// True without a move controller, so a wait for the end of a move doesn't hang on such a
// character.
bool CharacterBase::IsMoveEnd() const {
	return !_evMoveCtrl || _evMoveCtrl->GetState() == EvMoveController::State::None;
}

// Placement and physics.

void CharacterBase::SetPos(Vector3 pos) {
	// Body and scene object are set together, so they agree at once and not only after a physics
	// step.
	if (_rig) _rig->SetPosition(pos);
	Host().SetPosition(pos);
}

void CharacterBase::SetRotate(Quaternion rot) {
	if (_rig) _rig->SetRotation(rot);
	Host().SetRotation(rot);
}

// Only starts the warp: the caller has to ask IsWarpEnd until the map at the target is loaded. The
// rotation is given as Euler angles. The move and the cloth are stopped first, so that neither
// works against the jump.
void CharacterBase::Warp(Vector3 position, Vector3 rotation) {
	StopMove();
	CloseClothsOneFrame();
	SetPos(position);
	SetRotate(Quaternion::Euler(rotation));
	const PartMapManager& maps = *PartMapManager::Instance();
	// Away from the field maps there is no part map to wait for, so the body stays as it is and
	// IsWarpEnd is true at once.
	if (!maps.IsFieldMap()) return;
	// A map that stands alone, such as a race course, isn't on the field's grid.
	const PARTMAP::Defs here = maps.CurrentPlayerPartMapId();
	const bool standsAlone = TableAccessor::PartMap()->Item(here).isSingle;
	_warpPartMapId = standsAlone ? here : maps.GetPartMapIdFromPosition(position, PARTMAPSETTINGS::Settings_Default);
	// Without gravity the character stays where it was put while the ground there may still be
	// loading. IsWarpEnd(true) takes this back.
	SetKinematic(true);
}

// More than a question: with setAutoKinematicOff, the call that finds the map loaded also hands
// the body back to physics. It does so away from the field maps too, where Warp leaves the body
// alone.
bool CharacterBase::IsWarpEnd(bool setAutoKinematicOff) {
	const PartMapManager& maps = *PartMapManager::Instance();
	if (maps.IsFieldMap() && !maps.IsTargetPartMapLoaded(_warpPartMapId)) return false;
	if (setAutoKinematicOff) SetKinematic(false);
	return true;
}

// Body, collider and navigation agent are switched together. With false the character neither
// falls nor collides nor navigates, and something else has to place it.
void CharacterBase::SetOnItsFeet(bool stands) {
	SetKinematic(!stands);
	if (const auto collider = Host().Get<Collider>()) collider->SetEnabled(stands);
	if (const auto agent = Host().Get<NavMeshAgent>()) agent->SetEnabled(stands);
}

// Gravity is kept the opposite of kinematic, so a gravity setting made elsewhere is overwritten by
// each call.
void CharacterBase::SetKinematic(bool flag) {
	if (!_rig) return;
	_rig->SetKinematic(flag);
	_rig->SetGravity(!flag);
}

void CharacterBase::SetInterpolate(bool active) {
	if (_rig) _rig->SetInterpolate(active);
}

// With onLateFixedUpdate the fix waits for the next fixed step, and otherwise it is made at once.
void CharacterBase::FixToGround_OnlyPlayer(bool fromRidingAnimal, bool onLateFixedUpdate) {
	if (!_rig || _rig->Walks()) return; // a walking body keeps to the ground by itself
	if (onLateFixedUpdate) {
		FixToGroundAfterStep(fromRidingAnimal).Forget();
	} else {
		FixToGround(fromRidingAnimal);
	}
}

Task<> CharacterBase::FixToGroundAfterStep(bool fromRidingAnimal) {
	co_await NextFixedStep();
	FixToGround(fromRidingAnimal);
}

void CharacterBase::FixToGround(bool fromRidingAnimal) {
	// Tested here because the body may have become kinematic while FixToGroundAfterStep was
	// waiting. A kinematic body is left where it was placed.
	if (!_rig || _rig->IsKinematic()) return;
	const CapsuleCollider* capsule = _groundSphereCollider.Get();
	// Without a capsule, the centre and the radius go in as zero.
	PlayerManager::Instance()->FixGround(*_rig, capsule ? capsule->Center() : Vector3::Zero,
										 capsule ? capsule->Radius() : 0, fromRidingAnimal);
}

// turnPos is a point in the world, while LookRotation takes a direction.
void CharacterBase::TurnToNoAnim(Vector3 turnPos) { LookRotation((turnPos - Host().Position()).Flat()); }

// Takes a direction of any length, not angles. Zero has no direction and is ignored. When the
// character already faces that way it returns early too, which spares the cloth a needless reset.
void CharacterBase::LookRotation(Vector3 rotation) {
	if (rotation == Vector3::Zero || rotation.Normalized() == Host().Forward()) return;
	// Has to come before the turn, so that the cloth already takes the sudden new direction as a
	// teleport.
	SwitchClothsForStep(&Cloth::SetResetAfterTeleport, true);
	Host().SetRotation(Quaternion::LookRotation(rotation));
}

// The rider hangs below its mount, so its own local angles are only relative to the animal. From
// mounting until the ride has ended, the mount's angles are returned instead, if there is a mount.
Vector3 CharacterBase::LocalEulerAngles() const {
	const Ref<CharacterBase> mount = _ride && _ride->IsRiding() ? _ride->RidingAnimal() : nullptr;
	return (mount ? mount->Host() : Host()).LocalEulerAngles();
}

// Cloth.

const std::vector<Ref<Cloth>>& CharacterBase::Cloths() {
	// Gathered on first use and then kept, even when nothing was found. Cloth that is added or
	// made active later is not in the list.
	if (!_cloths) CollectCloths(Host(), _cloths.emplace());
	return *_cloths;
}

void CharacterBase::CloseClothsOneFrame() { SwitchClothsForStep(&Cloth::SetEnabled, false); }

// Asking Cloths here also fills _cloths, which SwitchCloths reads without a test. A character
// without cloth starts no task.
void CharacterBase::SwitchClothsForStep(void (Cloth::*set)(bool), bool value) {
	if (!Cloths().empty()) SwitchCloths(set, value).Forget();
}

// Sets the value on all cloth, waits for one fixed step and then sets the opposite. The earlier
// values are not remembered: after CloseClothsOneFrame each cloth ends up enabled, whatever it was
// before.
Task<> CharacterBase::SwitchCloths(void (Cloth::*set)(bool), bool value) {
	const auto setAll = [&](bool to) {
		for (const Ref<Cloth>& cloth : *_cloths) {
			// Tested on both passes, because a cloth may have gone since the list was made, or
			// during the wait.
			if (cloth) (*cloth.*set)(to);
		}
	};
	setAll(value);
	co_await NextFixedStep();
	setAll(!value);
}

void CharacterBase::ClothDistanceDisable(bool active) {
	// When switching off, no player is looked up, and each cloth keeps the distance reference it
	// had.
	const Ref<SceneObject> player = active ? PlayerManager::Instance()->PlayerObject() : nullptr;
	for (const Ref<Cloth>& cloth : Cloths()) {
		if (!cloth) continue;
		cloth->SetRestAtDistance(active);
		if (player) cloth->SetDistanceReference(player);
	}
}

// Searches the host once for each name and keeps the result, a failed search included. A bone that
// is attached after the first call under its name is therefore not found.
Ref<SceneObject> CharacterBase::GetBone(std::string_view name) {
	auto bone = _bones.find(name);
	if (bone == _bones.end()) bone = _bones.emplace(name, Host().Find(name)).first;
	return bone->second;
}

// Face, looks and feelings.

FaceControllerBase& CharacterBase::Face() const {
	// Stands in until Initialize has made the face controller, so the calls below need no test.
	// All characters share this one object.
	static FaceControllerBase none;
	return _faceController ? *_faceController : none;
}

void CharacterBase::ChangeFace(FACEPARAM::Defs face) { Face().ChangeFace(face); }
void CharacterBase::ChangeEye(FACEPARAM::Defs face) { Face().ChangeEye(face); }
void CharacterBase::ChangeMouth(FACEPARAM::Defs face) { Face().ChangeMouth(face); }
void CharacterBase::ChangeEyeBlow(FACEPARAM::Defs face) { Face().ChangeEyeBlow(face); }
void CharacterBase::ChangeEyeMove(EYEMOVEPARAM::Defs eyeMove) { Face().ChangeEyeMove(eyeMove); }
void CharacterBase::ChangeTalkMouth(TalkMouth talkMouthId) { Face().ChangeTalkMouth(talkMouthId); }
void CharacterBase::StartTalk() { Face().StartTalk(); }
void CharacterBase::StopTalk() { Face().StopTalk(); }
void CharacterBase::ChangeOptionMesh(OptionMeshType opMesh) { Face().ChangeOptionMesh(opMesh); }
void CharacterBase::ChangeCustomize() { _customizeCtrl->ChangeAll(); }

// The effect is tied to the character, while the sound is played without a position, unlike in
// PlayActionSE. A row may leave the sound out.
void CharacterBase::PlayEmotion(EMOTIONFILE::Defs emotion) {
	const EMOTIONFILE& row = TableAccessor::EmotionFile()->Item(emotion);
	EffectManager::Instance()->PlayEffect(row.effect, Ref<CharacterBase>(this));
	if (row.sound != SOUNDFILE::NONE) SoundManager::Instance()->PlaySe(row.sound);
}

void CharacterBase::PlayActionSE(const std::string& SEName) {
	// The sound is looked up by the name of its key at the time of the call, and a name that isn't
	// found gives NONE and stays silent.
	const int64_t sound = FindKey<SOUNDFILE>(SEName, SOUNDFILE::NONE);
	if (sound != SOUNDFILE::NONE) SoundManager::Instance()->PlaySe(sound, Host().Position());
}

// Debugging.

void CharacterBase::SetupDebugParamImpl(DebugCharacterParam& param) {
	if (_stateMachine) _stateMachine->SetupDebugParam(param);
	// The constructor makes _lookAt, so it needs no test, unlike the state machine and the target
	// controller.
	_lookAt->SetupDebugParam(param);
	if (_targetCtrl) _targetCtrl->SetupDebugParam(param);
}

void CharacterBase::ApplyDebugParamImpl(DebugCharacterParam& param) {
	if (_stateMachine) _stateMachine->ApplyDebugParam(param);
	_lookAt->ApplyDebugParam(param);
	if (_targetCtrl) _targetCtrl->ApplyDebugParam(param);
}

} // namespace chara

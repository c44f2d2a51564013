// Stand-in: characters take every command and do nothing, until those that they call on exist.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "game/chara/CharacterBase.h"
#include "engine/world/SceneObject.h"
#include "game/chara/EvMoveController.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/looks/FaceController.h"
#include "game/chara/looks/FootStepController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/player/actionstate/ActionStateBase.h"

namespace chara {

CharacterBase::CharacterBase() = default;
CharacterBase::~CharacterBase() = default;
void CharacterBase::Publish(Publisher& fields) {}
void CharacterBase::OnCreate() {}
void CharacterBase::Initialize() {}
Task<> CharacterBase::WaitInitializeFinish() { return {}; }
void CharacterBase::OnEnable() {}
void CharacterBase::OnDestroy() {}
void CharacterBase::ExternalUpdate() {}
void CharacterBase::ExternalFixedUpdate() {}
void CharacterBase::ExternalLateUpdate() {}
void CharacterBase::Enable() {}
void CharacterBase::Disable() {}
const CHARACTERPARAM& CharacterBase::Param() const { return TableAccessor::CharacterParam()->Item(_characterParam); }
bool CharacterBase::IsPlayer() const { return {}; }
void CharacterBase::ChangeState(ACTIONSTATEID::Defs state) {}
void CharacterBase::SetLoopTime(float time) {}
void CharacterBase::SetLoopCount(int count) {}
bool CharacterBase::CanCancelAction() const { return {}; }
void CharacterBase::CancelAction() {}
void CharacterBase::ResumeAction() {}
bool CharacterBase::IsActionEnd() const { return {}; }
bool CharacterBase::IsCarrying() const { return {}; }
void CharacterBase::AnimationCallback(const AnimationEvent& evt) {}
void CharacterBase::StartInput() {}
void CharacterBase::EndInput() {}
void CharacterBase::WalkTo(Vector3 goal) {}
void CharacterBase::WalkTo(Vector3 goal, float time) {}
void CharacterBase::WalkToSpeed(Vector3 goal, float speed) {}
void CharacterBase::RunTo(Vector3 goal) {}
void CharacterBase::RunTo(Vector3 goal, float time) {}
void CharacterBase::RunToSpeed(Vector3 goal, float speed) {}
void CharacterBase::TurnTo(Vector3 turnPos) {}
void CharacterBase::TurnToSpeed(Vector3 turnPos, float rotSpeed) {}
bool CharacterBase::NavMoveTo(Vector3 goal, float upperTime) { return {}; }
void CharacterBase::SlideTo(Vector3 movePos, Vector3 turnPos, float time) {}
void CharacterBase::StopMove() {}
bool CharacterBase::IsMoveEnd() const { return {}; }
void CharacterBase::SetPos(Vector3 pos) {}
void CharacterBase::SetRotate(Quaternion rot) {}
void CharacterBase::Warp(Vector3 position, Vector3 rotation) {}
bool CharacterBase::IsWarpEnd(bool setAutoKinematicOff) { return {}; }
void CharacterBase::SetKinematic(bool flag) {}
void CharacterBase::SetInterpolate(bool active) {}
void CharacterBase::FixToGround_OnlyPlayer(bool fromRidingAnimal, bool onLateFixedUpdate) {}
Task<> CharacterBase::FixToGroundAfterStep(bool fromRidingAnimal) { return {}; }
void CharacterBase::FixToGround(bool fromRidingAnimal) {}
void CharacterBase::TurnToNoAnim(Vector3 turnPos) {}
void CharacterBase::LookRotation(Vector3 rotation) {}
Vector3 CharacterBase::LocalEulerAngles() const { return {}; }
const std::vector<Ref<Cloth>>& CharacterBase::Cloths() { return _cloths.emplace(); }
void CharacterBase::CloseClothsOneFrame() {}
void CharacterBase::SwitchClothsForStep(void (Cloth::*set)(bool), bool value) {}
Task<> CharacterBase::SwitchCloths(void (Cloth::*set)(bool), bool value) { return {}; }
void CharacterBase::ClothDistanceDisable(bool active) {}
Ref<SceneObject> CharacterBase::GetBone(std::string_view name) { return Host().Find(name); }
void CharacterBase::ChangeFace(FACEPARAM::Defs face) {}
void CharacterBase::ChangeEye(FACEPARAM::Defs face) {}
void CharacterBase::ChangeMouth(FACEPARAM::Defs face) {}
void CharacterBase::ChangeEyeBlow(FACEPARAM::Defs face) {}
void CharacterBase::ChangeEyeMove(EYEMOVEPARAM::Defs eyeMove) {}
void CharacterBase::ChangeTalkMouth(TalkMouth talkMouthId) {}
void CharacterBase::StartTalk() {}
void CharacterBase::StopTalk() {}
void CharacterBase::ChangeOptionMesh(OptionMeshType opMesh) {}
void CharacterBase::ChangeCustomize() {}
void CharacterBase::PlayEmotion(EMOTIONFILE::Defs emotion) {}
void CharacterBase::PlayActionSE(const std::string& SEName) {}
void CharacterBase::SetupDebugParamImpl(DebugCharacterParam& param) {}
void CharacterBase::ApplyDebugParamImpl(DebugCharacterParam& param) {}
void CharacterBase::DetachItem(bool isLeft) {}
Task<Ref<SceneObject>> CharacterBase::AttachItem(STAGEOBJECTMODEL::Defs modelId, Vector3 rot, float scale,
												 bool isLeft) {
	return {};
}
void CharacterBase::AttachItem(STAGEOBJECTMODEL::Defs modelId, bool isLeft) {}
void CharacterBase::AttachItem(ITEMPARAM::Defs item, Vector3 rot, float scale, bool isLeft) {}
void CharacterBase::AttachItem(ITEMPARAM::Defs item, bool isLeft, bool useTableSize) {}
Task<Ref<SceneObject>> CharacterBase::AttachSpecialItem(ITEMPARAM::Defs item) { return {}; }
Task<> CharacterBase::PutHandItemToFloor(bool goOutHome) { return {}; }
void CharacterBase::TurnToFreeSpot() {}
void EvMoveController::Initialize(Ref<CharacterBase> chara) {}
float EvMoveController::DistanceTo(Vector3 point) const { return {}; }
Vector3 EvMoveController::DirectionTo(Vector3 point) const { return {}; }
void EvMoveController::GoTo(Vector3 goal, float time, State state, ACTIONSTATEID::Defs action) {}
void EvMoveController::StartPath(Vector3 goal, float time) {}
void EvMoveController::TurnTo(Vector3 turnPos) {}
void EvMoveController::TurnToSpeed(Vector3 turnPos, float turnSpeed) {}
bool EvMoveController::NavMoveTo(Vector3 pos, float upperTime) { return {}; }
void EvMoveController::SlideTo(Vector3 movePos, Vector3 turnPos, float time) {}
void EvMoveController::StopMove() {}
void EvMoveController::Update(float dt) {}
void EvMoveController::StepMove(float dt) {}
Vector3 EvMoveController::OnGround(Vector3 point) const { return {}; }
void EvMoveController::TurnTowards(Vector3 direction) {}
void EvMoveController::StepTurn() {}
void EvMoveController::StepNavMove(float dt) {}
void EvMoveController::StepSlide(float dt) {}
void LookAtController::Initialize(Ref<SceneObject> owner) {}
void LookAtController::OnLateUpdate() {}
void LookAtController::CalculateTargetAngle() {}
void LookAtController::Axis::Step(float dt) {}
void LookAtController::UpdateRotate() {}
void LookAtController::LookAtAngle(float angleH, float angleV) {}
void LookAtController::LookAtAngleTime(float angleH, float angleV, float duration) {}
void LookAtController::LookAtTarget(Ref<SceneObject> target) {}
void LookAtController::CancelLookAt() {}
void LookAtController::SetupDebugParam(DebugCharacterParam& param) {}
void LookAtController::ApplyDebugParam(DebugCharacterParam& param) {}
void FootStepController::Initialize(Ref<CharacterBase> player) {}
void FootStepController::LeftFootStepSE(const AnimationEvent& evt) {}
void FootStepController::RightFootStepSE(const AnimationEvent& evt) {}
void FootStepController::OnLateUpdate() {}
FootStepController::FootPlace FootStepController::GetFootPlace(const SceneObject& toe) { return {}; }
void FaceController::Initialize(Ref<SceneObject> owner, int faceType) {}
void FaceController::Initialize(Ref<SceneObject> owner, int faceType, CHARACTERPARAM::Defs charaParam) {}
void FaceController::Update(float dt) {}
void FaceController::ChangeEye(FACEPARAM::Defs faceId) {}
void FaceController::ChangeFaceImpl(FACEPARAM::Defs faceId, bool normal) {}
void FaceController::UpdateNormal() {}
FaceController::NormalType FaceController::Condition() const { return {}; }
void FaceShapes::SetWeight(int shape, float weight) const {}
float FaceShapes::Weight(int shape) const { return {}; }
void FacePartController::Initialize(Ref<SceneObject> part, int faceType) {}
void FacePartController::StartFade() {}
void FacePartController::Update(float dt) {}
void FacePartController::SetWeights(float current, float previous) const {}
void EyeController::ChangeFace(FACEPARAM::Defs faceId) {}
void EyeController::ChangeEye(EYEPARAM::Defs eyeParam) {}
void EyebrowController::ChangeFace(FACEPARAM::Defs faceId) {}
void EyebrowController::ChangeEyebrow(EYEBROWPARAM::Defs eyebrowParam) {}
void MouthController::Initialize(Ref<SceneObject> mouth, int faceType) {}
void MouthController::Update(float dt) {}
void MouthController::ChangeFace(FACEPARAM::Defs faceId) {}
void MouthController::ChangeMouth(MOUTHPARAM::Defs mouthParam) {}
void MouthController::ChanegTalkMouth(TalkMouth mouth) {}
void MouthController::StartTalk() {}
void MouthController::StopTalk() {}
bool MouthController::IsStopTalk() const { return {}; }
void EyeMoveController::Initialize(Ref<SceneObject> eye, Ref<SceneObject> eyebrow, int faceType) {}
void EyeMoveController::ChangeEyeMove(EYEMOVEPARAM::Defs eyeMoveId) {}
void EyeMoveController::Update(float dt) {}
void EyeMoveController::SetPair(int shape, int from, int to) const {}
void BlinkController::Initialize(Ref<SceneObject> eye, CHARACTERPARAM::Defs charaParam) {}
void BlinkController::OnEnable() {}
void BlinkController::ChangeFace(FACEPARAM::Defs faceId) {}
void OptionMeshController::Initialize(Ref<SceneObject> optionObj, Ref<CharacterBase> owner) {}
void OptionMeshController::ChangeOptionMesh(Type type, bool normal) {}
void OptionMeshController::HideEffect() {}
Task<> OptionMeshController::ShowEffect(Type type) { return {}; }
void OptionMeshController::UpdateNormal() {}
void OptionMeshController::Update(float dt) {}
OptionMeshController::NormalType OptionMeshController::Condition() const { return {}; }
void CharaCustomizeController::Initialize(Ref<SceneObject> owner) {}
void CharaCustomizeController::Initialize(Ref<SceneObject> owner, CHARACTERPARAM::Defs characterParam) {}
void CharaCustomizeController::OnDestroy() {}
void CharaCustomizeController::ChangeAll() {}
Task<> CharaCustomizeController::ChangeAllAsync() { return {}; }
Task<> CharaCustomizeController::ChangeSkin() { return {}; }
Task<> CharaCustomizeController::ChangeHair() { return {}; }
Task<> CharaCustomizeController::ChangeEye() { return {}; }
Task<> CharaCustomizeController::ChangeTexture(const char* slot, CUSTOMIZETEXTUREPATH::Defs shade,
											   CUSTOMIZETEXTUREPATH::Defs lit) {
	return {};
}
int32_t CharaCustomizeController::ByType(int32_t (*player)(), int32_t (*child)()) const { return {}; }
int32_t CharaCustomizeController::GetSkinIndex() const { return {}; }
int32_t CharaCustomizeController::GetHairIndex() const { return {}; }
int32_t CharaCustomizeController::GetEyeIndex() const { return {}; }
CHARACTERCUSTOMIZE::Defs CharaCustomizeController::GetHairCustomId() const { return {}; }
int32_t CharaCustomizeController::GetPlayerSkinIndex() { return GameInfo::Instance()->PlayerInfo().SkinType; }
int32_t CharaCustomizeController::GetPlayerHairIndex() { return GameInfo::Instance()->PlayerInfo().HairType; }
int32_t CharaCustomizeController::GetPlayerEyeIndex() { return GameInfo::Instance()->PlayerInfo().EyeType; }
int32_t CharaCustomizeController::GetPlayerFashionIndex() { return {}; }
int32_t CharaCustomizeController::GetChildSkinIndex() { return {}; }
int32_t CharaCustomizeController::GetChildHairIndex() { return {}; }
int32_t CharaCustomizeController::GetChildEyeIndex() { return {}; }
std::shared_ptr<ActionStateBase> ActionStateType::Create(ACTIONSTATEID::Defs id) { return {}; }
void ActionStateBase::Initialize(Ref<CharacterBase> owner, int32_t registerId) {}
void ActionStateBase::UpdateTransition() {}
bool ActionStateBase::CheckCondition(ACTIONSTATETRANSITIONCONDITION::Defs conditionId) { return {}; }
bool ActionStateBase::IsRidingContestOver() const { return {}; }
void ActionStateBase::Play(std::string_view triggerName, int layer) {}
void ActionStateBase::SetTrigger(std::string_view triggerName, int layer) {}
void ActionStateBase::ResetTrigger(std::string_view triggerName) {}
float ActionStateBase::GetFloat(std::string_view name) const { return {}; }
void ActionStateBase::SetFloat(std::string_view name, float value) {}
void ActionStateBase::SetBool(std::string_view name, bool value) {}
void ActionStateBase::SetAnimatorSpeed(float speed) {}
bool ActionStateBase::IsFinishedAnimation(int layer) { return {}; }
bool ActionStateBase::IsFinishedLoopAnimation(int layer) { return {}; }
void ActionStateBase::FinishOnWait() {}
ACTIONSTATEID::Defs ActionStateBase::BaseState() const { return {}; }
ACTIONTYPE::Defs ActionStateBase::BaseType() const { return {}; }
ACTIONTYPE::Defs ActionStateBase::TypeOf(ACTIONSTATEID::Defs state) { return {}; }
Vector3 ActionStateBase::Position() const { return {}; }
Vector3 ActionStateBase::MoveVec() const { return {}; }
bool ActionStateBase::IsStickAtRest() const { return {}; }
void ActionStateBase::PlaySeHere(SOUNDFILE::Defs sound) const {}
void ActionStateBase::MoveByStick(float speed, float dt) {}
void ActionStateBase::StopBody() {}
void ActionStateBase::TurnTowards(Vector3 direction, float turnSpeed, float dt) {}
void ActionStateLoopCommon::Begin() {}
void ActionStateLoopCommon::OnUpdate(float dt) {}
bool ActionStateLoopCommon::IsLoopOver(float dt) { return {}; }
void ActionStateSitBase::Begin() {}
void ActionStateSitBase::SetSkirtFree(bool isFree) {}

} // namespace chara

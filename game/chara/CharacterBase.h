#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/chara/IDebugCharacter.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EmotionFile.h"
#include "masterdata/PartMap.h"
#include "masterdata/StageObjectModel.h"

#include <map>
#include <memory>
#include <optional>
#include <string>

struct AnimationEvent;
class CapsuleCollider;
class Cloth;

class Rigidbody;
namespace bt {
class BehaviorTreeAsset;
}
namespace farm {
class CropFieldController;
}
namespace keys::ItemParam {
enum Defs : int32_t;
}

namespace chara {

class ActionStateMachine;
class AIBase;
class CharacterDitherController;
class CharacterInputBase;
class CharaCustomizeController;
class EvMoveController;
class FaceControllerBase;
class LookAtController;
class RideController;
class TargetControllerBase;

// Whoever walks about: the player, villagers, animals, fish. It stands at the root of the model, owns the
// character's parts, and takes the commands of scripts, executors and behaviour trees. A command whose part is
// missing does nothing.
//
//	villager->WalkTo(door);
//	co_await Until([&] { return villager->IsMoveEnd(); });
//	villager->ChangeState(ACTIONSTATEID::Nod);
//	co_await Until([&] { return villager->IsActionEnd(); });
//
// A subclass calls the base's OnCreate first and then makes its input, state machine, AI and event-move controller.
// In Initialize it initialises those and calls the base last.
class CharacterBase : public Component, public IDebugCharacterBase, public IDebugCharacter {
public:
	static constexpr float DEFAULT_DITHER_TIME = 1; // seconds in which a character appears

	CharacterBase();
	~CharacterBase() override;

	// The character takes part in frames once its looks are ready, which may be some frames after Initialize.
	virtual void Initialize();
	bool IsInitialized() const { return _isInitialized; }
	void ExternalUpdate();
	void ExternalFixedUpdate();
	void ExternalLateUpdate();
	// Shows an initialised character, unless LockActivate is set, and lets it stand at ease.
	void Enable();
	void Disable();

	// The parts. Those that a subclass hasn't made are null.
	CharacterInputBase* Input() const { return _input.get(); }
	ActionStateMachine* StateMachine() const { return _stateMachine.get(); }
	AIBase* AI() const { return _ai.get(); }
	chara::LookAtController* LookAtController() const { return _lookAt.get(); }
	TargetControllerBase* TargetCtrl() const { return _targetCtrl.get(); }
	CharacterDitherController* DitherCtrl() const { return _ditherCtrl.get(); }
	CharaCustomizeController* CustomizeCtrl() const { return _customizeCtrl.get(); }
	RideController* RideCtrl() const { return _ride.get(); }
	void SetRideCtrl(std::shared_ptr<RideController> ride) { _ride = std::move(ride); }
	Ref<Rigidbody> Rig() const { return _rig; }
	Ref<SceneObject> CashedObject() const { return _cashedObject; }

	const CHARACTERPARAM& Param() const; // the character's row
	bool IsPlayer() const;

	// Action states. A state goes to the base layer if that holds it, else to the upper body's layer.
	void ChangeState(ACTIONSTATEID::Defs state);
	void SetLoopTime(float time);
	void SetLoopCount(int count);
	bool CanCancelAction() const;
	void CancelAction();
	void ResumeAction();
	bool IsActionEnd() const; // the base layer is back in a state of rest
	bool IsCarrying() const;  // a child or an animal is in its arms

	// Scripted moves. Speeds are in metres or degrees a second, times in seconds.
	void WalkTo(Vector3 goal);
	void WalkTo(Vector3 goal, float time);
	void WalkToSpeed(Vector3 goal, float speed);
	void RunTo(Vector3 goal);
	void RunTo(Vector3 goal, float time);
	void RunToSpeed(Vector3 goal, float speed);
	void TurnTo(Vector3 turnPos);
	void TurnToSpeed(Vector3 turnPos, float rotSpeed);
	bool NavMoveTo(Vector3 goal, float upperTime); // for the player only; true when a complete path was found
	void SlideTo(Vector3 movePos, Vector3 turnPos, float time);
	void StopMove();
	bool IsMoveEnd() const;

	// Placement and physics.
	void SetPos(Vector3 pos);
	void SetRotate(Quaternion rot);
	// On a field map the body is held in place until IsWarpEnd(true) finds the ground there loaded.
	void Warp(Vector3 position, Vector3 rotation);
	bool IsWarpEnd(bool setAutoKinematicOff);
	void SetKinematic(bool flag);
	// One who lies in bed or in somebody's arms neither falls, collides nor finds their way.
	void SetOnItsFeet(bool stands);
	void SetInterpolate(bool active);
	void FixToGround_OnlyPlayer(bool fromRidingAnimal, bool onLateFixedUpdate);
	// These two turn at once: towards a point, and along a direction.
	void TurnToNoAnim(Vector3 turnPos);
	void LookRotation(Vector3 rotation);
	Vector3 LocalEulerAngles() const; // while riding, the mount's

	// Cloth.
	const std::vector<Ref<Cloth>>& Cloths();
	void CloseClothsOneFrame(); // for a jump from one place to another
	void ClothDistanceDisable(bool active);

	// An object of the model by its name. A bone that is missing at the first request stays missing.
	Ref<SceneObject> GetBone(std::string_view name);
	Ref<SceneObject> RightHandTrans() { return GetBone("RightHand_Attach"); }
	Ref<SceneObject> LeftHandTrans() { return GetBone("LeftHand_Attach"); }
	Ref<SceneObject> HeadTrans() { return GetBone("Head"); }

	// Face, looks and feelings.
	void ChangeFace(FACEPARAM::Defs face) override;
	void ChangeEye(FACEPARAM::Defs face);
	void ChangeMouth(FACEPARAM::Defs face);
	void ChangeEyeBlow(FACEPARAM::Defs face);
	void ChangeEyeMove(EYEMOVEPARAM::Defs eyeMove) override;
	void ChangeTalkMouth(TalkMouth talkMouthId) override;
	void StartTalk() override;
	void StopTalk() override;
	void ChangeOptionMesh(OptionMeshType opMesh) override;
	void ChangeCustomize();
	void PlayEmotion(EMOTIONFILE::Defs emotion);

	// Things in the hands. The tasks give none when the hand was emptied or filled anew while the model loaded.
	Task<Ref<SceneObject>> AttachItem(STAGEOBJECTMODEL::Defs modelId, Vector3 rot, float scale, bool isLeft);
	void AttachItem(STAGEOBJECTMODEL::Defs modelId, bool isLeft);
	void AttachItem(keys::ItemParam::Defs item, Vector3 rot, float scale, bool isLeft);
	void AttachItem(keys::ItemParam::Defs item, bool isLeft, bool useTableSize);
	Task<Ref<SceneObject>> AttachSpecialItem(keys::ItemParam::Defs item);
	void DetachItem(bool isLeft);
	// Turns to a free spot, or around for goOutHome, and lowers what it carries to the floor.
	Task<> PutHandItemToFloor(bool goOutHome);
	bool IsPutDown() const { return _isPutDown; }

	// The operations that animation clips call by name.
	virtual void LeftFootStepSE(const AnimationEvent& evt) {}
	virtual void RightFootStepSE(const AnimationEvent& evt) {}
	virtual void AnimationCallback(const AnimationEvent& evt);
	virtual void ScriptEvent(const std::string& eventName) {}
	virtual void StartInput();
	virtual void EndInput();
	void PlayActionSE(const std::string& SEName);

	virtual void OnDisplayInfo() {}
	void SetupDebugParam(DebugCharacterParam& param) final { SetupDebugParamImpl(param); }
	void ApplyDebugParam(DebugCharacterParam& param) final { ApplyDebugParamImpl(param); }

	void OnCreate() override;
	void OnEnable() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

	// The creator sets these two before Initialize.
	CHARACTERPARAM::Defs _characterParam = CHARACTERPARAM::None;
	Ref<bt::BehaviorTreeAsset> _btAsset;

	Ref<farm::CropFieldController> CropFieldController; // the field that the character is on
	bool InCAction = false;                             // it goes from tile to tile in one continued action
	bool InEvent = false;                               // an event controls it, so a villager's AI rests
	bool AutoChangeState = true;                        // its posture and face may follow weather and condition
	bool LockActivate = false;
	int32_t SceneId = 0; // the part map's scene that it belongs to
	keys::ItemParam::Defs HandItem{};
	STAGEOBJECTMODEL::Defs HandObject = STAGEOBJECTMODEL::None;

protected:
	// The work of the three frame phases, run by the External… operations.
	virtual void OnCharacterUpdate() {}
	virtual void OnCharacterFixedUpdate() {}
	virtual void OnCharacterLateUpdate() {}

	virtual void SetupDebugParamImpl(DebugCharacterParam& param);
	virtual void ApplyDebugParamImpl(DebugCharacterParam& param);

	std::shared_ptr<CharacterInputBase> _input;
	std::shared_ptr<ActionStateMachine> _stateMachine;
	std::shared_ptr<AIBase> _ai;
	std::shared_ptr<chara::LookAtController> _lookAt;
	std::shared_ptr<EvMoveController> _evMoveCtrl;
	std::shared_ptr<TargetControllerBase> _targetCtrl;
	std::shared_ptr<FaceControllerBase> _faceController;
	std::shared_ptr<RideController> _ride;
	Ref<Rigidbody> _rig;

private:
	Task<> WaitInitializeFinish();
	Task<> FixToGroundAfterStep(bool fromRidingAnimal);
	void FixToGround(bool fromRidingAnimal);
	// Sets a switch of all cloths until the next physics step is over.
	void SwitchClothsForStep(void (Cloth::*set)(bool), bool value);
	Task<> SwitchCloths(void (Cloth::*set)(bool), bool value);
	FaceControllerBase& Face() const;
	void TurnToFreeSpot();

	std::shared_ptr<CharacterDitherController> _ditherCtrl;
	std::shared_ptr<CharaCustomizeController> _customizeCtrl;
	Ref<SceneObject> _cashedObject;
	Ref<CapsuleCollider> _groundSphereCollider;
	std::map<std::string, Ref<SceneObject>, std::less<>> _bones;
	std::optional<std::vector<Ref<Cloth>>> _cloths;
	PARTMAP::Defs _warpPartMapId{};
	int _isLoadingItem = 0, _isLoadingItemLeft = 0; // count the changes of each hand, to know a late model by
	bool _isInitialized = false;
	bool _isPutDown = false;
};

} // namespace chara

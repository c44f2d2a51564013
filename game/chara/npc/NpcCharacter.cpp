/*
 * Makes the parts that drive a creature of the field and runs them in a fixed order. The update
 * clears the input, lets the behaviour tree write it and has the state machine act on it; the late
 * update then turns the head and plays the steps. RidedType steers much of this: it decides
 * whether the creature thinks for itself, passes its movement to a rider, or acts for the player
 * in contacts and sounds.
 */
#include "game/chara/npc/NpcCharacter.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/EvMoveController.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/looks/FaceController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/chara/npc/Containers.h"
#include "game/chara/npc/NpcFootStepController.h"
#include "game/chara/npc/NpcInputController.h"
#include "game/chara/npc/NpcTargetController.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/ItemParam.h"

namespace chara {

COMPONENT(NpcCharacter)

void NpcCharacter::Publish(Publisher& fields) {
	CharacterBase::Publish(fields);
	fields.Optional("addSpeed", &NpcCharacter::_addSpeed);
	// The strings are the names that clips call, so they have to stay even if a method is renamed.
	fields.Operation("LeftHandSE", &NpcCharacter::LeftHandSE);
	fields.Operation("RightHandSE", &NpcCharacter::RightHandSE);
	fields.Operation("LeftToeSE", &NpcCharacter::LeftToeSE);
	fields.Operation("RightToeSE", &NpcCharacter::RightToeSE);
}

NpcCharacter::NpcCharacter() = default;
NpcCharacter::~NpcCharacter() = default;

// Coming and going.

void NpcCharacter::OnCreate() {
	CharacterBase::OnCreate();
	_input = std::make_shared<NpcInputController>();
	_stateMachine = std::make_shared<ActionStateMachine>();
	_ai = std::make_shared<AIBase>();
	_evMoveCtrl = std::make_shared<EvMoveController>();
	_ride = std::make_shared<NpcRideController>();
	_targetCtrl = std::make_shared<NpcTargetController>();
	// Registering comes last, when the parts exist; the manager calls Initialize some frames
	// later.
	gimmick::GimmickManager::Instance()->RegisterNpc(&Host());
}

void NpcCharacter::Initialize() {
	_nav = Host().Get<NavMeshAgent>();
	if (_nav) _nav->SetEnabled(true);
	_input->Initialize(this);
	_stateMachine->Initialize(this);
	_lookAt->Initialize(&Host());
	_ai->Initialize(this);
	_evMoveCtrl->Initialize(this);
	_targetCtrl->Initialize(&Host());
	CharacterBase::Initialize();
}

void NpcCharacter::OnEnable() {
	CharacterBase::OnEnable();
	if (_container) _container->OnEnable();
}

void NpcCharacter::OnDisable() {
	if (_container) _container->OnDisable();
}

void NpcCharacter::OnDestroy() {
	CharacterBase::OnDestroy();
	if (_container) _container->OnDestroy();
}

// The role.

void NpcCharacter::InitContainer(NPCNOTEPARAM::Defs npcId) { _container = std::make_shared<PeopleContainer>(npcId); }

void NpcCharacter::InitContainer(FISHPARAM::Defs fishId, Ref<SceneObject> owner) {
	// The owner must not be null, as FishContainer fetches its Animator from it.
	_container = std::make_shared<FishContainer>(fishId, *owner);
}

void NpcCharacter::InitContainer(std::shared_ptr<ContainerBase> container) { _container = std::move(container); }

// The cast also accepts classes derived from PeopleContainer, and gives null when there is no
// container. The tests below go by Kind instead.
PeopleContainer* NpcCharacter::People() const { return dynamic_cast<PeopleContainer*>(Container()); }
bool NpcCharacter::IsAnimal() const { return _container && _container->GetKind() == ContainerBase::Kind::Animal; }
bool NpcCharacter::IsFish() const { return _container && _container->GetKind() == ContainerBase::Kind::Fish; }
bool NpcCharacter::IsChild() const { return _container && _container->GetKind() == ContainerBase::Kind::Child; }
bool NpcCharacter::GetItem(ITEMPARAM::Defs item) { return _container && _container->GetItem(item); }

// The frame.

void NpcCharacter::OnCharacterUpdate() {
	_input->Update();
	// Runs ahead of the pause test and on unscaled time, so the face is still updated while the
	// game is paused.
	_faceController->Update(Time::UnscaledDelta());
	if (IsBustUpNpc) return _stateMachine->OnUpdate();
	// The input's Update clears speeds and buttons but not the move vector, so the last direction
	// would otherwise stay set through the pause.
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) return _input->SetMoveVec(Vector3::Zero);

	// Thinking comes before the state machine, which can then act on this frame's input and not
	// the last one's.
	if (HasOwnWill()) Think();
	if (_container) _container->OnUpdate();
	_targetCtrl->Update();
	_stateMachine->OnUpdate();
	_evMoveCtrl->Update(Time::UnscaledDelta());
}

// Not while the player rides it, nor while it rides itself.
bool NpcCharacter::HasOwnWill() const {
	// A mount under an NPC still thinks, because OnCharacterFixedUpdate hands its movement on to
	// the rider.
	return RidedType == RidedType::NPC || (RidedType == RidedType::None && _ride->CanRide());
}

void NpcCharacter::Think() {
	// Zeroed first, so that an old direction doesn't last when the tree sets none or, in an event,
	// isn't run. The agent is told on each call, so it is let go again once InEvent ends.
	_input->SetMoveVec(Vector3::Zero);
	if (!InEvent) _ai->Update();
	if (_nav) _nav->SetStopped(InEvent);
}

void NpcCharacter::OnCharacterFixedUpdate() {
	_stateMachine->OnFixedUpdate();
	if (RidedType == RidedType::NPC && RidedNPC) {
		RidedNPC->Input()->SetMoveVec(_input->MoveVec());
		RidedNPC->Input()->IsRunning = _input->IsRunning;
	}
	if (CarriesPlayer()) FixToGround_OnlyPlayer(true, true);
}

void NpcCharacter::OnCharacterLateUpdate() {
	// The head still turns during a pause. Foot contacts marked by then stay set, and sound in the
	// first late update after it.
	_lookAt->OnLateUpdate();
	if (UIManager::Instance()->UIPauseUtil()->IsPause()) return;
	_stateMachine->OnLateUpdate();
	if (FootStep) FootStep->OnLateUpdate();
}

// Contacts. A mount sets off the triggers that its rider would.

void NpcCharacter::OnTriggerEnter(Ref<Collider> other) {
	// The order matters: AddEnterCollider is called only for the player's mount, and the event
	// runs only if it returns true.
	if (!CarriesPlayer() || !PlayerManager::Instance()->Player()->AddEnterCollider(other)) return;
	evet::EventManager::Instance()->ExecuteTriggerEvent(other, EVENTINVOCATIONTYPE::TriggerEnter);
}

void NpcCharacter::OnTriggerExit(Ref<Collider> other) {
	if (!CarriesPlayer() || !PlayerManager::Instance()->Player()->AddExitCollider(other)) return;
	evet::EventManager::Instance()->ExecuteTriggerEvent(other, EVENTINVOCATIONTYPE::TriggerExit);
}

void NpcCharacter::OnCollisionEnter(Ref<Collider> other) {
	_ai->OnCollisionEnter(other);
	if (CarriesPlayer()) PlayerManager::Instance()->Player()->RideCtrl()->OnContactOther(other);
}

void NpcCharacter::OnCollisionExit(Ref<Collider>) {
	if (RidedType == RidedType::None || !_rig || _rig->IsKinematic()) return;
	const Vector3 velocity = _rig->Velocity();
	_rig->SetVelocity(velocity + Vector3{velocity.x, _addSpeed, velocity.z});
}

// Only the player's mount is heard.

void NpcCharacter::LeftHandSE(const AnimationEvent& evt) {
	if (CarriesPlayer() && FootStep) FootStep->Mark(NpcFootStepController::LeftHand, evt);
}

void NpcCharacter::RightHandSE(const AnimationEvent& evt) {
	if (CarriesPlayer() && FootStep) FootStep->Mark(NpcFootStepController::RightHand, evt);
}

void NpcCharacter::LeftToeSE(const AnimationEvent& evt) {
	if (CarriesPlayer() && FootStep) FootStep->Mark(NpcFootStepController::LeftToe, evt);
}

void NpcCharacter::RightToeSE(const AnimationEvent& evt) {
	if (CarriesPlayer() && FootStep) FootStep->Mark(NpcFootStepController::RightToe, evt);
}

void NpcCharacter::OnDisplayInfo() {
	const auto debug = IDebugRoot::Instance();
	if (debug->IsDispNpcInfo())
		debug->DebugInfoDisplay().AddTextL(Format("{}\n", KeyName<CHARACTERPARAM>(_characterParam)));
	// Called whatever the flag says; a villager's text is held back by the same test in NpcInfo.
	if (_container) _container->OnDisplayInfo();
}

}

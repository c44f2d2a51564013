/*
 * Runs the player's character from the engine's callbacks. OnCreate makes the controllers and
 * registers the object with the managers, and OnStart then initialises them, so nothing may use a
 * controller's owner before that. In a frame, input is read before targets and the state machine,
 * so that the action states act on fresh input. A pause or a journey between maps skips most of
 * this work, but face and state machine go on. Trigger contacts and script events go to the event
 * manager, and the player restores its own settings when an event ends.
 */
#include "game/player/Player.h"

#include "engine/base/Time.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/BuffController.h"
#include "game/chara/EvMoveController.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/FaceController.h"
#include "game/chara/looks/FootStepController.h"
#include "game/chara/looks/IKController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/HpCostController.h"
#include "game/player/PlayerCharaIgnoreController.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerTargetController.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/hud/DestinationCursor.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/hearts/UIHpBar.h"
#include "game/ui/widget/UICursor.h"
#include "masterdata/ACTIONTYPE.h"
#include "masterdata/ItemParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace chara {

namespace {

constexpr float addSpeed = -2; // metres a second added when a contact ends, so that the player doesn't sail off edges

evet::EventManager& Events() { return *evet::EventManager::Instance(); }

// A menu or a journey has the game.
bool IsWorldHalted() {
	return UIManager::Instance()->UIPauseUtil()->IsPause() || PartMapManager::Instance()->IsRunning();
}

}

// Holds the player's own controllers by value. The header only declares the struct, so whoever
// includes it doesn't depend on the controllers' headers. The constructor and destructor of Player
// have to be defined below this, where the struct is complete.
struct Player::Parts {
	explicit Parts(Player& player) : handItem(player) {}

	// The one part that takes the player at construction; the player is still being constructed
	// then, so the constructor may keep the reference but must not rely on the player's state.
	HandItemController handItem;
	HpCostController hpCost;
	PlayerCharaIgnoreController ignore;
	PlayerNavMove navMove;
	BuffController buffs;
	FootStepController footStep;
	IKController ik;
};

Player::Player() : _parts(std::make_unique<Parts>(*this)) {}
Player::~Player() = default;

// The cast relies on OnCreate, which puts an object of exactly this type into _input. Call it only
// after that.
PlayerInputController& Player::PlayerInput() const { return static_cast<PlayerInputController&>(*_input); }
PlayerNavMove& Player::NavMove() const { return _parts->navMove; }
HpCostController& Player::HpCostCtrl() const { return _parts->hpCost; }
HandItemController& Player::HandItemCtrl() const { return _parts->handItem; }
PlayerCharaIgnoreController& Player::IgnoreCtrl() const { return _parts->ignore; }
BuffController& Player::BuffCtrl() const { return _parts->buffs; }

// Coming and going.

void Player::OnCreate() {
	CharacterBase::OnCreate();
	_input = std::make_shared<PlayerInputController>();
	_stateMachine = std::make_shared<ActionStateMachine>();
	_evMoveCtrl = std::make_shared<EvMoveController>();
	_targetCtrl = std::make_shared<PlayerTargetController>();
	_ride = std::make_shared<PlayerRideController>();
	// The handler belongs to a part of this player, and OnDestroy clears the whole notice, so this
	// subscription needs no removal of its own.
	OnEventStartCallback.Subscribe({&HandItemCtrl(), &HandItemController::OnEventStart});
	BuffCtrl().Initialize(this);

	PlayerManager::Instance()->RegisterPlayer(&Host());
	EnvironmentManager::Instance()->RegisterPlayer(&Host());
	const auto camera = CameraManager::Instance();
	camera->AttachFollowTarget(&Host(), false);
	camera->AttachFollowTargetToFreeCamera(&Host(), camera->CameraMode() == cam::CameraMode::OverrHead);
}

void Player::OnStart() {
	Initialize();
	// During a running event interpolation is left as it is; OnEventEnd switches it on afterwards.
	if (!Events().EventIsRunning()) SetInterpolate(true);
	// The notice belongs to GameInfo, which can outlive this player, so OnDestroy has to
	// unsubscribe.
	GameInfo::Instance()->ItemInfo().OnItemHaveNumBZero.Subscribe({this, &Player::OnItemHaveNumBZero});
	MakeCursors();
}

// Needs the controllers from OnCreate. NavMove receives the ignore controller, which is therefore
// initialised just before it, and the base class comes last, when the player's own controllers are
// set up.
void Player::Initialize() {
	_input->Initialize(this);
	_stateMachine->Initialize(this);
	_parts->ik.Initialize(&Host());
	_lookAt->Initialize(&Host());
	_evMoveCtrl->Initialize(this);
	_targetCtrl->Initialize(&Host());
	HpCostCtrl().Initialize(this);
	_parts->footStep.Initialize(this);
	IgnoreCtrl().Initialize(&Host());
	NavMove().Initialize(this, IgnoreCtrl());
	ClothDistanceDisable(false);
	CharacterBase::Initialize();
}

// The cursors are static, so a player who is created later finds them set and makes no second
// pair.
void Player::MakeCursors() {
	const auto make = [&](UIASSETPATH::Defs key) {
		const Ref<SceneObject> cursor = UIManager::Instance()->GetTemplate(key)->Copy(Host().Parent());
		// Without a parent to put the copy under, it is moved explicitly to the scene of the
		// player.
		if (!Host().Parent()) cursor->MoveToScene(*Host().GetScene());
		return cursor;
	};
	if (!FieldCursor) FieldCursor = make(UIASSETPATH::CropFieldCursor)->Get<UICursor>();
	if (!DestinationCursor)
		DestinationCursor = make(UIASSETPATH::ui_cursor_move_circle_001)->Get<::DestinationCursor>();
}

void Player::OnDestroy() {
	OnEventStartCallback.Clear();
	OnEventEndCallback.Clear();
	PlayerInput().Terminate();
	// At shutdown GameInfo may be gone before the player, and there is nothing left to unsubscribe
	// from.
	if (!GameInfo::ExistsInstance()) return;
	GameInfo::Instance()->ItemInfo().OnItemHaveNumBZero.Unsubscribe({this, &Player::OnItemHaveNumBZero});
}

// The frame. The cursors take their own turns.

void Player::OnUpdate() {
	ExternalUpdate();
	HandItemCtrl().OnUpdate();
}

void Player::OnLateUpdate() {
	_parts->ik.OnAnimatorIK();
	ExternalLateUpdate();
}

void Player::OnCharacterUpdate() {
	// Before the halt check and in unscaled time, so the face stays alive while the game is
	// paused.
	_faceController->Update(Time::UnscaledDelta());
	if (IsWorldHalted()) {
		// The input isn't updated during a halt, so the last direction would stay in force. The
		// state machine still runs, and with a zero vector it finds no wish to move.
		_input->SetMoveVec(Vector3::Zero);
		return _stateMachine->OnUpdate();
	}
	_input->Update();
	_targetCtrl->Update();
	_stateMachine->OnUpdate();
	// Scaled time here, so costs slow down and stop with the game's time, while the event movement
	// below goes on in unscaled time.
	HpCostCtrl().Update(Time::Delta());
	_ride->OnUpdate(*_input);
	_evMoveCtrl->Update(Time::UnscaledDelta());
	IgnoreCtrl().Update();
}

void Player::OnCharacterFixedUpdate() {
	_stateMachine->OnFixedUpdate();
	if (!IsWorldHalted()) FixToGround_OnlyPlayer(false, true);
}

void Player::OnCharacterLateUpdate() {
	if (EnableLookAt) _lookAt->OnLateUpdate();
	if (IsWorldHalted()) return;
	_stateMachine->OnLateUpdate();
	_parts->footStep.OnLateUpdate();
}

// Contacts.

void Player::OnTriggerEnter(Ref<Collider> other) {
	if (!IsRiding()) Events().ExecuteTriggerEvent(other, EVENTINVOCATIONTYPE::TriggerEnter);
}

void Player::OnTriggerExit(Ref<Collider> other) {
	if (!IsRiding()) Events().ExecuteTriggerEvent(other, EVENTINVOCATIONTYPE::TriggerExit);
}

void Player::OnCollisionExit(Ref<Collider>) {
	// A kinematic body isn't moved by its velocity, so it is left alone. Otherwise a vertical
	// speed of 0 becomes -2, and a jump of 3 is reduced to 1.
	if (_rig && !_rig->IsKinematic()) _rig->SetVelocity(_rig->Velocity() + Vector3::Up * addSpeed);
}

// Both lists share one frame number, so the first call of a new frame empties both, whichever list
// it is for. With 119 stored and frame 120 running, the exchange returns 119, the lists are
// cleared, and later calls in frame 120 find 120 and keep them.
bool Player::AddOnce(std::vector<Ref<Collider>>& colliders, Ref<Collider> collider) {
	if (std::exchange(_colliderFrame, Time::FrameCount()) != Time::FrameCount()) {
		_enterCollider.clear();
		_exitCollider.clear();
	}
	if (std::ranges::count(colliders, collider) > 0) return false;
	colliders.push_back(collider);
	return true;
}

// Pose and state.

Vector3 Player::Position() const { return Host().Position(); }

float Player::EulerAngleY() const { return Host().EulerAngles().y; }

void Player::LookAt(Vector3 position, bool ignoreY) {
	// With the height levelled, the player turns about the vertical axis and doesn't tilt.
	if (ignoreY) position.y = Position().y;
	// A zero vector has no direction to look in. This also covers a target straight above the
	// player once its height has been levelled.
	if (position != Position()) SetRotate(Quaternion::LookRotation(position - Position()));
}

void Player::LookAt(Ref<SceneObject> obj) { LookAt(obj->Position(), true); }

ACTIONSTATEID::Defs Player::CurrentState() const { return _stateMachine->BaseState(); }

// The table gives each state its type, so a new waiting or moving state needs a row there and no
// change here.
bool Player::IsWaitingOrMoving() const {
	const auto type = TableAccessor::ActionStateId()->type(CurrentState());
	return type == ACTIONTYPE::Wait || type == ACTIONTYPE::Move;
}

bool Player::IsRiding() const { return _ride->IsRiding(); }

bool Player::CanEnterButtonEvent() const {
	if (Events().EventIsRunning() || Events().HasNextEvent() || !IsInitialized()) return false;
	// The state is looked up last, when the check above has made sure that the player is
	// initialised.
	return !PlayerManager::Instance()->IsBathing() && !PartMapManager::Instance()->IsRunning() && IsWaitingOrMoving();
}

void Player::PlayLowHPIcon() { UIIngame::Instance()->HpBar().ShowHeartBalloon(); }

// What happens around the player.

void Player::OnEventEnd() {
	// The settings are restored before the notice goes out, so its subscribers find the player as
	// it will be after the event. A rider's interpolation is left alone.
	EnableLookAt = true;
	if (!IsRiding()) SetInterpolate(true);
	OnEventEndCallback();
}

void Player::OnFinishedFastTravel() { HandItemCtrl().OnFinishedFastTravel(); }

// Forgets an item of which none is left, wherever it is selected. The checks aren't exclusive:
// herbicide that is also in the hand passes through both its own branch and the one for the hand.
void Player::OnItemHaveNumBZero(ITEMPARAM::Defs item) {
	if (item == SelectedSeed) SelectedSeed = ITEMPARAM::None;
	if (item == SelectedFertilizer) SelectedFertilizer = ITEMPARAM::None;
	if (item == ITEMPARAM::Herbicide) {
		SelectedHerbicide = false;
		HandItemCtrl().OnEndKeepItem();
	}
	if (item != HandItem) return;
	// Cleared before the two calls below, so that both find the hand already empty.
	HandItem = ITEMPARAM::None;
	DetachItem(false);
	HandItemCtrl().OnPressButton();
}

bool Player::IsHuggingChild() const { return GameInfo::Instance()->ChildInfo().Hugged; }

Task<> Player::OnDayFinished() {
	// The player can disappear during a wait, for instance when it is created anew, so being gone
	// ends the wait as well.
	const auto actionEnds = [this] { return IsGone() || IsActionEnd(); };
	const ACTIONSTATEID::Defs state = CurrentState();
	if (IsCarrying()) {
		// A child isn't put on the floor like an item; the hug ends through its own state, and the
		// task waits for that.
		if (IsHuggingChild()) {
			_stateMachine->BlendActionMachine()->CancelAction();
			ChangeState(ACTIONSTATEID::HugEd);
			co_await Until(actionEnds);
		} else {
			co_await PutHandItemToFloor(false);
		}
	} else if (state == ACTIONSTATEID::StrokeAnimal || state == ACTIONSTATEID::Brushing ||
			   state == ACTIONSTATEID::GiveItem) {
		// These actions are left to finish instead of being cut short.
		co_await Until(actionEnds);
	} else if (HandItemCtrl().IsKeeping()) {
		HandItemCtrl().OnEndKeepItem();
	}
	// Checked again after the waits above, because a player who is gone must not be touched.
	// Dismounting comes last, with the hands already empty.
	if (!IsGone() && IsRiding()) _ride->UnRideEnd();
}

Task<> Player::OnGrazeEnd() {
	// A hugged child stays in the player's arms, unlike at the end of the day.
	if (IsCarrying() && !IsHuggingChild()) co_await PutHandItemToFloor(false);
}

// What animation clips call.

void Player::LeftFootStepSE(const AnimationEvent& evt) { _parts->footStep.LeftFootStepSE(evt); }
void Player::RightFootStepSE(const AnimationEvent& evt) { _parts->footStep.RightFootStepSE(evt); }
void Player::ScriptEvent(const std::string& eventName) { Events().CallEvent(eventName); }

// For developers.

void Player::OnDisplayInfo() { _stateMachine->OnDisplayInfo(); }

void Player::SetupDebugParamImpl(DebugCharacterParam& param) {
	CharacterBase::SetupDebugParamImpl(param);
	HpCostCtrl().SetupDebugParam(param);
}

void Player::ApplyDebugParamImpl(DebugCharacterParam& param) {
	CharacterBase::ApplyDebugParamImpl(param);
	HpCostCtrl().ApplyDebugParam(param);
}

}

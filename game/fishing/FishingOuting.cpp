/*
 * Runs an outing as a state machine. SetUp takes over the input, the HUD and the end of the day;
 * ExternalUpdate then checks each frame for the day's end, reads the input and advances the state.
 * ChangeState does what a state needs on entry, while UpdateState and the input handlers decide
 * when to leave it. After a catch, a miss or a cancelled cast, TryBackSelect returns to the baits
 * or ends the outing. The end goes through OnBreakDown, whose Release gives back what SetUp took.
 */
#include "game/fishing/FishingController.h"

#include "engine/input/InputActions.h"
#include "engine/input/InputSystem.h"
#include "engine/picture/Particles.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/event/talk/TextBox.h"
#include "game/fishing/FishingData.h"
#include "game/fishing/UIFishingLongTap.h"
#include "game/fishing/UIRodGauge.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerCharaIgnoreController.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/ScreenPlacement.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"
#include "masterdata/BaitParam.h"
#include "masterdata/EffectFile.h"
#include "masterdata/EventList.h"
#include "masterdata/SoundFile.h"
#include "masterdata/TipsDialogParam.h"
#include "masterdata/UIAssetPath.h"

// An outing from its start to its end: its states, the choice of bait, aiming and casting.
namespace fishing {

namespace {

using ActionSetId = InputSystemManager::ActionSetId;

constexpr float BOBBER_CURSOR_SPEED = 7; // metres a second at full stick
constexpr auto TIPS_ID = TIPSDIALOGPARAM::Tips_Home_023, PAD_TIPS_ID = TIPSDIALOGPARAM::Tips_Controller_Home_023;

UIIngame& Hud() { return *UIIngame::Instance(); }
InputSystemManager& Input() { return *InputSystemManager::Instance(); }
// Both tips share the flag of the first, so having seen either one keeps both from opening again.
int32_t TipFlag() { return TableAccessor::TipsDialogParam()->Item(TIPS_ID).showFlag; }

}

const BAITPARAM& FishingController::BaitParam() const {
	// Two steps: the bait's item row holds the id of its bait row.
	return TableAccessor::BaitParam()->Item(TableAccessor::ItemParam()->Item(_selectedBait).param);
}

// Start and end

void FishingController::SetUp() {
	_isFishing = true;
	// The outing must end by itself first; UpdateFinishToday watches for that, and Release lifts
	// the block.
	EnvironmentManager::Instance()->IsBlockingDayFinish = true;
	_player = PlayerManager::Instance()->Player();
	_player->IgnoreCtrl().StartIgnoreChara();
	_player->TurnToNoAnim(Host().Position());
	_camera.SetUp(_data->Param(), Host().Position(), _fishMoveRadius, &_player->Host());
	_payHpCost = false;
	_isDayOver = false;
	_rodToolId = GameInfo::Instance()->ItemInfo().GetToolParamId(ITEMCATEGORY::FishingRod);

	Input().SwitchCurrentActionMap(ActionSetId::Event);
	const Ref<InputActionMap> actions = Input().GetActionMap(ActionSetId::Event);
	_selectAction = actions->Find("Select");
	_confirmAction = actions->Find("Confirm");
	_cancelAction = actions->Find("Cancel");
	ListenToTouches(true);

	ShowPlayerControls(false);
	UIWorldSpaceInfoContainer& widgets = Hud().WorldSpaceInfoContainer();
	_tapEff = widgets.SetUp<ui::UIFishingLongTap>(UIASSETPATH::ui_ef_longtap_warning);
	FishCursor = widgets.SetUp(UIASSETPATH::FishArea);
	FishCursor->SetActive(false);
}

// True when the outing has ended: the player is too tired for another fight, the day is over, or no fish is left.
bool FishingController::CheckFinish() {
	const PLAYERHPCOST::Defs cost = TableAccessor::ToolParam()->Item(_rodToolId).hp_cost;
	chara::HpCostController& stamina = _player->HpCostCtrl();
	// Paid here rather than at the fight's end, and once per fight. The test below then looks at
	// the stamina that remains, so it asks about the next fight.
	if (std::exchange(_payHpCost, false)) stamina.ApplyHpCost(cost, true);
	const bool isTired = !stamina.CanApplyHpCost(cost);
	if (isTired) _player->PlayLowHPIcon();
	if (!isTired && !_isDayOver && !_data->FishIds.empty()) return false;
	FinishFinshing();
	return true;
}

void FishingController::CancelFishing() {
	if (_isFishing) FinishFinshing();
}

// The event keeps the player still until the rod is put away.
void FishingController::FinishFinshing() {
	// Clears _isFishing, so a later CancelFishing doesn't queue the ending event again.
	OnBreakDown();
	if (_player) _player->CancelAction();
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::EndFishing, &Host());
}

void FishingController::OnBreakDown() {
	if (!_isFishing) return;
	// A catch that is still in the player's hands goes into the bag, even when the outing breaks
	// off.
	GetFish();
	ShowOtherFish(true);
	_camera.Leave();
	if (_player) _player->IgnoreCtrl().EndIgnoreChara();
	Release();
}

// Gives back the clock, the day's end, the HUD and the input.
void FishingController::Release() {
	_isFishing = false;
	_updateLock = false;
	// Set directly, because ChangeState refuses once _isFishing is false. Wait also makes the rest
	// of a frame that ended the outing do nothing in UserInput and UpdateState.
	_state = FishingState::Wait;
	_hitFish = nullptr;
	_touchIdx = NO_FINGER;
	EnvironmentManager::Instance()->IsBlockingDayFinish = false;
	StopBobberLoop();
	if (_tapEff) _tapEff->Host().Destroy();
	if (FishCursor) FishCursor->Destroy();
	// What follows needs both; without them only the steps above are done.
	if (!UIIngame::ExistsInstance() || !InputSystemManager::ExistsInstance()) return;

	ListenToTouches(false);
	Hud().SelectBar().Hide(true);
	Hud().RodGauge().Hide();
	Hud().CommonButton().RemoveButton();
	// Comes before the controls are shown, because it turns the virtual pad off when it restarts
	// the clock.
	CloseTextBox();
	ShowPlayerControls(true);
	Input().SwitchCurrentActionMap(ActionSetId::Player);
}

void FishingController::ShowPlayerControls(bool areShown) {
	Hud().SetActiveFieldUIBtns(areShown, UIUtil::Player);
	Hud().VirtualPad().SetActive(areShown, UIUtil::Player);
}

void FishingController::OnTournamentAnnounce() {
	if (_state == FishingState::SelectBait) {
		Hud().SelectBar().Hide(false);
		Input().SwitchCurrentActionMap(ActionSetId::Player);
	}
	if (_state == FishingState::Fighting) Hud().RodGauge().Hide();
	Hud().VirtualPad().SetActive(true, UIUtil::Player);
	// OnEndedTouch doesn't look at _updateLock, so a finger still remembered here would cast when
	// it lifts during the announcement.
	_touchIdx = NO_FINGER;
	_updateLock = true;
}

void FishingController::OnTournamentAnnounceEnd() {
	// Without an announcement before it, or after Release has cleared the lock, this does nothing.
	if (!std::exchange(_updateLock, false)) return;
	if (_state == FishingState::SelectBait) {
		Input().SwitchCurrentActionMap(ActionSetId::Event);
		OpenBaits();
	}
	if (_state == FishingState::Fighting) Hud().RodGauge().ReShow();
	Hud().VirtualPad().SetActive(false, UIUtil::Player);
}

// The states

void FishingController::ChangeState(FishingState state) {
	// Late calls, such as the closing of the tip, can't revive an outing that has ended.
	if (!_isFishing) return;
	// Set before the entry step, since that step may change the state again: TryBackSelect goes
	// straight on to SelectBait or, through Release, to Wait.
	_state = state;
	// clang-format off
	switch (state) {
	case FishingState::Ready:         return _camera.Enter();
	case FishingState::Tips:          return OpenTip();
	case FishingState::SelectBait:    return OpenBaits();
	case FishingState::SelectPos:     return StartAiming();
	case FishingState::BaitAnim:      return Cast();
	case FishingState::WaitHit:       return StartWaiting();
	case FishingState::Hit:           return Bite();
	case FishingState::CancelCasting: return PullLineIn();
	case FishingState::MissHit:       return Miss();
	case FishingState::Fighting:      return StartFight();
	case FishingState::Success:       return Land();
	case FishingState::SuccessLp:     return ShowCatch();
	case FishingState::SuccessOut:    return _camera.LeaveCatch();
	case FishingState::Failure:       LoseFish(); return Miss();
	case FishingState::TryBackSelect: return TryBackSelect();
	default:                          return;
	}
	// clang-format on
}

void FishingController::ExternalUpdate(float dt) {
	if (!_isFishing) return;
	InputSystem::UsePresses(); // an Escape that comes before the baits doesn't ask whether to leave the game
	if (_updateLock) return;
	UpdateFinishToday();
	UserInput(dt);
	UpdateState(dt);
}

// A cast or a fight that is under way when the day ends is played to its end.
void FishingController::UpdateFinishToday() {
	// Once set it stays set, so a fight that runs past the day's end still leads CheckFinish to
	// end the outing.
	_isDayOver |= EnvironmentManager::Instance()->CanFinishToday();
	if (!_isDayOver) return;
	if (_state == FishingState::WaitHit) {
		// The line is pulled in first; CheckFinish then sees _isDayOver and ends the outing.
		ChangeState(FishingState::CancelCasting);
	} else if (_state == FishingState::SelectPos || _state == FishingState::SelectBait) {
		FinishFinshing();
	}
}

void FishingController::UpdateState(float dt) {
	switch (_state) {
	case FishingState::Ready:
		return ChangeState(GameInfo::Instance()->GetEventFlag(TipFlag()) ? FishingState::SelectBait
																		 : FishingState::TipsWait);
	case FishingState::TipsWait:
		if (!_camera.IsAnimating()) ChangeState(FishingState::Tips);
		return;
	case FishingState::SelectBait:
		if (Hud().SelectBar().Selected()) TakeBait();
		return;
	case FishingState::CancelCasting:
	case FishingState::SuccessOut:
		if (_canBackSelectBait) ChangeState(FishingState::TryBackSelect);
		return;
	case FishingState::MissHit:
	case FishingState::Failure:
		// Waits for both the flag and the end of the message, whichever comes last.
		if (!_canBackSelectBait || !TextEnd()) return;
		CloseTextBox();
		return ChangeState(FishingState::TryBackSelect);
	case FishingState::Fighting:
		return UpdateFighting(dt);
	case FishingState::SuccessLp:
		if (!TextEnd()) return;
		CloseTextBox();
		return ChangeState(FishingState::SuccessOut);
	default:
		return;
	}
}

void FishingController::OpenTip() {
	// Marked as seen on opening, not on closing.
	GameInfo::Instance()->SetEventFlag(TipFlag(), 1);
	UIManager::Instance()->OpenTipsDialog(UIUtil::IsOnGamepad() ? PAD_TIPS_ID : TIPS_ID,
										  [spot = Ref(this)](DialogButton) {
											  // The dialog can outlast the spot, so the game is
											  // unpaused in either case and the spot is tested
											  // before use.
											  UIManager::Instance()->UIPauseUtil()->UnPause();
											  if (spot) spot->ChangeState(FishingState::SelectBait);
										  });
	UIManager::Instance()->UIPauseUtil()->Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
}

void FishingController::OpenBaits() {
	_camera.BackToFree();
	Hud().SelectBar().Setup(ITEMCATEGORY::Bait, {._id = ITEMPARAM::Bait_00}, ITEMPARAM::None, false);
}

void FishingController::TakeBait() {
	const ITEMPARAM::Defs bait = Hud().SelectBar().SelectItem();
	// Leaving the bar without a bait ends the outing.
	if (bait == ITEMPARAM::None) return FinishFinshing();
	_selectedBait = bait;
	// The press that chose the bait must not cast as well. Aim ignores presses until it has seen a
	// frame without one.
	_onceNeutralConfirm = false;
	ChangeState(FishingState::SelectPos);
}

void FishingController::StartAiming() {
	Hud().CommonButton().SetUp({this, &FishingController::OnBackButton}, UIIngameCommonButton::Icon::Back);
	FishCursor->SetActive(true);
	_touchIdx = NO_FINGER;
	UpdateSelectPos(Host().Position());
}

void FishingController::StopAiming() {
	Hud().CommonButton().RemoveButton();
	FishCursor->SetActive(false);
}

void FishingController::Cast() {
	StopAiming();
	// Both places keep their ground position and take the water's height, so a cursor at (3, 9, 5)
	// over water at 2 gives (3, 2, 5).
	const Vector3 surface = Vector3::Up * Host().Position().y;
	_baitPos = _cursorPos.Flat() + surface;
	_playerPos = _player->Position().Flat() + surface;
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_050, _player->Position());
}

void FishingController::OnThrow() {
	if (_isFishing) _camera.FollowCast(_baitPos);
}

void FishingController::SetWaitHit() {
	if (Bobber) Bobber->SetPosition(_baitPos);
	ChangeState(FishingState::WaitHit);
}

void FishingController::StartWaiting() {
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGFLOAT_01, _baitPos);
	_bobberLoopEffect = EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGFLOAT_02, _baitPos);
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_051, _baitPos);
}

void FishingController::StopBobberLoop() {
	// Emptied as it is read, so Bite, PullLineIn and Release can each call this without stopping
	// the ripples twice.
	if (const Ref<ParticleSystem> ripples = std::exchange(_bobberLoopEffect, nullptr)) ripples->Stop();
}

void FishingController::PullLineIn() {
	_camera.ShowSpot();
	// Must be false on entry, or UpdateState could leave the new state at once on a value left
	// from before.
	_canBackSelectBait = false;
	EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_FISHINGFLOAT_03, Bobber ? Bobber->Position() : _baitPos);
	StopBobberLoop();
}

void FishingController::TryBackSelect() {
	if (!CheckFinish()) ChangeState(FishingState::SelectBait);
}

// Messages. The clock stands still while one is shown.

void FishingController::ShowTextBox(Id<MsgId> message) {
	_isClockStopped = true;
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::Event, false);
	Hud().TextBox().OpenTextBox(false, false, true);
	Hud().HideFieldUI(false, false, true, true, false);
	Hud().TextBox().AddMsgInfo(message);
}

void FishingController::CloseTextBox() {
	// Land and ShowTextBox set the flag. Without it there is nothing to undo, so Release can call
	// this whether or not a message is open.
	if (!std::exchange(_isClockStopped, false)) return;
	EnvironmentManager::Instance()->SetActiveTimeElapsed(TimeLockId::Event, true);
	Hud().ShowFieldUI();
	// Hidden again after ShowFieldUI, since the outing goes on; Release shows it when that is
	// over.
	Hud().VirtualPad().SetActive(false, UIUtil::Player);
	Hud().TextBox().CloseTextBox(true);
}

bool FishingController::TextEnd() const { return Hud().TextBox().IsTalkEnd(); }

// Input

void FishingController::ListenToTouches(bool listens) {
	InputTouch& touch = Input().PlayerTouch();
	const InputTouch::Callback::Listener started{this, &FishingController::OnStartedTouch};
	const InputTouch::Callback::Listener ended{this, &FishingController::OnEndedTouch};
	// Removed first in either case, so listening twice doesn't deliver a touch twice.
	touch.Started().Unsubscribe(started);
	touch.Ended().Unsubscribe(ended);
	if (!listens) return;
	touch.Started().Subscribe(started);
	touch.Ended().Subscribe(ended);
}

void FishingController::UserInput(float dt) {
	const bool confirms = _confirmAction->WasPressedThisFrame();
	if (_state == FishingState::SelectPos) {
		Aim(dt);
	} else if (_state == FishingState::WaitHit && confirms) {
		ChangeState(FishingState::CancelCasting);
	} else if (_state == FishingState::Hit && confirms) {
		ChangeState(FishingState::Fighting);
		// The striking press doesn't count as holding; the button has to be let go first, which
		// the next branch notes.
		_onceNeutralConfirm = false;
	} else if (_state == FishingState::Fighting && !_confirmAction->IsInProgress()) {
		_onceNeutralConfirm = true;
	}
}

void FishingController::Aim(float dt) {
	// A finger overrides stick and button. While it points at no water, the cursor stays where it
	// was.
	if (_touchIdx != NO_FINGER) return UpdateSelectPos(CalcWorldTouchPos().value_or(_cursorPos));
	if (_confirmAction->WasPressedThisFrame()) {
		if (_onceNeutralConfirm) ChangeState(FishingState::BaitAnim);
		return;
	}
	if (_cancelAction->WasPressedThisFrame()) return OnBackButton();

	_onceNeutralConfirm = true;
	const SceneObject& view = CameraManager::Instance()->MainCameraTransform();
	const Vector2 stick = _selectAction->Value();
	// The camera's axes are laid flat, so that pushing the stick up moves the cursor away from the
	// viewer and not into the ground.
	const Vector3 way = view.Forward().Flat().Normalized() * stick.y + view.Right().Flat().Normalized() * stick.x;
	// At half stick, 0.1 seconds move the cursor 0.5 * 7 * 0.1 = 0.35 metres.
	UpdateSelectPos(_cursorPos + way * (BOBBER_CURSOR_SPEED * dt));
}

void FishingController::UpdateSelectPos(Vector3 pos) {
	// A point outside the circle moves to its edge: 8 metres out with a radius of 5 becomes 5
	// metres in the same direction.
	_cursorPos = Host().Position() + ClampLength(pos - Host().Position(), _bobberEnableRadius);
	ScreenPlacement::PlaceOver(*FishCursor, _cursorPos);
}

// Where the finger points on the water; none while it points at the sky.
std::optional<Vector3> FishingController::CalcWorldTouchPos() const {
	Vector2 finger;
	if (!Input().PlayerTouch().GetPosition(_touchIdx, finger)) return std::nullopt;
	const Ray ray = CameraManager::Instance()->MainCamera()->ScreenRay(finger);
	float distance = 0;
	if (!Plane::Through(Host().Position(), Vector3::Up).Raycast(ray, distance)) return std::nullopt;
	return ray.At(distance);
}

// The touch that strikes doesn't hold: the fight begins with the line loose.
void FishingController::OnStartedTouch(InputTouch& touch) {
	if (_updateLock || touch.TapStartTouchTargettUI()) return;
	if (_state == FishingState::SelectPos || _state == FishingState::Fighting) {
		// The first finger keeps its role until it lifts, so a second one doesn't take over.
		if (_touchIdx == NO_FINGER || !touch.IsInProgressTouch(_touchIdx)) _touchIdx = touch.GetCurrentIndex();
	} else if (_state == FishingState::WaitHit) {
		ChangeState(FishingState::CancelCasting);
	} else if (_state == FishingState::Hit) {
		ChangeState(FishingState::Fighting);
	}
}

// The notice doesn't say which finger has lifted.
void FishingController::OnEndedTouch(InputTouch& touch) {
	if (_touchIdx == NO_FINGER || touch.IsInProgressTouch(_touchIdx)) return;
	if (_state == FishingState::SelectPos) {
		// Read once more before the cast, and before _touchIdx is cleared, because
		// CalcWorldTouchPos looks up that finger.
		UpdateSelectPos(CalcWorldTouchPos().value_or(_cursorPos));
		ChangeState(FishingState::BaitAnim);
	}
	_touchIdx = NO_FINGER;
}

void FishingController::OnBackButton() {
	if (_updateLock || _state != FishingState::SelectPos) return;
	// ChangeState has no step for leaving a state, so the cursor and the button are put away here.
	StopAiming();
	ChangeState(FishingState::SelectBait);
}

}

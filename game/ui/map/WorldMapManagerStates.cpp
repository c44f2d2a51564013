/*
 * Takes the map between small map, menu page, story map and travel questions, and hands the
 * gamepad's input to the state in charge. StartInAnim or StartOutAnim sets the direction before
 * the slide state begins, and at the slide's end that state picks the next one. Input passes
 * through the state machine to the current state, which turns it into calls on the manager. The
 * states share the menu's permissions to close and to take input: one withdraws them, another
 * gives them back.
 */
#include "game/ui/map/WorldMapManagerStates.h"

#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MsgId.h"

namespace {

constexpr auto TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_005;

MainMenuManager& Menu() { return *MainMenuManager::Instance(); }
// Both forms of the tip, for gamepad and for touch, use this one's flag, so seeing either counts
// for both.
int32_t ShowTipsFlag() { return TableAccessor::TipsDialogParam()->showFlag(TIPS_PARAM); }
// Turns a value per sixtieth of a second into one for this frame: a frame of 1/30 s gives 2, so
// speed doesn't depend on the frame rate.
float SixtiethsOfFrame() { return Time::UnscaledDelta() * 60; }

}

// The gamepad

WorldMapManagerInputActionExecuter::WorldMapManagerInputActionExecuter(WorldMapManagerStateMachine& machine)
	: _machine(machine), _crossInputAction(UIUtil::GetAction(UIUtil::Actions_Navigation)),
	  _scaleAction(UIUtil::GetAction(UIUtil::Actions_RightStrick)), _scaleEnlargeAction(UIUtil::GetAction("RTrigger")),
	  _scaleReduceAction(UIUtil::GetAction("LTrigger")), _lStickButtonAction(UIUtil::GetAction("LeftStickPress")) {}

void WorldMapManagerInputActionExecuter::StickInputUpdate() {
	// Stored even when zero, since WorldMapManager::OnTargetIconChange reads it to tell whether
	// the stick is at rest.
	InputVec = _crossInputAction->Value();
	if (InputVec != Vector2::Zero) _machine.SetCrossInput(InputVec * SixtiethsOfFrame());
}

// A button may change the state, and the next one goes to the new state.
void WorldMapManagerInputActionExecuter::ButtonUpdate() {
	// Sent even at zero and ahead of the returns below, because the cursor state counts down the
	// end of a zoom in this call.
	if (_machine.Current()) _machine.Current()->SetRightStickInput(_scaleAction->Value());
	if (_scaleEnlargeAction->IsPressed() || _scaleReduceAction->IsPressed()) return;
	if (_lStickButtonAction->WasPressedThisFrame()) return;
	if (UIUtil::IsPressedXAction() && _machine.Current()) _machine.Current()->OnPressX();
	if (UIUtil::IsPressedYAction() && _machine.Current()) _machine.Current()->OnPressY();
	if (UIUtil::IsPressedCancelAction() && _machine.Current()) _machine.Current()->OnPressB();
	if (UIUtil::IsPressedSubmitAction() && _machine.Current()) _machine.Current()->OnPressA();
}

// The small map

void WorldMapManagerMinimapState::Prepare(Machine& owner) {
	auto& slide = _manager.StateMachine().Get<WorldMapManagerTabAnimState>();
	slide.SetNeedsResetPos(true);
	slide.SetEventFlag(false);
	owner.ResetStack();
	_manager.SaveCurrentScaleLevel();
	_manager.ShowAsMiniMap();
}

// The slide

WorldMapManagerTabAnimState::WorldMapManagerTabAnimState(WorldMapManager& manager, SceneObject& page,
														 Ref<CanvasGroup> fade, Ref<CanvasGroup> entity)
	: WorldMapManagerStateBase(INDEX, manager) {
	_inOutAnim.Initialize(page, fade, entity);
}

void WorldMapManagerTabAnimState::StartInAnim(int sign) {
	_inOutAnim.StartInAnim(sign);
	_isInAnim = true;
}

void WorldMapManagerTabAnimState::StartOutAnim(int sign) {
	_inOutAnim.StartOutAnim(sign);
	_isInAnim = false;
}

void WorldMapManagerTabAnimState::Prepare(Machine&) {
	_manager.SetLockInAnim(true);
	if (!_isInAnim) return;
	// The exchange uses up the request, so only the first slide in after the small map resets the
	// position.
	_manager.ShowAsPage(std::exchange(_needResetPos, false));
	_manager.PlayTodoIconOut(); // They come in once the page has.
	if (!_isEvent) return;
	_manager.SetScaleLevel(MapScaleLevel::World);
	_manager.SetMapPosition(Vector2::Zero);
}

void WorldMapManagerTabAnimState::Update(Machine&) {
	_inOutAnim.OnUpdate();
	if (!_inOutAnim.IsAnimationFinished()) return;
	_manager.GotoState(!_isInAnim ? State::Idling : _isEvent ? State::EventMap : State::WorldMapCursor);
}

// The page in hand

void WorldMapManagerCursorState::Prepare(Machine&) {
	_manager.SetLockInAnim(false);
	_manager.PlayTodoIconIn();
	_manager.ShowCursorGuide();
	_busyFlag = !GameInfo::Instance()->GetEventFlag(ShowTipsFlag());
	if (!_busyFlag) return Menu().SetCanMenuInputs(true);
	_manager.SetActiveTouch(false);
	UIManager::Instance()->OpenTipsDialog(UIUtil::IsOnGamepad() ? TIPSDIALOGPARAM::Tips_Controller_Com_005 : TIPS_PARAM,
										  {this, &WorldMapManagerCursorState::OnCloseTips});
}

void WorldMapManagerCursorState::OnCloseTips(DialogButton) {
	// Recorded before the state is checked, so the tip counts as seen even if the map has moved on
	// meanwhile.
	GameInfo::Instance()->SetEventFlag(ShowTipsFlag(), true);
	_busyFlag = false;
	if (_manager.CurrentState() != INDEX) return; // The menu was closed below the tip.
	_manager.SetActiveTouch(true);
	_manager.ShowCursorGuide();
	Menu().SetCanMenuInputs(true);
}

// Repeated each frame because the story and travel states withdraw this permission and don't
// restore it when they end.
void WorldMapManagerCursorState::Update(Machine&) { Menu().SetCanMenuClose(true); }

void WorldMapManagerCursorState::SetRightStickInput(Vector2 inputVec) {
	constexpr float DEAD_ZONE = 0.3f, LINGERS = 0.2f; // a share of the stick's way, and seconds
	const bool isPushed = std::abs(inputVec.y) > DEAD_ZONE;
	if (!isPushed && _pinchEndCount <= 0) return;
	// A push refills the count. After it, frames of 0.08 s leave 0.12, 0.04 and -0.04, and the
	// third ends the zoom; the test above then ignores the stick until the next push.
	_pinchEndCount = isPushed ? LINGERS : _pinchEndCount - Time::UnscaledDelta();
	_manager.OnPinch(inputVec * SixtiethsOfFrame(), _pinchEndCount <= 0);
}

// The story's map

void WorldMapManagerEventMapState::Prepare(Machine&) {
	Menu().SetCanMenuClose(false);
	RunTask([this]() -> Task<> {
		co_await _manager.PlayOpenMapCoverAnim();
		Menu().NoticeEndOpenCoverAnim();
	}).Forget();
}

// Questions of travel

void WorldMapManagerFtDialogState::Prepare(Machine& owner) {
	Menu().SetCanMenuClose(false);
	_manager.ChangeOperateGuide(OPERATEGUIDEGROUP::Default, true);
	// SetTargetIcon must come before each entry, since Finish clears the icon. Without one the
	// state goes straight back.
	if (!_targetIcon) return owner.BackPreState();
	Msg::MessageManager::Instance()->SetArgMessage(_targetIcon->GetMsgId(), 0);
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::WorldMap_FastTravel,
											{this, &WorldMapManagerFtDialogState::OnDialog});
}

void WorldMapManagerFtDialogState::OnDialog(DialogButton button) {
	if (!_targetIcon) return;
	if (button != DialogButton::Yes) return _manager.StateMachine().BackPreState();
	_targetIcon->OnSubmit(true);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
}

void WorldMapManagerFtDialogState::Finish(Machine&) {
	// Cleared before the dialog is hidden, so OnDialog does nothing should hiding it report an
	// answer.
	_targetIcon = nullptr;
	UIManager::Instance()->HideCommonDialog();
}

void WorldMapManagerFtRestrictState::Prepare(Machine& owner) {
	Menu().SetCanMenuClose(false);
	_manager.ChangeOperateGuide(OPERATEGUIDEGROUP::Default, true);
	// However the dialog closes, it leads back. The callback holds the machine by reference, so
	// the machine must outlive the dialog.
	UIManager::Instance()->OpenCommonDialog({.text = UIUtil::Message(MsgId::MAP_NO_TRAVEL),
											 .type = DialogType::OK,
											 .defaultButton = DialogButton::OK,
											 .closed = [&owner](DialogButton) { owner.BackPreState(); },
											 .enableCancel = false});
}

void WorldMapManagerFtRestrictState::Finish(Machine&) { UIManager::Instance()->HideCommonDialog(); }

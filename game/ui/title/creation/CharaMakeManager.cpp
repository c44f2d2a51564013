/*
 * Runs character creation as a state machine and draws its two figures. ChangeState enters a step
 * and opens its page or dialog; OnUpdate then drives that step each frame until it ends, and
 * OnPageFinished or NameDialogClosed picks the next one. Pages write to the shared profile, from
 * which the figures take their looks. Initialize must come before Open, and the screen idles in
 * Finished between visits. The dresser takes a short path through the same states: model, looks,
 * end.
 */
#include "game/ui/title/creation/CharaMakeManager.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/lighting/EnvironmentPauseLighting.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/creation/CharaMakeAppearance.h"
#include "game/ui/title/creation/CharaMakeBirthday.h"
#include "game/ui/title/creation/CharaMakeCheckPlayer.h"
#include "game/ui/title/creation/CharaMakeGender.h"
#include "game/ui/title/creation/CharaMakePage.h"
#include "game/ui/title/creation/CharaMakePreview.h"
#include "game/ui/title/creation/TitleGamepadOption.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideUI.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/UIAssetPath.h"

#include <cmath>

void CharaMakeManager::View::Publish(Publisher& view) {
	view.Required("camera", &View::camera);
	view.Optional("turn", &View::turn);
}

COMPONENT(CharaMakeManager)
void CharaMakeManager::Publish(Publisher& screen) {
	screen.Required("tweens", &CharaMakeManager::_BTweenGroup);
	screen.Required("background", &CharaMakeManager::_BG);
	screen.Required("header", &CharaMakeManager::_headerText);
	screen.Required("headerIcon", &CharaMakeManager::_headerIcon);
	screen.Required("closeButton", &CharaMakeManager::_closeButton);
	screen.Required("gamepad", &CharaMakeManager::_gamepadOption);
	screen.Required("gender", &CharaMakeManager::_gender);
	screen.Required("appearance", &CharaMakeManager::_appearance);
	screen.Required("birthday", &CharaMakeManager::_birthday);
	screen.Required("nameDialog", &CharaMakeManager::_inputFieldDialog);
	screen.Required("check", &CharaMakeManager::_checkPlayer);
	screen.Required("previews", &CharaMakeManager::_previews);
	screen.Required("views", &CharaMakeManager::_views);
}

static PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }

static void ShowGuide(OPERATEGUIDEGROUP::Defs guide) {
	MainMenuManager::Instance()->ChangeOperateGuide(guide, OperateGuideUI::BaseType::Normal,
													OperateGuideUI::CanvasOverride::OtherMenu);
}

bool CharaMakeManager::IsFemale() { return Profile().CharaType == CHARACTERPARAM::Player_Female; }

void CharaMakeManager::SetStudioLight(bool on) {
	const auto lighting = env::EnvironmentPauseLighting::Instance();
	// Without a lighting object there is nothing to switch, and the call does nothing.
	if (lighting) {
		if (on)
			lighting->SetPauseLighting(env::EnvironmentPauseLighting::Type::ModelView);
		else
			lighting->ResetPauseLighting();
	}
}

bool CharaMakeManager::AsksForGamepad() const {
	// Asked afresh at each use, so a gamepad plugged in or removed during creation changes which
	// step lies before the choice of gender.
	return IsTitle() && InputSystemManager::Instance()->HasConnectedGamePad();
}

// Opening and closing

void CharaMakeManager::Initialize(Type type) {
	// Must come first, because IsTitle decides much of what follows.
	_type = type;
	_closeButton->Init();
	_gamepadOption->Initialize(_closeButton);
	_gender->Initialize(_closeButton);
	_appearance->Initialize(!IsTitle(), _closeButton);
	_birthday->Initialize(_closeButton);
	_checkPlayer->Initialize(_closeButton);
	// The dialog is driven from UpdateNameDialog, so it must not update itself as well.
	_inputFieldDialog->LockSelfUpdate = true;
	_inputFieldDialog->Host().SetActive(false);
	_headerIcon->SetSprite(UIManager::Instance()->GetSprite(IsTitle() ? UIASSETPATH::icon_character_making_001_00
																	  : UIASSETPATH::icon_dressup_001_00));
	_BG->SetActive(IsTitle());
	_BTweenGroup->Host().SetActive(false);
	_state = State::Finished;
	// The dresser works on an existing profile, which a reset would overwrite. The title starts
	// from defaults and builds its figures now, ahead of the first opening.
	if (!IsTitle()) return;
	ResetCharaMake();
	CreateModelView();
}

void CharaMakeManager::ResetCharaMake() {
	Profile().CharaType = CHARACTERPARAM::Player_Male;
	Profile().BirthMonth = 0;
	Profile().BirthDay = 1;
	// Both stored looks go back to default, and the male one is written out to match the CharaType
	// set above.
	_looks = {};
	_looks[0].ToProfile();
}

void CharaMakeManager::Open() {
	_isCanceled = false;
	SetHeaderText(IsTitle() ? MsgId::CHARAMAKE_LOOKS : MsgId::CHARAMAKE_HAIR);
	for (const auto& preview : _previews) preview->SetShown(false);
	_BTweenGroup->Host().SetActive(true);
	ChangeState(State::Starting);
}

void CharaMakeManager::Close() {
	for (const auto& preview : _previews) {
		if (IsTitle())
			preview->SetShown(false);
		else
			preview->ReleaseView();
	}
	// A creation broken off leaves its choices in the profile and on the figures. Both are put
	// back here, because the title does not build models again when it opens.
	if (IsTitle() && _isCanceled) {
		ResetCharaMake();
		RecreateModel();
	}
	CharaMakeManager::SetStudioLight(false);
	_BTweenGroup->Host().SetActive(false);
	MainMenuManager::Instance()->CloseOperateGuide();
}

void CharaMakeManager::SetHeaderText(Id<MsgId> msgId) { _headerText->SetText(UIUtil::Message(msgId)); }

// The steps

void CharaMakeManager::ChangeState(State state) {
	_state = state;
	// Each step begins with the figures turning to their set angle, even if the player turned them
	// in the step before.
	_isAppearanceDefaultRot = true;
	// Drops the action of the step being left. This must happen before the new step opens, since
	// the name dialog sets its own action during that call.
	_closeButton->ResetClickAction();
	switch (state) {
	case State::Starting:
		return _BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	case State::GamepadOption:
		for (const auto& preview : _previews) preview->SetShown(false);
		SetHeaderText(MsgId::MENU_CONTROLS);
		ShowGuide(OPERATEGUIDEGROUP::Default);
		return _gamepadOption->Open();
	case State::CreateModel:
		// The title's figures have been under way since Initialize; the dresser's view is released
		// at each Close and has to be built again.
		if (!IsTitle()) CreateModelView();
		return SetStudioLight(true);
	case State::Gender:
		return OpenGender();
	case State::Appearance:
		for (const auto& preview : _previews) preview->SetShown(preview == &Chosen());
		if (IsTitle()) SetHeaderText(MsgId::CHARAMAKE_LOOKS);
		ShowGuide(OPERATEGUIDEGROUP::Default_Model);
		return _appearance->Open();
	case State::Birthday:
		SetHeaderText(MsgId::CHARAMAKE_BIRTHDAY);
		return _birthday->Open();
	case State::PlayerName:
		return OpenNameDialog();
	case State::Check:
		SetHeaderText(MsgId::CHARAMAKE_CHECK);
		ShowGuide(OPERATEGUIDEGROUP::Default);
		return _checkPlayer->Open();
	case State::Finishing:
		// This routine moves to Finished by itself. In the other cases the closing animation
		// plays, and UpdateState moves on when it is over.
		if (IsTitle() && !_isCanceled) {
			StartRoutine(FinishWithJoy());
			return;
		}
		return _BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	case State::Finished:
		// The title's owner calls Close later, so the figure stays visible until then.
		if (!IsTitle()) Close();
		return;
	case State::Initialize:
		return;
	}
}

void CharaMakeManager::OpenGender() {
	// Keeps the look of the current figure before another can be chosen. For example, a male
	// figure with new hair is stored in _looks[0]; if Female is then picked, IsFemale turns true
	// and OnPageFinished loads _looks[1]. Going back to Male brings the new hair back.
	_looks[IsFemale()] = DressUpInfo::OfProfile();
	for (const auto& preview : _previews) preview->SetShown(true);
	SetHeaderText(MsgId::CHARAMAKE_LOOKS);
	SetCameraPosition(CamPos::CharaSelect_M);
	ShowGuide(OPERATEGUIDEGROUP::Default);
	_gender->Open();
}

Task<> CharaMakeManager::FinishWithJoy() {
	MainMenuManager::Instance()->CloseOperateGuide();
	// The figure may still be loading, and without a model Rejoice would end at once.
	co_await Until([&] { return !IsCreatingModel(); });
	co_await Chosen().Rejoice();
	ChangeState(State::Finished);
}

CharaMakePage* CharaMakeManager::CurrentPage() const {
	switch (_state) {
	case State::GamepadOption:
		return &*_gamepadOption;
	case State::Gender:
		return &*_gender;
	case State::Appearance:
		return &*_appearance;
	case State::Birthday:
		return &*_birthday;
	case State::Check:
		return &*_checkPlayer;
	default:
		// The remaining states have no page: they wait for an animation, a model, a routine or the
		// name dialog.
		return nullptr;
	}
}

void CharaMakeManager::OnUpdate() {
	if (_state == State::Initialize || _state == State::Finished) return;
	UpdateState();
	UpdateFigures();
}

void CharaMakeManager::UpdateState() {
	if (CharaMakePage* page = CurrentPage()) {
		page->UpdatePage();
		if (page->IsFinished()) OnPageFinished(page->IsCanceled());
	} else if (_state == State::PlayerName) {
		UpdateNameDialog();
	} else if (_BTweenGroup->IsPlaying() || IsCreatingModel()) {
		// Starting, CreateModel and Finishing all wait here until the screen's animation and the
		// loading of models are both over.
		return;
	} else if (_state == State::Starting) {
		if (!AsksForGamepad()) InputSystemManager::Instance()->ReflectOptionData();
		ChangeState(AsksForGamepad() ? State::GamepadOption : State::CreateModel);
	} else if (_state == State::CreateModel) {
		ChangeState(IsTitle() ? State::Gender : State::Appearance);
	} else if (!IsTitle() || _isCanceled) {
		// A title that was completed is not handled here, because FinishWithJoy ends it.
		ChangeState(State::Finished);
	}
}

// Goes on to the next step, or back to the one before.
void CharaMakeManager::OnPageFinished(bool isCanceled) {
	// The canceled flag is stored only when the whole screen ends. Canceling Birthday just returns
	// to Appearance and leaves it false; canceling Gender with no gamepad connected leads to
	// Finishing and sets it true.
	const auto go = [&](State back, State on) {
		const State next = isCanceled ? back : on;
		if (next == State::Finishing) _isCanceled = isCanceled;
		ChangeState(next);
	};
	switch (_state) {
	case State::GamepadOption:
		return go(State::Finishing, State::CreateModel);
	case State::Gender:
		// The page has already set CharaType, so this picks the look of the newly chosen figure.
		// It has to reach the profile before the model is refreshed from it.
		_looks[IsFemale()].ToProfile();
		ChangeCharacterCostomize();
		return go(AsksForGamepad() ? State::GamepadOption : State::Finishing, State::Appearance);
	case State::Appearance:
		// While this returns true, the step stays Appearance and the screen does not move on.
		if (_appearance->TurnCategory()) return;
		if (IsTitle()) return go(State::Gender, State::Birthday);
		// Both ways lead out of the dresser; the stored canceled flag tells its owner which one
		// was taken.
		return go(State::Finishing, State::Finishing);
	case State::Birthday:
		return go(State::Appearance, State::PlayerName);
	default:
		return go(State::PlayerName, State::Finishing);
	}
}

// The name

void CharaMakeManager::OpenNameDialog() {
	SetHeaderText(MsgId::CHARAMAKE_NAME);
	SetCameraPosition(CamPos::NameSelect_M);
	ShowGuide(OPERATEGUIDEGROUP::Default); // The keys that turn the figure write letters here.
	_inputFieldDialog->Host().SetActive(true);
	_inputFieldDialog->Open(Profile().PlayerName, {this, &CharaMakeManager::NameDialogClosed}, true, false,
							MsgId::UI_INPUT_NAME);
	_inputFieldDialog->BackButtonActive(false);
	// The dialog is no page and sets no action on the shared close button, so a click is passed to
	// it as a cancel.
	_closeButton->SetClickAction([this](int) {
		_inputFieldDialog->CancelTaskDelegate(InputSystemManager::Instance()->PlayerTouch(), *_closeButton);
	});
}

void CharaMakeManager::UpdateNameDialog() {
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	// Right moves the cursor from the dialog to the close button, left moves it back. It also
	// returns when the player lets go of the gamepad, since the close button would otherwise stay
	// selected and keep the dialog from its normal update.
	if (_inputFieldDialog->IsWait() && (_closeButton->IsSelected() ? left || !UIUtil::IsOnGamepad() : right)) {
		_closeButton->SetSelected(!_closeButton->IsSelected());
		_inputFieldDialog->SetActiveCursor(!_closeButton->IsSelected() && UIUtil::IsOnGamepad());
	}
	if (_closeButton->IsSelected())
		_inputFieldDialog->ExternalCancelUpdate();
	else
		_inputFieldDialog->UpdateImpl();
}

void CharaMakeManager::NameDialogClosed(DialogButton, const std::string& text) {
	_closeButton->Unselect();
	// An empty text means going back: the profile keeps its former name and the birthday page
	// opens again.
	if (!text.empty()) Profile().PlayerName = text;
	ChangeState(text.empty() ? State::Birthday : State::Check);
}

// The figures

void CharaMakeManager::CreateModelView() {
	for (const auto& preview : _previews) preview->CreateView();
	_nextCamPos = IsTitle() ? CamPos::CharaSelect_M : CamPos::HairSelect_M;
	// CamPos values come in pairs, so halving gives the view: HairSelect_M is 6 and HairSelect_F
	// is 7, and both give _views[3]. Start and present place are set alike, so that the camera
	// does not glide in at the first showing.
	_camPos = _startCamPos = _views[std::size_t(_nextCamPos) / 2].camera;
	RecreateModel();
}

void CharaMakeManager::RecreateModel() {
	// Stops a creation still running, so that two routines never build the same figures side by
	// side.
	if (_creation) _creation->Stop();
	_creation = StartRoutine(CreateModel());
}

Task<> CharaMakeManager::CreateModel() {
	for (const auto& preview : _previews) {
		// The title shows both figures for the choice of gender; the dresser needs just the one in
		// the profile.
		if (IsTitle() || preview == &Chosen()) co_await preview->CreateModel();
	}
}

void CharaMakeManager::ChangeCharacterCostomize() { Chosen().ChangeCustomize(); }

void CharaMakeManager::SetCameraPosition(CamPos camPos) {
	// The move starts from where the camera is now, so a new target given halfway causes no jump.
	_startCamPos = _camPos;
	_nextCamPos = camPos;
	_posTime = 0;
}

void CharaMakeManager::ModelRotate(float way) {
	// Called with zero in frames without movement; going on would clear the flag below and stop
	// the figure's turn to its set angle.
	if (way == 0) return;
	Chosen().TurnBy(-way * TableAccessor::ModelViewerParam()->rotate_speed(MODELVIEWERPARAM::Player_Male));
	_isAppearanceDefaultRot = false;
}

void CharaMakeManager::UpdateFigures() {
	if (_state == State::Appearance || _state == State::Birthday || _state == State::PlayerName) {
		const float stick = UIUtil::GetAction(UIUtil::Actions_RightStrick)->Value().x;
		// The stick gives a speed and is multiplied by the frame's time. A drag is already the
		// distance moved in this frame, so it is only scaled: 30 units give 0.5.
		if (std::abs(stick) >= 0.5f) ModelRotate(stick * Time::UnscaledDelta());
		const InputTouch& touch = InputSystemManager::Instance()->PlayerTouch();
		if (!touch.TapStartTouchTargettUI()) ModelRotate(touch.GetCurrentDeltaMove().x / 60);
	}
	const View& view = _views[std::size_t(_nextCamPos) / 2];
	// Capped at the length of the move, so the share never passes 1. With 0.5 seconds, the camera
	// is halfway after 0.25 and then rests at the view.
	_posTime = Min(_posTime + Time::UnscaledDelta(), _camPosTime);
	_camPos = Lerp(_startCamPos, view.camera, _posTime / _camPosTime);
	// The hidden figure is moved too, so both stand alike when they are shown together.
	for (const auto& preview : _previews) {
		preview->PlaceCamera(_camPos);
		if (_isAppearanceDefaultRot) preview->TurnToward(view.turn, _modelRotSpeed);
		preview->UpdateFace();
	}
}

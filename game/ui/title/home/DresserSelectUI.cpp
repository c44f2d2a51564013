/*
 * Runs the dresser's menu as a state machine: ChangeState does what has to happen on entering a
 * state, and OnUpdate moves on once the tween has ended. A click stores the wanted screen in
 * _nextState and plays the menu out; the screen opens after that, and when it is finished the menu
 * plays in again. From Open until Finish a GameHold is taken and the field UI is hidden.
 */
#include "game/ui/title/home/DresserSelectUI.h"

#include "engine/world/Publish.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/title/home/UIDressUp.h"
#include "game/ui/title/home/UIFurnitureCustomize.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIAssetPath.h"

namespace {

// A screen is copied from its template and initialized on first use only. Later calls just open
// the same copy again.
template <class Screen>
void OpenScreen(Ref<Screen>& screen, UIASSETPATH::Defs path) {
	if (!screen) {
		screen = UIManager::Instance()->GetTemplate(path)->Copy()->Get<Screen>();
		screen->Initialize();
	}
	screen->Open();
}

}

COMPONENT(DresserSelectUI)

void DresserSelectUI::Publish(Publisher& menu) {
	menu.Required("tweens", &DresserSelectUI::_btweenGroup);
	menu.Required("buttons", &DresserSelectUI::_buttons);
	menu.Required("exit", &DresserSelectUI::_exitButton);
}

void DresserSelectUI::Initialize() {
	_hold = Host().GetOrAdd<GameHold>();
	for (int i = 0; i < int(_buttons.size()); i++) {
		_buttons[i]->Init({this, &DresserSelectUI::OnClickButton});
		_buttons[i]->SetInputIndex(i);
	}
	_exitButton->Init({this, &DresserSelectUI::OnClickExitButton});
}

void DresserSelectUI::Open() {
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_139);
	UIIngame::Instance()->HideFieldUI();
	// The in-game UI may be gone by the time the hold is given back, so the callback asks for it
	// again.
	_hold->Take(GameHold::Other, [] {
		if (UIIngame::Instance()) UIIngame::Instance()->ShowFieldUI();
	});
	_hold->TakeInput();
	_hold->FollowDevice([this](auto, auto) { OnChangeTargetDevive(); });
	_selectIdx = 0;
	ChangeState(State::Starting);
}

// The screens are copied without a parent, so the menu has to destroy them itself.
void DresserSelectUI::OnDestroy() {
	if (_dressUp) _dressUp->Host().Destroy();
	if (_furniture) _furniture->Host().Destroy();
}

void DresserSelectUI::ChangeState(State state) {
	_state = state;
	// Touch works only in Selecting, so a tap during a tween can't start a second change of state.
	for (const auto& button : {_buttons[0], _buttons[1], _exitButton})
		button->SetActiveTouch(state == State::Selecting);
	ShowCursor();
	if (state == State::Starting) _btweenGroup->PlayAndOthersPause(CommonTweenID::IN);
	if (state == State::TempClosing || state == State::Finishing) _btweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
	if (state == State::DressUp) OpenScreen(_dressUp, UIASSETPATH::DressUp);
	if (state == State::FurtinitureCustom) OpenScreen(_furniture, UIASSETPATH::FurnitureCustomize);
	if (state == State::Finish) _hold->GiveBack();
}

// A screen that has failed to open counts as closed.
void DresserSelectUI::OnUpdate() {
	if (_state == State::Selecting) return UserInputs();
	// The changes below wait for the tween. After TempClosing this means that the chosen screen
	// opens only when the menu has played out.
	if (_btweenGroup->IsPlaying()) return;
	if (_state == State::Starting) return ChangeState(State::Selecting);
	if (_state == State::TempClosing) return ChangeState(_nextState);
	if (_state == State::Finishing) return ChangeState(State::Finish);
	// Going back through Starting plays the menu in again. _selectIdx is kept, so the cursor
	// returns to the button it was on.
	if ((_state == State::DressUp && (!_dressUp || _dressUp->IsFinished())) ||
		(_state == State::FurtinitureCustom && (!_furniture || _furniture->IsFinished())))
		ChangeState(State::Starting);
}

void DresserSelectUI::UserInputs() {
	const bool submits = UIUtil::IsPressedSubmitAction();
	if (UIUtil::IsPressedCancelAction() || (submits && _selectIdx == EXIT)) {
		_exitButton->OnConfirmed();
		return OnClickExitButton(0);
	}
	if (submits) return OnClickButton(_selectIdx);

	bool up, down, left, right;
	if (!UIUtil::GetNavigationDirection(up, down, left, right)) return;
	// From the exit, left or down leads to the first button, while up and right do nothing.
	if (_selectIdx == EXIT) {
		if (left || down) _selectIdx = 0;
	} else {
		// Right wins over up and down. Otherwise the cursor stops at the ends: with two buttons,
		// down from 0 gives 1, and down from 1 is clamped to 1 again.
		_selectIdx = right ? EXIT : Clamp(_selectIdx + int(down) - int(up), 0, int(_buttons.size()) - 1);
	}
	ShowCursor();
}

void DresserSelectUI::OnClickButton(int idx) {
	UIUtil::PlaySeUISubmit();
	// Any index but 0 means the furniture.
	_nextState = idx == 0 ? State::DressUp : State::FurtinitureCustom;
	ChangeState(State::TempClosing);
}

void DresserSelectUI::OnClickExitButton(int) {
	UIUtil::PlaySeUICancel();
	ChangeState(State::Finishing);
}

void DresserSelectUI::OnChangeTargetDevive() {
	ShowCursor();
	if (_furniture) _furniture->OnChangeTargetDevive();
}

void DresserSelectUI::ShowCursor() {
	// The cursor already shows while the menu plays in, though input is read only from Selecting
	// on.
	const bool shows = UIUtil::IsOnGamepad() && (_state == State::Starting || _state == State::Selecting);
	for (int i = 0; i < int(_buttons.size()); i++) _buttons[i]->SetSelected(shows && i == _selectIdx);
	_exitButton->SetSelected(shows && _selectIdx == EXIT);
}

/*
 * Runs the notebook window that lists animals, either to look after them or to pick one for a
 * contest. Initialize wires the parts for a given type, Open starts Appear, and Appear builds the
 * list and brings the window in. From then on the window's state decides what is allowed: input
 * counts only while Selecting, questions run in Dialog, and Finish leads to OnClosed, which frees
 * everything. The list reports moves and decisions through Changed and Decided, and the detail
 * panel reports its buttons through delegates.
 */
#include "game/barn/notes/AnimalNoteManager.h"

#include "engine/base/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/notes/AnimalNoteDetail.h"
#include "game/contests/TournamentManager.h"
#include "game/contests/judging/EvaluationTournament.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/ModelViewerManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/BarnText.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace ui {

namespace {

using NoteType = AnimalNoteManager::AnimalNoteType;
using tournament::EvaluationTournament;

// GetEvaluationEnableAnimalList compares its tournamentType with these.
constexpr int32_t THEME_OF_BARN_ANIMALS = 2, THEME_OF_PETS = 3;

farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }
// Race and Judging need a living TournamentManager, so they are called only for the types that
// have to do with a contest.
tournament::RidingTournament& Race() { return *tournament::TournamentManager::Instance()->RidingTournament(); }
EvaluationTournament& Judging() { return *tournament::TournamentManager::Instance()->EvaluationTournament(); }
bool IsEvaluation(NoteType type) {
	return type == NoteType::Evaluation_AnimalHouse || type == NoteType::Evaluation_MyHouse;
}

// Decides which animals get a row. Both evaluation types share the default branch, where the
// category must suit the current judging and the animal must still be left to submit.
bool IsListed(NoteType type, const chara::AnimalData& animal) {
	switch (type) {
	case NoteType::Normal:
		return true;
	case NoteType::AnimalHouse:
		return !animal.IsPet();
	case NoteType::MyHouse:
	case NoteType::ComeHere:
		return animal.IsPet();
	case NoteType::HorseRiding:
		return animal.HaveRideEvent();
	default:
		return EvaluationTournament::CheckEvaluationAnimal(animal.Param().category,
														   Judging().GetEvaluationListCount()) &&
			   Judging().IsAnimalLeft(animal.ID());
	}
}

}

COMPONENT(AnimalNoteManager)
void AnimalNoteManager::Publish(Publisher& window) {
	window.Required("holder", &AnimalNoteManager::_itemHolder);
	window.Required("row", &AnimalNoteManager::_itemTemplate);
	window.Optional("rowsAFrame", &AnimalNoteManager::_scrollAddNum);
	window.Required("tweens", &AnimalNoteManager::_BTweenGroup);
	window.Required("content", &AnimalNoteManager::_scrollButtonParent);
	window.Required("cursor", &AnimalNoteManager::_cursorTransform);
	window.Required("nothing", &AnimalNoteManager::_scrollNoItemText);
	window.Required("detail", &AnimalNoteManager::_animalNoteDetail);
	window.Required("dragArea", &AnimalNoteManager::_dragArea);
	window.Required("scrollBar", &AnimalNoteManager::_scrollbar);
	window.Required("back", &AnimalNoteManager::_backButton);
}

bool AnimalNoteManager::IsAnimalExist(NoteType type, int32_t category) {
	return std::ranges::any_of(Houses().AllAnimals(), [=](const farm::Animal& animal) {
		// Only the category counts for an evaluation, and a category below 1 matches nothing.
		if (IsEvaluation(type)) return category >= 1 && animal->Param().category == category;
		// For types declared before HorseRiding any animal at all is enough, so the list itself
		// may still turn out empty. The comparison depends on the order of the enumerators.
		return type < NoteType::HorseRiding || IsListed(type, *animal);
	});
}

void AnimalNoteManager::GetEvaluationEnableAnimalList(NoteType type, int32_t category, std::vector<int32_t>& animals,
													  int32_t tournamentType) {
	// The theme must fit the type: Evaluation_AnimalHouse with a tournamentType of 3 adds nothing,
	// because it expects 2. Matches are appended, and what the caller's list already holds stays
	// in it.
	const int32_t theme = type == NoteType::Evaluation_AnimalHouse ? THEME_OF_BARN_ANIMALS : THEME_OF_PETS;
	if (!IsEvaluation(type) || category < 1 || tournamentType != theme) return;
	for (const farm::Animal& animal : Houses().AllAnimals()) {
		if (animal->Param().category != category) continue;
		animals.push_back(animal->ID());
		Log::Info("Add : {}", animal->ID());
	}
}

// The life of the window

void AnimalNoteManager::Initialize(NoteType type) {
	_type = type;
	_window.Initialize(Host(), _BTweenGroup);
	// Input starts only when the window has finished opening; until then the state is not
	// Selecting.
	_window.Opened = [this] { ChangeState(State::Selecting); };
	_window.Closed = {this, &AnimalNoteManager::OnClosed};
	_scrollButtonList.Initialize(_scrollButtonParent, _cursorTransform, SCROLLBUTTONLISTPARAM::AnimalNote);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollbar);
	_backButton->Init([this](int) { OnBackButton(); });

	_animalNoteDetail->Init();
	_animalNoteDetail->OnNameEditCallback = {this, &AnimalNoteManager::OnNameEdit};
	_animalNoteDetail->OnReleaseCallback = {this, &AnimalNoteManager::OnRelease};
	// In these types the window only picks an animal, so it offers neither renaming nor release.
	if (type == NoteType::HorseRiding || IsEvaluation(type)) {
		_animalNoteDetail->CustomizeForHorseRiding();
		Race().IsCancel = false;
	}
}

void AnimalNoteManager::Open() {
	const auto opening = _window.Begin();
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::OtherMenu);
	// A change of input device puts the focus back on the list, so it never rests on a button that
	// the new device does not point at.
	_window.Hold().FollowDevice([this](auto, auto) { ChangeGamepadState(GamepadState::List); });
	StartRoutine(Appear());
}

Task<> AnimalNoteManager::Appear() {
	// The window stays invisible while it waits for the backdrop and its list is still empty.
	Host().Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	AddAnimalNoteButton();
	// The rows must exist before the first can be made current, and ShowCurrent reads that choice.
	_scrollButtonList.SetCurrent(0);
	ShowCurrent();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void AnimalNoteManager::OnUpdate() {
	// The list is updated in every state, but the player's input is read only while an animal can
	// be chosen.
	if (_window.Update() && _window.Is(State::Selecting)) UserInputs();
	_scrollButtonList.OnUpdate();
}

void AnimalNoteManager::ChangeState(State state) {
	_window.Enter(state);
	const bool isSelecting = state == State::Selecting;
	_scrollButtonList.SetActiveTouch(isSelecting);
	_animalNoteDetail->SetActiveTouch(isSelecting);
	_backButton->SetActiveTouch(isSelecting);
	// Returning to Selecting redraws the detail panel. This is what shows a new name, or the next
	// animal after a release, once the dialog has closed.
	if (isSelecting) ShowCurrent();
}

void AnimalNoteManager::OnBackButton() {
	// Both the button on the screen and the gamepad's cancel arrive here, and a press during a
	// dialog or while closing is ignored.
	if (!_window.Is(State::Selecting)) return;
	UIUtil::PlaySeUICancel();
	// The contest learns from this flag that the player left without handing in an animal.
	if (_type == NoteType::HorseRiding) Race().IsCancel = true;
	if (IsEvaluation(_type)) Judging().IsCancel = true;
	Finish();
}

void AnimalNoteManager::Finish() {
	ChangeState(State::Finishing);
	_window.Hold().GiveBack(GameHold::Prompts);
	_window.Out();
}

void AnimalNoteManager::OnClosed() {
	// The model view and the rows go first, then the template, and the window's own object last
	// because it owns this component.
	_animalNoteDetail->Release();
	_scrollButtonList.Release();
	UIManager::Instance()->ReleaseTemplate(UIASSETPATH::AnimalNotoSet);
	Host().Destroy();
}

// The list

farm::Animal AnimalNoteManager::Current() const {
	// An empty list has no current row, so callers must be ready for a null animal.
	const auto row = _scrollButtonList.GetCurrent();
	return row ? Houses().GetAnimalData(row->GetId()) : nullptr;
}

void AnimalNoteManager::AddAnimalNoteButton() {
	// The earlier routine may still be making rows for holders that are about to be removed, so it
	// is stopped first.
	if (_routine) _routine->Stop();
	_scrollButtonList.RemoveButtonAll(true);
	for (const farm::Animal& animal : Houses().AllAnimals()) {
		if (!IsListed(_type, *animal)) continue;
		const auto row = _itemHolder->Host().Copy(&_scrollButtonParent->Host())->Get<AnimalNoteItemHolder>();
		// Sick and pregnant animals are marked as disabled only when picking; in the plain
		// notebook they look like the others.
		row->Initialize(animal->ID(), IsPicker() && animal->IsSickOrPregnant());
		_scrollButtonList.AddButton(row, true);
	}
	_scrollNoItemText->SetActive(_scrollButtonList.GetButtonListCount() == 0);
	// All holders exist at once, so the count and the selection are right immediately, while their
	// visible rows follow bit by bit.
	_routine = StartRoutine(List::MakeLooks(&_scrollButtonList, _scrollAddNum, {this, &AnimalNoteManager::MakeLook}));
}

void AnimalNoteManager::MakeLook(int row) {
	const auto holder = _scrollButtonList.GetButton(row);
	// The copy becomes a child of its holder, and SetItem then fills it with that holder's animal.
	holder->SetItem(_itemTemplate->Host().Copy(&holder->Host())->Get<AnimalNoteItem>());
}

void AnimalNoteManager::ShowCurrent() {
	const farm::Animal animal = Current();
	if (animal)
		_animalNoteDetail->UpdateDetails(animal->ID());
	else
		_animalNoteDetail->UpdateNone();
	// The focus stays where it was, but the cursors are set anew because there may now be no
	// animal to point at.
	ChangeGamepadState(_padState);

	using Guide = OPERATEGUIDEGROUP;
	const bool isFit = animal && !animal->IsSickOrPregnant();
	// The first condition that fits wins. A sick animal with a ride event gets Tournament_Disable
	// when picking and the plain Animal_Note otherwise, since the whistle needs a fit one.
	item::ShowPrompts(_window.Hold(), !animal               ? Guide::MainMenu_Close_Only
									  : IsPicker() && isFit ? Guide::MainMenu_Animal_Note_Tournament
									  : IsPicker()          ? Guide::MainMenu_Animal_Note_Tournament_Disable
									  : animal->HaveRideEvent() && isFit ? Guide::MainMenu_Animal_Note_Whistle
																		 : Guide::MainMenu_Animal_Note);
}

void AnimalNoteManager::Changed(List&) {
	UIUtil::PlaySeUICursorMove();
	ShowCurrent();
}

// What the player does with an animal

void AnimalNoteManager::Ask(int32_t dialog, const std::string& name, Delegate<void()> onYes) {
	ChangeState(State::Dialog);
	// The name is set as argument 0 before the dialog opens, so that its text can use it.
	Msg::MessageManager::Instance()->SetArgMessage(name, 0);
	UIManager::Instance()->OpenCommonDialog(dialog, [this, onYes](DialogButton answer) {
		// A question may come without an action, as the refusal in OnRelease does.
		if (answer == DialogButton::Yes && onYes) onYes();
		// The action runs first and may have closed the window, as HandIn does. Only a window
		// still in Dialog goes back to Selecting.
		if (_window.Is(State::Dialog)) ChangeState(State::Selecting);
	});
}

void AnimalNoteManager::Decided(List&) {
	const farm::Animal animal = Current();
	// Confirming a row means something only when picking, and an unfit animal cannot be handed in.
	if (!IsPicker() || !animal || animal->IsSickOrPregnant()) return;
	// The id is stored with the question, so the answer concerns exactly the animal that was named
	// in it.
	Ask(COMMONDIALOGPARAM::Animal_Select_Tournament, animal->Name(), [this, id = animal->ID()] { HandIn(id); });
}

void AnimalNoteManager::HandIn(int32_t animalID) {
	if (_type == NoteType::HorseRiding) Race().SetRideAnimal(animalID);
	if (IsEvaluation(_type)) Judging().AddSubmitList(animalID);
	Finish();
}

void AnimalNoteManager::OnNameEdit() {
	if (!_window.Is(State::Selecting) || !Current()) return;
	// Leaving Selecting stops the list, so the current row is still the same when the name
	// arrives.
	ChangeState(State::Dialog);
	UIManager::Instance()->OpenInputFieldDialog(
		"", [this](DialogButton, const std::string& name) { OnNameTyped(name); }, true, true,
		BarnText::ANIMAL_NOTE_NEW_NAME);
}

void AnimalNoteManager::OnNameTyped(const std::string& name) {
	// Set before the return to Selecting, where ShowCurrent applies it and puts the gamepad back
	// on the rename button.
	_padState = GamepadState::NameChange;
	// An empty name counts as giving up and changes nothing.
	if (name.empty()) return ChangeState(State::Selecting);
	// The state is already Dialog, so the confirmation follows the input directly. On yes, Reload
	// refreshes the row, and the detail panel follows when the state returns to Selecting.
	Ask(COMMONDIALOGPARAM::Animal_NameChanged, name, [this, name] {
		Current()->SetName(name);
		_scrollButtonList.GetCurrent()->Reload();
	});
}

void AnimalNoteManager::OnRelease() {
	const farm::Animal animal = Current();
	if (!_window.Is(State::Selecting) || !animal) return;
	// An unfit animal brings up a dialog that names it but has no action behind it, so no answer
	// can release it.
	if (animal->IsSickOrPregnant()) return Ask(COMMONDIALOGPARAM::Animal_Release_Block, animal->Name(), nullptr);
	Ask(COMMONDIALOGPARAM::Animal_Release, animal->Name(), {this, &AnimalNoteManager::ReleaseCurrent});
}

void AnimalNoteManager::ReleaseCurrent() {
	// The index is kept because the rebuild discards the row it belongs to.
	const int row = _scrollButtonList.GetCurrentIdx();
	Current()->Free();
	AddAnimalNoteButton();
	_padState = GamepadState::List;
	// The selection stays at the same place or moves to the new last row. Releasing row 4 of five
	// leaves four rows and selects min(4, 3) = 3; releasing the only one gives min(0, -1) = -1,
	// which is raised to 0.
	_scrollButtonList.SetCurrent(std::max(std::min(row, _scrollButtonList.GetButtonListCount() - 1), 0));
	// The shorter list may no longer need its scroll bar, and then the position returns to its
	// start.
	if (_scrollButtonList.IsScrollBarActive())
		_scrollButtonList.ScrollPosNoAnim();
	else
		_scrollButtonList.ResetScrollPos();
}

// The gamepad

void AnimalNoteManager::UserInputs() {
	// Cancel is read before the focus matters, so the player can leave from any of the three
	// places, even with an empty list.
	if (UIUtil::IsPressedCancelAction()) return OnBackButton();
	ModelViewerManager::Instance()->UserInputs();
	bool up, down, left, right;
	UIUtil::GetNavigationDirection(up, down, left, right);
	const bool submits = UIUtil::IsPressedSubmitAction();
	switch (_padState) {
	case GamepadState::List:
		if (!Current()) return;
		// The way right is closed when the rename button is hidden, as it is when picking. The
		// list then keeps the input.
		if (right && _animalNoteDetail->NameEditButton().Host().IsActiveSelf())
			return MoveFocus(GamepadState::NameChange);
		return _scrollButtonList.UserInputs();
	case GamepadState::NameChange:
		if (submits) return OnNameEdit();
		// Left wins if both directions are pressed at once.
		if (left || down) MoveFocus(left ? GamepadState::List : GamepadState::Release);
		return;
	case GamepadState::Release:
		if (submits) {
			// The button can hold the focus while it is disabled, as it is for a pet; submitting
			// then only gives the cancel sound.
			if (_animalNoteDetail->ReleaseButton().IsEnabled()) return OnRelease();
			UIUtil::PlaySeUICancel();
			return;
		}
		// Up is the only way out of here; the list is reached through the rename button.
		if (up) MoveFocus(GamepadState::NameChange);
	}
}

void AnimalNoteManager::MoveFocus(GamepadState state) {
	UIUtil::PlaySeUICursorMove();
	ChangeGamepadState(state);
}

void AnimalNoteManager::ChangeGamepadState(GamepadState state) {
	_padState = state;
	// Without a gamepad neither button is pointed at, and the list's cursor shows whatever the
	// focus is. With one, only the focused place is marked.
	const bool isPad = UIUtil::IsOnGamepad();
	item::PointAt(_animalNoteDetail->NameEditButton(), isPad && state == GamepadState::NameChange);
	item::PointAt(_animalNoteDetail->ReleaseButton(), isPad && state == GamepadState::Release);
	// With no current animal the list's cursor is hidden on every device.
	_scrollButtonList.SetActiveCursor(Current() && (!isPad || state == GamepadState::List));
}

}

/*
 * Shows the answers to a question in a talk and stores the one that is picked. Open turns message
 * ids into texts for Debug_Open, which fills the buttons and the list, takes the input and starts
 * a routine that reveals the window one frame later. Only from then on does OnUpdate let the
 * gamepad through. A decision in the list, a touch and the cancel button all end in Pick, which
 * stores the index and closes the window.
 */
#include "game/event/talk/TextBoxChoices.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Layout.h"
#include "engine/world/Publish.h"
#include "game/event/talk/TextBox.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"

namespace ui {

COMPONENT(TextBoxChoices)
void TextBoxChoices::Publish(Publisher& fields) {
	fields.Required("buttons", &TextBoxChoices::_buttons);
	fields.Required("canvasGroup", &TextBoxChoices::_canvasGroup);
	fields.Required("cursor", &TextBoxChoices::_cursor);
	fields.Required("sizeFitter", &TextBoxChoices::_operateSizeFitter);
	fields.Required("textBox", &TextBoxChoices::_textBox);
}

void TextBoxChoices::OnCreate() {
	_hold = Host().Add<GameHold>();
	_categoryList.Initialize(CategoryButtonList::Mode::Vertical, CategoryButtonList::ChangeType::DPad,
							 CategoryButtonList::DecideType::DecideButton, _cursor, nullptr, _cursor);
	_categoryList.SetListener(this);
	_categoryList.SetActiveEnableSameIdx(true);
}

void TextBoxChoices::Open(const std::vector<int32_t>& mesId, int defaultIdx, int cancelIdx) {
	std::vector<std::string> texts;
	// An id below 1 gives an empty text instead of being dropped, so the answers after it keep
	// their indices.
	for (const int32_t id : mesId) texts.push_back(id < 1 ? "" : Msg::MessageManager::Instance()->GetMessage(id));
	Debug_Open(texts, defaultIdx, cancelIdx);
	_hold->FollowDevice({this, &TextBoxChoices::OnChangeDevice});
	_categoryList.SetupCursolForGamepad();
}

void TextBoxChoices::Debug_Open(const std::vector<std::string>& mes, int defaultIdx, int cancelIdx) {
	if (mes.empty() || mes.size() > _buttons.size())
		Fail("a question takes 1 to {} answers, not {}", _buttons.size(), mes.size());
	const GameHold::Opening opening(*_hold);
	_canvasGroup->Host().SetActive(true);
	_categoryList.ClearList();
	// The loop runs over all buttons, not just the answers, to clear what a longer question left
	// behind. With 4 buttons and 2 answers, buttons 2 and 3 are switched off and stay out of the
	// list.
	for (std::size_t i = 0; i < _buttons.size(); i++) {
		_buttons[i]->Host().SetActive(i < mes.size());
		_buttons[i]->Unselect();
		_buttons[i]->Initialize(i < mes.size() ? mes[i] : "");
		if (i < mes.size()) _categoryList.Add(_buttons[i]);
	}
	// An index out of range is no error. With 3 answers, a defaultIdx of 5 selects answer 0, and a
	// cancelIdx of 5 becomes -1, which turns the cancel button off and changes the guide.
	const auto isAnswer = [&](int index) { return index >= 0 && index < int(mes.size()); };
	_categoryList.SetCurrentIdx(isAnswer(defaultIdx) ? defaultIdx : 0, true, true);
	_cancelChoiceIdx = isAnswer(cancelIdx) ? cancelIdx : -1;

	_hold->TakeInput();
	MainMenuManager::Instance()->ChangeOperateGuide(
		_cancelChoiceIdx < 0 ? OPERATEGUIDEGROUP::Decide_Only : OPERATEGUIDEGROUP::Default,
		OperateGuideUI::BaseType::Normal, OperateGuideUI::CanvasOverride::None);
	_textBox->OnOpenChoiceWindow();
	_enable = true;
	StartRoutine(DispAfterChangeButtonSize());
}

// The window is as wide as its longest answer, and the cursor finds its place only once that is known.
Task<> TextBoxChoices::DispAfterChangeButtonSize() {
	// The window is already active, as its layout needs, so it is made transparent until its size
	// is right.
	_canvasGroup->SetAlpha(0);
	co_await NextFrame();
	_operateSizeFitter->Rebuild();
	_categoryList.SetCurrentIdx(_categoryList.GetCurrentIdx(), true, true);
	_canvasGroup->SetAlpha(1);
	if (const auto tweens = Host().Get<BTweenGroup>()) tweens->Play(CommonTweenID::IN);
	_enableInputs = true;
}

void TextBoxChoices::Close() {
	// A second call does nothing, so the input is given back once per opening. Stopping the
	// routine matters if the window closes in its first frame: it would otherwise set
	// _enableInputs on a closed window.
	if (!std::exchange(_enable, false)) return;
	StopRoutines();
	_enableInputs = false;
	_hold->GiveBack();
	MainMenuManager::Instance()->CloseOperateGuide();
	_textBox->OnCloseChoiceWindow();
	_canvasGroup->Host().SetActive(false);
}

void TextBoxChoices::OnUpdate() {
	if (!_enableInputs || InputSystemManager::Instance()->CurrentDevice() != InputSystemManager::Device::Gamepad)
		return;
	// Cancel returns at once, because Pick has closed the window and the list must not handle
	// input after that.
	if (_cancelChoiceIdx >= 0 && UIUtil::IsPressedCancelAction()) return Pick(_cancelChoiceIdx);
	_categoryList.UserInputs();
}

void TextBoxChoices::OnChangeDevice(InputSystemManager::Device, InputSystemManager::GamepadType) {
	_categoryList.SetActivePadCursor(true);
}

void TextBoxChoices::Changed(CategoryButtonList&) { UIUtil::PlaySeUICursorMove(); }

void TextBoxChoices::Decided(CategoryButtonList& list) { Pick(list.GetCurrentIdx()); }

void TextBoxChoices::OnTouchUp(int index) {
	if (index >= 0 && index < _categoryList.GetButtonNum()) Pick(index);
}

void TextBoxChoices::Pick(int index) {
	// Close leaves _choiceIdx alone, so the answer can still be read once Enable() is false.
	_choiceIdx = index;
	if (index == _cancelChoiceIdx) {
		UIUtil::PlaySeUICancel();
	} else {
		UIUtil::PlaySeUISubmit();
	}
	Close();
}

} // namespace ui

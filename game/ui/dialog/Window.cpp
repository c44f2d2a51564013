/*
 * Shows a message and lets the player choose among its buttons with the stick. The Init functions
 * build on each other, from three buttons down to the bare text, and fill button labels and event
 * names at the same index. OnUpdate calls the event of the selected button, hides the window, and
 * otherwise moves the selection.
 */
#include "game/ui/dialog/Window.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/event/EventManager.h"
#include "game/services/input/InputSystemManager.h"

COMPONENT(Window)

void Window::Publish(Publisher& fields) {
	fields.Required("context", &Window::_context);
	fields.Optional("buttons", &Window::_buttons);
}

void Window::OnCreate() {
	_count = int(_buttons.size());
	_eventNames.resize(_buttons.size());
}

void Window::Init(const std::string& context) { _context->SetText(context); }

void Window::Init(const std::string& context, const std::string& buttonText, const std::string& buttonEventName) {
	Init(context);
	SetButton(0, buttonText, buttonEventName);
	// Needs at least one published button, as the at calls throw for an index out of range.
	Select(0);
}

void Window::Init(const std::string& context, const std::string& button1Text, const std::string& button1EventName,
				  const std::string& button2Text, const std::string& button2EventName) {
	SetButton(1, button2Text, button2EventName);
	// Listening starts only with a second button, so a window with one button ignores the stick.
	_inputListener.StartListen(InputSystemManager::Instance()->PlayerActionMap()->Find("Move"));
	Init(context, button1Text, button1EventName);
}

void Window::Init(const std::string& context, const std::string& button1Text, const std::string& button1EventName,
				  const std::string& button2Text, const std::string& button2EventName, const std::string& button3Text,
				  const std::string& button3EventName) {
	SetButton(2, button3Text, button3EventName);
	Init(context, button1Text, button1EventName, button2Text, button2EventName);
}

void Window::SetButton(int index, const std::string& text, const std::string& eventName) {
	_buttons.at(std::size_t(index))->Host().GetBelow<Label>()->SetText(text);
	_eventNames.at(std::size_t(index)) = eventName;
}

void Window::Select(int index) {
	const Color selected(1, 0.92156863f, 0.015686275f);
	// The old button turns white before the new one is coloured, so selecting the same index again
	// leaves it highlighted.
	_buttons.at(std::size_t(_selectIndex))->SetColor(Color::White);
	_selectIndex = index;
	_buttons.at(std::size_t(_selectIndex))->SetColor(selected);
}

void Window::Hide() {
	UIPanel::Hide();
	// Without a listener there was no selection to move, and the colour is left as it is.
	if (!_inputListener.Listen()) return;
	_buttons.at(std::size_t(_selectIndex))->SetColor(Color::White);
	_inputListener.EndListen();
}

void Window::OnUpdate() {
	const auto submit = InputSystemManager::Instance()->PlayerActionMap()->Find("East");
	if (submit && submit->WasPerformedThisFrame() && _count > 0) {
		// The event is called while the window is still up, with the index as the player left it.
		evet::EventManager::Instance()->CallEvent(_eventNames.at(std::size_t(_selectIndex)));
		Hide();
	}
	if (!_inputListener.Listen()) return;
	_inputListener.Update();
	// The count is added first to keep the remainder from going negative: with three buttons, left
	// from 0 gives (3 + 0 - 1) % 3 = 2, and right from 2 gives 0.
	if (_inputListener.OnceDir() == input::Direction::Left) Select((_count + _selectIndex - 1) % _count);
	if (_inputListener.OnceDir() == input::Direction::Right) Select((_selectIndex + 1) % _count);
}

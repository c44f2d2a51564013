#pragma once

#include "engine/base/Binary.h"

#include <string>

namespace Msg {

// Lets a conversation's message appear as if it were being typed, letter by letter, names and numbers
// included. The window sets the whole message and shows as much of it as stands in OutputMessage:
//
//	_typing.SetupMessage(id);
//	…every frame:
//	_typing.Update();
//	_text->SetText(_typing.OutputMessage());
class TextController {
public:
	enum class State : int { Start, Pause, Finish };

	void SetupMessage(int id);
	void Update(); // once a frame; goes on while the game's time stands still
	void DisplayAll();
	void Pause();
	void Unpause();

	State DisplayState() const { return _state; }
	// What shows so far, with its mark-up closed.
	const std::string& OutputMessage() const { return _outputMessage; }

private:
	void Show(int characters);

	State _state = State::Finish;
	Bytes _message;         // as it stands in its file
	int _curNum = 0;        // letters that show
	float _waitTime = 0.1f; // for each
	float _remainTime = 0;
	std::string _outputMessage;
};

} // namespace Msg

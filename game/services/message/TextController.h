#pragma once

#include "engine/base/Binary.h"

#include <string>

namespace Msg {

// Lets a conversation's message appear as if it were being typed.
//
//	_typing.SetupMessage(id);
//	…every frame:
//	_typing.Update();
//	label->SetVisibleCharacters(…of _typing.OutputMessage());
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
	State _state = State::Finish;
	std::string _outputMessage;
};

} // namespace Msg

#pragma once

#include "engine/base/Binary.h"
#include "game/masterdata/Id.h"

#include <string>

namespace Msg {

// Lets a conversation's message appear as if it were being typed, letter by letter, names and numbers
// included. Give the window the whole message at once, so that no word jumps to the next line, and let it
// show more and more of it:
//
//	_typing.SetupMessage(id);
//	_text->SetText(messages->GetMessage(id));
//	…every frame:
//	_typing.Update();
//	_text->SetVisibleCharacters(_typing.VisibleCharacters());
class TextController {
public:
	enum class State : int { Start, Pause, Finish };

	void SetupMessage(Id<MsgId> id);
	void Update(); // once a frame; goes on while the game's time stands still
	void DisplayAll();
	void Pause();
	void Unpause();

	State DisplayState() const { return _state; }
	int VisibleCharacters() const { return _visibleCharacters; } // mark-up doesn't count
	// What shows so far, with its mark-up closed.
	const std::string& OutputMessage() const { return _outputMessage; }

private:
	void Show(int due);

	State _state = State::Finish;
	Bytes _message;             // the encoded message
	int _curNum = 0;            // number of characters that should be visible by now
	int _visibleCharacters = 0; // number of characters that are visible
	float _waitTime = 0.1f;     // seconds per character
	float _remainTime = 0;
	std::string _outputMessage;
};

} // namespace Msg

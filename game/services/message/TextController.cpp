#include "game/services/message/TextController.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "game/services/message/MessageAcquire.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageReader.h"

#include <climits>

namespace Msg {

void TextController::SetupMessage(int id) {
	const MessageManager& messages = *MessageManager::Instance();
	_waitTime = messages.TextSpeed();
	_state = State::Finish;
	if (!messages.GetRawMessage(id, _message)) return;
	_curNum = 0;
	_remainTime = _waitTime;
	_outputMessage.clear();
	_state = State::Start;
}

void TextController::Update() {
	if (_state != State::Start) return;
	_remainTime -= Time::UnscaledDelta();
	if (_remainTime > 0) return;
	_remainTime = _waitTime;
	Show(++_curNum);
}

void TextController::DisplayAll() {
	if (_state != State::Finish) Show(INT_MAX);
}

void TextController::Pause() {
	if (_state == State::Start) _state = State::Pause;
}

void TextController::Unpause() {
	if (_state == State::Pause) _state = State::Start;
}

void TextController::Show(int characters) {
	MessageReader reader(_message);
	_outputMessage.clear();
	std::string open; // mark-up: c and s
	bool goesOn = true;
	while (goesOn && characters > 0) {
		const MessageReader::Unit unit = reader.Next();
		if (unit == MessageReader::Unit::End) {
			goesOn = false;
		} else if (unit == MessageReader::Unit::Character) {
			goesOn = MessageAcquire::Append(_outputMessage, reader.Character());
			characters--;
		} else {
			const MsgCode code = reader.Code();
			if (code == MsgCode::color || code == MsgCode::size) open += code == MsgCode::color ? 'c' : 's';
			if ((code == MsgCode::color_end || code == MsgCode::size_end) && !open.empty()) open.pop_back();

			MessageAcquire::Insertion inserted = MessageAcquire::Insert(reader);
			std::size_t end = 0;
			for (; end < inserted.typed.size() && characters > 0; characters--) ::Text::Next(inserted.typed, end);
			inserted.typed.resize(end);
			goesOn = MessageAcquire::Append(_outputMessage, inserted);
		}
	}
	if (!goesOn) _state = State::Finish;
	for (; !open.empty(); open.pop_back()) {
		MessageAcquire::Append(_outputMessage, open.back() == 'c' ? "</color>" : "</size>");
	}
}

} // namespace Msg

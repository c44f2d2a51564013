/*
 * Types out a message by building its visible part anew at each step. SetupMessage fetches the
 * encoded bytes, Update raises the number of characters due whenever the wait is over, and Show
 * reads the message from its start until that many are out. Pausing only changes the state, so
 * typing goes on from the same count. Inserted names and numbers are typed letter by letter too,
 * while mark-up takes no time.
 */
#include "game/services/message/TextController.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "game/services/message/MessageAcquire.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageReader.h"

#include <climits>

namespace Msg {

namespace {

// The place behind the mark-up that stands here, if any does.
std::size_t SkipMarkup(std::string_view text, std::size_t position) {
	for (const char* tag : {"<color=#", "</color>", "<size=", "</size>"}) {
		const std::size_t end = text.find('>', position);
		// Calls itself to get past several tags in a row. A tag without its '>' is treated as
		// ordinary text.
		if (end != text.npos && text.substr(position).starts_with(tag)) return SkipMarkup(text, end + 1);
	}
	return position;
}

// The mark-up that the text opens and doesn't close, outermost first: c for a colour, s for a size.
std::string OpenMarkup(std::string_view text) {
	std::string open;
	for (std::size_t at = text.find('<'); at != text.npos; at = text.find('<', at + 1)) {
		const std::string_view tag = text.substr(at);
		if (tag.starts_with("<color=#") || tag.starts_with("<size=")) open += tag[1];
		// A closing tag takes off the innermost open one of either kind, so this relies on proper
		// nesting.
		if ((tag.starts_with("</color>") || tag.starts_with("</size>")) && !open.empty()) open.pop_back();
	}
	return open;
}

int CountCharacters(std::string_view text) {
	int count = 0;
	for (std::size_t at = SkipMarkup(text, 0); at < text.size(); at = SkipMarkup(text, at)) {
		::Text::Next(text, at);
		count++;
	}
	return count;
}

}

void TextController::SetupMessage(Id<MsgId> id) {
	const MessageManager& messages = *MessageManager::Instance();
	_waitTime = messages.TextSpeed();
	// Stays finished when the message can't be fetched, so that Update and DisplayAll do nothing.
	_state = State::Finish;
	if (!messages.GetRawMessage(id, _message)) return;
	_curNum = 0;
	_visibleCharacters = 0;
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
	// Works during a pause too, and the larger count makes Show run to the end of the message.
	if (_state != State::Finish) Show(INT_MAX);
}

void TextController::Pause() {
	if (_state == State::Start) _state = State::Pause;
}

void TextController::Unpause() {
	if (_state == State::Pause) _state = State::Start;
}

// With "Hi " followed by an inserted "Anna", due = 5 spends three on the letters and the space and
// two on the name, which gives "Hi An". Finish comes only when End is read, and that takes a due
// character to spare: the seven characters are out at 7, but the state changes at 8.
void TextController::Show(int due) {
	MessageReader reader(_message);
	_outputMessage.clear();
	bool goesOn = true;
	while (goesOn && due > 0) {
		const MessageReader::Unit unit = reader.Next();
		if (unit == MessageReader::Unit::End) {
			goesOn = false;
		} else if (unit == MessageReader::Unit::Character) {
			goesOn = MessageAcquire::Append(_outputMessage, reader.Character());
			due--;
		} else {
			MessageAcquire::Insertion inserted = MessageAcquire::Insert(reader);
			std::size_t end = SkipMarkup(inserted.typed, 0);
			for (; end < inserted.typed.size() && due > 0; due--) {
				::Text::Next(inserted.typed, end);
				// Tags right behind a character come along with it, so the cut below never falls
				// inside a tag.
				end = SkipMarkup(inserted.typed, end);
			}
			inserted.typed.resize(end);
			goesOn = MessageAcquire::Append(_outputMessage, inserted);
		}
	}
	if (!goesOn) _state = State::Finish;
	_visibleCharacters = CountCharacters(_outputMessage);
	// Closes from the inside out: "cs" stands for a size within a colour, so </size> is added
	// before </color>.
	for (std::string open = OpenMarkup(_outputMessage); !open.empty(); open.pop_back()) {
		MessageAcquire::Append(_outputMessage, open.back() == 'c' ? "</color>" : "</size>");
	}
}

} // namespace Msg

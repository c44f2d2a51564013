/*
 * Splits an encoded message into characters and control codes. Each call to Next takes one unit
 * off the front of _rest and leaves the result in the members that the accessors return, so read
 * them before the next call. Texts are views into the caller's bytes, which must outlive their
 * use.
 */
#include "game/services/message/MessageReader.h"

#include <algorithm>

namespace Msg {

MessageReader::MessageReader(std::span<const uint8_t> text)
	: _rest(reinterpret_cast<const char*>(text.data()), text.size()) {}

MessageReader::Unit MessageReader::Next() {
	constexpr char lineBreak = 0x0D, code = char(0xFF);
	if (_rest.empty() || _rest[0] == 0) return Unit::End;
	if (_rest[0] == code) {
		_rest.remove_prefix(1);
		if (ReadCode()) return Unit::Code;
		_rest = {}; // the message ends within the code
		return Unit::End;
	}
	const auto isContinuation = [](char byte) { return (byte & 0xC0) == 0x80; };
	// The first byte is taken whatever it is, so even a stray continuation byte moves the reader
	// on.
	const auto end = std::find_if_not(_rest.begin() + 1, _rest.end(), isContinuation);
	const auto length = std::size_t(end - _rest.begin());
	_character = _rest[0] == lineBreak ? "\n" : _rest.substr(0, length);
	_rest.remove_prefix(length);
	return Unit::Character;
}

bool MessageReader::ReadCode() {
	uint32_t code = 0, unused = 0;
	if (!Take(1, code)) return false;
	_code = MsgCode(code);
	switch (ParametersOf(_code)) {
	case MsgParameters::None:
		return true;
	case MsgParameters::Color:
		return Take(4, _number);
	case MsgParameters::Number:
		return Take(2, _number);
	case MsgParameters::Text:
		return Take(2, unused) && TakeText(0);
	case MsgParameters::Variants:
		return Take(2, unused) && TakeText(0) && Take(2, unused) && TakeText(1);
	case MsgParameters::NumberAndVariants:
		return Take(2, _number) && Take(2, unused) && TakeText(0) && Take(2, unused) && TakeText(1);
	}
	return false;
}

bool MessageReader::Take(std::size_t bytes, uint32_t& value) {
	if (_rest.size() < bytes) return false;
	value = 0;
	// The lowest byte comes first: 34 12 in the file gives 0x1234.
	for (std::size_t i = 0; i < bytes; i++) value |= uint32_t(uint8_t(_rest[i])) << 8 * i;
	_rest.remove_prefix(bytes);
	return true;
}

bool MessageReader::TakeText(int variant) {
	// Without a closing 0, find returns npos and the text runs to the end of the message.
	const std::size_t end = std::min(_rest.find('\0'), _rest.size());
	_texts[std::size_t(variant)] = _rest.substr(0, end);
	_rest.remove_prefix(std::min(end + 1, _rest.size()));
	return true;
}

} // namespace Msg

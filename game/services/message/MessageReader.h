#pragma once

#include "game/services/message/MsgCode.h"

#include <array>
#include <span>
#include <string_view>

namespace Msg {

// Walks through a text as it stands in a message file, character by character and code by code. Never
// reads behind the end of the file, wherever it lies.
class MessageReader {
public:
	explicit MessageReader(std::span<const uint8_t> text);

	enum class Unit { End, Character, Code };
	Unit Next();

	std::string_view Character() const { return _character; } // the character as UTF-8

	// The control code and its parameters.
	MsgCode Code() const { return _code; }
	uint32_t Number() const { return _number; }
	std::string_view Text(int variant = 0) const { return _texts[std::size_t(variant)]; }

private:
	bool ReadCode();
	bool Take(std::size_t bytes, uint32_t& value);
	bool TakeText(int variant);

	std::string_view _rest;
	std::string_view _character;
	MsgCode _code{};
	uint32_t _number = 0;
	std::array<std::string_view, 2> _texts;
};

} // namespace Msg

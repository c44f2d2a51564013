#pragma once

#include "engine/base/Binary.h"

#include <string>
#include <string_view>

namespace Msg {

class MessageReader;

// Turns a message as it stands in its file into the text that the player reads: names, numbers and
// mark-up take the places of their codes.
class MessageAcquire {
public:
	// Empty when there is no such message. At most 511 bytes; what goes beyond is cut off.
	static std::string GetMessage(int messageId);
	static void GetMessage(int messageId, std::string& text); // reuses the memory of `text`
	static std::string GetMessage(std::string_view messageLabel);

	// 512 bytes from the message's first one on, with whatever follows it in the file.
	static bool GetRawMessage(int messageId, Bytes& result);

	static constexpr std::size_t BufferLength = 512;

	// What a code puts into the text. Typewriters show the first part at once and type the second.
	struct Insertion {
		std::string atOnce;
		std::string typed;
	};
	static Insertion Insert(const MessageReader& code);

	// Adds as much as a text may still hold: characters and mark-up are whole or left out. False when
	// something didn't fit: then the text ends here.
	static bool Append(std::string& text, std::string_view more);
	static bool Append(std::string& text, const Insertion& inserted);
};

} // namespace Msg

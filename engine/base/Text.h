#pragma once

#include <fmt/core.h>

#include <string>
#include <string_view>
#include <vector>

// Format("{} of {}", 3, name). All text is UTF-8.
template <class... Args>
std::string Format(fmt::format_string<Args...> format, Args&&... args) {
	return fmt::vformat(format, fmt::make_format_args(args...));
}

// Throws an error with a formatted message.
[[noreturn]] void Fail(std::string text);
template <class... Args>
[[noreturn]] void Fail(fmt::format_string<Args...> format, Args&&... args)
	requires(sizeof...(Args) > 0)
{
	Fail(fmt::vformat(format, fmt::make_format_args(args...)));
}

namespace Text {

std::string_view Trim(std::string_view text);
// "a,,b" gives three parts, "" one.
std::vector<std::string_view> Split(std::string_view text, char separator);
std::string Replace(std::string_view text, std::string_view what, std::string_view with);
// Changes ASCII letters only.
std::string Lower(std::string_view text);

// Reads the character at a byte position and moves behind it. An invalid byte is read as U+FFFD.
char32_t Next(std::string_view text, std::size_t& position);
void Append(std::string& text, char32_t character);
std::size_t CountCharacters(std::string_view text);
bool IsUtf8(std::string_view text);

} // namespace Text

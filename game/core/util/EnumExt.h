#pragma once

#include "engine/base/EnumNames.h"

#include <charconv>
#include <string_view>
#include <type_traits>

namespace EnumExt {

// Parses a member's name or number, with or without blanks around it. False for anything else; the result is then
// a number that no member has.
template <class T>
bool TryParse(std::string_view s, T& res) {
	constexpr std::string_view blanks = " \t\r\n";
	std::size_t begin = s.find_first_not_of(blanks);
	if (begin == s.npos) return false;
	s = s.substr(begin, s.find_last_not_of(blanks) + 1 - begin);
	if (ParseEnumName(s, res)) return true;

	if (s.front() == '+') s.remove_prefix(1);
	std::underlying_type_t<T> number;
	auto [end, error] = std::from_chars(s.data(), s.data() + s.size(), number);
	if (error != std::errc() || end != s.data() + s.size()) return false;
	res = T(number);
	return !EnumName(res).empty();
}

} // namespace EnumExt

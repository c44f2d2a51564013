#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <string_view>
#include <utility>

// The members of an enumeration by name, read from the compiler: for data files and
// the log. Knows the values from EnumFirst to EnumLast; specialise those for others.
// The enumeration is an `enum class` or has a fixed underlying type.
template <class E>
inline constexpr int EnumFirst = -1;
template <class E>
inline constexpr int EnumLast = 126;

namespace enum_names {

template <auto Value>
constexpr std::string_view NameOf() {
	std::string_view function =
		__PRETTY_FUNCTION__; // "… [Value = farm::Crop::Turnip]", or "(farm::Crop)7" for no member
	std::size_t begin = function.rfind("Value = ") + 8;
	std::string_view name = function.substr(begin, function.size() - begin - 1);
	std::size_t scope = name.rfind("::");
	if (scope != name.npos) name.remove_prefix(scope + 2);
	bool isNumber = name.find(')') != name.npos || name.front() == '-' || (name.front() >= '0' && name.front() <= '9');
	return isNumber ? std::string_view() : name;
}

// One constant for each value, because the compiler limits the work for a single constant.
template <auto Value>
inline constexpr std::string_view nameOf = NameOf<Value>();

template <class E, int... Offsets>
constexpr auto Names(std::integer_sequence<int, Offsets...>) {
	return std::array<std::string_view, sizeof...(Offsets)>{nameOf<static_cast<E>(EnumFirst<E> + Offsets)>...};
}

template <class E>
inline constexpr auto names = Names<E>(std::make_integer_sequence<int, EnumLast<E> - EnumFirst<E> + 1>());

}

// Empty for a value that isn't a member.
template <class E>
constexpr std::string_view EnumName(E value) {
	const std::int64_t index = std::int64_t(value) - EnumFirst<E>;
	return index < 0 || index >= int(enum_names::names<E>.size()) ? std::string_view() : enum_names::names<E>[index];
}

// False, and the value as it was, when no member has that name.
template <class E>
constexpr bool ParseEnumName(std::string_view name, E& value) {
	for (std::size_t i = 0; i < enum_names::names<E>.size(); i++) {
		if (!name.empty() && enum_names::names<E>[i] == name) {
			value = static_cast<E>(EnumFirst<E> + int(i));
			return true;
		}
	}
	return false;
}

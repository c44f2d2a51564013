#pragma once

#include <concepts>
#include <cstdint>
#include <type_traits>

// A parameter that names a row of one table. It takes that table's key, or a number that was counted or
// came from a script; the key of any other table doesn't compile. The record need only be declared:
//
//	void PlaySe(Id<SOUNDFILE> sound);
//
// Members and results are the key type itself, SOUNDFILE::Defs.
template <class Record>
class Id {
public:
	constexpr Id(std::integral auto number) : _number(int32_t(number)) {}
	template <class Key>
		requires std::is_enum_v<Key> && std::same_as<decltype(RecordOf(Key())), Record*>
	constexpr Id(Key key) : _number(key) {}

	constexpr operator int32_t() const { return _number; }
	template <class R = Record>
	constexpr R::Defs Key() const {
		return typename R::Defs(_number);
	}

private:
	int32_t _number;
};

// The records that the services take ids of.
struct EFFECTFILE;
struct ITEMPARAM;
struct MsgId;
struct SOUNDFILE;
struct UIASSETPATH;

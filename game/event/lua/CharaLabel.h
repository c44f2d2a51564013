#pragma once

#include "engine/base/EnumNames.h"

#include <cstdint>

namespace Kestle::Lua {

// The slots in which an event keeps the characters that it commands. Player always means the player.
enum class CharaLabel : int32_t {
	Chara0,
	Chara1,
	Chara2,
	Chara3,
	Chara4,
	Chara5,
	Chara6,
	Chara7,
	Chara8,
	Chara9,
	Chara10,
	Chara11,
	Chara12,
	Chara13,
	Chara14,
	Chara15,
	Chara16,
	Chara17,
	Chara18,
	Chara19,
	System,
	Player,
	Dummy,
};
inline constexpr int CHARA_LABELS = int(CharaLabel::Dummy) + 1;

} // namespace Kestle::Lua

template <>
inline constexpr int EnumFirst<Kestle::Lua::CharaLabel> = 0;
template <>
inline constexpr int EnumLast<Kestle::Lua::CharaLabel> = Kestle::Lua::CHARA_LABELS - 1;

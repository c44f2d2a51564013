#pragma once

#include <cstdint>

namespace Msg {

// What a text can ask for between its letters: mark-up, values, names, one of several wordings. Writers
// name these codes in braces: "{p_name}, you have {plural 0 turnip|turnips}". content/messages/README.md tells
// what each one does.
//
// In message files a code is a byte 0xFF, its number and its parameters (see MessageReader). 0x0D breaks
// the line and 0x00 ends the text.
enum class MsgCode : uint8_t {
	color = 1,
	color_end,
	size,
	size_end,
	ruby,
	ruby_end,
	font,
	space,
	p_name,
	arg_mes,
	arg_num,
	arg_time,
	arg_money,
	gender_pl,
	gender_ch,
	plural,
	key_action,
	ch_name,
	quest_elapsed,
	arg_ampm,
	arg_num_day,
	arg_season,
	arg_shape,
	arg_color,
	arg_place,
	arg_category,
	arg_table,
	o_name,
	p_ranch,
	m_name,
};

// What stands behind a code's number in a message file.
enum class MsgParameters : uint8_t {
	None,
	Color,    // u32: R, G, B, A from the highest byte to the lowest
	Number,   // u16
	Text,     // 2 unused bytes, a text that ends with 0
	Variants, // two of these
	NumberAndVariants,
};

constexpr MsgParameters ParametersOf(MsgCode code) {
	switch (code) {
	case MsgCode::color:
		return MsgParameters::Color;
	case MsgCode::gender_pl:
	case MsgCode::gender_ch:
		return MsgParameters::Variants;
	case MsgCode::plural:
		return MsgParameters::NumberAndVariants;
	case MsgCode::ruby:
	case MsgCode::key_action:
	case MsgCode::quest_elapsed:
	case MsgCode::arg_table:
		return MsgParameters::Text;
	case MsgCode::color_end:
	case MsgCode::size_end:
	case MsgCode::ruby_end:
	case MsgCode::p_name:
	case MsgCode::ch_name:
	case MsgCode::o_name:
	case MsgCode::p_ranch:
	case MsgCode::m_name:
		return MsgParameters::None;
	default: // also for unknown codes
		return MsgParameters::Number;
	}
}

} // namespace Msg

#pragma once

#include "engine/base/EnumNames.h"

#include <cstdint>

namespace Msg {

// Where texts belong: each group has its file in each language. The texts to read and write stand in
// content/messages/, in a file of the group's name.
enum class GroupId : int32_t {
	test = 101,
	item_name = 104,
	ui,
	achievement,
	field_name,
	chara_name,
	item_detail = 110,
	auto_talk,
	quest_title = 120,
	quest_detail,
	system_common,
	system_tips = 129,
	chara_detail,
	animal_name,
	animal_detail,
	dear_common = 145,
	item_dishes = 147,
	event_competition,
	main_chapter01 = 151,
	main_chapter02,
	main_chapter03,
	main_chapter04,
	main_chapter05,
	main_chapter06,
	main_chapter07,
	main_chapter08,
	main_chapter09,
	main_chapter10,
	event_festival,
	quest_talk = 163,
	item_features = 165,
	dear_01_ptn,
	dear_02_ana,
	dear_03_ygo,
	dear_04_sro,
	dear_05_brd,
	dear_06_hrt,
	dear_07_mrk,
};

} // namespace Msg

template <>
inline constexpr int EnumFirst<Msg::GroupId> = int(Msg::GroupId::test);
template <>
inline constexpr int EnumLast<Msg::GroupId> = int(Msg::GroupId::dear_07_mrk);

#pragma once

#include <span>

#include "masterdata/EVENTINVOCATIONTYPE.h"
#include "masterdata/EVENTLIST_CHANGE_FLAG.h"
#include "masterdata/EVENTLIST_CONDITION.h"
#include "masterdata/MsgId.h"
#include "masterdata/TournamentType.h"

// An event of any of the 22 event lists. Their records are alike but for the number of conditions and
// flags. Made from a row when it is needed: const IEventList event = TableAccessor::EventList()->Item(uid);
struct IEventList {
	template <class Record>
	IEventList(const Record& row)
		: uid(row.uid), macro_path(row.macro_path), name(row.name), invocation_type(row.invocation_type),
		  hide_ui(row.hide_ui), ride(row.ride), can_move(row.can_move), start_quest_id(row.start_quest_id),
		  enable_tournament(row.enable_tournament), assetbundle(row.assetbundle), can_skip(row.can_skip),
		  Condition(row.condition.begin(), row.condition.end()),
		  Change_flag(row.change_flag.begin(), row.change_flag.end()) {}

	int32_t uid;
	std::string_view macro_path;
	MsgId::Defs name;
	EVENTINVOCATIONTYPE::Defs invocation_type;
	int32_t hide_ui;
	int32_t ride;
	int32_t can_move;
	uint32_t start_quest_id;
	TOURNAMENTTYPE::Defs enable_tournament;
	int32_t assetbundle;
	bool can_skip;
	std::span<const EVENTLIST_CONDITION> Condition;
	std::span<const EVENTLIST_CHANGE_FLAG> Change_flag;
};

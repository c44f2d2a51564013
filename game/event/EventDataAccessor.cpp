/*
 * Makes many event tables readable as if they were one. The thousands of a uid select a table,
 * which is then asked for the whole uid. One constant array describes the tables, and the row
 * lookups, the search by key and the listing of uids all walk it. The column readers share a
 * template that checks that the row exists before reading it, while GetData makes no such check.
 */
#include "game/event/EventDataAccessor.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/EventListKeys.h"
#include "masterdata/EventList_Chapter01Keys.h"
#include "masterdata/EventList_Chapter02Keys.h"
#include "masterdata/EventList_Chapter03Keys.h"
#include "masterdata/EventList_Chapter04Keys.h"
#include "masterdata/EventList_Chapter05Keys.h"
#include "masterdata/EventList_Chapter06Keys.h"
#include "masterdata/EventList_Chapter07Keys.h"
#include "masterdata/EventList_Chapter08Keys.h"
#include "masterdata/EventList_Chapter09Keys.h"
#include "masterdata/EventList_Chapter10Keys.h"
#include "masterdata/EventList_CommonKeys.h"
#include "masterdata/EventList_Common_TalkKeys.h"
#include "masterdata/EventList_Dear_AnaKeys.h"
#include "masterdata/EventList_Dear_BrdKeys.h"
#include "masterdata/EventList_Dear_ChfKeys.h"
#include "masterdata/EventList_Dear_HrtKeys.h"
#include "masterdata/EventList_Dear_MrkKeys.h"
#include "masterdata/EventList_Dear_SroKeys.h"
#include "masterdata/EventList_Dear_YgoKeys.h"
#include "masterdata/EventList_FestivalKeys.h"
#include "masterdata/EventList_QuestKeys.h"

namespace evet::EventDataAccessor {

namespace {

constexpr int32_t UIDS_A_LIST = 1000;

// Each table has its own record type, so the access to it is kept as plain function pointers,
// which gives all of them one shape.
struct List {
	int32_t thousands;
	std::span<const TableKey> keys;
	bool (*has)(int32_t uid);
	IEventList (*row)(int32_t uid);
	void (*addUids)(std::vector<int32_t>& uids);
};

template <class Record, auto Table>
constexpr List ListOf(int32_t thousands) {
	// Table() is called inside the lambdas, at each use. Building the constant array therefore
	// touches no table, and the tables need not be loaded by then.
	return {thousands, TABLE_KEYS<Record>, [](int32_t uid) { return Table()->HasRecord(uid); },
			[](int32_t uid) { return IEventList(Table()->Item(uid)); },
			[](std::vector<int32_t>& uids) {
				for (const Record& row : *Table()) uids.push_back(row.uid);
			}};
}

// The order counts for FindUid, which takes the first match, and for GetEnumerator. The thousands
// have gaps: 11 to 19, 21, 22 and 29 have no list, so uid 21005 finds none.
constexpr List LISTS[] = {
	ListOf<EVENTLIST, &TableAccessor::EventList>(0),
	ListOf<EVENTLIST_CHAPTER01, &TableAccessor::EventList_Chapter01>(1),
	ListOf<EVENTLIST_CHAPTER02, &TableAccessor::EventList_Chapter02>(2),
	ListOf<EVENTLIST_CHAPTER03, &TableAccessor::EventList_Chapter03>(3),
	ListOf<EVENTLIST_CHAPTER04, &TableAccessor::EventList_Chapter04>(4),
	ListOf<EVENTLIST_CHAPTER05, &TableAccessor::EventList_Chapter05>(5),
	ListOf<EVENTLIST_CHAPTER06, &TableAccessor::EventList_Chapter06>(6),
	ListOf<EVENTLIST_CHAPTER07, &TableAccessor::EventList_Chapter07>(7),
	ListOf<EVENTLIST_CHAPTER08, &TableAccessor::EventList_Chapter08>(8),
	ListOf<EVENTLIST_CHAPTER09, &TableAccessor::EventList_Chapter09>(9),
	ListOf<EVENTLIST_CHAPTER10, &TableAccessor::EventList_Chapter10>(10),
	ListOf<EVENTLIST_DEAR_CHF, &TableAccessor::EventList_Dear_Chf>(20),
	ListOf<EVENTLIST_DEAR_YGO, &TableAccessor::EventList_Dear_Ygo>(23),
	ListOf<EVENTLIST_DEAR_BRD, &TableAccessor::EventList_Dear_Brd>(24),
	ListOf<EVENTLIST_DEAR_SRO, &TableAccessor::EventList_Dear_Sro>(25),
	ListOf<EVENTLIST_DEAR_ANA, &TableAccessor::EventList_Dear_Ana>(26),
	ListOf<EVENTLIST_DEAR_HRT, &TableAccessor::EventList_Dear_Hrt>(27),
	ListOf<EVENTLIST_DEAR_MRK, &TableAccessor::EventList_Dear_Mrk>(28),
	ListOf<EVENTLIST_FESTIVAL, &TableAccessor::EventList_Festival>(30),
	ListOf<EVENTLIST_QUEST, &TableAccessor::EventList_Quest>(31),
	ListOf<EVENTLIST_COMMON, &TableAccessor::EventList_Common>(32),
	ListOf<EVENTLIST_COMMON_TALK, &TableAccessor::EventList_Common_Talk>(33),
};

const List* FindList(int32_t uid) {
	for (const List& list : LISTS) {
		// Integer division rounds towards zero, so -5 / 1000 is 0 and would match the first list
		// without the sign check. A uid of 23004 gives 23 and so EVENTLIST_DEAR_YGO.
		if (uid >= 0 && list.thousands == uid / UIDS_A_LIST) return &list;
	}
	return nullptr;
}

// T follows from the type of the column, so the empty result is 0, false or an empty view as the
// column requires.
template <class T>
T Column(int32_t uid, T IEventList::* column) {
	const List* list = FindList(uid);
	if (!list) return {};
	// Has to come before the row is fetched, because row() does not report a missing uid but hands
	// back another row.
	if (!list->has(uid)) ThrowUnknownUid(uid);
	return list->row(uid).*column;
}

} // namespace

std::optional<IEventList> GetData(int32_t uid) {
	// Empty only if no list covers the thousands. A result is thus no proof that the uid exists.
	const List* list = FindList(uid);
	return list ? std::optional(list->row(uid)) : std::nullopt;
}

int32_t uid(int32_t uid) { return Column(uid, &IEventList::uid); }
std::string_view macro_path(int32_t uid) { return Column(uid, &IEventList::macro_path); }
MsgId::Defs name(int32_t uid) { return Column(uid, &IEventList::name); }
EVENTINVOCATIONTYPE::Defs invocation_type(int32_t uid) { return Column(uid, &IEventList::invocation_type); }
int32_t hide_ui(int32_t uid) { return Column(uid, &IEventList::hide_ui); }
int32_t ride(int32_t uid) { return Column(uid, &IEventList::ride); }
int32_t can_move(int32_t uid) { return Column(uid, &IEventList::can_move); }
uint32_t start_quest_id(int32_t uid) { return Column(uid, &IEventList::start_quest_id); }
TOURNAMENTTYPE::Defs enable_tournament(int32_t uid) { return Column(uid, &IEventList::enable_tournament); }
int32_t assetbundle(int32_t uid) { return Column(uid, &IEventList::assetbundle); }
bool can_skip(int32_t uid) { return Column(uid, &IEventList::can_skip); }

std::string_view GetLabel(int32_t uid) {
	if (const List* list = FindList(uid)) {
		// Searches the keys and not the table, so a uid without a row gives the fallback text
		// instead of an exception.
		for (const TableKey& key : list->keys) {
			if (key.value == uid) return key.name;
		}
	}
	return "Invalid UID.";
}

std::optional<int32_t> FindUid(std::string_view label) {
	for (const List& list : LISTS) {
		for (const TableKey& key : list.keys) {
			if (key.name == label) return int32_t(key.value);
		}
	}
	return std::nullopt;
}

std::vector<int32_t> GetEnumerator() {
	std::vector<int32_t> uids;
	for (const List& list : LISTS) list.addUids(uids);
	return uids;
}

} // namespace evet::EventDataAccessor

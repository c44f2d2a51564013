#pragma once

#include "game/masterdata/IEventList.h"

#include <optional>
#include <string_view>
#include <vector>

// Reads the row of an event from whichever of the 22 event lists holds it: the thousands of its uid tell which.
// For a uid of no list, the columns read as 0. For one that its list lacks they throw, and GetData gives the
// list's first row.
namespace evet::EventDataAccessor {

std::optional<IEventList> GetData(int32_t uid);

int32_t uid(int32_t uid);
std::string_view macro_path(int32_t uid);
MsgId::Defs name(int32_t uid);
EVENTINVOCATIONTYPE::Defs invocation_type(int32_t uid);
int32_t hide_ui(int32_t uid);
int32_t ride(int32_t uid);
int32_t can_move(int32_t uid);
uint32_t start_quest_id(int32_t uid);
TOURNAMENTTYPE::Defs enable_tournament(int32_t uid);
int32_t assetbundle(int32_t uid);
bool can_skip(int32_t uid);

std::string_view GetLabel(int32_t uid);                 // the row's key, or "Invalid UID."
std::optional<int32_t> FindUid(std::string_view label); // in the first list that has such a key
std::vector<int32_t> GetEnumerator();                   // every uid, list by list

} // namespace evet::EventDataAccessor

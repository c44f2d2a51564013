#pragma once

#include "game/core/state/GameInfo.h"

#include <algorithm>

namespace item {

// How rows of goods and letters wait for the story: every flag of the first list is set, and one of the second,
// unless it is empty. A 0 in either list is no flag.
template <class All, class Any>
bool AreFlagsMet(const All& all, const Any& any) {
	const auto isNone = [](int32_t flag) { return flag == 0; };
	const auto isSet = [](int32_t flag) { return flag != 0 && GameInfo::Instance()->GetEventFlag(flag); };
	return std::ranges::all_of(all, [&](int32_t flag) { return isNone(flag) || isSet(flag); }) &&
		   (std::ranges::all_of(any, isNone) || std::ranges::any_of(any, isSet));
}

}

/*
 * Turns season and weekday numbers that count from 0 into row ids, by adding them to the id of the
 * first row.
 */
#include "game/core/util/CalenderUtil.h"

#include "engine/base/Text.h"
#include "game/core/state/GameInfo.h"

#include "masterdata/MsgId.h"
#include "masterdata/UIAssetPath.h"

namespace {

// The rows of a calendar thing follow each other.
int32_t Nth(int32_t first, int32_t index, int32_t count) {
	// Weekday 0 gives CALENDER_SUNDAY itself; -1 or WEEK_MAX fails here, as the sum would be the
	// id of an unrelated row.
	if (index < 0 || index >= count) Fail("the calendar has no number {} of {}", index, count);
	return first + index;
}

}

int32_t CalenderUtil::GetSeasonTexturePathId(int32_t season) {
	return Nth(UIASSETPATH::icon_season_001_00, season, SEASONS);
}
int32_t CalenderUtil::GetSeasonMiniTexturePathId(int32_t season) {
	return Nth(UIASSETPATH::icon_season_002_00, season, SEASONS);
}
uint32_t CalenderUtil::GetSeasonMsgId(int32_t season) { return uint32_t(Nth(MsgId::CALENDER_SPRING, season, SEASONS)); }
uint32_t CalenderUtil::GetWeekMsgId(int32_t weekday) {
	return uint32_t(Nth(MsgId::CALENDER_SUNDAY, weekday, WEEK_MAX));
}
// GameInfo's year 0 becomes year 1.
int32_t CalenderUtil::GetCurrentYear() { return GameInfo::Instance()->Year() + 1; }

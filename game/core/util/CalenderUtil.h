#pragma once

#include <cstdint>

// Texts and pictures of the calendar, by season from 0 and weekday from 0, which is Sunday.
class CalenderUtil {
public:
	static constexpr int WEEK_MAX = 7;

	// Large and small pictures, as rows of UIASSETPATH.
	static int32_t GetSeasonTexturePathId(int32_t season);
	static int32_t GetSeasonMiniTexturePathId(int32_t season);
	// Rows of MSGID.
	static uint32_t GetSeasonMsgId(int32_t season);
	static uint32_t GetWeekMsgId(int32_t weekday);

	// Counts from 1, as shown to players.
	static int32_t GetCurrentYear();
};

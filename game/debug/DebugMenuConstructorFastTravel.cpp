/*
 * Sets the event flag of each place in the fast travel table, passing over rows whose flag is 0.
 */
#include "game/debug/DebugMenuConstructorFastTravel.h"

#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FastTravel.h"

void DebugMenuConstructorFastTravel::OpenAllFastTravel() {
	const auto places = TableAccessor::FastTravel();
	for (uint32_t i = 0; i < places->GetSize(); i++) {
		const int32_t flag = places->GetDataFromIndex(i).eventFlag;
		if (flag != 0) GameInfo::Instance()->SetEventFlag(flag, true);
	}
}

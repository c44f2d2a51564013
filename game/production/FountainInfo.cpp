#include "game/production/FountainInfo.h"

#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

namespace fountain {

void FountainInfo::Initialize() {
	_cropToSeed = {};
	_increaseSeed = {};
}

void FountainInfo::OnDayFinished() {
	if (_increaseSeed.seedId) _increaseSeed.isElapsedDay = true;
	if (_cropToSeed.seedId) _cropToSeed.time = std::max(_cropToSeed.time - 1, 0);
}

// The first version measured the time otherwise: there, a seed that was on its way begins anew.
void FountainInfo::Fields(SaveFields& fields) {
	const int32_t version = fields.Version(S_VERSION);
	fields.Row(_cropToSeed.seedId, TableAccessor::ItemParam());
	if (version == 1) {
		float time = 0;
		fields.Float(time);
		_cropToSeed.time = time > 0 ? CROP_TO_SEED_DAYS : 0;
	} else {
		fields.Int(_cropToSeed.time, 0);
	}
	fields.Row(_increaseSeed.seedId, TableAccessor::ItemParam());
	fields.Bool(_increaseSeed.isElapsedDay);
}

}

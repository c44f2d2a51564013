/*
 * Keeps a character's sight limits, which ReadSight fills from the table and the debug record may
 * overwrite until the next ReadSight, and tests offsets against them.
 */
#include "game/chara/TargetControllerBase.h"

#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SearchParam.h"

namespace chara {

const SEARCHPARAM& TargetControllerBase::ReadSight() {
	const SEARCHPARAM& row = TableAccessor::SearchParam()->Item(_owner->Get<CharacterBase>()->Param().search_param);
	_range = row.Search.range;
	_sightH = row.Search.angle_h;
	_sightV = row.Search.angle_v;
	return row;
}

// Range counts height, and the vertical angle is measured from the horizon, whatever the owner's
// pitch. With the default limits, 3 m up and 4 m ahead is within range at 5 m but fails at about
// 37 degrees.
bool TargetControllerBase::IsInSight(Vector3 offset) const {
	return offset.SqrLength() <= _range * _range && Angle(offset.Flat(), _owner->Forward().Flat()) <= _sightH &&
		   Angle(offset, offset.Flat()) <= _sightV;
}

void TargetControllerBase::SetupDebugParam(DebugCharacterParam& param) {
	param._dbgSightAngleH = _sightH;
	param._dbgSightAngleV = _sightV;
	param._dbgSightRange = _range;
}

void TargetControllerBase::ApplyDebugParam(DebugCharacterParam& param) {
	_sightH = param._dbgSightAngleH;
	_sightV = param._dbgSightAngleV;
	_range = param._dbgSightRange;
}

}

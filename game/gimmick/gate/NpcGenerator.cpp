/*
 * Chooses one spawn point from a list and puts the gate there. Conditions and chances are asked at
 * creation and on a refresh, and the answer is kept with the point; the hours are read from the
 * table during the update. ExternalUpdate takes the first point in list order that passes both, so
 * the order of the list is a priority.
 */
#include "game/gimmick/gate/NpcGenerator.h"

#include "engine/base/Random.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/NpcGeneratorParamKeys.h"

#include <algorithm>

namespace gimmick {

COMPONENT(NpcGenerator)

void NpcGenerator::Publish(Publisher& fields) {
	fields.Required("spawnPoints", &NpcGenerator::_generatorInfos);
	fields.Optional("gate", &NpcGenerator::_gate);
}

void NpcGenerator::GenetatorInfo::Publish(Publisher& fields) {
	fields.Required("id", &GenetatorInfo::_id);
	fields.Optional("at", &GenetatorInfo::_position);
}

// The row's time is the window's start and end in one number: 6001800 is from 6:00 to 18:00.
bool NpcGenerator::GenetatorInfo::IsActiveTime() const {
	const int32_t window = TableAccessor::NpcGeneratorParam()->time(_id);
	const TimeInfo now = GameInfo::Instance()->Time();
	return window < 1 || (TimeInfo(window / 10000) <= now && now < TimeInfo(window % 10000));
}

void NpcGenerator::GenetatorInfo::CheckEnable() {
	const NPCGENERATORPARAM& row = TableAccessor::NpcGeneratorParam()->Item(_id);
	// The chance is drawn here and stored, so that a point doesn't come and go from frame to
	// frame. Nothing is drawn when the conditions fail.
	_isEnable = evet::EventController::CheckConditions(nullptr, row.condition) &&
				Random::Range(0.0f, 100.0f) <= row.probability;
}

void NpcGenerator::OnCreate() {
	if (!GimmickManager::ExistsInstance()) return;
	GimmickManager::Instance()->RegisterNpcGenerator(this);
	RefreshNpcPlacementCondition();
}

void NpcGenerator::RefreshNpcPlacementCondition() {
	for (GenetatorInfo& point : _generatorInfos) point.CheckEnable();
}

void NpcGenerator::ExternalUpdate() {
	if (!_gate) return;
	const auto found = std::ranges::find_if(_generatorInfos,
											[](const auto& point) { return point._isEnable && point.IsActiveTime(); });
	const GenetatorInfo* chosen = found == _generatorInfos.end() ? nullptr : &*found;
	// The gate is moved when the choice changes, not in each frame. A point without a position
	// counts as in use but leaves the gate where it stands.
	if (chosen && chosen != _currentActiveInfo && chosen->_position) {
		_gate->SetPos(chosen->_position->Position());
		_gate->SetRotate(chosen->_position->Rotation());
	}
	_currentActiveInfo = chosen;
}

}

/*
 * Decides for a gate whether its character belongs there, whether this is its hour, which map icon
 * it has and what is added to it on creation. For picks one variant while the gate initialises,
 * and the gate keeps it from then on. The gate joins IsEnableInfo and IsEnableTimeZone, so a
 * variant overrides just the test that matters to it and inherits a yes for the other. The answers
 * are worked out anew at each call from the save, the clock, the schedules or a generator, and
 * nothing is cached.
 */
#include "game/gimmick/gate/CharacterGateContainer.h"

#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/CharacterBase.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/event/Nominators.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/gate/NpcGenerator.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/DearParam.h"
#include "masterdata/MapIconAnimal.h"
#include "masterdata/MapIconNpc.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/TimeZoneParam.h"

namespace gimmick {

namespace {

// A wild animal, which is about at its hours until the player has taken it home.
class CharacterGateContainerAnimal final : public CharacterGateContainer {
public:
	explicit CharacterGateContainerAnimal(CHARACTERID::Defs id) : _id(id) {}

	bool IsAnimal() const override { return true; }
	bool IsEnableInfo() const override {
		// An animal without an id can't be looked up, so it counts as present. Others go as soon
		// as the barn has data for their id.
		return _id == CHARACTERID::None || !GameInfo::Instance()->AnimalHosueInfo().IsExistData(_id);
	}
	bool IsEnableTimeZone() const override {
		if (_id == CHARACTERID::None) return true;
		// The animal's row names a row of hours, which has one entry for each time zone of the
		// day. With entries 0, 1, 1, 0 and the current zone 2, the third entry is 1 and the animal
		// is about.
		const TIMEZONEPARAM& hours =
			TableAccessor::TimeZoneParam()->Item(TableAccessor::CharacterID()->spawn_time(_id));
		return hours.time_zone[int(EnvironmentManager::Instance()->TimeZone())] != 0;
	}
	int32_t MapIconId(const CharacterGate& gate) const override {
		// An icon for the exact character takes precedence. Only without one is the animal's id
		// searched for, and there the last matching row counts.
		int32_t icon = CharacterGateContainer::MapIconId(gate);
		if (icon != 0) return icon;
		for (const MAPICONANIMAL& row : *TableAccessor::MapIconAnimal()) {
			if (row.characterID == _id) icon = row.uid;
		}
		return icon;
	}
	// Leaves out what the base does to clothes.
	void OnActiveteNpc(chara::CharacterBase&) override {}

private:
	CHARACTERID::Defs _id;
};

// Somebody without a schedule, who is there while their generator has a spawn point in use.
class CharacterGateContainerMob final : public CharacterGateContainer {
public:
	explicit CharacterGateContainerMob(Ref<NpcGenerator> generator) : _generator(generator) {}

	// Makes the gate keep the icon up to date even when the player is out of range.
	bool IsVisitor() const override { return true; }
	// A generator that has been destroyed counts as a no, so the character goes with it.
	bool IsEnableInfo() const override { return _generator && _generator->IsEnableInfo(); }

private:
	Ref<NpcGenerator> _generator;
};

// A villager in a room, who is there while their day has them in that house.
class CharacterGateContainerScheduledNpc : public CharacterGateContainer {
public:
	CharacterGateContainerScheduledNpc(SCHEDULEINFO::Defs schedule, int32_t partMapId, Ref<NpcGenerator> generator)
		: ScheduleInfoId(schedule), PartMapId(partMapId), _generator(generator) {}

	bool IsEnableInfo() const override {
		// Asked on each call, as the current house changes in the course of the day. Hours aren't
		// tested separately: the inherited time zone test says yes, and the schedule alone
		// decides.
		const CharaScheduleData* data = GimmickManager::Instance()->CharaSchedule().GetScheduleData(ScheduleInfoId);
		// No data for the schedule means that the villager is nowhere, so not here either.
		if (!data || TableAccessor::HouseParam()->partmap_id(data->CurHouseId()) != PartMapId) return false;
		// A generator is optional here, and can only narrow the answer.
		return !_generator || _generator->IsEnableInfo();
	}

protected:
	SCHEDULEINFO::Defs ScheduleInfoId;

private:
	int32_t PartMapId;
	Ref<NpcGenerator> _generator;
};

// The spouse indoors, who has the talks of married life. At night their behaviour tree puts them to bed as they fade
// in.
class CharacterGateContainerDear final : public CharacterGateContainerScheduledNpc {
public:
	using CharacterGateContainerScheduledNpc::CharacterGateContainerScheduledNpc;

	void OnCreateNpc(chara::CharacterBase& ch) override {
		const DEARPARAM& dear =
			TableAccessor::DearParam()->Item(TableAccessor::NpcNoteParam()->dear(ch.Param().npc_param));
		// The gate may have added events of its own already, so these join the same controller.
		const Ref<evet::EventController> events = ch.Host().GetOrAdd<evet::EventController>();
		for (const auto& event : dear.married_events) {
			// Slots with id 0 are empty. The distance is shared by all events of the row, the
			// priority is their own.
			if (event.eventId != 0) events->AddEvent(event.eventId, dear.event_dis, event.priority);
		}
	}
};

}

std::unique_ptr<CharacterGateContainer> CharacterGateContainer::For(CharacterGate& gate, int32_t partMapId) {
	// Tested first, so a marked animal gets this variant even if its gate has a schedule or a
	// generator.
	if (const auto marker = gate.Host().Get<evet::CharacterIdNominator>()) {
		return std::make_unique<CharacterGateContainerAnimal>(marker->CharacterId);
	}
	const Ref<SceneObject> parent = gate.Host().Parent();
	const Ref<NpcGenerator> generator = parent ? parent->Get<NpcGenerator>() : nullptr;
	if (generator) {
		// The generator has to know its gate and take a step before the gate first asks the
		// container whether it is enabled.
		generator->SetCharacterGate(&gate);
		generator->ExternalUpdate();
	}
	const SCHEDULEINFO::Defs schedule = gate.GetScheduleID();
	// Without a schedule the generator alone makes the difference between a passer-by and somebody
	// who may appear at any time.
	if (schedule == SCHEDULEINFO::None) {
		return generator ? std::make_unique<CharacterGateContainerMob>(generator)
						 : std::make_unique<CharacterGateContainer>();
	}
	// Only indoors: on the field map the spouse is an ordinary scheduled villager, without the
	// talks of married life.
	if (!PartMapManager::Instance()->IsFieldMap() &&
		gate.CharacterParamId() == GameInfo::Instance()->PlayerInfo().ParentType) {
		return std::make_unique<CharacterGateContainerDear>(schedule, partMapId, generator);
	}
	return std::make_unique<CharacterGateContainerScheduledNpc>(schedule, partMapId, generator);
}

int32_t CharacterGateContainer::MapIconId(const CharacterGate& gate) const {
	const CHARACTERPARAM::Defs character = gate.CharacterParamId();
	// Returns before the search, so None is never compared with the ids in the rows.
	if (character == CHARACTERPARAM::None) return 0;
	for (const MAPICONNPC& row : *TableAccessor::MapIconNpc()) {
		// One row can serve two characters; the first match wins.
		if (row.NpcId == character || row.subNpcId == character) return row.uid;
	}
	return 0;
}

void CharacterGateContainer::OnActiveteNpc(chara::CharacterBase& ch) { ch.CloseClothsOneFrame(); }

}

#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace chara {

class FamilyManagerField;
class FamilyManagerRoom;

// Knows the parts of the loaded scenes that put the player's family into the house and the village.
class FamilyManager : public SingletonBehaviour<FamilyManager> {
public:
	// None while that scene isn't loaded.
	static Ref<FamilyManagerRoom> InstanceRoom();
	static Ref<FamilyManagerField> InstanceField();
	static bool ExistsInstanceRoom() { return bool(InstanceRoom()); }
	static bool ExistsInstanceField() { return bool(InstanceField()); }

	// A part is forgotten when it is destroyed.
	void RegisterFamilyManagerRoom(Ref<FamilyManagerRoom> room) { _room = room; }
	void RegisterFamilyManagerField(Ref<FamilyManagerField> field) { _field = field; }

	void OnDayFinished();

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	Ref<FamilyManagerRoom> _room;
	Ref<FamilyManagerField> _field;
};

} // namespace chara

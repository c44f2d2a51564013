#pragma once

#include "engine/base/Object.h"
#include "masterdata/ScheduleInfo.h"

#include <memory>

namespace chara {
class CharacterBase;
}

namespace gimmick {

class CharacterGate;
class NpcGenerator;

// What differs between gates by the kind of character that they hold. This base lets anybody appear at any time.
class CharacterGateContainer {
public:
	// The one that suits the gate: an animal's, a scheduled villager's, the spouse's at home, a generated
	// passer-by's, or this one.
	static std::unique_ptr<CharacterGateContainer> For(CharacterGate& gate, int32_t partMapId);
	virtual ~CharacterGateContainer() = default;

	virtual bool IsAnimal() const { return false; }
	virtual bool IsVisitor() const { return false; } // has no house, and leaves the village between their hours
	// Whether the character belongs here now, and whether it is about at this time of day.
	virtual bool IsEnableInfo() const { return true; }
	virtual bool IsEnableTimeZone() const { return true; }
	// The character's icon on the map; 0: none.
	virtual int32_t MapIconId(const CharacterGate& gate) const;

	virtual void OnCreateNpc(chara::CharacterBase& ch) {}
	virtual void OnActiveteNpc(chara::CharacterBase& ch);
};

}

/*
 * Registers the nominator components and ties their fields to the names under which a template
 * supplies them. Required marks the row without which a nominator would say nothing; Optional
 * marks fields whose defaults are usable.
 */
#include "game/event/Nominators.h"

#include "engine/world/Publish.h"
#include "masterdata/CharacterIDKeys.h"
#include "masterdata/EventFlagKeys.h"
#include "masterdata/ItemParamKeys.h"
#include "masterdata/MovingHomeParamKeys.h"
#include "masterdata/PlayerPowerUpFlagKeys.h"

namespace evet {

COMPONENT(CharacterIdNominator)
void CharacterIdNominator::Publish(Publisher& fields) {
	fields.Required("character", &CharacterIdNominator::CharacterId);
}

COMPONENT(EventFlagNominator)
void EventFlagNominator::Publish(Publisher& fields) { fields.Required("flag", &EventFlagNominator::EventFlagId); }

COMPONENT(ItemParamNominator)
void ItemParamNominator::Publish(Publisher& fields) {
	// Left out, these keep the header's defaults: the zero row and a count of one.
	fields.Optional("item", &ItemParamNominator::_itemParamId);
	fields.Optional("count", &ItemParamNominator::_itemNum);
}

COMPONENT(MovingHomeNominator)
void MovingHomeNominator::Publish(Publisher& fields) {
	fields.Required("home", &MovingHomeNominator::MovingHomeParam);
	// These may stay empty, so whoever reads them has to test them first.
	fields.Optional("myHousePos", &MovingHomeNominator::MyHousePos);
	fields.Optional("myAnimalHousePos", &MovingHomeNominator::MyAnimalHousePos);
}

COMPONENT(PowerUpNominator)
void PowerUpNominator::Publish(Publisher& fields) { fields.Required("flag", &PowerUpNominator::PlayerHpFlagId); }

} // namespace evet

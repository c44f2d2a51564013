#pragma once

#include "masterdata/MapIconNpc.h"

// The villagers' icons, also by villager.
class MapIconNpc_accessor : public MapIconNpc_getters {
public:
	using MapIconNpc_getters::MapIconNpc_getters;

	// The icon of a CHARACTERPARAM uid; None when there is none.
	uint32_t uid_from_charcter_id(uint32_t id) const;
};

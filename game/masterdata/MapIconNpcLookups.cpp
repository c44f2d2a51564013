/*
 * Scans the icon rows for a character id; id 0 skips the search and gives None.
 */
#include "game/masterdata/MapIconNpcLookups.h"

uint32_t MapIconNpc_accessor::uid_from_charcter_id(uint32_t id) const {
	if (id != 0) {
		for (const MAPICONNPC& icon : *this) {
			if (int64_t(icon.NpcId) == int64_t(id)) {
				return icon.uid;
			}
		}
	}
	return MAPICONNPC::None;
}

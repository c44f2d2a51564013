#pragma once

#include "game/items/ui/DayResultDialogBase.h"

// Tells of a product that has become a speciality of the village.
// Stand-in: it shows nothing.
class DayResultDialogSpecialItem : public DayResultDialogBase {
public:
	void SetItemId(int32_t itemId) {}
};

/*
 * Registers one component with the engine and defines no methods for it.
 */
#include "game/ui/menu/OnDayFinishCalenderControll.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(OnDayFinishCalenderControll)

} // namespace ui

#include "game/ui/menu/calendar/OnDayFinishCalenderControll.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(OnDayFinishCalenderControll)

} // namespace ui

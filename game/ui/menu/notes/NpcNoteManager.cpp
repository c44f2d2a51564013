#include "game/ui/menu/notes/NpcNoteManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(NpcNoteManager)

} // namespace ui

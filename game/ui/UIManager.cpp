#include "game/ui/UIManager.h"

#include "engine/world/Publish.h"

COMPONENT(UIManager)

// There are no screens yet.
void UIManager::LoadUI(bool) {}
void UIManager::InstantiateUICanvas_DontDestroy() {}

void UIManager::SetUpdatePriority() { InvalidAllUpdate(); }

void UIManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

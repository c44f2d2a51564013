/*
 * Copies the template that UIManager holds for an asset and makes this component's host the
 * parent.
 */
#include "game/ui/hud/UIWorldSpaceInfoContainer.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/ui/UIManager.h"

COMPONENT(UIWorldSpaceInfoContainer)

Ref<SceneObject> UIWorldSpaceInfoContainer::SetUp(Id<UIASSETPATH> asset) {
	return UIManager::Instance()->GetTemplate(asset)->Copy(&Host());
}

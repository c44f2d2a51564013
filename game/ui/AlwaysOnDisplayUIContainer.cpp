/*
 * Passes initialization on, first to the loading screen, then to the fade; both are published as
 * required and used without a null check.
 */
#include "game/ui/AlwaysOnDisplayUIContainer.h"

#include "engine/world/Publish.h"

COMPONENT(AlwaysOnDisplayUIContainer)

void AlwaysOnDisplayUIContainer::Publish(Publisher& fields) {
	fields.Required("loadingScreenControl", &AlwaysOnDisplayUIContainer::_loadingScreenControl);
	fields.Required("fadeManager", &AlwaysOnDisplayUIContainer::_fadeManager);
}

void AlwaysOnDisplayUIContainer::Initialize() {
	_loadingScreenControl->Initialize();
	_fadeManager->Initialize();
}

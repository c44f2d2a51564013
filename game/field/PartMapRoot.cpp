#include "game/field/PartMapRoot.h"

#include "engine/world/Publish.h"
#include "game/services/sound/SoundTriggerArea.h"

COMPONENT(PartMapRoot)

void PartMapRoot::OnWeatherChanged() {
	for (const Ref<SoundTriggerArea>& area : _soundTriggerAreaList) {
		if (area) area->OnWeatherChanged();
	}
}

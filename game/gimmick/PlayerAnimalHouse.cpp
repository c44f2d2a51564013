/*
 * Switches the barn's lights and windmill to match the open state in GameInfo. Initialize collects
 * the materials, and RefreshNpcPlacementCondition then writes the state to them and can be called
 * again when it changes. A renderer that is inactive during Initialize stays out until the next
 * one.
 */
#include "game/gimmick/PlayerAnimalHouse.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/scenery/Windmill.h"

namespace gimmick {

COMPONENT(PlayerAnimalHouse)

namespace {

constexpr const char* LIGHT_OFF = "_turnOffTheLight";

}

void PlayerAnimalHouse::Publish(Publisher& fields) { fields.Optional("windmill", &PlayerAnimalHouse::_windmill); }

void PlayerAnimalHouse::Initialize() {
	_materials.clear();
	for (const Ref<MeshRenderer>& renderer : Host().GetAllBelow<MeshRenderer>()) {
		if (!renderer->Host().IsActive()) continue;
		for (int slot = 0; slot < renderer->MaterialCount(); slot++) {
			// The shared material is only asked for the property, so OwnMaterial is called just
			// for slots that get changed.
			const Ref<Material> shared = renderer->SharedMaterial(slot);
			if (shared && shared->HasProperty(LIGHT_OFF)) _materials.push_back(renderer->OwnMaterial(slot));
		}
	}
	RefreshNpcPlacementCondition();
}

void PlayerAnimalHouse::RefreshNpcPlacementCondition() {
	const bool isOpen = GameInfo::Instance()->IsAnimalHouseOpend();
	if (_windmill) _windmill->IsEnable = isOpen;
	for (const Ref<Material>& material : _materials) {
		// The property counts the other way round: open writes 0, closed writes 1.
		if (material) material->SetFloat(LIGHT_OFF, isOpen ? 0 : 1);
	}
}

} // namespace gimmick

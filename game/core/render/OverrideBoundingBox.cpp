/*
 * Replaces the renderer's world bounds once, at start, with a box around the object's position.
 */
#include "game/core/render/OverrideBoundingBox.h"

#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

COMPONENT(OverrideBoundingBox)

void OverrideBoundingBox::Publish(Publisher& fields) { fields.Optional("size", &OverrideBoundingBox::_size); }

void OverrideBoundingBox::OnStart() {
	// Half the size goes to each side.
	if (auto renderer = Host().Get<MeshRenderer>()) renderer->SetWorldBounds({Host().Position(), _size * 0.5f});
}

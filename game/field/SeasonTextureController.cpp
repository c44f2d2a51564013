/*
 * Goes through the material slots below an owner one at a time, waiting for each seasonal
 * replacement.
 */
#include "game/field/SeasonTextureController.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/SceneObject.h"
#include "game/gimmick/GimmickManager.h"

Task<> SeasonTextureController::Initialize(SceneObject& owner) {
	for (const Ref<MeshRenderer>& renderer : owner.GetAllBelow<MeshRenderer>()) {
		for (int slot = 0; renderer && slot < renderer->MaterialCount(); slot++) {
			const Ref<Material> material = renderer->SharedMaterial(slot);
			// The text may stand anywhere in the name, not just at its start.
			if (!material || material->Name().find(MT_NAME_PREFIX) == std::string::npos) continue;
			const Ref<Material> seasonal = co_await gimmick::GimmickManager::Instance()->GetCachedMaterial(material);
			// The renderer can vanish during the wait.
			if (seasonal && renderer) renderer->SetMaterial(slot, seasonal);
		}
	}
}

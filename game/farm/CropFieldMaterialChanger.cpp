/*
 * Finds the one material of a field's ground that varies with the season, and changes its texture
 * at the start and whenever the season has changed.
 */
#include "game/farm/CropFieldMaterialChanger.h"

#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "game/environment/EnvironmentManager.h"
#include "game/gimmick/GimmickManager.h"

namespace farm {

using gimmick::GimmickManager;

Task<> CropFieldMaterialChanger::Init(Ref<MeshRenderer> ground) {
	// Stops at the first slot whose material has a variation. If there is none, _cacheMaterial
	// stays null, which turns ChangeMaterial into a no-op.
	for (int slot = 0; slot < ground->MaterialCount() && !_cacheMaterial; slot++) {
		const Ref<Material> material = ground->SharedMaterial(slot);
		_materialChangeId = SEASONALTEXTUREVARIATION::Defs(GimmickManager::VariationOf(*material));
		if (_materialChangeId > SEASONALTEXTUREVARIATION::None) _cacheMaterial = material;
	}
	if (_cacheMaterial) co_await Dress();
}

Task<> CropFieldMaterialChanger::ChangeMaterial() {
	if (_cacheMaterial && EnvironmentManager::Instance()->Season().ChangeSeasonFlag) co_await Dress();
}

Task<> CropFieldMaterialChanger::Dress() const {
	return GimmickManager::Instance()->ChangeSeasonalTextureImpl(_materialChangeId, _cacheMaterial);
}

} // namespace farm

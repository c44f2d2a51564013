#pragma once

#include "engine/base/Task.h"
#include "masterdata/SeasonalTextureVariation.h"

class Material;
class MeshRenderer;

namespace farm {

// Dresses the soil of a field for the season, and is done before the player sees the morning. The soil's material is
// named as its row of SeasonalTextureVariation.
class CropFieldMaterialChanger {
public:
	Task<> Init(Ref<MeshRenderer> ground); // Without such a material, the ground stays as it is.
	Task<> ChangeMaterial();               // at the end of a day

private:
	Task<> Dress() const;

	SEASONALTEXTUREVARIATION::Defs _materialChangeId = SEASONALTEXTUREVARIATION::None;
	Ref<Material> _cacheMaterial; // Fields share it.
};

} // namespace farm

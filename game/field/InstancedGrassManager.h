#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/GrassDataSet.h"

namespace grass {

// Draws the grass of the field and cuts it.
// Stand-in: there is none.
class InstancedGrassManager : public SingletonBehaviour<InstancedGrassManager> {
public:
	void SetActiveCellGroup(std::span<const GRASSDATASET::Defs> ids) {}
	void SetDisActiveCellGroup(std::span<const GRASSDATASET::Defs> ids) {}
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace grass

#pragma once

#include "game/farm/CropFieldMaterialChanger.h"
#include "game/field/PartMapFieldEntityBase.h"

namespace farm {

// A villager's field, which is only looked at: its soil follows the seasons like that of the player's fields.
class NpcCropFieldController : public PartMapFieldEntityBase {
public:
	Task<> Initialize(PartMapContext context) override;
	void ExternalUpdate(float) override {}
	Task<> OnDayFinished() override;
	static void Publish(Publisher& fields);

private:
	Ref<MeshRenderer> _fieldMR; // the ground's renderer
	CropFieldMaterialChanger _mtChanger;
};

} // namespace farm

/*
 * Puts a colony's finds into the scene and keeps them in step with it. CreateAll makes an object
 * for each colony of the part map; from then on the colony tells of each find that comes up,
 * PopItem makes it, and a pick travels back from the find through Picked to the colony. The colony
 * is shared with the saved state, so it can outlive this object, which therefore has to
 * unsubscribe.
 */
#include "game/items/forage/FieldPopItemColonyEntity.h"

#include "engine/assets/Assets.h"
#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/forage/FieldItemEntity.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemColonySettings.h"
#include "masterdata/FieldPopItemParam.h"

namespace item {

COMPONENT(FieldPopItemColonyEntity)
void FieldPopItemColonyEntity::Publish(Publisher& colony) {
	colony.Required("item", &FieldPopItemColonyEntity::_itemTemplate);
}

void FieldPopItemColonyEntity::CreateAll(Id<PARTMAP> partMapId, Ref<SceneObject> parent) {
	constexpr const char* TEMPLATE = "Assets/field/Colony.prefab";
	static Ref<SceneObject> colonyTemplate; // small, so it stays loaded
	for (auto& colony : GameInfo::Instance()->FieldItemInfo().GetItemColoniesByPartMapId(partMapId)) {
		if (colony->ColonyInfo.ColonyId == FIELDPOPITEMCOLONYPARAM::None) continue;
		if (!colonyTemplate) colonyTemplate = Assets::LoadNow<SceneObject>(TEMPLATE);
		// The list is a copy, so moving the pointer out of it leaves the saved state's own in
		// place.
		colonyTemplate->Copy(parent)->Get<FieldPopItemColonyEntity>()->Initialize(std::move(colony));
	}
}

void FieldPopItemColonyEntity::Initialize(std::shared_ptr<FieldPopItemColony> colony) {
	_colonyData = std::move(colony);
	// Both must be in place before TryPopAll below, which announces each find through OnItemPoped.
	_colonyData->OnItemPoped.Subscribe({this, &FieldPopItemColonyEntity::PopItem});
	_colonyData->ResetColony.Subscribe({this, &FieldPopItemColonyEntity::DestroyItemObj});
	Host().SetName(fmt::format("PopItemColony_{}", int32_t(_colonyData->ColonyInfo.ColonyId)));
	Host().SetPosition(_colonyData->CenterPosition);
	Host().SetLocalScale(Vector3::One * _colonyData->PopItemParam().scale);
	if (_colonyData->IsEnableFlag()) _colonyData->TryPopAll();
}

void FieldPopItemColonyEntity::OnDestroy() {
	if (!_colonyData) return;
	_colonyData->OnItemPoped.Unsubscribe({this, &FieldPopItemColonyEntity::PopItem});
	_colonyData->ResetColony.Unsubscribe({this, &FieldPopItemColonyEntity::DestroyItemObj});
}

void FieldPopItemColonyEntity::PopItem(int32_t index, Vector3 position) {
	const FIELDPOPITEMCOLONYSETTINGS& settings = TableAccessor::FieldPopItemColonySettings()->Item(0);
	const float range = float(_colonyData->Parameter().rowRangeCastFlag < 1 ? settings.rayRange : settings.rayRangeRow);
	// With the object at height 10 and a range of 50, the ray runs from 60 down to -40.
	const auto ground = Physics::Raycast({position.x, Host().Position().y + range, position.z}, Vector3::Down,
										 2 * range, Layers::Mask({"Stage"}));
	const Ref<SceneObject> find = _itemTemplate->Copy(&Host());
	// Without a hit the find keeps the colony's height for now, and looks for the ground itself as
	// part maps are loaded.
	find->Get<FieldItemEntity>()->Init(index, ground ? ground->point : position, ground.has_value(),
									   _colonyData->PopItemParam().item_id, {this, &FieldPopItemColonyEntity::Picked});
}

void FieldPopItemColonyEntity::Picked(int32_t index) { _colonyData->Picked(index); }
void FieldPopItemColonyEntity::DestroyItemObj() { Host().DestroyChildren(); }

} // namespace item

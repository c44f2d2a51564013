/*
 * Places one find, loads its model and reports when it is picked. With a fixed position the model
 * is loaded at once; otherwise each part map that is loaded prompts a new search for the ground,
 * until it is hit and the model can follow.
 */
#include "game/items/forage/FieldItemEntity.h"

#include "engine/physics/Physics.h"
#include "engine/world/Publish.h"
#include "game/event/Nominators.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"

namespace item {

COMPONENT(FieldItemEntity)

void FieldItemEntity::Init(int32_t index, Vector3 position, bool fixed, Id<ITEMPARAM> item,
						   Delegate<void(int32_t)> onPicked) {
	_index = index;
	_itemParamId = item.Key();
	_onPicked = std::move(onPicked);
	if (const auto nominator = Host().Get<evet::ItemParamNominator>()) nominator->SetItemParamId(_itemParamId);
	Host().SetPosition(position);
	if (fixed) {
		CreateObject().Forget();
	} else {
		PartMapManager::Instance()->OnPartMapLoaded.Subscribe({this, &FieldItemEntity::OnPartMapLoaded});
	}
}

void FieldItemEntity::OnPartMapLoaded(PARTMAP::Defs) {
	constexpr float RAY_RANGE = 400;
	// Looks from 200 above the find to 200 below it. Without a hit the subscription stays, and the
	// next part map brings another try.
	const auto ground = Physics::Raycast(Host().Position() + Vector3::Up * (RAY_RANGE / 2), Vector3::Down, RAY_RANGE,
										 Layers::Mask({"Stage"}));
	if (!ground) return;
	Host().SetPosition(ground->point);
	StopWaitingForGround();
	CreateObject().Forget();
}

void FieldItemEntity::StopWaitingForGround() {
	if (PartMapManager::ExistsInstance())
		PartMapManager::Instance()->OnPartMapLoaded.Unsubscribe({this, &FieldItemEntity::OnPartMapLoaded});
}

Task<> FieldItemEntity::CreateObject() {
	const Ref<SceneObject> model =
		co_await gimmick::GimmickManager::Instance()->CreateStageObj(TableAccessor::ItemParam()->model(_itemParamId));
	if (!model) co_return;
	// The find may have been picked or removed while the model was loading, and then the model has
	// no parent to go with.
	if (IsGone()) co_return model->Destroy();
	model->SetParent(&Host(), false);
}

void FieldItemEntity::PickThis() {
	if (_onPicked) _onPicked(_index);
	Host().Destroy();
}

} // namespace item

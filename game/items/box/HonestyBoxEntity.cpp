/*
 * Shows the stall's goods as models in the field. HonestyBoxEntity reads the slots of the
 * HonestyBoxInfo and gives each filled one to the bucket of the same index, which loads the item's
 * model and sets out its copies. Loading is asynchronous, so a bucket's _viewCount holds how many
 * copies are wanted and _models those that exist. Copies to be removed while the stall is seen
 * wait in _removeIdxCount until an update finds it unseen.
 */
#include "game/items/box/HonestyBoxEntity.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ItemParam.h"
#include "masterdata/StageObjectModel.h"

#include <algorithm>
#include <utility>

namespace {

Vector3 VectorOf(const auto& xyz) { return {xyz[0], xyz[1], xyz[2]}; }

float LongestSide(SceneObject& model) {
	float longest = 0;
	for (const auto& renderer : model.GetAllBelow<MeshRenderer>()) {
		const Vector3 size = renderer->WorldBounds().Size();
		longest = std::max({longest, size.x, size.y, size.z});
	}
	return longest;
}

}

COMPONENT(HonestyBoxBucket)
void HonestyBoxBucket::Publish(Publisher& bucket) {
	bucket.Required("one", &HonestyBoxBucket::_pos1_1);
	bucket.Required("two", &HonestyBoxBucket::_pos2_1);
	bucket.Required("three", &HonestyBoxBucket::_pos3_1);
	bucket.Optional("room", &HonestyBoxBucket::_room);
}

const STAGEOBJECTMODEL& HonestyBoxBucket::ModelOf(Id<ITEMPARAM> item) {
	const auto model = TableAccessor::ItemParam()->model(item);
	return TableAccessor::StageObjectModel()->Item(model ? model : STAGEOBJECTMODEL::Sed_01_01);
}

void HonestyBoxBucket::SetItem(item::ItemId itemId, int32_t viewCount) {
	Release();
	const STAGEOBJECTMODEL& model = ModelOf(itemId);
	_viewCount = std::min({viewCount, model.max_view_count, int32_t(_pos3_1.size())});
	if (_viewCount > 0) LoadModel(model).Forget();
}

Task<> HonestyBoxBucket::LoadModel(const STAGEOBJECTMODEL& model) {
	// Release raises _clearings, so a changed number after the wait means that these goods are
	// gone or replaced. The load then gives back its asset and leaves the bucket alone.
	const uint32_t clearings = _clearings;
	const Ref<SceneObject> original = co_await Assets::Load<SceneObject>(std::string(model.template_name));
	if (clearings != _clearings) co_return Assets::Release(original);
	_original = original;
	while (ShownCount() < _viewCount) AddCopy(model);
	Arrange();
}

// A copy can be neither touched nor pushed.
void HonestyBoxBucket::AddCopy(const STAGEOBJECTMODEL& model) {
	SceneObject& copy = *_models.emplace_back(_original->Copy(_pos1_1));
	for (const auto& collider : copy.GetAllBelow<Collider>()) collider->SetEnabled(false);
	for (const auto& body : copy.GetAllBelow<Rigidbody>()) body->SetKinematic(true);
	// The fit shrinks what is longer than _room and never enlarges: with 0.3, a side of 0.6 gives
	// 0.3 / 0.6 = 0.5, and a side of 0.2 gives 0.3 / 0.3 = 1. The copy is measured before the
	// row's own scale is applied below.
	const float fit = _room / std::max(LongestSide(copy), _room);
	copy.SetLocalPosition(VectorOf(model.on_honestybox_position_offset));
	copy.SetLocalEulerAngles(VectorOf(model.on_honestybox_rotate_offset));
	copy.SetLocalScale(VectorOf(model.on_honestybox_scale_offset) * fit);
}

void HonestyBoxBucket::Arrange() {
	const std::size_t count = _models.size();
	for (std::size_t i = 0; i < count; i++)
		_models[i]->SetParent(count == 1 ? _pos1_1 : count == 2 ? _pos2_1[i] : _pos3_1[i], false);
}

// The wanted number drops even if no copy exists yet, so that a load still under way makes one
// fewer. The remaining copies move, since one, two and three have places of their own.
void HonestyBoxBucket::ReleaseOne() {
	_viewCount = std::max(_viewCount - 1, 0);
	if (_models.empty()) return;
	_models.back()->Destroy();
	_models.pop_back();
	Arrange();
}

void HonestyBoxBucket::Release() {
	_clearings++;
	_viewCount = 0;
	for (const auto& model : std::exchange(_models, {})) {
		if (model) model->Destroy();
	}
	if (_original) Assets::Release(std::exchange(_original, nullptr));
}

COMPONENT(HonestyBoxEntity)
void HonestyBoxEntity::Publish(Publisher& stall) {
	PartMapFieldEntityBase::Publish(stall);
	stall.Required("buckets", &HonestyBoxEntity::_backet);
	stall.Required("seenBy", &HonestyBoxEntity::_visibleTarget);
}

void HonestyBoxEntity::OnStart() {
	// A stall created after the goods were confirmed fetches them itself; one that exists by then
	// is told through this registration.
	GameInfo::Instance()->HonestyBoxInfo().RegisterEntity(this);
	SetItemImpl();
}

void HonestyBoxEntity::SetItemImpl() {
	const HonestyBoxInfo& box = GameInfo::Instance()->HonestyBoxInfo();
	if (!box.HasProducts()) return;
	for (std::size_t i = 0; i < _backet.size(); i++) {
		const auto& slot = box.GetHonestyBoxData()[i];
		if (!slot.IsEmpty()) _backet[i]->SetItem(slot.ItemID, slot.ViewCount);
	}
}

void HonestyBoxEntity::ResetView() {
	// Waiting removals are dropped as well, or they would take copies from the next goods.
	_removeIdxCount.clear();
	for (const auto& bucket : _backet) bucket->Release();
}

// An index may wait several times, once for each copy its bucket is to lose.
void HonestyBoxEntity::ReleaseView(int32_t index) {
	if (_visible)
		_removeIdxCount.push_back(index);
	else
		_backet.at(index)->ReleaseOne();
}

void HonestyBoxEntity::ExternalUpdate(float) {
	_visible = _visibleTarget->IsSeen();
	if (!_visible) OnUnVisibleImpl();
}

void HonestyBoxEntity::OnUnVisibleImpl() {
	for (const int32_t index : _removeIdxCount) _backet.at(index)->ReleaseOne();
	_removeIdxCount.clear();
}

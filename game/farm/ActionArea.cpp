/*
 * Hands out markers from a fixed pool of copies of one template. Show takes the next cell, and
 * ShowAround takes nine of them once and then only moves them. Hiding a cell doesn't return it to
 * the pool; HideAll does that for the whole pool, and makes every index handed out before it
 * stale.
 */
#include "game/farm/ActionArea.h"

#include "engine/world/SceneObject.h"
#include "game/ui/UIManager.h"
#include "masterdata/UIAssetPath.h"

namespace farm {

namespace {

void Place(SceneObject& cell, Vector3 position, float rotY, Vector3 scale) {
	cell.SetActive(true);
	cell.SetPose(position, Quaternion::Euler(0, rotY, 0));
	cell.SetLocalScale(scale);
}

}

ActionArea::ActionArea(Ref<SceneObject> parent) {
	const Ref<SceneObject> cell = UIManager::Instance()->GetTemplate(UIASSETPATH::ActionArea);
	for (Ref<SceneObject>& area : _area) area = cell->Copy(parent);
	_additionalArea = cell->Copy(parent);
	HideAll();
}

void ActionArea::HideAll() {
	for (const Ref<SceneObject>& area : _area) area->SetActive(false);
	_used = 0;
	_neghborhood.fill(-1);
	HIdeAdditional();
}

int32_t ActionArea::Show(Vector3 pos, float rotY, float scale) {
	if (_used >= Count) return -1;
	Place(*_area[_used], pos, rotY, Vector3::One * scale);
	return _used++;
}

void ActionArea::Hide(int32_t index) {
	if (index >= 0 && index < Count) _area[index]->SetActive(false);
}

void ActionArea::ShowAround(Vector3 center, float rotY, float scale, int32_t active) {
	// Slot 0 is -1 only if no block was taken since the last HideAll, so repeated calls don't use
	// up the pool.
	if (_neghborhood[0] < 0) {
		for (int32_t& cell : _neghborhood) cell = Show(center, rotY, scale);
	}
	MoveAround(center, active, scale);
}

void ActionArea::MoveAround(Vector3 center, int32_t active, float scale) {
	for (std::size_t slot = 0; slot < _neghborhood.size(); slot++) {
		// The pool ran out before this slot got a cell.
		if (_neghborhood[slot] < 0) continue;
		SceneObject& cell = *_area[_neghborhood[slot]];
		cell.SetPosition(center + neighborDiff[slot] * scale);
		// Tests the bit of this slot: an `active` of 10, Up and Right, shows slots 1 and 3.
		cell.SetActive(active >> slot & 1);
	}
}

void ActionArea::HideAround() {
	for (const int32_t cell : _neghborhood) Hide(cell);
}

void ActionArea::ShowAdditional(Vector3 center, float rotY, Vector3 scale) {
	Place(*_additionalArea, center, rotY, scale);
}

void ActionArea::HIdeAdditional() { _additionalArea->SetActive(false); }

} // namespace farm

/*
 * Compares each list of objects in the way with the slots kept from earlier lists. A first report
 * opens a slot, a repeated one asks for the fade, and an object that the next list lacks is
 * brought back and loses its slot. The calls drive all of this; no per-frame work is done here.
 */
#include "game/environment/scenery/ObjectDitherManager.h"

#include "engine/world/Publish.h"
#include "game/field/stage/StageObjectBase.h"

#include <algorithm>

COMPONENT(ObjectDitherManager)

void ObjectDitherManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::Normal, UpdatePriority::InValid);
}

void ObjectDitherManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void ObjectDitherManager::AddCameraDitherTarget(const std::vector<Ref<SceneObject>>& objects) {
	for (const Ref<SceneObject>& object : objects) AddCameraDitherTarget(object);
	std::erase_if(_cameraDitherSlot, [&](const Slot& slot) {
		// The stage object is gone, so nothing is left to bring back.
		if (!slot.stageObject) return true;
		if (std::ranges::count(objects, slot.object) > 0) return false;
		slot.stageObject->ApplyDithering(0, DITHER_RESET_VALUE, CAMERA_DITHER_TIME);
		return true;
	});
}

void ObjectDitherManager::AddCameraDitherTarget(Ref<SceneObject> object) {
	if (!object) return;
	const auto slot = std::ranges::find(_cameraDitherSlot, object, &Slot::object);
	if (slot == _cameraDitherSlot.end()) {
		// An object without a StageObjectBase cannot fade, and gets no slot.
		if (const auto stageObject = object->Get<stage::StageObjectBase>())
			_cameraDitherSlot.push_back({object, stageObject});
	} else if (slot->stageObject) {
		slot->stageObject->ApplyDithering(0, CAMERA_DITHER_VALUE, CAMERA_DITHER_TIME);
	} else {
		_cameraDitherSlot.erase(slot);
	}
}

void ObjectDitherManager::RemoveDitherTarget(Ref<SceneObject> object) {
	std::erase_if(_cameraDitherSlot, [&](const Slot& slot) { return slot.object == object; });
}

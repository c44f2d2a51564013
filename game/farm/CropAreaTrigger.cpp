/*
 * Notices the player entering and leaving a volume, switches the camera and passes the news on to
 * the owning field. The player may enter before the field has called SetOwner; _isEntering
 * remembers this, and SetOwner then delivers the missed entry.
 */
#include "game/farm/CropAreaTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/farm/CropFieldController.h"
#include "game/player/Player.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/CameraSettingKeys.h"

namespace farm {

COMPONENT(CropAreaTrigger)
void CropAreaTrigger::Publish(Publisher& trigger) {
	trigger.Optional("lookAtObject", &CropAreaTrigger::_lookAtObject);
	trigger.Optional("cameraSettingId", &CropAreaTrigger::_cameraSettingId);
	trigger.Optional("lookAtOffset", &CropAreaTrigger::_lookAtOffset);
}

void CropAreaTrigger::SetOwner(Ref<CropFieldController> owner) {
	_owner = owner;
	if (_isEntering) _owner->OnEnterTrigger();
}

void CropAreaTrigger::OnTriggerEnter(Ref<Collider> other) {
	if (!other || !other->Host().Get<chara::Player>()) return;
	_visitor = other;
	_isEntering = true;
	CameraManager::Instance()->SetActionModel(cam::CameraModelType::Crop, _cameraSettingId, _lookAtObject,
											  _lookAtOffset);
	if (_owner) _owner->OnEnterTrigger();
}

void CropAreaTrigger::OnTriggerExit(Ref<Collider> other) {
	// If _visitor has become empty, any collider that leaves counts as the player's.
	if (_isEntering && (other == _visitor || !_visitor)) Leave(true);
}

void CropAreaTrigger::OnDestroy() {
	if (_isEntering) Leave(false);
}

void CropAreaTrigger::Leave(bool animated) {
	// Cleared first, so that OnDestroy doesn't leave a second time after a normal exit.
	_isEntering = false;
	// OnDestroy also comes through here, possibly after the camera manager has gone.
	if (CameraManager::ExistsInstance())
		CameraManager::Instance()->ResetActionModel(animated, cam::CameraModelType::Crop);
	if (_owner) _owner->OnExitTrigger();
}

} // namespace farm

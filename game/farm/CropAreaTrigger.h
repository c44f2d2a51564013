#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "masterdata/CameraSetting.h"

namespace farm {

class CropFieldController;

// The trigger volume around a field. It notifies the field when the player enters and leaves, and switches the
// camera to the field's view in between.
class CropAreaTrigger : public Component {
public:
	// Called by the field when it has loaded. A player who is inside already enters then.
	void SetOwner(Ref<CropFieldController> owner);

	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	void Leave(bool animated);

	Ref<SceneObject> _lookAtObject; // the object that the camera follows
	CAMERASETTING::Defs _cameraSettingId = CAMERASETTING::Overhead_Default;
	Vector3 _lookAtOffset;

	Ref<CropFieldController> _owner;
	Ref<Collider> _visitor; // the player's collider while it is inside
	bool _isEntering = false;
};

} // namespace farm

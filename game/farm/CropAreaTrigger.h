#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "masterdata/CameraSetting.h"

namespace farm {

class CropFieldController;

// The trigger volume around a field. It tells the field when the player comes and goes, and gives the camera the
// field's view meanwhile.
class CropAreaTrigger : public Component {
public:
	// The field links itself when it has loaded. A player who is there already enters then.
	void SetOwner(Ref<CropFieldController> owner);

	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	void Leave(bool animated);

	Ref<SceneObject> _lookAtObject; // what the camera follows
	CAMERASETTING::Defs _cameraSettingId = CAMERASETTING::Overhead_Default;
	Vector3 _lookAtOffset;

	Ref<CropFieldController> _owner;
	Ref<Collider> _visitor; // the player's, while they are inside
	bool _isEntering = false;
};

} // namespace farm

#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/widget/UIGamepadPointer.h"

class GameHold;
class UIButtonBase;
namespace keys::CompostCameraParam {
enum Defs : int32_t;
}
namespace keys::CompostParam {
enum Defs : int32_t;
}

namespace farm {

class CompostSelectController;
class CropFieldController;
class UICropFieldStatus;

// A field in the compost menu: its panel, and a frame if the field isn't empty.
struct CompostCropFieldNotice {
	CompostCropFieldNotice(Ref<CropFieldController> crop, keys::CompostCameraParam::Defs closeUp,
						   Ref<SceneObject> panels);

	bool IsPossible() const;
	bool IsInRectangle(Vector2 screenPos) const;
	void OnCursor(SceneObject& frame) const; // moves the frame onto the field
	void OnDestroy();

	Ref<CropFieldController> _cropField;
	keys::CompostCameraParam::Defs _camera;
	Ref<UICropFieldStatus> _status;
	Ref<SceneObject> _area;
};

// Lets the player spread compost. The camera rises over the open fields; the player picks an empty one by touch or with
// the gamepad's pointer, and then a compost. When it has closed, its opener calls RequestDestroy, which brings the
// camera and the HUD back.
class CompostMenuController : public Component {
public:
	enum class State { Init, Wait, Focus, Composting };

	void Initialize();
	bool isClose() const { return _isClose; }
	void RequestDestroy();
	State CurrentState() const { return _state; }

	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void CollectFields();
	void TakeInput();
	void TakeScene();
	void GiveSceneBack();
	void ShowOverview(float duration);
	void SetCamera(keys::CompostCameraParam::Defs view, float duration) const;

	void UserInput();
	void OnTouchStarted(InputTouch& touch);
	void OnTouchEnded(InputTouch& touch);
	void OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);
	void OnBackButton(int);
	CompostCropFieldNotice* SelectCropField(Vector2 screenPos);
	void OnSelected();
	void OnExecuteCompost(keys::CompostParam::Defs compostId);
	Task<> ExecuteCompost(Ref<CropFieldController> field);
	void Close();

	Ref<UIButtonBase> _backButton;
	Ref<SceneObject> _cropStatusesParent;
	Ref<UICropFieldStatus> _focusedStatus;
	Ref<CompostSelectController> _selectCtrl;

	Ref<GameHold> _hold;
	State _state = State::Init;
	std::vector<CompostCropFieldNotice> _fieldNotices; // in the order in which the fields are unlocked
	CompostCropFieldNotice* _selectedField = nullptr;
	keys::CompostCameraParam::Defs _cameraPanoramaId{};
	UIGamepadPointer _pointer;
	Ref<SceneObject> _area; // the frame around the field below the pointer
	int _tapIndex = -1;
	bool _isClose = false;

	// The camera's settings before the menu; valid while _fieldOfView isn't 0.
	float _near = 0, _far = 0, _fieldOfView = 0;
};

} // namespace farm

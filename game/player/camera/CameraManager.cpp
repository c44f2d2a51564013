#include "game/player/camera/CameraManager.h"

#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"

COMPONENT(CameraManager)

void CameraManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::Normal, UpdatePriority::Normal);
}

void CameraManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void CameraManager::Initialize(bool isAsync) {}

Ref<Camera> CameraManager::MainCamera() const {
	if (!_mainCamera) _mainCamera = Camera::Main();
	return _mainCamera;
}

void CameraManager::SetActiveMainCamera(bool active) {
	if (auto camera = MainCamera()) camera->SetEnabled(active);
}

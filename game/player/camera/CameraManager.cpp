/*
 * Connects the game to the main camera. When the player is set up, the manager puts a controller
 * on the scene's main camera, and from then on passes the fixed and late updates to the current
 * behaviour. Requests about the play camera go directly to the overhead behaviour, the others
 * through the controller. The camera reference is stored separately, so the picture settings work
 * without a controller as well.
 */
#include "game/player/camera/CameraManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/picture/Light.h"
#include "engine/sound/AudioListener.h"
#include "engine/world/Publish.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/environment/scenery/VolumeDefaultData.h"
#include "game/field/PlayerSceneEntity.h"
#include "game/player/camera/CameraController.h"
#include "game/player/camera/OverheadCameraBehavior.h"

namespace {
constexpr const char* VOLUME_DATA_PATH = "Assets/ScriptableData/VolumeDefaultData.asset";
using Processed = cam::OverheadCameraBehavior::ProcessedCalc;
}

COMPONENT(CameraManager)

void cam::CameraUtil::SetShadowDistance(float distance) { CurrentShadowQuality().distance = distance; }

void CameraManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	// The controller is created by this event and not here, so a number of functions below have to
	// cope with its absence.
	PlayerSceneEntity::CallSetupPlayer().Subscribe({this, &CameraManager::InitializeCamera});
}

// Unsubscribes with the same pair of object and method, so the event no longer calls a manager
// that is gone.
void CameraManager::OnDestroy() {
	PlayerSceneEntity::CallSetupPlayer().Unsubscribe({this, &CameraManager::InitializeCamera});
}

void CameraManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::Normal, UpdatePriority::Normal);
}

void CameraManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

// Until a player has been set up there is no behaviour to update, and the call does nothing.
void CameraManager::ExternalFixedUpdate(float dt) {
	if (_cameraController) _cameraController->Current().ExternalFixedUpdate(dt);
}

void CameraManager::ExternalLateUpdate(float dt) {
	if (_cameraController) _cameraController->Current().ExternalUpdate(dt);
}

// Setting up.

void CameraManager::Initialize(bool) { StartRoutine(InitializeAssetAsync()); }

// Loading goes on over later frames. The member is assigned after the wait, so IsInitialized stays
// false until the asset is there.
Task<> CameraManager::InitializeAssetAsync() {
	_volumeDefaultData = co_await Assets::Load<VolumeDefaultData>(VOLUME_DATA_PATH);
}

void CameraManager::InitializeCamera() {
	const Ref<Camera> camera = Camera::Main();
	// Without a main camera the earlier camera and controller stay as they are.
	if (!camera) return;
	_mainCamera = camera;
	camera->background = Color::Black;
	camera->Host().GetOrAdd<AudioListener>();
	// A second call for the same camera finds the existing component, but Init still gives it new
	// behaviours and mode None. Pointers from FreeCamera() must therefore be fetched again after
	// each setup.
	_cameraController = camera->Host().GetOrAdd<cam::CameraController>();
	_cameraController->Init();
}

// Looks the camera up when it is first needed and then keeps it, which is why the member is
// mutable.
Ref<Camera> CameraManager::MainCamera() const {
	if (!_mainCamera) _mainCamera = Camera::Main();
	return _mainCamera;
}

// The controller and its modes.

cam::IEventCameraController& CameraManager::EventCameraController() const { return *_cameraController; }

cam::FreeCameraBehavior* CameraManager::FreeCamera() const {
	return _cameraController ? &_cameraController->Overhead() : nullptr;
}

// Reporting None without a controller also makes IsPlayCamera false, so the fit functions that
// test it first never touch a missing controller.
cam::CameraMode CameraManager::CameraMode() const {
	return _cameraController ? _cameraController->CameraMode() : cam::CameraMode::None;
}

void CameraManager::ChangeSwtichMode(cam::CameraMode mode) { _cameraController->SwitchCameraMode(mode); }
float CameraManager::CameraYaw() const { return _cameraController->Current().CurrentYaw(); }
float CameraManager::ZoomValue() const { return _cameraController->Current().ZoomValue(); }
float CameraManager::AngleRate() const { return _cameraController->Current().AngleRate(); }

// Following can be requested before there is a controller; the request is then dropped, not kept
// for later.
void CameraManager::AttachFollowTarget(Ref<SceneObject> target, bool animate) {
	if (_cameraController) _cameraController->AttachFollowTarget(target, animate);
}

void CameraManager::AttachFollowTargetToFreeCamera(Ref<SceneObject> target, bool animate) {
	if (_cameraController) _cameraController->Overhead().AttachFollowTarget(target, animate);
}

// Acts on whichever behaviour is current, whereas the next one acts on the play camera even behind
// a fixed camera.
void CameraManager::ResetCameraPosAngle(bool isResetPinch) { _cameraController->ResetCamera(isResetPinch); }
void CameraManager::ResetFreeCameraPosAngle(bool isResetPinch) { _cameraController->ResetFreeCamera(isResetPinch); }

void CameraManager::SetCameraPositionRotate(Vector3 position, Vector3 rotate) {
	_cameraController->SetPositionRotate(position, rotate);
}
void CameraManager::SetCameraPosition(Vector3 position) { _cameraController->SetPosition(position); }
void CameraManager::SetCameraRotateAngle(Vector3 rotate) { _cameraController->SetRotate(rotate); }

// The play camera.

void CameraManager::SetRoomSettings(bool isRoom) { _cameraController->Overhead().SwitchRoomModel(isRoom); }
void CameraManager::SetHotSpringSettings(bool isOn) { _cameraController->Overhead().SetHotSpringSettings(isOn); }
void CameraManager::SetMineSettings(bool isMine) { _cameraController->Overhead().SetMineSettings(isMine); }

float CameraManager::SetActionModel(cam::CameraModelType type, CAMERASETTING::Defs defs, Ref<SceneObject> follow,
									Vector3 offset, float rate) {
	cam::OverheadCameraBehavior& overhead = _cameraController->Overhead();
	// Read before the model changes, because the change may set a new rate. The caller can keep
	// the value and pass it to ResetActionModel to get the old zoom back.
	const float before = overhead.PinchRate();
	overhead.ChangeAnimationFieldToActionModel(type, defs, rate, follow, offset);
	return before;
}

float CameraManager::ResetActionModel(bool isAnimating, cam::CameraModelType modelType, float rate) {
	if (!_cameraController) return 0; // The player's scene has gone before the place that asks.
	cam::OverheadCameraBehavior& overhead = _cameraController->Overhead();
	// Without an animation the work model is switched off at once, and 0 is returned in place of
	// the previous zoom, so the result is of use for the animated way alone.
	if (!isAnimating) {
		overhead.DisableActionModel(rate);
		return 0;
	}
	const float before = overhead.PinchRate();
	overhead.ChangeAnimationToActionModelToField(rate, modelType);
	return before;
}

// The mode is tested first, so in another mode this returns false and the targets aren't looked
// at. Animate asks for one smooth move; UpdateFitCamera does the same with Update, for calls in
// each frame.
bool CameraManager::AnimCameraFitTarget(float outRate, bool isStraight, std::span<const Vector3> targets) {
	return IsPlayCamera() &&
		   _cameraController->Overhead().FitTargetsCamera(Processed::Animate, outRate, isStraight, targets);
}

bool CameraManager::AnimCameraCloseUpTarget(float inRate, bool isStraight, std::span<const Vector3> targets) {
	return IsPlayCamera() &&
		   _cameraController->Overhead().CloseUpTargetsCamera(Processed::Animate, inRate, isStraight, targets);
}

// The second rate is accepted but has no effect, and the same goes for UpdateCloseUpCamera.
bool CameraManager::UpdateFitCamera(float outRate, float, bool isStraight, std::span<const Vector3> targets) {
	return IsPlayCamera() &&
		   _cameraController->Overhead().FitTargetsCamera(Processed::Update, outRate, isStraight, targets);
}

bool CameraManager::UpdateCloseUpCamera(float inRate, float, bool isStraight, std::span<const Vector3> targets) {
	return IsPlayCamera() &&
		   _cameraController->Overhead().CloseUpTargetsCamera(Processed::Update, inRate, isStraight, targets);
}

// Works on the play camera in every mode, as IsPlayCamera isn't asked. The result is true whatever
// the fit does, so it tells nothing about a changed distance.
bool CameraManager::FitResettedCamera(float outRate, bool isStraight, bool animate, std::span<const Vector3> targets) {
	_cameraController->Overhead().FitResetted(outRate, isStraight, animate, targets);
	return true;
}

// The picture.

void CameraManager::SetCameraBackGroundType(Camera::Clear type) {
	if (const auto camera = MainCamera()) camera->clear = type;
}

void CameraManager::SetPostProcesing(bool active) {
	if (const auto camera = MainCamera()) camera->postProcessing = active;
}

void CameraManager::SetActiveMainCamera(bool active) {
	// A disabled camera can be enabled again through the stored reference, without having to be
	// found as the main camera.
	if (const auto camera = MainCamera()) camera->SetEnabled(active);
}

// Shows the play camera's values even while another behaviour is current.
void CameraManager::OnDisplayInfo() const {
	const auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo() || !debug->IsDispCameraInfo() || !_cameraController) return;
	cam::OverheadCameraBehavior& overhead = _cameraController->Overhead();
	const float size = overhead.FieldCameraModel().FovOrSize;
	// The model has one number for two meanings: the size of an orthographic picture or the field
	// of view. The distance is shown for a perspective camera only, for example "Camera : Yaw 90 /
	// Pitch 40 / Distance 12 / FOV 30".
	const std::string tail = _mainCamera->orthographic
								 ? Format(" / Size {}", size)
								 : Format(" / Distance {} / FOV {}", overhead.CurrentDistance(), size);
	debug->DebugInfoDisplay().AddTextL(
		Format("Camera : Yaw {} / Pitch {}{}\n", overhead.CurrentYaw(), overhead.CurrentPitch(), tail));
	// Comes last, so that the behaviour's own information follows this line.
	overhead.OnDisplayInfo();
}

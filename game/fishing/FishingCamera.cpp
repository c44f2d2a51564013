/*
 * Steers the shared event camera through a fishing outing, from the first view of the water to the
 * close shot of a catch and back. SetUp has to come first, as the other steps use its spot and
 * player. While the player fishes, the camera follows the player with an offset towards the
 * target, and a fit then sets it so that both are in the picture. Two values are kept to be
 * restored: the zoom level from Enter until Leave, and the lens angle from ShowCatch until
 * BackToFree.
 */
#include "game/fishing/FishingCamera.h"

#include "engine/world/SceneObject.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "masterdata/CameraSetting.h"
#include "masterdata/FishingSpot.h"

#include <utility>

namespace fishing {

namespace {

// A catch is seen from so many degrees above and metres away, through a lens of so many degrees.
constexpr float GET_LOOK_PITCH = 20;
constexpr float GET_DISTANCE = 20;
// At 20 metres, 11 degrees span about 3.9 metres: 2 * 20 * tan(5.5°).
constexpr float GET_FIELD_OF_VIEW = 11;

// Margins in shares of the picture's height: the camera backs away at the first, and comes closer at the second.
constexpr float THRESHOLD_FIT_RATE = 0.15f;
// The gap between the two keeps the camera still at a margin of, say, 0.17. With equal shares it
// could swing back and forth.
constexpr float THRESHOLD_CLOSEUP_RATE = 0.2f;
// After ten frames about 35% of a fixed error is left: 0.9 to the power of 10.
constexpr float CORRECT_RATE = 0.1f; // of the way, each frame

CameraManager& Cameras() { return *CameraManager::Instance(); }
cam::IEventCameraController& Lens() { return Cameras().EventCameraController(); }

}

// The row is kept by its address, so it has to outlive the outing.
void FishingCamera::SetUp(const FISHINGSPOT& spot, Vector3 center, float radius, Ref<SceneObject> player) {
	_spot = &spot;
	_center = center;
	_radius = radius;
	_player = player;
}

void FishingCamera::Enter() {
	_isEntered = true;
	// Only this call keeps the returned zoom level. When ShowSpot sets the model again, the
	// outing's own zoom would replace the one to go back to.
	_tmpPinch = SetActionModel();
	ResetConsideringFit(true, GetFarthestArea());
}

void FishingCamera::Leave() {
	// Clearing the flag here makes a second call, or one without Enter, do nothing.
	if (!std::exchange(_isEntered, false)) return;
	BackToFree();
	Cameras().ResetActionModel(true, cam::CameraModelType::Fishing, _tmpPinch);
}

bool FishingCamera::IsAnimating() const { return Lens().IsAnimating(); }

void FishingCamera::ShowSpot() {
	SetActionModel();
	ResetConsideringFit(true, GetFarthestArea());
}

void FishingCamera::FollowCast(Vector3 bait) {
	Lens().AttachFollowTargetOverhead(_player, SetCameraOffset(bait), true);
	Lens().ResetCameraAnimationSetting();
	// Fits the bait itself, where ShowSpot fits the far end of the water.
	ResetConsideringFit(true, bait);
}

void FishingCamera::StartFight(Vector3 fish) {
	Lens().AttachFollowTargetOverhead(_player, SetCameraOffset(fish), true);
}

void FishingCamera::FollowFish(Vector3 fish) {
	Lens().AttachFollowTargetOverhead(_player, SetCameraOffset(fish), false);
	const auto targets = WithPlayer(fish);
	// Coming closer is tried only when backing away wasn't needed, so the two don't work against
	// each other in one frame.
	if (!Cameras().UpdateFitCamera(THRESHOLD_FIT_RATE, CORRECT_RATE, true, targets))
		Cameras().UpdateCloseUpCamera(THRESHOLD_CLOSEUP_RATE, CORRECT_RATE, true, targets);
}

void FishingCamera::ShowCatch() {
	Lens().SwitchCameraMode(cam::CameraMode::Fixed);
	const SceneObject& view = Cameras().MainCameraTransform();
	// Keeps the compass direction of the present view and changes only its slope. Of the 20
	// metres, about 18.8 lead back and 6.8 up.
	const Vector3 back = Quaternion::AngleAxis(GET_LOOK_PITCH, view.Right()) * -view.Forward().Flat().Normalized();
	const Vector3 goal = _player->Position() + Vector3::Up + back * GET_DISTANCE;
	// The turn is relative to the present view: from 50 degrees downwards to 20 it is -30.
	const float pitch = SignedAngle(view.Forward(), -back, view.Right());
	Lens().AnimPositionRotateValue(goal - view.Position(), {pitch, 0, 0}, ResetTime(), cam::ValueAnimMode::ModeUp3);
	// Has to be read before the lens starts to move. A value other than 0 also tells BackToFree
	// that there is something to restore.
	_fieldOfView = Cameras().MainCamera()->fieldOfView;
	Lens().AnimFov(GET_FIELD_OF_VIEW, ResetTime(), cam::ValueAnimMode::ModeUp3);
	ui::AutoTalkManager::Instance()->Deactive(); // the lens would blow a neighbour's remark up over the catch
	Lens().SetShadowDistance(TableAccessor::CameraSetting()->Item(CAMERASETTING::HomeDefault).ShadowDitanceMax);
}

void FishingCamera::LeaveCatch() {
	Lens().AttachFollowTargetOverhead(_player, SetCameraOffset(_center), false);
	// The fit is for the play camera's lens.
	float& fieldOfView = Cameras().MainCamera()->fieldOfView;
	// The camera gets the play lens just for the fit and then its close one again, so that the
	// animation below starts from what the player sees. With a play lens of 30 degrees, the angle
	// goes from 11 to 30 and back to 11 within this frame.
	const float closeUp = std::exchange(fieldOfView, _fieldOfView);
	ResetConsideringFit(false, GetFarthestArea());
	fieldOfView = closeUp;
	Lens().MoveCameraOverheadCameraPos(ResetTime(), cam::ValueAnimMode::ModeDown3);
	Lens().AnimFov(_fieldOfView, ResetTime(), cam::ValueAnimMode::ModeDown3);
}

void FishingCamera::BackToFree() {
	Lens().BackFreeCamera();
	// Without a catch, neither the lens nor the remarks were changed. LeaveCatch leaves the value
	// in place, so the lens ends on the exact angle even if its animation is cut short.
	if (_fieldOfView == 0) return;
	Cameras().MainCamera()->fieldOfView = std::exchange(_fieldOfView, 0);
	ui::AutoTalkManager::Instance()->Active();
}

float FishingCamera::SetActionModel() {
	return Cameras().SetActionModel(cam::CameraModelType::Fishing, _spot->camera, _player, SetCameraOffset(_center), 0);
}

// From the player to what the camera looks at: a part of the way to the target, as the spot's row says.
Vector3 FishingCamera::SetCameraOffset(Vector3 target) const {
	const Vector3 way = target - _player->Position();
	const Vector3 ahead = way.Flat().Normalized();
	const auto& offset = _spot->look_offset;
	// With a rate of 0.5 and an offset of 1 for both y and z, a target 10 metres ahead and 1 below
	// gives 6 ahead and 0.5 up. Sideways there is only the fixed offset.
	return Cross(Vector3::Up, ahead) * offset.x + Vector3::Up * (_spot->look_rate.y * way.y + offset.y) +
		   ahead * (_spot->look_rate.z * way.Flat().Length() + offset.z);
}

Vector3 FishingCamera::GetFarthestArea() const {
	// With the centre 5 metres away and a radius of 3, this point is 8 metres from the player.
	return _center + (_center - _player->Position()).Normalized() * _radius;
}

std::array<Vector3, 2> FishingCamera::WithPlayer(Vector3 target) const {
	return {target, _player->Position() + Vector3::Up};
}

void FishingCamera::ResetConsideringFit(bool animate, Vector3 target) {
	Cameras().FitResettedCamera(THRESHOLD_FIT_RATE, true, animate, WithPlayer(target));
}

float FishingCamera::ResetTime() const { return TableAccessor::CameraSetting()->Item(_spot->camera).CameraResetTime; }

}

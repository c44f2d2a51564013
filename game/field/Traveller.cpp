/*
 * Carries the player, a ridden or waiting animal and the camera through a change of place. Freeze
 * halts the mount, or the player when on foot, and locks the HP cost. Place then sets that
 * character down at the target, and Release gives the player gravity again and unlocks the cost.
 * Freeze and Place use the player without a check, so IsReady has to hold before them.
 */
#include "game/field/Traveller.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/FreeCameraBehavior.h"
#include "masterdata/ActionStateId.h"

namespace Traveller {

namespace {

Ref<chara::Player> ThePlayer() { return PlayerManager::Instance()->Player(); }

// Null when the player is on foot, which is how Freeze and Place choose whom to move.
Ref<chara::CharacterBase> MountOf(const chara::Player& player) {
	return player.IsRiding() ? player.RideCtrl()->RidingAnimal() : nullptr;
}

void SetTouchable(const chara::CharacterBase& character, bool isTouchable) {
	for (const Ref<Collider>& collider : character.Host().GetAllBelow<Collider>()) collider->SetEnabled(isTouchable);
}

// Without ground, whoever was falling or running would drift on.
void Halt(chara::CharacterBase& character) {
	character.StopMove();
	if (const Ref<Rigidbody> body = character.Rig()) body->SetVelocity({});
}

void SetGravity(const chara::CharacterBase& character, bool hasWeight) {
	if (const Ref<Rigidbody> body = character.Rig()) body->SetGravity(hasWeight);
}

}

bool IsReady() { return ThePlayer() && ThePlayer()->IsInitialized(); }

void Freeze() {
	chara::Player& player = *ThePlayer();
	if (const Ref<chara::CharacterBase> mount = MountOf(player)) {
		SetGravity(*mount, false);
		Halt(*mount);
		SetTouchable(*mount, false);
		player.ChangeState(ACTIONSTATEID::RidingWait);
		mount->ChangeState(ACTIONSTATEID::Wait);
	} else {
		PlayerManager::Instance()->SetPlayerGravityUse(false);
		Halt(player);
		SetTouchable(player, false);
		player.ChangeState(ACTIONSTATEID::Wait);
	}
	player.HpCostCtrl().IsLock = true;
}

// The HP cost stays locked after this, and on foot the gravity stays off too, until Release is
// called.
void Place(const Target& target) {
	chara::Player& player = *ThePlayer();
	const Quaternion rotation = Quaternion::Euler(target.Rotate);
	if (const Ref<chara::CharacterBase> mount = MountOf(player)) {
		constexpr float ahead = 0.5f;
		mount->SetRotate(rotation);
		mount->SetPos(target.Position + rotation * Vector3::Forward * ahead);
		SetGravity(*mount, true);
		SetTouchable(*mount, true);
		// This has to follow SetTouchable, which has just switched on the colliders of the whole
		// mount, the rider's included.
		player.Host().Get<Collider>()->SetEnabled(false); // a rider, who hangs below the mount, has no body
	} else {
		Halt(player);
		player.SetPos(target.Position);
		player.SetRotate(rotation);
		player.CloseClothsOneFrame();
		SetTouchable(player, true);
		player.OnFinishedFastTravel();
	}
}

void Release() {
	// A player who is gone by now has nothing to restore, so this step can be called without
	// IsReady.
	if (!ThePlayer()) return;
	ThePlayer()->HpCostCtrl().IsLock = false;
	PlayerManager::Instance()->SetPlayerGravityUse(true);
}

void BringWaitingAnimal(const Target& target) {
	constexpr float beside = 3;
	if (!target.NeedSetAnimalPos || ThePlayer()->IsRiding()) return;
	const Ref<SceneObject> figure = AnimalHouseManager::LastRideAnimalObject();
	const Ref<chara::CharacterBase> animal = figure ? figure->Get<chara::CharacterBase>() : nullptr;
	// The distance is taken from where the player stands at the time of the call. Once Place has
	// moved the player, an animal left at the old spot would count as too far away.
	if (!animal || Distance(animal->Host().Position(), ThePlayer()->Host().Position()) >= beside) return;
	animal->SetPos(target.WaitPosition);
	animal->SetRotate(Quaternion::Euler(target.WaitRotate));
}

void LockCamera(bool isLocked) {
	if (cam::FreeCameraBehavior* camera = CameraManager::Instance()->FreeCamera()) camera->LockPosFix = isLocked;
}

void PlaceCamera(const Target& target) {
	CameraManager& camera = *CameraManager::Instance();
	// The target's own camera pose is used only when a game is continued and the camera is already
	// fixed. In the other cases the angle is reset and the overhead mode chosen.
	if (target.FromContinue && camera.CameraMode() == cam::CameraMode::Fixed)
		return camera.SetCameraPositionRotate(target.CameraPos, target.CameraRot);
	camera.ResetCameraPosAngle(false);
	camera.ChangeSwtichMode(cam::CameraMode::OverrHead);
}

} // namespace Traveller

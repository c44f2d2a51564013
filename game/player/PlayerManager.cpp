#include "game/player/PlayerManager.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/PhysicsMaterial.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/barn/RideController.h"
#include "game/chara/BuffController.h"
#include "game/chara/CharacterUtil.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/FastTravel.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/MyHomeLevel.h"

namespace {

constexpr int32_t HOT_SPRING_FASION = PlayerInfo::HotSpring;
constexpr int32_t WEDDING_FASION = PlayerInfo::Marriage;

// The bounds of the world, in metres.

PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }

}

COMPONENT(PlayerManager)

void PlayerManager::Publish(Publisher& fields) {
	fields.Optional("playerPhysicMaterial", &PlayerManager::_playerPhysicMaterial);
}

void PlayerManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	_layerMask = Layers::Mask({"Stage", "UIProjection"});
}

void PlayerManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

Notice<Ref<chara::Player>, Ref<SceneObject>>& PlayerManager::OnPlayerInstanceChanged() {
	static auto& notice = *new Notice<Ref<chara::Player>, Ref<SceneObject>>;
	return notice;
}

void PlayerManager::GoTitle() {
	_isBathing = false;
	_runningEvent = 0;
}

// Making the player.

// Stand-in: does nothing.
Task<Ref<SceneObject>> PlayerManager::CreatePlayer(CHARACTERPARAM::Defs param, Vector3 position, Quaternion rotation) {
	co_return nullptr;
}

// Stand-in: does nothing.
void PlayerManager::RegisterPlayer(Ref<SceneObject> obj) {}

Task<> PlayerManager::CreatePlayerAtEvent(Ref<SceneObject> posObj) {
	if (!_currentPlayer) co_return;
	const SceneObject& place = posObj ? *posObj : *_playerObject;
	const Vector3 position = place.Position();

	struct Loading {
		explicit Loading(int& count) : loads(++count) {}
		~Loading() { loads--; }
		int& loads;
	} loading(_loads);
	const Ref<SceneObject> object = co_await CreatePlayer(Profile().CharaType, position, place.Rotation());
	co_await NextFrame();
	if (object) object->Get<chara::Player>()->SetPos(position);
}

// Changes of clothes.

// False when the player wears that outfit already.
bool PlayerManager::ChangeInto(int32_t outfit) {
	if (Profile().FashionType == outfit) return false;
	_tempFasionId = std::exchange(Profile().FashionType, outfit);
	return true;
}

void PlayerManager::ChangeBack(Ref<SceneObject> place) {
	Profile().FashionType = _tempFasionId;
	CreatePlayerAtEvent(place).Forget();
}

void PlayerManager::EnterHotSpring() {
	if (!_currentPlayer || !ChangeInto(HOT_SPRING_FASION)) return;
	_isBathing = true;
	CreatePlayerAtEvent(World::FindObject("HotSpringEnter")).Forget();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_Close);
}

void PlayerManager::ExitHotSpring() { ExitHotSpring(World::FindObject("HotSpringExit")); }

void PlayerManager::ExitHotSpring(Ref<SceneObject> exitPos) {
	if (_currentPlayer) ChangeBack(exitPos);
}

void PlayerManager::EnterHotSpringPostProcess() {
	if (!_currentPlayer) return;
	_currentPlayer->BuffCtrl().EnterHotSpring();
	SetBathing(true);
}

void PlayerManager::ExitHotSpringPostProcess() {
	if (!_currentPlayer) return;
	_currentPlayer->BuffCtrl().ExitHotSpring();
	SetBathing(false);
	_isBathing = false;
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
}

void PlayerManager::SetBathing(bool isBathing) {
	_currentPlayer->PlayerInput().IsLimitedMove = isBathing;
	CameraManager::Instance()->SetHotSpringSettings(isBathing);
}

Task<> PlayerManager::CheckHotSpring() {
	if (!_isBathing) co_return;
	ExitHotSpring();
	co_await Until([this] { return !IsPlayerLoading() && (!_currentPlayer || _currentPlayer->IsInitialized()); });
	ExitHotSpringPostProcess();
}

void PlayerManager::EnterWedding() {
	if (_currentPlayer && ChangeInto(WEDDING_FASION)) CreatePlayerAtEvent(nullptr).Forget();
}

void PlayerManager::ExitWedding() {
	if (_currentPlayer) ChangeBack(nullptr);
}

void PlayerManager::OnEventStart() {
	if (_currentPlayer) _currentPlayer->PlayerInput().CancelMove(true);
	_runningEvent++;
}

// Keeping the player on the ground, and in the world.

void PlayerManager::FixGround(Rigidbody& rig, Vector3 sphereCenter, float radius, bool fromRidingAnimal) {
	constexpr float usualRadius = 0.32f, reach = 2; // metres; the cast begins one above the feet
	const Vector3 feet = rig.Position();
	const Vector3 origin = feet + rig.Rotation() * sphereCenter.Flat() + Vector3::Up;
	const auto ground =
		Physics::SphereCast(origin, radius > 0 ? radius : usualRadius, Vector3::Down, reach, _layerMask);
	if (!ground || ground->point.y >= feet.y - 0.00001f) return;
	rig.SetPosition({feet.x, Lerp(feet.y, ground->point.y, chara::Player::FixGroundRate), feet.z});
	if (fromRidingAnimal && _playerObject) _playerObject->SetLocalPosition(Vector3::Zero);
}

void PlayerManager::SetPlayerGravityUse(bool active) {
	if (_currentPlayer && _currentPlayer->Rig()) _currentPlayer->Rig()->SetGravity(active);
}

// Stand-in: does nothing.
void PlayerManager::ExternalUpdate(float) {}

// A rider comes to before the barn.
// Stand-in: does nothing.
void PlayerManager::RescueRider(chara::Player& player) {}

// One who is in the middle of an action hangs at the bottom of the world until it has ended.
// Stand-in: does nothing.
void PlayerManager::RescueWalker(chara::Player& player) {}

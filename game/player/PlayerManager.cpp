/*
 * Creates the player's character, replaces it for a change of clothes, and brings it back when it
 * leaves the world. A change of outfit first writes the saved FashionType and then loads a new
 * character, so everything that hangs on the old one is lost. Loading takes several frames:
 * _latestCreation lets a later request win over an earlier one, and _loads counts the changes
 * under way. The hot spring therefore has two steps, the change of clothes and a post process that
 * needs the new character.
 */
#include "game/player/PlayerManager.h"

#include "engine/base/Failure.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/PhysicsMaterial.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/BuffController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/scenery/InteractiveObject.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/GimmickUtil.h"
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
constexpr float lowest = -30, highest = 350, farthest = 1050;

bool IsOutOfWorld(Vector3 at) {
	// Written as a negation, so a position that is not a number counts as outside too. So does a
	// height of exactly -30, on which RescueWalker relies.
	return !(at.y > lowest && at.y < highest && std::abs(at.x) < farthest && std::abs(at.z) < farthest);
}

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
	// Allocated once and not freed, so that subscribers can still leave it while the program shuts
	// down.
	static auto& notice = *new Notice<Ref<chara::Player>, Ref<SceneObject>>;
	return notice;
}

void PlayerManager::GoTitle() {
	// Bath and event count would otherwise carry over into the next game.
	_isBathing = false;
	_runningEvent = 0;
}

// Making the player.

Task<Ref<SceneObject>> PlayerManager::CreatePlayer(CHARACTERPARAM::Defs param, Vector3 position, Quaternion rotation) {
	// If a second request arrives while the first loads, the counter stands at 2. The first then
	// finds that its own 1 is out of date and destroys what it has loaded.
	const int creation = ++_latestCreation;
	if (_playerObject) _playerObject->DestroyNow();
	const Ref<SceneObject> object = co_await gimmick::GimmickManager::Instance()->CreateCharacter(
		param, {}, AssetLoadPriority::Default, position, rotation);
	if (object && creation != _latestCreation) object->DestroyNow();
	// Also catches the outdated object destroyed just above, whose reference no longer counts as
	// set.
	if (!object) co_return nullptr;

	object->SetTag("Player");
	const Ref<chara::Player> player = object->Add<chara::Player>();
	player->_characterParam = param;
	player->OnEventStartCallback.Subscribe({this, &PlayerManager::OnEventStart});
	player->OnEventEndCallback.Subscribe({this, &PlayerManager::OnEventEnd});
	// Must follow the adding of Player, which RegisterPlayer looks up on the object and passes on
	// to the listeners.
	RegisterPlayer(object);
	if (!evet::EventManager::Instance()->EventIsRunning()) player->SetInterpolate(true);
	co_return object;
}

void PlayerManager::RegisterPlayer(Ref<SceneObject> obj) {
	_playerObject = obj;
	_currentPlayer = obj->Get<chara::Player>();
	// The whole list is replaced, so the previous character drops out of it.
	if (const auto benders = World::Find<InteractiveObject>()) benders->transforms = {obj};
	// Sent after both members are set, so that listeners which ask the manager already get the new
	// player.
	OnPlayerInstanceChanged()(_currentPlayer, _playerObject);
	const Ref<Collider> collider = obj->Get<Collider>();
	if (collider && _playerPhysicMaterial) collider->SetMaterial(_playerPhysicMaterial);
}

Task<> PlayerManager::CreatePlayerAtEvent(Ref<SceneObject> posObj) {
	if (!_currentPlayer) co_return;
	const SceneObject& place = posObj ? *posObj : *_playerObject;
	// Copied because the place may be the old player, which CreatePlayer destroys. The rotation is
	// read in time as well, as an argument of that call.
	const Vector3 position = place.Position();

	_loads++;
	// Lowers the count on every way out, also when loading fails, or waiting for the player would
	// not end.
	const Finally loaded([this] { _loads--; });
	const Ref<SceneObject> object = co_await CreatePlayer(Profile().CharaType, position, place.Rotation());
	co_await NextFrame();
	// The object is null if the load failed or a later request replaced it.
	if (object) object->Get<chara::Player>()->SetPos(position);
}

// Changes of clothes.

// False when the player wears that outfit already.
bool PlayerManager::ChangeInto(int32_t outfit) {
	// Also protects the remembered outfit. Going from City (0) to HotSpring (3) stores 0; a second
	// call that went through would store 3, and the player couldn't change back.
	if (Profile().FashionType == outfit) return false;
	_tempFasionId = std::exchange(Profile().FashionType, outfit);
	return true;
}

void PlayerManager::ChangeBack(Ref<SceneObject> place) {
	// There is room for one remembered outfit, so a change must be undone before the next one
	// begins.
	Profile().FashionType = _tempFasionId;
	CreatePlayerAtEvent(place).Forget();
}

void PlayerManager::EnterHotSpring() {
	if (!_currentPlayer || !ChangeInto(HOT_SPRING_FASION)) return;
	// Stays set until ExitHotSpringPostProcess, so CheckHotSpring can end a bath at any point in
	// between.
	_isBathing = true;
	CreatePlayerAtEvent(World::FindObject("HotSpringEnter")).Forget();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_Close);
}

void PlayerManager::ExitHotSpring() { ExitHotSpring(World::FindObject("HotSpringExit")); }

void PlayerManager::ExitHotSpring(Ref<SceneObject> exitPos) {
	// With a null place the player changes where they stand.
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
	// The limit belongs to the input of the current character. Set before the change of clothes,
	// it would vanish with the old one.
	_currentPlayer->PlayerInput().IsLimitedMove = isBathing;
	CameraManager::Instance()->SetHotSpringSettings(isBathing);
}

Task<> PlayerManager::CheckHotSpring() {
	if (!_isBathing) co_return;
	ExitHotSpring();
	// The post process needs the new character with its components ready. If there is no player
	// the wait ends too, and the post process then does nothing.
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
	// Counted, so that when two events overlap, the end of one doesn't hide the other.
	_runningEvent++;
}

// Keeping the player on the ground, and in the world.

void PlayerManager::FixGround(Rigidbody& rig, Vector3 sphereCenter, float radius, bool fromRidingAnimal) {
	constexpr float usualRadius = 0.32f, reach = 2; // metres; the cast begins one above the feet
	const Vector3 feet = rig.Position();
	// The offset is turned with the body but its height is dropped; the start one metre up lets
	// the cast also find ground that the feet have sunk into.
	const Vector3 origin = feet + rig.Rotation() * sphereCenter.Flat() + Vector3::Up;
	const auto ground =
		Physics::SphereCast(origin, radius > 0 ? radius : usualRadius, Vector3::Down, reach, _layerMask);
	// Only lowers the body: ground at or above the feet leaves it alone, and the tiny margin keeps
	// rounding from moving it.
	if (!ground || ground->point.y >= feet.y - 0.00001f) return;
	// Goes part of the way per call. At a rate of 0.5, feet at 1.0 over ground at 0.8 come to 0.9,
	// then to 0.85.
	rig.SetPosition({feet.x, Lerp(feet.y, ground->point.y, chara::Player::FixGroundRate), feet.z});
	if (fromRidingAnimal && _playerObject) _playerObject->SetLocalPosition(Vector3::Zero);
}

// A fall that has begun ends too, or it would carry the player through the next ground.
void PlayerManager::SetPlayerGravityUse(bool active) {
	if (!_currentPlayer || !_currentPlayer->Rig()) return;
	_currentPlayer->Rig()->SetGravity(active);
	if (!active) _currentPlayer->Rig()->SetVelocity(Vector3::Zero);
}

void PlayerManager::ExternalUpdate(float) {
	if (!_currentPlayer || !IsOutOfWorld(_currentPlayer->Position())) return;
	// An event or a change of map may move the player itself. The test is repeated on later
	// updates, so a rescue is merely put off.
	if (evet::EventManager::Instance()->EventIsRunning() ||
		PartMapManager::Instance()->State() != PartMapManager::ManagerState::EnableUpdate)
		return;
	if (_currentPlayer->IsRiding()) {
		RescueRider(*_currentPlayer);
	} else {
		RescueWalker(*_currentPlayer);
	}
}

// A rider comes to before the barn.
void PlayerManager::RescueRider(chara::Player& player) {
	const Ref<chara::CharacterBase> mount = player.RideCtrl()->RidingAnimal();
	if (mount && mount->Rig()) mount->Rig()->SetVelocity(Vector3::Zero);
	const int level = gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyAnimalHouseLevel);
	// Each level of the barn has its own arrival point; levels other than 2 and 3 share the first.
	PartMapManager::Instance()->RequestFastTravel(level == 3   ? FASTTRAVEL::Ft_my_house_06
												  : level == 2 ? FASTTRAVEL::Ft_my_house_05
															   : FASTTRAVEL::Ft_my_house_04);
}

// One who is in the middle of an action hangs at the bottom of the world until it has ended.
void PlayerManager::RescueWalker(chara::Player& player) {
	// This height still counts as outside, so the next update comes back here and travels once the
	// action is over.
	if (!player.IsWaitingOrMoving()) return player.SetPos({player.Position().x, lowest, player.Position().z});
	// Without this the speed of the fall would still be there on arrival.
	if (player.Rig()) player.Rig()->SetVelocity(Vector3::Zero);
	PartMapManager::Instance()->RequestFastTravel(gimmick::GimmickUtil::GetIntoHomeFastTravelIDFromHome());
}

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/CharacterParam.h"

class PhysicsMaterial;
class Rigidbody;

namespace chara {
class Player;
}

// Owns the player's character: creates it, replaces it for other clothes, and gives access to it.
// It also counts the events that stop the player, and moves a player who has fallen out of the world home.
class PlayerManager : public SingletonBehaviour<PlayerManager> {
public:
	// None when there is no player, as at the title, and for a moment during a change of clothes.
	Ref<chara::Player> Player() const { return _currentPlayer; }
	Ref<SceneObject> PlayerObject() const { return _playerObject; }
	Ref<SceneObject> PlayerTransform() const { return _playerObject; }
	static Notice<Ref<chara::Player>, Ref<SceneObject>>& OnPlayerInstanceChanged();

	// Destroys the present player at once. Returns none for an unknown character, or when a later call has replaced
	// this one.
	Task<Ref<SceneObject>> CreatePlayer(CHARACTERPARAM::Defs param, Vector3 position, Quaternion rotation);
	// Creates the player again from PlayerInfo, at `posObj`, or without one at the present position.
	Task<> CreatePlayerAtEvent(Ref<SceneObject> posObj);
	bool IsPlayerLoading() const { return _loads > 0; }
	void RegisterPlayer(Ref<SceneObject> obj);

	// Changes of clothes. A script calls the post-process when the new player has been created.
	void EnterHotSpring();
	void EnterHotSpringPostProcess();
	void ExitHotSpring();
	void ExitHotSpring(Ref<SceneObject> exitPos);
	void ExitHotSpringPostProcess();
	Task<> CheckHotSpring(); // at the end of the day: ends a bath
	bool IsBathing() const { return _isBathing; }
	void EnterWedding();
	void ExitWedding();

	// Called by the player, and the end of an event also directly when there is no player.
	void OnEventStart();
	void OnEventEnd() { _runningEvent = Max(_runningEvent - 1, 0); }
	bool IsRunningEvent() const { return _runningEvent > 0; }

	// Moves a body down towards the ground if there is a gap below its feet.
	void FixGround(Rigidbody& rig, Vector3 sphereCenter, float radius, bool fromRidingAnimal);
	void SetPlayerGravityUse(bool active);
	void GoTitle();

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& fields);

private:
	bool ChangeInto(int32_t outfit);
	void ChangeBack(Ref<SceneObject> place);
	void SetBathing(bool isBathing);
	void RescueRider(chara::Player& player);
	void RescueWalker(chara::Player& player);

	Ref<SceneObject> _playerObject;
	Ref<chara::Player> _currentPlayer;
	Ref<PhysicsMaterial> _playerPhysicMaterial;
	std::uint32_t _layerMask = 0; // layers of the ground
	int _runningEvent = 0;
	int _latestCreation = 0;
	int _loads = 0;            // number of changes of clothes in progress
	int32_t _tempFasionId = 0; // the outfit before a temporary one
	bool _isBathing = false;
};

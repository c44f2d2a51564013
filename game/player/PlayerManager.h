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

// Owns the player's character: makes it, makes it anew for other clothes, and finds it for everyone else.
// It also counts the events that hold the player still, and brings home a player who has left the world.
class PlayerManager : public SingletonBehaviour<PlayerManager> {
public:
	// None while nobody walks about, and for a moment during a change of clothes.
	Ref<chara::Player> Player() const { return _currentPlayer; }
	Ref<SceneObject> PlayerObject() const { return _playerObject; }
	Ref<SceneObject> PlayerTransform() const { return _playerObject; }
	static Notice<Ref<chara::Player>, Ref<SceneObject>>& OnPlayerInstanceChanged();

	// Destroys the present player at once. Gives none when there is no such character, or a later call overtook it.
	Task<Ref<SceneObject>> CreatePlayer(CHARACTERPARAM::Defs param, Vector3 position, Quaternion rotation);
	// Makes the player anew as the profile describes them, at that object or else where they stand.
	Task<> CreatePlayerAtEvent(Ref<SceneObject> posObj);
	bool IsPlayerLoading() const { return _loads > 0; }
	void RegisterPlayer(Ref<SceneObject> obj);

	// Changes of clothes. A script calls the post-process when the new player stands.
	void EnterHotSpring();
	void EnterHotSpringPostProcess();
	void ExitHotSpring();
	void ExitHotSpring(Ref<SceneObject> exitPos);
	void ExitHotSpringPostProcess();
	Task<> CheckHotSpring(); // gets a bather out and dressed, for the day's end
	bool IsBathing() const { return _isBathing; }
	void EnterWedding();
	void ExitWedding();

	// The player passes these on; the end of an event that finds no player comes here directly.
	void OnEventStart();
	void OnEventEnd() { _runningEvent = Max(_runningEvent - 1, 0); }
	bool IsRunningEvent() const { return _runningEvent > 0; }

	// Draws a body a part of the way down to ground that lies below its feet.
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
	std::uint32_t _layerMask = 0; // of the ground
	int _runningEvent = 0;
	int _latestCreation = 0;
	int _loads = 0;            // changes of clothes under way
	int32_t _tempFasionId = 0; // the outfit to go back to
	bool _isBathing = false;
};

/*
 * Gives back the player if the collider's object is below the player's in the scene, and none
 * without either.
 */
#include "game/environment/LocalAreaWall.h"

#include "engine/physics/Collider.h"
#include "engine/world/SceneObject.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"

Ref<Component> LocalAreaWall::GetPlayerTarget(Ref<Collider> other) {
	const Ref<Component> player = PlayerManager::Instance()->Player();
	return player && other && other->Host().IsBelow(player->Host()) ? player : nullptr;
}

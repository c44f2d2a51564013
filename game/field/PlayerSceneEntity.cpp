/*
 * Creates the player unless PlayerManager already has one, and keeps the manager's flag in step:
 * set when the player exists, cleared when this object goes.
 */
#include "game/field/PlayerSceneEntity.h"

#include "engine/input/InputSystem.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"

COMPONENT(PlayerSceneEntity)

void PlayerSceneEntity::Publish(Publisher& fields) { fields.Required("playerPos", &PlayerSceneEntity::_playerPos); }

Notice<>& PlayerSceneEntity::CallSetupPlayer() {
	// Created on first use, so subscribers needn't care about the order in which static objects
	// are initialised.
	static Notice<> notice;
	return notice;
}

void PlayerSceneEntity::OnCreate() {
	if (!PartMapManager::Instance()) return SetEnabled(false); // the scene is shown without a game
	InputSystem::SetAsksBeforeClosing(true);
	if (PlayerManager::Instance()->PlayerObject()) {
		PartMapManager::Instance()->SetPlayerEntityIs(true);
	} else {
		StartRoutine(SetupPlayer());
	}
}

Task<> PlayerSceneEntity::SetupPlayer() {
	CallSetupPlayer()();
	const Ref<SceneObject> player = co_await PlayerManager::Instance()->CreatePlayer(
		CHARACTERPARAM::Defs(GameInfo::Instance()->PlayerInfo().CharaType), _playerPos->Position(),
		_playerPos->Rotation());
	player->SetParent(&Host());
	player->SetTag("Player");
	// Set last, so that whoever sees the flag finds the player with its parent and tag.
	PartMapManager::Instance()->SetPlayerEntityIs(true);
}

void PlayerSceneEntity::OnUpdate() { _backKeyCtrl.OnUpdate(); }

void PlayerSceneEntity::OnDestroy() {
	// The manager may be gone before this scene is.
	if (PartMapManager::ExistsInstance()) PartMapManager::Instance()->SetPlayerEntityIs(false);
}

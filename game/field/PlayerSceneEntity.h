#pragma once

#include "engine/base/Notice.h"
#include "engine/world/Component.h"
#include "game/ui/BackKeyController.h"

// The root of the player's scene. It creates the player, notifies the part-map manager,
// and handles the back key.
class PlayerSceneEntity : public Component {
public:
	// Raised before each creation of a player.
	static Notice<>& CallSetupPlayer();

	void OnCreate() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	Task<> SetupPlayer();

	Ref<SceneObject> _playerPos; // the player's position until the first travel
	BackKeyController _backKeyCtrl;
};

#pragma once

#include "engine/base/Notice.h"
#include "engine/world/Component.h"
#include "game/ui/BackKeyController.h"

// Stands in the scene that holds the player during play. It makes the player, tells the part-map manager
// that there is one, and listens for the back key.
class PlayerSceneEntity : public Component {
public:
	// Raised before each player is made.
	static Notice<>& CallSetupPlayer();

	void OnCreate() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	Task<> SetupPlayer();

	Ref<SceneObject> _playerPos; // where the player waits for the first travel
	BackKeyController _backKeyCtrl;
};

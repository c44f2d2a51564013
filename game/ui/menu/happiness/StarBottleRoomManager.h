#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <string>

class RenderTexture;

namespace ui {

class StarBottleRoomController;

// Owns the room in which the bottles of happiness stand. It is loaded once, and hidden while nobody looks.
class StarBottleRoomManager : public SingletonBehaviour<StarBottleRoomManager> {
public:
	void Load(bool isAsync);
	StarBottleRoomController& Controller() const;

	// Shows the room and has it drawn into the texture, until UnSetup.
	void Setup(Ref<RenderTexture> texture);
	void UnSetup();

	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	Task<> CreateControllerAsync(std::string path);
	void CreateController(const SceneObject& original);

	Ref<StarBottleRoomController> _controller;
};

} // namespace ui

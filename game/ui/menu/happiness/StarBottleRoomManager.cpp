/*
 * Loads the bottle room once, at once or in the background, and keeps its copy hidden below its
 * own object between showings. Load has to be finished before Setup or Controller is used, because
 * both dereference the controller without a check.
 */
#include "game/ui/menu/happiness/StarBottleRoomManager.h"

#include "engine/assets/Assets.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/menu/happiness/StarBottleRoomController.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

COMPONENT(StarBottleRoomManager)

void StarBottleRoomManager::Load(bool isAsync) {
	if (_controller) return;
	const std::string path(TableAccessor::UIAssetPath()->name(UIASSETPATH::StarBottleRoom));
	if (isAsync)
		CreateControllerAsync(path).Forget();
	else
		CreateController(*Assets::LoadNow<SceneObject>(path));
}

Task<> StarBottleRoomManager::CreateControllerAsync(std::string path) {
	const Ref<SceneObject> original = co_await Assets::Load<SceneObject>(path);
	// Checked again after the wait, since another Load may have made the room in the meantime, and
	// a second copy would replace it.
	if (!_controller) CreateController(*original);
}

void StarBottleRoomManager::CreateController(const SceneObject& original) {
	_controller = original.Copy(&Host())->Get<StarBottleRoomController>();
	_controller->Init();
	_controller->Host().SetActive(false);
}

StarBottleRoomController& StarBottleRoomManager::Controller() const { return *_controller; }

void StarBottleRoomManager::Setup(Ref<RenderTexture> texture) {
	_controller->Host().SetActive(true);
	_controller->Setup(texture);
}

void StarBottleRoomManager::UnSetup() {
	// The active flag doubles as the mark of a finished Setup, so a call without one, or a second
	// call, does nothing.
	if (!_controller || !_controller->Host().IsActiveSelf()) return;
	_controller->UnSetup();
	_controller->Host().SetActive(false);
}

} // namespace ui

/*
 * Loads and destroys two sets of objects as the player's x position crosses two borders.
 * ExternalUpdate compares the position with the borders and starts SwitchArea, which empties one
 * set before it fills the other from its template paths. While _isProcessing is set, no second
 * change begins, and Initialize and TerminateAsync wait for it to clear. Until Initialize has run,
 * ExternalUpdate does nothing.
 */
#include "game/field/AreaLoadController.h"

#include "engine/base/Failure.h"
#include "engine/world/Publish.h"
#include "game/core/util/LoadAndCopy.h"
#include "game/field/PlacementObjectRoot.h"
#include "game/player/PlayerManager.h"

COMPONENT(AreaLoadController)

// One set

void AreaLoadController::LoadObjectInfo::Publish(Publisher& fields) {
	fields.Required("borderX", &LoadObjectInfo::_borderX);
	fields.Required("paths", &LoadObjectInfo::_pathList);
}

Task<> AreaLoadController::LoadObjectInfo::CreateAll() {
	for (const std::string& path : _pathList) co_await FailAlone("an object of an area's set", Create(path));
}

Task<> AreaLoadController::LoadObjectInfo::Create(std::string path) {
	const Ref<SceneObject> made =
		co_await util::LoadAndCopy(std::move(path), [](const SceneObject& original) { return original.Copy(); });
	if (!made) co_return;
	// Listed before its placements are initialized, so that DestroyAll also reaches an object
	// whose initialization fails.
	_objects.push_back(made);
	if (const auto placements = made->Get<PlacementObjectRoot>()) co_await placements->Initialize();
}

void AreaLoadController::LoadObjectInfo::DestroyAll() {
	// The list is emptied first, so a second call finds nothing to destroy.
	for (const Ref<SceneObject>& object : std::exchange(_objects, {})) {
		if (object) object->Destroy();
	}
}

Task<> AreaLoadController::LoadObjectInfo::RefreshPlacementCondition() const {
	// Walks a copy, because _objects may change while a refresh is awaited.
	for (const Ref<SceneObject>& object : std::vector(_objects)) {
		const auto placements = object ? object->Get<PlacementObjectRoot>() : nullptr;
		if (placements) co_await placements->RefreshPlacementCondition();
	}
}

// Both sets

void AreaLoadController::Publish(Publisher& fields) {
	PartMapFieldEntityBase::Publish(fields);
	fields.Required("left", &AreaLoadController::_loadObjInfoL);
	fields.Required("right", &AreaLoadController::_loadObjInfoR);
}

Task<> AreaLoadController::Initialize() {
	_isInitialized = true;
	ExternalUpdate(0);
	co_await Until([&] { return !_isProcessing; });
}

Task<> AreaLoadController::TerminateAsync() {
	// A set that is still loading would go on adding objects after both were destroyed.
	co_await Until([&] { return !_isProcessing; });
	DestroyBothSets();
}

void AreaLoadController::OnDestroy() {
	PartMapFieldEntityBase::OnDestroy();
	DestroyBothSets();
}

void AreaLoadController::DestroyBothSets() {
	_loadObjInfoL.DestroyAll();
	_loadObjInfoR.DestroyAll();
	_isInitialized = false;
}

void AreaLoadController::ExternalUpdate(float) {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	if (!_isInitialized || _isProcessing || !player) return;
	const float x = player->Position().x;
	// With a right border of 10 and a left one of 20, x = 9 picks Right, 21 picks Left, and 15
	// changes nothing.
	if (x < _loadObjInfoR._borderX) {
		if (_state != Position::Right) StartRoutine(SwitchArea(Position::Left, Position::Right));
	} else if (x > _loadObjInfoL._borderX && _state != Position::Left) {
		StartRoutine(SwitchArea(Position::Right, Position::Left));
	}
}

Task<> AreaLoadController::SwitchArea(Position from, Position to) {
	_isProcessing = true;
	// Clears the flag even when the load throws; otherwise no later change could start.
	const Finally done([&] { _isProcessing = false; });
	_state = to;
	Set(from).DestroyAll();
	co_await Set(to).CreateAll();
}

Task<> AreaLoadController::RefreshPlacementCondition() {
	co_await _loadObjInfoL.RefreshPlacementCondition();
	co_await _loadObjInfoR.RefreshPlacementCondition();
}

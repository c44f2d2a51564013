/*
 * Loads the models that a mine floor is built from, keeps one template of each, and hands out
 * copies through the component that the caller needs. Init brings in the stairs and the stone, and
 * ChangePartsModel the pieces of a set. The getters that return a plain Ref copy at once, so those
 * loads must have finished first. Ores are loaded when they are asked for. Templates of earlier
 * sets stay in the map until ReleaseAll.
 */
#include "game/mine/floor/MineAssetMaker.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/floor/MineCrashableObjects.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineRestAreaControll.h"
#include "game/mine/floor/MineRoomExtends.h"
#include "game/mine/floor/MineTouchableObject.h"

namespace {

using Pieces = std::span<const MINEASSETPATH::Defs>;

// The upper bound must be exclusive: three pieces draw 0, 1 or 2. The list must not be empty.
MINEASSETPATH::Defs AnyOf(Pieces pieces) { return pieces[std::size_t(Random::Range(0, int(pieces.size())))]; }

}

MineAssetMaker::MineAssetMaker(SceneObject& root, SceneObject& stoneRoot, CancellationToken stop)
	: _root(&root), _stoneRoot(&stoneRoot), _stop(std::move(stop)) {}

const MINEASSETGROUP& MineAssetMaker::Set() const { return TableAccessor::MineAssetGroup()->Item(_currentSet); }
keys::EffectFile::Defs MineAssetMaker::PitHoleEffect() const { return Set().holeEffect; }

// Loading.

Task<> MineAssetMaker::Init() {
	co_await LoadImpl(MINEASSETPATH::UpStair);
	co_await LoadImpl(MINEASSETPATH::DownStair);
	co_await LoadImpl(MINEASSETPATH::Stone);
}

Task<> MineAssetMaker::ChangePartsModel(MINEASSETGROUP::Defs current, bool forceChange) {
	// _currentSet starts out value-initialised, so a first call for that very set loads nothing
	// unless forceChange is given.
	if (!forceChange && current == _currentSet) co_return;
	_currentSet = current;
	const MINEASSETGROUP& set = Set();
	const Pieces lists[] = {set.rooms, set.aisles, set.restRoom, set.extends};
	for (const Pieces pieces : lists) {
		for (const MINEASSETPATH::Defs piece : pieces) co_await LoadImpl(piece);
	}
}

Task<> MineAssetMaker::LoadImpl(MINEASSETPATH::Defs mineAssetPath) {
	// Sets may share pieces; one that is already in the map isn't loaded again.
	if (_cashedHandler.contains(mineAssetPath)) co_return;
	const std::string key(TableAccessor::MineAssetPath()->Item(mineAssetPath).assetName);
	const Ref<SceneObject> loaded = co_await Assets::Load<SceneObject>(key);
	// The token can be cancelled while the load is under way. The template isn't in the map yet,
	// so ReleaseAll couldn't reach it and it has to be released here.
	if (_stop.IsCancellationRequested()) {
		Assets::Release(loaded);
		throw Cancelled();
	}
	_cashedHandler[mineAssetPath] = loaded;
}

void MineAssetMaker::ReleaseAll() {
	// The map is emptied before the loop, so a second call finds nothing left to release.
	for (const auto& [piece, loaded] : std::exchange(_cashedHandler, {})) Assets::Release(loaded);
}

// Copies.

template <class T>
Ref<T> MineAssetMaker::Make(MINEASSETPATH::Defs piece, Ref<SceneObject> parent) const {
	// Throws for a piece that hasn't been loaded.
	const SceneObject& original = *_cashedHandler.at(piece);
	// Checked on the template, before copying, so that a wrong row leaves no stray copy in the
	// scene.
	if (!original.Get<T>()) Fail("'{}' is not the piece of the mine that its row takes it for", original.Name());
	return original.Copy(parent)->Get<T>();
}

Ref<MineElementController> MineAssetMaker::GetRoom(bool isMidium) const {
	// The order within rooms matters: 0 is the normal room, 1 the medium one, and GetLargeRoom
	// takes 2.
	return Make<MineElementController>(Set().rooms[isMidium ? 1 : 0], _root);
}
Ref<MineElementController> MineAssetMaker::GetLargeRoom() const {
	return Make<MineElementController>(Set().rooms[2], _root);
}
Ref<MineElementController> MineAssetMaker::RandomGetAisle() const {
	return Make<MineElementController>(AnyOf(Set().aisles), _root);
}
Ref<MineRoomExtends> MineAssetMaker::GetRandomExtends(SceneObject& root) const {
	return Make<MineRoomExtends>(AnyOf(Set().extends), &root);
}
Ref<MineTouchableObject> MineAssetMaker::GetUpStair() const {
	return Make<MineTouchableObject>(MINEASSETPATH::UpStair, _root);
}
Ref<MineTouchableObject> MineAssetMaker::GetDownStair() const {
	return Make<MineTouchableObject>(MINEASSETPATH::DownStair, _root);
}

Task<Ref<MineCrashableObjects>> MineAssetMaker::GetObstacleObject() {
	// The wait for a frame keeps copies that are awaited one after another from all landing in the
	// same frame.
	co_await NextFrame(_stop);
	co_return Make<MineCrashableObjects>(MINEASSETPATH::Stone, _stoneRoot);
}

Task<Ref<MineCrashableObjects>> MineAssetMaker::GetOreObject(MINEASSETPATH::Defs defs) {
	// Neither Init nor ChangePartsModel asks for ores, so the first request for a kind loads it.
	co_await LoadImpl(defs);
	co_return Make<MineCrashableObjects>(defs, _root);
}

Task<Ref<MineRestAreaControll>> MineAssetMaker::GetRestArea() {
	co_await NextFrame(_stop);
	co_return Make<MineRestAreaControll>(AnyOf(Set().restRoom), _root);
}

Task<Ref<SceneObject>> MineAssetMaker::Debug_GetMineAssetDirectly(MINEASSETPATH::Defs defs) {
	co_await LoadImpl(defs);
	co_return _cashedHandler.at(defs)->Copy(_root);
}

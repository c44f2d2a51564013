#pragma once

#include "engine/base/Object.h"
#include "engine/base/Task.h"
#include "masterdata/MineAssetGroup.h"
#include "masterdata/MineAssetPath.h"

#include <map>
#include <memory>
#include <span>

class MineCrashableObjects;
class MineElementController;
class MineRestAreaControll;
class MineRoomExtends;
class MineTouchableObject;
class SceneObject;

// Keeps the templates that floors are built from, for one visit, and hands out copies of them. Rooms, aisles and
// outcrops are those of the current section's set.
class MineAssetMaker : public std::enable_shared_from_this<MineAssetMaker> {
public:
	// Copies stand below the root. Its tasks end when the token is cancelled.
	MineAssetMaker(SceneObject& root, SceneObject& stoneRoot, CancellationToken stop);

	Task<> Init();
	Task<> ChangePartsModel(MINEASSETGROUP::Defs current, bool forceChange);
	keys::EffectFile::Defs PitHoleEffect() const;
	void ReleaseAll();

	Ref<MineElementController> GetRoom(bool isMidium) const;
	Ref<MineElementController> GetLargeRoom() const;
	Ref<MineElementController> RandomGetAisle() const;
	Ref<MineRoomExtends> GetRandomExtends(SceneObject& root) const;
	Ref<MineTouchableObject> GetUpStair() const;
	Ref<MineTouchableObject> GetDownStair() const;
	Task<Ref<MineCrashableObjects>> GetObstacleObject();
	Task<Ref<MineCrashableObjects>> GetOreObject(MINEASSETPATH::Defs defs);
	Task<Ref<MineRestAreaControll>> GetRestArea();
	// For developers: creates any asset.
	Task<Ref<SceneObject>> Debug_GetMineAssetDirectly(MINEASSETPATH::Defs defs);

private:
	const MINEASSETGROUP& Set() const;
	Task<> LoadImpl(MINEASSETPATH::Defs mineAssetPath);
	template <class T>
	Ref<T> Make(MINEASSETPATH::Defs piece, Ref<SceneObject> parent) const;

	Ref<SceneObject> _root;
	Ref<SceneObject> _stoneRoot;
	CancellationToken _stop;
	MINEASSETGROUP::Defs _currentSet{};
	std::map<MINEASSETPATH::Defs, Ref<SceneObject>> _cashedHandler;
};

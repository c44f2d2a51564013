#include "game/field/NavMeshController.h"

#include "engine/assets/Assets.h"
#include "engine/navigation/NavMeshData.h"
#include "game/masterdata/SceneLookups.h"
#include "game/masterdata/TableAccessor.h"

namespace {

NAVMESHDATA::Defs NavMeshOf(SCENE::Defs scene) { return TableAccessor::Scene()->Item(scene).navmesh_data; }

}

Task<> NavMeshController::AddNavMesh(SCENE::Defs sceneId) {
	const NAVMESHDATA::Defs id = NavMeshOf(sceneId);
	if (id != NAVMESHDATA::None && ++_navMeshDic[id]._refCount == 1) co_await LoadAsync(id);
}

// The asset is never released: it is small, and a door is quicker when its tiles needn't be made again.
Task<> NavMeshController::LoadAsync(NAVMESHDATA::Defs navMeshId) {
	const std::string path(TableAccessor::NavMeshData()->Item(navMeshId).path);
	if (path.empty()) co_return;
	const Ref<NavMeshData> data = co_await Assets::Load<NavMeshData>(path);
	// Meanwhile the scene may have gone, or gone and come again with a load of its own.
	const auto entry = _navMeshDic.find(navMeshId);
	if (data && entry != _navMeshDic.end() && !entry->second._instance)
		entry->second._instance = Navigation::Add(*data);
}

void NavMeshController::RemoveNavMesh(SCENE::Defs sceneId) {
	const auto entry = _navMeshDic.find(NavMeshOf(sceneId));
	if (entry == _navMeshDic.end() || --entry->second._refCount > 0) return;
	Navigation::Remove(entry->second._instance);
	_navMeshDic.erase(entry);
}

void NavMeshController::GoTitle() {
	for (const auto& [id, info] : std::exchange(_navMeshDic, {})) Navigation::Remove(info._instance);
}

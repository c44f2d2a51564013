#pragma once

#include "engine/base/Task.h"
#include "engine/navigation/Navigation.h"
#include "masterdata/NavMeshData.h"
#include "masterdata/Scene.h"

#include <map>

// Keeps the walkable ground of the loaded scenes in the navigation system. Scenes may share theirs, so its
// users are counted.
class NavMeshController {
public:
	// The first user waits for the load; later ones don't.
	Task<> AddNavMesh(SCENE::Defs sceneId);
	void RemoveNavMesh(SCENE::Defs sceneId);
	void GoTitle();

	int Count() const { return int(_navMeshDic.size()); }

private:
	struct NavMeshInfo {
		Navigation::Mesh _instance; // none while it loads
		int _refCount = 0;
	};

	Task<> LoadAsync(NAVMESHDATA::Defs navMeshId);

	std::map<NAVMESHDATA::Defs, NavMeshInfo> _navMeshDic;
};

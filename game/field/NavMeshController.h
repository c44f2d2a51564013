#pragma once

#include "engine/base/Task.h"
#include "engine/navigation/Navigation.h"
#include "masterdata/NavMeshData.h"
#include "masterdata/Scene.h"

#include <map>

// Adds the navigation meshes of the loaded scenes. Scenes can share a mesh, so its users are counted.
class NavMeshController {
public:
	// Only the first user waits until the mesh is loaded.
	Task<> AddNavMesh(SCENE::Defs sceneId);
	void RemoveNavMesh(SCENE::Defs sceneId);
	void GoTitle();

	int Count() const { return int(_navMeshDic.size()); }

private:
	struct NavMeshInfo {
		Navigation::Mesh _instance; // none while it is loading
		int _refCount = 0;
	};

	Task<> LoadAsync(NAVMESHDATA::Defs navMeshId);

	std::map<NAVMESHDATA::Defs, NavMeshInfo> _navMeshDic;
};

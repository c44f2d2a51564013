#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Material.h"
#include "engine/picture/shapes/Mesh.h"

// Private to engine/picture: the default material, textures and meshes, which exist while the picture is open.
struct Standards {
	Owned<Material> lit;
	Owned<Material> particle;
	Owned<Material> blot; // the shade below people and animals
	Owned<Mesh> quad;     // one metre wide, facing -z

	static Standards& Get();
	static void Clear();
};

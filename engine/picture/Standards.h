#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Material.h"
#include "engine/picture/shapes/Mesh.h"

// Private to engine/picture: the default material, textures and meshes. They end with the picture.
struct Standards {
	Owned<Material> lit;
	Owned<Material> particle;
	Owned<Mesh> quad; // One metre wide, facing -z.

	static Standards& Get();
	static void Clear();
};

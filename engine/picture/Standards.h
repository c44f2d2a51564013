#pragma once

#include "engine/base/Owned.h"
#include "engine/picture/Material.h"
#include "engine/picture/Mesh.h"

// Private to engine/picture: what things wear when nobody names anything else. Ends with the picture.
struct Standards {
	Owned<Material> lit;
	Owned<Material> particle;
	Owned<Mesh> quad; // one metre wide, looks back

	static Standards& Get();
	static void Clear();
};

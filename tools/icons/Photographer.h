#pragma once

#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/picture/Texture.h"
#include "engine/world/SceneObject.h"
#include "tools/icons/Icon.h"

#include <cstdint>
#include <vector>

using Photograph = std::vector<std::uint8_t>; // a WebP file

// An engine without a window that takes photographs: a model, through its own camera, before a backdrop.
class Photographer {
public:
	// Throws for a model with a mistake.
	Photograph Draw(const Icon& photo);

private:
	Engine _engine{{.picture = true, .width = 16, .height = 16, .seed = 1}};
	Owned<RenderTexture> _film;
	Ref<SceneObject> _backdrop, _sitters;
	std::string _backdropKey;
};

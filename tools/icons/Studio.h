#pragma once

#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Texture.h"
#include "tools/icons/Icon.h"
#include "tools/icons/Pixels.h"

// An engine without a window in which models sit for their icons.
class Studio {
public:
	Studio();

	// Throws for a model with a mistake.
	Pixels Draw(const Icon& icon);

private:
	void Seat(const std::string& model);
	void Aim(const Icon& icon);
	Pixels Shoot(const std::string& slot, Color paint);

	Engine _engine{{.picture = true, .width = 16, .height = 16, .seed = 1}};
	Owned<RenderTexture> _film;
	Ref<Camera> _camera;
	Ref<SceneObject> _sitter;
	std::string _model; // the model in front of the camera
};

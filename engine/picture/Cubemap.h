#pragma once

#include "engine/picture/Texture.h"

class Camera;

// All that can be seen from a point, in six square pictures. Shaders read it as a samplerCube, to mirror it.
class Cubemap : public Texture {
public:
	static constexpr int Sides = 6;

	explicit Cubemap(int size) : Texture(size, size) {}

	// Draws one of the sides from where the camera is, and turns the camera to it. With the last side, the picture is
	// ready for being read less sharply.
	void Capture(int side, Camera& camera);

	Device& OnDevice() override;
};

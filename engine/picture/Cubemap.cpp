/*
 * Creates a cube texture when it is first needed and fills it one side at a time. Capture turns
 * the camera, draws into a borrowed picture and copies that into the side. The smaller levels are
 * made only after the side with the highest index, so that one has to come last.
 */
#include "engine/picture/Cubemap.h"

#include "engine/picture/Camera.h"
#include "engine/picture/Gl.h"
#include "engine/picture/Picture.h"
#include "engine/world/SceneObject.h"

Texture::Device& Cubemap::OnDevice() {
	if (_device) return *_device;
	_device = std::make_unique<Device>();
	glGenTextures(1, &_device->texture);
	glGenFramebuffers(1, &_device->framebuffer);
	glActiveTexture(GL_TEXTURE0 + gl::EditUnit);
	glBindTexture(GL_TEXTURE_CUBE_MAP, _device->texture);
	for (GLenum side = 0; side < Sides; side++) {
		glTexImage2D(GL_TEXTURE_CUBE_MAP_POSITIVE_X + side, 0, GL_RGBA8, _width, _height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
					 nullptr);
	}
	// The minifying filter reads the smaller levels, so they have to exist before the first
	// capture too.
	glGenerateMipmap(GL_TEXTURE_CUBE_MAP);
	glTexParameteri(GL_TEXTURE_CUBE_MAP, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
	glTexParameteri(GL_TEXTURE_CUBE_MAP, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
	if (epoxy_is_desktop_gl()) glEnable(GL_TEXTURE_CUBE_MAP_SEAMLESS); // GLES always has it
	return *_device;
}

void Cubemap::Capture(int side, Camera& camera) {
	if (!Picture::IsDrawing()) return;
	// In OpenGL's order. Each side is laid upside down, as OpenGL has it.
	static constexpr struct {
		Vector3 ahead, up;
	} ways[Sides] = {
		{Vector3::Right, Vector3::Up},     {Vector3::Left, Vector3::Up},    {Vector3::Up, Vector3::Back},
		{Vector3::Down, Vector3::Forward}, {Vector3::Forward, Vector3::Up}, {Vector3::Back, Vector3::Up},
	};
	camera.Host().SetRotation(Quaternion::LookRotation(ways[side].ahead, ways[side].up));
	// Six square views of 90 degrees close the cube without gaps. The camera keeps this angle and
	// its rotation afterwards.
	camera.fieldOfView = 90;
	const RenderTexture::Loan seen = RenderTexture::Borrow(_width, _height);
	camera.RenderInto(*seen);

	const Device& device = OnDevice();
	glBindFramebuffer(GL_READ_FRAMEBUFFER, seen->OnDevice().framebuffer);
	glBindFramebuffer(GL_DRAW_FRAMEBUFFER, device.framebuffer);
	glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GLenum(GL_TEXTURE_CUBE_MAP_POSITIVE_X + side),
						   device.texture, 0);
	// The target's rows run from _height down to 0, which flips the picture: with 256 rows, row 0
	// lands in row 255.
	glBlitFramebuffer(0, 0, _width, _height, 0, _height, _width, 0, GL_COLOR_BUFFER_BIT, GL_NEAREST);
	if (side != Sides - 1) return;
	glActiveTexture(GL_TEXTURE0 + gl::EditUnit);
	glBindTexture(GL_TEXTURE_CUBE_MAP, device.texture);
	glGenerateMipmap(GL_TEXTURE_CUBE_MAP);
}

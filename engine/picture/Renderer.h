#pragma once

// Private to engine/picture.

#include "engine/base/Owned.h"
#include "engine/picture/Gl.h"
#include "engine/picture/RenderScene.h"

#include <vector>

class Camera;
class Light;

// Draws the view of a camera.
class Renderer {
public:
	Renderer();
	~Renderer();
	Renderer(const Renderer&) = delete;

	void Draw(const Camera& camera, RenderTexture& target);

	int objects = 0, draws = 0, triangles = 0; // counted until the caller resets them
	double seconds = 0;                        // CPU time for preparing the views

private:
	// A buffer that cameras draw into before the picture is resolved to the target.
	struct Canvas {
		int width, height, samples;
		GLuint framebuffer, color, depth;
	};
	// The vertices of a mesh with the blend weights of one renderer.
	struct Blended {
		Ref<const MeshRenderer> renderer;
		GLuint array, vertices;
		unsigned version;
	};

	const Canvas& CanvasOf(int width, int height, int samples);
	// The steps of Draw.
	void PrepareFrame(const Camera& camera);
	void DrawWorld(const Camera& camera, const Canvas& canvas);
	void Resolve(const Camera& camera, const Canvas& canvas, RenderTexture& target, const Rect& part);

	void DrawShadows(const Camera& camera, const Light& sun);
	void FillFrame(const Camera& camera, const Light* sun);
	void Submit(const RenderScene::View& view, const std::vector<RenderScene::Draw>& list);
	static int NeedsOf(const RenderScene::Draw& draw);
	void BindMesh(const RenderScene::Draw& draw);
	void Finish(const Camera& camera, const Canvas& canvas, RenderTexture& seen, RenderTexture& target);

	std::vector<Canvas> _canvases;
	std::vector<Blended> _blended;
	std::vector<Mesh::Vertex> _vertices; // reused
	std::vector<Vector4> _boneRows;      // reused
	RenderScene::View _view, _shadowView;
	GLuint _frameBuffer = 0;
	GLuint _instances = 0;
	GLuint _shadowMaps = 0, _shadowFramebuffer = 0;
	int _shadowResolution = 0;
	GLuint _depthTexture = 0, _depthFramebuffer = 0;
	int _depthWidth = 0, _depthHeight = 0;
	int _samples = 4;
	Owned<Material> _sky, _blur, _finish;
};

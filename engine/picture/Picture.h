#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/picture/Texture.h"

#include <string>

class Camera;
class Material;
class Painter;
class Renderer;
struct SDL_Window;

// Everything that is seen. The engine opens it first and calls Draw once a frame. Without a window and
// without a picture nothing is drawn, and all else works the same.
class Picture {
public:
	struct Options {
		bool window = false;
		bool offscreen = false; // draws into memory
		int width = 1920;
		int height = 1080;
		std::string title = "Dellby";
		std::string icon; // path of a square picture
	};
	static bool HasDisplay(); // before it is opened
	static void Open(const Options& options);
	static void Draw();
	static void Close();

	// Compiles all shaders of the game, one program after each frame. One that is compiled only when something
	// first wears it makes that frame a long one.
	static Task<> PrepareShaders();

	// Offscreen, a frame waits for the files of its textures. In a window it reads a few small ones; the others are
	// left out until they have been read in the background.
	static void SetWaitsForFiles(bool waits);

	static bool IsDrawing();
	static SDL_Window* Window(); // none offscreen

	// The screen in pixels; a window's may change from frame to frame.
	static int Width();
	static int Height();
	static void Resize(int width, int height);

	// What the player sees. False when nothing is drawn or the file can't be written.
	static bool Save(const std::string& path);
	// Copies the screen as it is now into a texture of any size.
	static void Capture(RenderTexture& target);

	// Draws a texture over the whole of another, through a pass of a material that finds it as _source.
	static void Copy(Texture& source, RenderTexture& target, Ref<Material> material = nullptr, int pass = 0);

	// Paints over what cameras have drawn: after each of them, and with none at last onto the screen.
	using Overlay = void (*)(Painter& painter, Ref<Camera> camera);
	static void SetOverlay(Overlay overlay);

	// Statistics of the last frame that was drawn.
	struct Figures {
		int objects = 0, draws = 0, triangles = 0;
		float seconds = 0; // to prepare it, without what the driver did
	};
	static const Figures& LastFrame();

private:
	friend class Camera;
	friend class Renderer;

	static RenderTexture& Screen();
	static void DrawCamera(Camera& camera, RenderTexture& target);
	static void CopyWith(const struct Program& program, Texture& source, RenderTexture& target);
	static void CopyInto(Texture& source, RenderTexture& target, const Rect& part, bool over);
};

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/picture/Texture.h"

#include <optional>
#include <string>

class Camera;
class Material;
class Painter;
class Renderer;
struct SDL_Window;

// The window and the graphics device. The engine opens it first and calls Draw once a frame. Offscreen
// without a picture, nothing is drawn and everything else works the same.
class Picture {
public:
	struct Options {
		bool window = false;
		bool offscreen = false; // draws into memory instead of a window
		int width = 1920;
		int height = 1080;
		std::string title = "Dellby";
		std::string icon; // path of a square picture
		// The quality that is drawn, whatever the game asks for. Without one, a window is drawn in low quality where
		// there is no graphics card.
		std::optional<int> quality;
	};
	static bool HasDisplay(); // may be asked before Open
	static void Open(const Options& options);
	static void Draw();
	static void Close();

	// Compiles all shaders of the game, one program in each frame, so that none has to be compiled when it is
	// first used.
	static Task<> PrepareShaders();

	// Whether a frame reads all files of its textures before it is drawn. In a window, by default, it reads a few
	// small ones, and the others are missing from the picture until they have been read in the background.
	static bool WaitsForFiles();
	static void SetWaitsForFiles(bool waits);

	static bool IsDrawing();
	static SDL_Window* Window(); // null offscreen
	static bool IsFullScreen();
	static void SetFullScreen(bool isFull);

	static int RefreshRate(); // pictures that the display shows in a second
	// While another window has the focus, few frames are drawn; while the window is minimised, none.
	static void SetFocused(bool isFocused);

	// The screen in pixels; a window's may change from frame to frame.
	static int Width();
	static int Height();
	static void Resize(int width, int height);

	// Writes the screen as a PNG. False when nothing is drawn or the file can't be written.
	static bool Save(const std::string& path);
	// Copies the screen as it is now into a texture of any size.
	static void Capture(RenderTexture& target);

	// Draws a texture over the whole target, through a pass of the material, whose shader reads it as _source.
	static void Copy(Texture& source, RenderTexture& target, Ref<Material> material = nullptr, int pass = 0);

	// Called after each camera has drawn, to paint over its picture, and at last without a camera for the screen.
	using Overlay = void (*)(Painter& painter, Ref<Camera> camera);
	static void SetOverlay(Overlay overlay);

	// Statistics of the last frame that was drawn.
	struct Figures {
		int objects = 0, draws = 0, triangles = 0;
		float seconds = 0; // CPU time for preparing it, without the driver's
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

/*
 * Runs the window, the OpenGL context and the course of a frame, all in one State that outlasts
 * opening and closing. Draw gives particle systems their frame, draws the cameras that have a
 * target of their own and marks the screen as due. Screen then draws the rest into a texture the
 * first time its picture is wanted: at once with a window, offscreen when Save or Capture ask for
 * it. While there is no Device, the drawing functions return early, but sizes and settings can
 * still be read. The gl functions at the end are the shared steps for binding textures and filling
 * a target.
 */
#include "engine/picture/Picture.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Gl.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Light.h"
#include "engine/picture/Painter.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pipeline.h"
#include "engine/picture/Renderer.h"
#include "engine/picture/Standards.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdlib>
#include <optional>
#include <string_view>

namespace {

constexpr int PixelsReadInAFrame = 256 * 256; // takes some 2 ms

// What exists while there is an OpenGL context. A null pointer to it in State is what IsDrawing
// reports as not drawing.
struct Device {
	SDL_Window* window = nullptr;
	SDL_GLContext context = nullptr;
	// The core profile refuses to draw without a bound vertex array, even when the shader reads no
	// attributes. Cover binds this one.
	GLuint empty = 0; // a vertex array without attributes
	Owned<Texture> white;
	Owned<Texture> clear; // replaces a texture whose file is still being read
	Owned<RenderTexture> screen;
	std::optional<Renderer> renderer;
	Owned<Material> copy;
	std::vector<std::shared_ptr<const Shader>> shaders; // keeps the prepared shaders loaded
};
struct State {
	std::unique_ptr<Device> device;
	bool waitsForFiles = true;
	int pixelsToSpare = 0; // the budget of this frame for reading textures
	bool isShown = false;
	// Set by Draw and taken back by Screen, so that the screen is drawn at most once for each
	// Draw.
	bool isScreenDue = false;
	bool isFocused = true;
	std::chrono::steady_clock::time_point lastSwap;
	int width = 1920, height = 1080;
	Picture::Overlay overlay = nullptr;
	Picture::Figures figures;
};
State& Now() {
	// Never destroyed, so it can still be used while static objects are being destroyed at exit.
	static State& state = *new State;
	return state;
}

// Reads SDL's last error, so call it straight after the call that failed.
[[noreturn]] void FailWithSdl(const char* what) { Fail("{}: {}", what, SDL_GetError()); }

// Whether the processor draws, for want of a graphics card. Only the driver's name tells.
bool IsSoftwareRenderer() {
	// Needs a current context, so Open asks only after creating one. The name usually has more in
	// it, such as a version, so parts of it are compared.
	const std::string name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
	return std::ranges::any_of(std::array{"llvmpipe", "LLVMPIPE", "softpipe", "SwiftShader", "Software Rasterizer"},
							   [&](const char* part) { return name.find(part) != name.npos; });
}

void SetIcon(SDL_Window* window, const std::string& path) {
	constexpr int size = 128, row = size * 4;
	// Without a readable picture the window keeps its default icon.
	if (!ImageFile::Look(path)) return;
	std::vector<std::uint8_t> pixels = ImageFile::Read(path, size, size);
	// Swaps rows from both ends towards the middle: 0 with 127, 1 with 126, up to 63 with 64.
	for (int y = 0; y < size / 2; y++) { // SDL's first row is the top one
		std::swap_ranges(&pixels[y * row], &pixels[y * row] + row, &pixels[(size - 1 - y) * row]);
	}
	// The surface only points to the pixels, which must therefore live until it is freed. SDL
	// makes its own copy of the icon.
	SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), size, size, 32, row, SDL_PIXELFORMAT_RGBA32);
	SDL_SetWindowIcon(window, icon);
	SDL_FreeSurface(icon);
}

}

bool Picture::HasDisplay() {
	// If the named display doesn't exist, SDL silently takes a driver that shows nothing.
	if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) return false;
	// SDL counts how often a subsystem is started, so this start and the matching quit leave a
	// video system that is already running untouched.
	if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
	const std::string_view driver = SDL_GetCurrentVideoDriver();
	// These drivers start successfully, but nobody sees what they draw.
	const bool isSeen = driver != "offscreen" && driver != "dummy" && driver != "evdev";
	SDL_QuitSubSystem(SDL_INIT_VIDEO);
	return isSeen;
}

// Also resets the settings that outlast a Close: atmosphere, shadow quality, forced level and
// global properties. With neither window nor offscreen it stops there, without a device.
void Picture::Open(const Options& options) {
	State& state = Now();
	state.width = options.width;
	state.height = options.height;
	state.isShown = options.window;
	state.isFocused = true;
	// Offscreen, a picture may be saved at any moment and should have its textures. A window
	// should rather keep moving while files are read.
	state.waitsForFiles = !options.window;
	Atmosphere::Current() = {};
	CurrentShadowQuality() = {};
	Pipeline::Current().forcedLevel = options.quality;
	GlobalProperties().Clear();
	if (!options.window && !options.offscreen) return;

	if (!options.window) {
		// SDL reads these hints when its video system starts, so they have to come before
		// SDL_InitSubSystem.
		SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
		// Else SDL turns Ctrl-C into an event, and offscreen nothing reads events.
		SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
	}
	if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) FailWithSdl("no display");
	// The attributes count for windows and contexts created afterwards.
	SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
	SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
	SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
	Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI;
	flags |= options.window ? SDL_WINDOW_RESIZABLE : SDL_WINDOW_HIDDEN;
	int width = options.width, height = options.height;
	SDL_Rect room;
	// Shrinks the window to fit and keeps its proportions. 1920 by 1080 with 1920 by 1040 usable
	// gives shares of 0.95 and 0.886; the smaller one makes it 1700 by 956.
	if (options.window && SDL_GetDisplayUsableBounds(0, &room) == 0) {
		// Leaves room for the window's frame on the display.
		const float share =
			std::min({1.0f, float(room.w) * 0.95f / float(width), float(room.h) * 0.92f / float(height)});
		width = int(float(width) * share);
		height = int(float(height) * share);
	}
	// Goes into the state only when window and context exist, so that IsDrawing never reports a
	// half-opened device.
	auto device = std::make_unique<Device>();
	device->window =
		SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
	if (!device->window) FailWithSdl("no window");
	device->context = SDL_GL_CreateContext(device->window);
	if (!device->context) FailWithSdl("no OpenGL 3.3");
	if (options.window) {
		SDL_SetWindowMinimumSize(device->window, 640, 360);
		SetIcon(device->window, options.icon);
		SDL_GL_SetSwapInterval(1);
		// On a display with high density, the window has more pixels than its size says. The state
		// counts pixels.
		SDL_GL_GetDrawableSize(device->window, &state.width, &state.height);
		// A quality in the options has priority. Offscreen, the level isn't lowered by itself.
		if (!options.quality && IsSoftwareRenderer()) Pipeline::Current().forcedLevel = Pipeline::Low;
	}
	state.device = std::move(device);

	glGenVertexArrays(1, &state.device->empty);
	state.device->white.reset(new Texture(1, 1));
	state.device->clear.reset(new Texture(1, 1));
	const std::uint8_t white[] = {255, 255, 255, 255};
	state.device->white->SetPixels(0, 0, 1, 1, white);
	state.device->screen.reset(new RenderTexture(state.width, state.height));
	state.device->copy.reset(new Material("Copy", "Copy"));
	state.device->renderer.emplace();
}

// Lets go of what uses OpenGL while the context still exists, then deletes the context and last
// the window. The standards are cleared even if nothing was drawn.
void Picture::Close() {
	State& state = Now();
	Standards::Clear();
	if (!state.device) return;
	state.isScreenDue = false;
	RenderTexture::ForgetLoans();
	Painter::Close();
	state.device->renderer.reset();
	state.device->copy.reset();
	state.device->screen.reset();
	state.device->white.reset();
	state.device->clear.reset();
	// Deleting the context frees all OpenGL objects, so they needn't be deleted one by one.
	const std::unique_ptr<Device> device = std::move(state.device);
	// The state has given up the device by now, so IsDrawing is already false.
	SDL_GL_DeleteContext(device->context);
	SDL_DestroyWindow(device->window);
	SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

Task<> Picture::PrepareShaders() {
	if (!IsDrawing()) co_return;
	for (const std::string& key : Assets::KeysOf("shader")) {
		std::shared_ptr<const Shader> shader = Shader::Load(ImageFile::NameOf(key));
		// Held by the device, so that a shader isn't unloaded, and its programs lost, before
		// something uses it.
		Now().device->shaders.push_back(shader);
		for (int program = 0; program < shader->ProgramCount(); program++) {
			// Waits before each program rather than after each shader, because a single shader may
			// have many programs.
			co_await EndOfFrame();
			shader->Use(program);
		}
	}
}

bool Picture::WaitsForFiles() { return Now().waitsForFiles; }
void Picture::SetWaitsForFiles(bool waits) { Now().waitsForFiles = waits; }
bool Picture::IsDrawing() { return Now().device != nullptr; }
// Offscreen there is a hidden SDL window too, but it isn't handed out. Full screen and refresh
// rate rely on this null.
SDL_Window* Picture::Window() { return Now().isShown && Now().device ? Now().device->window : nullptr; }
// SDL's flag for desktop full screen contains this bit, so both kinds of full screen are
// recognised.
bool Picture::IsFullScreen() { return Window() && (SDL_GetWindowFlags(Window()) & SDL_WINDOW_FULLSCREEN); }

void Picture::SetFullScreen(bool isFull) {
	if (Window()) SDL_SetWindowFullscreen(Window(), isFull ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}

// Falls back to 60 without a window, when SDL fails, or when the display reports 0 for an unknown
// rate.
int Picture::RefreshRate() {
	constexpr int usual = 60;
	SDL_DisplayMode mode;
	if (!Window() || SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(Window()), &mode) != 0) return usual;
	return mode.refresh_rate > 0 ? mode.refresh_rate : usual;
}

void Picture::SetFocused(bool isFocused) { Now().isFocused = isFocused; }

int Picture::Width() { return Now().width; }
int Picture::Height() { return Now().height; }
const Picture::Figures& Picture::LastFrame() { return Now().figures; }
void Picture::SetOverlay(Overlay overlay) { Now().overlay = overlay; }

// Replaces the screen's texture: its picture is lost, and references to it from Screen become
// invalid. With a window, the next Draw goes back to the window's own size if that differs. Sizes
// below 1 become 1.
void Picture::Resize(int width, int height) {
	State& state = Now();
	state.width = std::max(width, 1);
	state.height = std::max(height, 1);
	if (state.device) state.device->screen.reset(new RenderTexture(state.width, state.height));
}

void Picture::Draw() {
	// Comes before every early return, so that particle systems go on when nothing is drawn or the
	// window is minimised.
	for (ParticleSystem* system : RenderScene::Current().particles) system->OnFrame();
	State& state = Now();
	if (!state.device) return;
	if (state.isShown) {
		if (SDL_GetWindowFlags(state.device->window) & SDL_WINDOW_MINIMIZED) return;
		const auto now = std::chrono::steady_clock::now();
		// Without the focus, at most two frames a second get past this line: called 60 times a
		// second, about one in 30.
		if (!state.isFocused && now - state.lastSwap < std::chrono::milliseconds(500)) return;
		state.lastSwap = now;
		int width, height;
		SDL_GL_GetDrawableSize(state.device->window, &width, &height);
		// Must happen before the screen is drawn, since it replaces the texture.
		if (width != state.width || height != state.height) Resize(width, height);
	}
	// Refilled for each frame that is drawn. gl::Bind passes it on when it asks whether a texture
	// is at hand.
	state.pixelsToSpare = PixelsReadInAFrame;
	Renderer& renderer = *state.device->renderer;
	// The cameras add to these sums, both here and in Screen, which copies them into the figures
	// at its end.
	renderer.objects = renderer.draws = renderer.triangles = 0;
	renderer.seconds = 0;
	for (Camera* camera : Camera::All()) {
		// Cameras that feed the screen are left to Screen, so that offscreen they cost nothing
		// until a picture is needed.
		if (camera->Target() && !camera->feedsScreen) DrawCamera(*camera, *camera->Target());
	}
	state.isScreenDue = true;
	if (!state.isShown) return;

	// Screen is called before the binding takes effect. It may draw, which changes the bound
	// framebuffers, so both are bound only afterwards.
	glBindFramebuffer(GL_READ_FRAMEBUFFER, Screen().OnDevice().framebuffer);
	glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
	glBlitFramebuffer(0, 0, state.width, state.height, 0, 0, state.width, state.height, GL_COLOR_BUFFER_BIT,
					  GL_NEAREST);
	SDL_GL_SwapWindow(state.device->window);
}

void Picture::DrawCamera(Camera& camera, RenderTexture& target) {
	Now().device->renderer->Draw(camera, target);
	if (Now().overlay) Painter::Run(target, Now().overlay, &camera);
}

// Offscreen, the screen is only drawn when its picture is needed.
RenderTexture& Picture::Screen() {
	State& state = Now();
	RenderTexture& screen = *state.device->screen;
	// The mark is removed before drawing. If a camera or the overlay asks for the screen
	// meanwhile, it gets the unfinished picture instead of starting an endless recursion.
	if (!std::exchange(state.isScreenDue, false)) return screen;
	// These come first because the cameras of the screen may show their pictures.
	for (Camera* camera : Camera::All()) {
		if (camera->Target() && camera->feedsScreen) DrawCamera(*camera, *camera->Target());
	}
	// Whatever no camera covers stays black.
	screen.Fill(Color::Black);
	for (Camera* camera : Camera::All()) {
		if (!camera->Target()) DrawCamera(*camera, screen);
	}
	if (state.overlay) Painter::Run(screen, state.overlay, nullptr);
	const Renderer& renderer = *state.device->renderer;
	state.figures = {renderer.objects, renderer.draws, renderer.triangles, float(renderer.seconds)};
	return screen;
}

bool Picture::Save(const std::string& path) {
	if (!IsDrawing()) return false;
	std::vector<std::uint8_t> pixels;
	// Screen draws first if it is due. Its texture has the size given by Width and Height, since
	// Open and Resize set them together.
	return Screen().ReadPixels(pixels) && ImageFile::Write(path, Width(), Height(), pixels);
}

void Picture::Capture(RenderTexture& target) {
	if (!IsDrawing()) return;
	Copy(Screen(), target);
}

void Picture::Copy(Texture& source, RenderTexture& target, Ref<Material> material, int pass) {
	if (!IsDrawing()) return;
	// Without a material, the plain copy that Open created is used.
	if (!material) material = Now().device->copy.get();
	const Shader& shader = material->GetShader();
	const Program& program = shader.Use(pass);
	program.SetProperties(nullptr, material.Get(), shader.defaults);
	CopyWith(program, source, target);
}

// If source and target are the same, draws into a borrowed texture and copies that back with the
// plain material. The second copy has two different textures, so it goes no deeper.
void Picture::CopyWith(const Program& program, Texture& source, RenderTexture& target) {
	// OpenGL can't draw a texture into itself.
	const RenderTexture::Loan between =
		&source == &target ? RenderTexture::Borrow(target.Width(), target.Height()) : nullptr;
	source.OnDevice();
	gl::Target(between ? *between : target);
	// OpenGL keeps its settings from whatever was drawn before, so each one that could spoil the
	// copy is switched off.
	glDisable(GL_BLEND);
	glDisable(GL_DEPTH_TEST);
	glDisable(GL_CULL_FACE);
	glUseProgram(program.name);
	gl::BindSource(program, source);
	gl::Cover();
	if (between) Copy(*between, target);
}

// Draws the source into a part of the target, in whole pixels; with `over` it is blended,
// otherwise it replaces what is there. Needs an open device.
void Picture::CopyInto(Texture& source, RenderTexture& target, const Rect& part, bool over) {
	const Program& program = Now().device->copy->GetShader().Use(0);
	gl::Target(target);
	// Must follow gl::Target, which sets the viewport to the whole texture.
	glViewport(int(part.x), int(part.y), int(part.width), int(part.height));
	glDisable(GL_DEPTH_TEST);
	if (over)
		glEnable(GL_BLEND);
	else
		glDisable(GL_BLEND);
	// Expects colours already multiplied by their alpha: 0.5 with alpha 0.5 over white gives 0.5 +
	// 1 * (1 - 0.5) = 1. Without blending this has no effect.
	glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
	gl::BindSource(program, source);
	gl::Cover();
	glDisable(GL_BLEND);
}

// Without a texture binds white, which leaves a colour multiplied by it unchanged.
void gl::Bind(int unit, const Ref<Texture>& texture) {
	State& state = Now();
	Texture* shown = texture ? texture.Get() : state.device->white.get();
	// When frames wait for their files, this isn't asked, and the texture itself is bound whatever
	// its size.
	if (!state.waitsForFiles && !shown->IsAtHand(state.pixelsToSpare)) shown = state.device->clear.get();
	GLuint name = shown->OnDevice().texture;
	glActiveTexture(GLenum(GL_TEXTURE0 + unit));
	glBindTexture(GL_TEXTURE_2D, name);
}

// Neither white nor clear stands in here: without a texture the unit is left with none.
void gl::BindCube(int unit, const Ref<Texture>& texture) {
	const GLuint name = texture ? texture->OnDevice().texture : 0;
	glActiveTexture(GLenum(GL_TEXTURE0 + unit));
	glBindTexture(GL_TEXTURE_CUBE_MAP, name);
}

// The program must be in use already, because glUniform2f writes to the current one. `pixel` is
// the size of one source pixel as a share of the picture, such as 1/1920.
void gl::BindSource(const Program& program, Texture& source) {
	static const PropertyId seen("_source");
	for (const Program::Uniform& uniform : program.uniforms) {
		if (uniform.id == seen) Bind(uniform.unit, &source);
	}
	glUniform2f(program.Location("pixel"), 1 / float(source.Width()), 1 / float(source.Height()));
}

void gl::Target(RenderTexture& texture) {
	Texture::Device& device = texture.OnDevice();
	// The framebuffer is made when a texture is first drawn into, and then kept with it.
	if (!device.framebuffer) {
		glGenFramebuffers(1, &device.framebuffer);
		glBindFramebuffer(GL_FRAMEBUFFER, device.framebuffer);
		glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, device.texture, 0);
	}
	glBindFramebuffer(GL_FRAMEBUFFER, device.framebuffer);
	glViewport(0, 0, texture.Width(), texture.Height());
}

// Draws three vertices without any data. The vertex shader has to place them by their index, so
// that the one triangle covers the viewport.
void gl::Cover() {
	glBindVertexArray(Now().device->empty);
	glDrawArrays(GL_TRIANGLES, 0, 3);
}

/*
 * Opens the subsystems in order, drives them frame by frame and closes them again. What the static
 * functions read and write lies in one State, which outlasts each engine, so the constructor
 * resets it and the destructor clears its subscribers. Run leads to Frame, either directly with a
 * fixed step or through PacedFrame, which measures the time and sleeps. The order of the calls in
 * Frame is what lets each phase see the results of those before it.
 */
#include "engine/Engine.h"

#include "engine/animation/AnimationSystem.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/base/Task.h"
#include "engine/base/Time.h"
#include "engine/canvas/CanvasSystem.h"
#include "engine/canvas/Font.h"
#include "engine/canvas/PointerHand.h"
#include "engine/input/InputSystem.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/picture/Picture.h"
#include "engine/world/World.h"

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <stdexcept>
#include <thread>

namespace {

struct State {
	bool exists = false;
	bool offscreen = true;
	std::optional<std::chrono::steady_clock::time_point> lastPacedFrame;
	int targetFrameRate = 0;
	bool quitting = false;
	Notice<bool> focus;
	Notice<bool> pause;
};
// Never freed, so the static functions can be called before an engine exists, after its end and
// while the program shuts down.
State& Now() {
	static State& state = *new State;
	return state;
}

}

Engine::Engine(const Options& options) {
	if (Now().exists) throw std::logic_error("there is an engine already");
	Now().offscreen = !options.window;
	Now().quitting = false;
	Now().targetFrameRate = 0;
	// Makes the first paced frame of this engine a first one again, with no time passed.
	Now().lastPacedFrame.reset();
	if (options.seed) Random::Seed(*options.seed);
	if (!options.dataFolder.empty()) Files::SetDataFolder(options.dataFolder);

	// On Linux, this link leads to the running program, so its folders are found from whatever
	// directory it was started.
	std::filesystem::path program = std::filesystem::read_symlink("/proc/self/exe").parent_path();
	std::string content = options.contentFolder.empty() ? (program / "content").string() : options.contentFolder;
	ContentFile::SetRoot(content);
	Assets::SetFolders({(program / "packed").string(), content});
	Time::Reset();
	Picture::Open({.window = options.window,
				   .offscreen = options.picture,
				   .width = options.width,
				   .height = options.height,
				   .icon = content + "/ui/icons/Turnip.svg",
				   .quality = options.quality});
	InputSystem::Open();
	PhysicsWorld::Open();
	CanvasSystem::Open();
	FocusNotice().Subscribe(Picture::SetFocused);
	// Comes last: when something above throws, no destructor runs that could reset it, and the
	// next engine would be refused.
	Now().exists = true;
}

Engine::~Engine() {
	PhysicsWorld::Close(); // before the world, so that no trigger reports its end
	World::Clear();
	Navigation::Close();
	tasks::StopAll();
	CanvasSystem::Close();
	Assets::Clear();
	InputSystem::Close();
	Picture::Close();
	// The notices outlive the engine; with old subscribers left in them, Picture::SetFocused would
	// be called twice under the next one.
	Now().focus.Clear();
	Now().pause.Clear();
	Now().exists = false;
}

void Engine::Run(int frames, float step) {
	// Quitting is looked at between frames, so the frame that asks for it still runs to its end.
	for (int i = 0; i < frames && !IsQuitting(); i++) {
		if (step > 0)
			Frame(step);
		else
			PacedFrame();
	}
}

void Engine::Frame(float seconds) {
	Time::BeginFrame(seconds);
	tasks::BeginFrame();

	InputSystem::Update();
	World::RunStarts();

	// Runs as often as the frame's time demands, perhaps not at all, so nothing in it may count on
	// one pass per frame.
	while (Time::BeginFixedStep()) {
		World::RunPass(World::Pass::FixedUpdate);
		PhysicsWorld::Step(Time::FixedStep);
		tasks::RunFixedStep();
	}
	Time::EndFixedSteps();
	PhysicsWorld::Show(Time::StepRatio());
	Navigation::Update();

	World::RunPass(World::Pass::Update);
	tasks::RunUpdatePhase();
	// After Update, so that state changed there shows at once, and before LateUpdate, which can
	// thus adjust the finished pose. The layout follows, so that it includes what LateUpdate
	// moved.
	AnimationSystem::Update();
	World::RunPass(World::Pass::LateUpdate);
	CanvasSystem::Layout();
	PointerHand::ShowOnScreen();
	Picture::Draw();

	tasks::RunEndOfFrame();
	// Objects doomed during the frame stay until here, so the phases above don't lose one midway.
	World::RemoveDoomed();
}

// How many frames come in a second, at most. Swapping the picture alone doesn't hold them back everywhere: not in a
// hidden window, and not with every driver.
int Engine::FrameRate() {
	const int shown = Picture::RefreshRate() + 1; // one more, or a rate that was rounded down would skip frames
	// With a screen of 59, a target of 30 gives 30, while a target of 120 or none gives 60.
	return TargetFrameRate() > 0 ? std::min(TargetFrameRate(), shown) : shown;
}

void Engine::PacedFrame() {
	using Clock = std::chrono::steady_clock;
	constexpr float longest = 0.1f; // seconds; after a halt, the game doesn't jump ahead
	std::optional<Clock::time_point>& before = Now().lastPacedFrame;
	if (!before) {
		Picture::PrepareShaders().Forget();
		Font::PrepareLetters().Forget();
	}
	const Clock::time_point now = Clock::now();
	// The first frame takes 0 seconds, as there is none before it; after a halt of 3 seconds, it
	// is 0.1.
	Frame(std::min(std::chrono::duration<float>(now - before.value_or(now)).count(), longest));
	before = now;
	// Counted from the frame's start, so its work is included: at 50 frames a second, 5 ms of work
	// leave 15 ms of sleep. A frame that took longer isn't followed by any.
	std::this_thread::sleep_until(now + std::chrono::duration<double>(1) / FrameRate());
}

int Engine::TargetFrameRate() { return Now().targetFrameRate; }
void Engine::SetTargetFrameRate(int framesPerSecond) { Now().targetFrameRate = std::max(framesPerSecond, 0); }

bool Engine::SavePicture(const std::string& path) { return Picture::Save(path); }

bool Engine::HasDisplay() { return Picture::HasDisplay(); }

bool Engine::IsOffscreen() { return Now().offscreen; }

void Engine::Quit() { Now().quitting = true; }

bool Engine::IsQuitting() { return Now().quitting; }

Notice<bool>& Engine::FocusNotice() { return Now().focus; }
Notice<bool>& Engine::PauseNotice() { return Now().pause; }

/*
 * Runs the game from the command line. Read turns the arguments into Options, and Play settles
 * what depends on the display, makes the engine, brings it to a scene or test place and then runs
 * it. The arrival happens in Begin, so its frames aren't counted by Run. Failures travel as
 * exceptions to main, which prints them and returns 2; a strict run with logged errors returns 1.
 */
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/picture/Pipeline.h"
#include "engine/world/Scene.h"
#include "game/core/platform/GameService.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugViewActiveTouchArea.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/PlayScript.h"
#include "game/debug/play/Playtester.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"

#include <climits>
#include <cstdio>
#include <filesystem>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>

namespace {

constexpr const char* help = R"(Dellby: a farm, a village, four seasons.

  ./play                 in a window; offscreen where there is no display
  --size WIDTHxHEIGHT    of the window, or of the picture (else 1920x1080)
  --quality 1 or 7       plain or full pictures (else plain in a window where there is no graphics card)
  --data FOLDER          for saves (else ~/.local/share/dellby)
  --cloud FOLDER         keeps a second copy of all saves there, as a game service would

For runs that nobody watches:
  --offscreen            without a window, as fast as it goes
  --frames N             so many frames, then end (else 1800; with a script, after it and none)
  --step SECONDS         of the game's time in a frame (else 1/60)
  --script FILE          plays it: see game/debug/play/PlayScript.h
  --blind                draws nothing for the script, which is faster; it can take no pictures
  --picture FILE         writes the last frame as a PNG
  --seed N               of all chance
  --scene KEY            begins there (else "Assets/Scenes/Boot.lua")
  --field WORDS          begins a test game in the field, and counts frames from the arrival. Any of
                         Ft_house_06,Autumn,day=12,17:30,Rainy,at=-44/3,flag=301,open,late
  --strict               fails when the game caught an error

For developers:
  --debug                opens the developers' menu on F1, shows errors, and offers a test game at the title
  --verbose              also prints what only developers want to know
  --info                 shows the state of the game over it
  --touch-areas          shows what takes touches
  --template CLASS       prints an empty template of a component
)";

struct Options {
	Engine::Options engine{.window = true};
	// Empty when not given, because the default is only known in Run: none after a script, 1800
	// offscreen, and practically no end in a window.
	std::optional<int> frames;
	float step = 1 / 60.0f;
	std::string script;
	std::string picture;
	std::string scene = "Assets/Scenes/Boot.lua";
	std::optional<FieldStart> field;
	bool blind = false;
	bool strict = false;
	bool debug = false;
	bool info = false;
	bool touchAreas = false;
	std::string templateOf;
	bool help = false;
};

// std::stoi and std::stof throw invalid_argument for text that doesn't begin with a number and
// out_of_range for one that doesn't fit. Both are logic errors, so one catch turns either into a
// message that names the option.
template <class T>
T Number(const std::string& name, const std::string& text, T (*parse)(const std::string&)) {
	try {
		return parse(text);
	} catch (const std::logic_error&) {
		throw std::invalid_argument(name + " takes a number, not '" + text + "'");
	}
}

int Whole(const std::string& text) { return std::stoi(text); }
float Decimal(const std::string& text) { return std::stof(text); }

Options Read(int argc, char** argv) {
	Options options;
	for (int i = 1; i < argc; i++) {
		std::string name = argv[i];
		// Moves i on to the value, so that the loop continues with the option after it. When the
		// name was the last argument, i reaches argc and this throws. Call it just once for an
		// option, as each call uses up an argument.
		auto value = [&]() -> std::string {
			if (++i == argc) throw std::invalid_argument(name + " needs a value");
			return argv[i];
		};
		if (name == "--help") {
			options.help = true;
		} else if (name == "--offscreen") {
			options.engine.window = false;
		} else if (name == "--frames") {
			options.frames = Number(name, value(), Whole);
		} else if (name == "--step") {
			options.step = Number(name, value(), Decimal);
		} else if (name == "--script") {
			// Made absolute at once, so a relative path counts from the folder in which the
			// program was started.
			options.script = std::filesystem::absolute(value());
		} else if (name == "--picture") {
			options.picture = value();
		} else if (name == "--size") {
			int &width = options.engine.width, &height = options.engine.height;
			// Writes straight into the engine's options through the two references. "1280x720"
			// fills both and passes; "1280" fills only the width, so sscanf gives 1 and the size
			// is refused. The text from value() lives until the end of this statement, long enough
			// for c_str().
			const bool isSize = std::sscanf(value().c_str(), "%dx%d", &width, &height) == 2 && width > 0 && height > 0;
			if (!isSize) throw std::invalid_argument("--size takes WIDTHxHEIGHT");
		} else if (name == "--quality") {
			options.engine.quality = Number(name, value(), Whole);
			if (options.engine.quality != Pipeline::Low && options.engine.quality != Pipeline::Full)
				throw std::invalid_argument("--quality takes 1 or 7");
		} else if (name == "--seed") {
			options.engine.seed = std::uint32_t(Number(name, value(), Whole));
		} else if (name == "--scene") {
			options.scene = value();
		} else if (name == "--field") {
			options.field = FieldStart::Parse(value());
		} else if (name == "--data") {
			// Saved games lie beside the folder for files, and so inside the one that is named.
			options.engine.dataFolder = std::filesystem::absolute(value()) / "files";
		} else if (name == "--cloud") {
			// Takes effect while the arguments are still being read, and so before Play makes the
			// engine. Most other options only wait in the struct.
			GameService::Use(std::make_unique<LocalProfile>(std::filesystem::absolute(value())));
		} else if (name == "--blind") {
			options.blind = true;
		} else if (name == "--strict") {
			options.strict = true;
		} else if (name == "--verbose") {
			Log::SetLevel(LogLevel::Debug);
		} else if (name == "--debug") {
			options.debug = true;
		} else if (name == "--info") {
			options.info = true;
		} else if (name == "--touch-areas") {
			options.touchAreas = true;
		} else if (name == "--template") {
			options.templateOf = value();
		} else {
			throw std::invalid_argument("no option " + name + "; see --help");
		}
	}
	return options;
}

// Runs beside Begin and Run, because the menu's root only appears once frames are running. The
// options come by value: a coroutine keeps its own copy of them across the wait, where a reference
// would depend on the caller's.
Task<> ShowToDevelopers(Options options) {
	co_await Until([] { return DebugRoot::ExistsInstance(); }); // it comes with the game's other managers
	if (options.debug) {
		DebugRoot::Instance()->SetDeveloper();
		DebugRoot::Instance()->ShowErrors();
	}
	if (options.info) DebugRoot::Instance()->SetIsDispInfo(true);
	if (options.touchAreas) DebugViewActiveTouchArea::Instance()->ViewTouchArea();
}

// Throws when there is no such scene or place.
void Begin(Engine& engine, const Options& options) {
	if (options.field) {
		// The task only advances with frames, so they are run here by hand. Steps of 0.1 seconds
		// bring the arrival sooner: a wait of one second takes 10 frames instead of 60.
		const Task<> start = options.field->Begin();
		while (!start.IsDone()) engine.Frame(0.1f);
		// There is no value to return, but this is where an exception from the finished task comes
		// out. Without it a wrong place would go unnoticed.
		return start.await_resume();
	}
	Task<Ref<Scene>> first = Scene::Load(options.scene);
	while (!first.IsDone()) engine.Frame(0);
	// Called for the exception that a failed load left in the task; the scene itself isn't needed
	// here.
	first.Result();
}

// Until the player or the game quits, or what was asked for is over.
void Run(Engine& engine, const Options& options) {
	// The --step option only counts offscreen; a window gets 0 whatever was asked for.
	const float step = options.engine.window ? 0 : options.step;
	if (!options.script.empty()) {
		Playtester tester(engine, step);
		FollowPlayScript(options.script, tester);
		return engine.Run(options.frames.value_or(0), step);
	}
	// INT_MAX frames at 60 a second last more than a year, so a window stays open until someone
	// quits.
	engine.Run(options.frames.value_or(options.engine.window ? INT_MAX : 1800), step);
}

int Play(Options options) {
	// Must come before the lines below, which read the window option to decide on drawing and
	// preparing. Without a display the run goes on offscreen and leaves a picture, so that it has
	// something to show.
	if (options.engine.window && !Engine::HasDisplay()) {
		options.engine.window = false;
		if (options.picture.empty()) options.picture = std::filesystem::absolute("screen.png");
		std::printf("There is no display here: the game runs without one and leaves a picture in %s\n",
					options.picture.c_str());
		// Output to a pipe or file is buffered, and the message should be readable while the game
		// still runs.
		std::fflush(stdout);
	}
	// Offscreen, drawing is only worth its time when a picture can come of it. A script alone
	// turns it on, since it may contain Picture steps; --blind turns that off, but --blind with
	// --picture still draws for the last frame.
	options.engine.picture =
		!options.engine.window && (!options.picture.empty() || (!options.script.empty() && !options.blind));

	// Set before the engine is made, so that the choice holds from the first frame.
	gimmick::CharaScheduleControllerManager::PreparesAhead = options.engine.window;
	Engine engine(options.engine);
	ShowToDevelopers(options).Forget();
	Begin(engine, options);
	Run(engine, options);
	// Comes after Run, so the picture shows the last frame. A failed write becomes an exception,
	// and so exit status 2.
	if (!options.picture.empty() && !engine.SavePicture(options.picture)) {
		throw std::runtime_error("no picture could be written to " + options.picture);
	}
	// Status 1 tells errors that the game logged and survived from a run that broke off, which
	// gives 2.
	return options.strict && Log::ErrorCount() > 0 ? 1 : 0;
}

}

int main(int argc, char** argv) {
	try {
		Options options = Read(argc, argv);
		if (options.help) {
			std::fputs(help, stdout);
			return 0;
		}
		// Answered before Play, so that printing a template needs neither an engine nor a display.
		if (!options.templateOf.empty()) {
			const ComponentType* type = ComponentType::Find(options.templateOf);
			if (!type) throw std::invalid_argument("no component " + options.templateOf);
			std::fputs(DescribeForContent(*type).c_str(), stdout);
			return 0;
		}
		return Play(std::move(options));
	} catch (const std::exception& error) {
		std::fprintf(stderr, "dellby: %s\n", error.what());
		return 2;
	}
}

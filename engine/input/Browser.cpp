/*
 * Passes an https address on as it is, turns the path of one of the game's .html files into an
 * absolute one, and hands the result to the system.
 */
#include "engine/input/Browser.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"

#include <filesystem>
#include <string_view>

#include <SDL.h>

void Browser::Open(const std::string& url) {
	std::string address = url;
	if (!url.starts_with("https://")) {
		const std::string file = url.ends_with(".html") ? Assets::PathOf(url) : "";
		if (file.empty()) Fail("{} is neither an address of the web nor a page of the game", url);
		// The browser doesn't share the game's working directory.
		address = std::filesystem::absolute(file);
	}
	const char* driver = SDL_GetCurrentVideoDriver();
	if (!driver || std::string_view(driver) == "offscreen") return Log::Info("a browser would show {}", address);
	if (SDL_OpenURL(address.c_str()) != 0) Log::Warning("no browser shows {}: {}", address, SDL_GetError());
}

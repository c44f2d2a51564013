#include "engine/input/Browser.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"

#include <string_view>

#include <SDL.h>

void Browser::Open(const std::string& url) {
	if (!url.starts_with("https://")) Fail("{} is no address of the web", url);
	const char* driver = SDL_GetCurrentVideoDriver();
	if (!driver || std::string_view(driver) == "offscreen") return Log::Info("a browser would show {}", url);
	if (SDL_OpenURL(url.c_str()) != 0) Log::Warning("no browser shows {}: {}", url, SDL_GetError());
}

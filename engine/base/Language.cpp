/*
 * Maps the first of the device's preferred locales to a language of the game; later preferences
 * aren't consulted.
 */
#include "engine/base/Language.h"

#include <SDL_locale.h>
#include <SDL_stdinc.h>
#include <memory>
#include <string_view>

SystemLanguage DeviceLanguage() {
	// The list is one allocation that ends with an entry without a language, so a null language in
	// the first means that it is empty.
	const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> locales(SDL_GetPreferredLocales(), SDL_free);
	if (!locales || !locales->language) return SystemLanguage::English;
	const std::string_view language = locales->language, country = locales->country ? locales->country : "";
	if (language == "de") return SystemLanguage::German;
	if (language == "fr") return SystemLanguage::French;
	if (language == "ja") return SystemLanguage::Japanese;
	if (language == "es") return SystemLanguage::Spanish;
	if (language == "zh") {
		// Taiwan, Hong Kong and Macau write traditional characters; any other country, or none,
		// gets simplified ones.
		const bool traditional = country == "TW" || country == "HK" || country == "MO";
		return traditional ? SystemLanguage::ChineseTraditional : SystemLanguage::ChineseSimplified;
	}
	return SystemLanguage::English;
}

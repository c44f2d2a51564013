#pragma once

// Languages by the numbers that stand in save files and in the language menu.
enum class SystemLanguage {
	English = 10,
	French = 14,
	German = 15,
	Japanese = 22,
	Spanish = 34,
	ChineseSimplified = 40,
	ChineseTraditional = 41,
};

// The language of the player's device; English when it is none of these.
SystemLanguage DeviceLanguage();

/*
 * Plays the scores into one Ogg file; an exception ends in its message and exit code 1, wrong
 * usage in 2.
 */
#include "OggFile.h"
#include "Score.h"

#include <cstdio>
#include <exception>
#include <filesystem>

// synth OUT.ogg SCORE.lua...
int main(int count, char** arguments) {
	if (count < 3) {
		std::fputs("usage: synth OUT.ogg SCORE.lua...\n", stderr);
		return 2;
	}
	try {
		std::vector<Signal> channels = PlayScore({arguments + 2, arguments + count});
		// Made absolute, a bare file name has a parent folder too.
		std::filesystem::create_directories(std::filesystem::absolute(arguments[1]).parent_path());
		WriteOgg(arguments[1], channels);
	} catch (const std::exception& error) {
		std::fprintf(stderr, "%s\n", error.what());
		return 1;
	}
}

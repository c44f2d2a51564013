/*
 * Turns an .ogg file into a clip that keeps the compressed bytes and learns its length from a
 * reader opened only for that.
 */
#include "engine/sound/AudioClip.h"

#include "engine/assets/Assets.h"
#include "engine/sound/OggReader.h"

#include <filesystem>
#include <fstream>
#include <utility>
#include <vector>

AudioClip::AudioClip(std::string name, std::vector<char> ogg) : _name(std::move(name)), _ogg(std::move(ogg)) {
	OggReader reader(_ogg);
	// 441000 samples per channel at a rate of 44100 make 10 seconds.
	_length = float(reader.Length()) / float(reader.Rate());
}

static Object* LoadAudioClip(const std::string& path, std::string_view) {
	std::filesystem::path file(path);
	if (file.extension() != ".ogg") return nullptr;
	std::vector<char> ogg(std::filesystem::file_size(file));
	std::ifstream(file, std::ios::binary).read(ogg.data(), std::streamsize(ogg.size()));
	return new AudioClip(file.stem().string(), std::move(ogg));
}
ASSET_LOADER(AudioClip, LoadAudioClip)

#include "engine/sound/AudioClip.h"

#include "engine/assets/Assets.h"
#include "engine/sound/OggReader.h"

#include <filesystem>
#include <fstream>
#include <iterator>

AudioClip::AudioClip(std::string name, std::vector<char> ogg) : _name(std::move(name)), _ogg(std::move(ogg)) {
	OggReader reader(_ogg);
	_length = float(reader.Length()) / float(reader.Rate());
}

static Object* LoadAudioClip(const std::string& path, std::string_view) {
	std::filesystem::path file(path);
	if (file.extension() != ".ogg") return nullptr;
	std::ifstream stream(file, std::ios::binary);
	return new AudioClip(file.stem().string(), {std::istreambuf_iterator<char>(stream), {}});
}
ASSET_LOADER(AudioClip, LoadAudioClip)

// draw_icons LIST: brings the icons beside the program up to date, and writes their names and fingerprints into LIST.
// Each picture is drawn once and kept under its fingerprint in the user's cache, for all of their builds.

#include "engine/assets/Template.h"
#include "engine/base/Log.h"
#include "engine/base/SourceFiles.h"
#include "engine/base/Text.h"
#include "engine/picture/ImageFile.h"
#include "tools/icons/Photographer.h"
#include "tools/icons/Studio.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

fs::path CacheFolder() {
	const char *cache = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
	return (cache ? fs::path(cache) : home ? fs::path(home) / ".cache" : fs::temp_directory_path()) / "dellby/icons";
}

fs::path Cached(const Icon& icon) { return CacheFolder() / Format("{:016x}{}", icon.fingerprint, icon.Ending()); }

bool Write(const std::string& path, const Pixels& picture) {
	return ImageFile::WriteCutOut(path, picture.size, picture.size, picture.bytes);
}

bool Write(const std::string& path, const Photograph& photograph) {
	std::ofstream file(path, std::ios::binary);
	file.write(reinterpret_cast<const char*>(photograph.data()), std::streamsize(photograph.size()));
	return bool(file.flush()) && !photograph.empty();
}

// Another build may be reading the cache, so a picture appears there whole or not at all.
template <class AnyPicture>
void Keep(const AnyPicture& picture, const fs::path& path) {
	const std::string unfinished = Format("{}.{}", path.string(), getpid());
	if (!Write(unfinished, picture)) throw std::runtime_error("can't write " + unfinished);
	fs::rename(unfinished, path);
}

// A studio has an engine of its own, and is opened only when there is work for it.
template <class AnyStudio>
void DrawMissing(const std::vector<Icon>& icons, bool photographs) {
	fs::create_directories(CacheFolder());
	std::vector<const Icon*> missing;
	for (const Icon& icon : icons) {
		if (icon.IsPhotograph() == photographs && !fs::exists(Cached(icon))) missing.push_back(&icon);
	}
	// To change the backdrop takes longer than a photograph.
	std::ranges::stable_sort(missing, {}, &Icon::backdrop);
	std::optional<AnyStudio> studio;
	int drawn = 0;
	for (const Icon* icon : missing) {
		if (!studio) studio.emplace();
		try {
			Keep(studio->Draw(*icon), Cached(*icon));
			drawn++;
		} catch (const std::exception& error) {
			Log::Warning("{}: {}", icon->name, error.what());
		}
	}
	if (drawn > 0) std::printf("drew %d %s\n", drawn, photographs ? "photographs" : "icons");
}

// Those of the last build that aren't listed any more go: they would hide one drawn by hand.
void Publish(const std::vector<Icon>& icons, const fs::path& list) {
	const fs::path packed = fs::read_symlink("/proc/self/exe").parent_path() / "packed";
	std::set<std::pair<std::string, std::uint64_t>> old;
	std::pair<std::string, std::uint64_t> line;
	for (std::ifstream file(list); file >> line.first >> line.second;) old.insert(line);
	std::string lines;
	std::vector<const Icon*> changed;
	for (const Icon& icon : icons) {
		if (!fs::exists(Cached(icon))) continue;
		if (!old.erase({icon.name, icon.fingerprint})) changed.push_back(&icon);
		lines += Format("{} {}\n", icon.name, icon.fingerprint);
	}
	for (const auto& [name, fingerprint] : old) {
		for (const char* ending : {".png", ".webp"}) fs::remove(packed / (name + ending));
	}
	for (const Icon* icon : changed) {
		const fs::path path = packed / (icon->name + icon->Ending());
		fs::create_directories(path.parent_path());
		fs::copy_file(Cached(*icon), path, fs::copy_options::overwrite_existing);
	}
	fs::create_directories(list.parent_path());
	std::ofstream(list) << lines;
}

// An icon's fingerprint covers all that changes it, and so does what has been read for it.
std::vector<Icon> ReadIcons(const std::string& list) {
	const Depfile depfile;
	const Engine withoutPicture({});
	std::vector<Icon> icons = Icon::ReadAll();
	depfile.WriteFor(list);
	return icons;
}

}

int main(int count, char** arguments) try {
	if (count != 2) throw std::runtime_error("usage: draw_icons LIST");
	Template::SkipsUnknownComponents = true; // None of the game's own changes how a model looks at rest.
	const std::vector<Icon> icons = ReadIcons(arguments[1]);
	DrawMissing<Studio>(icons, false);
	DrawMissing<Photographer>(icons, true);
	Publish(icons, arguments[1]);
} catch (const std::exception& error) {
	std::fprintf(stderr, "%s\n", error.what());
	return 1;
}

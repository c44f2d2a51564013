/*
 * Reads and replaces whole files. The functions that take a name pass it through PathOf, which
 * ties it to the data folder, and most then hand the path to their counterpart ending in At. A
 * write goes to a second file, is flushed to the disk and then renamed over the target, so a
 * reader finds either the old content or the new.
 */
#include "engine/base/Files.h"

#include "engine/base/Text.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <memory>

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

namespace Files {
namespace {

namespace fs = std::filesystem;

// Empty until HasDataFolder has asked SDL or SetDataFolder has chosen one.
std::string dataFolder;

struct Closer {
	void operator()(std::FILE* file) const { std::fclose(file); }
};
using OpenFile = std::unique_ptr<std::FILE, Closer>;

fs::path PathOf(std::string_view name) {
	const fs::path inside = name;
	// Joining an absolute path would drop the data folder altogether. ".." is compared with whole
	// parts of the path, so "a..b" is accepted, but "a/../b" is refused although it would stay
	// inside.
	if (inside.has_root_path() || std::ranges::find(inside, "..") != inside.end()) {
		Fail("\"{}\" does not lie in the data folder", name);
	}
	return DataFolder() / inside;
}

void WriteAndFlush(const fs::path& path, std::span<const std::uint8_t> bytes) {
	const OpenFile file(std::fopen(path.c_str(), "wb"));
	if (!file) Fail("can't write {}: {}", path.string(), std::strerror(errno));
	const bool written = std::fwrite(bytes.data(), 1, bytes.size(), file.get()) == bytes.size();
	// The order matters: fflush hands the stream's buffer to the system, and only then can fsync
	// wait until all of it is on the disk.
	if (!written || std::fflush(file.get()) != 0 || fsync(fileno(file.get())) != 0) {
		Fail("can't write all of {}: {}", path.string(), std::strerror(errno));
	}
}

// After a power failure, a new file may be missing unless its folder was flushed, too.
void FlushFolder(const fs::path& folder) {
	// A failure here is passed over, since the new file already stands in its place.
	if (const int handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY); handle >= 0) {
		fsync(handle);
		close(handle);
	}
}

} // namespace

bool HasDataFolder() {
	if (dataFolder.empty()) {
		// SDL creates the folder and leaves the memory of its path to the caller. A null result
		// isn't remembered, so the next call tries again.
		const std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("dellby", "files"), SDL_free);
		if (folder) dataFolder = folder.get();
	}
	return !dataFolder.empty();
}

const std::string& DataFolder() {
	if (!HasDataFolder()) Fail("there is no folder for the player's files");
	return dataFolder;
}

void SetDataFolder(std::string folder) { dataFolder = std::move(folder); }

bool Exists(std::string_view name) { return ExistsAt(PathOf(name).string()); }
bool ExistsAt(const std::string& path) { return fs::is_regular_file(path); }

std::optional<Bytes> Read(std::string_view name) { return ReadAt(PathOf(name).string()); }
void Write(std::string_view name, std::span<const std::uint8_t> bytes) { WriteAt(PathOf(name).string(), bytes); }

std::optional<Bytes> ReadAt(const std::string& path) {
	if (!ExistsAt(path)) return std::nullopt;
	const OpenFile file(std::fopen(path.c_str(), "rb"));
	if (!file) Fail("can't read {}: {}", path, std::strerror(errno));
	Bytes bytes(fs::file_size(path));
	if (std::fread(bytes.data(), 1, bytes.size(), file.get()) != bytes.size()) Fail("can't read all of {}", path);
	return bytes;
}

void WriteAt(const std::string& name, std::span<const std::uint8_t> bytes) {
	const fs::path path = name;
	fs::path beside = path;
	// In the same folder and thus normally on the same file system, where a rename can replace the
	// target in one step. WriteAndFlush comes first, or the new name could reach the disk before
	// the content.
	beside += ".new";
	fs::create_directories(path.parent_path());
	try {
		WriteAndFlush(beside, bytes);
		fs::rename(beside, path);
	} catch (...) {
		unlink(beside.c_str()); // a half-written file would take up space on a full disk
		throw;
	}
	FlushFolder(path.parent_path());
}

void RemoveAt(const std::string& path) { fs::remove(path); }

std::optional<DateTime> WriteTimeAt(const std::string& path) {
	struct stat file;
	// Folders and other things that aren't regular files give none as well.
	if (stat(path.c_str(), &file) != 0 || !S_ISREG(file.st_mode)) return std::nullopt;
	// Seconds and nanoseconds are joined into milliseconds: 5 s and 250,000,000 ns make 5250.
	return DateTime::FromUnixTime(std::int64_t(file.st_mtim.tv_sec) * 1000 + file.st_mtim.tv_nsec / 1'000'000);
}

bool Remove(std::string_view name) { return fs::remove(PathOf(name)); }

std::vector<std::string> List(std::string_view folder) {
	std::vector<std::string> names;
	const fs::path path = PathOf(folder);
	// A missing folder counts as an empty one; without this test, the iterator would throw.
	if (!fs::is_directory(path)) return names;
	for (const fs::directory_entry& entry : fs::directory_iterator(path)) {
		if (entry.is_regular_file()) names.push_back(entry.path().filename().string());
	}
	// The iterator promises no order, so sorting keeps the result the same everywhere.
	std::ranges::sort(names);
	return names;
}

} // namespace Files

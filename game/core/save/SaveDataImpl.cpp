/*
 * Moves whole images of saved games between memory and a platform's storage. The Android class
 * asks the game service for its store on each call and uses plain files when there is none or when
 * the device's side is wanted. The iOS class turns to its store only for the cloud side and while
 * the account manager reports success. That store is one text file with a line for each game: key,
 * space, image in Base64.
 */
#include "game/core/save/SaveDataImpl.h"

#include "engine/base/DateTime.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/platform/GameService.h"
#include "game/core/platform/SavedGames.h"
#include "game/core/state/GameInfo.h"

#include <algorithm>

namespace {

// There is one file of system data whatever the slot; play data in slot 3 are named SaveData3.
std::string NameOf(SaveType type, int32_t slot) {
	return type == SaveType::SystemData ? "SystemData" : Format("SaveData{}", slot);
}

bool WriteLocal(const std::string& path, const Bytes& image) {
	try {
		Files::WriteAt(path, image);
		return true;
	} catch (const std::exception& error) {
		Log::Error("the game can't be saved: {}", error.what());
		return false;
	}
}

// Callers must tell the two results apart: an empty image means that there is no file, no value
// means that reading failed.
std::optional<Bytes> ReadLocal(const std::string& path) {
	try {
		return Files::ReadAt(path).value_or(Bytes());
	} catch (const std::exception& error) {
		Log::Error("the game can't be loaded: {}", error.what());
		return std::nullopt;
	}
}

// Settles conflicts without asking the player: the later write wins, and a tie keeps the first
// version.
bool IsFirstNewer(const SavedGames::Version& first, const SavedGames::Version& second) {
	return first.modified >= second.modified;
}

constexpr std::string_view DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

std::string ToBase64(std::span<const std::uint8_t> bytes) {
	std::string text;
	// Three bytes become four letters, and a started group counts as a whole one: 4 bytes need (4
	// + 2) / 3 * 4 = 8 letters.
	text.reserve((bytes.size() + 2) / 3 * 4);
	for (std::size_t i = 0; i < bytes.size(); i += 3) {
		const std::size_t count = std::min<std::size_t>(bytes.size() - i, 3);
		std::uint32_t bits = 0;
		// Absent bytes count as zero, so that the present ones keep their place in the 24 bits.
		for (std::size_t j = 0; j < 3; j++) bits = bits << 8 | (j < count ? bytes[i + j] : 0);
		// A group of n bytes has n + 1 digits and is filled up with equals signs. The single byte
		// 77 gives the digits 19 and 16, hence TQ==.
		for (std::size_t j = 0; j < 4; j++) text += j <= count ? DIGITS[bits >> (18 - 6 * j) & 63] : '=';
	}
	return text;
}

Bytes FromBase64(std::string_view text) {
	Bytes bytes;
	bytes.reserve(text.size() / 4 * 3);
	std::uint32_t bits = 0;
	int count = 0;
	for (char letter : text.substr(0, text.find('='))) {
		const std::size_t digit = DIGITS.find(letter);
		if (digit == DIGITS.npos) Fail("'{}' doesn't belong into Base64", letter);
		bits = bits << 6 | std::uint32_t(digit);
		count += 6;
		// At most 12 bits are pending here, so older ones may fall out at the top of the 32. For
		// TQ== the bits are 1232 and count drops from 12 to 4: 1232 >> 4 = 77. The 4 bits left
		// over are padding and are dropped.
		if (count >= 8) bytes.push_back(std::uint8_t(bits >> (count -= 8)));
	}
	return bytes;
}

}

// The name follows the folder without a separator: /data/files/ and SaveData1 give
// /data/filesSaveData1. Games that players already have lie under such paths, so a changed rule
// wouldn't find them.
std::string SaveDataImplAndroid::PathOf(std::string_view name) {
	std::string folder = Files::DataFolder();
	while (folder.ends_with('/')) folder.pop_back();
	return folder.append(name);
}

std::string SaveDataImplAndroid::LocalPath(SaveType type, int32_t slot) const { return PathOf(NameOf(type, slot)); }

// Asked anew each time, because the service can be replaced and its store can be out of reach.
bool SaveDataImplAndroid::IsNetwork() const { return GameService::Current().SavedGamesClient() != nullptr; }

Task<bool> SaveDataImplAndroid::Save(SaveType type, int32_t slot, Side side, Bytes image) {
	const std::string name = NameOf(type, slot);
	SavedGames* cloud = GameService::Current().SavedGamesClient();
	if (!cloud || side == Side::Local) {
		Log::Info("[SaveDataImplAndroid] Save Local: SaveToLocal->{}", side == Side::Local ? "True" : "False");
		co_return WriteLocal(PathOf(name), image);
	}

	Log::Info("[SaveDataImplAndroid] Save Cloud: SaveToLocal->False");
	// Opening comes first even for a plain overwrite: it settles a conflict between devices and
	// yields the version that Commit needs.
	const std::optional<SavedGames::Version> game = co_await cloud->Open(name, IsFirstNewer);
	if (!game) co_return false;
	const std::string description = "Saved at " + DateTime::Now().ToString();
	co_return co_await cloud->Commit(*game, description, GameInfo::Instance()->PlayTime(), std::move(image));
}

Task<std::optional<Bytes>> SaveDataImplAndroid::Load(SaveType type, int32_t slot, Side side) {
	const std::string name = NameOf(type, slot);
	SavedGames* cloud = GameService::Current().SavedGamesClient();
	if (!cloud || side == Side::Local) {
		Log::Info("[SaveDataImplAndroid] Load Local: LoadFromLocal ( {} )", side == Side::Local ? "True" : "False");
		std::optional<Bytes> image = ReadLocal(PathOf(name));
		// A missing file is only logged. The empty image still goes to the caller, for whom it
		// differs from a failure.
		if (image && image->empty()) {
			Log::Info("[SaveDataImplAndroid] Load Failed : Not Found File {}", PathOf(name));
		}
		co_return image;
	}

	Log::Info("[SaveDataImplAndroid] Load Cloud: LoadFromLocal ( False )");
	const std::optional<SavedGames::Version> game = co_await cloud->Open(name, IsFirstNewer);
	if (!game) co_return std::nullopt;
	co_return co_await cloud->Read(*game);
}

void SaveDataImplAndroid::ShowSavedGameUI() {
	if (SavedGames* cloud = GameService::Current().SavedGamesClient()) cloud->ShowSelection("Saved Game UI", 10);
}

bool SaveDataImpliOS::IsNetwork() const { return account::AccountManager::Instance()->IsSuccess(); }

std::string SaveDataImpliOS::LocalPath(SaveType type, int32_t slot) const {
	return Files::DataFolder() + "/" + NameOf(type, slot);
}

Task<bool> SaveDataImpliOS::Save(SaveType type, int32_t slot, Side side, Bytes image) {
	co_return IsNetwork() && side == Side::Cloud ? Store(type, slot, image) : WriteLocal(LocalPath(type, slot), image);
}

Task<std::optional<Bytes>> SaveDataImpliOS::Load(SaveType type, int32_t slot, Side side) {
	co_return IsNetwork() && side == Side::Cloud ? Fetch(type, slot) : ReadLocal(LocalPath(type, slot));
}

// Like the copy back below, this skips a missing or empty image, so it never replaces a game with
// nothing.
void SaveDataImpliOS::DebugStorageiCloud(SaveType type, int32_t slot) {
	if (const auto image = ReadLocal(LocalPath(type, slot)); image && !image->empty()) Store(type, slot, *image);
}

void SaveDataImpliOS::DebugPopiCloud(SaveType type, int32_t slot) {
	if (const Bytes image = Fetch(type, slot); !image.empty()) WriteLocal(LocalPath(type, slot), image);
}

// The store is small. What it can't take must be the empty rest of the image.
bool SaveDataImpliOS::Store(SaveType type, int32_t slot, const Bytes& image) {
	// SaveDataManager fills images up with zeros to a fixed size and restores that size on
	// loading, so cutting off zeros loses nothing. The limit is 204800 bytes; a single other byte
	// behind it makes the save fail.
	const auto content = std::span(image).first(std::min(image.size(), PracticalPlayDataSize));
	if (std::any_of(image.begin() + content.size(), image.end(), [](std::uint8_t byte) { return byte != 0; })) {
		Log::Error("the game is too large for the store");
		return false;
	}
	// The file holds all games, so it is read, changed in one entry and written as a whole.
	std::map<std::string, std::string> store = ReadStore();
	store[KeyOf(type, slot)] = ToBase64(content);
	std::string text;
	// Neither the keys nor Base64 contain a space or a line break, so ReadStore can split the text
	// at both.
	for (const auto& [key, value] : store) text += key + " " + value + "\n";
	return WriteLocal(_storePath, Bytes(text.begin(), text.end()));
}

Bytes SaveDataImpliOS::Fetch(SaveType type, int32_t slot) const {
	const std::map<std::string, std::string> store = ReadStore();
	const auto found = store.find(KeyOf(type, slot));
	return found == store.end() ? Bytes() : FromBase64(found->second);
}

// These keys differ from the file names: slot 3 is PlayData3 here and SaveData3 on the device.
std::string SaveDataImpliOS::KeyOf(SaveType type, int32_t slot) {
	return type == SaveType::SystemData ? "SystemData" : Format("PlayData{}", slot);
}

std::map<std::string, std::string> SaveDataImpliOS::ReadStore() const {
	std::map<std::string, std::string> store;
	const Bytes file = Files::ReadAt(_storePath).value_or(Bytes());
	for (std::string_view line : Text::Split({reinterpret_cast<const char*>(file.data()), file.size()}, '\n')) {
		// Passes over lines without a key, such as the empty piece after the last line break.
		const std::size_t end = line.find(' ');
		if (end != line.npos) store.emplace(line.substr(0, end), line.substr(end + 1));
	}
	return store;
}

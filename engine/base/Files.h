#pragma once

#include "engine/base/Binary.h"
#include "engine/base/DateTime.h"

#include <optional>

// The player's own files. Names lie in the data folder, with "/" between folders ("debug/save3"); one
// that would lead out of it is refused. Failures of the disk throw.
namespace Files {

// `<user data>/dellby/files`, made when first used; tests choose another.
const std::string& DataFolder();
bool HasDataFolder(); // False where the player can have no files at all: DataFolder fails there.
void SetDataFolder(std::string folder);

bool Exists(std::string_view name);
// None when there is no such file.
std::optional<Bytes> Read(std::string_view name);
// Replaces the file as a whole, and only once everything is safely on the disk.
void Write(std::string_view name, std::span<const std::uint8_t> bytes);
bool Remove(std::string_view name);
// Names of the files in a folder, sorted.
std::vector<std::string> List(std::string_view folder = "");

// The same for a file anywhere on the machine, by its path: where the player has told the game to go.
bool ExistsAt(const std::string& path);
std::optional<Bytes> ReadAt(const std::string& path);
void WriteAt(const std::string& path, std::span<const std::uint8_t> bytes);
void RemoveAt(const std::string& path);
std::optional<DateTime> WriteTimeAt(const std::string& path); // none, too, where nobody may look

} // namespace Files

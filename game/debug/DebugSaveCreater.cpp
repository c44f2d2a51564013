/*
 * Builds the names and paths of numbered saves and checks which exist; it writes no file itself.
 */
#include "game/debug/DebugSaveCreater.h"

#include "engine/base/Files.h"
#include "engine/base/Text.h"

std::string DebugSaveCreater::GetName(uint32_t idx) { return Format("{}{}", NAME, idx); }
std::string DebugSaveCreater::CreateSaveFile(uint32_t idx) { return GetDirectory() + "/" + GetName(idx); }

std::optional<std::string> DebugSaveCreater::GetFilePath(uint32_t idx) {
	const std::string path = CreateSaveFile(idx);
	return Files::Exists(path) ? std::optional(path) : std::nullopt;
}

std::optional<std::string> DebugSaveCreater::GetNonexistentName(std::string path) {
	if (!path.ends_with('/')) path += '/';
	// Returns the name without its folder: if debugsave0 and debugsave1 exist, the answer is
	// debugsave2.
	for (uint32_t idx = 0; idx < MAX; idx++) {
		if (!Files::Exists(path + GetName(idx))) return GetName(idx);
	}
	return std::nullopt;
}

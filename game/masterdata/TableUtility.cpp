/*
 * Builds asset paths from a table's name, dropping its folders and replacing its extension.
 */
#include "game/masterdata/TableUtility.h"

#include <fmt/format.h>

namespace TableUtility {

std::string ForAsset::GetAssetPath(std::string_view assetName) {
	return fmt::format("{}/{}", PATH_TO_BYNARY, GetAssetNameWithExtension(assetName));
}

std::string ForAsset::GetAssetNameWithExtension(std::string_view assetName) {
	// Without a slash rfind gives npos, and npos + 1 wraps to 0, so nothing is removed.
	assetName.remove_prefix(assetName.rfind('/') + 1);
	return fmt::format("{}{}", assetName.substr(0, assetName.rfind('.')), RESOURCE_EXTENSION);
}

std::string ForAsset::GetAssetBundlePath() { return fmt::format("{}/{}", ASSET_BUNDLE_FOLDER_NAME, ASSET_BUNDLE_NAME); }

} // namespace TableUtility

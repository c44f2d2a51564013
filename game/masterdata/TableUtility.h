#pragma once

#include <string>
#include <string_view>

namespace TableUtility {

// Where the packed tables lie among the assets.
struct ForAsset {
	static constexpr std::string_view PATH_TO_BYNARY = "Assets/Intermediates/dbdata";
	static constexpr std::string_view RESOURCE_EXTENSION = ".bytes";
	static constexpr std::string_view ASSET_BUNDLE_NAME = "dbtable";
	static constexpr std::string_view ASSET_BUNDLE_FOLDER_NAME = "Table";

	// "dbdata/SoundFile" gives "Assets/Intermediates/dbdata/SoundFile.bytes".
	static std::string GetAssetPath(std::string_view assetName);
	static std::string GetAssetNameWithExtension(std::string_view assetName);
	static std::string GetAssetBundlePath();
};

} // namespace TableUtility

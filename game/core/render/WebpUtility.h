#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

#include <string>

class Camera;
class RawImage;

namespace Kestle::Webp {

// Shows the pictures of tips, and takes new ones of what the player sees. Its operations are
// there for buttons.
class WebpUtility : public Component {
public:
	Task<> LoadWebp();
	void CloseRawImage();
	// Into the folder TipsImage of the player's files.
	void GetScreenShot();

	static void Publish(Publisher& fields);

private:
	std::string GetFilePath(bool includePathAssets) const;
	void ReleaseTexture();

	Ref<Camera> _camera; // stands where the main camera does while the picture is taken
	Ref<RawImage> _rawImage;
	std::string _exportFileName;
};

} // namespace Kestle::Webp

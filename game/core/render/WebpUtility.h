#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

#include <string>

class Camera;
class RawImage;

namespace Kestle::Webp {

// Shows the pictures of tips, and takes new ones of the screen. Buttons call its operations.
class WebpUtility : public Component {
public:
	Task<> LoadWebp();
	void CloseRawImage();
	// Saves the picture in the folder TipsImage of the player's files.
	void GetScreenShot();

	static void Publish(Publisher& fields);

private:
	std::string GetFilePath(bool includePathAssets) const;
	void ReleaseTexture();

	Ref<Camera> _camera; // gets the main camera's pose while the picture is taken
	Ref<RawImage> _rawImage;
	std::string _exportFileName;
};

} // namespace Kestle::Webp

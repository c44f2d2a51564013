/*
 * Loads a WebP picture from the assets into a raw image, and renders the main camera into a new
 * WebP file. Both use the same name inside TipsImage, so a picture taken here has the name that
 * LoadWebp asks for.
 */
#include "game/core/render/WebpUtility.h"

#include "engine/assets/Assets.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

namespace Kestle::Webp {

COMPONENT(WebpUtility)

void WebpUtility::Publish(Publisher& fields) {
	fields.Required("camera", &WebpUtility::_camera);
	fields.Required("rawImage", &WebpUtility::_rawImage);
	fields.Optional("exportFileName", &WebpUtility::_exportFileName);
	fields.Operation("LoadWebp", &WebpUtility::LoadWebp);
	fields.Operation("CloseRawImage", &WebpUtility::CloseRawImage);
	fields.Operation("GetScreenShot", &WebpUtility::GetScreenShot);
}

// With the file name Tip01, the asset path is Assets/TipsImage/Tip01.webp and the path for writing
// is TipsImage/Tip01.webp.
std::string WebpUtility::GetFilePath(bool includePathAssets) const {
	std::string name = _exportFileName.empty() ? "Test_Webp" : _exportFileName;
	return (includePathAssets ? "Assets/" : "") + ("TipsImage/" + name + ".webp");
}

void WebpUtility::ReleaseTexture() {
	Ref<Texture> texture = _rawImage->GetTexture();
	// The image lets go of the texture before it is released, so it never shows one that is gone.
	_rawImage->SetTexture(nullptr);
	Assets::Release(texture);
}

Task<> WebpUtility::LoadWebp() {
	_rawImage->Host().SetActive(true);
	ReleaseTexture();
	Ref<Texture> texture = co_await Assets::Load<Texture>(GetFilePath(true));
	// The image can be destroyed while the load runs. The texture then has no user and is given
	// back.
	if (_rawImage) {
		ReleaseTexture(); // of a load that was started meanwhile
		_rawImage->SetTexture(texture);
	} else {
		Assets::Release(texture);
	}
}

void WebpUtility::CloseRawImage() {
	_rawImage->Host().SetActive(false);
	ReleaseTexture();
}

void WebpUtility::GetScreenShot() {
	Ref<Camera> main = Camera::Main();
	if (!main) return;

	// Switches the camera off again on each way out, including the early return when encoding
	// fails.
	struct Capturing {
		explicit Capturing(Camera& c) : camera(c) { camera.SetEnabled(true); }
		~Capturing() { camera.SetEnabled(false); }
		Camera& camera;
	} capturing(*_camera);
	_camera->Host().SetPose(main->Host().Position(), main->Host().Rotation());

	RenderTexture picture(1170, 540, true);
	main->RenderInto(picture);
	std::vector<std::uint8_t> file = picture.ToWebP(80);
	if (file.empty()) {
		Log::Error("the picture {} could not be encoded", GetFilePath(false));
		return;
	}
	Files::Write(GetFilePath(false), file);
}

} // namespace Kestle::Webp

/*
 * Fades a picture in over the view and rests the main camera while the picture covers it. Show and
 * the end of FadeOut may come in either order: each leaves a flag, and the later of the two turns
 * the camera off. FadeIn and Hide turn it on again. OnUpdate drives the fade and cuts the sprite
 * anew when the screen's size has changed.
 */
#include "game/event/talk/BustUpFade.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/UIIngame.h"

BustUpFade::BustUpFade(Ref<Image> image) : _image(image) {}

BustUpFade::~BustUpFade() = default;

void BustUpFade::SetSprite(Owned<Sprite> sprite) {
	_sprite = std::move(sprite);
	_image->SetSprite(_sprite.get());
	_screen = Canvas::ScreenSize();
}

// When the player resizes the window, the largest part in its new shape remains of the picture.
void BustUpFade::FitScreen() {
	const Vector2 screen = Canvas::ScreenSize();
	const Ref<Texture> picture = _sprite ? _sprite->Picture() : nullptr;
	if (!picture || screen == _screen) return;
	const Vector2 whole(float(picture->Width()), float(picture->Height()));
	// For a picture of 1920 x 1080 on a screen of 1000 x 1000, the smaller ratio is 1.08. The part
	// is then 1080 x 1080 and starts at x 420, in the middle.
	const Vector2 part = screen * Min(whole.x / screen.x, whole.y / screen.y);
	SetSprite(Owned<Sprite>(new Sprite(picture, {(whole.x - part.x) / 2, (whole.y - part.y) / 2, part.x, part.y})));
}

void BustUpFade::Show(bool isImmediately) {
	_image->SetEnabled(true);
	_showed = true;
	if (isImmediately || _hasFadedOut) CameraManager::Instance()->SetActiveMainCamera(false);
	HideField(true);
}

void BustUpFade::Hide() {
	_hasFadedOut = false;
	CameraManager::Instance()->SetActiveMainCamera(true);
	HideField(false);
	_image->SetEnabled(false);
	_showed = false;
	// Without a sprite, FitScreen has nothing to cut until the next picture is set.
	SetSprite(nullptr);
}

void BustUpFade::HideField(bool hide) {
	// The HUD may not exist; the input flag below is set in either case.
	if (auto hud = UIIngame::Instance()) {
		hud->SetActiveFieldUIBtns(!hide, UIUtil::BustUp);
		hud->VirtualPad().SetActive(!hide, UIUtil::BustUp);
		hud->PinchingSlider().SetActive(!hide, UIUtil::BustUp);
	}
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(hide, UIUtil::BustUp);
}

void BustUpFade::FadeOut(float time, Easing easing) {
	_hasFadedOut = false;
	// The world has to be drawn while the picture is still partly transparent.
	CameraManager::Instance()->SetActiveMainCamera(true);
	float alpha = 0;
	_fadeAnim.Start(0, 1, time, alpha, easing, [this] {
		// Where frames are slow, the picture may not be there yet, and the view would be black.
		_hasFadedOut = true;
		if (_showed) CameraManager::Instance()->SetActiveMainCamera(false);
	});
	// Applied at once, or the picture would keep its last alpha until the next OnUpdate.
	_image->SetAlpha(alpha);
}

void BustUpFade::FadeIn(float time, Easing easing) {
	_hasFadedOut = false;
	CameraManager::Instance()->SetActiveMainCamera(true);
	float alpha = 1;
	_fadeAnim.Start(1, 0, time, alpha, easing);
	_image->SetAlpha(alpha);
}

// Unlike Show, leaves the camera and the HUD as they are.
void BustUpFade::FadeOutSync() {
	_image->SetEnabled(true);
	_showed = true;
	_image->SetAlpha(1);
}

void BustUpFade::FadeInSync() {
	_image->SetEnabled(false);
	_showed = false;
	_image->SetAlpha(0);
}

void BustUpFade::OnUpdate() {
	FitScreen();
	float alpha = 0;
	if (_fadeAnim.Update(Time::UnscaledDelta(), alpha)) _image->SetAlpha(alpha);
}

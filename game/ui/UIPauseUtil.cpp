/*
 * Freezes the game by setting the time scale to 0, and puts a picture of the world, rendered at a
 * quarter of the screen's width and height, behind the open screen. A pause first waits for the
 * player's animator, then PauseCommon starts the capture and SetPace stops the time. UnPause
 * reverses both, and its counter also calls off pauses that are still waiting. OnCreate has to run
 * first, because the other methods use the canvas, the image, the blur and the fade without
 * checks.
 */
#include "game/ui/UIPauseUtil.h"

#include "engine/animation/Animator.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/core/render/Blur.h"
#include "game/core/state/GameInfo.h"
#include "game/event/talk/BustUpFade.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"

COMPONENT(UIPauseUtil)

namespace {

// While the player is away the game stands still, and this pace counts from their return.
void SetPace(float scale) {
	GameInfo& game = *GameInfo::Instance();
	const bool isThere = game.IsFocus();
	// Focus is given back just while the scale is set and is then withdrawn again, so the call
	// works the same whether or not the player is there.
	if (!isThere) game.OnAppFocus(true);
	Time::SetScale(scale);
	if (!isThere) game.OnAppFocus(false);
}

}

UIPauseUtil::UIPauseUtil() = default;
// Defined here because the header only declares BustUpFade, and unique_ptr needs the complete type
// to delete it.
UIPauseUtil::~UIPauseUtil() = default;

void UIPauseUtil::Publish(Publisher& fields) {
	fields.Optional("mainMenuColor", &UIPauseUtil::_mainMenuColor);
	fields.Optional("itemStrageColor", &UIPauseUtil::_itemStrageColor);
	fields.Optional("otherMenuColor", &UIPauseUtil::_otherMenuColor);
}

void UIPauseUtil::OnCreate() {
	_canvas = Host().Get<Canvas>();
	_blur = Host().Get<Blur>();
	_image = Host().Get<Image>();
	// Has to follow the lookup of the image, which the fade receives.
	Fade = std::make_unique<BustUpFade>(_image);
	CreateRenderTexture();
}

void UIPauseUtil::OnUpdate() { Fade->OnUpdate(); }

void UIPauseUtil::Pause(PauseType type, bool enableScreenShot, bool isImmediately) {
	PauseAsync(type, enableScreenShot, isImmediately).Forget();
}

Task<> UIPauseUtil::PauseAsync(PauseType type, bool enableScreenShot, bool isImmediately) {
	_isInvoking = true;
	// If the count is 3 here and UnPause raises it to 4 during the wait, the wait ends and this
	// pause gives up.
	const int count = _unPauseCount;
	// A player who is being thrown into another motion would freeze in the middle of it.
	co_await Until([&] {
		auto player = PlayerManager::Instance() ? PlayerManager::Instance()->PlayerObject() : nullptr;
		auto animator = player ? player->Get<Animator>() : nullptr;
		// IsGone comes first because the component may have been destroyed during the wait, and
		// its members can't be read then. Without a player or an animator there is nothing to wait
		// for.
		return IsGone() || _unPauseCount != count || !animator || !animator->IsInTransitionFromAny();
	});
	if (IsGone() || _unPauseCount != count) co_return;
	PauseCommon(type, enableScreenShot, isImmediately);
	SetPace(0);
}

void UIPauseUtil::PauseCommon(PauseType type, bool enableScreenShot, bool isImmediately) {
	_isPause = true;
	_isInvoking = true;
	_type = type;
	if (enableScreenShot) ScreenShot(type, isImmediately);
}

void UIPauseUtil::UnPause() {
	UnPauseCommon();
	SetPace(1);
}

void UIPauseUtil::UnPauseCommon() {
	// Goes up even if nothing is paused, since a pause may be waiting that hasn't set _isPause
	// yet.
	_unPauseCount++;
	HideScreenShot();
	_isPause = false;
	_isInvoking = false;
}

void UIPauseUtil::ScreenShot(PauseType type, bool isImmediately) {
	SetSortOrder(type);
	SetColor(type);
	StartCapture(CoScreenShot(isImmediately));
}

void UIPauseUtil::CrossFadeScreenShot(PauseType type) {
	SetSortOrder(type);
	SetColor(type);
	StartCapture(CoScreenShotWithOutBlur());
}

void UIPauseUtil::StartCapture(Task<> capture) {
	// One capture at a time, as they share the render texture and the fade.
	if (_capturing) _capturing->Stop();
	_capturing = StartRoutine(std::move(capture));
}

void UIPauseUtil::HideScreenShot() {
	if (_capturing) _capturing->Stop(); // else its picture would come after all, and stay
	Fade->Hide();
}

bool UIPauseUtil::FadeImageShowed() const { return Fade->Showed(); }
bool UIPauseUtil::FadeAnimEnd() const { return Fade->FadeEnd(); }

Task<> UIPauseUtil::CoScreenShot(bool isImmediately) {
	co_await EndOfFrame();
	auto sprite = Capture(true);
	// Without a camera the fade keeps its former picture and isn't shown.
	if (!sprite) co_return;
	sprite->SetName("PauseSprite");
	Fade->SetSprite(std::move(sprite));
	co_await NextFrame();
	Fade->Show(isImmediately);
}

Task<> UIPauseUtil::CoScreenShotWithOutBlur() {
	co_await EndOfFrame();
	if (auto sprite = Capture(false)) Fade->SetSprite(std::move(sprite));
}

Owned<Sprite> UIPauseUtil::Capture(bool blurred) {
	auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return nullptr;
	const Vector2 size = GetTextureSize();
	// The screen may have changed its size since the texture was made.
	if (float(_renderTexture->Width()) != size.x || float(_renderTexture->Height()) != size.y) CreateRenderTexture();
	camera->RenderInto(*_renderTexture);
	// Source and target are the same texture, so the blurred picture replaces the sharp one.
	if (blurred) _blur->RenderImage(*_renderTexture, *_renderTexture);
	Rect whole(0, 0, float(_renderTexture->Width()), float(_renderTexture->Height()));
	// The sprite borrows the texture, which stays owned by this component.
	return Owned<Sprite>(new Sprite(_renderTexture.get(), whole));
}

// The type is the index, so SortOrder must list its values in the order of PauseType: OptionTitle
// is 5 and gets 500.
void UIPauseUtil::SetSortOrder(PauseType type) { _canvas->SetSortingOrder(SortOrder[int(type)]); }

void UIPauseUtil::SetColor(PauseType type) {
	switch (type) {
	case PauseType::ItemStrage:
		return _image->SetColor(_itemStrageColor);
	case PauseType::MainMenu:
	case PauseType::OptionTitle:
		return _image->SetColor(_mainMenuColor);
	case PauseType::OtherMenu:
		return _image->SetColor(_otherMenuColor);
	default:
		// BustUp, Ingame and Option get plain white, but keep the current alpha so that a fade in
		// progress doesn't jump.
		return _image->SetColor(Color::White.WithAlpha(_image->Alpha()));
	}
}

void UIPauseUtil::CreateRenderTexture() {
	Vector2 size = GetTextureSize();
	_renderTexture.reset(new RenderTexture(int(size.x), int(size.y)));
	_renderTexture->SetName("UIPauseUtil_RenderTexture");
}

Vector2 UIPauseUtil::GetTextureSize() const {
	Vector2 screen = Canvas::ScreenSize();
	// Divides as integers: a width of 1366 gives 341, not 341.5. Capture compares this with the
	// texture's whole size, and a fraction would make it create a new texture each time.
	return {float(int(screen.x) / 4), float(int(screen.y) / 4)};
}

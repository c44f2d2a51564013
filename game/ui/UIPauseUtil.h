#pragma once

#include "engine/base/Math.h"
#include "engine/base/Owned.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"

#include <cstdint>
#include <memory>

class Blur;
class BustUpFade;
class Canvas;
class Image;
class RenderTexture;
class Sprite;

// Stops the game while a screen has the player's attention, and shows a blurred picture of the world
// behind it.
//
//	auto pause = UIManager::Instance()->UIPauseUtil();
//	pause->Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
//	co_await Until([=] { return pause->FadeImageShowed(); });
//	…
//	pause->UnPause();
//
// Pauses are not counted: one UnPause ends them all, including one that is requested and still waiting.
// Code that waits for IsPause or FadeImageShowed must pause again, or give up, when IsInvoking is false.
class UIPauseUtil : public Component {
public:
	// The kind of screen decides the backdrop's sorting order and colour.
	enum class PauseType : int32_t { BustUp, Ingame, ItemStrage, MainMenu, Option, OptionTitle, OtherMenu };
	static constexpr int32_t SortOrder[] = {190, 190, 390, 380, 380, 500, 390};

	UIPauseUtil();
	~UIPauseUtil() override;

	// Pauses as soon as the player's animation allows it. With isImmediately the backdrop replaces the view,
	// which isn't drawn meanwhile.
	void Pause(PauseType type, bool enableScreenShot, bool isImmediately);
	Task<> PauseAsync(PauseType type, bool enableScreenShot, bool isImmediately);
	void UnPause();

	// Shows the backdrop at once and leaves the time scale alone: for conversations.
	void PauseCommon(PauseType type, bool enableScreenShot, bool isImmediately);
	void UnPauseCommon();

	bool IsPause() const { return _isPause; }
	bool IsInvoking() const { return _isInvoking; } // also true while a pause is pending
	PauseType Type() const { return _type; }

	// Only the background picture.
	void ScreenShot(PauseType type, bool isImmediately);
	void CrossFadeScreenShot(PauseType type); // not blurred; whoever asks for it fades it
	void HideScreenShot();
	bool FadeImageShowed() const;
	bool FadeAnimEnd() const;
	std::unique_ptr<BustUpFade> Fade;

	void SetSortOrder(PauseType type);
	void SetColor(PauseType type);
	void CreateRenderTexture(); // again, in the size that the screen has now
	Vector2 GetTextureSize() const;

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	Task<> CoScreenShot(bool isImmediately);
	Task<> CoScreenShotWithOutBlur();
	Owned<Sprite> Capture(bool blurred); // none without a camera
	void StartCapture(Task<> capture);

	Ref<Image> _image;
	Ref<Canvas> _canvas;
	Ref<Blur> _blur;
	Owned<RenderTexture> _renderTexture;
	bool _isPause = false;
	bool _isInvoking = false;
	int _unPauseCount = 0; // tells a pause that waits whether it is still wanted
	Ref<Routine> _capturing;
	PauseType _type = PauseType::OtherMenu;
	Color _mainMenuColor = Color::White;
	Color _itemStrageColor = Color::White;
	Color _otherMenuColor = Color::White;
};

/*
 * Covers the view with a loading picture, or with the mine's clock, and uncovers it again. Open
 * switches input, shows the parts that suit _type, fades them in and last turns the main camera
 * off; Close waits for that to end, turns the camera on, fades out and resets _type. The black
 * fade they start in FadeManager runs beside their own. _tipsId carries the choice of tip from one
 * opening to the next.
 */
#include "game/ui/overlay/LoadingScreen.h"

#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/TipsDialog.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/hud/UITimeLoading.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/TIPSCATEGORY.h"

COMPONENT(LoadingScreen)

void LoadingScreen::Publish(Publisher& fields) {
	fields.Required("canvasGroup", &LoadingScreen::_canvasGroup);
	fields.Required("mineLoadCanvasGroup", &LoadingScreen::_mineLoadCanvasGroup);
	fields.Required("uiTimeLoading", &LoadingScreen::_uiTimeLoading);
	fields.Required("loading2DAnimation", &LoadingScreen::_loading2DAnimation);
	fields.Required("loading2DRawImage", &LoadingScreen::_loading2DRawImage);
	fields.Optional("moving2DAnimation", &LoadingScreen::_moving2DAnimation);
	fields.Optional("moving2DRawImage", &LoadingScreen::_moving2DRawImage);
	fields.Required("tipsDialog", &LoadingScreen::_tipsDialog);
}

namespace {

template <class T>
void Show(const Ref<T>& part, bool show) {
	if (part) part->Host().SetActive(show);
}

}

void LoadingScreen::Initialize() {
	_canvasGroup->SetAlpha(0);
	Show(_canvasGroup, false);
	Show(_mineLoadCanvasGroup, false);
	Show(_loading2DAnimation, false);
	Show(_moving2DAnimation, false);
	Show(_tipsDialog, false);
	_isOpen = false;
	_tipsId = TIPSDIALOGPARAM::None;
	CreateRenderTexture();
}

void LoadingScreen::CreateRenderTexture() {
	// A pair gets a texture only when both camera and picture are there; the camera draws into it
	// and the picture shows it. Otherwise the texture stays empty.
	auto connect = [](Owned<RenderTexture>& texture, const char* name, Ref<Camera> camera, Ref<RawImage> image) {
		if (!camera || !image) return;
		texture.reset(new RenderTexture(256, 256));
		texture->SetName(name);
		camera->SetTarget(texture.get());
		image->SetTexture(texture.get());
	};
	connect(_loadingRT, "loading_sprout", _loading2DAnimation, _loading2DRawImage);
	connect(_movingRT, "loading_moving", _moving2DAnimation, _moving2DRawImage);
}

void LoadingScreen::DestroyRenderTexture() {
	// Cameras and pictures let go of the textures before these are freed, so none is left pointing
	// at a dead one.
	if (_loading2DAnimation) _loading2DAnimation->SetTarget(nullptr);
	if (_loading2DRawImage) _loading2DRawImage->SetTexture(nullptr);
	if (_moving2DAnimation) _moving2DAnimation->SetTarget(nullptr);
	if (_moving2DRawImage) _moving2DRawImage->SetTexture(nullptr);
	_loadingRT = nullptr;
	_movingRT = nullptr;
}

Task<> LoadingScreen::Open() {
	// A second call returns at once, even while the first is still fading in.
	if (_isOpen) co_return;
	_isOpen = true;
	_isOpening = true;
	struct Opening {
		~Opening() { flag = false; }
		bool& flag;
	} opening{_isOpening};
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI, true,
														   InputSystemManager::SwitchLockPriority::LoadingScreen);
	if (_type == LoadingType::Mine) {
		Show(_mineLoadCanvasGroup, true);
		auto mine = MineManager::Instance();
		_uiTimeLoading->SetUp(mine->OnEnterExitElapseHour, mine->OnEnterExitElapseMinute);
	} else {
		const bool moves = _type == LoadingType::MoveHome;
		Show(_canvasGroup, true);
		Show(_loading2DAnimation, !moves);
		Show(_loading2DRawImage, !moves);
		Show(_moving2DAnimation, moves);
		Show(_moving2DRawImage, moves);
		if (moves) Show(_tipsDialog, false);
	}
	// Not awaited, since the screen's own fade below runs alongside it for the same DURATION.
	if (!_isLockedLoadingFade) {
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(DURATION, FadeType::Out).Forget();
	}
	co_await ChangeScreenAlpha(0, 1, DURATION);
	if (_type == LoadingType::Def || _type == LoadingType::Title) ChooseTip();
	CameraManager::Instance()->SetActiveMainCamera(false);
}

// Each opening also settles what the next one starts from.
void LoadingScreen::ChooseTip() {
	::TipsInfo& tips = GameInfo::Instance()->TipsInfo();
	// Nobody could read it below the wipe, over which its keys would show.
	if (AlwaysOnDisplayUIContainer::WipeManager().EnableWipe()) return Show(_tipsDialog, false);
	// With no tip set, this opening shows none and only draws one for the next.
	if (_tipsId == TIPSDIALOGPARAM::None) {
		Show(_tipsDialog, false);
		_tipsId = tips.GetRandomGoTitleTips(-1);
		return;
	}
	// A tip of the loading-only category is shown as it is and then replaced by Tips_Load_001 for
	// the next opening; any other is swapped for a random found one before it shows.
	const bool isFirst = TableAccessor::TipsDialogParam()->category(_tipsId) == TIPSCATEGORY::GoIngame_LoadingOnly;
	if (!isFirst) _tipsId = tips.GetRandomFoundTips(-1);
	Show(_tipsDialog, _tipsId != TIPSDIALOGPARAM::None); // None if the player has found no tips
	if (_tipsId != TIPSDIALOGPARAM::None) _tipsDialog->Open(_tipsId, nullptr);
	if (isFirst) _tipsId = TIPSDIALOGPARAM::Tips_Load_001;
}

Task<> LoadingScreen::Close() {
	if (!_isOpen) co_return;
	co_await Until([&] { return !_isOpening; }); // what it does last would outlive the screen
	if (_type == LoadingType::Mine) {
		_uiTimeLoading->SetEndProgress(1);
		co_await NextFrame();
		// The clock is stepped from here, in unscaled time, until its Active turns false; then it
		// stays in view for another half second.
		while (_uiTimeLoading->Active) {
			_uiTimeLoading->ExUpdate(Time::UnscaledDelta());
			co_await NextFrame();
		}
		co_await Seconds(0.5f);
	}
	if (_type == LoadingType::MoveHome) {
		Show(_moving2DAnimation, true);
	} else {
		Show(_loading2DAnimation, true);
	}
	CameraManager::Instance()->SetActiveMainCamera(true);
	if (!_isLockedLoadingFade) {
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(DURATION, FadeType::In).Forget();
	}
	Show(_tipsDialog, false);
	if (auto menu = MainMenuManager::Instance()) {
		menu->SetLockOperateGuide(false);
		menu->CloseOperateGuide();
	}
	// For the title a duration of 0 skips the loop in ChangeScreenAlpha, so the screen goes at
	// once.
	co_await ChangeScreenAlpha(1, 0, _type == LoadingType::Title ? 0 : DURATION);

	Show(_canvasGroup, false);
	Show(_loading2DAnimation, false);
	Show(_moving2DAnimation, false);
	Show(_mineLoadCanvasGroup, false);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::None, false,
														   InputSystemManager::SwitchLockPriority::LoadingScreen);
	_isOpen = false;
	// Reset only now, because ChangeScreenAlpha picks the screen to fade by _type. A type set for
	// one opening thus doesn't carry over to the next.
	_type = LoadingType::Def;
}

// Picks the group to fade once, at the start. The steps can pass the end, as 0.39 plus 0.02 does
// with a duration of 0.4, so the exact final value is set after the loop.
Task<> LoadingScreen::ChangeScreenAlpha(float startVal, float endVal, float duration) {
	CanvasGroup& screen = _type == LoadingType::Mine ? *_mineLoadCanvasGroup : *_canvasGroup;
	screen.SetAlpha(startVal);
	for (float elapsed = 0; elapsed < duration;) {
		elapsed += Time::UnscaledDelta();
		screen.SetAlpha(Lerp(startVal, endVal, elapsed / duration));
		co_await NextFrame();
	}
	screen.SetAlpha(endVal);
}

// Makes the screen transparent whichever way it is called and switches only the sprout's camera;
// _isOpen stays as it is, so this neither opens nor closes.
void LoadingScreen::ShowLoading(bool show) {
	_canvasGroup->SetAlpha(0);
	Show(_loading2DAnimation, show);
}

void LoadingScreen::OnDisplayInfo() const {
	auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo() || !debug->IsDispLoadingScreenLock()) return;
	debug->DebugInfoDisplay().AddTextL(
		Format("Is Locked Loading Fade : {}\n", _isLockedLoadingFade ? "True" : "False"));
}

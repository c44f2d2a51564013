#pragma once

#include "engine/base/Owned.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "masterdata/TipsDialogParam.h"

#include <cstdint>

class Camera;
class CanvasGroup;
class RawImage;
class RenderTexture;
class TipsDialog;
class UITimeLoading;

// Covers the view while places change. It waits for nothing itself: whoever opens it loads what is
// needed, and closes it.
//
//	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
//	co_await loading.Open();
//	co_await Scene::Load(…);
//	co_await loading.Close();
class ILoadingScreen {
public:
	enum class LoadingType : int32_t { Def, Mine, MoveHome, Title };

	virtual Task<> Open() = 0;
	virtual void SetLoadingType(LoadingType type) = 0; // applies when it opens next
	virtual Task<> Close() = 0;
	virtual bool IsOpen() const = 0;
	virtual void ShowLoading(bool show) = 0;
	// Locked, it comes and goes without a fade from black.
	virtual void SetLoadingFadeLock(bool flag) = 0;
	virtual void OnDisplayInfo() const = 0;
	virtual void SetTipsId(TIPSDIALOGPARAM::Defs id) = 0; // the tip of the next opening

protected:
	~ILoadingScreen() = default;
};

class LoadingScreen : public Component, public ILoadingScreen {
public:
	void Initialize();

	Task<> Open() override;
	void SetLoadingType(LoadingType type) override { _type = type; }
	Task<> Close() override;
	bool IsOpen() const override { return _isOpen; }
	void ShowLoading(bool show) override;
	void SetLoadingFadeLock(bool flag) override { _isLockedLoadingFade = flag; }
	void OnDisplayInfo() const override;
	void SetTipsId(TIPSDIALOGPARAM::Defs id) override { _tipsId = id; }

	Task<> ChangeScreenAlpha(float startVal, float endVal, float duration);
	void CreateRenderTexture();
	void DestroyRenderTexture();

	void OnDestroy() override { DestroyRenderTexture(); }
	static void Publish(Publisher& fields);

private:
	static constexpr float DURATION = 0.4f; // seconds of its own fades

	void ChooseTip();

	Ref<CanvasGroup> _canvasGroup;
	Ref<CanvasGroup> _mineLoadCanvasGroup;
	Ref<UITimeLoading> _uiTimeLoading;
	Ref<Camera> _loading2DAnimation; // the animation of a growing sprout
	Ref<RawImage> _loading2DRawImage;
	Owned<RenderTexture> _loadingRT;
	Ref<Camera> _moving2DAnimation; // the house on its way, where there is one
	Ref<RawImage> _moving2DRawImage;
	Owned<RenderTexture> _movingRT;
	Ref<TipsDialog> _tipsDialog;
	TIPSDIALOGPARAM::Defs _tipsId = TIPSDIALOGPARAM::None;
	LoadingType _type = LoadingType::Def;
	bool _isLockedLoadingFade = false;
	bool _isOpen = false;
	bool _isOpening = false;
};

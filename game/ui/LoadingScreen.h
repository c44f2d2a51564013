#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

class CanvasGroup;

// Covers the view while places change. Whoever opens it loads what is needed and closes it.
class ILoadingScreen {
public:
	virtual Task<> Open() = 0;
	virtual Task<> Close() = 0;
	virtual bool IsOpen() const = 0;
	// Locked, it comes and goes without a fade from black.
	virtual void SetLoadingFadeLock(bool flag) = 0;

protected:
	~ILoadingScreen() = default;
};

class LoadingScreen : public Component, public ILoadingScreen {
public:
	void Initialize();

	Task<> Open() override;
	Task<> Close() override;
	bool IsOpen() const override { return _isOpen; }
	void SetLoadingFadeLock(bool flag) override { _isLockedLoadingFade = flag; }

	static void Publish(Publisher& fields);

private:
	static constexpr float DURATION = 0.4f;

	Task<> ChangeScreenAlpha(float startVal, float endVal, float duration);

	Ref<CanvasGroup> _canvasGroup;
	bool _isLockedLoadingFade = false;
	bool _isOpen = false;
};

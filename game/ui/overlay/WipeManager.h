#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

class BTweenGroup;
class CanvasGroup;

// A picture that sweeps over the whole screen, stays, and sweeps away.
class IWipeManager {
public:
	virtual Task<> PlayWipeIn() = 0; // covers the screen
	virtual Task<> PlayWipeOut() = 0;
	virtual void SyncWipe(bool isIn) = 0; // sets the state without an animation
	virtual bool IsPlaying() const = 0;
	virtual bool EnableWipe() const = 0; // the screen is covered, also in part

protected:
	~IWipeManager() = default;
};

class WipeManager : public Component, public IWipeManager {
public:
	void Initialize();

	Task<> PlayWipeIn() override;
	Task<> PlayWipeOut() override;
	void SyncWipe(bool isIn) override;
	bool IsPlaying() const override;
	bool EnableWipe() const override;

	static void Publish(Publisher& fields);

private:
	Ref<CanvasGroup> _canvasGroup;
	Ref<BTweenGroup> _BTweenGroup;
};

#pragma once

#include "game/masterdata/Id.h"
#include "game/ui/widget/UIPanel.h"

class BTweenGroup;
class MeshTextEx;

// Names the place that the player has walked into: grandly at the first visit, and in passing afterwards.
class UIAreaName : public UIPanel {
public:
	void SetMessageId(Id<MsgId> messageId);
	void OpenFirstVer(bool playSound); // playSound has no effect
	void OpenAgainVer();
	bool IsHide() const { return _isHide; }

	void Show() override;
	void Hide() override;
	void OnUpdate() override;
	static void Publish(Publisher& banner);

private:
	void Open(bool isAgain, bool mustWait);
	BTweenGroup& Tweens() const { return _playAgainVer ? *_againBTweenGroup : *_BTweenGroup; }

	Ref<MeshTextEx> _text;
	Ref<MeshTextEx> _text_again;
	Ref<BTweenGroup> _BTweenGroup; // Each lies on the object of its variant.
	Ref<BTweenGroup> _againBTweenGroup;
	float _firstDisplayTime = 1; // seconds until the banner starts to close
	float _againDisplayTime = 3.5f;

	float _elapsedTime = 0;
	bool _playAgainVer = false;
	bool _playOutTween = false;
	bool _playDelay = false; // The banner waits for loading or an event to end.
	bool _isHide = true;
};

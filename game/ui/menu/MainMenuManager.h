#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/widget/OperateGuideUI.h"

// The main menu, with its pages, and the strip of button prompts that it lends to all screens.
// Stand-in: only the strip is real. The menu can't be opened.
class MainMenuManager : public SingletonBehaviour<MainMenuManager> {
public:
	bool IsOpenMainMenu() const;
	bool IsEventMap = false; // no prompts there

	void ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::BaseType type,
							OperateGuideUI::CanvasOverride canvasOverride);
	void ChangeOperateGuide(OPERATEGUIDEGROUP::Defs guideId, OperateGuideUI::CanvasOverride canvasOverride,
							OperateGuideUI::BaseType type);
	void CloseOperateGuide();
	void SetOperateGuideHoldValue(float val, int idx);
	void SetLockOperateGuide(bool isLock); // locked, it stays open

	void OnCreate() override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& fields);

private:
	Ref<OperateGuideUI> _guideUI;
};

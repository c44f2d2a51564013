#pragma once

#include "engine/base/Math.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/TipsPictures.h"
#include "game/ui/dialog/UIWindow.h"

#include <vector>

class InputAction;
class InputOnceFlickTarget;
class MeshTextEx;
class OperateGuideIcon;
class UIButtonBase;

// Explains something, page by page, with pictures. The loading screen has one of its own, which turns its
// pages by itself and never closes.
class TipsDialog : public Component {
public:
	enum class DialogState { In, Wait, Out, Finish };
	enum class InputVec { Right, Left };       // input indices of the arrows
	static constexpr float NEXT_TIPS_TIME = 6; // seconds per page on the loading screen

	void Open(TIPSDIALOGPARAM::Defs tableIdx, DialogClosed dialogClosed);
	void Cancel();
	void PreviewRomdomTips();
	void SetActiveTouch(bool active);
	bool WaitsForPlayer() const { return _window.IsOpen(); }

	void OnCreate() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& dialog);

private:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	void OnOpened();
	void Darken();
	void OnClosed();
	void Next();
	void Prev();
	void TurnTo(int page);
	void UpdateCloseButton();
	void ShowStickGuides();

	void UserInputs();
	void UserInputsLoading();

	void OnTapArrow(int index);
	void OnTapClose(int index);
	void OnFlick(Vector2 flickVector);
	void OnChangedControlDevice(Device device, GamepadType type);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<MeshTextEx> _title;
	Ref<MeshTextEx> _context;
	Ref<RawImage> _tipsImage;
	std::vector<Ref<SceneObject>> _pageCountMark; // one for each page
	std::vector<Ref<SceneObject>> _pageCurrentMark;
	Ref<UIButtonBase> _arrowL;
	Ref<UIButtonBase> _arrowR;
	Ref<InputOnceFlickTarget> _flickTarget;
	Ref<UIButtonBase> _closeButton;
	Ref<MeshTextEx> _closeText;
	Ref<BTweenGroup> _loadTween;
	Ref<OperateGuideIcon> _guideL;
	Ref<OperateGuideIcon> _guideR;
	bool _isLoading = false; // this is the dialog of the loading screen

	TipsPictures _pictures;
	UIWindow<DialogState> _window;
	DialogClosed _dialogClosed;
	TIPSDIALOGPARAM::Defs _tableIdx = TIPSDIALOGPARAM::None;
	int _current = 0; // index of the page
	int _pageMax = 0;
	bool _enableCancel = false;
	bool _isPageMax = false; // the last page is shown
	float _timeCount = 0;    // seconds since the page was changed
	bool _useFade = false;
	Ref<InputAction> _rStick;
};

#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/HideMask.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/hud/UIVirtualPad.h"

class InputTouchTarget;
class MineActionGauge;
class SceneObject;
class SelectBar;
class UIAreaName;
class UIButtonBase;
class UICancelPanel;
class UIChapterView;
class UICropActionBalloon;
class UICropBalloon;
class UIGuideAction;
class UIHpBar;
class UIIngameCommonButton;
class UIIngameQuestInfo;
class UIIngameSkillUp;
class UIMineActionBalloon;
class UIStageObjectHpBar;
class UITime;
class UIWorldSpaceInfoContainer;
namespace ui {
class BustUp;
class TextBox;
class TextBoxChoices;
class UIRodGauge;
}

// What lies over the field while the player walks about. Everybody reaches its widgets through it:
//
//	UIIngame::Instance()->LogContainer().AddItemLog(ITEMPARAM::Money, 120, false);
//
// It is made at start-up and lives as long as the game; it is switched off outside of play.
class UIIngame : public SingletonBehaviour<UIIngame> {
public:
	// Hides the HUD for an event, a menu or a game within the game. Buff and culture have no effect.
	void HideFieldUI(bool keepShowHpBar = false, bool keepShowBuff = false, bool keepShowLog = false,
					 bool keepCulture = false, bool keepVirtualPad = false);
	void ShowFieldUI(); // What somebody hides under another flag stays hidden.
	bool IsHide() const { return _isHide; }
	void SetIsHide(bool isHide) { _isHide = isHide; }

	// The buttons for bag and menu show while nobody hides them.
	void SetActiveFieldUIBtns(bool active, UIUtil::ControlFlag flag);
	bool IsActiveFieldBtns() const { return _disableFieldUIFlag.Shows(); }
	// A grey button lies under a cover that takes its touches.
	void GrayoutFieldUIBtn(bool active);
	void GrayoutMenuBtn(bool active);
	UIButtonBase& ItemBagBtn() const { return *_itemBagBtn; }
	UIButtonBase& MenuBtn() const { return *_menuBtn; }
	InputTouchTarget& ItemBagDisable() const { return *_itemBagBtnDisable; }
	InputTouchTarget& MenuBtnDisable() const { return *_menuBtnDisable; }

	// Lifts the windows of a talk above the fade of the screen, or lets them fall back.
	void SortChangeTextBox(bool frontFade);

	// Widgets at the edges of the screen.
	UIHpBar& HpBar() const { return *_hpBar; }
	UITime& Time() const { return *_time; }
	::LogContainer& LogContainer() const { return *_logContainer; }
	::SelectBar& SelectBar() const { return *_selectBar; }
	UIVirtualPad& VirtualPad() const { return *_virtualPad; }
	UIPinchingSlider& PinchingSlider() const { return *_pinchingSlider; }
	UIIngameCommonButton& CommonButton() const { return *_commonButton; }
	UIButtonBase& SkipButton() const { return *_skipButton; }
	UICancelPanel& CancelPanel() const { return *_cancelPanel; }

	// The button that dodges falling stones, for a finger and for a gamepad.
	::MineActionGauge& MineActionGauge() const { return *_mineActionGauge; }
	::MineActionGauge& MineActionGauge_pad() const { return *_mineActionGaugePad; }

	// Widgets of conversations.
	ui::BustUp& BustUp() const { return *_bustUp; }
	ui::TextBox& TextBox() const { return *_textBox; }
	ui::TextBoxChoices& TextBoxChoices() const { return *_textBoxChoices; }

	// Banners.
	UIAreaName& AreaName() const { return *_areaName; }
	UIChapterView& ChapterUI() const { return *_chapter; }
	UIIngameSkillUp& SkillUp() const { return *_skillUp; }

	// Widgets over objects of the world.
	::UIGuideAction& UIGuideAction() const { return *_guideAction; }
	UIStageObjectHpBar& StageObjectHpBar() const { return *_stageObjectHpBar; }
	::UICropBalloon& UICropBalloon() const { return *_uiCropBalloon; }
	::UICropActionBalloon& UICropActionBalloon() const { return *_cropActionBalloon; }
	::UIMineActionBalloon& UIMineActionBalloon() const { return *_mineActionBalloon; }
	ui::UIRodGauge& RodGauge() const { return *_rodGauge; }
	UIWorldSpaceInfoContainer& WorldSpaceInfoContainer() const { return *_worldSpaceInfoContainer; }

	float ScreenScale() const { return Host().Scale().x; } // pixels per canvas unit
	Vector2 CanvasReferenceSize() const;

	void OnEventStart();
	void OnEventEnd() {}
	void OnDayFinished();
	void OnLoadFinished();

	void OnStart() override;
	void ExternalUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& hud);

private:
	void ForgetLastGame();
	void ShowTask();
	void OnChangeFlag(int32_t flag);
	void OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);

	Ref<SceneObject> _fieldUI; // parent of the widgets that HideFieldUI hides
	Ref<UIButtonBase> _itemBagBtn;
	Ref<UIButtonBase> _menuBtn;
	Ref<InputTouchTarget> _itemBagBtnDisable;
	Ref<InputTouchTarget> _menuBtnDisable;
	Ref<UIHpBar> _hpBar;
	Ref<UITime> _time;
	Ref<::LogContainer> _logContainer;
	Ref<::SelectBar> _selectBar;
	Ref<UIVirtualPad> _virtualPad;
	Ref<UIPinchingSlider> _pinchingSlider;
	Ref<UIIngameCommonButton> _commonButton;
	Ref<UIButtonBase> _skipButton;
	Ref<UICancelPanel> _cancelPanel;
	Ref<::MineActionGauge> _mineActionGauge;
	Ref<::MineActionGauge> _mineActionGaugePad;
	Ref<ui::BustUp> _bustUp;
	Ref<ui::TextBox> _textBox;
	Ref<ui::TextBoxChoices> _textBoxChoices;
	Ref<UIAreaName> _areaName;
	Ref<UIChapterView> _chapter;
	Ref<UIIngameSkillUp> _skillUp;
	Ref<UIIngameQuestInfo> _task;
	Ref<::UIGuideAction> _guideAction;
	Ref<UIStageObjectHpBar> _stageObjectHpBar;
	Ref<::UICropBalloon> _uiCropBalloon;
	Ref<::UICropActionBalloon> _cropActionBalloon;
	Ref<::UIMineActionBalloon> _mineActionBalloon;
	Ref<ui::UIRodGauge> _rodGauge;
	Ref<UIWorldSpaceInfoContainer> _worldSpaceInfoContainer;

	HideMask _disableFieldUIFlag;
	bool _isHide = false;
};

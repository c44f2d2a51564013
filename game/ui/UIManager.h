#pragma once

#include "engine/base/Owned.h"
#include "engine/canvas/Layout.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/DialogRequest.h"
#include "game/ui/overlay/CommonUIFade.h"
#include "masterdata/TipsDialogParam.h"

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>

class CommonDialog;
class InputAction;
class InputFieldDialog;
class IWorldMapManagerUIIngame;
class PopUpWindow;
class QuestNorticeBalloon;
class RenderTexture;
class Sprite;
class SpriteAtlas;
class Texture;
class TipsDialog;
class UIColorUtil;
class UIIngame;
class UIPauseUtil;
namespace ui {
class OnDayFinishCalenderControll;
}

// The root of all screens. It loads their pictures and templates, makes the screens that stay, and opens
// the windows that ask the player something:
//
//	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Mine_Exit, [this](DialogButton button) {
//		if (button == DialogButton::Yes) Leave();
//	});
class UIManager : public SingletonBehaviour<UIManager> {
public:
	static constexpr std::string_view SPRITE_EX = ".png";
	static constexpr std::string_view TEMPLATE_EX = ".prefab";

	UIManager();
	~UIManager() override;

	// Pictures and templates by their row of UIASSETPATH. None for ids below 1, and for what can't be loaded.
	// The latest ones stay loaded; those of the start-up list stay for good.
	Ref<Sprite> GetSprite(Id<UIASSETPATH> pathId);
	Task<Ref<Sprite>> GetSpriteAsync(Id<UIASSETPATH> pathId);
	Ref<SceneObject> GetTemplate(Id<UIASSETPATH> pathId);
	Task<Ref<SceneObject>> GetTemplateAsync(Id<UIASSETPATH> pathId);
	void ReleaseTemplate(Id<UIASSETPATH> pathId);
	Ref<Texture> GetTexture2D(Id<UIASSETPATH> pathId); // one at a time: the next id releases it
	void ReleaseCachedTexture2D();
	// Whoever needs an atlas of sprites asks by its tag, the name of its row.
	static void OnAtlasRequested(const std::string& tag, Delegate<void(Ref<SpriteAtlas>)> callback);
	static Task<> OnAtlasRequestedAsync(std::string tag, Delegate<void(Ref<SpriteAtlas>)> callback);

	// The icons of the player's or the child's chosen skin, hair and eyes.
	std::array<int32_t, 3> GetCustomizableCharaIconSpriteIDs(bool isPlayer) const;
	std::array<Ref<Sprite>, 3> GetCustomizableCharaIconSprites(bool isPlayer);

	// Textures as large as the screen that screens share: one that can glow, one with depth.
	Ref<RenderTexture> CreateRenderTexture();
	Ref<RenderTexture> CreateStarRenderTexture();

	// Start-up: preloads pictures and templates, and makes the permanent screens.
	void LoadUI(bool isAsync);
	void LoadUI();
	Task<> LoadUIAsync();
	void InstantiateUICanvas_DontDestroy();

	// The screens over the field.
	void StartIngame();
	void GoTitle();
	void ShowUIIngame(bool isHideCanvas);
	void HideAllCanvas();
	void OnDayFinished();
	Task<> OpenOnDayFinishCalender(); // ends when it is open
	bool OnDayFinishCalenderIsClosed() const;

	// Asks or tells the player something. It doesn't pause the game by itself.
	void OpenCommonDialog(DialogRequest request);
	// The same for a row of CommonDialogParam.
	void OpenCommonDialog(int32_t tableId, DialogClosed dialogClosed, int32_t questId = 0,
						  CommonUIFade::OrderType orderType = CommonUIFade::OrderType::Default,
						  bool showCheckBox = false, DialogTapCheckBox checkBoxCallback = nullptr);
	void SetTextAlignmentCommonDialog(Alignment alignment); // of the one that shows, or of the next
	void HideCommonDialog();
	bool IsShowingCommonDialog() const;

	void OpenTipsDialog(TIPSDIALOGPARAM::Defs tableIdx, DialogClosed dialogClosed = nullptr);
	void HideTipsDialog();
	bool IsShowingTipsDialog() const;
	bool IsTipsDialogWaiting() const; // for the player, who is reading

	void OpenInputFieldDialog(const std::string& defaultText, InputFieldDialogClosed dialogClosed, bool enableCancel,
							  bool enableFade, int32_t titleId);
	void HideInputFieldDialog();

	void OpenPopUpWindow(int32_t msgId, float time, int32_t sortOrder, Delegate<void()> onClose = nullptr);
	void ClosePopUpWindow();
	void SetActivePopUpWindow(bool isActive);
	bool IsClosedPopUpWindow() const;

	// Darkens the screen behind a window.
	void CommonUIFade_In(CommonUIFade::OrderType orderType);
	void CommonUIFade_Out();
	bool CommonUIFade_IsFinishFade() const;

	// Locked, the device's back key doesn't ask whether to leave the game.
	void LockBackKeyControll(bool isLock) { _isLockBackKeyControll = isLock; }
	bool IsLockBackKeyController() const { return _isLockBackKeyControll; }

	// Actions of the UI's set.
	enum class UIAction : int32_t { Navigate, Submit, Cancel, XButton, YButton, LShoulder, RShoulder, Max };
	Ref<InputAction> GetActionNavigate() { return GetAction(UIAction::Navigate); }
	Ref<InputAction> GetActionSubmit() { return GetAction(UIAction::Submit); }
	Ref<InputAction> GetActionCancel() { return GetAction(UIAction::Cancel); }
	Ref<InputAction> GetActionXButton() { return GetAction(UIAction::XButton); }
	Ref<InputAction> GetActionYButton() { return GetAction(UIAction::YButton); }
	Ref<InputAction> GetActionLShoulder() { return GetAction(UIAction::LShoulder); }
	Ref<InputAction> GetActionRShoulder() { return GetAction(UIAction::RShoulder); }

	Ref<::UIPauseUtil> UIPauseUtil() const { return _pauseUtil; }
	void SetUIPauseUtil(Ref<::UIPauseUtil> pauseUtil) { _pauseUtil = pauseUtil; }
	Ref<::UIColorUtil> UIColorUtil() const { return _colorUtil; }
	void SetUIColorUtil(Ref<::UIColorUtil> colorUtil) { _colorUtil = colorUtil; }
	// 24 for the story's lines, then 3 for those of each kind of errand
	std::array<Ref<QuestNorticeBalloon>, 24 + 4 * 3> QuestNorticeBalloons;

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	struct Caches;

	Ref<SceneObject> OpenDeviceReconnectDialog(SceneObject& parent);
	Ref<InputAction> GetAction(UIAction action);
	void SetAction();
	Ref<SceneObject> Make(Id<UIASSETPATH> pathId,
						  Ref<SceneObject> parent = nullptr); // creates a copy, by default below the root
	template <class T>
	T& Made(Ref<T>& window, Id<UIASSETPATH> pathId); // returns the window, which is created if there is none
	template <class T>
	static void Hide(Ref<T>& window);

	std::unordered_map<UIAction, Ref<InputAction>> _actionSet;
	std::unique_ptr<Caches> _caches; // of pictures and templates
	int32_t _cachedTexturePathIndex = 0;
	Ref<Texture> _cachedTexture2d;

	Ref<UIIngame> _ingameUI;
	Ref<IWorldMapManagerUIIngame> _worldMapActivater;
	Ref<CommonUIFade> _commonUIFade;
	Ref<CommonDialog> _commonDialog; // none while it is closed, like the following
	Ref<TipsDialog> _tipsDialog;
	Ref<InputFieldDialog> _inputFieldDialog;
	Ref<PopUpWindow> _popupWindow;
	Ref<ui::OnDayFinishCalenderControll> _ondayFinishCallender;
	Ref<::UIPauseUtil> _pauseUtil;
	Ref<::UIColorUtil> _colorUtil;
	Owned<RenderTexture> _commonRenderTexture_R16G16B16A16_SFloat;
	Owned<RenderTexture> _starRenderTexture;
	bool _isLockBackKeyControll = false;
};

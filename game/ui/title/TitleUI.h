#pragma once

#include "engine/world/Component.h"
#include "engine/world/Scene.h"
#include "game/ui/BackKeyController.h"
#include "game/ui/title/SaveDataCompare.h"
#include "game/ui/title/TitleUI_InputGamepad.h"

#include <vector>

class BTweenGroup;
class CanvasGroup;
class CharaMakeManager;
class GameInfo;
class MeshTextEx;
class RawImage;
class TitleBGController;
class TitleButton;
class TitleUISupportDialog;
enum class DialogButton : int;

// The title. It signs the player in, reads which saved games there are, and shows its buttons over the village.
// New Game leads through character creation into the game; Continue, Settings and Language open the option menu.
// Each visit has a new one.
class TitleUI : public Component, public ITitleUI_InputGamepadListener {
public:
	enum class State {
		DelayTitleTween,
		Start,
		Authenticate,
		BgInitialize,
		Title,
		ButtonTween,
		FadeOut,
		FadeIn,
		SettingMenu,
		SupportDialog,
		Customize,
		Finishing,
		Finished
	};
	enum class TitleBtn { NewGame, Continue, Settings, Support, Language, TestMode };

	static inline Ref<TitleUI> Instance;
	// Whether the game was begun by the hidden button for testers. The next visit of the title ends that.
	static bool TestMode() { return bool(_testMode); }
	static Ref<::TitleBGController> TitleBGController() { return _bgController; }
	static void SetRegisterTitleBGController(Ref<::TitleBGController> bgController) { _bgController = bgController; }
	// Subscribe this to the scenes' notice when the game takes over: it unloads the title, and unsubscribes.
	static void SceneLoaded(Ref<Scene> scene, Scene::Mode mode);

	State CurrentState() const { return _state; }

	// For buttons of the scene; it has none, since F11 changes the window while the game goes on.
	void ChangeFullScreen(); // ends the game
	void ApplicationQuit();

	void OnChangeButton(int idx) override { ChangeButton(TitleBtn(idx)); }
	void OnDecideButton(int idx) override { OnClicked(idx); }

	void OnStart() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& title);

private:
	void SetUpParts();
	Task<> Open();
	Task<> SignIn();
	void OnAuthenticated(bool isSuccess);
	void CallbackAuthenticateDialog(DialogButton button);
	void SaveDataCompare(bool isSkip);
	void ShowTitle();
	void SetBGRenderTexture();

	void EnterTitle();
	void ChangeButton(TitleBtn nextButton);
	void OnClicked(int id);
	void ShowCursor();
	TitleButton& Button(TitleBtn button) const { return *_buttons.at(std::size_t(button)); }
	Task<> SubmitButton();
	Task<> ShowSupport();
	Task<> ShowOptionMenu();
	Task<bool> Customize();
	Task<> Fade(bool backTitle);
	static void ForgetLastGame();
	Task<> StartNewGame();

	static inline Ref<::TitleBGController> _bgController;
	static inline Ref<GameInfo> _testMode; // The state of a test game; none in any other.

	Ref<CanvasGroup> _titleCanvasGroup; // A curtain over the title, drawn during character creation.
	Ref<RawImage> _titleBG;
	Ref<BTweenGroup> _titleBTween;
	Ref<CanvasGroup> _visibleImage;         // The logo, the buttons and the small print.
	std::vector<Ref<TitleButton>> _buttons; // By TitleBtn.
	Ref<MeshTextEx> _verText;
	Ref<CharaMakeManager> _charaMakeManager;
	Ref<TitleUISupportDialog> _supportDialog;
	Ref<::SaveDataCompare> _compareUi;

	State _state = State::DelayTitleTween;
	TitleBtn _curBtn = TitleBtn::NewGame;
	TitleUI_InputGamepad _inputGamepad;
	BackKeyController _backKeyCtrl;
	bool _checkedAuthenticate = false; // The system file has been read, or is being read.
};

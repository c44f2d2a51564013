/*
 * Leads the player from the start of the title to a game. Open waits for running loads, signs in,
 * has the background dressed and shows the buttons. From then on a click runs SubmitButton, which
 * opens the support dialog, the option menu or character creation, and afterwards goes back to
 * EnterTitle or starts a new game. _state says which step is running; input and clicks count only
 * in State::Title, so SubmitButton leaves that state before it waits. The canvas order changes
 * along the way to let other screens lie on top.
 */
#include "game/ui/title/TitleUI.h"

#include "engine/base/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/input/InputSystem.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/util/LoadManager.h"
#include "game/debug/DebugRoot.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/lighting/EnvironmentPauseLighting.h"
#include "game/environment/weather/WeatherController.h"
#include "game/field/PartMapManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/title/TitleBGController.h"
#include "game/ui/title/TitleButton.h"
#include "game/ui/title/TitleUISupportDialog.h"
#include "game/ui/title/creation/CharaMakeManager.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/Scene.h"
#include "masterdata/SoundFile.h"
#include "masterdata/WeatherParam.h"

#include <utility>

namespace {

// The title lies below the picture behind the option menu, and below character creation.
constexpr int ORDER = 500;
constexpr int ORDER_BEHIND_OPTIONS = 450;
constexpr int ORDER_BEHIND_CREATION = 0;
constexpr float FADE_TIME = 0.2f;
constexpr float LAST_FADE_TIME = 0.5f;

// True while saving as well.
bool IsReadingSaves() { return SaveDataManager::Instance()->IsSavingOrLoading(); }
void ClearTheSky() { EnvironmentManager::Instance()->Weather().ChangeWeather(WEATHERPARAM::Sunny_01, 0); }
Task<> BlackFade(float seconds, FadeType type) {
	return AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(seconds, type);
}
}

COMPONENT(TitleUI)
void TitleUI::Publish(Publisher& title) {
	title.Required("curtain", &TitleUI::_titleCanvasGroup);
	title.Required("background", &TitleUI::_titleBG);
	title.Required("tweens", &TitleUI::_titleBTween);
	title.Required("front", &TitleUI::_visibleImage);
	title.Required("buttons", &TitleUI::_buttons);
	title.Required("version", &TitleUI::_verText);
	title.Required("creation", &TitleUI::_charaMakeManager);
	title.Required("support", &TitleUI::_supportDialog);
	title.Required("compare", &TitleUI::_compareUi);
	title.Operation("ChangeFullScreen", &TitleUI::ChangeFullScreen);
	title.Operation("ApplicationQuit", &TitleUI::ApplicationQuit);
}

void TitleUI::OnStart() {
	// A second title destroys itself; its OnDestroy then sees another Instance and leaves the
	// first one's state alone.
	if (Instance) return Host().Destroy();
	Instance = this;
	if (!AlwaysOnDisplayUIContainer::ExistsInstance()) return; // the scene is shown without a game
	SetUpParts();
	StartRoutine(Open());
}

void TitleUI::SetUpParts() {
	InputSystem::SetAsksBeforeClosing(false); // there is nothing to lose
	_testMode = nullptr;
	_charaMakeManager->Initialize(CharaMakeManager::Type::Title);
	_compareUi->Initialize();
	_supportDialog->Init();
	for (std::size_t i = 0; i < _buttons.size(); i++) {
		_buttons[i]->Init({this, &TitleUI::OnClicked});
		// OnClicked reads the id as a TitleBtn, so _buttons has to be in the order of that enum.
		_buttons[i]->SetInputIndex(int(i));
	}
	account::AccountManager::Instance()->AuthenticatedCallback.Subscribe({this, &TitleUI::OnAuthenticated});
	Button(TitleBtn::TestMode).SetSceneObjActive(DebugRoot::Instance()->IsDeveloper());
	_verText->SetText("Version:1.34 Build:186");
	_inputGamepad.Initialize(*this, {&Button(TitleBtn::NewGame), &Button(TitleBtn::Continue)},
							 {&Button(TitleBtn::Language), &Button(TitleBtn::Support)});
}

void TitleUI::OnDestroy() {
	if (Instance != this || !UIManager::ExistsInstance()) return;
	// Loading a game from the option menu removes the title while ShowOptionMenu is still waiting,
	// so the UnPause there is never reached and the pause has to end here.
	if (_state == State::SettingMenu) UIManager::Instance()->UIPauseUtil()->UnPauseCommon();
	CharaMakeManager::SetStudioLight(false);
	if (account::AccountManager::ExistsInstance())
		account::AccountManager::Instance()->AuthenticatedCallback.Unsubscribe({this, &TitleUI::OnAuthenticated});
}

void TitleUI::SceneLoaded(Ref<Scene>, Scene::Mode) {
	// Unsubscribes first, or the next scene to load would call this again.
	Scene::LoadedNotice().Unsubscribe(&TitleUI::SceneLoaded);
	scene::SceneChanger::Instance()->UnLoadSceneAsync(SCENE::Title).Forget();
}

// The way to the buttons

Task<> TitleUI::Open() {
	// The background registers itself from its own OnStart, which may run after this one, so it is
	// waited for like the rest.
	co_await Until([&] {
		return !IsReadingSaves() && !PartMapManager::Instance()->IsRunning() &&
			   LoadManager::Instance()->IsSceneLoaded() && _bgController && !_charaMakeManager->IsCreatingModel();
	});
	co_await NextFrame();
	Scene::SetActive(*_bgController->Host().GetScene());
	ClearTheSky();

	// Has to be set before SignIn, as OnAuthenticated drops an answer that comes in another state.
	_state = State::Authenticate;
	co_await SignIn();

	_state = State::BgInitialize;
	// Comes after SignIn, because the season is read from the system data that is loaded there.
	co_await _bgController->Initialize();

	_state = State::Start;
	ShowTitle();
	co_await Until([&] { return !_titleBTween->IsPlaying(CommonTweenID::IN); });
	EnterTitle();
}

Task<> TitleUI::SignIn() {
	Log::Debug("[TitleUI] Authenticate");
	account::AccountManager::Instance()->Authenticate();
	// The flag alone is not enough: after a failed sign-in it is set as soon as LoadSystemFile has
	// been called, so the loading has to end as well.
	co_await Until([&] { return _checkedAuthenticate && !IsReadingSaves(); });
}

// Either outcome leads to _checkedAuthenticate being set, which SignIn waits for. After a success
// the load compares the two sides and reports to SaveDataCompare; after a failure the comparison
// is marked as done, and the system file is read once the player has answered the dialog.
void TitleUI::OnAuthenticated(bool isSuccess) {
	if (_state != State::Authenticate) return; // a late answer, or one to the developers' menu
	const auto saves = SaveDataManager::Instance();
	if (isSuccess) return saves->LoadSystemFileWithCompare(_compareUi, {this, &TitleUI::SaveDataCompare});
	saves->SetAlreadySaveDataCompare();
	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Authenticate_Android,
											{this, &TitleUI::CallbackAuthenticateDialog});
}

void TitleUI::CallbackAuthenticateDialog(DialogButton) {
	SaveDataManager::Instance()->LoadSystemFile();
	_checkedAuthenticate = true;
}

// With isSkip there is nothing to ask and the opening goes on. Otherwise it waits for the player's
// OK on the compare screen.
void TitleUI::SaveDataCompare(bool isSkip) {
	_checkedAuthenticate = isSkip;
	if (!isSkip) _compareUi->Open([this] { _checkedAuthenticate = true; });
}

void TitleUI::ShowTitle() {
	// The system data has been read by now, so the title appears in the language saved there.
	Msg::MessageManager::Instance()->ChangeLanguage(SystemDataInfo::Instance()->GetLanguage());
	CharaMakeManager::SetStudioLight(false);
	_bgController->SetView(true);
	_titleBTween->Play(CommonTweenID::IN);
	if (SystemDataInfo::Instance()->IsExistSaveData())
		Button(TitleBtn::Continue).Enable();
	else
		Button(TitleBtn::Continue).Disable();

	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	loading.SetLoadingType(ILoadingScreen::LoadingType::Title);
	loading.Close().Forget();
	loading.SetTipsId(TipsInfo::GetRandomGoTitleTips(-1));
	SoundManager::Instance()->PlayBGM(SOUNDFILE::BGM_010);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
}

// The background makes its texture anew when the window changes its size.
void TitleUI::SetBGRenderTexture() {
	if (_bgController && _titleBG->GetTexture() != _bgController->Texture())
		_titleBG->SetTexture(_bgController->Texture());
}

// The buttons

void TitleUI::EnterTitle() {
	// Takes the canvas back from ORDER_BEHIND_OPTIONS or ORDER_BEHIND_CREATION, where a visit to
	// those screens has left it.
	Host().Get<Canvas>()->SetSortingOrder(ORDER);
	_visibleImage->SetTouchable(true);
	// With a saved game Continue is preselected, whichever button was pressed last.
	ChangeButton(SystemDataInfo::Instance()->IsExistSaveData() ? TitleBtn::Continue : TitleBtn::NewGame);
	_inputGamepad.CheckGameModeCursor();
	_state = State::Title;
}

void TitleUI::OnUpdate() {
	// Done before the state is checked, since the texture can change during a menu or an animation
	// too.
	SetBGRenderTexture();
	if (_state != State::Title) return;
	ShowCursor();
	if (!UIManager::Instance()->IsShowingCommonDialog()) _inputGamepad.UserInputs();
	_backKeyCtrl.OnUpdate();
}

void TitleUI::ShowCursor() {
	// Outside State::Title this switches the cursor off on each button. SubmitButton calls it for
	// that, because OnUpdate no longer gets here once the state has changed.
	for (const auto& button : _buttons) button->SetActiveCursor(_state == State::Title && UIUtil::IsOnGamepad());
}

void TitleUI::ChangeButton(TitleBtn nextButton) {
	// Works for the same button too: it is unselected and then selected afresh.
	Button(std::exchange(_curBtn, nextButton)).Unselect();
	Button(_curBtn).Select();
}

void TitleUI::OnClicked(int id) {
	if (_state != State::Title) return;
	ChangeButton(TitleBtn(id));
	StartRoutine(SubmitButton());
}

// Carries out the current button, from its animation to the return to the title. Leaving
// State::Title first makes OnClicked drop further clicks until EnterTitle. After a finished
// character creation it does not return but ends with StartNewGame.
Task<> TitleUI::SubmitButton() {
	_state = State::ButtonTween;
	_visibleImage->SetTouchable(false);
	ShowCursor();
	Button(_curBtn).Decide();
	UIUtil::PlaySeUISubmit();
	co_await Until([&] { return !Button(_curBtn).IsPlaying(); });

	if (_curBtn == TitleBtn::Support) {
		co_await ShowSupport();
	} else if (_curBtn != TitleBtn::NewGame && _curBtn != TitleBtn::TestMode) {
		// Continue, Settings and Language come here, and ShowOptionMenu tells them apart.
		co_await ShowOptionMenu();
	} else if (co_await Customize()) {
		co_return co_await StartNewGame();
	}
	co_await NextFrame(); // The press that ended all that is not for the title.
	EnterTitle();
}

Task<> TitleUI::ShowSupport() {
	_state = State::SupportDialog;
	_supportDialog->Open();
	co_await Until([&] { return _supportDialog->IsClosed(); });
}

// After a load this waits until the game's scene takes the title's place.
Task<> TitleUI::ShowOptionMenu() {
	_state = State::SettingMenu;
	const auto options = OptionMenuManager::Instance();
	if (_curBtn == TitleBtn::Continue) options->OpenTitleLoadMenu();
	if (_curBtn == TitleBtn::Settings) options->OpenTitleOptionMenu();
	if (_curBtn == TitleBtn::Language) options->OpenTitleLanguageMenu();

	const auto pause = UIManager::Instance()->UIPauseUtil();
	Host().Get<Canvas>()->SetSortingOrder(ORDER_BEHIND_OPTIONS);
	pause->PauseCommon(UIPauseUtil::PauseType::OptionTitle, true, false);
	_visibleImage->SetAlpha(0);
	co_await Until([&] { return !options->IsOpenOptionMenu() && !options->IsLoad(); });
	_visibleImage->SetAlpha(1);
	pause->UnPause();
}

void TitleUI::ApplicationQuit() { BackKeyController::ApplicationQuit(); }

void TitleUI::ChangeFullScreen() {
	Picture::SetFullScreen(!Picture::IsFullScreen());
	ApplicationQuit();
}

// A new game

// False when the player has gone back to the title.
Task<bool> TitleUI::Customize() {
	_testMode = _curBtn == TitleBtn::TestMode ? GameInfo::Instance() : nullptr;
	co_await Fade(false);
	_state = State::Customize;
	ClearTheSky();
	co_await Until([&] { return _charaMakeManager->IsFinished(); });
	if (!_charaMakeManager->IsCanceled()) co_return true;
	_testMode = nullptr;
	co_await Fade(true);
	co_return false;
}

// Changes between the title and character creation behind a black screen.
Task<> TitleUI::Fade(bool backTitle) {
	_state = State::FadeOut;
	Host().Get<Canvas>()->SetSortingOrder(ORDER_BEHIND_CREATION);
	co_await BlackFade(FADE_TIME, FadeType::Out);
	if (backTitle) {
		InputSystemManager::Instance()->GoTitle();
		_charaMakeManager->Close();
	} else {
		// Comes before Open, so that character creation starts from an initialized GameInfo.
		ForgetLastGame();
		_charaMakeManager->Open();
	}
	_bgController->SetView(backTitle);

	_state = State::FadeIn;
	// The two take opposite values: towards creation the curtain gets 1 and the front image 0, on
	// the way back 0 and 1.
	_titleCanvasGroup->SetAlpha(backTitle ? 0 : 1);
	_visibleImage->SetAlpha(backTitle ? 1 : 0);
	co_await BlackFade(FADE_TIME, FadeType::In);
}

// The volumes, the steering and the camera's speeds stay as they were set on the title. All questions are asked anew,
// also that for the device.
void TitleUI::ForgetLastGame() {
	GameInfo& game = *GameInfo::Instance();
	// A copy, taken before Initialize starts the game's data over. It is written back below with
	// just the input type at its default.
	OptionInfo::OptionData options = game.OptionInfo().Data();
	options._inputType = OptionInfo::GetDefaultOptionData()._inputType;
	game.Initialize();
	game.OptionInfo().SetData(options);
}

// Ends the title. No fade back in follows here, so the change of scenes begins behind a black
// screen; SceneLoaded then unloads the title's scene.
Task<> TitleUI::StartNewGame() {
	_state = State::Finishing;
	co_await BlackFade(LAST_FADE_TIME, FadeType::Out);
	_state = State::Finished;
	_charaMakeManager->Close();
	scene::SceneChanger::Instance()->StartNewGame(TestMode(), &TitleUI::SceneLoaded);
}

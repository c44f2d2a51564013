/*
 * Plays the ending roll as a chain of states that OnUpdate moves forward: wait for the map and the
 * scene, fade in, run the sequence, fade out, go home. OnCreate first picks the variant, which
 * supplies the texts and the photographs. The sequence's clock drives the scrolling, while its
 * signals start routines that fade single graphics beside the states. From GoHome on, static
 * callbacks finish the work, since the roll's scene is unloaded on the way.
 */
#include "game/ui/title/EndrollController.h"

#include "engine/animation/Track.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/LoadManager.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/tween/BTweens.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/EndrollParamKeys.h"
#include "masterdata/EventList.h"
#include "masterdata/MyHomeLevel.h"

namespace {

using ActionSet = InputSystemManager::ActionSetId;

constexpr float FADE_TIME = 0.5f;

IFadeManager& Fade() { return AlwaysOnDisplayUIContainer::FadeManager(); }
ILoadingScreen& Loading() { return AlwaysOnDisplayUIContainer::LoadingScreen(); }

// What stands below a graphic, as a frame round a photograph, comes and goes with it through a group beside it.
void SetAlpha(Graphic& graphic, float alpha) {
	// The whole color is replaced, so a tint set elsewhere doesn't outlast a fade.
	graphic.SetColor(Color::White.WithAlpha(alpha));
	if (const auto group = graphic.Host().Get<CanvasGroup>()) group->SetAlpha(alpha);
}

Task<> FadeGraphic(Ref<Graphic> graphic, FadeType type, float seconds) {
	for (float time = 0;; time += Time::UnscaledDelta()) {
		// The last pass has a share of exactly 1, whatever the frame rate: over 0.5 seconds with
		// frames of 0.2, the shares are 0, 0.4, 0.8 and 1. A length of 0 goes straight to 1
		// without a division.
		const float share = time < seconds ? time / seconds : 1;
		SetAlpha(*graphic, type == FadeType::In ? share : 1 - share);
		if (time >= seconds) co_return;
		co_await NextFrame();
		// The graphic can disappear with its scene between two frames, so it is tested before the
		// next use.
		if (!graphic) co_return;
	}
}

FASTTRAVEL::Defs RoomOfTheHouse() {
	const int32_t level = gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyHomeLevel);
	// Levels above 3 share the third room, and those below 2 get the first, so there is a target
	// for each level.
	if (level >= 3) return FASTTRAVEL::Ft_endroll_room_03;
	return level == 2 ? FASTTRAVEL::Ft_endroll_room_02 : FASTTRAVEL::Ft_endroll_room_01;
}

}

COMPONENT(EndrollController)
void EndrollController::Publish(Publisher& roll) {
	using Roll = EndrollController;
	roll.Required("photo", &Roll::_photo);
	roll.Required("texts", &Roll::_text);
	roll.Required("scroll", &Roll::_position);
	roll.Required("scrollRoot", &Roll::_scrollRoot);
	roll.Required("titleText", &Roll::_titleText);
	roll.Required("engineLogo", &Roll::_engineLogo);
	roll.Required("gameLogo", &Roll::_gameLogo);
	roll.Required("thanksText", &Roll::_thanksText);
	roll.Required("sequence", &Roll::_director);
	roll.Required("skipButton", &Roll::_skipButton);
	roll.Optional("titleTextIn", &Roll::_titleTextIn);
	roll.Optional("titleTextWait", &Roll::_titleTextWait);
	roll.Optional("titleTextOut", &Roll::_titleTextOut);
	roll.Optional("engineLogoIn", &Roll::_engineLogoIn);
	roll.Optional("engineLogoWait", &Roll::_engineLogoWait);
	roll.Optional("engineLogoOut", &Roll::_engineLogoOut);
	roll.Optional("gameLogoIn", &Roll::_gameLogoIn);
	roll.Optional("gameLogoWait", &Roll::_gameLogoWait);
	roll.Optional("gameLogoOut", &Roll::_gameLogoOut);
	roll.Optional("thanksTextIn", &Roll::_thanksTextIn);
	roll.Optional("thanksTextWait", &Roll::_thanksTextWait);
	roll.Optional("thanksTextOut", &Roll::_thanksTextOut);
	roll.Optional("photoIn", &Roll::_photoIn);
	roll.Optional("photoOut", &Roll::_photoOut);
	roll.Optional("delayFrames", &Roll::_delayFrame);
	roll.Optional("variant", &Roll::_useParam);
	roll.Operation("OnTitleTextSignal", &Roll::OnTitleTextSignal);
	roll.Operation("OnEngineLogoSignal", &Roll::OnEngineLogoSignal);
	roll.Operation("OnGameLogoSignal", &Roll::OnGameLogoSignal);
	roll.Operation("OnThanksTextSignal", &Roll::OnThanksTextSignal);
	roll.Operation("OnPhotoSignal", &Roll::OnPhotoSignal);
}

// Setting up

void EndrollController::OnCreate() {
	if (!AlwaysOnDisplayUIContainer::ExistsInstance()) return; // the scene is shown without a game
	InputSystemManager& input = *InputSystemManager::Instance();
	_submitAction = input.GetActionMap(ActionSet::UI)->Find(UIUtil::Actions_Submit);

	// Comes first, because the texts below and the photographs later are read from the chosen row.
	ChooseVariant();
	const ENDROLLPARAM& variant = TableAccessor::EndrollParam()->Item(_useParam);
	for (int i = 0; const Ref<MeshTextEx>& label : _text) {
		// Appends to what the label already holds. Labels and entries are matched by position, so
		// the row needs an entry for each label.
		label->SetText(label->GetText() + UIUtil::Message(variant.endroll_text[i++]));
	}
	for (const Ref<Graphic>& graphic : {_titleText, _engineLogo, _gameLogo, _thanksText, Ref<Graphic>(_photo)}) {
		SetAlpha(*graphic, 0);
	}
	SetUpScroll();

	UIManager::Instance()->HideAllCanvas();
	SoundManager::Instance()->StopBGM();
	input.SwitchCurrentActionMap(ActionSet::UI);
	ChangeState(State::Delay);
}

void EndrollController::ChooseVariant() {
	const auto& variants = *TableAccessor::EndrollParam();
	for (int32_t row = ENDROLLPARAM::Endroll; row <= ENDROLLPARAM::Marriage_Ygo; row++) {
		// The first row whose flag is set wins, so the order of the rows is their priority. If
		// none is set, _useParam keeps the value it had.
		if (!GameInfo::Instance()->GetEventFlag(variants.Item(row).flag)) continue;
		_useParam = ENDROLLPARAM::Defs(row);
		// For these two rows the flag only tells that it is one of them. Which one depends on the
		// player's childhood friend, so the flag of one row can lead to the other.
		if (row == ENDROLLPARAM::Marriage_Chf_Men || row == ENDROLLPARAM::Marriage_Chf_Wmn) {
			const auto childhoodFriend = GameInfo::Instance()->PlayerInfo().GetChildhoodCharacterParamID();
			_useParam = childhoodFriend == CHARACTERPARAM::ChildhoodFriend_Male ? ENDROLLPARAM::Marriage_Chf_Men
																				: ENDROLLPARAM::Marriage_Chf_Wmn;
		}
		return;
	}
}

// From the screen's lower edge to its upper one. The height of the texts is added once they are laid out.
void EndrollController::SetUpScroll() {
	// Half the screen's height, converted to canvas units: a height of 1080 at a scale of 1.5
	// gives 360, and the scroll runs from -360 to 360.
	const float edge = Canvas::ScreenSize().y * 0.5f / UIIngame::Instance()->ScreenScale();
	_position->From.y = -edge;
	_position->To.y = edge;
	_position->ResetToBeginning();
}

void EndrollController::SetUpSkipButton() {
	_skipButton->Init([this](int) {
		// Presses outside the roll are ignored, so the button can't start the closing fade a
		// second time.
		if (_state == State::Endroll) ChangeState(State::Finishing);
	});
	_skipButton->GuideIcon()->Initialize(OPERATEGUIDEBUTTONPARAM::A, InputSystemManager::GamepadType::None);
}

// States

void EndrollController::ChangeState(State state) {
	_state = state;
	switch (state) {
	case State::Delay:
		_delay = 0;
		break;
	case State::EndrollIn:
		// The texts were set in OnCreate, and the frames waited in Delay give them time to be laid
		// out before their height is read. With an edge of 360 and a height of 3000 the scroll
		// ends at 3360. The height is added to the old value, so this state may be entered only
		// once.
		_position->To.y += _scrollRoot->Size().y;
		SetUpSkipButton();
		Loading().Close().Forget();
		// Nobody awaits the fade; OnUpdate asks IsFinish and then starts the roll.
		Fade().PlayBlackFadeSimple(FADE_TIME, FadeType::In).Forget();
		break;
	case State::Endroll:
		_director->Play();
		_position->ResetToBeginning();
		break;
	case State::Finishing:
		Fade().PlayBlackFadeSimple(FADE_TIME, FadeType::Out).Forget();
		break;
	case State::Finished:
		GoHome();
		break;
	}
}

void EndrollController::OnUpdate() {
	if (!_submitAction) return;
	_backKeyCtrl.OnUpdate();
	switch (_state) {
	case State::Delay:
		if (PartMapManager::Instance()->IsRunning() || !LoadManager::Instance()->IsSceneLoaded()) break;
		// The counter moves only in frames that pass the test above. With _delayFrame at 1, the
		// first such frame compares 0 and the second compares 1, so the roll begins in the second.
		if (_delay++ >= _delayFrame) ChangeState(State::EndrollIn);
		break;
	case State::EndrollIn:
		if (Fade().IsFinish()) ChangeState(State::Endroll);
		break;
	case State::Endroll:
		// The position follows the sequence's own time rather than the frame time, so names and
		// signals can't drift apart.
		_position->OnTimeKeeperUpdate(_director->Time());
		if (_submitAction->WasPressedThisFrame() || _director->IsFinished()) ChangeState(State::Finishing);
		break;
	case State::Finishing:
		if (Fade().IsFinish()) ChangeState(State::Finished);
		break;
	case State::Finished:
		// Nothing is left to do here. GoHome ran once, on the change into this state.
		break;
	}
}

// Back into play

void EndrollController::GoHome() {
	InputSystemManager::Instance()->SwitchCurrentActionMap(ActionSet::Player);
	// Stays locked until FinishedFastTravel releases it, so the two calls must remain a pair.
	Loading().SetLoadingFadeLock(true);
	scene::SceneChanger::Instance()->GoIngame();
	// Subscribed before the request, so the notice can't be missed however soon the travel ends.
	PartMapManager::Instance()->FinishedFastTravelCallbackAfterFade.Subscribe(&EndrollController::FinishedFastTravel);
	PartMapManager::Instance()->RequestFastTravel(RoomOfTheHouse());
	Scene::LoadedNotice().Subscribe(&EndrollController::SceneLoaded);
}

void EndrollController::SceneLoaded(Ref<Scene>, Scene::Mode) {
	scene::SceneChanger::Instance()->UnLoadSceneAsync(SCENE::Endroll).Forget();
	// One notice is enough. A callback left in place would ask to unload the roll again at each
	// later scene load.
	Scene::LoadedNotice().Unsubscribe(&EndrollController::SceneLoaded);
}

void EndrollController::FinishedFastTravel() {
	// Removed at the first call, as otherwise the next fast travel would end the day too.
	PartMapManager::Instance()->FinishedFastTravelCallbackAfterFade.Unsubscribe(&EndrollController::FinishedFastTravel);
	Loading().SetLoadingFadeLock(false);
	// As an event, the day's end holds the player, who could otherwise walk out of the door in the dark.
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::OnDayFinish, &EnvironmentManager::Instance()->Host());
}

// What the signals start

Task<> EndrollController::Show(Ref<Graphic> graphic, float in, float wait, float out) {
	co_await FadeGraphic(graphic, FadeType::In, in);
	co_await Seconds(wait);
	// The wait may outlast the graphic. FadeGraphic uses it before its own first test, so it is
	// tested here.
	if (graphic) co_await FadeGraphic(graphic, FadeType::Out, out);
}

Task<> EndrollController::PhotoSignalImpl() {
	const auto& photos = TableAccessor::EndrollParam()->Item(_useParam).endroll_photo;
	// The first signal finds no photograph to take away. One signal more than there are
	// photographs fades out the last and stops there: with 3 of them, the fourth signal only
	// clears the picture.
	if (_photoIdx >= 1) co_await FadeGraphic(_photo, FadeType::Out, _photoOut);
	if (!_photo || _photoIdx >= int32_t(std::size(photos))) co_return;
	// The index moves on before the loading is awaited, so a signal that comes in the meantime
	// takes the next photograph and not the same one.
	const Ref<Sprite> photo = co_await UIManager::Instance()->GetSpriteAsync(photos[_photoIdx++]);
	if (!_photo) co_return;
	_photo->SetTexture(photo->Picture());
	co_await FadeGraphic(_photo, FadeType::In, _photoIn);
}

/*
 * Runs the boot scene as a chain of numbered states: two logos that each fade in, hold and fade
 * out, then a fade to black, a wait for loading, and the change of scene. ChangeState does the
 * work of entering a state, and OnUpdate animates it and decides when it ends. The logo states end
 * by the clock in CheckTime or by a skip, while Fading and Loading end when the fade or the
 * managers report that they are done. OnStart must start the managers first, because the touch
 * subscription and the later states use them.
 */
#include "game/core/boot/BootSceneController.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/event/EventManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

COMPONENT(BootSceneController)

void BootSceneController::Publish(Publisher& fields) {
	fields.Required("publishGroup", &BootSceneController::_publishGroup);
	fields.Required("developGroup", &BootSceneController::_developGroup);
	fields.Optional("isTieleSkip", &BootSceneController::_isTieleSkip);
}

void BootSceneController::OnStart() {
	StartManagers();
	InputSystemManager::Instance()->PlayerTouch().Ended().Subscribe({this, &BootSceneController::TouchEnded});

	if (_isTieleSkip) {
		account::AccountManager::Instance()->Authenticate();
		ChangeState(State::Fading);
	} else {
		ChangeState(State::PublishIn);
	}
}

void BootSceneController::StartManagers() {
	// The managers outlive the boot scene, so a second visit to it must not create them again. The
	// calls below this block run on every visit.
	if (!RuntimeInitializer::IsInitialized()) {
		RuntimeInitializer::InitializeSingletonUtil();
		RuntimeInitializer::InitializeInputSystem();
		// Needs the input manager that the line above has just created.
		InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
		RuntimeInitializer::InitializeApplication(true);
	}
	// InitializeApplication(true) has left out the loading of sounds, effects and screens, so it
	// is started here.
	evet::EventManager::Instance()->InitActionArea();
	SoundManager::Instance()->Initialize(true);
	EffectManager::Instance()->Initialize(true);
	CameraManager::Instance()->Initialize(true);
	UIManager::Instance()->LoadUI(true);
	if (auto map = WorldMapManager::Instance()) map->Initialize().Forget();
}

bool BootSceneController::AreManagersReady() {
	// Loading waits for sounds and effects alone. The screens, the camera and the map may still be
	// busy when the state changes to Finished.
	return SoundManager::Instance()->IsInitialized() && EffectManager::Instance()->IsInitialized();
}

void BootSceneController::OnDestroy() {
	// When the game quits, the input manager may be gone before this component, and then there is
	// nothing to unsubscribe from.
	if (!InputSystemManager::ExistsInstance()) return;
	InputSystemManager::Instance()->PlayerTouch().Ended().Unsubscribe({this, &BootSceneController::TouchEnded});
}

void BootSceneController::ChangeState(State state) {
	// _timeCount is left as it is here. CheckTime clears it before a timed change, and a skip
	// carries it over.
	_state = state;
	switch (state) {
	case State::PublishIn:
		_publishGroup->SetAlpha(0);
		_developGroup->SetAlpha(0);
		_timeNext = 2;
		break;
	case State::Publish:
		_publishGroup->SetAlpha(1);
		_timeNext = 5;
		break;
	case State::PublishOut:
		_publishGroup->SetAlpha(1);
		_timeNext = 2;
		break;
	case State::DevelopIn:
		// A skip can come while the first logo is still visible, so it is hidden here as well.
		_publishGroup->SetAlpha(0);
		_developGroup->SetAlpha(0);
		_timeNext = 5;
		break;
	case State::Develop:
		_developGroup->SetAlpha(1);
		_timeNext = 1;
		break;
	case State::DevelopOut:
		_developGroup->SetAlpha(1);
		_timeNext = 3;
		break;
	case State::Fading:
		AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(DURATION, FadeType::Out).Forget();
		break;
	case State::Loading:
		AlwaysOnDisplayUIContainer::LoadingScreen().Open().Forget();
		break;
	case State::Finished:
		if (_isTieleSkip) {
			GoToTestMode();
		} else {
			scene::SceneChanger::Instance()->GoTitle();
		}
		break;
	}
}

void BootSceneController::OnUpdate() {
	switch (_state) {
	case State::PublishIn:
		// One second into the two of PublishIn gives alpha 0.5. The last step to 1 is made by
		// ChangeState when it enters Publish.
		_publishGroup->SetAlpha(_timeCount / _timeNext);
		break;
	case State::PublishOut:
		_publishGroup->SetAlpha((_timeNext - _timeCount) / _timeNext);
		break;
	case State::DevelopIn:
		_developGroup->SetAlpha(_timeCount / _timeNext);
		break;
	case State::DevelopOut:
		_developGroup->SetAlpha((_timeNext - _timeCount) / _timeNext);
		break;
	case State::Publish:
	case State::Develop:
		break;
	case State::Fading:
		if (AlwaysOnDisplayUIContainer::FadeManager().IsFinish()) ChangeState(State::Loading);
		return;
	case State::Loading:
		if (AreManagersReady()) ChangeState(State::Finished);
		return;
	case State::Finished:
		return;
	}
	CheckTime();
	UserInputsLogoSkip();
}

void BootSceneController::CheckTime() {
	_timeCount += Time::Delta();
	if (_timeCount < _timeNext) return;
	// The time beyond the limit is dropped, so each state that is reached by the clock starts at
	// zero.
	_timeCount = 0;
	// Relies on State being numbered without gaps in the order of play: DevelopOut is 6, and 7 is
	// Fading. OnUpdate calls this for states 1 to 6 only.
	ChangeState(State(int(_state) + 1));
}

void BootSceneController::UserInputsLogoSkip() {
	if (UIUtil::IsPressedCancelAction() || UIUtil::IsPressedSubmitAction()) TryLogoSkip();
}

// The next logo goes on from the time that this one had reached.
void BootSceneController::TryLogoSkip() {
	// The comparisons rely on the order of State too. A skip 4 seconds into Publish enters
	// DevelopIn with 4 of its 5 seconds gone, so the next update shows that logo at alpha 0.8.
	// From Fading on, a skip does nothing.
	if (_state <= State::PublishOut) {
		ChangeState(State::DevelopIn);
	} else if (_state <= State::DevelopOut) {
		ChangeState(State::Fading);
	}
}

void BootSceneController::TouchEnded(InputTouch&) { TryLogoSkip(); }

void BootSceneController::GoToTestMode() {
	SaveDataManager::Instance()->LoadSystemFile();
	AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(false);
	scene::SceneChanger::Instance()->StartNewGame(true, {this, &BootSceneController::ProtoSceneLoaded});
}

void BootSceneController::ProtoSceneLoaded(Ref<Scene>, Scene::Mode) {
	// Taken off the notice first, so that scenes loaded later don't call this again.
	Scene::LoadedNotice().Unsubscribe({this, &BootSceneController::ProtoSceneLoaded});
	scene::SceneChanger::Instance()->UnLoadSceneAsync(SCENE::Boot).Forget();
}

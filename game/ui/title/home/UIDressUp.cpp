/*
 * Runs a visit to character creation as one routine. It takes the camera, the input and the pause
 * through GameHold, fades around the creation page, and rebuilds the player before it ends unless
 * the visit was cancelled. Progress is found by waiting on the states of the pause, the page and
 * the player manager, so the order of the steps matters.
 */
#include "game/ui/title/home/UIDressUp.h"

#include "engine/base/Failure.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"
#include "game/event/talk/BustUpFade.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"
#include "game/ui/title/creation/CharaMakeManager.h"

COMPONENT(UIDressUp)

void UIDressUp::Publish(Publisher& screen) { screen.Required("creation", &UIDressUp::_charaMakeManager); }

void UIDressUp::Initialize() { _charaMakeManager->Initialize(CharaMakeManager::Type::DressUp); }

bool UIDressUp::IsCanceled() const { return _charaMakeManager->IsCanceled(); }

Task<> UIDressUp::Visit() {
	constexpr float FADE_TIME = 0.1f; // seconds
	const Ref<UIPauseUtil> pause = UIManager::Instance()->UIPauseUtil();
	const Ref<GameHold> hold = Host().GetOrAdd<GameHold>();
	// Runs however the routine ends. The hold is captured by value and tested, as it may be gone
	// by then.
	const Finally givesBack([=] {
		if (hold) hold->GiveBack();
	});

	CameraManager::Instance()->EventCameraController().SwitchCameraMode(cam::CameraMode::Fixed);
	hold->Take(GameHold::Other, [] {
		const Ref<CameraManager> cameras = CameraManager::Instance();
		if (cameras && cameras->CameraController()) cameras->EventCameraController().BackFreeCamera();
	});
	hold->TakeInput();
	hold->Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
	// Also ends when the pause is no longer being invoked, as the fade image might then never
	// show.
	co_await Until([=] { return pause->FadeImageShowed() || !pause->IsInvoking(); });
	pause->Fade->FadeOut(FADE_TIME, BustUpFade::Easing::Linear);
	co_await Until([=] { return pause->FadeAnimEnd(); });

	_charaMakeManager->Open();
	co_await Until([this] { return _charaMakeManager->IsFinished(); });

	pause->Fade->FadeIn(FADE_TIME, BustUpFade::Easing::Linear);
	co_await Until([=] { return pause->FadeAnimEnd(); });
	// Gives back the pause alone. Input and camera stay taken until the routine ends, so through
	// the loading of the new figure as well.
	hold->GiveBack(GameHold::Pausing);
	if (!IsCanceled()) co_await CreatePlayer();
}

// The new figure isn't seen until it has its colours and its pose.
Task<> UIDressUp::CreatePlayer() {
	PlayerManager& players = *PlayerManager::Instance();
	players.CreatePlayerAtEvent(nullptr).Forget();
	// Loading can end without a player, which the test below catches.
	co_await Until([&] { return players.Player() || !players.IsPlayerLoading(); });

	const Ref<chara::Player> player = players.Player();
	if (!player) co_return;
	std::vector<Ref<MeshRenderer>> hidden = player->Host().GetAllBelow<MeshRenderer>();
	// Keeps the renderers that are on now, so that those already off aren't switched on
	// afterwards.
	std::erase_if(hidden, [](Ref<MeshRenderer> renderer) { return !renderer->IsEnabled(); });
	for (const auto& renderer : hidden) renderer->SetEnabled(false);
	// The player can vanish during the wait, which then has to end too.
	co_await Until([&] { return !player || (player->IsInitialized() && !players.IsPlayerLoading()); });
	for (const auto& renderer : hidden) {
		if (renderer) renderer->SetEnabled(true);
	}
}

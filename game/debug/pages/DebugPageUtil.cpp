/*
 * Answers whether the world can be used, and changes the field's screen and the weather for the
 * pages. IsInPlay is the gate: while it is false, Player gives null and ShowFieldUI does nothing.
 */
#include "game/debug/pages/DebugPageUtil.h"

#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/EnvironmentEffectController.h"
#include "game/environment/weather/WeatherController.h"
#include "game/field/PartMapManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/title/TitleUI.h"

namespace debug {

bool IsInPlay() {
	// Tested for null first, since there may be no player to ask.
	const auto player = PlayerManager::Instance()->Player();
	return player && player->IsInitialized() && !PartMapManager::Instance()->IsRunning() &&
		   scene::SceneChanger::Instance()->CurSceneType() == scene::SceneChanger::SceneType::Ingame;
}

Ref<chara::Player> Player() { return IsInPlay() ? PlayerManager::Instance()->Player() : nullptr; }

bool IsAtTitle() { return TitleUI::Instance && TitleUI::Instance->CurrentState() == TitleUI::State::Title; }

void ShowFieldUI(bool isShown) {
	if (IsInPlay()) {
		if (isShown)
			UIIngame::Instance()->ShowFieldUI();
		else
			UIIngame::Instance()->HideFieldUI();
	}
}

void ChangeWeather(WEATHERPARAM::Defs weather) {
	constexpr float seconds = 1;
	// Relies on the order of the ids: those up to Starbloom_01 go to the weather controller, later
	// ones to the effect controller.
	if (weather <= WEATHERPARAM::Starbloom_01) {
		EnvironmentManager::Instance()->Weather().ChangeWeather(weather, seconds);
	} else {
		EnvironmentManager::Instance()->EnvEffect().ChangeWeather(weather, seconds);
	}
}

} // namespace debug

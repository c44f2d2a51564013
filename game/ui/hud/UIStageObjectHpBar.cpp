#include "game/ui/hud/UIStageObjectHpBar.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/ScreenPlacement.h"

COMPONENT(UIStageObjectHpBar)
void UIStageObjectHpBar::Publish(Publisher& bar) { bar.Required("fill", &UIStageObjectHpBar::_slider); }

// Over what is struck, and in the picture just higher than the player's head, wherever they stand; a little more over
// what lies behind them, or the bar would cover it.
static Vector3 AtHeadHeight(Vector3 struck) {
	constexpr float HEAD = 1.9f, BEHIND = 0.6f; // metres
	const auto player = PlayerManager::Instance()->Player();
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!player || !camera) return struck;
	const Vector3 away = camera->Host().Forward().Flat().Normalized();
	return struck + away * Max(Dot(player->Position() - struck, away), -BEHIND) + Vector3::Up * HEAD;
}

void UIStageObjectHpBar::Open(Vector3 objPos, float maxHp, float hp) {
	_targetPos = AtHeadHeight(objPos);
	_remainTime = hp > 0 ? _viewTime : _vanishViewTime;
	_slider->SetFillAmount(maxHp > 0 ? hp / maxHp : 0);
	Host().SetActive(true);
	ScreenPlacement::PlaceOver(Host(), _targetPos);
}

void UIStageObjectHpBar::OnLateUpdate() {
	_remainTime -= Time::Delta();
	if (_remainTime > 0)
		ScreenPlacement::PlaceOver(Host(), _targetPos);
	else
		Close();
}

#include "game/ui/hud/UIStageObjectHpBar.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/ScreenPlacement.h"

COMPONENT(UIStageObjectHpBar)
void UIStageObjectHpBar::Publish(Publisher& bar) { bar.Required("fill", &UIStageObjectHpBar::_slider); }

void UIStageObjectHpBar::Open(Vector3 objPos, float maxHp, float hp) {
	_targetPos = objPos;
	_remainTime = hp > 0 ? _viewTime : _vanishViewTime;
	_slider->SetFillAmount(maxHp > 0 ? hp / maxHp : 0);
	Host().SetActive(true);
	Place();
}

void UIStageObjectHpBar::OnLateUpdate() {
	_remainTime -= Time::Delta();
	if (_remainTime > 0)
		Place();
	else
		Close();
}

// Above the player's head, even when they strike it from behind.
void UIStageObjectHpBar::Place() {
	constexpr float HEAD = 1.9f, REACH = 1.4f; // metres
	const auto camera = CameraManager::Instance()->MainCamera();
	if (!camera) return;
	const Vector3 away = camera->Host().Forward().Flat().Normalized();
	ScreenPlacement::PlaceOver(Host(), _targetPos + Vector3::Up * HEAD + away * REACH);
}

#include "game/ui/hud/UIStageObjectHpBar.h"

#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/ui/hud/ScreenPlacement.h"

COMPONENT(UIStageObjectHpBar)
void UIStageObjectHpBar::Publish(Publisher& bar) { bar.Required("fill", &UIStageObjectHpBar::_slider); }

void UIStageObjectHpBar::Open(Vector3 objPos, float maxHp, float hp) {
	_targetPos = objPos;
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

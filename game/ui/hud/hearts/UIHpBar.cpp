/*
 * Turns the player's strength into a row of hearts, each worth FullHeartHP, and makes hearts blink
 * and the balloon open when it is low. Initialize gathers the hearts and subscribes to PlayerInfo;
 * from then on OnMaxHpChange sets how many hearts show and OnHpChange fills them. A meal's preview
 * is drawn over that state, and an expansion holds OnHpChange back while a new heart is presented.
 */
#include "game/ui/hud/hearts/UIHpBar.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/hearts/UIHeart.h"
#include "game/ui/hud/hearts/UIHeartBalloon.h"
#include "masterdata/FountainParam.h"
#include "masterdata/SoundFile.h"

#include <algorithm>
#include <utility>

static constexpr int ORDER_ABOVE_MENUS = 410;

COMPONENT(UIHpBar)
void UIHpBar::Publish(Publisher& bar) {
	bar.Optional("canvas", &UIHpBar::_canvas);
	bar.Optional("balloon", &UIHpBar::_heartBalloon);
}

void UIHpBar::Initialize() {
	// Both OnStart and ExpansionDirection call this; the flag keeps a second call from subscribing
	// twice.
	if (std::exchange(_initialize, true)) return;
	OverrideSorting(false);
	_hearts = Host().GetAllBelow<UIHeart>();
	for (const auto& heart : _hearts) heart->SetState(HeartState::Hide);
	if (_heartBalloon) _heartBalloon->Initialize();

	GameInfo& game = *GameInfo::Instance();
	game.PlayerInfo().MaxHpChange.Subscribe({this, &UIHpBar::OnMaxHpChange});
	game.PlayerInfo().HPChange.Subscribe({this, &UIHpBar::OnHpChange});
	game.OnReInitialized.Subscribe({this, &UIHpBar::Reload});
	Reload();
}

void UIHpBar::Reload() {
	const PlayerInfo& player = GameInfo::Instance()->PlayerInfo();
	_isExpansion = false;
	// The count comes first, because OnHpChange fills only the hearts below _showCount.
	OnMaxHpChange(player.MaxHp());
	OnHpChange(player.Hp());
}

void UIHpBar::OverrideSorting(bool enable) {
	if (!_canvas) return;
	_canvas->SetOverrideSorting(enable);
	if (enable) _canvas->SetSortingOrder(ORDER_ABOVE_MENUS);
}

void UIHpBar::OnMaxHpChange(int maxHp) {
	// Only whole hearts count, so 350 gives 3, and the result is limited to the hearts in the row.
	_showCount = std::clamp(maxHp / FullHeartHP, 0, int(_hearts.size()));
	for (int i = 0; i < int(_hearts.size()); i++) {
		if (i >= _showCount) {
			_hearts[i]->SetState(HeartState::Hide);
		} else if (_hearts[i]->State() == HeartState::Hide) {
			_hearts[i]->SetState(HeartState::Empty);
		}
	}
}

void UIHpBar::OnHpChange(int hp) {
	if (_isExpansion || _hearts.empty()) return;
	_hp = hp;
	for (int i = 0; i < _showCount; i++) {
		// What is left for this heart: with 230 the hearts get 230, 130 and 30, so two are full
		// and the third is partial at 0.3. A fourth would get -70 and be empty.
		const int amount = hp - i * FullHeartHP;
		const bool isPartial = amount > 0 && amount < FullHeartHP;
		_hearts[i]->SetState(isPartial ? HeartState::Half : amount > 0 ? HeartState::Full : HeartState::Empty);
		if (isPartial) _hearts[i]->SetRate(UIHeart::GetDivisionRate(amount));
	}
	// Comes after the states are set, since PlayWorning chooses its animation by them.
	UpdateAlert();
	if (_heartBalloon) {
		if (hp <= FULL_ALERT_HP)
			_heartBalloon->Open(hp, false);
		else
			_heartBalloon->Close();
	}
}

void UIHpBar::UpdateAlert() {
	const Alert alert = _hp > FULL_ALERT_HP   ? Alert::NoAlert
						: _hp > HALF_ALERT_HP ? Alert::FullAlert
											  : Alert::HalfAlert;
	if (std::exchange(_alert, alert) == alert) return;
	for (int i = 0; i < int(_hearts.size()); i++) {
		const bool blinks = alert == Alert::HalfAlert ? i < _showCount : alert == Alert::FullAlert && i == 0;
		if (blinks)
			_hearts[i]->PlayWorning();
		else
			_hearts[i]->StopWorning();
	}
}

void UIHpBar::ViewRecoveryHeart(int recoveryhp) {
	// Redraws the real strength first, which clears an earlier preview.
	OnHpChange(_hp);
	const int first = _hp / FullHeartHP;
	if (recoveryhp < 1 || first >= _showCount) return;

	// With a strength of 130 and a meal of 150, rest is 180: heart 1 shows 0.3 under a full
	// overlay, and heart 2 gets the remaining 80 and is drawn at 0.8. The loop needs more than
	// 100, so a meal that ends exactly at a heart's edge leaves the next heart alone.
	int rest = _hp % FullHeartHP + recoveryhp;
	_hearts[first]->SetState(HeartState::HalfAndHalf);
	_hearts[first]->SetRate(UIHeart::GetDivisionRate(_hp % FullHeartHP));
	if (rest < FullHeartHP) _hearts[first]->SetRecoverRate(UIHeart::GetDivisionRate(rest));
	for (int i = first + 1; i < _showCount && rest > FullHeartHP; i++) {
		rest -= FullHeartHP;
		_hearts[i]->SetState(rest >= FullHeartHP ? HeartState::FullRecovery : HeartState::HalfRecovery);
		if (rest < FullHeartHP) _hearts[i]->SetRate(UIHeart::GetDivisionRate(rest));
	}
}

void UIHpBar::ShowHeartBalloon() {
	if (_heartBalloon) _heartBalloon->Open(_hp, true);
}

Task<> UIHpBar::ExpansionDirection() {
	Initialize();
	const FOUNTAINPARAM& times = TableAccessor::FountainParam()->Item(0);
	// Needs a _showCount of at least 1, or at() throws. OnMaxHpChange isn't held back during an
	// expansion, so the last shown heart can already be the new one.
	const Ref<UIHeart> heart = _hearts.at(std::size_t(_showCount - 1));
	heart->SetState(HeartState::Hide);
	co_await UnscaledSeconds(times.bag_expansion_time_before);

	SoundManager::Instance()->PlaySe(SOUNDFILE::ME_002);
	heart->SetState(HeartState::Add);
	co_await UnscaledSeconds(times.bag_expansion_time_after);

	heart->StopAddTween();
	// Ends the expansion, so that OnHpChange draws again, the new heart included.
	Reload();
}

void UIHpBar::ExternalUpdate() {
	if (!Host().IsActive()) return;
	for (int i = 0; i < _showCount; i++) _hearts[i]->ExternalUpdate();
}

void UIHpBar::ExternalLateUpdate() {
	if (_initialize && _heartBalloon && Host().IsActive()) _heartBalloon->ExternalUpdate();
}

/*
 * Draws one heart as a sprite, a fill and an optional overlay, all chosen by SetState, and plays
 * its warning, recovery and gain effects. SetState weighs the old state against the new one, so
 * _state changes last. The fill of a partial heart is kept in _rate; UIHpBar sets the state first
 * and the rate after it. An effect stays switched on until it is stopped or, for the recovery,
 * until ExternalUpdate finds it finished.
 */
#include "game/ui/hud/hearts/UIHeart.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/ui/tween/BTweenGroup.h"

#include <string_view>

COMPONENT(UIHeart)
void UIHeart::Publish(Publisher& heart) {
	heart.Required("heart", &UIHeart::_heart);
	heart.Required("full", &UIHeart::_fullHeart);
	heart.Required("recovery", &UIHeart::_fullHeartRecovery);
	heart.Optional("overlay", &UIHeart::_fullHeartRecoveryReverse);
	heart.Required("warningTweens", &UIHeart::_warningBTweenGroup);
	heart.Required("recoveryTweens", &UIHeart::_recoveryBTweenGroup);
	heart.Required("addTweens", &UIHeart::_addBTweenGroup);
}

static void Play(BTweenGroup& effect, std::string_view animation) {
	effect.Host().SetActive(true);
	effect.PlayAndOthersPause(animation);
}

static void Stop(BTweenGroup& effect) {
	effect.Pause();
	effect.Host().SetActive(false);
}

void UIHeart::SetState(HeartState state) {
	if (state == _state) return;
	if (IsRefilledBy(state)) PlayRecovery();
	switch (state) {
	case HeartState::None:
		break;
	case HeartState::Hide:
		_heart->SetFillAmount(0);
		Hide();
		break;
	case HeartState::Full:
	case HeartState::UIFull:
		// Puts _rate back to 1, so when the heart next falls to 0.3 the SetRate that follows sees
		// a drop and plays no recovery.
		Draw(_fullHeart, _rate = 1);
		break;
	case HeartState::Half:
	case HeartState::UIHalf:
		Draw(_fullHeart, _rate);
		break;
	case HeartState::FullRecovery:
		Draw(_fullHeartRecovery, 1);
		break;
	case HeartState::HalfRecovery:
		Draw(_fullHeartRecovery, _rate);
		break;
	case HeartState::HalfAndHalf:
		Draw(_fullHeart, _rate, true);
		// The overlay starts at full; UIHpBar lowers it afterwards if the meal doesn't fill this
		// heart.
		SetRecoverRate(1);
		break;
	case HeartState::Add:
		Draw(nullptr, 0);
		Play(*_addBTweenGroup, "HeartUp_efe");
		break;
	case HeartState::Empty:
		Draw(nullptr, 0);
		break;
	}
	_state = state;
}

// Going from HalfAndHalf to Half isn't counted, as that also happens when a preview ends. If
// strength did grow, SetRate notices it by the higher rate.
bool UIHeart::IsRefilledBy(HeartState state) const {
	using enum HeartState;
	if (_state == FullRecovery || _state == HalfRecovery || _state == Empty) return state == Full || state == Half;
	return (_state == Half || _state == HalfAndHalf) && state == Full;
}

void UIHeart::Draw(Ref<Sprite> sprite, float fill, bool withOverlay) {
	Show();
	_heart->Host().SetActive(bool(sprite));
	if (sprite) _heart->SetSprite(sprite);
	_heart->SetFillAmount(fill);
	ActiveHeartReverse(withOverlay);
}

void UIHeart::SetRate(float rate) {
	// Covers a gain within one heart, such as 0.3 to 0.6, where the state stays Half and SetState
	// returns early.
	if (rate > _rate && _state == HeartState::Half) PlayRecovery();
	_rate = rate;
	_heart->SetFillAmount(rate);
}

void UIHeart::SetRecoverRate(float rate) {
	if (_fullHeartRecoveryReverse) _fullHeartRecoveryReverse->SetFillAmount(rate);
}

void UIHeart::ActiveHeartReverse(bool active) {
	if (_fullHeartRecoveryReverse) _fullHeartRecoveryReverse->Host().SetActive(active);
}

void UIHeart::PlayRecovery() { Play(*_recoveryBTweenGroup, "Recovery_01"); }
void UIHeart::PlayWorning() { Play(*_warningBTweenGroup, _state == HeartState::Full ? "Warning_01" : "Warning_02"); }
void UIHeart::StopWorning() { Stop(*_warningBTweenGroup); }
bool UIHeart::IsAddTween() const { return _addBTweenGroup->IsPlaying(); }
void UIHeart::StopAddTween() { Stop(*_addBTweenGroup); }

// Switches the recovery effect off once it has played to its end; Play switches it on again.
void UIHeart::ExternalUpdate() {
	SceneObject& effect = _recoveryBTweenGroup->Host();
	if (effect.IsActiveSelf() && !_recoveryBTweenGroup->IsPlaying()) effect.SetActive(false);
}

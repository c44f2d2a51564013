/*
 * Spreads an animal's love over a row of hearts, each drawn whole, half or empty.
 */
#include "game/barn/ui/UILoveBar.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"

COMPONENT(UILove)
void UILove::Publish(Publisher& heart) {
	heart.Required("heart", &UILove::_love);
	heart.Required("full", &UILove::_fullLove);
	heart.Required("half", &UILove::_halfLove);
}

void UILove::SetState(LoveState state) {
	// The state starts as Full, so a first call with Full changes nothing and relies on the heart
	// being drawn full already.
	if (_state == state) return;
	_state = state;
	_love->Host().SetActive(state != LoveState::Empty);
	if (state != LoveState::Empty) _love->SetSprite(state == LoveState::Full ? _fullLove : _halfLove);
}

COMPONENT(UILoveBar)
void UILoveBar::Publish(Publisher& bar) { bar.Required("hearts", &UILoveBar::_loves); }

// Each heart takes its 20 points off: 50 gives two whole hearts and a half one, and the rest see a
// negative number and are empty.
void UILoveBar::UpdateLove(int love) {
	for (const auto& heart : _loves) {
		heart->SetState(love >= FullLove ? LoveState::Full : love >= FullLove / 2 ? LoveState::Half : LoveState::Empty);
		love -= FullLove;
	}
}

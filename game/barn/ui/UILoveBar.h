#pragma once

#include "engine/world/Component.h"

#include <vector>

class Image;
class Sprite;

enum class LoveState { Full, Half, Empty };

// A heart that is whole, half or empty.
class UILove : public Component {
public:
	LoveState State() const { return _state; }
	void SetState(LoveState state);

	static void Publish(Publisher& heart);

private:
	Ref<Image> _love;
	Ref<Sprite> _fullLove, _halfLove;
	LoveState _state = LoveState::Full;
};

// An animal's love in a few large hearts. No screen has one so far.
class UILoveBar : public Component {
public:
	static constexpr int FullLove = 20; // points in a heart

	void UpdateLove(int love);

	static void Publish(Publisher& bar);

private:
	std::vector<Ref<UILove>> _loves;
};

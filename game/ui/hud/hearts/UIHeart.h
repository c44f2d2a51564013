#pragma once

#include "game/ui/widget/UIPanel.h"

class BTweenGroup;
class Image;
class Sprite;

enum class HeartState { None, Hide, Full, Half, FullRecovery, HalfRecovery, HalfAndHalf, UIHalf, UIFull, Add, Empty };

// One heart of the player's strength. The recovery states preview what a meal would fill; the UI states are for
// hearts that describe an item, and never move.
class UIHeart : public UIPanel {
public:
	HeartState State() const { return _state; }
	void SetState(HeartState state);
	// How much of a partial heart is filled, and up to where a meal would fill it, from 0 to 1.
	float Rate() const { return _rate; }
	void SetRate(float rate);
	void SetRecoverRate(float rate);
	void ActiveHeartReverse(bool active);

	void PlayRecovery();
	void PlayWorning();
	void StopWorning();
	bool IsAddTween() const;
	void StopAddTween();
	void ExternalUpdate(); // called by the bar in each frame

	// The fill for so much strength, rounded up to tenths.
	static float GetDivisionRate(int amount) { return float(amount / 10 + (amount % 10 > 0)) * 0.1f; }

	static void Publish(Publisher& heart);

private:
	bool IsRefilledBy(HeartState state) const;
	void Draw(Ref<Sprite> sprite, float fill, bool withOverlay = false);

	Ref<Image> _heart;
	Ref<Sprite> _fullHeart;
	Ref<Sprite> _fullHeartRecovery;
	Ref<Image> _fullHeartRecoveryReverse; // Shows what a meal adds to a partial heart.
	Ref<BTweenGroup> _warningBTweenGroup;
	Ref<BTweenGroup> _recoveryBTweenGroup;
	Ref<BTweenGroup> _addBTweenGroup;
	HeartState _state = HeartState::None;
	float _rate = 1;
};

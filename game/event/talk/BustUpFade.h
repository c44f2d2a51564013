#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/base/Owned.h"
#include "game/core/util/ValueAnimation.h"

class Image;
class Sprite;

// A picture over the whole view that comes and goes: the still world behind menus and talks. Out covers
// the view, in uncovers it. Its owner updates it each frame; it goes on while the game is paused.
class BustUpFade {
public:
	using Easing = util::anim::Easing;

	explicit BustUpFade(Ref<Image> image);
	~BustUpFade();

	void SetSprite(Owned<Sprite> sprite); // replaces the last one

	// These also hide or show the field's HUD. With `immediately`, the main camera is off meanwhile.
	void Show(bool isImmediately);
	void Hide();
	bool Showed() const { return _showed; }

	void FadeOut(float time, Easing easing);
	void FadeIn(float time, Easing easing);
	bool FadeEnd() const { return !_fadeAnim.IsActive(); }
	void FadeOutSync();
	void FadeInSync();

	void OnUpdate();

private:
	void HideField(bool hide);
	void FitScreen();

	Ref<Image> _image;
	Owned<Sprite> _sprite;
	Vector2 _screen; // size that the sprite was cut for
	util::anim::QVValueEasingFloat _fadeAnim;
	bool _showed = false;
	bool _hasFadedOut = false; // the main camera is off, or will be as soon as the picture shows
};

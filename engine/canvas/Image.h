#pragma once

#include "engine/canvas/Graphic.h"

class Sprite;
class Texture;

// Draws a sprite, or without one a box with round corners: a panel, a button, a gauge, a plain colour.
// A box can have a gradient, an outline and a soft shadow. A sprite with fixed borders
// stretches between them. The graphic's colour is multiplied in; white leaves it as it is.
class Image : public Graphic {
public:
	enum class Fill {
		Whole,
		LeftToRight, // the fill amount is the share that shows
		RightToLeft,
		BottomToTop,
		TopToBottom,
		Clockwise, // around the centre, starting at the top
		Counterclockwise
	};

	Ref<Sprite> GetSprite() const { return _sprite; }
	void SetSprite(Ref<Sprite> sprite);

	float FillAmount() const { return _fillAmount; }
	void SetFillAmount(float amount); // clamped to 0 to 1
	void SetFill(Fill fill);

	// The looks of the box that is drawn without a sprite.
	struct Style {
		Color color = Color::White;
		Color topColor = Color::Clear; // upper end of a gradient; clear: one colour
		float radius = 0;              // corner radius; a large one makes a pill or a circle
		float outline = 0;
		Color outlineColor = Color::White;
		float shadow = 0; // width over which the shadow fades out
		Vector2 shadowOffset{0, -4};
		Color shadowColor{0, 0, 0, 0.25f};
		bool hollow = false; // only the outline is drawn

		static void Publish(Publisher& fields);
	};

	float PreferredWidth() const override;
	float PreferredHeight(float width) const override;
	void Draw(CanvasMesh& mesh) override;
	static void Publish(Publisher& fields);

private:
	void DrawBox(CanvasMesh& mesh, const Rect& area) const;
	void DrawSprite(CanvasMesh& mesh, Rect area) const;
	void DrawFilled(CanvasMesh& mesh) const;

	Ref<Sprite> _sprite;
	Style _style;
	Fill _fill = Fill::Whole;
	float _fillAmount = 1;
	bool _keepAspect = false;
};

// Draws any texture, such as a photo or a camera's target.
class RawImage : public Graphic {
public:
	Ref<Texture> GetTexture() const { return _texture; }
	void SetTexture(Ref<Texture> texture);
	// The visible part of the texture, 0 to 1.
	Rect Part() const { return _part; }
	void SetPart(Rect part);

	float PreferredWidth() const override;
	float PreferredHeight(float width) const override;
	void Draw(CanvasMesh& mesh) override;
	static void Publish(Publisher& fields);

private:
	Ref<Texture> _texture;
	Rect _part{0, 0, 1, 1};
	float _radius = 0;
};

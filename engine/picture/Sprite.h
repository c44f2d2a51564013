#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string>

class Texture;

// A picture, or a part of one, as canvases and particles show it: an icon, a panel, a button.
class Sprite : public Object {
public:
	// Where the four fixed edges of a panel end that stretches, in units of the sprite.
	struct Border {
		float left = 0, bottom = 0, right = 0, top = 0;
		bool IsEmpty() const { return left == 0 && bottom == 0 && right == 0 && top == 0; }
	};

	// Part of a texture, in its pixels.
	Sprite(Ref<Texture> texture, Rect part);
	Sprite(Ref<Texture> texture, Rect part, const Border& border);

	const std::string& Name() const { return _name; }
	void SetName(std::string_view name) { _name = name; }
	const Ref<Texture>& Picture() const { return _texture; }
	// The corners within the texture, 0 to 1.
	Rect Part() const;
	// How large it wants to be shown. An SVG is drawn finer than that, to stay crisp when enlarged.
	Vector2 Size() const { return _size; }
	// An SVG names it in its root: data-border="left bottom right top".
	const Border& FixedBorder() const { return _border; }

	std::string Describe() const override;

private:
	friend class SpriteLoader;

	std::string _name;
	Ref<Texture> _texture;
	Rect _part;
	Vector2 _size;
	Border _border;
};

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string>

class Texture;

// A texture or a part of one, for canvases and particles: an icon, a panel, a button.
class Sprite : public Object {
public:
	// The widths of a panel's edges that don't stretch, in units of the sprite's size.
	struct Border {
		float left = 0, bottom = 0, right = 0, top = 0;
		bool IsEmpty() const { return left == 0 && bottom == 0 && right == 0 && top == 0; }
	};

	// `part` is in pixels of the texture.
	Sprite(Ref<Texture> texture, Rect part);
	Sprite(Ref<Texture> texture, Rect part, const Border& border);

	const std::string& Name() const { return _name; }
	void SetName(std::string_view name) { _name = name; }
	const Ref<Texture>& Picture() const { return _texture; }
	// Its part of the texture, 0 to 1.
	Rect Part() const;
	// In canvas units. An SVG has more pixels than that, to stay crisp when it is enlarged.
	Vector2 Size() const { return _size; }
	// An SVG sets it in its root element: data-border="left bottom right top".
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

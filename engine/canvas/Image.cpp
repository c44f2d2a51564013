/*
 * Builds the meshes of sprites, styled boxes and plain textures. Image::Draw lets DrawSprite or
 * DrawBox add whole quads, and for a partial fill DrawFilled then cuts these down, so it has to
 * run last. The cutting works on convex polygons, with Cut keeping one side of a line and
 * AddPolygon turning the rest into triangles. Setters mark the mesh as changed, and a new sprite
 * or texture also asks for a new layout, since the preferred size comes from it.
 */
#include "engine/canvas/Image.h"

#include "engine/canvas/CanvasMesh.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"

namespace {

// Interpolates all values of two vertices.
PaintVertex Between(const PaintVertex& a, const PaintVertex& b, float ratio) {
	// Values that aren't interpolated below, such as the softness, stay those of the first vertex.
	PaintVertex middle = a;
	middle.position = LerpUnclamped(a.position, b.position, ratio);
	middle.uv = LerpUnclamped(a.uv, b.uv, ratio);
	middle.local = LerpUnclamped(a.local, b.local, ratio);
	for (int i = 0; i < 4; i++) {
		// Adding 0.5 rounds instead of cutting off: halfway between 10 and 13 lies 11.5, which
		// becomes 12.
		middle.color[i] = std::uint8_t(LerpUnclamped(float(a.color[i]), float(b.color[i]), ratio) + 0.5f);
	}
	return middle;
}

// Clips a convex polygon to the left side of a directed line.
std::vector<PaintVertex> Cut(const std::vector<PaintVertex>& polygon, Vector2 point, Vector2 direction) {
	std::vector<PaintVertex> rest;
	auto side = [&](const PaintVertex& v) {
		Vector2 d = v.position - point;
		// The cross product is positive to the left of the line. For the direction (0, 1) it is
		// -d.x, so smaller x values are kept.
		return direction.x * d.y - direction.y * d.x;
	};
	for (std::size_t i = 0; i < polygon.size(); i++) {
		const PaintVertex &a = polygon[i], &b = polygon[(i + 1) % polygon.size()];
		float sideA = side(a), sideB = side(b);
		if (sideA >= 0) rest.push_back(a);
		// The edge crosses the line where the side value is zero: with 3 and -1, at 3 / 4 of the
		// way. The signs differ here, so the divisor can't be zero.
		if ((sideA >= 0) != (sideB >= 0)) rest.push_back(Between(a, b, sideA / (sideA - sideB)));
	}
	return rest;
}

void AddPolygon(CanvasMesh& mesh, const std::vector<PaintVertex>& polygon) {
	// A fan around the first vertex, which is right only for convex polygons. Fewer than three
	// vertices add nothing.
	for (std::size_t i = 2; i < polygon.size(); i++) mesh.AddTriangle(polygon[0], polygon[i - 1], polygon[i]);
}

}

void Image::Style::Publish(Publisher& style) {
	style.Optional("color", &Style::color);
	style.Optional("topColor", &Style::topColor);
	style.Optional("radius", &Style::radius);
	style.Optional("outline", &Style::outline);
	style.Optional("outlineColor", &Style::outlineColor);
	style.Optional("shadow", &Style::shadow);
	style.Optional("shadowOffset", &Style::shadowOffset);
	style.Optional("shadowColor", &Style::shadowColor);
	style.Optional("hollow", &Style::hollow);
}

COMPONENT(Image)
void Image::Publish(Publisher& image) {
	Graphic::Publish(image);
	image.Optional("sprite", &Image::_sprite);
	image.Optional("style", &Image::_style);
	image.Optional("fill", &Image::_fill);
	image.Optional("fillAmount", &Image::_fillAmount);
	image.Optional("keepAspect", &Image::_keepAspect);
}

void Image::SetSprite(Ref<Sprite> sprite) {
	if (_sprite == sprite) return;
	_sprite = sprite;
	MarkChanged(true);
}

void Image::SetFillAmount(float amount) {
	amount = Clamp01(amount);
	// Compared after clamping, so setting 1.5 on a full gauge rebuilds nothing.
	if (amount == _fillAmount) return;
	_fillAmount = amount;
	MarkChanged();
}

void Image::SetFill(Fill fill) {
	_fill = fill;
	MarkChanged();
}

// A sprite with fixed borders is meant to stretch, so it asks for no size of its own.
float Image::PreferredWidth() const { return _sprite && _sprite->FixedBorder().IsEmpty() ? _sprite->Size().x : 0; }

float Image::PreferredHeight(float) const {
	return _sprite && _sprite->FixedBorder().IsEmpty() ? _sprite->Size().y : 0;
}

void Image::Draw(CanvasMesh& mesh) {
	Rect area = Rectangle().Area();
	if (_sprite) {
		mesh.Use(PaintList::Kind::Picture, _sprite->Picture());
		DrawSprite(mesh, area);
	} else {
		mesh.Use(PaintList::Kind::Shape);
		DrawBox(mesh, area);
	}
	if (_fill != Fill::Whole && _fillAmount < 1) DrawFilled(mesh);
}

void Image::DrawBox(CanvasMesh& mesh, const Rect& area) const {
	CanvasMesh::Box box;
	box.radius = _style.radius;
	auto add = [&](Color color, Color topColor) {
		// Ink is opaque, so the alpha of the style's colour survives.
		box.color = color * Ink();
		box.topColor = topColor * Ink();
		mesh.AddBox(box);
	};
	// Shadow, filling and outline are added from back to front with the same box. The softness
	// must go back to 0 after the shadow, and the ring is set last, or the filling would take them
	// over.
	if (_style.shadow > 0) {
		box.area = {area.x + _style.shadowOffset.x, area.y + _style.shadowOffset.y, area.width, area.height};
		box.softness = _style.shadow;
		add(_style.shadowColor, _style.shadowColor);
		box.softness = 0;
	}
	box.area = area;
	if (!_style.hollow) add(_style.color, _style.topColor.a > 0 ? _style.topColor : _style.color);
	if (_style.outline > 0) {
		box.ring = _style.outline;
		add(_style.outlineColor, _style.outlineColor);
	}
}

void Image::DrawSprite(CanvasMesh& mesh, Rect area) const {
	Rect part = _sprite->Part();
	Vector2 size = _sprite->Size();
	const Sprite::Border& border = _sprite->FixedBorder();
	if (border.IsEmpty()) {
		if (_keepAspect && size.x > 0 && size.y > 0) {
			// The smaller ratio wins: a 50 by 50 sprite in an area of 200 by 100 is scaled by 2
			// and centred.
			float scale = Min(area.width / size.x, area.height / size.y);
			Vector2 middle = area.Center();
			area = {middle.x - size.x * scale / 2, middle.y - size.y * scale / 2, size.x * scale, size.y * scale};
		}
		mesh.AddQuad(area, part, Ink());
		return;
	}
	// If the area is too small for the fixed edges, all of them shrink.
	float scale = Min(1.0f, Min(area.width / Max(border.left + border.right, 1.0f),
								area.height / Max(border.bottom + border.top, 1.0f)));
	// With borders of 20 on both sides and a width of 30, the scale is 0.75: each edge gets 15 and
	// the middle column is empty.
	const float x[4] = {area.x, area.x + border.left * scale, area.Max().x - border.right * scale, area.Max().x};
	const float y[4] = {area.y, area.y + border.bottom * scale, area.Max().y - border.top * scale, area.Max().y};
	// The texture coordinates ignore the scale, so a shrunken edge still shows its whole border.
	const float u[4] = {part.x, part.x + part.width * border.left / size.x,
						part.Max().x - part.width * border.right / size.x, part.Max().x};
	const float v[4] = {part.y, part.y + part.height * border.bottom / size.y,
						part.Max().y - part.height * border.top / size.y, part.Max().y};
	for (int row = 0; row < 3; row++) {
		for (int column = 0; column < 3; column++) {
			if (x[column + 1] <= x[column] || y[row + 1] <= y[row]) continue;
			mesh.AddQuad({x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]},
						 {u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]}, Ink());
		}
	}
}

// Clips the quads in the mesh to the share of the fill amount.
void Image::DrawFilled(CanvasMesh& mesh) const {
	Rect area = Rectangle().Area();
	std::vector<PaintVertex> vertices = std::move(mesh.vertices);
	// A moved-from vector has no guaranteed contents, so it is cleared before it is filled again.
	// The old indices belong to the vertices just taken out.
	mesh.vertices.clear();
	mesh.indices.clear();
	if (_fillAmount <= 0) return;
	Vector2 middle = area.Center();
	// Relies on each quad having four vertices in a row, in order around its outline.
	for (std::size_t i = 0; i + 3 < vertices.size(); i += 4) {
		std::vector<PaintVertex> quad(vertices.begin() + std::ptrdiff_t(i), vertices.begin() + std::ptrdiff_t(i) + 4);
		switch (_fill) {
		case Fill::Whole:
			break;
		case Fill::LeftToRight:
			// The direction decides which side stays: upwards keeps the left, downwards the right,
			// leftwards the lower part and rightwards the upper part.
			quad = Cut(quad, {area.x + area.width * _fillAmount, 0}, {0, 1});
			break;
		case Fill::RightToLeft:
			quad = Cut(quad, {area.Max().x - area.width * _fillAmount, 0}, {0, -1});
			break;
		case Fill::BottomToTop:
			quad = Cut(quad, {0, area.y + area.height * _fillAmount}, {-1, 0});
			break;
		case Fill::TopToBottom:
			quad = Cut(quad, {0, area.Max().y - area.height * _fillAmount}, {1, 0});
			break;
		case Fill::Clockwise:
		case Fill::Counterclockwise: {
			// A sector of more than 180 degrees isn't convex, so each half is clipped by itself.
			float sign = _fill == Fill::Clockwise ? 1.0f : -1.0f;
			for (int half = 0; half < 2; half++) {
				// A fill of 0.75 gives the first half 1 and the second 0.5, which ends at 270
				// degrees.
				float amount = Clamp01(_fillAmount * 2 - float(half));
				if (amount <= 0) break;
				float begin = float(half) * 180, end = begin + amount * 180;
				auto ray = [sign](float degrees) {
					return Vector2{sign * std::sin(degrees * DegreesToRadians), std::cos(degrees * DegreesToRadians)};
				};
				// Clockwise, the first cut runs downwards through the centre and keeps the right
				// half; the second runs along the end ray and removes what lies beyond it. A full
				// half needs no second cut, as both its edges lie on one line.
				std::vector<PaintVertex> slice = Cut(quad, middle, sign * -1.0f * ray(begin));
				if (amount < 1) slice = Cut(slice, middle, sign * ray(end));
				AddPolygon(mesh, slice);
			}
			// The slices are already in the mesh; going on to the code after the switch would add
			// the uncut quad too.
			continue;
		}
		}
		AddPolygon(mesh, quad);
	}
}

COMPONENT(RawImage)
void RawImage::Publish(Publisher& image) {
	Graphic::Publish(image);
	image.Optional("texture", &RawImage::_texture);
	image.Optional("part", &RawImage::_part);
	image.Optional("radius", &RawImage::_radius);
}

void RawImage::SetTexture(Ref<Texture> texture) {
	if (_texture == texture) return;
	_texture = texture;
	MarkChanged(true);
}

void RawImage::SetPart(Rect part) {
	_part = part;
	MarkChanged();
}

// The size of the whole texture, whatever part of it is shown.
float RawImage::PreferredWidth() const { return _texture ? float(_texture->Width()) : 0; }

float RawImage::PreferredHeight(float) const { return _texture ? float(_texture->Height()) : 0; }

void RawImage::Draw(CanvasMesh& mesh) {
	mesh.Use(PaintList::Kind::Shape, _texture);
	CanvasMesh::Box box;
	box.area = Rectangle().Area();
	box.radius = _radius;
	box.uv = _part;
	box.color = box.topColor = Ink();
	mesh.AddBox(box);
}

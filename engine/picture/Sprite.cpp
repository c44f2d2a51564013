/*
 * Makes sprites from a texture and a pixel rectangle, or from an image file through the loader,
 * which asks ImageFile::Look for the sizes and the border.
 */
#include "engine/picture/Sprite.h"

#include "engine/assets/Assets.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Texture.h"

Sprite::Sprite(Ref<Texture> texture, Rect part) : Sprite(texture, part, {}) {}

Sprite::Sprite(Ref<Texture> texture, Rect part, const Border& border)
	: _texture(texture), _part(part), _size(part.Size()), _border(border) {}

Rect Sprite::Part() const {
	// Without a texture there is no size to divide by. In a texture of 64 by 64, the part {32, 0,
	// 32, 64} becomes {0.5, 0, 0.5, 1}.
	if (!_texture) return {0, 0, 1, 1};
	float width = float(_texture->Width()), height = float(_texture->Height());
	return {_part.x / width, _part.y / height, _part.width / width, _part.height / height};
}

std::string Sprite::Describe() const { return "sprite " + _name; }

class SpriteLoader {
public:
	static Object* Load(const std::string& path, std::string_view key) {
		std::optional<ImageFile::Info> info = ImageFile::Look(path);
		if (!info) return nullptr;
		Ref<Texture> texture = Assets::LoadNow<Texture>(key);
		auto* sprite = new Sprite(texture, {0, 0, float(info->width), float(info->height)},
								  {info->border[0], info->border[1], info->border[2], info->border[3]});
		sprite->_name = ImageFile::NameOf(key);
		// Replaces the size in pixels that the constructor took from the part.
		sprite->_size = {info->shownWidth, info->shownHeight};
		return sprite;
	}
};
ASSET_LOADER(Sprite, SpriteLoader::Load)

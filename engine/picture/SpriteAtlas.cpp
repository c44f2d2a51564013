/*
 * Looks sprites up by name in the atlas's folders and holds on to those it has loaded until the
 * atlas is destroyed; atlases themselves come from one provider for the whole program.
 */
#include "engine/picture/SpriteAtlas.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/picture/Sprite.h"

DATA_ASSET(SpriteAtlas)
void SpriteAtlas::Publish(Publisher& atlas) { atlas.Required("folders", &SpriteAtlas::_folders); }

static Delegate<void(const std::string&, SpriteAtlas::Found)> provider;

void SpriteAtlas::SetProvider(Delegate<void(const std::string&, Found)> newProvider) {
	provider = std::move(newProvider);
}

void SpriteAtlas::Request(const std::string& tag, Found found) {
	// Without a provider the request is dropped, and found is never called.
	if (provider) provider(tag, std::move(found));
}

SpriteAtlas::~SpriteAtlas() {
	for (const auto& [name, sprite] : _sprites) Assets::Release(sprite);
}

Ref<Sprite> SpriteAtlas::Find(std::string_view name) {
	if (auto known = _sprites.find(name); known != _sprites.end()) return known->second;
	for (const std::string& folder : _folders) {
		const std::string key = Format("{}/{}.png", folder, name);
		// The first folder with such a file wins, so the order of the folders matters.
		if (!Assets::Exists(key)) continue;
		const Ref<Sprite> sprite = Assets::LoadNow<Sprite>(key);
		_sprites[std::string(name)] = sprite;
		return sprite;
	}
	return nullptr;
}

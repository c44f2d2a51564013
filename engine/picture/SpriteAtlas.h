#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Delegate.h"

#include <map>
#include <string>
#include <vector>

class Sprite;

// Sprites that belong together, by their names: those of some folders.
//
//	SpriteAtlas { folders = { 'Assets/ui/icons' } }
//
// Users ask for an atlas by its tag, and the game's provider loads it.
class SpriteAtlas : public DataAsset {
public:
	~SpriteAtlas() override;

	// None when there is no such sprite. The atlas keeps it loaded.
	Ref<Sprite> Find(std::string_view name);

	using Found = Delegate<void(Ref<SpriteAtlas>)>;
	// Calls back with the atlas of that tag. For an unknown tag it never calls back.
	static void Request(const std::string& tag, Found found);
	static void SetProvider(Delegate<void(const std::string& tag, Found found)> provider);

	static void Publish(Publisher& fields);

private:
	std::vector<std::string> _folders;
	std::map<std::string, Ref<Sprite>, std::less<>> _sprites; // that were asked for
};

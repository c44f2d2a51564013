#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Delegate.h"

#include <map>
#include <string>
#include <vector>

class Sprite;

// The sprites of some folders, by name.
//
//	SpriteAtlas { folders = { 'Assets/ui/icons' } }
//
// Request finds an atlas by its tag, through the provider that the game has set.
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
	std::map<std::string, Ref<Sprite>, std::less<>> _sprites; // those that Find has loaded
};

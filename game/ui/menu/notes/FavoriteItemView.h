#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

#include <vector>

class Image;
class MeshTextEx;
class SceneObject;
struct ITEMPARAM;

namespace ui {

// A frame for something that a villager or an animal likes. content/ui/menu/Favorites.lua makes them.
class NpcNoteFavoriteItem : public Component {
public:
	// A hidden item is a question mark, and no item an empty frame.
	void SetItem(Id<ITEMPARAM> item, bool isHide);
	void SetActive(bool active);

	static void Publish(Publisher& frame);

private:
	Ref<Image> _icon;
	Ref<SceneObject> _question;
	Ref<MeshTextEx> _name;
};

// The things that somebody likes, of which the player may not know all yet.
class FavoriteItemView {
public:
	virtual ~FavoriteItemView() = default;

	int Count() const { return int(_likeList.size()); }
	// `tableId` is the row of whoever likes the item.
	void SetFavoriteItem(Id<ITEMPARAM> item, int tableId, int listIdx);

	static void Publish(Publisher& view);

private:
	virtual bool IsOpenFavoriteItem(int tableId, int listIdx) const { return true; }

	std::vector<Ref<NpcNoteFavoriteItem>> _likeList;
};

// A villager gives their favourites away one by one as they grow fond of the player.
class NpcFavoriteItemView : public FavoriteItemView {
	bool IsOpenFavoriteItem(int tableId, int listIdx) const override;
};

}

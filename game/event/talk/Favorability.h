#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

struct NPCNOTEPARAM;
class Image;

// A row of hearts that shows how fond a villager is of the player: as many as the story has opened so far.
class Favorability : public Component {
public:
	void SetValue(Id<NPCNOTEPARAM> npcId);

	static void Publish(Publisher& fields);

private:
	std::vector<Ref<Image>> _icons; // the filling of each; its parent is the empty heart
};

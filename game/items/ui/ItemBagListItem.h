#pragma once

#include "game/ui/widget/UIButtonBase.h"

#include <string_view>

class MeshTextEx;

// The look of a slot of the bag.
// Stand-in: it has only its text. Item, stars and marks come with the bag.
class ItemBagListItem : public UIButtonBase {
public:
	void SetText(std::string_view text);
	static void Publish(Publisher& item);

private:
	Ref<MeshTextEx> _text;
};

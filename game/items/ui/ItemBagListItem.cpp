#include "game/items/ui/ItemBagListItem.h"

#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"

COMPONENT(ItemBagListItem)
void ItemBagListItem::Publish(Publisher& item) {
	UIButtonBase::Publish(item);
	item.Optional("text", &ItemBagListItem::_text);
}

void ItemBagListItem::SetText(std::string_view text) {
	if (_text) _text->SetText(text);
}

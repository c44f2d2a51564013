/*
 * Spreads up to three sprites over the layers and hides a layer that gets none. Icons of
 * customizable faces are swapped for the sprites that UIManager holds for the player or the child.
 */
#include "game/ui/widget/UIPortrait.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/ui/UIManager.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(UIPortrait)
void UIPortrait::Publish(Publisher& portrait) { portrait.Required("layers", &UIPortrait::_layers); }

void UIPortrait::ShowIcon(Id<UIASSETPATH> icon) {
	// The ranges include both ends and depend on the order of the ids.
	if (icon == UIASSETPATH::ICON_PC_01_M_000_00 || icon == UIASSETPATH::ICON_PC_01_F_000_00 ||
		(icon >= UIASSETPATH::ICON_PC_02_M_SKIN_001_00 && icon <= UIASSETPATH::ICON_PC_02_F_EYE_014_00))
		return ShowPlayer();
	if (icon >= UIASSETPATH::ICON_CH_01_M_SKIN_001_00 && icon <= UIASSETPATH::ICON_CH_03_F_EYE_014_00)
		return ShowChild();
	// The other two entries stay empty, so their layers are hidden.
	Show({UIManager::Instance()->GetSprite(icon)});
}

void UIPortrait::ShowFace(bool isPlayer) { Show(UIManager::Instance()->GetCustomizableCharaIconSprites(isPlayer)); }

void UIPortrait::Show(const std::array<Ref<Sprite>, 3>& sprites) {
	Host().SetActive(true);
	for (std::size_t i = 0; i < _layers.size(); i++) {
		_layers[i]->SetSprite(sprites[i]);
		_layers[i]->Host().SetActive(bool(sprites[i]));
	}
}

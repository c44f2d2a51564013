/*
 * Passes questions and blows on to the StoneContainer, which must be given through SetOwner first.
 */
#include "game/gimmick/stone/Stone.h"

#include "game/gimmick/stone/StoneContainer.h"
#include "masterdata/StoneParam.h"

keys::ItemParam::Defs Stone::ItemParam() const { return _owner->Param().item; }
STONEPARAM::Defs Stone::GetStoneParam() const { return _owner->StoneParamId(); }
bool Stone::CanCrushStone() const { return _owner->CanCrushStone(); }
bool Stone::IsEnableCrush(evet::EventUndone& undone) const { return _owner->IsEnableCrush(undone); }
bool Stone::CrushStone() { return _owner->CrushStone(); }

bool Stone::IsEnableCrushIgnoreHP() const {
	evet::EventUndone undone{};
	// Too little HP is forgiven, but a weak hammer or a missing model still gives false.
	return IsEnableCrush(undone) || undone == evet::EventUndone::HpNotEnough;
}

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "game/event/EventUndone.h"
#include "game/masterdata/Id.h"

class ParticleSystem;
class UIIngame;
struct ITEMCATEGORY;
struct PLAYERHPCOST;
struct TOOLPARAM;
namespace chara {
class Player;
}
namespace item {
class ItemInfo;
}

// What all work out of doors needs at every turn, on fields, trees, rocks and grass: the player, their bag, their
// tools and their strength.
namespace fieldwork {

Ref<chara::Player> ThePlayer(); // none while nobody walks about
item::ItemInfo& Items();
UIIngame& Hud();
bool IsOfCategory(Id<ITEMPARAM> item, Id<ITEMCATEGORY> category);
bool Owns(Id<ITEMCATEGORY> category);

// The row of the bag's tool of that kind; the empty row without one.
const TOOLPARAM& Tool(Id<ITEMCATEGORY> kind);
// Whether the player owns such a tool of at least that level, and has the strength for it. `undone` gets what is
// missing.
bool CanUseTool(Id<ITEMCATEGORY> kind, int32_t level, evet::EventUndone& undone);
// Shows the player why CanUseTool has failed.
void Refuse(Id<ITEMCATEGORY> kind, evet::EventUndone undone);
bool CanPay(Id<PLAYERHPCOST> cost);
void Pay(Id<PLAYERHPCOST> cost);

// Turns damage into whole pieces, one for each `hpPerPiece`, and leaves the rest in `sumDamage`.
int32_t TakePieces(int32_t& sumDamage, int32_t hpPerPiece);
// Puts items into the bag with a line in the log, and drops the rest at the player's feet. Returns how many fitted.
int32_t GiveOrDrop(Id<ITEMPARAM> item, int32_t count);

Ref<ParticleSystem> PlayEffect(Id<EFFECTFILE> effect, Vector3 position, Quaternion rotation = {});
void PlaySe(Id<SOUNDFILE> sound, Vector3 position);
void PopUp(Id<MsgId> text); // shows a message for a second

} // namespace fieldwork

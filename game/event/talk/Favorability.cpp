/*
 * Spreads a villager's favour over a row of hearts, one point to each, and hides those that aren't
 * open yet.
 */
#include "game/event/talk/Favorability.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"

COMPONENT(Favorability)
void Favorability::Publish(Publisher& fields) { fields.Required("icons", &Favorability::_icons); }

void Favorability::SetValue(Id<NPCNOTEPARAM> npcId) {
	const npc::NpcInfo& notes = GameInfo::Instance()->NpcInfo();
	const float favour = notes.GetFavorability(npcId);
	const int opened = notes.GetFavorabilityIconCount(npcId);
	for (int heart = 0; heart < int(_icons.size()); heart++) {
		_icons[heart]->Host().Parent()->SetActive(heart < opened);
		// A favour of 2.5 gives 2.5, 1.5, 0.5 and -0.5, so the image has to take amounts outside 0
		// to 1.
		_icons[heart]->SetFillAmount(favour - float(heart));
	}
}

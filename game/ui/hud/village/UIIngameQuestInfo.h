#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "masterdata/QuestType.h"

class MeshTextEx;
class UIPortrait;
struct QUESTPARAM;

// Shows the title and the client of the request that the player follows. No screen of the game shows it so far.
class UIIngameQuestInfo : public Component {
public:
	void OnChangedToDoQuest(Id<QUESTPARAM> questId, QUESTTYPE::Defs type);
	void SetActive(bool active);

	static void Publish(Publisher& panel);

private:
	Ref<UIPortrait> _image;
	Ref<MeshTextEx> _textDetail;
	bool _active = false; // there is a request to show
};

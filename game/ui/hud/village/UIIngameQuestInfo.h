#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "masterdata/QuestType.h"

class MeshTextEx;
class UIPortrait;
struct QUESTPARAM;

// Shows who asks for a request and its title, for as long as there is one, and how much of the land that it wants
// cleared is. On the HUD it is the story's next step.
class UIIngameQuestInfo : public Component {
public:
	void OnChangedToDoQuest(Id<QUESTPARAM> questId, QUESTTYPE::Defs type);
	void ShowProgress();
	void SetActive(bool active); // true: it shows if there is a request

	static void Publish(Publisher& panel);

private:
	Ref<UIPortrait> _image;
	Ref<MeshTextEx> _textDetail, _textProgress;
	Id<QUESTPARAM> _request = 0;
	bool _active = false; // there is a request to show
};

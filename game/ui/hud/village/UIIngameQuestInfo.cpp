/*
 * Shows the portrait, title and progress of the current request. OnChangedToDoQuest stores the
 * request and fills the whole panel; ShowProgress can later refresh the counter alone, from the
 * stored _request.
 */
#include "game/ui/hud/village/UIIngameQuestInfo.h"

#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/QuestParam.h"

COMPONENT(UIIngameQuestInfo)
void UIIngameQuestInfo::Publish(Publisher& panel) {
	panel.Required("client", &UIIngameQuestInfo::_image);
	panel.Required("title", &UIIngameQuestInfo::_textDetail);
	panel.Required("progress", &UIIngameQuestInfo::_textProgress);
}

void UIIngameQuestInfo::OnChangedToDoQuest(Id<QUESTPARAM> questId, QUESTTYPE::Defs) {
	const QUESTPARAM& request = TableAccessor::QuestParam()->Item(questId);
	_request = questId;
	_active = request.title != 0;
	// Goes through _active, so a request without a title hides the panel; its old texts then stay
	// behind unseen.
	SetActive(true);
	if (!_active) return;
	// The title's argument has to be set before the message is read.
	Msg::MessageUtil::SetQuestTitleArg(questId);
	_textDetail->SetText(UIUtil::Message(request.title));
	_image->ShowIcon(request.crient_icon);
	ShowProgress();
}

// Comes with any change of a flag or the bag, and so keeps off the messages' slots, which a scene may just have filled.
void UIIngameQuestInfo::ShowProgress() {
	const auto [done, all] = quest::QuestInfo::GetClearing(_request);
	// Without an amount to clear the counter is hidden. Otherwise it stops at the goal: 12 of 10
	// reads 10/10.
	_textProgress->Host().SetActive(all > 0);
	if (all > 0) _textProgress->SetText(Format("{}/{}", Min(done, all), all));
}

void UIIngameQuestInfo::SetActive(bool active) { Host().SetActive(active && _active); }

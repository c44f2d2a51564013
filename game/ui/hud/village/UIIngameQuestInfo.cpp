#include "game/ui/hud/village/UIIngameQuestInfo.h"

#include "engine/world/Publish.h"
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
}

void UIIngameQuestInfo::OnChangedToDoQuest(Id<QUESTPARAM> questId, QUESTTYPE::Defs) {
	const QUESTPARAM& request = TableAccessor::QuestParam()->Item(questId);
	_active = request.title != 0;
	SetActive(true);
	if (!_active) return;
	Msg::MessageUtil::SetQuestTitleArg(questId);
	_textDetail->SetText(UIUtil::Message(request.title));
	_image->ShowIcon(request.crient_icon);
}

void UIIngameQuestInfo::SetActive(bool active) { Host().SetActive(active && _active); }

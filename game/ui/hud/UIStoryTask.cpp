/*
 * Keeps the title of the main quest on its plate. It looks up the current quest on every update
 * and touches the widgets only when that has changed, so nobody has to notify it.
 */
#include "game/ui/hud/UIStoryTask.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIUtil.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"

#include <utility>

COMPONENT(UIStoryTask)
void UIStoryTask::Publish(Publisher& task) {
	task.Required("plate", &UIStoryTask::_plate);
	task.Required("title", &UIStoryTask::_title);
}

void UIStoryTask::OnUpdate() {
	const QUESTPARAM::Defs request = GameInfo::Instance()->QuestInfo().GetTodoQuestId(QUESTTYPE::Main);
	// Stores the new quest and compares the old one in one step.
	if (std::exchange(_shown, request) == request) return;
	const auto title = TableAccessor::QuestParam()->Item(request).title;
	_plate->SetActive(title != 0);
	// A quest without a title has its plate hidden above, and its text is left alone.
	if (title == 0) return;
	// The title's arguments must be set before its message is fetched.
	Msg::MessageUtil::SetQuestTitleArg(request);
	_title->SetText(UIUtil::Message(title));
}

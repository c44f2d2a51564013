/*
 * Watches the followed requests and hands the holder's object to a balloon when one of them names
 * it. Initialize sets the object and its name, and OnEnable checks the present requests and then
 * subscribes to changes. Each request goes through OnChangedToDoQuest, which looks for the name
 * and calls Aim.
 */
#include "game/ui/hud/balloons/QuestNortice.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTodoParam.h"

void QuestNortice::Initialize(Ref<SceneObject> trans, CHARACTERPARAM::Defs charaParam, std::string name) {
	Initialize(trans, Vector3(0, TableAccessor::CharacterParam()->balloon_offset_y(charaParam), 0), std::move(name));
}

void QuestNortice::Initialize(Ref<SceneObject> trans, Vector3 offset, std::string name) {
	// Drops the subscription to the former object's events and clears _isEventSet, without which
	// OnEnable would return early.
	OnDisable();
	_target = trans;
	_offset = offset;
	_name = std::move(name);
	OnEnable();
}

void QuestNortice::OnEnable() {
	if (!_target || !_target->IsActive() || _isEventSet || !GameInfo::ExistsInstance()) return;
	quest::QuestInfo& requests = GameInfo::Instance()->QuestInfo();
	// The event reports only later changes, so the requests already followed are checked here. The
	// slot number doubles as the type of the request.
	for (int32_t slot = 0; slot < quest::QuestInfo::TODO_SLOTS; slot++)
		OnChangedToDoQuest(requests.GetTodoQuestId(slot), QUESTTYPE::Defs(slot));
	requests.TodoChangedEvent.Subscribe({this, &QuestNortice::OnChangedToDoQuest});
	_isEventSet = true;
}

void QuestNortice::OnDisable() {
	// The flag is cleared even if the game is already gone, so that a later OnEnable can subscribe
	// again.
	if (!std::exchange(_isEventSet, false) || !GameInfo::ExistsInstance()) return;
	GameInfo::Instance()->QuestInfo().TodoChangedEvent.Unsubscribe({this, &QuestNortice::OnChangedToDoQuest});
}

void QuestNortice::OnChangedToDoQuest(QUESTPARAM::Defs todoId, QUESTTYPE::Defs) {
	if (todoId == QUESTPARAM::None) return;
	const auto next = TableAccessor::QuestParam()->todo_next_info(todoId);
	// Once the request can be finished, only its next step counts, and the lines are no longer
	// searched.
	if (next && GameInfo::Instance()->QuestInfo().GetQuestStep(todoId) == quest::QuestData::Step::CanFinish) {
		if (IsNamedBy(next)) Aim(todoId, QuestNorticeBalloon::NEXT_STEP);
		return;
	}
	const auto lines = quest::QuestInfo::GetTodoRequestParams(todoId);
	// The list ends at its first empty entry, and the first line that names the object wins.
	for (std::size_t i = 0; i < lines.size() && lines[i]; i++) {
		if (IsNamedBy(lines[i])) return Aim(todoId, int(i));
	}
}

bool QuestNortice::IsNamedBy(Id<QUESTTODOPARAM> line) const {
	const auto& name = TableAccessor::QuestTodoParam()->Item(line).chara_name;
	// An empty name must be refused, because find would report it in every string. Otherwise a
	// part is enough: "Anna" matches an object named "Anna_02".
	return !name.empty() && _name.find(name) != std::string::npos;
}

void QuestNortice::Aim(Id<QUESTPARAM> request, int line) const {
	if (const auto mark = QuestNorticeBalloon::For(request, line)) mark->SetNewTarget(_target, _offset, request, line);
}

COMPONENT(QuestNorticeAttacher)
void QuestNorticeAttacher::Publish(Publisher& attacher) { attacher.Optional("offset", &QuestNorticeAttacher::_offset); }

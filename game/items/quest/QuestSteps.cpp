// What requests ask for, whether the player has it, and which of them the player follows.
#include "game/items/quest/QuestInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestGoods.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "masterdata/GroupFlag.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QUESTREWORDTYPE.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTargetParam.h"
#include "masterdata/QuestTodoParam.h"
#include "masterdata/QuestTodoParamGroup.h"
#include "masterdata/QuestType.h"
#include "masterdata/StoneGroupParam.h"
#include "masterdata/TreeGroupParam.h"

#include <algorithm>

namespace quest {

namespace {

using item::ItemInfo;
using Lines = QuestData::TodoLines;
using Step = QuestData::Step;

const QUESTPARAM& Row(Id<QUESTPARAM> id) { return TableAccessor::QuestParam()->Item(id); }

// Season requests share the slot of the common ones, so the result can index _todoQuestIds. Other
// types keep their own key.
QuestType SlotOf(Id<QUESTTYPE> type) { return type == QUESTTYPE::Season ? QUESTTYPE::Common : type.Key(); }
bool HasSlot(Id<QUESTTYPE> type) { return type >= 0 && type < QuestInfo::TODO_SLOTS; }

// Only what is in the bag counts, and only in a quality that will do.
bool IsMissing(Id<QUESTPARAM> questId, int entry) {
	// An entry that names no item is not missing, so empty entries do not hold a request back.
	// With 3 asked for and 2 held, 2 < 3 and the entry is missing; a third one settles it.
	const Wish wish = WishOf(questId, entry);
	return wish.item && wish.Held() < wish.num;
}

// A linked line shows only while its task is open.
bool IsShown(QUESTTODOPARAM::Defs line, bool isOpen) {
	// A line without link_request stays visible after its task is done.
	return isOpen || !TableAccessor::QuestTodoParam()->link_request(line);
}

// Works out the lines and the answer in one pass. Line i belongs to request entry i, and the loop
// does not stop at the first missing item because the later lines must be written too.
bool GetTodoViewStatusByRequests(const QUESTPARAM& quest, Lines& lines) {
	bool isDone = true;
	for (int32_t i = 0; i < quest.Request.size(); i++) {
		const bool isMissing = IsMissing(quest.uid, i);
		lines[i] = quest.todo_info[i] && IsShown(quest.todo_info[i], isMissing);
		isDone &= !isMissing;
	}
	// A request that has a next step but no line texts of its own still turns on its first line,
	// whether or not the items are there.
	if (quest.todo_next_info && std::ranges::none_of(quest.todo_info, std::identity())) lines[0] = true;
	return isDone;
}

// The counterpart of GetTodoViewStatusByRequests for requests that wait for event flags. It is
// done once each flag named in the group is set.
bool GetTodoViewStatusByFlag(const QUESTPARAM& quest, Lines& lines) {
	const auto& flags = TableAccessor::GroupFlag()->Item(quest.requestFlag).flag_list;
	const auto todos = QuestInfo::GetTodoRequestParams(quest.uid);
	bool isDone = true;
	for (int32_t i = 0; i < flags.size(); i++) {
		// A flag of 0 is an unused place. It counts as closed, so it neither blocks the request
		// nor shows a line.
		const bool isOpen = flags[i] && !GameInfo::Instance()->GetEventFlag(flags[i]);
		// There may be fewer lines than flags. A flag beyond the last line shows nothing but still
		// has to be set.
		lines.at(i) = flags[i] && i < int32_t(todos.size()) && IsShown(todos[i], isOpen);
		isDone &= !isOpen;
	}
	return isDone;
}

// Of one group of trees, stones or grass.
QuestInfo::Clearing ClearingOf(const QUESTTARGETPARAM& target, int32_t group) {
	using enum QuestInfo::QuestTargetType;
	GameInfo& game = *GameInfo::Instance();
	const stage::StageObjectInfo& objects = game.StageObjInfo();
	if (group == 0) return {};
	switch (QuestInfo::QuestTargetType(target.target_type)) {
	case Tree:
		return {objects.CountBreakNum(TREEGROUPPARAM::Defs(group)), TableAccessor::TreeGroupParam()->num(group)};
	case Stone:
		return {objects.CountBreakNum(STONEGROUPPARAM::Defs(group)), TableAccessor::StoneGroupParam()->num(group)};
	case Grass:
		return {game.GrassInfo().GetCutGrassCount(group), game.GrassInfo().GetGrassCount(group)};
	}
	// Reached with a target type that is none of the three.
	return {};
}

// Each of the two groups has a line, while there is something left in it.
bool UpdateTargetGroup(const QUESTPARAM& quest, Lines& lines) {
	const QUESTTARGETPARAM& target = TableAccessor::QuestTargetParam()->Item(quest.quest_target_param);
	// The request as a whole comes first. For trees and stones its total is the number in the
	// target row, so it can be done while a group still has something standing, and then both
	// lines go off.
	const bool isDone = QuestInfo::GetClearing(quest.uid).IsDone();
	for (int32_t i = 0; i < target.target_id.size(); i++)
		lines[i] = quest.todo_info[i] && !isDone && !ClearingOf(target, target.target_id[i]).IsDone();
	return isDone;
}

// Unless the line belongs to a villager.
void MoveBalloonToPlace(QUESTTODOPARAM::Defs info, QuestId request, int line) {
	const QUESTTODOPARAM& todo = TableAccessor::QuestTodoParam()->Item(info);
	if (!todo.chara_name.empty()) return;
	// Without a balloon for this request and line there is nothing to move. The balloon gets no
	// object to follow, only the coordinates of the row.
	if (const auto balloon = QuestNorticeBalloon::For(request, line))
		balloon->SetNewTarget(nullptr, {todo.balloon_x, todo.balloon_y, todo.balloon_z}, request, line);
}

// Gives the number of a message, not a text. The plural is for more than 1, so 0 takes the
// singular as well.
int32_t NameOf(Id<ITEMPARAM> id, int32_t num) {
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(id);
	return num > 1 ? item.name_plural : item.name;
}

// A value of each entry that names an item.
template <class Entries, class Value>
std::vector<int32_t> Gather(const Entries& entries, Value value) {
	std::vector<int32_t> values;
	for (const auto& entry : entries) {
		// Skipped entries leave no gap: items 12, 0 and 30 give two values, at 0 and 1. Names and
		// numbers pass the same test, which keeps them matched by index.
		if (entry.item > 0) values.push_back(value(entry));
	}
	return values;
}

// Both lists must come from the same entries, since nums is read at each index of names. Slots
// after the last name are left as they were.
void FillSlots(const std::vector<int32_t>& names, const std::vector<int32_t>& nums) {
	for (int32_t i = 0; i < int32_t(names.size()); i++) {
		Msg::MessageManager::Instance()->SetArgMessage(names[i], i);
		Msg::MessageManager::Instance()->SetArgNum(nums[i], i);
	}
}

}

void QuestInfo::UpdateQuestStep(bool noticeTodoChange) {
	for (auto& [id, quest] : _questData) {
		// With true the test also lets through good turns that are on offer but not taken.
		// Whatever fails it falls back to Start.
		if (!IsReceivedOrder(quest.QuestOrder, true)) {
			quest.CurrentStep = Step::Start;
			continue;
		}
		// Must be read before the update below overwrites it, or no change would be seen.
		const Step before = quest.CurrentStep;
		UpdateAndGetQuestStep(id);
		if (!noticeTodoChange || !IsTodoQuestId(id)) continue;
		if (quest.CurrentStep != before) {
			// The balloons go by the stored step, so they can move only after the update.
			// Listeners hear of the change after that.
			SetToDoBalloonIgnoreObject(QuestId(id));
			TodoChangedEvent(QuestId(id), SlotOf(quest.Type));
		}
		// Sent even when the step is the same, because one of several lines can change while the
		// request stays unfinished.
		TodoRequestItemStateChangedEvent(quest.TodoViewState, SlotOf(quest.Type));
	}
}

Step QuestInfo::UpdateAndGetQuestStep(Id<QUESTPARAM> questId) {
	const Step step = CanFinishQuestAndUpdateRequestFlag(questId.Key()) ? Step::CanFinish : Step::Start;
	_questData[questId].CurrentStep = step;
	return step;
}

bool QuestInfo::CanFinishQuestAndUpdateRequestFlag(QuestId questId) {
	const QUESTPARAM& quest = Row(questId);
	Lines& lines = _questData[questId].TodoViewState;
	// A target of trees, stones or grass takes precedence over the request type; -1 means there is
	// none.
	if (quest.quest_target_param != -1) return UpdateTargetGroup(quest, lines);
	switch (RequestType(quest.RequestType)) {
	case RequestType::None:
	case RequestType::Item:
		return quest.quest_type == QUESTTYPE::Common ? IsExistRequestItems(questId)
													 : GetTodoViewStatusByRequests(quest, lines);
	case RequestType::Flag:
		return GetTodoViewStatusByFlag(quest, lines);
	}
	// A request type not handled above asks for nothing that could hold the request back.
	return true;
}

// The marks over villagers follow TodoChangedEvent by themselves.
void QuestInfo::SetToDoBalloonIgnoreObject(QuestId todoId) const {
	// Once everything is there, the balloon of the next step is placed and those of the single
	// tasks are left where they are.
	if (GetQuestStep(todoId) == Step::CanFinish && Row(todoId).todo_next_info) {
		MoveBalloonToPlace(Row(todoId).todo_next_info, todoId, QuestNorticeBalloon::NEXT_STEP);
		return;
	}
	const auto lines = GetTodoRequestParams(todoId);
	for (std::size_t i = 0; i < lines.size() && lines[i]; i++) MoveBalloonToPlace(lines[i], todoId, int(i));
}

QuestInfo::Clearing QuestInfo::GetClearing(Id<QUESTPARAM> questId) {
	if (Row(questId).quest_target_param == -1) return {};
	const QUESTTARGETPARAM& target = TableAccessor::QuestTargetParam()->Item(Row(questId).quest_target_param);
	Clearing clearing;
	for (const int32_t group : target.target_id) {
		const Clearing ofGroup = ClearingOf(target, group);
		clearing.done += ofGroup.done;
		clearing.all += ofGroup.all;
	}
	// Grass must be cut to the sum of its groups, while trees and stones have a fixed number. With
	// 3 of 5 and 4 of 5 done, grass stands at 7 of 10; trees with num 8 stand at 7 of 8.
	if (QuestTargetType(target.target_type) != QuestTargetType::Grass) clearing.all = target.num;
	return clearing;
}

QuestId QuestInfo::GetTodoQuestId(Id<QUESTTYPE> type) const {
	return HasSlot(type) ? _todoQuestIds[SlotOf(type)] : QUESTPARAM::None;
}

void QuestInfo::SetTodoQuestId(Id<QUESTTYPE> type, Id<QUESTPARAM> questId) {
	if (!HasSlot(type)) return;
	const QuestData& quest = _questData[questId];
	const QuestType slot = SlotOf(type);
	_todoQuestIds[slot] = questId.Key();
	if (questId != 0) {
		UpdateAndGetQuestStep(questId);
		SetToDoBalloonIgnoreObject(questId.Key());
	}
	TodoChangedEvent(questId.Key(), slot);
	// The reference taken above sees the lines that UpdateAndGetQuestStep has just written.
	if (questId != 0) TodoRequestItemStateChangedEvent(quest.TodoViewState, slot);
}

// Id 0 means no request, so it does not count as followed even when the slot is empty.
bool QuestInfo::IsTodoQuestId(Id<QUESTPARAM> questId) const {
	return questId != 0 && GetSameQuestTypeTodoQuestId(questId) == questId.Key();
}

// The span points into the table row and owns nothing. Flag requests have their lines in a
// separate group row.
std::span<const QUESTTODOPARAM::Defs> QuestInfo::GetTodoRequestParams(Id<QUESTPARAM> questId) {
	const QUESTPARAM& quest = Row(questId);
	if (RequestType(quest.RequestType) != RequestType::Flag) return quest.todo_info.elements;
	return TableAccessor::QuestTodoParamGroup()->Item(quest.todo_info_on_flag).todoParams.elements;
}

// Repeats the current state for listeners without working out any step again. Empty slots are
// announced too, so that a listener can clear what it shows.
void QuestInfo::ReInvokeOnChangeTodoQuest() {
	for (int32_t slot = 0; slot < TODO_SLOTS; slot++) {
		if (_todoQuestIds[slot]) SetToDoBalloonIgnoreObject(_todoQuestIds[slot]);
		TodoChangedEvent(_todoQuestIds[slot], QuestType(slot));
	}
}

bool QuestInfo::IsQuestRequestItem(Id<ITEMPARAM> id, QuestType& type) const {
	const auto& kinds = *TableAccessor::QuestType();
	const int32_t quality = TableAccessor::ItemParam()->quality(id);
	const auto asksForIt = [&](const auto& request) {
		return request.item && ItemInfo::IsSameItem(id, request.item) && quality >= request.quality;
	};
	type = QUESTTYPE::None;
	bool isAskedFor = false;
	for (const auto& [questId, quest] : _questData) {
		// A lower priority value wins and a tie goes to the later request: after one with 2, a 3
		// is skipped and a 1 or another 2 replaces it. The priority of None is the upper limit at
		// the start. Requests merely on offer do not count.
		if (!IsReceivedOrder(quest.QuestOrder, false) || kinds.priority(quest.Type) > kinds.priority(type)) continue;
		if (std::ranges::none_of(Row(questId).Request, asksForIt)) continue;
		type = quest.Type;
		isAskedFor = true;
	}
	return isAskedFor;
}

// True for a request without any items, since empty entries are not missing.
bool QuestInfo::IsExistRequestItems(Id<QUESTPARAM> questId) {
	for (int entry = 0; entry < ENTRIES; entry++) {
		if (IsMissing(questId, entry)) return false;
	}
	return true;
}

std::vector<int32_t> QuestInfo::GetRequestItemNames(Id<QUESTPARAM> questId) {
	return Gather(Row(questId).Request, [](const auto& request) { return NameOf(request.item, request.num); });
}

std::vector<int32_t> QuestInfo::GetRequestItemNums(Id<QUESTPARAM> questId) {
	return Gather(Row(questId).Request, [](const auto& request) { return request.num; });
}

std::vector<int32_t> QuestInfo::GetRewordItemNames(Id<QUESTPARAM> questId) {
	return Gather(Row(questId).Reword, [](const auto& reward) {
		// A photo filter has one fixed name, so the item table is not asked for it.
		return reward.type == QUESTREWORDTYPE::PhotoFilter ? MsgId::PHOTO_FILTER : NameOf(reward.item, reward.num);
	});
}

std::vector<int32_t> QuestInfo::GetRewordItemNums(Id<QUESTPARAM> questId) {
	return Gather(Row(questId).Reword, [](const auto& reward) { return reward.num; });
}

// Starts at slot 0, as SetRewordItemNameNumToSlot does, so whichever is called later overwrites
// the first slots of the other.
void QuestInfo::SetRequestItemNameNumToSlot(Id<QUESTPARAM> questId) {
	FillSlots(GetRequestItemNames(questId), GetRequestItemNums(questId));
}

void QuestInfo::SetRewordItemNameNumToSlot(Id<QUESTPARAM> questId) {
	FillSlots(GetRewordItemNames(questId), GetRewordItemNums(questId));
}

}

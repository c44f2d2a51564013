/*
 * Implements the shared course of action states: one clip, a clip or a time span, and a chain of
 * phases, along with helpers for what a character holds. Begin fires the first trigger and resets
 * the progress; OnUpdate then asks whether the running clip is over and fires the next trigger.
 */
#include "game/player/actionstate/ActionPatterns.h"

#include "engine/base/EnumNames.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ToolParam.h"

namespace chara {

void ActionStateOneShot::Begin() {
	ActionStateBase::Begin();
	Play(_trigger);
	_finish = false;
}

void ActionStateOneShot::OnUpdate(float dt) {
	if (!_finish && IsOver(dt)) Finish();
}

void ActionStateOneShot::Finish() {
	SetTrigger("Finish");
	_finish = true;
}

void ActionStateTimed::Begin() {
	ActionStateOneShot::Begin();
	_timer = 0;
	// Reset on each start, so a derived state has to set its LoopTime after this Begin, not
	// before.
	LoopTime = -1;
}

bool ActionStateTimed::IsOver(float dt) {
	if (LoopTime > 0) _timer += dt;
	return LoopTime > 0 ? _timer > LoopTime : LoopTime < 0 && IsFinishedAnimation();
}

void ActionStatePhased::Begin() { Start(_trigger); }

void ActionStatePhased::Start(std::string_view trigger, State state) {
	ActionStateBase::Begin();
	Play(trigger);
	_state = state;
}

void ActionStatePhased::Enter(State state) { Enter(state, EnumName(state)); }

void ActionStatePhased::Enter(State state, std::string_view trigger) {
	SetTrigger(trigger);
	_state = state;
}

bool ActionStatePhased::Advance(State from, State to) {
	// With an animator, a trigger just set makes IsFinishedAnimation false until the new clip
	// shows, so chained calls cannot rush through several phases in one update.
	if (_state != from || !IsFinishedAnimation()) return false;
	Enter(to);
	return true;
}

bool ActionStatePhased::Settle() {
	if (_state != State::Out || !(IsStickMoved() || IsFinishedAnimation())) return false;
	Enter(State::Finish);
	return true;
}

void ActionStateOpenLoopClose::Begin() {
	ActionStatePhased::Begin();
	// A derived state that wants another count, or an endless loop, sets it after this Begin.
	LoopCount = 1;
}

void ActionStateOpenLoopClose::OnUpdate(float dt) {
	if (_state == State::Loop) {
		if (IsLoopOver()) Enter(State::Out);
	} else if (!Advance(State::In, State::Loop)) {
		Advance(State::Out, State::Finish);
	}
}

void hands::TakeTool(CharacterBase& owner, ITEMCATEGORY::Defs tool) {
	owner.AttachItem(GameInfo::Instance()->ItemInfo().GetToolItemId(tool), false, false);
}

float hands::SpeedOf(ITEMCATEGORY::Defs tool) {
	return TableAccessor::ToolParam()->speed(GameInfo::Instance()->ItemInfo().GetToolParamId(tool));
}

void hands::TakeObject(CharacterBase& owner, STAGEOBJECTMODEL::Defs otherwise) {
	owner.AttachItem(owner.HandObject != STAGEOBJECTMODEL::None ? owner.HandObject : otherwise, false);
}

void hands::DropObject(CharacterBase& owner) {
	// Cleared as well, so that the next TakeObject falls back to its `otherwise`.
	owner.HandObject = STAGEOBJECTMODEL::None;
	owner.DetachItem(false);
}

Ref<SceneObject> hands::HeldIn(Ref<SceneObject> hand) {
	return hand && hand->ChildCount() > 0 ? &hand->Child(0) : nullptr;
}

} // namespace chara

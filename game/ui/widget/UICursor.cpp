/*
 * Eases the cursor's position and scale towards their goals, a step each frame in OnUpdate. Show
 * claims it for one kind of work, and Hide stops both animations where they are.
 */
#include "game/ui/widget/UICursor.h"

#include "engine/base/Time.h"
#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"

COMPONENT(UICursor)

void UICursor::Publish(Publisher& fields) {
	fields.Optional("cursor", &UICursor::_cursor);
	fields.Optional("boxCollider", &UICursor::_boxCollider);
}

void UICursor::OnStart() {
	// Show may have come before the start; then the cursor stays visible.
	if (_cursor && !_isShow) _cursor->SetActive(false);
}

void UICursor::Show(LockedType lockedType) {
	_lockType = lockedType;
	if (_cursor) _cursor->SetActive(true);
	// The present place becomes the goal, so a Move to it starts nothing.
	_goalPos = Host().Position();
	_goalScale = Host().LocalScale();
	_isShow = true;
}

void UICursor::Hide(LockedType lockedType) {
	if (lockedType != _lockType) return;
	_lockType = LockedType::None;
	if (_cursor) _cursor->SetActive(false);
	_posAnim.Stop();
	_scaleAnim.Stop();
	_isShow = false;
}

void UICursor::Move(Vector3 pos) {
	// Callers may repeat the same goal each frame; restarting the 0.1 s each time would keep the
	// cursor from arriving.
	if (pos == _goalPos) return;
	_goalPos = pos;
	Vector3 now;
	_posAnim.Start(Host().Position(), pos, AnimTime, now, util::anim::Easing::Linear);
}

void UICursor::Scale(Vector3 scale) {
	if (scale == _goalScale) return;
	_goalScale = scale;
	Vector3 now;
	_scaleAnim.Start(Host().LocalScale(), scale, AnimTime, now, util::anim::Easing::Linear);
}

void UICursor::MoveImmediately(Vector3 pos) { Host().SetPosition(pos); }
void UICursor::ScaleImmediately(Vector3 scale) { Host().SetLocalScale(scale); }

void UICursor::OnUpdate() {
	Vector3 value;
	if (_posAnim.Update(Time::Delta(), value)) Host().SetPosition(value);
	if (_scaleAnim.Update(Time::Delta(), value)) Host().SetLocalScale(value);
}

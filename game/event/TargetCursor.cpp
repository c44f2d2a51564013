/*
 * Keeps one cursor object per cursor type and puts the right one above a target. Show looks up the
 * pattern, switches off cursors of other types, then places and switches on its own; Hide switches
 * off the last one shown.
 */
#include "game/event/TargetCursor.h"

#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "masterdata/CursorType.h"

namespace evet {

Ref<SceneObject> TargetCursor::GetCursor(int32_t cursorId) {
	// The lookup adds an empty entry for a new id, which the next line fills.
	Ref<SceneObject>& cursor = _cursors[cursorId];
	if (!cursor) cursor = UIManager::Instance()->GetTemplate(TableAccessor::CursorType()->Item(cursorId).path)->Copy();
	return cursor;
}

Ref<SceneObject> TargetCursor::GetCursorTrans(int32_t cursorId) const {
	// Uses find, since a plain query must not add entries.
	const auto found = _cursors.find(cursorId);
	return found == _cursors.end() ? nullptr : found->second;
}

void TargetCursor::Show(CURSORPATTERN::Defs type, const SceneObject& above) {
	if (type == CURSORPATTERN::None) return Hide();
	const CURSORPATTERN& pattern = TableAccessor::CursorPattern()->Item(type);
	for (const auto& [cursorId, cursor] : _cursors) {
		if (cursor && cursorId != pattern.type) cursor->SetActive(false);
	}
	_cursor = GetCursor(pattern.type);
	const Vector3 angles = _cursor->EulerAngles();
	_cursor->SetPosition(above.Position() + Vector3::Up * pattern.offset_y);
	// Only the turn about the vertical axis follows the target; the cursor keeps its own tilt.
	_cursor->SetEulerAngles({angles.x, above.EulerAngles().y, angles.z});
	_cursor->SetLocalScale(Vector3::One * pattern.scale);
	_cursor->SetActive(true);
}

void TargetCursor::Hide() {
	if (_cursor) _cursor->SetActive(false);
}

} // namespace evet

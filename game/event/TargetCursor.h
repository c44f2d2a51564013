#pragma once

#include "engine/base/Object.h"
#include "masterdata/CursorPattern.h"

#include <map>

class SceneObject;

namespace evet {

// A mark above the object that an event would be about. One of each type is made when it is first needed.
class TargetCursor {
public:
	Ref<SceneObject> GetCursor(int32_t cursorId);
	Ref<SceneObject> GetCursorTrans(int32_t cursorId) const; // none until it has been created
	void Show(CURSORPATTERN::Defs type, const SceneObject& above);
	void Hide();

private:
	std::map<int32_t, Ref<SceneObject>> _cursors;
	Ref<SceneObject> _cursor; // the last one that was shown
};

} // namespace evet

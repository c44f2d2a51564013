#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <string>
#include <string_view>

class SceneObject;

// Reads the screen as a player sees it, for the Playtester. A thing is named by its object ("Close"), by a
// path from any object above it ("CommonDialog/Buttons/Yes"), or by its text ("New Game"). A whole text is
// preferred to a part of one; mark-up and line breaks don't count.
class ScreenReader {
public:
	static Ref<SceneObject> FindNamed(std::string_view nameOrPath); // an active object, even if it is invisible
	static Ref<SceneObject> FindVisible(std::string_view shown);
	static Ref<SceneObject> FindButton(std::string_view shown); // the button that contains that text or object

	static bool CoversWorldAt(Vector2 place); // a touch there wouldn't reach the world
	static bool TakesTouches(SceneObject& button);
	// The button under the pad's cursor that is most closely related to this one; none without a cursor.
	static Ref<SceneObject> SelectedNear(SceneObject& button);

	static std::string TextOf(SceneObject& object); // of its first label, as one reads it
	static std::string Describe();                  // all texts and buttons, a line each
};

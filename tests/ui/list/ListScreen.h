#pragma once

#include "tests/PlayedGame.h"

#include <functional>
#include <vector>

class UIButtonBase;

// Of the pad.
namespace directions {
inline constexpr Vector2 Up{0, 1}, Down{0, -1}, Left{-1, 0}, Right{1, 0};
}

// Plays a screen of a test's own. What the test gives it as turn is called in every frame, as a screen calls
// its lists.
class ListScreen : public PlayedGame {
public:
	explicit ListScreen(std::string_view content);

	Ref<SceneObject> Find(std::string_view name) const { return _root->Find(name); }
	// Of the hidden object of that name, beside it.
	std::vector<Ref<UIButtonBase>> Copies(std::string_view name, int count) const;

	using PlayedGame::Press;
	using PlayedGame::Tap;
	void Tap(const SceneObject& object);
	void Press(Vector2 direction, int times = 1);
	void Hold(Vector2 direction, float seconds);
	void Submit() { Press(PadButton::A); }
	// The finger rests before it is lifted; or it leaves the glass while it moves, and then all comes to rest.
	void Drag(Vector2 from, Vector2 to);
	void Flick(Vector2 from, Vector2 to);

	std::function<void()> turn = [] {};

private:
	Ref<SceneObject> _root;
};

#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"

// The title: lifts the loading screen once its view of the village is there, signs the player in, and reads
// which saved games and settings there are.
// Stand-in: it has no menu, so nobody can begin to play.
class TitleUI : public Component {
public:
	static bool TestMode() { return false; }

	void OnStart() override { StartRoutine(Open()); }

private:
	Task<> Open();
	Task<> SignIn();
	void OnSystemDataRead(bool areSame);
	void OnGamesChosen() { _isRead = true; }

	Ref<SceneObject> _compare; // asks which games to keep
	bool _isRead = false;
};

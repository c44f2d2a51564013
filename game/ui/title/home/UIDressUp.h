#pragma once

#include "engine/world/Component.h"

class CharaMakeManager;

// Changing hair and clothes at the dresser. It pauses the field behind character creation's page of looks, and makes
// the player anew when a look has been chosen.
class UIDressUp : public Component {
public:
	void Initialize();
	void Open() { _visit = StartRoutine(Visit()); }
	bool IsFinished() const { return !_visit || !_visit->IsRunning(); }
	bool IsCanceled() const;

	static void Publish(Publisher& screen);

private:
	Task<> Visit();
	Task<> CreatePlayer();

	Ref<CharaMakeManager> _charaMakeManager;
	Ref<Routine> _visit;
};

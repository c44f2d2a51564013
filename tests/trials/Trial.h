#pragma once

#include "engine/base/Delegate.h"

#include <string>

#include <sys/types.h>

class Playtester;

// What the long trials share. CONTRIBUTING.md says how to run them.
namespace trial {

// A whole number from the environment.
int Setting(const char* name, int usual);

// Some work in a copy of this process, so that a crash or an endless loop ends only the copy.
class Copy {
public:
	Copy(int mostCpuSeconds, Delegate<void()> work);
	Copy(const Copy&) = delete;

	void Kill() const;
	// Waits for the end. Empty when the work has neither thrown nor logged an error, else what became of it.
	std::string Wait() const;

private:
	pid_t _process;
};

// No scene, menu, window or journey has the controls.
bool IsPlayerFree();

// Without the menus; both throw when they fail.
void Save(Playtester& game, int slot);
void Load(Playtester& game, int slot);

}

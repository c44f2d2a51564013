#pragma once

#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

// The clock, the calendar and the weather.
class DebugMenuConstructorEnvironment : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorEnvironment() : DebugMenuWindowConstructorBase("Environment") {}
	void CreateWindow() override;

private:
	void AddClock();
	void AddWeather();
	void AddCalendar();
};

// Starts and ends events, and sets single flags.
class DebugMenuConstructorEvent : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorEvent() : DebugMenuWindowConstructorBase("Event") {}
	void CreateWindow() override;
};

// Shows the event flags a hundred at a time, and edits one.
class DebugMenuConstructorEventFlag : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorEventFlag() : DebugMenuWindowConstructorBase("Event") {}
	void CreateWindow() override;

private:
	static constexpr int _dispRange = 100;

	int32_t FlagAt(int labelIndex) const { return _dispRange * _rollCount + labelIndex + 1; }
	void Choose(int& choice, int value);

	int _rollCount = 0;  // The chosen range,
	int _labelIndex = 0; // and the chosen flag in it.
};

// Travels anywhere.
class DebugMenuConstructorFastTravel : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorFastTravel() : DebugMenuWindowConstructorBase("ファストトラベル") {}
	void CreateWindow() override;

	static void OpenAllFastTravel(); // For the player, too.
	static void CloseAllFastTravel();
};

// Jumps into any scene.
class DebugMenuConstructorSceneChange : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorSceneChange() : DebugMenuWindowConstructorBase("シーン遷移") {}
	void CreateWindow() override;
};

// Builds the floors of the mine anew, or leads there.
class DebugMenuConstructorMine : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorMine() : DebugMenuWindowConstructorBase("鉱山") {}
	void CreateWindow() override;

private:
	void AddFloorEntries();
};

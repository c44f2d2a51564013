#pragma once

// Covers hide parts of a map that the story hasn't opened yet. Dellby's map has none attached.

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "masterdata/GroupFlag.h"

// An effect that shows only while a cover opens. It is open once any flag of its group is set, and stays so.
class WorldMapCoverBase : public Component {
public:
	virtual void SetUp();
	Task<> PlayOnOff(); // Plays its opening if that is due.
	bool GetNeedShowAnimation() const { return !_isOff && IsUnlocked(); }

	static void Publish(Publisher& piece);

protected:
	bool _isOff = false; // It is open.

private:
	bool IsUnlocked() const;

	GROUPFLAG::Defs _flag{};
};

// The cover itself, which shows until it has opened.
class WorldMapCover : public WorldMapCoverBase {
public:
	void SetUp() override;
};

// Opens all covers below it that are due, together with their effects.
class WorldMapCoverControl : public Component {
public:
	void Init();
	void ApplyFlags(); // without any animation
	bool GetNeedShowAnimation();
	Vector3 FocusPosition() const { return _focusPosition; } // of the last cover that was found to be due
	Task<> PlayOpenAnimation();

	static void Publish(Publisher& control);

private:
	Ref<SceneObject> _effectRoot; // may be none
	std::vector<Ref<WorldMapCover>> _coverElements;
	std::vector<Ref<WorldMapCoverBase>> _coverEffects;
	Vector3 _focusPosition;
};

#pragma once

// Covers hide parts of a map that the story hasn't opened yet. Dellby's map has none attached.

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "masterdata/GroupFlag.h"

// An effect that shows only while a cover opens. It is open once any flag of its group is set, and stays so.
class WorldMapCoverBase : public Component {
public:
	virtual void SetUp();
	Task<> PlayOnOff(); // uncovers the area if it has just been unlocked
	bool GetNeedShowAnimation() const { return !_isOff && IsUnlocked(); }

	static void Publish(Publisher& piece);

protected:
	bool _isOff = false; // the area is uncovered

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
	void ApplyFlags(); // updates it without an animation
	bool GetNeedShowAnimation();
	Vector3 FocusPosition() const { return _focusPosition; } // of the last cover that was found to be due
	Task<> PlayOpenAnimation();

	static void Publish(Publisher& control);

private:
	Ref<SceneObject> _effectRoot; // optional
	std::vector<Ref<WorldMapCover>> _coverElements;
	std::vector<Ref<WorldMapCoverBase>> _coverEffects;
	Vector3 _focusPosition;
};

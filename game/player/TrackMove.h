#pragma once

#include "engine/base/Math.h"

struct INPUTSETTING;

namespace chara {

// Converts the position of a finger that is held on the field into a direction on the screen: from the player
// towards the finger. Points are shares of the screen's width and height.
class TrackMove {
public:
	void Configure(const INPUTSETTING& setting);
	void Begin() { _isTrackNear = false; }

	// A unit vector, or zero while the finger is on the player.
	Vector2 UpdateTrackMove(Vector2 finger, Vector2 player);

private:
	Vector2 GetCorrectedVector(Vector2 point) const;
	Vector2 CorrectInputDir(Vector2 fingerEdge, Vector2 inputDir);

	// Squared distances from the player to the finger: below the near one the player stops, above the far one they
	// walk.
	float _thresholdNearDisSqr = 0.02f, _thresholdFarDisSqr = 0.05f;
	float _thresholdCorrectRate = 0.1f; // width of the margin at the screen's edges
	float _thresholdOffCorrectDeg = 150;
	bool _isTrackNear = false;
	bool _isCorrecting = false;
};

}

#pragma once

#include "engine/base/Math.h"

struct INPUTSETTING;

namespace chara {

// Turns a finger that is held on the field into a direction on the screen: from the player towards the finger.
// Points are shares of the screen's width and height.
class TrackMove {
public:
	void Configure(const INPUTSETTING& setting);
	void Begin() { _isTrackNear = false; }

	// Of length 1, or zero while the finger rests on the player.
	Vector2 UpdateTrackMove(Vector2 finger, Vector2 player);

private:
	Vector2 GetCorrectedVector(Vector2 point) const;
	Vector2 CorrectInputDir(Vector2 fingerEdge, Vector2 inputDir);

	// The walk stops inside the near distance, and begins again only beyond the far one.
	float _thresholdNearDisSqr = 0.02f, _thresholdFarDisSqr = 0.05f;
	float _thresholdCorrectRate = 0.1f; // width of the band along the screen's edges
	float _thresholdOffCorrectDeg = 150;
	bool _isTrackNear = false;
	bool _isCorrecting = false;
};

}

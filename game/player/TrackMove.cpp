#include "game/player/TrackMove.h"

#include "masterdata/InputSetting.h"

namespace chara {

void TrackMove::Configure(const INPUTSETTING& setting) {
	_thresholdNearDisSqr = setting.threshold_track_near * setting.threshold_track_near;
	_thresholdFarDisSqr = setting.threshold_track_far * setting.threshold_track_far;
	_thresholdCorrectRate = setting.threshold_correct_rate;
	_thresholdOffCorrectDeg = setting.threshold_off_correct_deg;
}

Vector2 TrackMove::UpdateTrackMove(Vector2 finger, Vector2 player) {
	const Vector2 inputDir = finger - player;
	if (GetCorrectedVector(player) != Vector2::Zero) return CorrectInputDir(GetCorrectedVector(finger), inputDir);
	_isTrackNear = inputDir.SqrLength() <= (_isTrackNear ? _thresholdFarDisSqr : _thresholdNearDisSqr);
	return _isTrackNear ? Vector2::Zero : inputDir.Normalized();
}

// Towards the edges in whose band the point lies.
Vector2 TrackMove::GetCorrectedVector(Vector2 point) const {
	const auto edge = [&](float at) {
		return at <= _thresholdCorrectRate ? -1.0f : at >= 1 - _thresholdCorrectRate ? 1.0f : 0.0f;
	};
	return Vector2{edge(point.x), edge(point.y)}.Normalized();
}

// No finger reaches beyond a player who is shown at the screen's edge, so one that lies on them means
// "on, towards that edge", and goes on meaning it when the player has walked past it.
Vector2 TrackMove::CorrectInputDir(Vector2 fingerEdge, Vector2 inputDir) {
	const bool holds = _isCorrecting && Angle(fingerEdge, inputDir) > _thresholdOffCorrectDeg;
	_isCorrecting = holds || inputDir.SqrLength() <= _thresholdNearDisSqr;
	return _isCorrecting ? fingerEdge : inputDir.Normalized();
}

}

/*
 * Turns the point given at each update into one of four callbacks, by comparing whether it lies
 * inside the track's outline now with the answer kept from the update before.
 */
#include "game/contests/TournamentAreaChecker.h"

#include "engine/animation/Path.h"

namespace tournament {

void TournamentAreaChecker::Initialize(Ref<PathTrack> track) {
	_trackAsset = track;
	_beforeIn = false;
}

void TournamentAreaChecker::OnUpdate(Vector3 point) {
	const bool isIn = IsInPoint_CrossingNumber(point);
	const auto& tell = isIn ? (_beforeIn ? OnAreaInStay : OnAreaEnter) : (_beforeIn ? OnAreaExit : OnAreaOutStay);
	if (tell) tell();
	_beforeIn = isIn;
}

// A ray from an inner point towards +x crosses an odd number of edges.
bool TournamentAreaChecker::IsInPoint_CrossingNumber(Vector3 point) const {
	const int count = _trackAsset->PointCount();
	bool isIn = false;
	for (int i = 0; i < count; i++) {
		const Vector3 from = _trackAsset->PointAt(i), to = _trackAsset->PointAt((i + 1) % count);
		// An end exactly at point.z counts as below, so a corner shared by two edges isn't counted
		// twice. Level edges are skipped as well, which keeps the divisor below from being zero.
		if ((from.z <= point.z) == (to.z <= point.z)) continue;
		if (point.x < from.x + (point.z - from.z) / (to.z - from.z) * (to.x - from.x)) isIn = !isIn;
	}
	return isIn;
}

}

#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/base/Object.h"

class PathTrack;

namespace tournament {

// Tells when a point enters and leaves the ground that a track's points enclose. Heights play no part.
class TournamentAreaChecker {
public:
	Delegate<void()> OnAreaEnter, OnAreaExit, OnAreaInStay, OnAreaOutStay;

	void Initialize(Ref<PathTrack> track);
	void OnUpdate(Vector3 point);
	bool IsInPoint_CrossingNumber(Vector3 point) const;

private:
	Ref<PathTrack> _trackAsset;
	bool _beforeIn = false;
};

}

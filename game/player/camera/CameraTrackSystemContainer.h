#pragma once

#include "engine/animation/Path.h"

#include <vector>

namespace cam {

// A course for the scripted camera: a path, and the camera's angles at its way points. The camera keeps
// one speed all along, however the way points are spaced.
class CameraTrackSystemContainer : public Component {
public:
	struct Pose {
		Vector3 position;
		Vector3 angles; // Euler degrees
	};

	// Measures the course; false when it has no length. Way points without angles keep the last known ones.
	bool SetUpAnimationData(Vector3 ownerAngles);
	// For a progress from 0 to 1. Angles blend as they are written, also the long way round.
	Pose PoseAt(float progress) const;
	// The way point that the camera is heading for.
	Vector3 NextWayPoint(float progress) const { return SegmentAt(progress).piece.At(1); }

	static void Publish(Publisher& fields);

private:
	struct Segment {
		PathPiece piece;
		float start, share; // of the whole progress
		Vector3 fromAngles, toAngles;
	};

	Vector3 GetWayPointRotate(int index, Vector3 fallback) const;
	const Segment& SegmentAt(float progress) const;

	Ref<PathTrack> _pathTrack;
	int _endWayPointIndex = 1; // so many segments are played
	std::vector<Vector3> _wayPointRotate;
	std::vector<Segment> _segments;
};

}

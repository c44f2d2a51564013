#pragma once

#include "engine/animation/Path.h"

#include <vector>

namespace cam {

// A path for the scripted camera, with the camera's angles at its way points. The speed is constant,
// independent of the distances of the way points.
class CameraTrackSystemContainer : public Component {
public:
	struct Pose {
		Vector3 position;
		Vector3 angles; // Euler degrees
	};

	// Measures the path; false when its length is 0. Way points without angles get those of the previous one.
	bool SetUpAnimationData(Vector3 ownerAngles);
	// The pose at a progress from 0 to 1. Angles are interpolated as numbers, not in the shorter direction.
	Pose PoseAt(float progress) const;
	// The way point that the camera is heading for.
	Vector3 NextWayPoint(float progress) const { return SegmentAt(progress).piece.At(1); }

	static void Publish(Publisher& fields);

private:
	struct Segment {
		PathPiece piece;
		float start, share; // of the whole path, 0 to 1
		Vector3 fromAngles, toAngles;
	};

	Vector3 GetWayPointRotate(int index, Vector3 fallback) const;
	const Segment& SegmentAt(float progress) const;

	Ref<PathTrack> _pathTrack;
	int _endWayPointIndex = 1; // number of segments that are played
	std::vector<Vector3> _wayPointRotate;
	std::vector<Segment> _segments;
};

}

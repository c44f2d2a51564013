/*
 * Turns a path into segments measured by their share of its length, so that a pose can be read for
 * a progress once SetUpAnimationData has returned true.
 */
#include "game/player/camera/CameraTrackSystemContainer.h"

#include "engine/world/Publish.h"

namespace cam {

COMPONENT(CameraTrackSystemContainer)

void CameraTrackSystemContainer::Publish(Publisher& fields) {
	fields.Required("pathTrack", &CameraTrackSystemContainer::_pathTrack);
	fields.Optional("endWayPointIndex", &CameraTrackSystemContainer::_endWayPointIndex);
	fields.Optional("wayPointRotate", &CameraTrackSystemContainer::_wayPointRotate);
}

Vector3 CameraTrackSystemContainer::GetWayPointRotate(int index, Vector3 fallback) const {
	return index < int(_wayPointRotate.size()) ? _wayPointRotate[index] : fallback;
}

bool CameraTrackSystemContainer::SetUpAnimationData(Vector3 ownerAngles) {
	_segments.clear();
	float length = 0;
	Vector3 angles = GetWayPointRotate(0, ownerAngles);
	for (int i = 0; i < Min(_endWayPointIndex, _pathTrack->PointCount()) && _pathTrack->Next(i) >= 0; i++) {
		const PathPiece piece = _pathTrack->PieceFrom(i);
		const Vector3 next = GetWayPointRotate(i + 1, angles);
		// Pieces without length are left out, as PoseAt divides by the share; their end angles
		// still carry over to the next piece.
		if (piece.Length() > 0) _segments.push_back({piece, length, piece.Length(), angles, next});
		length += piece.Length();
		angles = next;
	}
	// Lengths of 3 and 1 give starts of 0 and 0.75 and shares of 0.75 and 0.25, so progress 0.875
	// is halfway along the second.
	for (Segment& segment : _segments) {
		segment.start /= length;
		segment.share /= length;
	}
	return !_segments.empty();
}

const CameraTrackSystemContainer::Segment& CameraTrackSystemContainer::SegmentAt(float progress) const {
	for (const Segment& segment : _segments) {
		if (progress < segment.start + segment.share) return segment;
	}
	// Progress 1 lies below no segment's end and gets here, so the list must not be empty.
	return _segments.back();
}

CameraTrackSystemContainer::Pose CameraTrackSystemContainer::PoseAt(float progress) const {
	const Segment& segment = SegmentAt(progress);
	const float along = Clamp01((progress - segment.start) / segment.share);
	return {segment.piece.At(along), Lerp(segment.fromAngles, segment.toAngles, along)};
}

}

/*
 * Publishes the track's bound object as "group" and plays the animation named by a clip when it
 * starts.
 */
#include "game/ui/tween/BTweenGroupTrack.h"

#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenGroup.h"

void TweenTrack::Publish(Publisher& track) {
	Track::Publish(track);
	track.Optional("group", &TweenTrack::_bound);
}

COMPONENT(BTweenGroupTrack)
void BTweenGroupTrack::OnClipStart(const TrackClip& clip) { PlayOn<BTweenGroup>(clip); }

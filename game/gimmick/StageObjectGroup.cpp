/*
 * Turns the marker children of a group into a list of places, and later stands models on them.
 * TakePlaces has to run before Install: models become children too, and one without a
 * PartMapFieldEntityBase would be taken for a marker and destroyed.
 */
#include "game/gimmick/StageObjectGroup.h"

#include "engine/navigation/NavMeshObstacle.h"
#include "engine/world/Publish.h"
#include "game/event/EventController.h"

void AdditiveEventInfo::Publish(Publisher& info) {
	info.Required("index", &AdditiveEventInfo::Index);
	info.Required("event", &AdditiveEventInfo::EventUid);
	info.Required("distance", &AdditiveEventInfo::Distance);
}

void StageObjectGroup::Publish(Publisher& group) {
	group.Optional("additiveEvents", &StageObjectGroup::_additiveEvList);
}

std::vector<StageObjectGroup::Place> StageObjectGroup::TakePlaces() {
	std::vector<Place> places;
	for (int32_t index = 0; index < Host().ChildCount(); index++) {
		SceneObject& marker = Host().Child(index);
		// Children that are entities themselves aren't markers, yet they count in the index.
		if (marker.Get<PartMapFieldEntityBase>()) continue;
		places.push_back({index, marker.Position(), marker.Rotation(), {}});
		// The loop relies on the child staying in the list until later. If it left at once, the
		// next marker would move to this index and be skipped.
		marker.Destroy();
	}
	for (const AdditiveEventInfo& info : _additiveEvList) {
		// Events for a place that doesn't exist are ignored.
		if (info.Index >= 0 && info.Index < std::ssize(places))
			places[std::size_t(info.Index)].additiveEvents.push_back(info);
	}
	return places;
}

Ref<evet::EventController> StageObjectGroup::Install(SceneObject& model, const Place& place, float obstacleRadius,
													 const std::vector<evet::EventData>& events) {
	model.SetParent(&Host(), false);
	model.SetPose(place.position, place.rotation);
	// The index tells equal models apart: "Tree" at index 3 becomes "Tree3".
	model.SetName(model.Name() + std::to_string(place.index));
	model.Add<NavMeshObstacle>()->radius = obstacleRadius;
	const Ref<evet::EventController> controller = model.Add<evet::EventController>();
	for (const evet::EventData& event : events) controller->AddEvent(event);
	for (const AdditiveEventInfo& info : place.additiveEvents) controller->AddEvent(info.EventUid, info.Distance, 0);
	return controller;
}

#pragma once

#include "game/field/PartMapFieldEntityBase.h"
#include "game/gimmick/IStageObject.h"

#include <vector>

namespace evet {
class EventController;
struct EventData;
}

// What groups of trees and of rocks share. Each child of the group's object marks the place of one of them, and its
// index among the children is that of its saved record: the order of the children must never change.
class StageObjectGroup : public PartMapFieldEntityBase {
public:
	struct Place {
		int32_t index;
		Vector3 position;
		Quaternion rotation;
		std::vector<AdditiveEventInfo> additiveEvents;
	};

	// Stands a loaded model at its place. It gets an obstacle for paths, and a controller with these events and then
	// the place's own: of equal priorities the earlier one wins.
	Ref<evet::EventController> Install(SceneObject& model, const Place& place, float obstacleRadius,
									   const std::vector<evet::EventData>& events);

	static void Publish(Publisher& fields);

protected:
	// Reads the places, and removes the children that have marked them.
	std::vector<Place> TakePlaces();

private:
	std::vector<AdditiveEventInfo> _additiveEvList;
};

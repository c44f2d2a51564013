#pragma once

#include "engine/world/Component.h"
#include "game/field/PartMapContext.h"
#include "game/masterdata/Id.h"

struct FISHINGSPOT;
namespace fishing {
class FishingController;
}

// The floor at the bottom of a section: a lake to fish in, a way out and a way on. It comes after the map has been
// set up, so it gives its fishing spots their turns itself.
class MineRestAreaControll : public Component {
public:
	Task<> Init(PartMapContext context, bool isLastFloor, Id<FISHINGSPOT> spotId);
	Vector3 GetStartPos() const;
	void ExternalUpdate(float dt);

	static void Publish(Publisher& fields);

private:
	Ref<SceneObject> _startPosition;
	Ref<SceneObject> _nextStair;
	Ref<SceneObject> _fishingRoot;
	std::vector<Ref<fishing::FishingController>> _fishingControllers;
};

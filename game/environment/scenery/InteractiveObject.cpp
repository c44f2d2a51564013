/*
 * Copies the positions of its transforms into a global shader array of fixed length each frame,
 * with the fourth component at 0.
 */
#include "game/environment/scenery/InteractiveObject.h"

#include "engine/picture/Properties.h"
#include "engine/world/Publish.h"

COMPONENT(InteractiveObject)

void InteractiveObject::Publish(Publisher& fields) { fields.Optional("transforms", &InteractiveObject::transforms); }

void InteractiveObject::OnUpdate() {
	static const PropertyId positions("_PositionMoving");
	constexpr Vector3 farAway = {0, 9999, 0};
	for (std::size_t i = 0; i < posList.size(); i++) {
		// A missing or empty entry is moved 9999 up, so that its slot keeps no old position.
		const Vector3 at = i < transforms.size() && transforms[i] ? transforms[i]->Position() : farAway;
		posList[i] = {at.x, at.y, at.z, 0};
	}
	GlobalProperties().SetVectors(positions, posList);
}

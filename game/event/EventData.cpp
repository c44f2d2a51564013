/*
 * Fills an event description from content and derives the two values that it caches. Content may
 * give the event by number or by key, and a key that no event list has fails the read.
 */
#include "game/event/EventData.h"

#include "engine/physics/Collider.h"
#include "engine/world/Publish.h"
#include "game/event/EventDataAccessor.h"

namespace evet {

void ReadField(const ContentValue& value, EventUid& field, ContentReader&) {
	if (value.Is(ContentValue::Kind::Number)) {
		field = value.Integer();
	} else if (const std::optional<int32_t> uid = EventDataAccessor::FindUid(value.Text())) {
		field = *uid;
	} else {
		value.Fail("no such event: '" + value.text + "'");
	}
}

void EventData::Publish(Publisher& fields) {
	fields.Required("event", &EventData::EventUID);
	fields.Optional("distance", &EventData::Distance);
	fields.Optional("priority", &EventData::Priority);
	fields.Optional("collider", &EventData::Collider);
	fields.Optional("ignore", &EventData::Ignore);
}

EventData EventData::InitRuntimeData() {
	_distanceSqr = Distance * Distance;
	// Throws when the uid falls in a list's range but has no row there.
	_invocationType = EventDataAccessor::invocation_type(EventUID);
	return *this;
}

} // namespace evet

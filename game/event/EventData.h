#pragma once

#include "engine/base/Object.h"
#include "masterdata/EVENTINVOCATIONTYPE.h"

#include <vector>

class Collider;
class ContentReader;
class Publisher;
struct ContentValue;

namespace evet {

// The uid of an event in any of the event lists, as a field that content fills by key ('Sleep') or by number.
struct EventUid {
	int32_t value = 0;

	EventUid(int32_t uid = 0) : value(uid) {}
	operator int32_t() const { return value; }
};
void ReadField(const ContentValue& value, EventUid& field, ContentReader&);

// One event that an object offers. In content:
//
//	{ event = 'Sleep', distance = 1.5, priority = 1 }
//	{ event = 'WarpEvent_In', collider = '.' }
struct EventData {
	EventUid EventUID;
	float Distance = 0;       // the reach of a touch, in metres
	int32_t Priority = 0;     // among the events of one object the highest wins
	Ref<::Collider> Collider; // the volume of a trigger event
	int32_t Ignore = 0;       // not 0: the reach is horizontal; from 1 on, also the greatest difference in height

	// Calculates the two values below.
	EventData InitRuntimeData();
	float DistanceSqr() const { return _distanceSqr; }
	EVENTINVOCATIONTYPE::Defs InvocationType() const { return _invocationType; }

	static void Publish(Publisher& fields);

	float _distanceSqr = 0;
	EVENTINVOCATIONTYPE::Defs _invocationType = EVENTINVOCATIONTYPE::None;
};

class IEventDataGetter {
public:
	virtual const std::vector<EventData>& GetEventDatas() const = 0;

protected:
	~IEventDataGetter() = default;
};

} // namespace evet

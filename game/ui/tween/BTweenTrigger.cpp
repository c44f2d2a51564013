/*
 * Sets a boolean as a tween passes the entries of a list. Playing sorts the entries and remembers
 * the present value; each update then looks for the last entry reached and writes only when that
 * has changed.
 */
#include "game/ui/tween/BTweenTrigger.h"

#include "engine/world/Publish.h"

#include <algorithm>

void BTweenBaseTriggerActive::BTweenBaseTriggerDataActive::Publish(Publisher& entry) {
	entry.Required("at", &BTweenBaseTriggerDataActive::TimeRate);
	entry.Required("active", &BTweenBaseTriggerDataActive::Active);
}

void BTweenBaseTriggerActive::Publish(Publisher& tween) {
	BTweenBase::Publish(tween);
	tween.Optional("triggers", &BTweenBaseTriggerActive::_triggerList);
}

void BTweenBaseTriggerActive::SortData() {
	std::sort(_triggerList.begin(), _triggerList.end(),
			  [this](const auto& a, const auto& b) { return a.Time(Duration) < b.Time(Duration); });
}

void BTweenBaseTriggerActive::OnPlay() {
	_index = START_INDEX;
	SortData();
	_startActive = Value();
}

void BTweenBaseTriggerActive::ResetToBeginning() {
	_index = START_INDEX;
	BTweenBase::ResetToBeginning();
}

// Walks from the last index in either direction, so backward passes and jumps work too; the list
// must be sorted. With a duration of 2 and entries at 0 and 1, 1.5 seconds after the delay gives
// index 0, and 2 seconds gives 1.
int BTweenBaseTriggerActive::GetNowTrigger() const {
	const float now = _time - Delay;
	int index = std::max(_index, -1);
	while (index >= 0 && now < _triggerList[std::size_t(index)].Time(Duration)) index--;
	while (index + 1 < int(_triggerList.size()) && now >= _triggerList[std::size_t(index) + 1].Time(Duration)) index++;
	return index;
}

void BTweenBaseTriggerActive::OnValueUpdate() {
	const int index = GetNowTrigger();
	// START_INDEX differs from each result, even -1, so the first update after a start always
	// writes.
	if (index == _index) return;
	_index = index;
	if (index < 0) {
		SetAwakeState();
	} else {
		SetValue(_triggerList[std::size_t(index)].Active);
	}
}

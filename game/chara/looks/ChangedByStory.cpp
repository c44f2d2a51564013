/*
 * Shows one of two objects depending on an event flag, and swaps them when that flag changes while
 * the component is enabled.
 */
#include "game/chara/looks/ChangedByStory.h"

#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"

namespace chara {

COMPONENT(ChangedByStory)
void ChangedByStory::Publish(Publisher& fields) {
	fields.Required("flag", &ChangedByStory::_flag);
	fields.Optional("before", &ChangedByStory::_before);
	fields.Required("after", &ChangedByStory::_after);
}

void ChangedByStory::OnEnable() {
	if (!GameInfo::ExistsInstance()) return;
	GameInfo::Instance()->OnFlagChange.Subscribe({this, &ChangedByStory::OnFlagChange});
	// Changes made while this was disabled went unheard, so the present value is applied at once.
	OnFlagChange(_flag);
}

void ChangedByStory::OnDisable() {
	if (GameInfo::ExistsInstance())
		GameInfo::Instance()->OnFlagChange.Unsubscribe({this, &ChangedByStory::OnFlagChange});
}

void ChangedByStory::OnFlagChange(int32_t flag) {
	if (flag != _flag) return;
	const bool hasChanged = GameInfo::Instance()->GetEventFlag(_flag);
	// A figure may have had nothing before, whereas _after is required.
	if (_before) _before->SetActive(!hasChanged);
	_after->SetActive(hasChanged);
}

}

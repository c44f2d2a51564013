/*
 * Plays a short effect: Play switches the object on and starts its tween, and the first update
 * that finds no tween playing switches it off again.
 */
#include "game/ui/hud/UIIngameSkillUp.h"

#include "engine/world/Publish.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(UIIngameSkillUp)
void UIIngameSkillUp::Publish(Publisher& effect) { effect.Required("tweens", &UIIngameSkillUp::_BTweenGroup); }

void UIIngameSkillUp::Play() {
	Host().SetActive(true);
	_BTweenGroup->PlayAndOthersPause(CommonTweenID::ON);
}

void UIIngameSkillUp::OnUpdate() {
	if (!_BTweenGroup->IsPlaying()) Host().SetActive(false);
}

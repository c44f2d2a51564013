/*
 * Fills a star by its share of the points and plays the animation that fits a change. _culture
 * holds the last points, so that UpdateCultureValue can tell what changed, and _confirm whether
 * the level has reached this star.
 */
#include "game/ui/hud/village/UIIngameCultureStar.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/ui/tween/BTweenGroup.h"

#include <algorithm>
#include <utility>

COMPONENT(UIIngameCultureStar)
void UIIngameCultureStar::Publish(Publisher& star) {
	star.Required("tweens", &UIIngameCultureStar::_BTweenGroup);
	star.Required("star", &UIIngameCultureStar::_star);
	star.Optional("effects", &UIIngameCultureStar::_effObj);
}

void UIIngameCultureStar::SetCulture(int32_t culture, bool confirm) {
	Fill(culture);
	_confirm = confirm;
	if (culture >= POINTS && !confirm)
		Celebrate("Wait");
	else
		ShowEffects(false);
}

void UIIngameCultureStar::UpdateCultureValue(int32_t culture) {
	if (culture == _culture) return;
	// Has to run before Fill overwrites _culture. From -20 to 20 it plays Up and from 80 to 120
	// Wait; a star that was full already, say going from 120 to 220, plays nothing.
	if (culture > 0 && _culture < POINTS) Celebrate(culture < POINTS ? "Up" : "Wait");
	Fill(culture);
}

void UIIngameCultureStar::UpdateCultureLevel(bool confirm) {
	if (std::exchange(_confirm, confirm) != confirm) Celebrate("Full");
}

void UIIngameCultureStar::Fill(int32_t culture) {
	_culture = culture;
	_star->SetFillAmount(std::clamp(float(culture) / POINTS, 0.0f, 1.0f));
}

void UIIngameCultureStar::ShowEffects(bool shown) {
	for (const auto& effect : _effObj) effect->SetActive(shown);
}

void UIIngameCultureStar::Celebrate(std::string_view animation) {
	ShowEffects(true);
	_BTweenGroup->PlayAndOthersPause(animation);
}

/*
 * Marks tweens to ignore the time scale, so that they still move at scale 0; empty references are
 * skipped.
 */
#include "game/ui/UIExtensions.h"

#include "game/ui/tween/BTweenBase.h"
#include "game/ui/tween/BTweenGroup.h"

void UIExtensions::SetIgnoreTimeScale(BTweenGroup& btg, bool ignoreTimeScale) {
	for (const BTweenGroup::BTweenContainer& container : btg.TweenContainers()) {
		for (const Ref<BTweenBase>& tween : container.Tweeners) {
			if (tween) tween->IgnoreTimeScale = ignoreTimeScale;
		}
	}
}

void UIExtensions::PlayIgnoreTimeScale(BTweenGroup& btg, std::string_view anim) {
	// The flag is set before Play, and stays set afterwards.
	for (const Ref<BTweenBase>& tween : btg.FindContainer(anim).Tweeners) {
		if (tween) tween->IgnoreTimeScale = true;
	}
	btg.Play(anim);
}

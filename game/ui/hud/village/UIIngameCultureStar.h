#pragma once

#include "engine/world/Component.h"

#include <string_view>
#include <vector>

class BTweenGroup;
class Image;
class SceneObject;

// One star of the village panel. It stands for a hundred points of happiness.
class UIIngameCultureStar : public Component {
public:
	static constexpr int32_t POINTS = 100;

	// The points are those that fall to this star, and may lie below 0 or above a hundred. A full star that the level
	// doesn't confirm yet waits and sparkles.
	void SetCulture(int32_t culture, bool confirm);
	// These show a change with its animation.
	void UpdateCultureValue(int32_t culture);
	void UpdateCultureLevel(bool confirm);
	void CultureLevelMax() { Celebrate("Max"); }

	static void Publish(Publisher& star);

private:
	void Fill(int32_t culture);
	void ShowEffects(bool shown);
	void Celebrate(std::string_view animation);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<Image> _star;
	std::vector<Ref<SceneObject>> _effObj;
	int32_t _culture = 0;
	bool _confirm = false;
};

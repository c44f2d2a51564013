#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

#include <vector>

struct TOOLPARAM;
class BTweenGroup;
class Image;

namespace ui {

// The bar beside a player who fights a fish: what is left of the line's strength. A better rod has a taller bar,
// and lasts longer in proportion.
class UIRodGauge : public Component {
public:
	void Initialize();

	// Full, beside that point of the world. It stays there for the fight.
	void Show(Id<TOOLPARAM> rodToolId, Vector3 playerPos, bool showRight);
	// Damage is measured in bars of the first rod. True when nothing is left.
	bool GetDamage(float damage);
	float Remaining() const { return _currentHP / _maxHP; } // 0 to 1

	void Hide();
	void ReShow();

	static void Publish(Publisher& gauge);

private:
	void SetPosition(Vector3 playerPos, bool showRight);

	Ref<Image> _bg, _frame;
	std::vector<Ref<Image>> _images; // a bar for each level of rod
	Ref<BTweenGroup> _BTweenGroup;
	std::vector<float> _heights; // of the bars, in units of the canvas, as are the next two
	float _maxHP = 1, _currentHP = 1;
	int _level = 0;
	Color _defaultColor;
};

}

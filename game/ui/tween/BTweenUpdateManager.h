#pragma once

#include "engine/world/Component.h"

#include <vector>

class BTweenBase;

// Advances all tweens that play, once a frame, in the order in which they began. The first tween makes
// it; it stays until the game ends.
class BTweenUpdateManager : public Component {
public:
	static void Add(Ref<BTweenBase> btween);
	static void Remove(Ref<BTweenBase> btween);        // takes effect when this frame's steps are done
	static const std::vector<Ref<BTweenBase>>* List(); // null before the first tween

	void OnUpdate() override;

private:
	static Ref<BTweenUpdateManager> _instance;

	std::vector<Ref<BTweenBase>> _btweensList;
	std::vector<Ref<BTweenBase>> _removeList;
};

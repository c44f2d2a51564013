#pragma once

#include "engine/world/Component.h"

#include <vector>

namespace farm {
class FarmAreaExit;
}

// The pasture. It spreads the animals that are grazing over its spots.
class GrazingController : public Component {
public:
	struct GrazingAreaParam {
		Ref<SceneObject> _centerPos; // Its children are the spots.
		int32_t _num = 1;            // animals that go here before the next area is used
		static void Publish(Publisher& fields);
	};

	void Grazing() { Load().Forget(); }
	Ref<SceneObject> ExitPos() const { return _exitPos; }
	Ref<farm::FarmAreaExit> FarmAreaExit() const { return _farmAreaExit; }

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Task<> Load();

	Ref<SceneObject> _exitPos;
	Ref<farm::FarmAreaExit> _farmAreaExit;
	std::vector<GrazingAreaParam> _grazeArea;
};

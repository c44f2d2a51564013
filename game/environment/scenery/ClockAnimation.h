#pragma once

#include "engine/world/Component.h"

#include <array>

class SunLightControl;

// Sets the hands of a clock with up to four dials by the sun's timer. Unturned, a hand points up. The dials
// turn about +z, -x, -z and +x, in this order.
class ClockAnimation : public Component {
public:
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	using Hands = std::array<Ref<SceneObject>, 4>;

	Hands _hourhands, _minutehands;
};

#pragma once

#include "game/environment/weather/EasedAmount.h"

#include <array>

class EnvironmentParam;

namespace env {

// Sets the wind's speed and the streaks that show it. The weather asks for some, and so does the height at
// which the player stands; the larger wish holds.
class AirFlowController {
public:
	enum Type { Weather, Height };

	void Initialize(EnvironmentParam& env);
	void Update();

	// The wind changes at once, the streaks within that many seconds.
	void ChangeWeather(float windSpeed, float airFlow, float airFlowTime);

private:
	void CheckHeightWindSpeed();
	void CheckImpl(float airFlowTime);

	EnvironmentParam* _envParam = nullptr;
	EasedAmount _airFlowAnim;
	int _curIndex = -1;                // the band of heights that the player is in
	std::array<float, 2> _windSpeed{}; // by Type
	std::array<float, 2> _airFlow{};
};

} // namespace env

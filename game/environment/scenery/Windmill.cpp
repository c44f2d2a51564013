/*
 * Adds a small turn to the local rotation each frame, in proportion to frame time and wind speed.
 */
#include "game/environment/scenery/Windmill.h"

#include "engine/world/Publish.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"

COMPONENT(Windmill)

void Windmill::OnUpdate() {
	if (!IsEnable || !EnvironmentManager::ExistsInstance()) return;
	// At speed 1, a frame of 0.02 s gives -7.2 degrees.
	const float turn = Time::Delta() * -360 * EnvironmentManager::Instance()->Weather().GetWindSpeed();
	// Normalizing keeps rounding errors from building up over many products.
	Host().SetLocalRotation((Host().LocalRotation() * Quaternion::Euler(0, 0, turn)).Normalized());
}

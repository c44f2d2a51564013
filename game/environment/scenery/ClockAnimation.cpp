/*
 * Converts the sun's progress through the day into angles for the hour and minute hands of each
 * dial, and leaves them alone while there is no scene lighting.
 */
#include "game/environment/scenery/ClockAnimation.h"

#include "engine/world/Publish.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/environment/lighting/SunLightControl.h"

COMPONENT(ClockAnimation)

void ClockAnimation::Publish(Publisher& fields) {
	fields.Optional("hourhands", &ClockAnimation::_hourhands);
	fields.Optional("minutehands", &ClockAnimation::_minutehands);
}

void ClockAnimation::OnUpdate() {
	const auto lighting = EnvironmentLightingBehaviour::Instance();
	if (!lighting) return;
	const float day = lighting->SunLightCtrl()->DayProgress(); // from 6:00, when the hour's hand points down
	constexpr std::array axes = {Vector3::Forward, Vector3::Left, Vector3::Back, Vector3::Right};
	for (std::size_t dial = 0; dial < axes.size(); dial++) {
		// Two turns a day, less the half turn at which 6:00 stands. At noon the progress is 0.25,
		// and 180 - 180 = 0 points up. A dial without hands is skipped.
		if (const auto hand = _hourhands[dial])
			hand->SetLocalRotation(Quaternion::AngleAxis(day * 720 - 180, axes[dial]));
		// One turn an hour; the day starts on a full hour, so no offset is needed.
		if (const auto hand = _minutehands[dial])
			hand->SetLocalRotation(Quaternion::AngleAxis(day * 360 * 24, axes[dial]));
	}
}

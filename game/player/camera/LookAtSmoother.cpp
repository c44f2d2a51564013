/*
 * Keeps the last ten look-at points with their frame times in a ring and returns the newest point
 * with a smoothed height. Adding a point blends its height with the one before and then evens out
 * a single-frame spike; GetPos averages the heights.
 */
#include "game/player/camera/LookAtSmoother.h"

namespace cam {

void LookAtSmoother::BlendTargetPosY(Vector3 target, float dt, float share) {
	if (!IsEmpty()) target.y = Lerp(NewestHeight(), target.y, share);
	_currIndex = (_currIndex + 1) % BUFFER_SIZE;
	_targetPosDtBuffer[_currIndex] = {target, dt};
	_setCounter = Min(_setCounter + 1, BUFFER_SIZE);
	CutSpike();
}

// A height that stood out for a single frame is put between its neighbours.
void LookAtSmoother::CutSpike() {
	constexpr float spike = 0.1f; // metres
	if (_setCounter < 3) return;
	const float after = Back(0).position.y, before = Back(2).position.y;
	float& middle = _targetPosDtBuffer[GetFrameIndex(1)].position.y;
	const bool isPeak = after < middle && before + spike < middle;
	const bool isDip = after > middle && middle < before - spike;
	// With heights 1.0, 1.3 and 1.1 the middle one becomes 1.05.
	if (isPeak || isDip) middle = before + (after - before) * 0.5f;
}

std::optional<float> LookAtSmoother::CalcPosY(float secondsBack) const {
	float newer = 0; // seconds covered by the newer samples
	for (int i = 0; i < _setCounter; i++) {
		const Sample& sample = Back(i);
		if (secondsBack + 0.0001f < newer + sample.dt) {
			if (i == 0) return sample.position.y;
			return Lerp(Back(i - 1).position.y, sample.position.y, (secondsBack - newer) / sample.dt);
		}
		newer += sample.dt;
	}
	return std::nullopt;
}

Vector3 LookAtSmoother::GetPos() const {
	Vector3 point = Back(0).position;
	int count = 1;
	// Reads the heights 0, 33, 67 and 100 ms back; ages that the ring doesn't reach are skipped
	// and don't count in the divisor.
	for (int i = 0; i < SAMPLE_COUNT; i++) {
		if (const auto height = CalcPosY(float(i) * SAMPLE_TIMESTEP)) {
			point.y += *height;
			count++;
		}
	}
	point.y /= float(count);
	return point;
}

}

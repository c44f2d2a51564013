#pragma once

#include "engine/base/Math.h"

#include <array>
#include <optional>

namespace cam {

// Smooths the height of the camera's look-at point over the last frames, so that steps and bumps under the
// player's feet don't shake the picture.
class LookAtSmoother {
public:
	void Clear() { _currIndex = _setCounter = 0; }
	bool IsEmpty() const { return _setCounter == 0; }

	// Adds a point. Only `share` of its change in height is used.
	void BlendTargetPosY(Vector3 target, float dt, float share);
	float NewestHeight() const { return Back(0).position.y; }
	// The latest point, with the average height of the last tenth of a second.
	Vector3 GetPos() const;

private:
	static constexpr int BUFFER_SIZE = 10;
	static constexpr int SAMPLE_COUNT = 4;
	static constexpr float SAMPLE_TIMESTEP = 0.03333f; // seconds

	struct Sample {
		Vector3 position;
		float dt = 0;
	};

	int GetFrameIndex(int framesBack) const { return (_currIndex + BUFFER_SIZE - framesBack) % BUFFER_SIZE; }
	const Sample& Back(int frames) const { return _targetPosDtBuffer[GetFrameIndex(frames)]; }
	void CutSpike();
	std::optional<float> CalcPosY(float secondsBack) const;

	std::array<Sample, BUFFER_SIZE> _targetPosDtBuffer;
	int _currIndex = 0;
	int _setCounter = 0;
};

}

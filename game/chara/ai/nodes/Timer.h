#pragma once

#include "engine/base/Random.h"
#include "engine/base/Time.h"

namespace bt {

// A countdown whose length varies a little from start to start.
struct Timer {
	// So many seconds more or less than `time`, for a variant in percent.
	static float Spread(float time, float variant) {
		return variant > 0 ? Random::Range(-variant, variant) * 0.01f * time : 0;
	}

	void Start(float time, float variant) { _remainTime = time + Spread(time, variant); }
	// True when it has run out.
	bool Update() {
		_remainTime -= Time::Delta();
		return _remainTime <= 0;
	}

private:
	float _remainTime = 0;
};

}

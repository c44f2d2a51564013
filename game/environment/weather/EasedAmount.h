#pragma once

#include "engine/base/Time.h"
#include "game/core/util/ValueAnimation.h"

namespace env {

// Leads one amount of the environment's parameters evenly to a new value.
class EasedAmount {
public:
	// Forgets a change that is under way.
	void Bind(float& amount) {
		_amount = &amount;
		_anim.Stop();
	}

	// Without time, the amount is there at once.
	void Start(float target, float seconds) {
		_anim.Stop();
		_anim.Start(*_amount, target, seconds, *_amount, util::anim::ValueAnimMode::ModeLinear);
	}
	void Step() {
		if (_anim.IsActive()) _anim.Update(Time::Delta(), *_amount); // an idle one would write its last target
	}
	bool IsActive() const { return _anim.IsActive(); }

private:
	float* _amount = nullptr;
	util::anim::QVValueAnimFloat _anim;
};

} // namespace env

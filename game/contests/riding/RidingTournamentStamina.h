#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <vector>

class InputAction;
class InputTouch;
class ParticleSystem;

namespace tournament {

struct RidingContainer;

// The wind of the player's mount. A tap spurs it on and costs some, and it comes back with time. The less is left,
// the slower the mount runs between taps.
class RidingTournamentStamina : public Component {
public:
	enum Stamina { Phase_0, Phase_1, Phase_2, Phase_3 };
	struct StaminaParam {
		float _rate = 0; // The phase applies from this share of the stamina upwards.
		Color _color;
		float _cruise = 1; // the share of the top speed that the mount falls back to

		static void Publish(Publisher& phase);
	};

	Delegate<void()> TouchCallback; // after each boost

	// The rider is mounted, and outlasts Terminate.
	void Initialize(const RidingContainer& container, bool isBorrowed);
	void Terminate();
	void ExternalUpdate(float dt);

	float CurrentRate() const { return _current / _max; }
	Stamina Phase() const { return _phase; }
	Stamina PhaseAt(float rate) const;
	const std::vector<StaminaParam>& StaminaParamList() const { return _staminaParam; }

	void OnDisplayInfo() const;
	static void Publish(Publisher& stamina);

private:
	void TouchStarted(InputTouch& touch);
	void Boost();
	void AddStamina(float value);
	void TryChangeStamina(Stamina stamina);

	std::vector<StaminaParam> _staminaParam; // sorted by rate, the highest first
	const RidingContainer* _container = nullptr;
	float _max = 100, _current = 0;
	float _recover = 0;  // per second
	float _decrease = 0; // per boost
	Stamina _phase = Phase_0;
	Ref<ParticleSystem> _effectHandle;
	Ref<InputAction> _submitAction;
};

}

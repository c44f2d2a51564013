#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <memory>
#include <vector>

class EnvironmentParam;
class ParticleSystem;
class SceneObject;
struct WeatherEffectShape;

// The particles of one kind of weather. While its amount is above 0 an emitter follows the player and is shaped
// by the wind; then the emitter stops, and what has fallen ends its life. The template's own position says
// where it hangs, seen from the player.
class WeatherEffectController {
public:
	// Most kinds are only switched on by their amount and thicken with the wind; some thicken with their amount.
	enum class RateBy { Wind, Amount };

	// One for each kind. Their emitters hang below the group; without one there are none.
	static std::vector<std::unique_ptr<WeatherEffectController>> CreateAll(const EnvironmentParam& param,
																		   Ref<SceneObject> group);

	WeatherEffectController(const EnvironmentParam& param, const WeatherEffectShape& shape, const float& amount,
							RateBy rateBy, Ref<SceneObject> group)
		: _environmentParam(param), _amount(amount), _shape(shape), _rateBy(rateBy), _group(group) {}
	virtual ~WeatherEffectController() = default;

	// The wind's direction is along x and z.
	void Update(Vector2 windDirection);
	// For as long as this emitter and the target live.
	void ChangeConstraintTarget(Ref<SceneObject> target);
	void ForceKill();

protected:
	virtual void OnUpdate(ParticleSystem& emitter, Vector2 windDirection);

	const EnvironmentParam& _environmentParam;
	const float& _amount;

private:
	void FollowTarget(Vector2 windDirection);

	const WeatherEffectShape& _shape;
	RateBy _rateBy;
	Ref<SceneObject> _group;
	Ref<ParticleSystem> _particleSystem;
	Ref<SceneObject> _target;
};

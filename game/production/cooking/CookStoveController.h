#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "game/production/CookingInfo.h"
#include "game/services/sound/AudioHandle.h"

#include <vector>

class Animator;
class ParticleSystem;

namespace cooking {

class CookingBalloon;

enum class StoveState { Wait, Cooking, Hide }; // Wait: all is cooked, and waits to be collected.

// A pot on the stove. Its lid dances and it steams while it cooks.
class CookStove : public Component {
public:
	StoveState State() const { return _state; }
	void ChangeState(StoveState state);

private:
	void PlayEffect();

	StoveState _state = StoveState::Hide;
	Ref<ParticleSystem> _effect;
};

// Shows on the kitchen what its spaces hold: a pot for each batch, a balloon above them, and the sound of simmering.
class CookStoveController : public Component {
public:
	Ref<CookStove> Stove(int32_t space) const { return _stoves.at(space); } // none until it is first needed
	bool IsSimmering() const { return _se.IsValid(); }

	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& kitchen);

private:
	static StoveState StateOf(int32_t space);
	void MakeBalloon();
	Task<> CreateStove(int32_t i);
	void PlaySe();
	void StopSe() { _se.Stop(); }

	std::vector<Ref<SceneObject>> _positions; // by space
	std::array<Ref<CookStove>, CookingInfo::COOKING_SPACE_NUM> _stoves;
	std::array<bool, CookingInfo::COOKING_SPACE_NUM> _hasStove{}; // It has been asked for, which is done once.
	CancellationTokenSource _cancel;
	Ref<CookingBalloon> _balloon;
	AudioHandle _se;
};

}

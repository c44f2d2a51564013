#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"
#include "game/services/sound/AudioHandle.h"

#include <vector>

class Animator;
class MeshRenderer;
namespace farm {
class FoodSlot;
}

namespace feeding {

// Shows the feed machine: how full it is, on a needle and a row of lamps; that it works; and how it shoots feed into
// the troughs, faster and faster.
class FeedingAnimController : public Component {
public:
	enum class State { Wait, Work, Start, Loop, End };

	static constexpr float NEEDLE_MAX_ANGLR = 180;
	static constexpr int32_t INJECTION_COUNT = 3; // number of nozzles
	static constexpr float LAMP_COUNT = 11;
	static constexpr float LAMP_GAP = 1 / LAMP_COUNT;
	static constexpr float FEED_FALL_DELAY = 0.5f; // seconds from a shot until the feed falls
	static constexpr float FEED_FALL_AFTER = 0.1f; // and between the falls that no shot was shown for
	static constexpr int32_t EFFECT_COUNT = 6;     // maximum number of shots that are shown
	static constexpr float SPEED_UP_TIME = 1.5f;
	static constexpr float SPEED_MAX = 3;

	static float GaugeRate(float rate); // the share of the lamps that are lit: the last only when the store is full

	State CurrentState() const { return _state; }
	// These slots have been filled. It is ignored while the machine still shoots at others.
	void Shoot(std::vector<Ref<farm::FoodSlot>> slots);
	void ShootEffect(int32_t index); // one shot from that nozzle; the clip calls it
	void UpdateNeedle(float rate);

	void OnStart() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& machine);

private:
	void SetWorking(bool isWorking);
	void EndLoop();
	Task<> FeedFall(std::vector<Ref<farm::FoodSlot>> slots, float pause);

	Ref<Animator> _anim;
	Ref<MeshRenderer> _renderer; // the lamps' renderer
	Ref<SceneObject> _needle;
	std::vector<Ref<SceneObject>> _injections;
	State _state = State::Wait;
	std::vector<Ref<farm::FoodSlot>> _slots; // the slots that are still to be filled
	int32_t _shooted = 0;
	util::anim::QVValueEasingFloat _speedAnim;
	AudioHandle _se;
};

}

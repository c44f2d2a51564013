#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/items/ItemIds.h"

class MineActionGauge;

class IStoneHitListener {
public:
	virtual void StoneHit() = 0;     // the stone has hit the player
	virtual void EndStoneAnim() = 0; // the stone has landed

protected:
	~IStoneHitListener() = default;
};

// Lies on the effect of a falling stone, and owns the trigger with which it hits.
class FallStoneBehaviour : public Component {
public:
	void Init(IStoneHitListener& listener);
	void StartHitCheck();
	void DisableCollider();

	void OnTriggerEnter(Ref<Collider> other) override;
	static void Publish(Publisher& fields);

private:
	Ref<Collider> _collider;
	Ref<IStoneHitListener> _listener;
};

// The second or so of one stone from the ceiling: its shadow grows, it drops, it can hit for a moment, and it lands.
class FallStoneController {
public:
	// Seconds from the shadow to the drop, and from the drop until it can hit and until it lands.
	static constexpr float StoneTime = 0.5f, HitTime = 0.55f, FallTime = 0.7f;

	// Returns the seconds after which its shadow comes: up to the given most, or with `isdebug` just that.
	float Init(IStoneHitListener& listener, float randomStartIntervalMax, SceneObject& root, Vector3 pos,
			   bool isEnvVolcano, bool isdebug);
	void SetFallStoneGause(Ref<MineActionGauge> gauge) { _gauge = gauge; }
	void SetDropItem(keys::ItemParam::Defs itemid, int32_t num); // the reward for dodging the stone

	void ExUpdate(float dt);
	void StopByButton(); // it misses, unless it is too late for that
	void Release();

private:
	// Between Closing and Hitting lies one frame, in which the gauge goes.
	enum class Phase { Waiting, Shadow, Dropping, Closing, Hitting, Landed };

	Ref<SceneObject> Show(Id<EFFECTFILE> effect) const;
	void ShowShadow();
	void Drop();
	void Land();

	Ref<IStoneHitListener> _listener;
	Ref<SceneObject> _root;
	Vector3 _pos;
	bool _isEnvVolcano = false;
	Ref<MineActionGauge> _gauge; // only the first stone of a fall has it

	// Seconds from the start of the fall.
	float _intervalCount = 0;
	float _shadowStartInterval = 0, _fallInterval = 0, _hitInterval = 0, _smokeInterval = 0;
	Phase _phase = Phase::Waiting;

	Ref<SceneObject> _efShadow, _efShadow_v, _efStone;
	Ref<FallStoneBehaviour> _stone;
	bool _isDodged = false;
	keys::ItemParam::Defs _dropItem{};
	int32_t _dropNum = 0;
};

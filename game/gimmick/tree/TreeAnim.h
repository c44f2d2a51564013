#pragma once

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

// How a kind of tree falls, and where the axe meets it. It stands on the tree's model. Lengths are metres.
class TreeBounceCurve : public Component {
public:
	::Curve Curve;                // the share of the whole angle, over the fall's time from 0 to 1
	float PivotOffset = 0;        // metres from the foot of the falling part to its pivot
	float EffectOffset = 0;       // metres from the trunk's axis to the effect of the chips
	float StumpEffectOffsetP = 0; // metres from the stump's axis towards the player

	static void Publish(Publisher& fields);
};

// Stands on a tree's top with its capsule, and raises dust where that first meets the ground.
class TreeTop : public Component {
public:
	void StartFallDown(bool winterTree);
	void OnTriggerEnter(Ref<Collider> other) override;

private:
	void PlaySmokeEffect() const;

	bool _once = false; // the tree hasn't hit the ground yet
	bool _winterTree = false;
};

// Lets a felled tree's top tip over away from the player, bounce and fade, and plays the effects of the axe. It changes
// nothing of the game.
class TreeAnim {
public:
	static constexpr float FallDownTime = 3;             // seconds
	static constexpr float StumpDestroyDelayTime = 0.1f; // seconds from its dust until a stump is gone

	void Initialize(Ref<SceneObject> tree, bool winterTree);
	void TreeFallDownAnim(SceneObject& top);
	bool IsFalling() const { return _top && _animTime >= 0; }
	void ExternalUpdate(float dt);

	void PlayCutEffect(bool isStump) const;
	void PlayDestroyEffect() const;

private:
	Ref<SceneObject> _tree;
	Ref<TreeBounceCurve> _curve;
	bool _winterTree = false;

	Ref<SceneObject> _top;
	Vector3 _topPosOrigin;
	Quaternion _topRotOrigin;
	Vector3 _rotateAxis;
	Vector3 _rotatePoint;
	float _animTime = -1; // 0 to 1 while it falls
};

#pragma once

#include "engine/world/Component.h"
#include "game/core/util/ValueAnimation.h"

#include <cstdint>

class BoxCollider;

// Marks a place on the field. One kind of work owns it at a time, and only the owner can hide it.
class UICursor : public Component {
public:
	enum class LockedType : int32_t { None, CropField, FieldGrassCut, Mine, FieldMove };

	void Show(LockedType lockedType);
	void Hide(LockedType lockedType);
	bool IsShow() const { return _isShow; }
	LockedType LockType() const { return _lockType; }
	void SetLockType(LockedType lockType) { _lockType = lockType; }

	// Moves there with an animation.
	void Move(Vector3 pos);
	void Scale(Vector3 scale);
	void MoveImmediately(Vector3 pos);
	void ScaleImmediately(Vector3 scale);

	Ref<BoxCollider> Collider() const { return _boxCollider; }

	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	static constexpr float AnimTime = 0.1f;

	Ref<SceneObject> _cursor; // the visible part
	Ref<BoxCollider> _boxCollider;
	util::anim::QVValueEasingVector3 _posAnim;
	util::anim::QVValueEasingVector3 _scaleAnim;
	Vector3 _goalPos;
	Vector3 _goalScale;
	bool _isShow = false;
	LockedType _lockType = LockedType::None;
};

#pragma once

#include "engine/base/Notice.h"
#include "game/chara/CharacterBase.h"

#include <memory>
#include <vector>

class DestinationCursor;
class UICursor;

namespace chara {

class BuffController;
class HandItemController;
class HpCostController;
class PlayerCharaIgnoreController;
class PlayerInputController;
class PlayerNavMove;

// The player's character. PlayerManager creates it, and creates a new one for other clothes, so
// don't keep references to it for long. The engine updates it, not the update root.
class Player : public CharacterBase {
public:
	Player();
	~Player() override;

	void Initialize() override;

	PlayerInputController& PlayerInput() const;
	PlayerNavMove& NavMove() const;
	HpCostController& HpCostCtrl() const;
	HandItemController& HandItemCtrl() const;
	PlayerCharaIgnoreController& IgnoreCtrl() const;
	BuffController& BuffCtrl() const;

	Vector3 Position() const;
	float EulerAngleY() const;
	void LookAt(Vector3 position, bool ignoreY);
	void LookAt(Ref<SceneObject> obj);

	ACTIONSTATEID::Defs CurrentState() const; // None before it is initialised
	bool IsWaitingOrMoving() const;
	bool IsRiding() const;
	// Whether a button can start an event, because nothing else is going on.
	bool CanEnterButtonEvent() const;
	// Shows that the player is too tired for the requested work.
	void PlayLowHPIcon();

	// True only for the first call with a collider in a frame, because a mount and its rider both enter a trigger.
	bool AddEnterCollider(Ref<Collider> collider) { return AddOnce(_enterCollider, collider); }
	bool AddExitCollider(Ref<Collider> collider) { return AddOnce(_exitCollider, collider); }

	void OnEventStart() { OnEventStartCallback(); }
	void OnEventEnd();
	void OnFinishedFastTravel();
	// Puts away whatever is in the player's hands, and dismounts.
	Task<> OnDayFinished();
	Task<> OnGrazeEnd();
	Notice<> OnEventStartCallback, OnEventEndCallback;

	// The cursors on a crop tile and at the end of a walk. They are kept when the player is created again.
	static inline Ref<UICursor> FieldCursor;
	static inline Ref<::DestinationCursor> DestinationCursor;

	keys::ItemParam::Defs SelectedSeed{};
	keys::ItemParam::Defs SelectedFertilizer{};
	bool SelectedHerbicide = false;
	bool EnableLookAt = true;
	// The gait, set by the action states that move the player.
	bool IsRunning = false, IsDash = false, IsSneak = false;
	static constexpr float FixGroundRate =
		0.3f; // share of the distance to the ground that is corrected in each physics step

	void LeftFootStepSE(const AnimationEvent& evt) override;
	void RightFootStepSE(const AnimationEvent& evt) override;
	void ScriptEvent(const std::string& eventName) override;
	void OnDisplayInfo() override;

	void OnCreate() override;
	void OnStart() override;
	void OnFixedUpdate() override { ExternalFixedUpdate(); }
	void OnUpdate() override;
	void OnLateUpdate() override;
	void OnDestroy() override;
	void OnTriggerEnter(Ref<Collider> other) override;
	void OnTriggerExit(Ref<Collider> other) override;
	void OnCollisionExit(Ref<Collider> other) override;

private:
	struct Parts;

	void OnCharacterUpdate() override;
	void OnCharacterFixedUpdate() override;
	void OnCharacterLateUpdate() override;
	void SetupDebugParamImpl(DebugCharacterParam& param) override;
	void ApplyDebugParamImpl(DebugCharacterParam& param) override;

	void MakeCursors();
	void OnItemHaveNumBZero(keys::ItemParam::Defs item);
	bool AddOnce(std::vector<Ref<Collider>>& colliders, Ref<Collider> collider);
	bool IsHuggingChild() const;

	std::unique_ptr<Parts> _parts;
	std::vector<Ref<Collider>> _enterCollider, _exitCollider;
	int _colliderFrame = -1; // the frame to which the two lists belong
};

}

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

// The character whom the player steers. PlayerManager makes it, and makes it anew for other clothes, so
// nobody should keep it for long. It takes its turns from the engine, not from the update root.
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
	// Nothing else is going on, so a button may start something.
	bool CanEnterButtonEvent() const;
	// Shows that the player is too tired for what was asked.
	void PlayLowHPIcon();

	// True for the first report of a collider in a frame: a mount and its rider both touch a trigger.
	bool AddEnterCollider(Ref<Collider> collider) { return AddOnce(_enterCollider, collider); }
	bool AddExitCollider(Ref<Collider> collider) { return AddOnce(_exitCollider, collider); }

	void OnEventStart() { OnEventStartCallback(); }
	void OnEventEnd();
	void OnFinishedFastTravel();
	// Finishes or puts down whatever is in the player's hands, and dismounts.
	Task<> OnDayFinished();
	Task<> OnGrazeEnd();
	Notice<> OnEventStartCallback, OnEventEndCallback;

	// The marks on a crop tile and at the end of a walk. They outlast a change of clothes.
	static inline Ref<UICursor> FieldCursor;
	static inline Ref<::DestinationCursor> DestinationCursor;

	ITEMPARAM::Defs SelectedSeed = ITEMPARAM::None;
	ITEMPARAM::Defs SelectedFertilizer = ITEMPARAM::None;
	bool SelectedHerbicide = false;
	bool EnableLookAt = true;
	// The gait, as the moving states set it.
	bool IsRunning = false, IsDash = false, IsSneak = false;
	static constexpr float FixGroundRate = 0.3f; // share of the gap to the ground that one physics step closes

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
	void OnItemHaveNumBZero(ITEMPARAM::Defs item);
	bool AddOnce(std::vector<Ref<Collider>>& colliders, Ref<Collider> collider);
	bool IsHuggingChild() const;

	std::unique_ptr<Parts> _parts;
	std::vector<Ref<Collider>> _enterCollider, _exitCollider;
	int _colliderFrame = -1; // the frame in which the two lists were filled
};

}

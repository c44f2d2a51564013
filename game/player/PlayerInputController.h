#pragma once

#include "game/chara/CharacterInputBase.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/TrackMove.h"

#include <array>
#include <memory>

class Camera;
class InputAction;
class InputTouch;
class SceneObject;

namespace evet {
struct TapResult;
}

namespace chara {

class Player;
class PlayerDetectEventController;

// Turns the controls into the player's move vector. Four sources feed it: the stick, the pad on the screen,
// a finger that is held on the field (tracking), and a tap, after which the player finds their own way there.
class PlayerInputController final : public CharacterInputBase, public INavMoveKickOwner {
public:
	PlayerInputController();
	~PlayerInputController() override;

	void Initialize(Ref<CharacterBase> chara) override;
	// Stops listening to touches.
	void Terminate();
	void Update() override;

	// Zero while an event runs. Work that the player may walk away from sets EnableEventMoveDir and reads
	// EventMoveVec instead.
	Vector3 MoveVec() const override;
	Vector3 EventMoveVec() const { return EnableEventMoveDir ? _moveVec : Vector3::Zero; }
	bool EnableEventMoveDir = false;

	bool IsTriggerEast() const override { return WasPressed(PlayerAction::East); }
	bool IsHoldEast() const override;
	bool IsTriggerSouth() const override { return WasPressed(PlayerAction::South); }
	bool IsTriggerDown() const override { return WasPressed(PlayerAction::Down); }

	void SetActiveTrackMove(bool isActive) override { _activeTrackMove = isActive; }
	bool IsActiveTrackMove() const override { return _activeTrackMove; }
	bool IsTracking() const { return _isTracking; }

	// Forgets the finger and the pad on the screen.
	void CancelMove(bool stopNavMove);
	void StopNavMove();

	// The action button: acts on the object that the prompt stands for, walking up to it first if need be.
	void StartGamepadEvent() override;
	Ref<SceneObject> GetFoundEventObject() const;
	void RefreshHandlingEvent();

	// Walks. The map plans one ahead, and starts it when it closes.
	PlayerNavMove::Result CalcNavResult(Vector3 worldGoalPosition, bool forceMove);
	PlayerNavMove::Result CalculateReserveNav(Vector3 worldGoalPosition, bool spacing);
	void ApplyReserveAndStartNavMove(Vector3 goalPos, bool isIgnoreChara);

	// What of the field a finger means; without an object when it lies on the HUD or on nothing.
	static evet::TapResult GetTouchTarget(const InputTouch& touch, int tapIndex, bool enableIgnoreTouchTag);

private:
	enum class PlayerAction { Move, North, East, South, West, Dash, Up, Down, Left, Right, Max };

	Ref<InputAction> Action(PlayerAction action) const { return _actionSet[std::size_t(action)]; }
	bool WasPressed(PlayerAction action) const;

	void Steer(const Camera& camera);
	void SteerOnScreen(const Camera& camera, Vector2 direction, bool runs);
	bool UpdateStick(const Camera& camera);
	void UpdateNavMove();
	Vector2 UpdateTouchInput(const Camera& camera);
	bool BecomesTracking(const InputTouch& touch) const;

	void TouchStarted(InputTouch& touch);
	void TouchEnded(InputTouch& touch);
	bool AreTouchesBlocked() const;
	void ForgetTouch();
	void StartNavMove(Vector3 goalPos, bool isIgnoreChara);

	Ref<Player> _player;
	std::unique_ptr<PlayerDetectEventController> _detectEventController;
	std::array<Ref<InputAction>, std::size_t(PlayerAction::Max)> _actionSet;

	float _thresholdMagnitude = 0.5f;      // squared push of the stick above which the player runs
	float _thresholdTapTime = 0.5f;        // seconds after which a touch is no tap any more
	float _thresholdTrackDeltaSqr = 0.01f; // the same for its squared way, in shares of the screen
	TrackMove _trackMove;

	int _tapIndex = -1; // the finger that is followed
	bool _activeTrackMove = true;
	bool _isTracking = false;
	bool _neutralStickOnEventApproach = false; // the stick has been let go since the walk began
};

}

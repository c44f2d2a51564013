#pragma once

#include "game/chara/CharacterInputBase.h"
#include "game/event/IEventTouchObject.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/TrackMove.h"

#include <array>
#include <memory>

class Camera;
class InputAction;
class InputTouch;
class SceneObject;

namespace evet {
class EventController;
}

namespace chara {

class Player;
class PlayerDetectEventController;

// Converts the player's input to a movement vector. It has four sources: the stick, the virtual pad on the screen,
// a finger that is held on the field (tracking), and a tap, which starts a walk along a path.
class PlayerInputController final : public CharacterInputBase, public INavMoveKickOwner {
public:
	PlayerInputController();
	~PlayerInputController() override;

	void Initialize(Ref<CharacterBase> chara) override;
	// Unregisters from touches.
	void Terminate();
	void Update() override;

	// Zero during an event. An event that the player can interrupt by moving sets EnableEventMoveDir, and reads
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

	// Ends tracking and resets the virtual pad.
	void CancelMove(bool stopNavMove);
	void StopNavMove();

	// The action button: starts the event of the prompt's object, after a walk there if it is too far away.
	void StartGamepadEvent() override;
	Ref<SceneObject> GetFoundEventObject() const;
	void RefreshHandlingEvent();

	// Walks. The map plans one in advance, and starts it when the map is closed.
	PlayerNavMove::Result CalcNavResult(Vector3 worldGoalPosition, bool forceMove);
	PlayerNavMove::Result CalculateReserveNav(Vector3 worldGoalPosition, bool spacing);
	void ApplyReserveAndStartNavMove(Vector3 goalPos, bool isIgnoreChara);

	// Whether this touch goes on with the last, which was on that thing too: on the way there, or at about the same
	// place.
	bool IsMeantAgain(const evet::EventController& events, const evet::TapResult& touch) const;

	// Finds the object of the field below a finger; none if the finger is on the HUD or on nothing.
	static evet::TapResult GetTouchTarget(const InputTouch& touch, int tapIndex, bool enableIgnoreTouchTag);
	// The same for a place on the screen.
	static evet::TapResult GetTarget(Vector2 finger, bool enableIgnoreTouchTag);

private:
	enum class PlayerAction { Move, North, East, South, West, Dash, Up, Down, Left, Right, Max };

	Ref<InputAction> Action(PlayerAction action) const { return _actionSet[std::size_t(action)]; }
	bool WasPressed(PlayerAction action) const;

	void Steer(const Camera& camera);
	void SteerOnScreen(const Camera& camera, Vector2 direction, bool runs);
	bool UpdateStick(const Camera& camera);
	void UpdateNavMove();
	bool FollowMoved();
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

	float _thresholdMagnitude = 0.5f;      // squared deflection of the stick above which the player runs
	float _thresholdTapTime = 0.5f;        // seconds after which a touch isn't a tap any more
	float _thresholdTrackDeltaSqr = 0.01f; // squared movement after which a touch isn't a tap, in shares of the screen
	TrackMove _trackMove;

	int _tapIndex = -1;       // index of the tracked finger; -1: none
	evet::TapResult _touched; // what lay under it when it went down
	bool _activeTrackMove = true;
	bool _isTracking = false;
	bool _neutralStickOnEventApproach = false; // the stick has been released since the walk began
};

}

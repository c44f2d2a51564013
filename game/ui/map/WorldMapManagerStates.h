#pragma once

// What the map does at any moment, and how the gamepad reaches it.

#include "game/core/util/ExpandableStateMachine.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/map/WorldMapManager.h"

class InputAction;
class WorldMapFastTravelIcon;

class WorldMapManagerStateBase : public Tevrin::StateMachine::ExpandableStateBase<WorldMapManagerState> {
public:
	using State = WorldMapManagerState;
	using Machine = Tevrin::StateMachine::IExpandableStateMachine<State>;

	virtual bool IsBusy() const { return true; } // true: the menu can't change tabs or close

	virtual void OnPressA() {}
	virtual void OnPressB() {}
	virtual void OnPressX() {}
	virtual void OnPressY() {}
	// A stick pushed all the way for a sixtieth of a second has length 1.
	virtual void SetInputVec(Vector2 inputVec) {}
	virtual void SetRightStickInput(Vector2 inputVec) {}

protected:
	WorldMapManagerStateBase(State index, WorldMapManager& manager) : ExpandableStateBase(index), _manager(manager) {}

	WorldMapManager& _manager;
};

class WorldMapManagerStateMachine
	: public Tevrin::StateMachine::ExpandableStateMachineBase<WorldMapManagerState, WorldMapManagerStateBase> {
public:
	template <class T>
	T& Get() {
		return static_cast<T&>(*_state.at(T::INDEX));
	}
	// None between the end of one state and the start of the next.
	WorldMapManagerStateBase* Current() const { return StateIndex() == Next() ? NowState() : nullptr; }
	void SetCrossInput(Vector2 inputVec) {
		if (Current()) Current()->SetInputVec(inputVec);
	}
};

// Hands the gamepad's sticks and buttons to the current state.
class WorldMapManagerInputActionExecuter {
public:
	explicit WorldMapManagerInputActionExecuter(WorldMapManagerStateMachine& machine);

	void StickInputUpdate();
	void ButtonUpdate(); // handles the buttons and the right stick

	Vector2 InputVec; // the last value of the left stick

private:
	WorldMapManagerStateMachine& _machine;
	Ref<InputAction> _crossInputAction, _scaleAction;
	// While one of these is pressed, buttons rest.
	Ref<InputAction> _scaleEnlargeAction, _scaleReduceAction, _lStickButtonAction;
};

// The map is shown as the HUD's small map.
class WorldMapManagerMinimapState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::MiniMap;
	explicit WorldMapManagerMinimapState(WorldMapManager& manager) : WorldMapManagerStateBase(INDEX, manager) {}

	void Prepare(Machine& owner) override;
	void LateUpdate(Machine&) override { _manager.UpdateMiniMap(); }
	bool IsBusy() const override { return false; }
};

// The page slides in or out.
class WorldMapManagerTabAnimState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::MainMenuTabAnim;
	WorldMapManagerTabAnimState(WorldMapManager& manager, SceneObject& page, Ref<CanvasGroup> fade,
								Ref<CanvasGroup> entity);

	void StartInAnim(int sign);
	void StartOutAnim(int sign);
	void SetEventFlag(bool isEvent) { _isEvent = isEvent; } // the page opens as the map of an event
	void SetNeedsResetPos(bool isNeeds) { _needResetPos = isNeeds; }

	void Prepare(Machine& owner) override;
	void Update(Machine& owner) override;

private:
	MainMenuMapInOutAnim _inOutAnim;
	bool _isInAnim = true;
	bool _needResetPos = false;
	bool _isEvent = false;
};

// The player has the page in hand. The first time, a tip explains it.
class WorldMapManagerCursorState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::WorldMapCursor;
	WorldMapManagerCursorState(WorldMapManager& manager, float cursorSpeed)
		: WorldMapManagerStateBase(INDEX, manager), _cursorSpeed(cursorSpeed) {}

	void Prepare(Machine& owner) override;
	void Update(Machine& owner) override;
	bool IsBusy() const override { return _busyFlag; }

	void OnPressA() override { _manager.OnPressSubmit(); }
	void OnPressB() override { _manager.OnPressCancel(); }
	void OnPressX() override { _manager.OnPressAutoMove(); }
	void OnPressY() override { _manager.OnPressResetPosition(); }
	void SetInputVec(Vector2 inputVec) override { _manager.MoveMap(inputVec * _cursorSpeed); }
	void SetRightStickInput(Vector2 inputVec) override;

private:
	void OnCloseTips(DialogButton);

	float _cursorSpeed;
	float _pinchEndCount = 0; // seconds until a zoom ends whose stick has been let go
	bool _busyFlag = false;
};

// The menu shows another page.
class WorldMapManagerIdlingState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::Idling;
	explicit WorldMapManagerIdlingState(WorldMapManager& manager) : WorldMapManagerStateBase(INDEX, manager) {}

	void Prepare(Machine&) override { _manager.SetActiveMap(false); }
	bool IsBusy() const override { return false; }
};

// The story shows the map, and takes it away again.
class WorldMapManagerEventMapState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::EventMap;
	explicit WorldMapManagerEventMapState(WorldMapManager& manager) : WorldMapManagerStateBase(INDEX, manager) {}

	void Prepare(Machine& owner) override;
};

// Asks before a travel that was chosen from the list.
class WorldMapManagerFtDialogState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::FastTravelDialog;
	explicit WorldMapManagerFtDialogState(WorldMapManager& manager) : WorldMapManagerStateBase(INDEX, manager) {}

	void SetTargetIcon(Ref<WorldMapFastTravelIcon> icon) { _targetIcon = icon; }
	void Prepare(Machine& owner) override;
	void Finish(Machine& owner) override;

private:
	void OnDialog(DialogButton button);

	Ref<WorldMapFastTravelIcon> _targetIcon;
};

// Shows the message that the player can't travel now.
class WorldMapManagerFtRestrictState : public WorldMapManagerStateBase {
public:
	static constexpr State INDEX = State::FastTravelRestrict;
	explicit WorldMapManagerFtRestrictState(WorldMapManager& manager) : WorldMapManagerStateBase(INDEX, manager) {}

	void Prepare(Machine& owner) override;
	void Finish(Machine& owner) override;
};

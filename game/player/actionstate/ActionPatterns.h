#pragma once

#include "game/player/actionstate/ActionStateBase.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/StageObjectModel.h"

class SceneObject;

// Base classes for most action states. A state derives from one of them, names its trigger, and adds the
// differences.
namespace chara {

// Plays one clip to its end.
class ActionStateOneShot : public ActionStateBase {
public:
	void Begin() override;
	void OnUpdate(float dt) override;
	bool IsFinished() const override { return _finish; }

protected:
	explicit ActionStateOneShot(std::string_view trigger) : _trigger(trigger) {}

	// Whether the action has ended; by default when its clip has.
	virtual bool IsOver(float dt) { return IsFinishedAnimation(); }
	void Finish();

private:
	const std::string_view _trigger;
	bool _finish = false;
};

// Plays one clip, or lasts for LoopTime seconds; with a LoopTime of 0, it never ends by itself.
class ActionStateTimed : public ActionStateOneShot {
public:
	void Begin() override;
	void End() override { FinishOnWait(); }

protected:
	using ActionStateOneShot::ActionStateOneShot;

	bool IsOver(float dt) override;

private:
	float _timer = 0;
};

// Passes through some of five phases. Each has a clip, which the trigger with the phase's name starts.
class ActionStatePhased : public ActionStateBase {
public:
	enum class State { In, Loop, Exe, Out, Finish };

	void Begin() override;
	bool IsFinished() const override { return _state == State::Finish; }

protected:
	explicit ActionStatePhased(std::string_view trigger = {}) : _trigger(trigger) {}

	// Starts the action with another trigger than the class's own.
	void Start(std::string_view trigger, State state = State::In);
	void Enter(State state);
	void Enter(State state, std::string_view trigger);
	// Changes from one phase to the other if the clip of the first has finished. True if it did.
	bool Advance(State from, State to);
	// Ends the action from the phase Out, early if the player moves. True if it did.
	bool Settle();

	State _state = State::In;

private:
	const std::string_view _trigger;
};

// Plays an opening clip, LoopCount loops, and a closing clip. With a LoopCount below 1, it loops until the state is
// left.
class ActionStateOpenLoopClose : public ActionStatePhased {
public:
	void Begin() override;
	void OnUpdate(float dt) override;

protected:
	using ActionStatePhased::ActionStatePhased;

	virtual bool IsLoopOver() { return LoopCount >= 1 && IsFinishedLoopAnimation(); }
};

// Objects in a character's hands.
namespace hands {

// Puts the player's tool of that kind into the right hand.
void TakeTool(CharacterBase& owner, ITEMCATEGORY::Defs tool);
float SpeedOf(ITEMCATEGORY::Defs tool); // animation speed for the player's tool of that kind
// Puts the owner's HandObject into the right hand, or `otherwise` if there is none.
void TakeObject(CharacterBase& owner, STAGEOBJECTMODEL::Defs otherwise);
// Empties the right hand and resets the HandObject.
void DropObject(CharacterBase& owner);
// The first object in a hand; none if it is empty.
Ref<SceneObject> HeldIn(Ref<SceneObject> hand);

}

// Defines and registers a state that consists only of its base class and its trigger.
#define PLAIN_ACTION_STATE(Key, Pattern, trigger)                                                                      \
	class ActionState##Key : public Pattern {                                                                          \
	public:                                                                                                            \
		ActionState##Key() : Pattern(trigger) {}                                                                       \
	};                                                                                                                 \
	ACTION_STATE(Key)

} // namespace chara

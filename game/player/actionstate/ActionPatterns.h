#pragma once

#include "game/player/actionstate/ActionStateBase.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/StageObjectModel.h"

class SceneObject;

// The few ways in which most actions run. A state derives from one of them, names its trigger, and adds what is
// its own.
namespace chara {

// Plays one clip to its end.
class ActionStateOneShot : public ActionStateBase {
public:
	void Begin() override;
	void OnUpdate(float dt) override;
	bool IsFinished() const override { return _finish; }

protected:
	explicit ActionStateOneShot(std::string_view trigger) : _trigger(trigger) {}

	// Whether the action is over; by default when its clip is.
	virtual bool IsOver(float dt) { return IsFinishedAnimation(); }
	void Finish();

private:
	const std::string_view _trigger;
	bool _finish = false;
};

// Plays one clip, or goes on for LoopTime seconds; with a LoopTime of 0 it never ends by itself.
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

// Goes through some of five phases, each with a clip of its own that the trigger of the phase's name begins.
class ActionStatePhased : public ActionStateBase {
public:
	enum class State { In, Loop, Exe, Out, Finish };

	void Begin() override;
	bool IsFinished() const override { return _state == State::Finish; }

protected:
	explicit ActionStatePhased(std::string_view trigger = {}) : _trigger(trigger) {}

	// Begins the action with a trigger other than the class's own.
	void Start(std::string_view trigger, State state = State::In);
	void Enter(State state);
	void Enter(State state, std::string_view trigger);
	// Goes on when it is in the one phase and that phase's clip has finished, and tells whether it did.
	bool Advance(State from, State to);
	// Finishes from Out, early if the player wants to walk away, and tells whether it did.
	bool Settle();

	State _state = State::In;

private:
	const std::string_view _trigger;
};

// Opens, loops LoopCount times, and closes. With a LoopCount below 1 it loops until the state is left.
class ActionStateOpenLoopClose : public ActionStatePhased {
public:
	void Begin() override;
	void OnUpdate(float dt) override;

protected:
	using ActionStatePhased::ActionStatePhased;

	virtual bool IsLoopOver() { return LoopCount >= 1 && IsFinishedLoopAnimation(); }
};

// What states put into the hands.
namespace hands {

// The player's tool of a kind goes into the right hand.
void TakeTool(CharacterBase& owner, ITEMCATEGORY::Defs tool);
float SpeedOf(ITEMCATEGORY::Defs tool); // of the animation
// The owner's HandObject goes into the right hand, or else that model.
void TakeObject(CharacterBase& owner, STAGEOBJECTMODEL::Defs otherwise);
// Empties the right hand and forgets the HandObject.
void DropObject(CharacterBase& owner);
// The first object in a hand; none when it is empty.
Ref<SceneObject> HeldIn(Ref<SceneObject> hand);

}

// Makes and registers a state that is nothing but its pattern and its trigger.
#define PLAIN_ACTION_STATE(Key, Pattern, trigger)                                                                      \
	class ActionState##Key : public Pattern {                                                                          \
	public:                                                                                                            \
		ActionState##Key() : Pattern(trigger) {}                                                                       \
	};                                                                                                                 \
	ACTION_STATE(Key)

} // namespace chara

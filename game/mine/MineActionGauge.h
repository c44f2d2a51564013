#pragma once

#include "engine/world/Component.h"

class BTweenGroup;
class Image;
class UIButtonBase;

// The button that dodges falling stones. It pops up anywhere on the screen, with a ring that runs out.
class MineActionGauge : public Component {
public:
	enum class State { Default, In, Loop, Out };

	UIButtonBase& UIButton() const;
	bool IsClosed() const { return _state == State::Default; }

	void SetActive(bool active); // with the wall that keeps touches from the field
	void Open() { ChangeState(State::In); }
	void Close();
	void SetGaugeValue(float value); // the share of the time that has passed

	void OnUpdate() override { UpdateImpl(); }
	static void Publish(Publisher& fields);

protected:
	virtual void OnStateInImpl();
	virtual void UpdateImpl();

	State _state = State::Default;

private:
	void ChangeState(State state);

	Ref<SceneObject> _touchBlock;
	Ref<Image> _gauge;
	Ref<BTweenGroup> _btweenGroup;
	Ref<UIButtonBase> _buttonElm;
	float _range = 300; // canvas units from the centre
};

// The same for a gamepad: it shows a direction, which has to be pressed.
class MineActionGaugePad : public MineActionGauge {
public:
	enum class Direction { Up, Down, Right, Left };

	Direction Wanted() const { return _direction; }
	static void Publish(Publisher& fields);

private:
	void OnStateInImpl() override;
	void UpdateImpl() override;

	Ref<Image> _icon;
	Direction _direction = Direction::Up;
};

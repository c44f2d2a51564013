#pragma once

#include "engine/world/Component.h"

#include <array>

class BTweenGroup;
class GameHold;
class UIButtonBase;
class UIDressUp;
class UIFurnitureCustomize;

// The dresser's menu: other clothes, or other furniture. It makes way for the screen that is chosen, and comes back
// when that has closed.
class DresserSelectUI : public Component {
public:
	enum class State { Initialized, Starting, Selecting, TempClosing, DressUp, FurtinitureCustom, Finishing, Finish };

	void Initialize();
	void Open();
	bool IsClosed() const { return _state == State::Finish; }

	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& menu);

private:
	static constexpr int EXIT = -1;

	void ChangeState(State state);
	void UserInputs();
	void OnClickButton(int idx);
	void OnClickExitButton(int);
	void OnChangeTargetDevive();
	void ShowCursor();

	Ref<BTweenGroup> _btweenGroup;
	std::array<Ref<UIButtonBase>, 2> _buttons; // clothes, furniture
	Ref<UIButtonBase> _exitButton;
	Ref<UIDressUp> _dressUp; // each is made when it is first wanted
	Ref<UIFurnitureCustomize> _furniture;
	Ref<GameHold> _hold;
	State _state = State::Initialized;
	State _nextState = State::Initialized; // the state after TempClosing
	int _selectIdx = 0;                    // index of the chosen button, or EXIT
};

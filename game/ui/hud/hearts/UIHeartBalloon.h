#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class SceneObject;

// A blinking heart over the player's head. It shows for a moment when strength runs low, and again when it runs lower.
class UIHeartBalloon : public Component {
public:
	enum class State { Hide, Open, Wait, Close };

	void Initialize();
	void Open(int hp, bool isResetTime);
	void Close();
	void SetForceHide(bool isHide);
	void ExternalUpdate(); // called by the bar in each frame

	static void Publish(Publisher& balloon);

private:
	void UpdateTransform();

	Ref<SceneObject> _root;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<BTweenGroup> _halfBTweenGroup;
	Ref<BTweenGroup> _fullBTweenGroup;
	float _time = 1; // seconds for which the balloon is shown

	UIWindow<State, State::Open, State::Wait, State::Close, State::Hide> _window;
	float _currentTime = 0; // Above 0, the balloon has had its turn.
	bool _isOpen = false;   // the player's stamina is so low that it is needed
	bool _forceHide = false;
};

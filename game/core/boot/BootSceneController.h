#pragma once

#include "engine/world/Component.h"
#include "engine/world/Scene.h"

class CanvasGroup;
class InputTouch;

// The first scene: starts the game, shows the makers' logos, and opens the title once sounds
// and effects are loaded. A key, a button or a touch skips to the next logo.
class BootSceneController : public Component {
public:
	enum class State : int {
		PublishIn = 1,
		Publish = 2,
		PublishOut = 3,
		DevelopIn = 4,
		Develop = 5,
		DevelopOut = 6,
		Fading = 7,
		Loading = 8,
		Finished = 9
	};
	State CurrentState() const { return _state; }

	// Creates the managers, unless they exist, and starts to load their assets in the background.
	static void StartManagers();
	static bool AreManagersReady();

	void OnStart() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	static constexpr float DURATION = 0.2f; // seconds of the fade to black

	void ChangeState(State state);
	void CheckTime();
	void UserInputsLogoSkip();
	void TryLogoSkip();
	void TouchEnded(InputTouch& touch);
	void GoToTestMode();
	void ProtoSceneLoaded(Ref<Scene> scene, Scene::Mode mode);

	Ref<CanvasGroup> _publishGroup;
	Ref<CanvasGroup> _developGroup;
	State _state = State::PublishIn;
	float _timeCount = 0;      // Seconds in the current state.
	float _timeNext = 0;       // Seconds after which it ends.
	bool _isTieleSkip = false; // goes straight into a test game
};

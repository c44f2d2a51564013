#pragma once

#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "engine/world/Scene.h"
#include "game/ui/BackKeyController.h"
#include "masterdata/EndrollParam.h"

#include <cstdint>
#include <vector>

class BTweenPosition;
class Graphic;
class InputAction;
class MeshTextEx;
class RawImage;
class RectTransform;
class Sequence;
class UIButtonBase;

// The ending roll, after the story or a wedding: names scroll by in step with the scene's sequence, whose signals show
// the titles and turn the photographs. When it is over or skipped, the player is brought home and the day ends.
class EndrollController : public Component {
public:
	enum class State : int32_t { Delay, EndrollIn, Endroll, Finishing, Finished };
	State CurrentState() const { return _state; }
	ENDROLLPARAM::Defs Variant() const { return _useParam; }

	// The sequence's signals. What they start may overlap.
	void OnTitleTextSignal() { StartRoutine(TitleTextSignalImpl()); }
	void OnEngineLogoSignal() { StartRoutine(EngineLogoSignalImpl()); }
	void OnGameLogoSignal() { StartRoutine(GameLogoSignalImpl()); }
	void OnThanksTextSignal() { StartRoutine(ThanksTextSignalImpl()); }
	void OnPhotoSignal() { StartRoutine(PhotoSignalImpl()); }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& roll);

private:
	void ChooseVariant();
	void SetUpScroll();
	void SetUpSkipButton();
	void ChangeState(State state);

	// The way back into play outlives the controller.
	static void GoHome();
	static void SceneLoaded(Ref<Scene> scene, Scene::Mode mode);
	static void FinishedFastTravel();

	Task<> TitleTextSignalImpl() { return Show(_titleText, _titleTextIn, _titleTextWait, _titleTextOut); }
	Task<> EngineLogoSignalImpl() { return Show(_engineLogo, _engineLogoIn, _engineLogoWait, _engineLogoOut); }
	Task<> GameLogoSignalImpl() { return Show(_gameLogo, _gameLogoIn, _gameLogoWait, _gameLogoOut); }
	Task<> ThanksTextSignalImpl() { return Show(_thanksText, _thanksTextIn, _thanksTextWait, _thanksTextOut); }
	Task<> PhotoSignalImpl();
	static Task<> Show(Ref<Graphic> graphic, float in, float wait, float out);

	Ref<RawImage> _photo;
	int32_t _photoIdx = 0; // index of the next photo
	std::vector<Ref<MeshTextEx>> _text;
	Ref<BTweenPosition> _position;
	Ref<RectTransform> _scrollRoot;

	// How many seconds each takes to come, stays, and takes to go.
	Ref<Graphic> _titleText, _engineLogo, _gameLogo, _thanksText;
	float _titleTextIn = 1, _titleTextWait = 1, _titleTextOut = 1;
	float _engineLogoIn = 1, _engineLogoWait = 1, _engineLogoOut = 1;
	float _gameLogoIn = 1, _gameLogoWait = 1, _gameLogoOut = 1;
	float _thanksTextIn = 1, _thanksTextWait = 1, _thanksTextOut = 1;
	float _photoIn = 1, _photoOut = 1;

	Ref<Sequence> _director;
	Ref<InputAction> _submitAction; // none while somebody only looks at the scene
	Ref<UIButtonBase> _skipButton;  // for touch, the same as Submit
	int32_t _delay = 0, _delayFrame = 1;
	State _state = State::Delay;
	ENDROLLPARAM::Defs _useParam{};
	BackKeyController _backKeyCtrl;
};

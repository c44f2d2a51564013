#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

#include <vector>

class BTweenGroup;
class CanvasGroup;
class Image;
class MeshTextEx;
class UIButtonBase;

namespace tournament {

struct RidingContainer;

// The board with every rider's place, mount and time.
class UIRidingTournamentResult : public Component {
public:
	void Initialize();
	void Open();
	void ExternalUpdate();
	bool IsClosed() const { return _window.IsClosed(); }

	static void Publish(Publisher& board);

private:
	enum class State { Closed, Opening, Opend, Closing };
	struct Result {
		Ref<MeshTextEx> _rank, _name, _animalName, _time;

		static void Publish(Publisher& row);
	};

	void OnCloseButton();

	Ref<MeshTextEx> _rank; // the title
	Ref<BTweenGroup> _resultBTweenGroup;
	Ref<UIButtonBase> _closeButton;
	std::vector<Result> _result;
	UIWindow<State, State::Opening, State::Opend, State::Closing, State::Closed> _window;
};

// A mark that shows how far one rider has come.
struct UIRidingTournamentMapGauge {
	Ref<SceneObject> _marker, _from, _to;
	const RidingContainer* _container = nullptr;

	void OnUpdate() const;
	static void Publish(Publisher& lane);
};

// The ring beside the player that shows the mount's stamina, in the colour of its phase.
class UIRidingTournamentStaminaGauge : public Component {
public:
	void Initialize(const RidingContainer& container) { _container = &container; }
	void ExternalUpdate(float dt);
	void UpdateTransform(); // Once is enough, since the camera keeps pace with the rider.

	static void Publish(Publisher& gauge);

private:
	Ref<Image> _image;
	Vector3 _offsetPos; // from the rider, in metres
	const RidingContainer* _container = nullptr;
};

// The HUD of a race: the countdown, the clock, the field, the stamina, and at the end the results. The race drives
// it, and destroys it before it forgets its riders.
class UIRidingTournament : public Component {
public:
	void Initialize();
	void InitializeMiniMap(int idx, const RidingContainer& container) { _miniMap.at(idx)._container = &container; }
	void InitializeStaminaGauge(const RidingContainer& container) { _staminaGauge->Initialize(container); }
	void ExternalUpdate(float dt);

	void StartReady() { ChangeState(State::Ready); }
	void StartPlay() { ChangeState(State::Playing); }
	void Pause() { ChangeState(State::Pause); }
	void PlayerPassGoal();
	void StartFinish() { ChangeState(State::FinishIn); }
	void StartTimeUp() { ChangeState(State::TimeUpIn); }
	bool IsReady() const { return _state == State::Ready; }
	bool IsFinish() const { return _state >= State::FinishIn && _state <= State::FinishOut; }
	bool IsResult() const { return _state == State::Result; }
	bool IsTimeUp() const { return _state >= State::TimeUpIn && _state <= State::TimeUpOut; }

	static void Publish(Publisher& hud);

private:
	enum class State { Hide, Ready, Playing, Pause, FinishIn, Finish, FinishOut, Result, TimeUpIn, TimeUp, TimeUpOut };

	void ChangeState(State state);
	void UpdateState(float dt);
	void UpdateBanner(BTweenGroup& banner);

	Ref<BTweenGroup> _readyBTweenGroup, _finishBTweenGroup, _timeUpBTweenGroup;
	Ref<CanvasGroup> _playRoot;
	Ref<MeshTextEx> _time;
	Ref<UIButtonBase> _retireButton;
	Ref<UIRidingTournamentStaminaGauge> _staminaGauge;
	std::vector<UIRidingTournamentMapGauge> _miniMap; // the player's, then the rivals' by slot
	Ref<UIRidingTournamentResult> _resultUi;
	State _state = State::Hide;
	float _timeCount = 0; // seconds in this state
	bool _isPlayedSe = false;
};

}

#pragma once

#include "game/contests/TournamentControllerBase.h"

struct MINETOURNAMENTPARAM;
enum class DialogButton : int;

namespace tournament {

class UIMineTournament;

// A run through a mine against the clock: finds score points, and many finds multiply them. The calendar has no day
// for it and no script can start it. Whoever gives it one also has the mine call GoNextState and SetMoveFloor.
class MineTournament : public TournamentControllerBase {
public:
	enum class State {
		Wait,
		StartFadeOut,
		StartFastTravel,
		Starting,
		StartFadeIn,
		PlayerReady,
		EnterMine,
		PreReady,
		Ready,
		PlayNow,
		PlayTimeUp,
		PlayEnd,
		PlayFinishing,
		PlayFinished,
		FinishedFastTravel,
		FinishFadeIn,
		PlayCelemony,
		ForceRetire,
		ForceRetireDialog,
		Finishing,
		Finished
	};

	State CurrentState() const { return _state; }
	void GoNextState(); // from the states that wait for the mine
	void SetTimeStop(bool isStop) { _timeStop = isStop; }
	void SetMoveFloor(bool isMoving) { _isMovingFloor = isMoving; } // stops the time between two floors
	uint32_t MineParamID() const;
	float GetBonus() const;

	void StartTournament(int tournamentId) override;
	void OnTournamentUpdate() override;
	void FinishTornament() override;
	bool IsPlayNow() const override { return _state == State::PlayNow; }
	void OpenRetiredDialog() override;
	void OpenForceRetiredDialog() override;
	void OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) override;

	static void Publish(Publisher& contest);

private:
	const MINETOURNAMENTPARAM& Param() const;
	State NextState() const; // the present state until it has ended
	void ChangeState(State state);
	void CountDown();
	void ShowFinalScore();
	void StartCeremony();
	void Finish();
	void OnRetiredDialogFinished(DialogButton button);

	Ref<SceneObject> _hudTemplate;
	Ref<UIMineTournament> _uiMine;
	Ref<SceneObject> _playerReady; // stands at the mine's mouth until the player goes in
	State _state = State::Wait;
	bool _isRetired = false;
	bool _timeStop = false;
	bool _isMovingFloor = false;
	int32_t _beforeMenuOpenState = 0;
	int _score = 0;
	int _itemNum = 0;
	float _time = 0; // seconds left
};

}

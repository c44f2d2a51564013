#pragma once

#include "game/contests/TournamentControllerBase.h"
#include "game/contests/riding/RidingContainer.h"

#include <deque>
#include <string>

struct RIDINGTOURNAMENTPARAM;
enum class DialogButton : int32_t;

namespace tournament {

class UIRidingTournament;

// The horse race. The player rides an own or a borrowed mount against three rivals on a course of its own, and is
// brought back to the village for the ceremony. The results are in the order in which the riders cross the goal.
class RidingTournament : public TournamentControllerBase {
public:
	enum class State {
		Wait,
		StartFadeOut,
		StartingFastTravel,
		Starting,
		PlayOpeningEvent,
		Ready,
		PlayNow,
		PlayEnd,
		PlayTimeUp,
		PlayFinishing,
		PlayFinished,
		RetiredDialog,
		ForceRetiredDialog,
		ReturnVillage,
		Ceremony,
		Finishing,
		Finished
	};

	// The mount is chosen before the start: the id of one of the player's animals, or -1 to borrow one.
	void SetRideAnimal(int32_t id) { _animalId = id; }
	bool IsBorrow() const { return _animalId < 0; }
	bool IsCancel = false; // the player has cancelled the choice of an animal

	State CurrentState() const { return _state; }
	// The states follow each other by themselves, but for PlayTimeUp: a race has no time limit yet.
	void ChangeState(State state);
	bool IsPlaying() const { return _state == State::PlayNow; }
	float TimeCount() const { return _timeCount; } // seconds
	const RIDINGTOURNAMENTPARAM& Param() const;
	Ref<tournament::RidingTournamentInfo> RidingTournamentInfo() const { return _info; }
	const std::deque<RidingContainer>& Riders() const { return _rideContainer; } // the player first
	const RidingContainer*
	GetRideInfo(Ref<chara::CharacterBase> chara) const; // finds a rider by the rider or the mount; else null

	int GetEnemyIdxFromCharaId(Character charaId) const; // 0 if the character is no rival
	std::string MountNameOf(Character rider) const;
	static std::string GetTimeToString(float time); // 1:23:45 is 83.45 seconds

	void StartTournament(int tournamentId) override;
	void OnTournamentUpdate() override;
	void FinishTornament() override;
	void GoTitle() override;
	bool IsPlayNow() const override { return IsPlaying(); }
	void OpenRetiredDialog() override;
	void OpenForceRetiredDialog() override;
	void OnDisplayInfo() const override;

	// Takes the rivals off their mounts, which go. The race itself removes both together.
	Task<> NpcUnRideAction();

	static void Publish(Publisher& contest);

private:
	static constexpr float RETIRED_SCORE = 99'999; // seconds

	State NextState() const; // the present state until it has ended
	void SetUpCourse();
	void UpdateRace();
	void ReturnToVillage();
	void PreFinishTornament();
	void AskToRetire(int32_t dialog);
	void OnRetiredDialogFinished(DialogButton button);

	Task<> MountAll();
	Task<> RideAction();
	Task<> NpcRideAction(int slot);
	Task<> UnRideAction();
	RidingContainer& AddRider(Ref<chara::CharacterBase> rider, const SceneObject& start);
	Character RivalIn(int slot) const;

	Ref<RidingTournamentStamina> _stamina;
	Ref<UIRidingTournament> _uiRiding;
	Ref<tournament::RidingTournamentInfo> _info;
	std::deque<RidingContainer> _rideContainer; // An entry keeps its address while others join.
	Task<> _riderTask;                          // for mounting or dismounting
	State _state = State::Wait;
	float _timeCount = 0;
	int32_t _animalId = -1;
	bool _isRetired = false; // also while the riders aren't all mounted
};

}

#pragma once

#include "game/contests/TournamentControllerBase.h"

struct FISHINGTOURNAMENTPARAM;
enum class DialogButton : int32_t;
namespace fishing {
class FishingController;
}

namespace tournament {

class FishingTournamentAssetsController;
class UIFishingTournament;

// The fishing contest. For two hours of the clock every catch at the contest's own spots scores by its kind and
// size. The rivals' scores are drawn at the start; announcements on the way show them growing.
class FishingTournament : public TournamentControllerBase {
public:
	enum class State {
		Wait,
		StartFadeOut,
		StartFastTravel,
		Starting,
		StartFadeIn,
		Ready,
		PlayNow,
		TimeUpWait,
		PlayTimeUp,
		Retire,
		EndFadeOut,
		PlayFinishing,
		RetireDialog,
		FinishedFastTravel,
		FinishFadeIn,
		PlayCelemony,
		Finishing,
		Finished
	};

	Ref<fishing::FishingController> InteractingCtrl() const; // the spot at which the player is fishing, if any

	State CurrentState() const { return _state; }
	static float CastIntTimeToFMinute(int hour, int minute) { return float(hour * 60 + minute); } // after midnight
	void OnPlayEndAnnounce();

	void StartTournament(int tournamentId) override;
	void OnTournamentUpdate() override;
	void GoTitle() override;
	Results GetResult() const override;                     // During play, it is how things stand now.
	void Retired() override { ChangeState(State::Retire); } // The player is ranked, and the ceremony is held.
	void OpenRetiredDialog() override; // with "yes", the player leaves without a result and a prize
	void OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) override;

private:
	// How a rival's points come in over the time of the contest.
	enum class ScoreAnim { Lienar, InCubic, OutCubic };
	static constexpr int ANNOUNCEMENTS = 2;

	static float Share(ScoreAnim anim, float progress);
	const FISHINGTOURNAMENTPARAM& Param() const;
	State NextState() const; // the present state until it has ended
	void ChangeState(State state);
	void BuildGrounds();
	void UpdatePlay();
	void CheckPlayAnnounce();
	bool IsEnableProgress() const;
	void EndPlay();
	void Finish();
	void RemoveGrounds();
	void OnRetiredDialogFinished(DialogButton button);

	State _state = State::Wait;
	int _score = 0;
	int _startTime = 0, _endTime = 0, _currentTime = 0; // minutes after midnight
	std::vector<ScoreAnim> _animTypes;                  // in the order of the results
	Ref<FishingTournamentAssetsController> _assetControll;
	Ref<UIFishingTournament> _uiFishing;
	int _announced = 0; // announcements that have been played or skipped
};

// The root of the contest's grounds. Their spots belong to no map, so the contest gives them their turns.
class FishingTournamentAssetsController : public Component {
public:
	void Init(const Results& entrants); // the player, then the rivals
	bool Initialized() const { return _initialized; }
	void ExternalUpdate(float dt);
	void FinishFishing();
	Ref<fishing::FishingController> SpotInUse() const;

	static void Publish(Publisher& grounds);

private:
	Task<> InitTask(Results entrants);
	Task<> PlaceRival(keys::CharacterParam::Defs rival, Ref<SceneObject> place);

	Ref<SceneObject> _fishingRoot;
	std::vector<Ref<SceneObject>> _rivalPlaces;
	std::vector<Ref<fishing::FishingController>> _fishingSpots;
	bool _initialized = false;
};

}

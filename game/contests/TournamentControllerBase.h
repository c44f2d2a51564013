#pragma once

#include "engine/world/Component.h"
#include "game/contests/TournamentResult.h"
#include "game/masterdata/Id.h"

#include <string_view>

struct ITEMPARAM;
struct UIASSETPATH;
namespace keys::FastTravel {
enum Defs : int32_t;
}

namespace tournament {

// One kind of contest. TournamentManager starts it and gives it its turns, except while a scene stops time. From
// then on it leads the player through its own states, and ends by telling the manager.
class TournamentControllerBase : public Component {
public:
	virtual void Initialize() {}
	// The id is a row of the contest's own table, and also its level.
	virtual void StartTournament(int tournamentId);
	virtual void OnTournamentUpdate() {}
	virtual void FinishTornament() { _results.clear(); }
	// Breaks the contest off, and gives back all that it has taken from the game.
	virtual void GoTitle();

	virtual bool IsPlayNow() const { return false; }
	virtual Results GetResult() const { return _results; }
	int TournamentId() const { return _tournamentId; }

	virtual void Retired() {}
	virtual void OpenRetiredDialog() {}
	virtual void OpenForceRetiredDialog() {}
	virtual void OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) {}
	virtual void OnDisplayInfo() const {}

protected:
	using Character = keys::CharacterParam::Defs;
	static constexpr float FADE_TIME = 0.5f; // seconds

	// The contest's music stays wherever the player goes.
	static void StartBGM();
	static void EndBGM();

	// A screen that is black or clear already stays so.
	static void FadeOut();
	static void FadeIn();
	static bool IsFadeOver();
	// While the screen is kept black, a travel ends without showing where it has led.
	static void KeepBlack(bool keeps);
	static void Travel(keys::FastTravel::Defs point);
	static bool HasArrived();
	static void PlayEvent(int32_t eventId); // does nothing for 0
	static bool IsEventOver();              // no event is running or queued
	static void SetClock(int minutes);      // minutes after midnight
	static void HoldClock(bool holds);

	static Character PlayerId();
	// Either childhood friend stands for the player's own.
	static Character CheckChildhoodFriend(Character charaId);
	// Enters the player first, and then each rival of a row with a score from its range.
	template <class Rivals>
	void DrawResults(const Rivals& rivals) {
		_results = {{PlayerId()}};
		for (const auto& rival : rivals) AddRival(rival.chara_id, rival.score_min, rival.score_max);
	}

	Ref<SceneObject> MakeScreen(Id<UIASSETPATH> screen); // created below the contest's object
	static Ref<SceneObject> MakeVenue(std::string_view key);
	template <class T>
	static void Remove(const Ref<T>& part) {
		if (part) part->Host().Destroy();
	}

	Results _results;
	int _tournamentId = 0;

private:
	void AddRival(Character rival, int scoreMin, int scoreMax);
};

}

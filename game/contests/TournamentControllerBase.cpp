/*
 * Gives the contests' controllers their common steps towards the rest of the game: fades, travel,
 * events, the clock, the music and the list of results. Fades, travels and events are only
 * requested here, and the call returns without waiting for them. IsFadeOver, HasArrived and
 * IsEventOver are the matching questions, to be asked again in later turns before going on.
 */
#include "game/contests/TournamentControllerBase.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/SoundFile.h"

namespace tournament {

namespace {

IFadeManager& Fade() { return AlwaysOnDisplayUIContainer::FadeManager(); }

}

COMPONENT(TournamentControllerBase)

void TournamentControllerBase::StartTournament(int tournamentId) {
	_tournamentId = tournamentId;
	GameInfo::Instance()->AnimalHosueInfo().AllRideAnimalGoBackHome();
}

void TournamentControllerBase::GoTitle() {
	// Virtual, so a contest's own cleaning up runs before the menu, the music and the screen are
	// released.
	FinishTornament();
	GameInfo::Instance()->SetMenuOpenState(MENUOPENSTATE::ALL_OPEN);
	GameInfo::Instance()->LockBGM = false;
	KeepBlack(false);
}

void TournamentControllerBase::StartBGM() {
	SoundManager::Instance()->PlayBGM(SOUNDFILE::BGM_015);
	GameInfo::Instance()->LockBGM = true;
}

void TournamentControllerBase::EndBGM() {
	// Lifted before the field's music is asked for, so that this request doesn't meet the
	// contest's lock.
	GameInfo::Instance()->LockBGM = false;
	EnvironmentManager::Instance()->LocalAreaChecker().ResetToFieldBGM();
}

void TournamentControllerBase::FadeOut() {
	// Skipped only if the last fade has finished and left the screen black. A fade still under way
	// is followed by a new one, whichever way it was going.
	if (!IsFadeOver() || !Fade().IsBlackout()) Fade().PlayBlackFadeSimple(FADE_TIME, FadeType::Out).Forget();
}

void TournamentControllerBase::FadeIn() {
	if (!IsFadeOver() || Fade().IsBlackout()) Fade().PlayBlackFadeSimple(FADE_TIME, FadeType::In).Forget();
}

bool TournamentControllerBase::IsFadeOver() { return Fade().IsFinish(); }

void TournamentControllerBase::KeepBlack(bool keeps) {
	AlwaysOnDisplayUIContainer::LoadingScreen().SetLoadingFadeLock(keeps);
}

void TournamentControllerBase::Travel(FASTTRAVEL::Defs point) { PartMapManager::Instance()->RequestFastTravel(point); }

// Knows only that the map manager is idle, not which travel has ended.
bool TournamentControllerBase::HasArrived() { return !PartMapManager::Instance()->IsRunning(); }

void TournamentControllerBase::PlayEvent(int32_t eventId) {
	if (eventId != 0) evet::EventManager::Instance()->AddNextEvent(eventId, nullptr);
}

bool TournamentControllerBase::IsEventOver() {
	const auto events = evet::EventManager::Instance();
	// An event just added may still be waiting in the queue. Without the second test, a wait begun
	// right after PlayEvent could end before the event has started.
	return !events->EventIsRunning() && !events->HasNextEvent();
}

void TournamentControllerBase::SetClock(int minutes) {
	// 810 minutes become 13 hours and 30 minutes.
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(minutes / 60, minutes % 60);
}

void TournamentControllerBase::HoldClock(bool holds) {
	EnvironmentManager::Instance()->TimeSchedule().LockUpdateTime(holds);
}

CHARACTERPARAM::Defs TournamentControllerBase::PlayerId() { return GameInfo::Instance()->PlayerInfo().CharaType; }

CHARACTERPARAM::Defs TournamentControllerBase::CheckChildhoodFriend(Character charaId) {
	const bool isFriend =
		charaId == CHARACTERPARAM::ChildhoodFriend_Male || charaId == CHARACTERPARAM::ChildhoodFriend_Female;
	return isFriend ? PlayerInfo::GetChildhoodCharacterParamID() : charaId;
}

void TournamentControllerBase::AddRival(Character rival, int scoreMin, int scoreMax) {
	// An empty place in a row adds no entrant, so the results can be shorter than the list of
	// rivals.
	if (rival == CHARACTERPARAM::None) return;
	_results.push_back({CheckChildhoodFriend(rival), float(Random::Range(scoreMin, scoreMax))});
}

Ref<SceneObject> TournamentControllerBase::MakeScreen(Id<UIASSETPATH> screen) {
	return UIManager::Instance()->GetTemplate(screen)->Copy(&Host());
}

Ref<SceneObject> TournamentControllerBase::MakeVenue(std::string_view key) {
	return Assets::LoadNow<SceneObject>(key)->Copy();
}

}

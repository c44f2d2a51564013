/*
 * Follows the local areas around the player with two trackers, one that shows names and one that
 * plays music and background sounds. A wall's table row decides which tracker holds it, and a
 * request has that tracker choose among its walls once its cool time is over. The choice ends in
 * ChangeSubArea, where the base records the area and the two trackers add what is seen or heard. A
 * change of the weather area has both choose again at once, as it can alter which walls count.
 */
#include "game/environment/weather/LocalAreaChecker.h"

#include "engine/base/Time.h"
#include "game/contests/TournamentManager.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaWall.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIAreaName.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/AreaType.h"
#include "masterdata/LocalAreaParamKeys.h"
#include "masterdata/SoundFile.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace env {

namespace {

const LOCALAREAPARAM& Row(LOCALAREAPARAM::Defs area) { return TableAccessor::LocalAreaParam()->Item(area); }
bool IsOutside() { return PartMapManager::Instance()->IsFieldMap(); }

AREATYPE::Defs PlayersWeatherArea() {
	return TableAccessor::SubAreaType()->Item(GameInfo::Instance()->PlayerInfo().CurSubArea).area_type;
}

// One of a row's four sounds, by the hour and today's weather.
template <class Sounds>
SOUNDFILE::Defs SoundOfNow(const Sounds& sounds) {
	// The weather is that of the player's climate, not of the local area whose sounds are chosen.
	const bool isBad = GameInfo::Instance()->GetWeather(PlayersWeatherArea(), 0) == WEATHERID::BadWeather;
	if (EnvironmentManager::Instance()->TimeZone() == TimeScheduleController::TimeZoneId::Night) {
		return isBad ? sounds.night_bad : sounds.night;
	}
	return isBad ? sounds.daytime_bad : sounds.daytime;
}

}

// What both trackers do

void LocalAreaCheckerImpl::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_curLocalArea = _defaultLocalArea;
}

void LocalAreaCheckerImpl::Update() {
	if (!_owner || !_isEnable) return;
	_coolTime = Max(_coolTime - Time::Delta(), 0.0f);
	if (!_isRequested || _coolTime > 0) return;
	// Several requests within the cool time lead to one choice, made among the walls held when it
	// ends.
	_isRequested = false;
	if (_area.empty()) {
		// With no wall held, the default is applied even if it is current already, so its effects
		// run again. ChangeSubAreaProcess acts only on a different area.
		ChangeSubArea(_defaultLocalArea);
	} else {
		ChangeSubAreaProcess();
	}
}

void LocalAreaCheckerImpl::RegisterArea(Ref<LocalAreaWall> wall) {
	// Indoors no wall is taken in, and one that is reported again is not held twice.
	if (IsOutside() && std::ranges::count(_area, wall) == 0) _area.push_back(wall);
}

void LocalAreaCheckerImpl::ChangeSubAreaProcess() {
	const Ref<LocalAreaWall> wall = GetHighPriority();
	// If walls are held but none of them fits, the current area stays.
	if (wall && wall->LocalArea() != _curLocalArea) ChangeSubArea(wall->LocalArea());
}

Ref<LocalAreaWall> LocalAreaCheckerImpl::GetHighPriority() const {
	Ref<LocalAreaWall> best;
	for (const Ref<LocalAreaWall>& wall : _area) {
		if (!wall) continue;
		const AREATYPE::Defs only = Row(wall->LocalArea()).area_type;
		// An area_type of 0 fits everywhere. Any other lets the wall count only while the player
		// is in that weather area.
		if (only != 0 && only != PlayersWeatherArea()) continue;
		// Among equals the later wall wins: of priorities 1, 3 and 3, the third is taken.
		if (!best || wall->Priority() >= best->Priority()) best = wall;
	}
	return best;
}

void LocalAreaCheckerImpl::ChangeSubArea(LOCALAREAPARAM::Defs areaId) {
	_coolTime = COOL_TIME;
	_curLocalArea = areaId;
}

void LocalAreaCheckerImpl::OnFinishedFastTravel(FASTTRAVEL::Defs) {
	// An arrival indoors does not turn on a tracker that Disable has turned off.
	if (IsOutside()) _isEnable = true;
}

void LocalAreaCheckerImpl::Disable() {
	_isEnable = false;
	// Set directly and not through ChangeSubArea, so that turning off shows no name and starts no
	// music.
	_curLocalArea = _defaultLocalArea;
	_area.clear();
}

void LocalAreaCheckerImpl::DispDebugInfo() const {
	DebugInfoDisplay& display = IDebugRoot::Instance()->DebugInfoDisplay();
	display.AddTextL(Format("[LocalAreaChecker] DispDebugInfo : {}, {}, {}, {}\n", _isRequested, _isEnable, _coolTime,
							_area.size()));
	for (const Ref<LocalAreaWall>& wall : _area) {
		if (wall)
			display.AddTextL(Format("{} : {}\n", wall->Host().Name(), KeyName<LOCALAREAPARAM>(wall->LocalArea())));
	}
}

// Names

void LocalAreaCheckerImplName::OnFinishedFastTravel(FASTTRAVEL::Defs ftId) {
	LocalAreaCheckerImpl::OnFinishedFastTravel(ftId);
	// The destination's name comes from the travel table at once, without a wall. The cool time
	// that this starts holds back requests from walls around the arrival point.
	if (IsOutside()) ChangeSubArea(TableAccessor::FastTravel()->Item(ftId).sound_area);
}

void LocalAreaCheckerImplName::ChangeSubArea(LOCALAREAPARAM::Defs areaId) {
	// The area is recorded before the early returns below, so one whose name is not shown still
	// counts as current.
	LocalAreaCheckerImpl::ChangeSubArea(areaId);
	const LOCALAREAPARAM& row = Row(areaId);
	// A contest counts down where the name would stand.
	if (row.name == 0 || tournament::TournamentManager::Instance()->IsBusy()) return;
	GameInfo& game = *GameInfo::Instance();
	UIAreaName& banner = UIIngame::Instance()->AreaName();
	banner.SetMessageId(row.name);
	// A row with a flag gets the first version once, and the other one after the flag is set. A
	// row without a flag gets the first version each time.
	if (row.flag != 0 && game.GetEventFlag(row.flag)) return banner.OpenAgainVer();
	banner.OpenFirstVer(true);
	if (row.flag != 0) game.SetEventFlag(row.flag, true);
}

// Music and sounds

void LocalAreaCheckerImplSound::OnFinishedFastTravel(FASTTRAVEL::Defs ftId) {
	// While the mine has a controller registered, an arrival neither enables this tracker nor asks
	// for a new choice.
	if (MineManager::Instance()->IsCtrlRegistered()) return;
	LocalAreaCheckerImpl::OnFinishedFastTravel(ftId);
	// Unlike the name, the sound is not taken from the travel table: the request leaves it to the
	// walls held, or to the default if there are none.
	if (ftId == FASTTRAVEL::None || IsOutside()) RequestCheckArea();
}

void LocalAreaCheckerImplSound::ChangeSubArea(LOCALAREAPARAM::Defs areaId) {
	LocalAreaCheckerImpl::ChangeSubArea(areaId);
	PlayCurrent();
}

void LocalAreaCheckerImplSound::PlayCurrent() {
	// The lock holds back music and background sounds alike. ChangeSubArea has recorded the area
	// by then, so a later call plays what belongs to it.
	if (GameInfo::Instance()->LockBGM) return;
	PlayBGM(CurLocalArea());
	PlayEnvBGM(CurLocalArea());
}

void LocalAreaCheckerImplSound::PlayBGM(LOCALAREAPARAM::Defs areaId) {
	// The default area borrows its music from Spring outdoors and from House indoors. PlayEnvBGM
	// makes no such swap and reads the default's own row.
	if (areaId == LOCALAREAPARAM::SoundDefault) areaId = IsOutside() ? LOCALAREAPARAM::Spring : LOCALAREAPARAM::House;
	const SOUNDFILE::Defs music = SoundOfNow(Row(areaId).Bgm);
	// A row may have no music for this hour and weather, and then what is playing fades out.
	if (music == 0) return SoundManager::Instance()->FadeOutBGM();
	SoundManager::Instance()->FadeInBGM(music);
}

void LocalAreaCheckerImplSound::PlayEnvBGM(LOCALAREAPARAM::Defs areaId) {
	const SOUNDFILE::Defs sounds = SoundOfNow(Row(areaId).EnvBgm);
	if (sounds == 0) return SoundManager::Instance()->FadeOutEnvBGM();
	SoundManager::Instance()->FadeInEnvBGM(sounds);
}

// Both together

void LocalAreaChecker::Initialize(Ref<SceneObject> owner) {
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->Initialize(owner);
}

void LocalAreaChecker::Update() {
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->Update();
}

LocalAreaCheckerImpl* LocalAreaChecker::TrackerOf(const LocalAreaWall& wall) {
	const LOCALAREAPARAM& row = Row(wall.LocalArea());
	// A wall whose row is not enabled belongs to neither tracker, so reports and requests from it
	// have no effect.
	if (!row.is_enable) return nullptr;
	// A wall serves one purpose: with is_area_name set it never affects the sound.
	if (row.is_area_name) return &_nameArea;
	return &_soundArea;
}

void LocalAreaChecker::RegisterArea(Ref<LocalAreaWall> wall) {
	// The wall must exist, since its row is read to find the tracker.
	if (LocalAreaCheckerImpl* tracker = TrackerOf(*wall)) tracker->RegisterArea(wall);
}

void LocalAreaChecker::UnregisterArea(Ref<LocalAreaWall> wall) {
	// Both trackers are told, so leaving a wall does not depend on its row.
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->UnregisterArea(wall);
}

void LocalAreaChecker::RequestCheckArea(Ref<LocalAreaWall> wall) {
	if (LocalAreaCheckerImpl* tracker = TrackerOf(*wall)) tracker->RequestCheckArea();
}

void LocalAreaChecker::OnChangeSubArea() {
	// This passes by the request and the cool time, so the trackers follow the new climate without
	// delay.
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->ChangeSubAreaProcess();
}

void LocalAreaChecker::FollowHour() {
	// The day's end is silent, and starts the morning's music itself.
	if (IsOutside() && !EnvironmentManager::Instance()->IsRunningOnDayFinishTask()) _soundArea.PlayCurrent();
}

void LocalAreaChecker::OnFinishedFastTravel(FASTTRAVEL::Defs ftId) {
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->OnFinishedFastTravel(ftId);
}

void LocalAreaChecker::Disable() {
	for (LocalAreaCheckerImpl* tracker : Trackers()) tracker->Disable();
}

void LocalAreaChecker::OnDisplayInfo() const {
	const IDebugRoot& debug = *IDebugRoot::Instance();
	// Both debug switches must be on, and the tracker of names is not listed.
	if (debug.IsDispInfo() && debug.IsDispSoundLocalArea()) _soundArea.DispDebugInfo();
}

} // namespace env

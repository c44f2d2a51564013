/*
 * Holds the data of houses and schedules by id, and the list of controllers that enter themselves
 * when they start. Update moves the steps on with the clock, then runs the controllers, then
 * settles the houses of those whom no controller walked. Changes of time, of day and loading
 * merely request a reset, which the next Update or the end of a journey carries out. The
 * controllers come from an asset that belongs to the area and is loaded after a journey; nothing
 * runs before the first journey has ended.
 */
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterUtil.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/HouseParamKeys.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/SameCharacterScheduleParam.h"
#include "masterdata/SameCharacterScheduleParamKeys.h"

namespace gimmick {

Task<> CharaScheduleControllerManager::PrepareFigures() {
	std::vector<Id<CHARACTERPARAM>> people;
	for (const NPCNOTEPARAM& note : *TableAccessor::NpcNoteParam()) people.push_back(note.chara_param);
	people.push_back(CHARACTERPARAM::Dcj_01_01); // Otto, who has no page in the notes
	for (const CHARACTERPARAM& one : *TableAccessor::CharacterParam()) {
		// Both ranges rest on the numeric order of the ids. The visitors' range includes its last
		// id, while the animals' range stops before Bird_01.
		const bool isVisitor = one.uid >= CHARACTERPARAM::Mb_adl_M_01_01 && one.uid <= CHARACTERPARAM::Mb_kid_W_02_02;
		const bool isAnimal = one.uid >= CHARACTERPARAM::Caf_01 && one.uid < CHARACTERPARAM::Bird_01;
		if (isVisitor || isAnimal) people.push_back(one.uid);
	}
	for (const Id<CHARACTERPARAM> one : people) {
		if (one != CHARACTERPARAM::None)
			Assets::Release(co_await Assets::Load<SceneObject>(CharacterUtil::GetTemplatePath(one)));
	}
}

CharaScheduleControllerManager::CharaScheduleControllerManager() = default;
CharaScheduleControllerManager::~CharaScheduleControllerManager() = default;

void CharaScheduleControllerManager::Initialize() {
	if (PreparesAhead) PrepareFigures().Forget();
	for (const HOUSEPARAM& house : *TableAccessor::HouseParam()) {
		// None gets no entry, so looking it up gives null, which callers take for "in no house".
		if (house.uid != HOUSEPARAM::None) _houseData[house.uid] = std::make_unique<HouseData>(house.uid);
	}
	for (const SCHEDULEINFO& info : *TableAccessor::ScheduleInfo()) {
		if (info.uid != SCHEDULEINFO::None)
			_scheduleData[info.uid] = std::make_unique<CharaScheduleData>(*this, info.uid);
	}
}

CharaScheduleData* CharaScheduleControllerManager::GetScheduleData(SCHEDULEINFO::Defs id) const {
	const auto found = _scheduleData.find(id);
	return found == _scheduleData.end() ? nullptr : found->second.get();
}

HouseData* CharaScheduleControllerManager::GetHouseData(HOUSEPARAM::Defs id) const {
	const auto found = _houseData.find(id);
	return found == _houseData.end() ? nullptr : found->second.get();
}

void CharaScheduleControllerManager::AddSchedule(Ref<CharaScheduleController> controller) {
	_scheduleList.push_back(controller);
}

// The frame.

void CharaScheduleControllerManager::Update() {
	// Stands before the early return, so that the allowance for copies is renewed even while no
	// game is running.
	_cloneCount = 0;
	if (_firstFastTravel) return; // no game has been started
	if (_resetSchedule) ResetSchedule();

	const TimeInfo now = GameInfo::Instance()->Time();
	// The comparison is strict: a difference of exactly 5 isn't due yet, a difference of 6 is.
	const bool isDue = now - _preTime > TIME_STEP_SCHEDULE_REFRESH_MINUTE;
	if (isDue) {
		_preTime = now;
		for (const auto& [id, data] : _scheduleData) data->UpdateTimeScheduleIdx();
	}
	// The controllers run before the loop over the data, because ExternalUpdate sets the IsDirty
	// mark that the loop reads and clears. A villager whose host is inactive gets no mark.
	for (const auto& controller : _scheduleList) {
		if (controller && controller->Host().IsActive()) controller->ExternalUpdate();
	}
	// Whoever isn't walked by anybody counts as arrived.
	for (const auto& [id, data] : _scheduleData) {
		if (!std::exchange(data->IsDirty, false)) data->UpdateHouseData(false, true);
		// Comes after the houses are settled, since the bed is taken from the current house.
		if (isDue) data->UpdateSleeping();
	}
}

// Choosing the days.

void CharaScheduleControllerManager::ResetSchedule() {
	_resetSchedule = false;
	_preTime = GameInfo::Instance()->Time();
	// Houses and data are cleared before the days are chosen, because DecideSchedules enters the
	// villagers into their houses again.
	for (const auto& [id, house] : _houseData) house->Reset();
	for (const auto& [id, data] : _scheduleData) data->Reset();
	DecideSchedules(false);
	// Controllers that have been destroyed are dropped here; the loop below relies on that and
	// doesn't check for null.
	std::erase(_scheduleList, nullptr);
	for (const auto& controller : _scheduleList) controller->ResetSchedule();
	for (const auto& [id, data] : _scheduleData) data->UpdateSleeping();
}

// Of a villager's schedules, the first that has a day today says in which house they are. The later ones are left
// alone, or have their own day chosen too.
void CharaScheduleControllerManager::DecideSchedules(bool includesLater) {
	for (const SAMECHARACTERSCHEDULEPARAM& villager : *TableAccessor::SameCharacterScheduleParam()) {
		bool isTaken = false;
		for (const SCHEDULEINFO::Defs id : villager.infoId) {
			CharaScheduleData* data = GetScheduleData(id);
			if (!data || (isTaken && !includesLater)) continue;
			const bool hasDay = data->DecideCurrentSchedule();
			// The step has to be known first, because ResetHouseData reads the house from it.
			data->UpdateTimeScheduleIdx();
			if (isTaken) continue;
			data->ResetHouseData();
			isTaken = hasDay;
		}
	}
}

void CharaScheduleControllerManager::RefreshNpcPlacementCondition() {
	if (_firstFastTravel) return;
	// Nothing was reset beforehand, so the later schedules are asked as well; otherwise they would
	// keep a day chosen under the old flags.
	DecideSchedules(true);
	for (const auto& controller : _scheduleList) {
		if (controller) controller->RefreshPlacementCondition();
	}
}

void CharaScheduleControllerManager::OnLoadFinished() {
	RequestResetSchedule();
	CheckQuestStartEvent();
}

void CharaScheduleControllerManager::CheckQuestStartEvent() {
	for (const auto& [id, data] : _scheduleData) data->CheckQuestStartEvent();
}

// Journeys.

void CharaScheduleControllerManager::RequestFastTravel() {
	for (const auto& controller : _scheduleList) {
		if (controller) controller->RequestFastTravel();
	}
}

Task<> CharaScheduleControllerManager::OnFinishedFastTravel(PARTMAPSETTINGS::Defs partmapSettingsId) {
	// The exchange stands first so that the flag is cleared in either case. The days are chosen
	// before the area's controllers exist, which find their data ready when they start.
	if (std::exchange(_firstFastTravel, false) || _resetSchedule) ResetSchedule();
	const PartMapSettings_accessor& settings = *TableAccessor::PartMapSettings();
	std::string path(settings.NpcScheduleAsset(partmapSettingsId));
	// A game that begins indoors has to know, too, where everybody is.
	if (path.empty() && !_scheduleInstance) path = settings.NpcScheduleAsset(PARTMAPSETTINGS::Settings_Default);
	// An area that names no asset keeps the villagers who are there, and so does one that names
	// the asset already in use.
	if (path.empty() || path == _assetPath) co_return;

	DestroyScheduleInstance();
	const int load = _latestLoad;
	const Ref<SceneObject> asset = co_await Assets::Load<SceneObject>(path);
	// DestroyScheduleInstance raises the number, so another journey or Terminate during the load
	// makes this one outdated. If load is 4 and a second journey makes it 5, the first gives its
	// asset back and leaves the members alone.
	if (load != _latestLoad) co_return Assets::Release(asset);
	_assetPath = path;
	_scheduleAsset = asset;
	_scheduleInstance = asset->Copy();
	_scheduleInstance->KeepAcrossScenes(); // the days go on while the player is indoors
}

void CharaScheduleControllerManager::DestroyScheduleInstance() {
	_latestLoad++;
	_assetPath.clear();
	// The copy goes before the asset that it was made from is released.
	if (_scheduleInstance) _scheduleInstance->DestroyNow();
	Assets::Release(std::exchange(_scheduleAsset, nullptr));
}

void CharaScheduleControllerManager::Terminate() {
	_firstFastTravel = true;
	// The controllers end while their instance still exists, so that they can destroy their
	// villagers. The list is emptied at the same time, and the next area starts with a fresh one.
	for (const auto& controller : std::exchange(_scheduleList, {})) {
		if (controller) controller->Terminate();
	}
	DestroyScheduleInstance();
}

// For developers.

void CharaScheduleControllerManager::DebugDispNpcSchedule(int32_t tableId) {
	// Another row switches the display on; the same row turns it over. At first, with row 1 and
	// the display off, naming 1 shows it, naming 1 again hides it, and naming 2 shows row 2.
	_isDispCharaSchedule = tableId != _devDispSameScheduleId || !_isDispCharaSchedule;
	_devDispSameScheduleId = tableId;
}

void CharaScheduleControllerManager::OnDisplayInfo() const {
	if (!_isDispCharaSchedule) return;
	DebugInfoDisplay& display = IDebugRoot::Instance()->DebugInfoDisplay();
	display.AddTextL(Format("Npc : {}\n", KeyName<SAMECHARACTERSCHEDULEPARAM>(_devDispSameScheduleId)));
	// Shows the first schedule that has a day and returns. The line after the loop is reached when
	// none of them has one.
	for (const SCHEDULEINFO::Defs id :
		 TableAccessor::SameCharacterScheduleParam()->Item(_devDispSameScheduleId).infoId) {
		const CharaScheduleData* data = GetScheduleData(id);
		if (!data || data->CurrentScheduleId() == NPCSCHEDULEPARAM::None) continue;
		display.AddTextL(Format("NpcScheduleParam : {}\n", int32_t(data->CurrentScheduleId())));
		display.AddTextL(Format("NpcScheduleParam Table Index : {}\n", data->CurTableIdx()));
		return display.AddTextL(Format("Room : {}\n", KeyName<HOUSEPARAM>(data->CurHouseId())));
	}
	display.AddTextL("NpcScheduleParam : None\n");
}

}

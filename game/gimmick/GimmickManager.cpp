/*
 * Keeps the field's characters running frame by frame, and passes the day's end, travels and
 * changes of placement on to gates, schedules and generators. A new character waits in _initList
 * until InitializeNpc enters it in _npcList and, by scene, in _npcDic. ExternalUpdate then picks
 * those worth updating into _updatableList, which the fixed and late updates use as well. Refs to
 * destroyed objects turn null, so the lists are swept before that choice. Two flags reach across
 * frames: _isRequestedFastTravel halts ExternalUpdate until a travel arrives, and
 * _isProcessingPlacementCondition halts the gates while the day's end refreshes them.
 */
#include "game/gimmick/GimmickManager.h"

#include "engine/base/Failure.h"
#include "engine/base/Time.h"
#include "engine/picture/Material.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/farm/CropInfoUpdater.h"
#include "game/field/PartMapManager.h"
#include "game/fishing/FishingData.h"
#include "game/gimmick/GimmickData.h"
#include "game/gimmick/PlayerAnimalHouse.h"
#include "game/gimmick/StageObjectUpdaters.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "game/gimmick/gate/CharacterGateUpdater.h"
#include "game/gimmick/gate/NpcGenerator.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>

namespace gimmick {

COMPONENT(GimmickManager)

namespace {

// The gates of these two categories take turns, frame by frame.
constexpr int ANIMAL_CATEGORY = 2;
constexpr int COOCKLE_CATEGORY = 3;

// Spreads the work of a crowd over several frames: 12 waiting characters take three frames, with
// 5, 5 and 2.
constexpr int INITIALIZATIONS_PER_FRAME = 5;
constexpr float LOWEST_HEIGHT = -30; // a character below it has fallen out of the world

Ref<CharacterGate> GateOf(Ref<SceneObject> obj) { return obj ? obj->Get<CharacterGate>() : nullptr; }

int CategoryOf(const CharacterGate& gate) {
	return TableAccessor::CharacterParam()->Item(gate.CharacterParamId()).category;
}

// A riding tournament keeps all active characters updated at any distance, and an event does so
// for those in it. The others must be within the Lv_2 range of 30, unless one of the exceptions
// below holds.
bool NeedsUpdate(chara::CharacterBase& character) {
	if (tournament::TournamentManager::Instance()->IsRidingTournamentPlaying() || character.InEvent) return true;
	if (GimmickManager::IsInActiveRange(character.Host(), GimmickManager::Lv_2)) return true;
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (player && player->RideCtrl()->FluteAnimal.Get() == &character) return true; // it may come from farther away
	const auto* npc = dynamic_cast<const chara::NpcCharacter*>(&character);
	return npc && npc->IsBustUpNpc;
}

}

void GimmickManager::Publish(Publisher& fields) { fields.Required("charaPopParam", &GimmickManager::_charaPopParam); }

GimmickManager::GimmickManager()
	: _charaScheduleManager(std::make_unique<CharaScheduleControllerManager>()),
	  _fishingData(std::make_unique<fishing::FishingData>()) {}

// Has to stand here, where the types behind the unique_ptrs are complete; the header only declares
// them.
GimmickManager::~GimmickManager() = default;

void GimmickManager::OnCreate() {
	// Categories 0 to 3 have their updaters from the start, before any gate registers.
	for (int category = 0; category <= COOCKLE_CATEGORY; category++) GateUpdaterOf(category);
	SingletonBehaviour::OnCreate();
	// An object that isn't the singleton's instance stops here and loads no data.
	if (Instance() != this) return;
	_fishingData->Initialize();
	_charaScheduleManager->Initialize();
	_charaPopParam->Initialize();
	_npcStartQuestEventContainer = Assets::LoadNow<NpcQuestStartEventListData>(
		TableAccessor::UIAssetPath()->name(UIASSETPATH::NpcQuestStartEventList));
	_npcStartQuestEventContainer->Init();
}

void GimmickManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

// Who is there

CharacterGateUpdater& GimmickManager::GateUpdaterOf(int category) {
	// Made at the first request, so a category that OnCreate doesn't know needs no entry there.
	if (!_characterGateList.Contains(category)) {
		_characterGateList.Add(category, std::make_unique<CharacterGateUpdater>())->Initialize(category);
	}
	return *_characterGateList[category];
}

void GimmickManager::RegisterGate(Ref<SceneObject> obj) {
	if (const Ref<CharacterGate> gate = GateOf(obj)) GateUpdaterOf(CategoryOf(*gate)).RegisterGate(gate);
}

void GimmickManager::UnregisterGate(Ref<SceneObject> obj) {
	const Ref<CharacterGate> gate = GateOf(obj);
	// Asks Contains first, because GateUpdaterOf would make an updater just to take a gate out of
	// it.
	if (gate && _characterGateList.Contains(CategoryOf(*gate))) GateUpdaterOf(CategoryOf(*gate)).UnregisterGate(gate);
}

// Leaves _updatableList alone, since UpdateNpcs may be walking it when a character unregisters. An
// entry there that is destroyed turns null and is passed over.
void GimmickManager::UnregisterNpc(Ref<SceneObject> obj) {
	const Ref<chara::CharacterBase> npc = obj ? obj->Get<chara::CharacterBase>() : nullptr;
	if (!npc) return;
	std::erase(_npcList, npc);
	for (auto& [scene, npcs] : _npcDic) std::erase(npcs, npc);
}

// SceneId must name the list in _npcDic that holds the character, for that is how the old entry is
// found. If that scene has no list yet, nothing changes, SceneId included.
void GimmickManager::ChangeBelongScene(chara::NpcCharacter& npc, SCENE::Defs sceneId) {
	const auto before = _npcDic.find(npc.SceneId);
	if (before == _npcDic.end()) return;
	std::erase(before->second, &npc);
	npc.SceneId = sceneId;
	_npcDic[sceneId].push_back(&npc);
}

void GimmickManager::DeleteCharacter() {
	// The member is emptied before the first one is destroyed, so an UnregisterNpc that follows
	// from it can't change the list being walked.
	for (const Ref<chara::CharacterBase>& npc : std::exchange(_npcList, {})) {
		if (npc) npc->Host().Destroy();
	}
	for (auto& [category, gates] : _characterGateList) gates->DeleteCharacterGate();
}

Ref<chara::CharacterBase> GimmickManager::GetUpdatableNpc(std::string_view name) const {
	const auto found =
		std::ranges::find_if(_updatableList, [&](auto npc) { return npc && npc->Host().Name() == name; });
	return found == _updatableList.end() ? nullptr : *found;
}

// Compares squares and leaves out the border: for Lv_2 a distance of 29 gives 841, below 900, and
// is in range, while exactly 30 is not. Without a player nothing is in range.
bool GimmickManager::IsInActiveRange(const SceneObject& obj, ActiveLevel lv) {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerTransform();
	return player && (player->Position() - obj.Position()).SqrLength() < ACTIVE_RANGE_SQ[lv];
}

// The frame

void GimmickManager::ExternalUpdate(float) {
	if (IsResting()) return;
	const bool isDayEnding = EnvironmentManager::Instance()->IsRunningOnDayFinishTask();
	_charaScheduleManager->Update();
	// A day that ends elsewhere brings the player home, and that journey waits for the child and the pets.
	if (!isDayEnding || PartMapManager::Instance()->IsRunning()) InitializeWaitingNpcs();
	// While the day ends only schedules, gates and, under the condition above, waiting characters
	// go on; generators and characters stand still.
	if (isDayEnding) return UpdateGates();

	TellGenerators(&NpcGenerator::ExternalUpdate);
	UpdateGates();
	// Must come before ChooseUpdatableNpcs, which uses the entries of _npcList without a null
	// check.
	ForgetDestroyedNpcs();
	ChooseUpdatableNpcs();
	UpdateNpcs(&chara::CharacterBase::ExternalUpdate);
}

void GimmickManager::ExternalFixedUpdate(float) { UpdateNpcs(&chara::CharacterBase::ExternalFixedUpdate); }
void GimmickManager::ExternalLateUpdate(float) { UpdateNpcs(&chara::CharacterBase::ExternalLateUpdate); }

bool GimmickManager::IsResting() const {
	const auto menu = MainMenuManager::Instance();
	const auto options = OptionMenuManager::Instance();
	return _isRequestedFastTravel || (menu && menu->IsOpenMainMenu()) || (options && options->IsOpenOptionMenu()) ||
		   SaveDataManager::Instance()->IsSavingOrLoading();
}

// A character leaves the queue first, so that one that fails doesn't hold up those behind it. It is destroyed, for its
// gate, and the travel that waits for the gate, want it ready or gone.
void GimmickManager::InitializeWaitingNpcs() {
	for (int initialized = 0; initialized < INITIALIZATIONS_PER_FRAME && !_initList.empty();) {
		const Ref<SceneObject> object = _initList.front();
		_initList.erase(_initList.begin());
		// Objects destroyed while they waited don't count towards the five.
		if (!object) continue;
		initialized++;
		bool isReady = false;
		FailAlone("a character's initialisation", [&] {
			InitializeNpc(*object->Get<chara::NpcCharacter>());
			// Reached only when InitializeNpc didn't throw. A character that failed after it had
			// entered the lists is destroyed below, and ForgetDestroyedNpcs sweeps its entries
			// out.
			isReady = true;
		});
		if (!isReady && object) object->Destroy();
	}
}

void GimmickManager::InitializeNpc(chara::NpcCharacter& npc) {
	npc.Initialize();
	_npcList.push_back(&npc);
	// The position is read after Initialize, so a character that is moved there is filed under the
	// scene where it ends up.
	npc.SceneId = PartMapManager::Instance()->CalculateBelongSceneId(npc.Host().Position());
	_npcDic[npc.SceneId].push_back(&npc);
}

void GimmickManager::UpdateGates() {
	// RefreshGatesOnDayFinish works on the same updaters across several frames, and they aren't
	// updated in between.
	if (_isProcessingPlacementCondition) return;
	// On even frames category 2 rests and 3 runs, on odd frames the other way round. The other
	// categories run in both.
	const int resting = Time::FrameCount() % 2 == 0 ? ANIMAL_CATEGORY : COOCKLE_CATEGORY;
	for (auto& [category, gates] : _characterGateList) {
		if (category != resting) gates->OnUpdate();
	}
}

void GimmickManager::ForgetDestroyedNpcs() {
	std::erase(_npcList, nullptr);
	std::erase(_npcGenerator, nullptr);
	for (auto& [scene, npcs] : _npcDic) std::erase(npcs, nullptr);
}

void GimmickManager::ChooseUpdatableNpcs() {
	_updatableList.clear();
	for (const Ref<chara::CharacterBase>& npc : _npcList) {
		if (!npc->Host().IsActive()) continue;
		// Comes before NeedsUpdate, so the distance is measured from the place it is put back to.
		// At a height of -31 it returns to its AI's first position; without an AI it stays where
		// it is.
		if (npc->Host().Position().y < LOWEST_HEIGHT && npc->AI()) npc->SetPos(npc->AI()->FirstPos());
		if (NeedsUpdate(*npc)) {
			_updatableList.push_back(npc);
		} else if (npc->StateMachine() && npc->StateMachine()->BaseState() == ACTIONSTATEID::Move) {
			npc->ChangeState(ACTIONSTATEID::Wait); // or its body would slide on for ever
		}
	}
}

void GimmickManager::UpdateNpcs(void (chara::CharacterBase::*update)()) {
	// The list may be older than this call, as the fixed and late updates reuse it, so a character
	// can have been destroyed since. FailAlone keeps a failure to the one character.
	for (const Ref<chara::CharacterBase>& npc : _updatableList) {
		if (npc) FailAlone("a character's update", [&] { (*npc.*update)(); });
	}
}

void GimmickManager::TellGenerators(void (NpcGenerator::*operation)()) {
	// Goes by index because a push_back during the call may move the vector's storage, which would
	// break iterators. Generators added on the way are reached in the same pass.
	for (std::size_t i = 0; i < _npcGenerator.size(); i++) { // what one of them makes may bring another
		if (const Ref<NpcGenerator> generator = _npcGenerator[i]) (*generator.*operation)();
	}
}

// Placement

void GimmickManager::RefreshNpcPlacementCondition() {
	for (auto& [category, gates] : _characterGateList) gates->RefreshNpcPlacementCondition();
	_charaScheduleManager->RefreshNpcPlacementCondition();
	// Null until SetupMyHome has built a barn that contains one.
	if (_animalHouse) _animalHouse->RefreshNpcPlacementCondition();
	TellGenerators(&NpcGenerator::RefreshNpcPlacementCondition);
}

void GimmickManager::RefreshPlacementConditionImpl() {
	Instance()->RefreshNpcPlacementCondition();
	PartMapManager::Instance()->RefreshPlacementCondition();
	WorldMapManager::Instance()->RefreshPlacementCondition();
}

// The day

void GimmickManager::OnDayFinishedPre() {
	CropInfoUpdater().OnDayFinished();
	TreeInfoUpdater().OnDayFinished();
	StoneInfoUpdater().OnDayFinished();
	GameInfo::Instance()->FieldItemInfo().OnDayFinished();
	_fishingData->OnDayFinished();
}

void GimmickManager::OnDayFinishedLater() {
	// Not awaited: this returns while gates and textures may still be at work, and the flag in
	// RefreshGatesOnDayFinish holds UpdateGates back meanwhile.
	RefreshGatesOnDayFinish().Forget();
	_charaScheduleManager->OnDayFinished();
	ChangeSeasonalTextureOnDayFinished().Forget();
	TellGenerators(&NpcGenerator::RefreshNpcPlacementCondition);
}

Task<> GimmickManager::RefreshGatesOnDayFinish() {
	_isProcessingPlacementCondition = true;
	// Clears the flag also when a category's refresh throws; left set, it would stop the gates for
	// good.
	const Finally done([&] { _isProcessingPlacementCondition = false; });
	for (auto& [category, gates] : _characterGateList) co_await gates->RefreshNpcPlacementConditionOnDayFinish();
}

void GimmickManager::OnBecomeNight() {
	for (auto& [category, gates] : _characterGateList) gates->OnBecomeNight();
	// Asks about tomorrow: in the night of day 14 it is day 15 that counts.
	if (EnvironmentUtil::IsStarbloom(GameInfo::Instance()->Date()._day + 1)) _fishingData->RepopFish();
}

// Travels

void GimmickManager::RequestFastTravel() {
	_isRequestedFastTravel = true;
	_charaScheduleManager->RequestFastTravel();
	for (auto& [category, gates] : _characterGateList) gates->RequestFastTravel();
}

Task<> GimmickManager::OnFinishedFastTravelPreFadeFinish(PARTMAPSETTINGS::Defs partmapSettingsId) {
	// Cleared first, so that ExternalUpdate can run again while the tasks below are awaited.
	_isRequestedFastTravel = false;
	co_await _charaScheduleManager->OnFinishedFastTravel(partmapSettingsId);
	// Awaited here, before the fade ends, so that the people stand in place when the screen opens.
	// The other categories follow in OnFinishedFastTravelAfterFadeFinish.
	co_await GateUpdaterOf(ASYNC_LOAD_CHARA_CATEGORY).OnFinishedFastTravelPreFadeFinish();
	TellGenerators(&NpcGenerator::RefreshNpcPlacementCondition);
}

Task<> GimmickManager::OnFinishedFastTravelAfterFadeFinish() {
	for (auto& [category, gates] : _characterGateList) {
		// Checked before each category, because a new travel may be requested during an await. The
		// rest is then left to the arrival of that travel.
		if (_isRequestedFastTravel) co_return;
		if (category != ASYNC_LOAD_CHARA_CATEGORY) co_await gates->OnFinishedFastTravelAfterFadeFinish();
	}
}

void GimmickManager::OnLoadFinished() {
	_charaScheduleManager->OnLoadFinished();
	_fishingData->OnDayFinished();
}

void GimmickManager::GoTitle() {
	_charaScheduleManager->Terminate();
	ClearMaterialCache();
	_npcGenerator.clear();
	_fishingData->OnDayFinished();  // the next game's waters are full
	_isRequestedFastTravel = false; // a travel that didn't arrive has left it set
}

void GimmickManager::OnDisplayInfo() const {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerTransform();
	if (!player) return;
	Ref<chara::CharacterBase> nearest;
	// The square of 2 units, the farthest that counts. It shrinks with each find: one at 1.5 sets
	// it to 2.25, and one at 1 then replaces that.
	float nearestSq = 2 * 2;
	for (const Ref<chara::CharacterBase>& npc : _npcList) {
		// A destroyed character gets an infinite distance and so is never chosen.
		const float distanceSq = npc ? (npc->Host().Position() - player->Position()).Flat().SqrLength() : INFINITY;
		if (distanceSq >= nearestSq) continue;
		nearest = npc;
		nearestSq = distanceSq;
	}
	if (nearest) nearest->OnDisplayInfo();
}

} // namespace gimmick

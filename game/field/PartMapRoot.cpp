/*
 * Carries a map's scene from its start to its end, and passes events on to its entities. OnStart
 * gathers what stands in the scene, then Initialize registers with the manager, prepares the map
 * step by step and reports back. After that the manager calls InitializePre and InitializeAfter.
 * Updates and tournament events reach the entities only once InitializeAfter has set _initialized.
 * References are tested before each use, because objects can vanish while a step waits.
 */
#include "game/field/PartMapRoot.h"

#include "engine/base/Failure.h"
#include "engine/world/Publish.h"
#include "game/barn/GrazingController.h"
#include "game/contests/TournamentManager.h"
#include "game/field/AreaLoadController.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/items/forage/FieldPopItemColonyEntity.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundTriggerArea.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/PartMapKeys.h"

#include <algorithm>

COMPONENT(PartMapRoot)

namespace {

constexpr const char* ENTITY = "an entity of the map";

bool IsTournamentBusy() { return tournament::TournamentManager::Instance()->IsBusy(); }

// MovingHomeId picks the home's row, whose fast travel in turn names the map.
PARTMAP::Defs HomePartMap() {
	const MOVINGHOMEPARAM& home = TableAccessor::MovingHomeParam()->Item(PlayerInfo::MovingHomeId);
	return TableAccessor::FastTravel()->Item(home.fast_travel).partmapID;
}

}

void PartMapRoot::Publish(Publisher& fields) {
	fields.Required("partMap", &PartMapRoot::_partMapID);
	fields.Optional("entities", &PartMapRoot::_fieldEntities);
	fields.Optional("stagings", &PartMapRoot::_objStagingList);
}

// Null if the map has no such staging; of duplicates, the first counts.
Ref<SceneObject> PartMapRoot::GetStagingObj(Staging staging) const {
	const auto found = std::ranges::find(_objStagingList, staging, &StagingInfo::Staging);
	return found == _objStagingList.end() ? nullptr : found->SceneObject;
}

// Setting up

void PartMapRoot::OnStart() {
	// The list is filled once, so entities in templates created later aren't told of events
	// through it.
	if (_fieldEntities.empty()) _fieldEntities = Host().GetAllBelow<PartMapFieldEntityBase>();
	_grazeController = Host().GetBelow<GrazingController>();
	// Must precede Initialize, whose refresh goes through the collected entries.
	_objPlacementList.Collect(Host());
	if (PartMapManager::Instance()) StartRoutine(Initialize()); // else somebody looks at the scene alone
}

Task<> PartMapRoot::Initialize() {
	PartMapManager& manager = *PartMapManager::Instance();
	_centerPosition = Host().Position();
	if (!manager.RegisterPartMapRoot(*this, _context)) co_return;

	// A failure inside FailAlone doesn't keep the later steps, or the final notice to the manager,
	// from running.
	co_await FailAlone("the map's navigation data", manager.RegisterNavMesh(_context.SceneID));
	co_await FailAlone("the map's finds", CreateColonies());
	if (const auto areas = Host().Get<AreaLoadController>()) co_await areas->Initialize();
	co_await FailAlone("the season's materials", _seasonTexCtrl.Initialize(Host()));
	// Templates with a PlacementObjectRoot set their own season's materials when they are created
	// here, so the pass above needn't have seen them.
	co_await RefreshPlacementCondition();
	co_await FailAlone("the player's home", SetupMyHome());
	co_await NextFrame();
	manager.NoticePartMapInitialized(*this);
}

Task<> PartMapRoot::CreateColonies() {
	item::FieldPopItemColonyEntity::CreateAll(_partMapID, &Host());
	co_return;
}

Task<> PartMapRoot::SetupMyHome() {
	const Ref<SceneObject> house = Host().Find("MyHousePos"), barn = Host().Find("MyAnimalHousePos");
	// Other maps hide both marks. On the home's map both must exist: with a house but no barn,
	// nothing is set up.
	if (HomePartMap() != _partMapID) {
		if (house) house->SetActive(false);
		if (barn) barn->SetActive(false);
	} else if (house && barn) {
		co_await gimmick::GimmickManager::Instance()->SetupMyHome(house, barn);
	}
}

// The entities

template <class Call>
void PartMapRoot::TellEntities(Call call) {
	// std::invoke takes member functions as well as lambdas, which callers use to pass arguments
	// along.
	for (const Ref<PartMapFieldEntityBase>& entity : _fieldEntities) {
		if (entity) FailAlone(ENTITY, [&] { std::invoke(call, *entity); });
	}
}

Task<> PartMapRoot::AwaitEntities(Task<> (PartMapFieldEntityBase::*operation)()) {
	// One entity finishes before the next begins.
	for (const Ref<PartMapFieldEntityBase>& entity : _fieldEntities) {
		if (entity) co_await FailAlone(ENTITY, (*entity.*operation)());
	}
}

void PartMapRoot::InitializePre() { TellEntities(&PartMapFieldEntityBase::InitializePre); }

Task<> PartMapRoot::InitializeAfter() {
	// Read once, so that all entities start from the same state even if a tournament begins during
	// the waits.
	const bool wasTournamentBusy = IsTournamentBusy();
	for (const Ref<PartMapFieldEntityBase>& entity : _fieldEntities) {
		if (entity) co_await FailAlone(ENTITY, entity->Initialize(_context));
		// Has to come before the next use of `entity`, which refers into this root's own list.
		if (IsGone()) co_return;
		if (entity) FailAlone(ENTITY, [&] { entity->OnTournament(wasTournamentBusy); });
	}
	_initialized = true;
	// Makes up for events that OnTournament dropped while _initialized was false. If a tournament
	// starts while the third entity initialises, the loop still tells each one false, and this
	// call then tells them true. The flag must be set first, or this call would be dropped, too.
	OnTournament(IsTournamentBusy());
}

void PartMapRoot::ExternalUpdate(float dt) {
	if (_initialized) TellEntities([dt](PartMapFieldEntityBase& entity) { entity.ExternalUpdate(dt); });
}

void PartMapRoot::OnTournament(bool isTournament) {
	if (_initialized) TellEntities([=](PartMapFieldEntityBase& entity) { entity.OnTournament(isTournament); });
}

Task<> PartMapRoot::OnDayFinished() {
	// Entities go first, so that the placement conditions are checked against the state they leave
	// behind.
	co_await AwaitEntities(&PartMapFieldEntityBase::OnDayFinished);
	co_await RefreshPlacementCondition();
}

Task<> PartMapRoot::RefreshPlacementCondition() {
	co_await _objPlacementList.Refresh();
	co_await AwaitEntities(&PartMapFieldEntityBase::RefreshPlacementCondition);
}

// Unlike updates, these four don't test _initialized, so an entity can get them before its
// Initialize has run.
void PartMapRoot::OnBecomeNight() { TellEntities(&PartMapFieldEntityBase::OnBecomeNight); }
void PartMapRoot::OnBecomeMorning() { TellEntities(&PartMapFieldEntityBase::OnBecomeMorning); }
void PartMapRoot::OnDisplayInfo() { TellEntities(&PartMapFieldEntityBase::OnDisplayInfo); }
void PartMapRoot::OnDestroy() { TellEntities(&PartMapFieldEntityBase::Terminate); }

void PartMapRoot::OnWeatherChanged() {
	// Goes to the areas added with AddSoundTriggerArea, not to the entities.
	for (const Ref<SoundTriggerArea>& area : _soundTriggerAreaList) {
		if (area) area->OnWeatherChanged();
	}
}

/*
 * Manages what the background scene holds: placed objects, villagers' gates, groups of scenery and
 * staged effects. OnStart collects the placements and makes the controller known to the part-map
 * manager, whose travels then call StartAsync. That refreshes the placements each time but creates
 * the gates once. The staging methods share one search by kind below the host.
 */
#include "game/field/BackgroundController.h"

#include "engine/base/Failure.h"
#include "engine/world/Publish.h"
#include "game/core/util/LoadAndCopy.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CharacterGatePlacementParam.h"

COMPONENT(BackgroundController)

void BackgroundController::Publish(Publisher& fields) {
	fields.Optional("viewRoots", &BackgroundController::_objRoots);
	fields.Optional("placementRoot", &BackgroundController::_placementRoot);
	fields.Required("eventRoot", &BackgroundController::_eventRoot);
}

void BackgroundController::OnStart() {
	// Collected before registering, so the list is ready once the manager knows this controller.
	_objPlacementList.Collect(Host(), _placementRoot);
	if (const auto manager = PartMapManager::Instance()) manager->RegisterBackgroundController(this);
}

Task<> BackgroundController::StartAsync() {
	co_await RefreshPlacementCondition();
	// The flag is set only after the gates, so IsInitialized() also tells that each row of the
	// table has been tried.
	if (!_isInitialized) co_await InitializeCharacterGate();
	_isInitialized = true;
}

Task<> BackgroundController::RefreshPlacementCondition() { co_await _objPlacementList.Refresh(); }

Task<> BackgroundController::InitializeCharacterGate() {
	const auto& table = *TableAccessor::CharacterGatePlacementParam();
	// Row 0 makes no gate. A row that fails doesn't keep the later ones from being created.
	for (uint32_t row = 1; row < table.GetSize(); row++) {
		co_await FailAlone("a villager's gate", CreateGate(table.Item(row)));
	}
}

Task<> BackgroundController::CreateGate(const CHARACTERGATEPLACEMENTPARAM& row) {
	co_await util::LoadAndCopy(std::string(row.asset_path), [&](const SceneObject& original) -> Ref<SceneObject> {
		// The load may end after this component has gone, and then there is no host to copy under.
		if (IsGone()) return nullptr;
		// A parent that is unnamed or not found is replaced by the host.
		const Ref<SceneObject> parent = row.parent_name.empty() ? nullptr : Host().Find(row.parent_name);
		return original.Copy(parent ? parent : &Host());
	});
}

void BackgroundController::SetActiveViewRoots(bool active) {
	for (const Ref<SceneObject>& root : _objRoots) {
		if (root) root->SetActive(active);
	}
}

void BackgroundController::SetEventRoot(bool active) { _eventRoot->SetActive(active); }

std::vector<Ref<StagingBase>> BackgroundController::StagingsOf(Staging staging) const {
	// Searched anew at each call, so effects added below the host later are found too.
	std::vector<Ref<StagingBase>> effects = Host().GetAllBelow<StagingBase>();
	std::erase_if(effects, [=](const Ref<StagingBase>& effect) { return effect->Staging() != staging; });
	return effects;
}

void BackgroundController::PlayStaging(Staging staging) {
	for (const Ref<StagingBase>& effect : StagingsOf(staging)) effect->Play();
}

void BackgroundController::EndStaging(Staging staging) {
	for (const Ref<StagingBase>& effect : StagingsOf(staging)) effect->End();
}

void BackgroundController::SetStagingSE(Staging staging, bool enable) {
	for (const Ref<StagingBase>& effect : StagingsOf(staging)) effect->SetStagingSE(enable);
}

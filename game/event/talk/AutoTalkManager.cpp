/*
 * Makes the balloons for talkers and keeps each in a list with the group that its rows come from.
 * UpdateAutoTalkCondition() chooses the rows anew, and the late update hands each balloon the
 * camera to follow. Balloons that are destroyed take themselves off the list through Delete(), and
 * the loops skip those that are already gone.
 */
#include "game/event/talk/AutoTalkManager.h"

#include "engine/picture/Camera.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventController.h"
#include "game/event/talk/AutoTalkBalloon.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/AutoTalkGroup.h"
#include "masterdata/AutoTalkParam.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/UIAssetPath.h"

namespace ui {

COMPONENT(AutoTalkManager)

void AutoTalkManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::Normal);
}

bool AutoTalkUtil::IsEnableConditions(Id<AUTOTALKPARAM> idx) {
	const AUTOTALKPARAM& row = TableAccessor::AutoTalkParam()->Item(idx);
	// A set disable flag rules the row out whatever its condition says; 0 means that it has none.
	if (row.disable_flag != 0 && GameInfo::Instance()->GetEventFlag(row.disable_flag)) return false;
	return evet::EventController::CheckConditions(nullptr, row.condition);
}

Id<AUTOTALKPARAM> AutoTalkManager::GetMatchParamIdx(Id<AUTOTALKGROUP> tableIdx) {
	if (tableIdx == 0) return 0;
	// The first entry that passes wins, so the order in the table is the priority.
	for (const auto entry : TableAccessor::AutoTalkGroup()->Item(tableIdx).auto_talk) {
		if (AutoTalkUtil::IsEnableConditions(entry)) return entry;
	}
	return 0;
}

void AutoTalkManager::RegisterTalkerObject(Ref<SceneObject> talker, Id<AUTOTALKGROUP> tableIdx,
										   Id<CHARACTERPARAM> characterParam) {
	if (tableIdx == 0) return;
	const auto balloon =
		UIManager::Instance()->GetTemplate(UIASSETPATH::PuTextwindow)->Copy(talker)->Get<AutoTalkBalloon>();
	_autoTalkBalloons.push_back({balloon, tableIdx});
	balloon->Initialize(talker, GetMatchParamIdx(tableIdx), characterParam);
}

void AutoTalkManager::UpdateAutoTalkCondition() {
	if (_autoTalkBalloons.empty()) return;
	if (const auto environment = EnvironmentManager::Instance(); environment->SleepSaveFlag()) {
		const EnvironmentManager::Callback refresh{this, &AutoTalkManager::UpdateAutoTalkCondition};
		// Conditions wait until the sleep is over. Unregistering first keeps a single callback,
		// however often this is called meanwhile.
		environment->UnregisterAfterSleepCallback(refresh);
		return environment->RegisterAfterSleepCallback(refresh);
	}
	for (const Talker& talker : _autoTalkBalloons) {
		if (talker.balloon) talker.balloon->ChangeParamIdx(GetMatchParamIdx(talker.group));
	}
}

void AutoTalkManager::Delete(const AutoTalkBalloon& balloon, bool isBeingDestroyed) {
	std::erase_if(_autoTalkBalloons,
				  [&](const Talker& talker) { return !talker.balloon || talker.balloon == &balloon; });
	// Destroying the host leads back here through OnDestroy(), with true; the entry is gone by
	// then, so it ends there.
	if (!isBeingDestroyed) balloon.Host().Destroy();
}

void AutoTalkManager::DeleteAll() {
	// The list is emptied first, because each destroyed balloon calls Delete(), which would
	// otherwise erase from the list during the loop.
	for (const Talker& talker : std::exchange(_autoTalkBalloons, {})) {
		if (talker.balloon) talker.balloon->Host().Destroy();
	}
}

void AutoTalkManager::ExternalLateUpdate(float) {
	const auto camera = CameraManager::Instance()->MainCamera();
	for (const Talker& talker : _autoTalkBalloons) {
		if (camera && talker.balloon) talker.balloon->Follow(camera->Host());
	}
}

} // namespace ui

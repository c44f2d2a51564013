/*
 * Brings the grown child's schedule to life in the village. The check runs once at the start, for
 * a game in which the child is already grown, and again on each change of phase until the part is
 * destroyed.
 */
#include "game/chara/family/FamilyManagerField.h"

#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleController.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"

namespace chara {

COMPONENT(FamilyManagerField)

void FamilyManagerField::Publish(Publisher& fields) { fields.Required("schedule", &FamilyManagerField::ScheduleCtrl); }

void FamilyManagerField::OnStart() {
	if (!FamilyManager::ExistsInstance()) return; // the scene is shown without a game
	FamilyManager::Instance()->RegisterFamilyManagerField(this);
	GameInfo::Instance()->ChildInfo().OnGoToNextPhase.Subscribe({this, &FamilyManagerField::CheckChildPhase});
	CheckChildPhase();
}

void FamilyManagerField::OnDestroy() {
	// The game's state may go before the scene does, and then there is nothing to unsubscribe
	// from.
	if (!GameInfo::ExistsInstance()) return;
	GameInfo::Instance()->ChildInfo().OnGoToNextPhase.Unsubscribe({this, &FamilyManagerField::CheckChildPhase});
}

void FamilyManagerField::CheckChildPhase() {
	if (!ScheduleCtrl || !GameInfo::Instance()->ChildInfo().IsLastModel()) return;
	// The character is set before its object wakes, and placement is refreshed last, with the
	// object already active.
	ScheduleCtrl->SetupChildCharacterParam();
	ScheduleCtrl->Host().SetActive(true);
	gimmick::GimmickManager::Instance()->CharaSchedule().RefreshNpcPlacementCondition();
}

}

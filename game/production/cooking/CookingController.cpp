/*
 * Runs the kitchen menu as a loop between two windows: picking an empty space leads on to the
 * recipes, and closing the recipes leads back to the spaces. Picking a busy space asks about a
 * cancel instead. The windows report through the callbacks that Initialize sets, so it has to run
 * before Open. The batches stay in CookingInfo and are read from there at each step.
 */
#include "game/production/cooking/CookingController.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/production/cooking/CookingRecipiController.h"
#include "game/production/cooking/CookingSpaceMenu.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/UIManager.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/SoundFileKeys.h"
#include "masterdata/UIAssetPathKeys.h"

namespace cooking {

namespace {

CookingInfo& Kitchen() { return GameInfo::Instance()->CookingInfo(); }
bool HasStars(int32_t space) { return Kitchen().GetCookingData(space)._cookingQuality > 0; }

}

COMPONENT(CookingController)
void CookingController::Publish(Publisher& menu) {
	menu.Required("spaces", &CookingController::_spaceWindow);
	menu.Required("recipes", &CookingController::_recipiController);
}

void CookingController::Initialize() {
	_spaceWindow->Initialize();
	_spaceWindow->Chosen = {this, &CookingController::OnSpaceChosen};
	_spaceWindow->Closed = {this, &CookingController::OnSpacesClosed};
	_recipiController->Initialize();
	_recipiController->Closed = [this] { _spaceWindow->Open(); };
}

void CookingController::Open() {
	// This path neither pauses the game nor opens a window.
	if (CollectDishes()) return Host().Destroy();
	PauseGame(UIPauseUtil::PauseType::OtherMenu, [this] { _spaceWindow->Open(); });
}

bool CookingController::CollectDishes() {
	if (!AnySpace(IsExistCooked)) return false;
	// Read before the loop below, which clears finished spaces and their quality with them. One
	// dish with stars among several is enough for SE_025.
	const bool isFine = AnySpace([](int32_t space) { return IsExistCooked(space) && HasStars(space); });
	for (int32_t space = 0; space < CookingInfo::COOKING_SPACE_NUM; space++) ObtainCookedFood(space);
	SoundManager::Instance()->PlaySe(isFine ? SOUNDFILE::SE_025 : SOUNDFILE::SE_024);
	return true;
}

void CookingController::OnSpaceChosen(int32_t space) {
	// Closing without a cancel is what leads on to the recipes, in OnSpacesClosed.
	if (!IsCookingSpace(space)) return _spaceWindow->Close();
	_spaceWindow->SetWaiting(true);
	if (IsObtainCancelItem(space)) {
		UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Cooking_Cancel,
												{this, &CookingController::OnCheckDialogFinish});
	} else {
		UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Cooking_Cancel_Disable,
												[this](DialogButton) { _spaceWindow->SetWaiting(false); });
	}
}

void CookingController::OnSpacesClosed() {
	if (_spaceWindow->IsCanceled()) return Release(UIASSETPATH::CookSet);
	if (!CookingRecipiController::KnowsAnyRecipe()) return _spaceWindow->Open();
	_recipiController->Open(_spaceWindow->SelectIdx());
}

void CookingController::OnCheckDialogFinish(DialogButton button) {
	if (button == DialogButton::Yes) {
		const int32_t space = _spaceWindow->SelectIdx();
		// The sound is chosen first, as collecting the last dish replaces the batch that HasStars
		// reads.
		const auto sound = HasStars(space) ? SOUNDFILE::SE_034 : SOUNDFILE::SE_033;
		if (ObtainCookedFood(space)) SoundManager::Instance()->PlaySe(sound);
		// What is returned is worked out from the stored batch, so the reset has to come after it.
		CancelCookingWithObtainItem(space);
		Kitchen().ResetCookingData(space);
		_spaceWindow->UpdateCookSpace();
	}
	_spaceWindow->SetWaiting(false);
}

}

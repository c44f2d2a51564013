// The windows in which the environment manager shows what the day has brought.

#include "engine/base/Failure.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/DayResultDialog.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/happiness/HappinessViewManager.h"
#include "masterdata/UIAssetPath.h"

namespace {

// Gives the input to the windows for the length of a scope, and marks their results as open.
auto OpenResults(int32_t& openState) {
	const Ref<InputSystemManager> input = InputSystemManager::Instance();
	// Remembered before the switch, so that the guard can give the input back to whichever set had
	// it.
	const InputSystemManager::ActionSetId before =
		input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	// Starts with all bits, 31. The delivery box clears 1 and 4, leaving 26, and the honesty box
	// clears 8 and 16, leaving 2. The calendar's bit stays until the guard sets the whole mask to
	// 0.
	openState = EnvironmentManager::AllHasNotClose;
	input->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	return Finally([&openState, input, before] {
		openState = EnvironmentManager::AllClose;
		if (input) input->SwitchCurrentActionMap(before);
	});
}

}

Task<> EnvironmentManager::OpenResultDialog() {
	const auto open = OpenResults(_resultOpenState);
	co_await ShowDeliveryBoxResult();
	co_await ShowHonestyBoxResult();
	co_await ShowHappiness();
	co_await UIManager::Instance()->OpenOnDayFinishCalender();
	co_await Until([&] { return !IsOpenDayFinishCalender(); });
}

Task<> EnvironmentManager::OpenDeliveryBoxResultDialog() {
	const auto open = OpenResults(_resultOpenState);
	co_await ShowDeliveryBoxResult();
}

Task<> EnvironmentManager::ShowDeliveryBoxResult() {
	deliverybox::DeliveryBoxInfo& box = GameInfo::Instance()->DeliveryBoxInfo();
	if (box.IsDeliverd()) {
		co_await ShowDialog(UIManager::Instance()->GetTemplate(UIASSETPATH::DayResultDeliveryBox));
		// Reset only after the window has closed. If showing it fails, the delivery stays marked
		// and can be shown again.
		box.ResetDeliveryBox();
	}
	// Cleared even if there was nothing to show; otherwise the mask would still report these
	// results as open.
	_resultOpenState &= ~(DelivaryClose | CultureLevelClose);
	EffectManager::Instance()->SetViewSettingsUIEffect(false);
}

Task<> EnvironmentManager::ShowHonestyBoxResult() {
	HonestyBoxInfo& box = GameInfo::Instance()->HonestyBoxInfo();
	if (box.IsWaitingShowResult()) {
		if (box.GetSoldUnsoldFlagFromTemp()) {
			co_await ShowDialog(UIManager::Instance()->GetTemplate(UIASSETPATH::DayResultHonestyBox));
		}
		// The waiting result is used up here whether or not it was worth a window.
		box.ResetTempData();
	}
	_resultOpenState &= ~(HonestyBox_ResultClose | HonestyBox_UnSoldClose);
}

Task<> EnvironmentManager::ShowDialog(Ref<SceneObject> dialogTemplate) {
	// The template itself stays untouched. The copy belongs to this call, and the guard below
	// destroys it.
	const Ref<SceneObject> window = dialogTemplate->Copy();
	const Ref<InputSystemManager> input = InputSystemManager::Instance();
	// Set up before the dialog is looked up and initialized, so that a failure there also removes
	// the window, empties the pointer that IsActiveInputDayResult reads, and takes back the flag
	// for disconnects.
	const Finally closed([&] {
		if (window) window->Destroy();
		_currentDialog = nullptr;
		if (input) input->ChangeDisconnectShowFlag(false, UIUtil::ControlFlag::EventWindow);
	});
	_currentDialog = window->Get<DayResultDialogBase>();
	_currentDialog->Initialize();
	input->ChangeDisconnectShowFlag(true, UIUtil::ControlFlag::EventWindow);
	_currentDialog->Open();
	co_await Until([&] { return _currentDialog->IsClose(); });
}

Task<> EnvironmentManager::ShowHappiness() {
	const auto view = ui::HappinessViewManager::Instance();
	// The view is tested first, so the quests aren't asked when there is nothing to show them in.
	if (view && quest::QuestInfo::OpenCanOpenHappiness())
		co_await view->Show(ui::HappinessViewManager::PlayAddHappinessValueAnim);
}

// Nobody waits for this task; a caller can follow the calendar through IsOpenDayFinishCalender.
void EnvironmentManager::OpenDayFinishCalender() { UIManager::Instance()->OpenOnDayFinishCalender().Forget(); }

bool EnvironmentManager::IsOpenDayFinishCalender() const {
	return !UIManager::Instance()->OnDayFinishCalenderIsClosed();
}

// Between two windows there is no dialog, and the answer is false.
bool EnvironmentManager::IsActiveInputDayResult() const { return _currentDialog && _currentDialog->StateIsIdle(); }

/*
 * Runs the screen on which the player chooses between two sets of saved games. The owner first
 * hands over the versions and times and has each panel filled, then calls Open. From there _state
 * decides what OnUpdate waits for. A tap on a panel leads through Decided to the yes/no question;
 * No leads back to the choice, and Yes starts the copying, which ends in Complete and the OK
 * button. OK calls the owner back and plays the closing animation, after which _state is Finished.
 */
#include "game/ui/title/SaveDataCompare.h"

#include "engine/world/Publish.h"
#include "game/core/save/SaveDataManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/title/TitleCreditView.h"
#include "game/ui/title/options/SaveSlotButton.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"

#include "masterdata/MsgId.h"
#include "masterdata/SoundFile.h"
#include "masterdata/UIAssetPath.h"

COMPONENT(SystemDataInfoUI)
COMPONENT(SaveDataCompare)

void SystemDataInfoUI::Publish(Publisher& panel) {
	UIButtonBase::Publish(panel);
	panel.Required("slots", &SystemDataInfoUI::_categoryButton);
	panel.Required("newMark", &SystemDataInfoUI::_newIcon);
	panel.Required("lastSave", &SystemDataInfoUI::_lastSaveDate);
}

// Reads the one shared SystemDataInfo, whichever side it holds at that moment, so a panel has to
// be filled while its own side's data is loaded there.
void SystemDataInfoUI::ReadSystemInfo() {
	for (std::size_t slot = 0; slot < _categoryButton.size(); slot++) {
		_categoryButton[slot]->SetId(int(slot));
		_categoryButton[slot]->Initialize(int(slot));
	}
	const SystemDataInfo& system = *SystemDataInfo::Instance();
	// Data of a version below TIME_STAMP_ADD_VERSION has no saving time, so zeros are shown
	// instead.
	const bool hasTime = system.Version() >= SystemDataInfo::TIME_STAMP_ADD_VERSION;
	_lastSaveDate->SetText(Msg::MessageManager::Instance()->GetMessage(MsgId::CLOUD_SAVE_LAST_SAVEDATE) + ": " +
						   (hasTime ? system.TimeStamp().ToString() : "0000/00/00 00:00"));
}

void SystemDataInfoUI::SetNew(bool isNew) { _newIcon->SetActive(isNew); }

void ArrowUI::Publish(Publisher& arrow) {
	arrow.Required("tweens", &ArrowUI::_arrow);
	arrow.Required("right", &ArrowUI::_arrowR);
	arrow.Required("left", &ArrowUI::_arrowL);
}

void ArrowUI::Hide() { _arrow->Host().SetActive(false); }

void ArrowUI::PlayRight() {
	_arrow->Host().SetActive(true);
	_arrow->Play("Select_R");
	_arrowR->SetActive(true);
	_arrowL->SetActive(false);
}

void ArrowUI::PlayLeft() {
	_arrow->Host().SetActive(true);
	_arrow->Play("Select_L");
	_arrowR->SetActive(false);
	_arrowL->SetActive(true);
}

void SaveDataCompare::Publish(Publisher& screen) {
	screen.Required("guide", &SaveDataCompare::_guide);
	screen.Required("note", &SaveDataCompare::_noteText);
	screen.Required("asterisk", &SaveDataCompare::_asterisk);
	screen.Required("tweens", &SaveDataCompare::_bTween);
	screen.Required("arrow", &SaveDataCompare::_arrow);
	screen.Required("panels", &SaveDataCompare::_infoUi);
	screen.Required("buttons", &SaveDataCompare::_buttons);
	screen.Required("infoButton", &SaveDataCompare::_infoButton);
}

void SaveDataCompare::Initialize() {
	// The dialog is a copy made from the template for this screen alone, so OnDestroy has to
	// destroy it.
	_infoView = UIManager::Instance()->GetTemplate(UIASSETPATH::CloudSaveDialog)->Copy()->Get<TitleCreditView>();
	_infoView->Host().SetActive(false);
}

void SaveDataCompare::OnDestroy() {
	if (_infoView) _infoView->Host().Destroy();
}

void SaveDataCompare::SetCloudVersion(int version, const DateTime& timestamp, bool sawCompareUi) {
	_compare.SetCloudVersion(version, timestamp);
	_compare.SawCompareUiCloud = sawCompareUi;
}

void SaveDataCompare::SetLocalVersion(int version, const DateTime& timestamp, bool sawCompareUi) {
	_compare.SetLocalVersion(version, timestamp);
	_compare.SawCompareUiLocal = sawCompareUi;
}

// Puts the controls into their starting state before the opening animation and keeps the panels
// and the info button untouchable until GoToSelect. The versions must be set by then, since the
// new marks are worked out here.
void SaveDataCompare::Open(Delegate<void()> callback) {
	_callback = std::move(callback);
	SetGuide(MsgId::CLOUD_SAVE_GUIDE_1_ANDROID);
	_buttons[YES]->Init({this, &SaveDataCompare::Yes});
	_buttons[NO]->Init({this, &SaveDataCompare::No});
	_buttons[OK]->Init({this, &SaveDataCompare::Ok});
	ShowAnswers(false);
	_buttons[OK]->Host().SetActive(false);
	_infoButton->Init({this, &SaveDataCompare::OpenInfoDialog});
	_infoView->Init();
	_infoView->SetEnableCancelPanel(false);

	Host().SetActive(true);
	for (const Ref<SystemDataInfoUI>& panel : _infoUi) {
		panel->Init();
		_infoUiList.Add(panel);
	}
	_infoUiList.SetListener(this);
	_infoUiList.SetActiveEnableSameIdx(true);
	Panel(Idx::Local).SetNew(_compare.IsNewLocalData());
	Panel(Idx::Cloud).SetNew(!_compare.IsNewLocalData());
	_arrow.Hide();

	_bTween->Play(CommonTweenID::IN);
	SetActiveTouchSlot(false);
	SetActiveTouchInfo(false);
	// Close activates the set again, so an Open needs its Close.
	InputSystemManager::Instance()->DeactivateInputActionSet();
	_state = State::Opening;
}

void SaveDataCompare::Close() {
	InputSystemManager::Instance()->ActivateInputActionSet();
	_bTween->Play(CommonTweenID::OUT);
	_state = State::Closing;
}

// Waits for what ends by itself, the animations, and for the dialog. Select, YesNo and Complete
// are left by a tap, Saving by the call of Complete.
void SaveDataCompare::OnUpdate() {
	switch (_state) {
	case State::Opening:
		if (_bTween->IsPlaying(CommonTweenID::IN)) break;
		// One side's flag is enough to skip the explanation. With neither set it opens by itself,
		// and the player gets to the panels only after closing it.
		if (_compare.SawCompareUiCloud || _compare.SawCompareUiLocal) {
			GoToSelect();
		} else {
			OpenInfoDialog(0);
		}
		break;
	case State::InfoDialog:
		_infoView->ExternalUpdate();
		if (_infoView->IsClose()) GoToSelect();
		break;
	case State::Closing:
		if (_bTween->IsPlaying(CommonTweenID::OUT)) break;
		Host().SetActive(false);
		_state = State::Finished;
		break;
	default:
		break;
	}
}

void SaveDataCompare::GoToSelect() {
	SetActiveTouchSlot(true);
	SetActiveTouchInfo(true);
	_state = State::Select;
}

// Runs for the info button as well as from OnUpdate. The first text is put in front only while all
// three flags are false: the dialog then shows texts 1, 2 and 3, and when reopened later just 2
// and 3, as _sawCompareUiLocal is true by then.
void SaveDataCompare::OpenInfoDialog(int idx) {
	const auto messages = Msg::MessageManager::Instance();
	std::string text;
	if (!_compare.SawCompareUiCloud && !_compare.SawCompareUiLocal && !_sawCompareUiLocal) {
		text = messages->GetMessage(MsgId::CLOUD_SAVE_DIALOG_1_ANDROID) + "\n";
	}
	text += messages->GetMessage(MsgId::CLOUD_SAVE_DIALOG_2_ANDROID) + "\n";
	text += messages->GetMessage(MsgId::CLOUD_SAVE_DIALOG_3);
	_infoView->Host().SetActive(true);
	_infoView->SetTxt(text);
	_infoView->Open();
	SetActiveTouchSlot(false);
	SetActiveTouchInfo(false);
	_sawCompareUiLocal = true;
	_state = State::InfoDialog;
}

void SaveDataCompare::Changed(CategoryButtonList& list) { SoundManager::Instance()->PlaySe(SOUNDFILE::SE_070); }

void SaveDataCompare::Decided(CategoryButtonList& list) {
	_selectedIdx = Idx(list.GetCurrentIdx());
	const bool isCloud = _selectedIdx == Idx::Cloud;
	SetActiveTouchSlot(false);
	// Both panels have just been disabled. Enabling the chosen one sets it apart from the other,
	// while its touch stays switched off.
	Panel(_selectedIdx).Enable();
	if (isCloud) {
		_arrow.PlayLeft();
	} else {
		_arrow.PlayRight();
	}
	SetGuide(isCloud ? MsgId::CLOUD_SAVE_GUIDE_3_ANDROID : MsgId::CLOUD_SAVE_GUIDE_2_ANDROID);
	ShowAnswers(true);
	SetNote(false);
	SetActiveTouchInfo(false);
	_state = State::YesNo;
}

void SaveDataCompare::No(int idx) {
	ShowAnswers(false);
	SetGuide(MsgId::CLOUD_SAVE_GUIDE_1_ANDROID);
	SetNote(true);
	_arrow.Hide();
	GoToSelect();
}

void SaveDataCompare::Yes(int idx) {
	AlwaysOnDisplayUIContainer::LoadingIcon().Play(CommonTweenID::IN);
	ShowAnswers(false);
	_arrow.Hide();
	// Set before the call, so that a Complete that comes at once is not overwritten by Saving.
	_state = State::Saving;
	SaveDataManager::Instance()->OverwriteCloudLocal(_selectedIdx == Idx::Cloud, {this, &SaveDataCompare::Complete});
}

void SaveDataCompare::Complete() {
	AlwaysOnDisplayUIContainer::LoadingIcon().Play(CommonTweenID::OUT);
	if (SaveDataManager::Instance()->HasFailed()) {
		SetGuide("CLOUD_SAVE_FAILED");
	} else {
		// After the copying both sides hold the same games, so both panels can be read from the
		// one SystemDataInfo, and neither is newer any more.
		SetCloudInfo();
		SetLocalInfo();
		for (const Ref<SystemDataInfoUI>& panel : _infoUi) panel->SetNew(false);
		SetGuide(MsgId::CLOUD_SAVE_GUIDE_4);
	}
	// OK is the way out after a failure too, so the owner is called back in both cases.
	_buttons[OK]->Host().SetActive(true);
	_buttons[OK]->Enable();
	_state = State::Complete;
}

// Disables the button first, so that a second tap during the closing animation does not call back
// twice. The owner is called before that animation and may go on while the window is still
// visible; GetState tells when it has finished.
void SaveDataCompare::Ok(int idx) {
	_buttons[OK]->Disable();
	_callback();
	Close();
}

void SaveDataCompare::SetGuide(int msgId) { _guide->SetText(Msg::MessageManager::Instance()->GetMessage(msgId)); }
void SaveDataCompare::SetGuide(std::string_view label) {
	_guide->SetText(Msg::MessageManager::Instance()->GetMessage(label));
}

void SaveDataCompare::SetNote(bool isShown) {
	_noteText->SetActive(isShown);
	_asterisk->SetActive(isShown);
}

void SaveDataCompare::ShowAnswers(bool isShown) {
	for (Button button : {YES, NO}) {
		_buttons[button]->Host().SetActive(isShown);
		if (isShown) _buttons[button]->Enable();
	}
}

void SaveDataCompare::SetActiveTouchSlot(bool active) {
	for (const Ref<SystemDataInfoUI>& panel : _infoUi) {
		if (active) {
			panel->Enable();
		} else {
			panel->Disable();
		}
		panel->SetActiveTouch(active);
	}
}

void SaveDataCompare::SetActiveTouchInfo(bool active) {
	if (active) {
		_infoButton->Enable();
	} else {
		_infoButton->Disable();
	}
	_infoButton->SetActiveTouch(active);
}

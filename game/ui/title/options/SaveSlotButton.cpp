/*
 * Fills a button with the summary of one saved game: name, play time, date, clear mark and the
 * portraits of player, partner and child. Initialize reads the slot's data and stops early for an
 * empty slot. The texts are built with the shared message manager, whose arguments are set first
 * and then used by GetMessage, so the order of these calls matters. Portraits go from table rows
 * to icon paths to sprites.
 */
#include "game/ui/title/options/SaveSlotButton.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"

#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/NpcNoteParam.h"

COMPONENT(SaveSlotButton)

namespace {

void Show(Ref<Image> image, int32_t pathId) {
	const Ref<Sprite> sprite = UIManager::Instance()->GetSprite(pathId);
	image->SetSprite(sprite);
	// An image without a sprite is switched off, not left blank. Callers pass path 0 for a part
	// that has nothing to show.
	image->Host().SetActive(bool(sprite));
}

// Without a character, the portrait is hidden.
void Show(const std::array<Ref<Image>, 3>& portrait, int32_t character, int32_t skin, int32_t hair, int32_t eye) {
	// The parts start as 0, so a missing character reaches the loop below with nothing to show.
	// Their order is that of the portrait's images: skin, hair, eyes.
	std::array<int32_t, 3> parts = {};
	if (character >= 1) {
		const auto looks = TableAccessor::CharacterCustomize();
		const int32_t row = TableAccessor::CharacterParam()->customize(character);
		parts = {looks->Skin_icon_part_path(row, skin), looks->Hair_icon_part_path(row, hair),
				 looks->Eye_icon_part_path(row, eye)};
	}
	for (std::size_t i = 0; i < parts.size(); i++) Show(portrait[i], parts[i]);
}

std::string DateOf(const SystemDataInfo::SaveSlotData& data) {
	const auto messages = Msg::MessageManager::Instance();
	// Sets argument 0 and uses it at once, because year, day and time share that place one after
	// another.
	auto with = [&](int32_t message, int32_t number) {
		messages->SetArgNum(number, 0);
		return messages->GetMessage(message);
	};
	messages->SetArgNumMax(999, 0);
	const std::string year = with(MsgId::SAVE_YEAR, data._year);
	// The limit belongs to the shared manager, so it is put back as soon as the year is done.
	messages->ResetArgNumMax(0);
	// Days are stored from 0 and shown from 1.
	const std::string day = with(MsgId::UI_DAY, data._day + 1);
	// The time counts minutes from midnight. Minute 0 gives (0 + 11) % 12 + 1 = 12, minute 720
	// also gives 12, and minute 780 gives 1.
	const int32_t hour = (data._gameTime / 60 + 11) % 12 + 1;
	messages->SetArgMessage(Format("{:02}:{:02}", hour, data._gameTime % 60), 0);
	messages->SetArgTime(data._gameTime, 0); // for languages that count 24 hours
	const std::string time = messages->GetMessage(data._gameTime < 720 ? MsgId::SAVE_TIME_AM : MsgId::SAVE_TIME_PM);

	// The parts are finished strings by now, so argument 0 can be used again for the whole date.
	messages->SetArgMessage(year, 0);
	messages->SetArgMessage(int(CalenderUtil::GetSeasonMsgId(data._month % 4)), 1);
	messages->SetArgMessage(day, 2);
	// Takes the stored day, without the 1 added for display, so day 0 gives index 0.
	messages->SetArgMessage(int(CalenderUtil::GetWeekMsgId(data._day % CalenderUtil::WEEK_MAX)), 3);
	messages->SetArgMessage(time, 4);
	return messages->GetMessage(MsgId::SAVE_DATE);
}

}

void SaveSlotButton::Publish(Publisher& button) {
	UIButtonBase::Publish(button);
	button.Required("name", &SaveSlotButton::_pName);
	button.Required("playTime", &SaveSlotButton::_playTime);
	button.Required("date", &SaveSlotButton::_date);
	button.Required("clearText", &SaveSlotButton::_gameClearText);
	button.Required("clearMark", &SaveSlotButton::_gameClearParent);
	button.Required("noDataText", &SaveSlotButton::_noData);
	button.Required("noData", &SaveSlotButton::_noDataObj);
	button.Required("player", &SaveSlotButton::_player);
	button.Required("partner", &SaveSlotButton::_partner);
	button.Required("child", &SaveSlotButton::_child);
	button.Required("summary", &SaveSlotButton::_canvasGroup);
}

void SaveSlotButton::Initialize(int32_t slot) {
	const SystemDataInfo::SaveSlotData& data = SystemDataInfo::Instance()->GetSaveSlotData(slot);
	const auto messages = Msg::MessageManager::Instance();
	SetVisible(data._isExist);
	// An empty slot keeps its old summary texts, which SetVisible has already hidden.
	if (!data._isExist) {
		_noData->SetText(messages->GetMessage(MsgId::SAVE_NO_DATA));
		return;
	}
	// Turned off before the text is set, so that signs in the name which look like markup appear
	// as they are.
	_pName->SetMarkup(false);
	_pName->SetText(data._pName);
	// The argument is in minutes, as for the time of day: 7384 seconds are passed as 123.
	messages->SetArgTime(data._playTime / 60, 0);
	_playTime->SetText(messages->GetMessage(MsgId::SAVE_PLAYTIME));
	_date->SetText(DateOf(data));
	_gameClearText->SetText(messages->GetMessage(MsgId::SAVE_CLEAR));
	_gameClearParent->SetActive(data._isClear);

	const auto characters = TableAccessor::CharacterParam();
	Show(_player, data._pType, data._pSkin, data._pHair, data._pEye);
	const bool hasPartner = data._partner >= 1;
	Show(_partner, hasPartner ? TableAccessor::NpcNoteParam()->icon_path(characters->npc_param(data._partner)) : 0);
	// The child's eyes follow from the partner, so without one their type is 0.
	Show(_child, data._child, data._cSkin, data._cHair, hasPartner ? characters->child_eye_type(data._partner) : 0);
}

void SaveSlotButton::SetVisible(bool isVisible) {
	// Only the alpha changes, so the summary's objects stay active and keep the states that
	// Initialize gives them.
	_canvasGroup->SetAlpha(isVisible ? 1 : 0);
	_noDataObj->SetActive(!isVisible);
}

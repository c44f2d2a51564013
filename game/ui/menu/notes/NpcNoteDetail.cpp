/*
 * Fills the detail side of a villager's note from a row of the note table: name, description,
 * birthday, model and favourites. UpdateDetails is the way in and sends the player's child down a
 * path of its own, because the child's birthday and model come from the saved game and not from
 * the table. Messages with a gap take their argument from numbered slots of the message manager,
 * which must be filled before the text is fetched.
 */
#include "game/ui/menu/notes/NpcNoteDetail.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/CalenderUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ModelViewerParam.h"
#include "masterdata/MsgId.h"

namespace ui {

namespace {

// The story may add to what is known of somebody.
uint32_t Description(const NPCNOTEPARAM& note) {
	// The first text is the fallback, even if its own flag isn't set. After that the last entry
	// whose flag is 0 or set wins: with flags 0, A and B and only A set, the second text is shown.
	// An id of 0 ends the list early.
	uint32_t description = note.desc_msg[0].detail_msgid;
	for (const auto& entry : note.desc_msg) {
		if (entry.detail_msgid == 0) break;
		if (entry.flag == 0 || GameInfo::Instance()->GetEventFlag(entry.flag)) description = entry.detail_msgid;
	}
	return description;
}

int32_t ChildModel(const NPCNOTEPARAM& note) {
	switch (GameInfo::Instance()->ChildInfo().CharaParam()) {
	case CHARACTERPARAM::Kid_M_01_01:
		return MODELVIEWERPARAM::Kid_M_01_01;
	case CHARACTERPARAM::Kid_M_02_01:
		return MODELVIEWERPARAM::Kid_M_02_01;
	case CHARACTERPARAM::Kid_M_03_01:
		return MODELVIEWERPARAM::Kid_M_03_01;
	case CHARACTERPARAM::Kid_W_01_01:
		return MODELVIEWERPARAM::Kid_W_01_01;
	case CHARACTERPARAM::Kid_W_02_01:
		return MODELVIEWERPARAM::Kid_W_02_01;
	case CHARACTERPARAM::Kid_W_03_01:
		return MODELVIEWERPARAM::Kid_W_03_01;
	// Any other character falls back to the preview model of the note itself.
	default:
		return note.model_preview;
	}
}

}

COMPONENT(NpcNoteDetail)
void NpcNoteDetail::Publish(Publisher& detail) {
	detail.Required("model", &NpcNoteDetail::_characterView);
	detail.Required("name", &NpcNoteDetail::_npcName);
	detail.Required("text", &NpcNoteDetail::_npcDetail);
	detail.Required("birthday", &NpcNoteDetail::_birthdayRoot);
	detail.Required("season", &NpcNoteDetail::_seasonIcon);
	detail.Required("day", &NpcNoteDetail::_npcBirthday);
	detail.Required("favorites", &NpcNoteDetail::_favoriteItemView);
}

void NpcNoteDetail::UpdateDetails(NPCNOTEPARAM::Defs row) {
	const NPCNOTEPARAM& note = TableAccessor::NpcNoteParam()->Item(row);
	_npcName->SetText(UIUtil::Message(note.name_msg));
	if (row == NPCNOTEPARAM::Child)
		ShowChild(note);
	else
		ShowVillager(note);
	SetFavoriteItem(row);
}

void NpcNoteDetail::ShowChild(const NPCNOTEPARAM& note) {
	GameInfo& game = *GameInfo::Instance();
	// The parent's name goes into slot 0 before the description is fetched. ShowBirthday later
	// puts the day into the same slot, so it has to follow the description.
	Msg::MessageManager::Instance()->SetArgMessage(TableAccessor::CharacterParam()->name(game.PlayerInfo().ParentType),
												   0);
	_npcDetail->SetText(UIUtil::Message(Description(note)));
	ShowBirthday(game.ChildInfo().BirthMonth, game.ChildInfo().BirthDay);
	_characterView.CreateModelView(ChildModel(note));
}

void NpcNoteDetail::ShowVillager(const NPCNOTEPARAM& note) {
	_npcDetail->SetText(UIUtil::Message(Description(note)));
	ShowBirthday(note.birthday_season, note.birthday_day);
	_characterView.CreateModelView(note.model_preview);
}

// The Night Office's clerk and his moths weren't born on any day.
void NpcNoteDetail::ShowBirthday(int season, int day) {
	// A day of 0 or less means no birthday; the whole group is hidden, and its old icon and text
	// can stay.
	_birthdayRoot->SetActive(day > 0);
	if (day <= 0) return;
	_seasonIcon->SetSprite(UIManager::Instance()->GetSprite(CalenderUtil::GetSeasonTexturePathId(season)));
	Msg::MessageManager::Instance()->SetArgNum(day, 0);
	_npcBirthday->SetText(UIUtil::Message(MsgId::UI_DAY));
}

void NpcNoteDetail::SetFavoriteItem(NPCNOTEPARAM::Defs row) {
	const auto& likes = TableAccessor::NpcNoteParam()->Item(row).like_item;
	// The number of frames sets the range, so the table must have at least as many entries in
	// like_item. The row is passed on as the id by which the view looks up the favorability.
	for (int i = 0; i < _favoriteItemView.Count(); i++) _favoriteItemView.SetFavoriteItem(likes[i].item, row, i);
}

}

/*
 * Keeps the player's profile and HP, and lists them for the save data. The maximum HP isn't set
 * freely but follows from the power-up flags, one full heart for each. A changed flag goes through
 * UpdateMaxHp and SetMaxHp to SetHp, which keeps the HP in range and tells subscribers when a
 * value really changes. The flags here are copies of the game's event flags, taken over by
 * InitializePlayerHp.
 */
#include "game/player/PlayerInfo.h"

#include "engine/base/Random.h"
#include "game/contests/TournamentManager.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"

#include "masterdata/CharacterParam.h"
#include "masterdata/MapIconNpc.h"
#include "masterdata/MapIconRanch.h"
#include "masterdata/MsgId.h"
#include "masterdata/NpcNoteParam.h"
#include "masterdata/PartMap.h"
#include "masterdata/PlayerPowerUpFlag.h"
#include "masterdata/SoundFile.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace {

// The ceiling for the maximum HP, both when it is calculated and when it is read from a save.
constexpr int32_t STRONGEST = 1000;

bool IsPlayerMale() { return GameInfo::Instance()->PlayerInfo().CharaType == CHARACTERPARAM::Player_Male; }

}

void PlayerInfo::Initialize() {
	// Written directly, without the setters, so a reset sends no notices. With the flags cleared
	// below as well, the maximum stays 0 until flags are set.
	_maxHp = 0;
	_hp = 0;
	WateringNum = 0;
	Ref<Msg::MessageManager> messages = Msg::MessageManager::Instance();
	PlayerName = messages ? messages->GetMessage(MsgId::PLAYER_NAME_MALE) : "";
	RanchName = "Dellby";
	CharaType = CHARACTERPARAM::Player_Male;
	SkinType = 0;
	HairType = 0;
	EyeType = 0;
	FashionType = 0;
	BirthMonth = 0;
	BirthDay = 0;
	WeddingMonth = 0;
	WeddingDay = 0;
	ParentType = CHARACTERPARAM::None;
	ChildHairType = 0;
	ChildSkinType = 0;
	CurPos = Vector3();
	CurRotY = 0;
	CurSubArea = SUBAREATYPE::Default;
	CurPartMap = PARTMAP::PCRoom_Lv1;
	_playerHpFlag = {};
	Buffs.clear();
	// One blank entry for each row of the table, so a buff that has never been active can be
	// looked up too.
	for (const BUFFPARAM& buff : *TableAccessor::BuffParam()) Buffs[buff.uid] = {};
	SetHomeIconId();
}

CHARACTERPARAM::Defs PlayerInfo::GetChildhoodCharacterParamID() {
	return IsPlayerMale() ? CHARACTERPARAM::ChildhoodFriend_Female : CHARACTERPARAM::ChildhoodFriend_Male;
}

CHARACTERPARAM::Defs PlayerInfo::GetChildhoodCharacter03ParamID() {
	return IsPlayerMale() ? CHARACTERPARAM::ChildhoodFriend_Female_03 : CHARACTERPARAM::ChildhoodFriend_Male_03;
}

NPCNOTEPARAM::Defs PlayerInfo::GetChildhoodNpcNoteID() {
	return IsPlayerMale() ? NPCNOTEPARAM::Chf_F : NPCNOTEPARAM::Chf_M;
}

MAPICONNPC::Defs PlayerInfo::GetChildhoodMapIconID(MAPICONNPC::Defs id) {
	// Only the icons of the two childhood friends depend on the player; either one becomes the
	// icon of the friend of the other sex. Other icons pass unchanged.
	if (id != MAPICONNPC::Ch_Chf_01_01 && id != MAPICONNPC::Ch_Chf_01_11) return id;
	return IsPlayerMale() ? MAPICONNPC::Ch_Chf_01_11 : MAPICONNPC::Ch_Chf_01_01;
}

// The child takes its skin from the player or from the spouse's row in the table, so ParentType
// must be set before this is called.
void PlayerInfo::LotteryChildSkinType() {
	const bool takesAfterSpouse = Random::Range(0, 2) != 0;
	ChildSkinType = takesAfterSpouse ? TableAccessor::CharacterParam()->child_skin_type(ParentType) : SkinType;
}

void PlayerInfo::SetHomeIconId() {
	// Stays 0 if no icon belongs to the chosen home; otherwise the first match counts.
	_movingHomeIconId = 0;
	for (const MAPICONRANCH& icon : *TableAccessor::MapIconRanch()) {
		if (icon.RanchId != MovingHomeId) continue;
		_movingHomeIconId = icon.uid;
		break;
	}
}

void PlayerInfo::SetHpFlag(int32_t idx, bool flag) {
	// The event flag is the lasting one, from which InitializePlayerHp restores the array. Both
	// have to change together.
	GameInfo::Instance()->SetEventFlag(TableAccessor::PlayerPowerUpFlag()->flag(idx), flag);
	_playerHpFlag.at(idx) = flag;
	UpdateMaxHp();
}

void PlayerInfo::OpenAllHpFlag() {
	for (int32_t i = 0; i < POWER_UPS; i++) SetHpFlag(i, true);
	// A flag that was already set brings no growth and so no HP, so the rest is filled up here.
	SetHp(_maxHp);
}

void PlayerInfo::InitializePlayerHp() {
	for (int32_t i = 0; i < POWER_UPS; i++) {
		_playerHpFlag[i] = GameInfo::Instance()->GetEventFlag(TableAccessor::PlayerPowerUpFlag()->flag(i));
	}
	UpdateMaxHp();
}

void PlayerInfo::OnSaveDataLoaded() {
	UpdateMaxHp();
	// Sent even if nothing has changed: loading writes the fields directly, and the setters stay
	// silent when a value is the same.
	MaxHpChange(_maxHp);
	HPChange(_hp);
	SetHomeIconId();
}

void PlayerInfo::OnDisplayInfo() const {
	auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo()) return;
	debug->DebugInfoDisplay().AddTextL(Format("HP / MaxHP : {} / {}\n", _hp, _maxHp));
	debug->DebugInfoDisplay().AddTextL(Format("Water :{}\n", WateringNum));
}

void PlayerInfo::UpdateMaxHp() { SetMaxHp(FULL_HEART_HP * int32_t(std::ranges::count(_playerHpFlag, true))); }

bool PlayerInfo::IsHpSuspended() {
	return tournament::TournamentManager::ExistsInstance() && tournament::TournamentManager::Instance()->IsHideHP();
}

void PlayerInfo::SetHp(int32_t hp) {
	if (IsHpSuspended()) return;
	hp = std::clamp(hp, 0, _maxHp);
	if (hp == _hp) return;
	// True only when the HP crosses the mark from above, so a further loss below it doesn't repeat
	// the sound. A single loss that crosses both marks plays it once.
	const auto sinksTo = [&](int32_t mark) { return _hp > mark && hp <= mark; };
	if ((sinksTo(FULL_HEART_HP) || sinksTo(HALF_HEART_HP)) && SoundManager::ExistsInstance()) {
		SoundManager::Instance()->PlaySe(SOUNDFILE::ME_004);
	}
	// Stored before the notice, so that subscribers who read the HP get the new value.
	_hp = hp;
	HPChange(hp);
}

void PlayerInfo::SetMaxHp(int32_t maxHp) {
	maxHp = std::min(maxHp, STRONGEST);
	if (maxHp == _maxHp) return;
	const int32_t growth = maxHp - _maxHp;
	_maxHp = maxHp;
	MaxHpChange(maxHp);
	// Growth is added to the HP as well: with 150 of 200, a new maximum of 300 gives 250.
	// Shrinking only cuts off the excess, so 150 becomes 100 under a maximum of 100. The new
	// maximum must already be stored, because SetHp clamps to it.
	SetHp(growth > 0 ? _hp + growth : std::min(_hp, maxHp));
}

void PlayerInfo::Fields(SaveFields& fields) {
	// The order of the calls below is the layout of the save. A new field needs a higher version
	// and a branch for older saves, as for the ranch name at the end.
	const int32_t version = fields.Version(S_VERSION);
	fields.Int(_maxHp, 0, STRONGEST);
	// The limit is the maximum from the line before, so the two can't change places.
	fields.Int(_hp, 0, _maxHp);
	fields.Int(WateringNum, 0);
	fields.Text(PlayerName);
	for (bool& flag : _playerHpFlag) fields.Bool(flag);
	fields.Int(CharaType, CHARACTERPARAM::Player_Male, CHARACTERPARAM::Player_Female);
	fields.Int(SkinType, 0, SKINS - 1);
	fields.Int(HairType, 0, HAIRS - 1);
	fields.Int(EyeType, 0, EYES - 1);
	fields.Int(FashionType, 0, OUTFITS - 1);
	fields.Int(BirthMonth, 0, SEASONS - 1);
	// The range starts at 0 because Initialize sets the day to that.
	fields.Int(BirthDay, 0, DAYS_IN_SEASON);
	fields.Int(WeddingMonth, 0, SEASONS - 1);
	fields.Int(WeddingDay, 0, DAYS_IN_SEASON);
	fields.Row(ParentType, TableAccessor::CharacterParam());
	fields.Int(ChildHairType, 0, HAIRS - 1);
	fields.Int(ChildSkinType, 0, SKINS - 1);
	fields.Vector(CurPos);
	fields.Float(CurRotY);
	fields.Row(CurSubArea, TableAccessor::SubAreaType());
	fields.Row(CurPartMap, TableAccessor::PartMap());
	fields.Require(CurPartMap != PARTMAP::Default); // The loaded game has to go on somewhere.
	fields.Vector(CameraPos);
	fields.Vector(CameraRot);
	if (version >= 2) {
		fields.Text(RanchName);
	} else {
		// Older saves have no ranch name and get the same one as a new game.
		RanchName = "Dellby";
	}
}

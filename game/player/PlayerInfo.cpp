#include "game/player/PlayerInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"

#include "masterdata/CharacterParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/PartMap.h"
#include "masterdata/PlayerPowerUpFlag.h"
#include "masterdata/SubAreaType.h"

#include <algorithm>

namespace {

constexpr int32_t STRONGEST = 1000;

}

void PlayerInfo::Initialize() {
	_maxHp = _hp = WateringNum = 0;
	Ref<Msg::MessageManager> messages = Msg::MessageManager::Instance();
	PlayerName = messages ? messages->GetMessage(MsgId::PLAYER_NAME_MALE) : "";
	RanchName = "Dellby";
	CharaType = CHARACTERPARAM::Player_Male;
	SkinType = HairType = EyeType = FashionType = 0;
	BirthMonth = BirthDay = 0;
	ParentType = 0;
	ChildHairType = ChildSkinType = 0;
	CurPos = Vector3();
	CurRotY = 0;
	CurSubArea = SUBAREATYPE::Default;
	CurPartMap = PARTMAP::PCRoom_Lv1;
}

int32_t PlayerInfo::GetChildhoodCharacterParamID() const {
	return CharaType == CHARACTERPARAM::Player_Male ? CHARACTERPARAM::ChildhoodFriend_Female
													: CHARACTERPARAM::ChildhoodFriend_Male;
}

void PlayerInfo::InitializePlayerHp() {
	for (int32_t i = 0; i < POWER_UPS; i++) {
		_playerHpFlag[i] = GameInfo::Instance()->GetEventFlag(TableAccessor::PlayerPowerUpFlag()->flag(i));
	}
	UpdateMaxHp();
}

void PlayerInfo::OnSaveDataLoaded() {
	UpdateMaxHp();
	MaxHpChange(_maxHp);
	HPChange(_hp);
}

void PlayerInfo::OnDisplayInfo() const {
	auto debug = DebugRoot::Instance();
	if (!debug->IsDispInfo()) return;
	debug->DebugInfoDisplay().AddTextL(Format("HP / MaxHP : {} / {}\n", _hp, _maxHp));
	debug->DebugInfoDisplay().AddTextL(Format("Water :{}\n", WateringNum));
}

void PlayerInfo::UpdateMaxHp() { SetMaxHp(FULL_HEART_HP * int32_t(std::ranges::count(_playerHpFlag, true))); }

void PlayerInfo::SetHp(int32_t hp) {
	hp = std::clamp(hp, 0, _maxHp);
	if (hp == _hp) return;
	_hp = hp;
	HPChange(hp);
}

void PlayerInfo::SetMaxHp(int32_t maxHp) {
	maxHp = std::min(maxHp, STRONGEST);
	if (maxHp == _maxHp) return;
	const int32_t growth = maxHp - _maxHp;
	_maxHp = maxHp;
	MaxHpChange(maxHp);
	SetHp(growth > 0 ? _hp + growth : std::min(_hp, maxHp));
}

bool PlayerInfo::ReadData(BinaryReader& reader) {
	const int32_t version = reader.ReadInt32();
	if (version != 1 && version != S_VERSION) return false;
	auto read = [&](auto&... values) { ((values = reader.ReadInt32()), ...); };
	auto readVector = [&](Vector3& value) {
		for (float* part : {&value.x, &value.y, &value.z}) *part = reader.ReadFloat();
	};
	read(_maxHp, _hp, WateringNum);
	PlayerName = reader.ReadString();
	for (bool& flag : _playerHpFlag) flag = reader.ReadBool();
	read(CharaType, SkinType, HairType, EyeType, FashionType, BirthMonth, BirthDay, WeddingMonth, WeddingDay,
		 ParentType, ChildHairType, ChildSkinType);
	readVector(CurPos);
	CurRotY = reader.ReadFloat();
	read(CurSubArea, CurPartMap);
	readVector(CameraPos);
	readVector(CameraRot);
	RanchName = version == 1 ? "Dellby" : reader.ReadString();
	return true;
}

void PlayerInfo::WriteData(BinaryWriter& writer) const {
	auto write = [&](auto... values) { (writer.WriteInt32(values), ...); };
	auto writeVector = [&](Vector3 value) {
		for (float part : {value.x, value.y, value.z}) writer.WriteFloat(part);
	};
	write(S_VERSION, _maxHp, _hp, WateringNum);
	writer.WriteString(PlayerName);
	for (bool flag : _playerHpFlag) writer.WriteBool(flag);
	write(CharaType, SkinType, HairType, EyeType, FashionType, BirthMonth, BirthDay, WeddingMonth, WeddingDay,
		  ParentType, ChildHairType, ChildSkinType);
	writeVector(CurPos);
	writer.WriteFloat(CurRotY);
	write(CurSubArea, CurPartMap);
	writeVector(CameraPos);
	writeVector(CameraRot);
	writer.WriteString(RanchName);
}

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"
#include "masterdata/BuffParam.h"
#include "masterdata/CharacterParam.h"

#include <array>
#include <map>
#include <string>

namespace keys::MapIconNpc {
enum Defs : int32_t;
}
namespace keys::NpcNoteParam {
enum Defs : int32_t;
}

// The player's saved state: name, looks, strength and family, and the position at the last save.
class PlayerInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;
	static constexpr int32_t FULL_HEART_HP = 100, HALF_HEART_HP = 50;
	static constexpr int32_t POWER_UPS = 20; // number of steps in which the player gets stronger
	static constexpr int32_t SKINS = 6, HAIRS = 14, EYES = 14, OUTFITS = 10;
	static constexpr int FASHION_HEAT_RESISTANCE_INDEX = 0, FASHION_COLD_RESISTANCE_INDEX = 1,
						 FASHION_SLEEP_RESISTANCE_INDEX = 2;

	// The values of FashionType.
	enum FashonType : int32_t {
		City,
		Countryside,
		Marriage,
		HotSpring,
		Variation_01,
		Variation_02,
		Variation_03,
		Variation_04,
		Variation_05,
		Variation_06
	};

	struct BuffData {
		int32_t Level = 0;
		float RemainTime = 0; // seconds
		bool IsLock = false;
		bool IsPermanence = false;

		bool IsActive() const { return RemainTime > 0 || IsLock || IsPermanence; }
	};

	void Initialize();
	// Sets the steps from the event flags.
	void InitializePlayerHp();
	void OnSaveDataLoaded();
	void OnDisplayInfo() const;

	int32_t Hp() const { return _hp; }
	int32_t MaxHp() const { return _maxHp; }
	bool HpIsFull() const { return _hp == _maxHp; }
	// True during a contest that hides the hearts, which then don't change.
	static bool IsHpSuspended();
	void SetHp(int32_t hp);
	void SetMaxHp(int32_t maxHp); // an increase also restores that much stamina
	// Sets a step and its event flag. Each step adds a heart, up to ten.
	void SetHpFlag(int32_t idx, bool flag);
	void OpenAllHpFlag();
	Notice<int32_t> HPChange;
	Notice<int32_t> MaxHpChange;
	bool DEBUG_IgnoreBreakDown = false; // the player never collapses

	// The childhood friend is of the other sex than the player. These return the friend's rows.
	static CHARACTERPARAM::Defs GetChildhoodCharacterParamID();
	static CHARACTERPARAM::Defs GetChildhoodCharacter03ParamID(); // the friend in wedding clothes
	static keys::NpcNoteParam::Defs GetChildhoodNpcNoteID();
	static keys::MapIconNpc::Defs GetChildhoodMapIconID(keys::MapIconNpc::Defs id); // returns other icons unchanged

	// Gives the child the skin of either parent, at random.
	void LotteryChildSkinType();

	static constexpr int32_t MovingHomeId = 1000;
	int32_t MovingHomeIconId() const { return _movingHomeIconId; } // a MAPICONRANCH

	// Buffs are here because Player is created again for other clothes. They aren't saved.
	std::map<BUFFPARAM::Defs, BuffData> Buffs;
	float SneakingSpeed = 1.45f;

	std::string PlayerName;
	std::string RanchName;
	int32_t WateringNum = 0; // remaining water in the can
	CHARACTERPARAM::Defs CharaType = CHARACTERPARAM::Player_Male;
	int32_t SkinType = 0;
	int32_t HairType = 0;
	int32_t EyeType = 0;
	int32_t FashionType = 0;
	int32_t BirthMonth = 0;
	int32_t BirthDay = 0;
	int32_t WeddingMonth = 0;
	int32_t WeddingDay = 0;
	CHARACTERPARAM::Defs ParentType = CHARACTERPARAM::None; // the spouse; None before the wedding
	int32_t ChildHairType = 0;
	int32_t ChildSkinType = 0;

	// The poses of player and camera at the last save.
	Vector3 CurPos;
	float CurRotY = 0;
	int32_t CurSubArea = 0; // a SUBAREATYPE
	int32_t CurPartMap = 0; // a PARTMAP
	Vector3 CameraPos;
	Vector3 CameraRot;

private:
	void Fields(SaveFields& fields) override;
	void UpdateMaxHp();
	void SetHomeIconId();

	int32_t _movingHomeIconId = 0;
	int32_t _maxHp = 0;
	int32_t _hp = 0;
	std::array<bool, POWER_UPS> _playerHpFlag = {};
};

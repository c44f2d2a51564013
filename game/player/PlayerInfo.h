#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "game/core/save/SavedState.h"

#include <array>
#include <string>

// Who the player is: name, looks, strength and family, and where the game was last saved.
class PlayerInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 2;
	static constexpr int32_t FULL_HEART_HP = 100;
	static constexpr int32_t POWER_UPS = 20; // steps in which the player grows stronger
	static constexpr int32_t SKINS = 6, HAIRS = 14, EYES = 14, OUTFITS = 10;

	void Initialize();
	// Takes over the steps that the event flags name.
	void InitializePlayerHp();
	void OnSaveDataLoaded();
	void OnDisplayInfo() const;

	int32_t Hp() const { return _hp; }
	int32_t MaxHp() const { return _maxHp; }
	bool HpIsFull() const { return _hp == _maxHp; }
	void SetHp(int32_t hp);
	void SetMaxHp(int32_t maxHp); // growing gives the new strength at once
	Notice<int32_t> HPChange;
	Notice<int32_t> MaxHpChange;
	bool DEBUG_IgnoreBreakDown = false; // never too tired

	int32_t GetChildhoodCharacterParamID() const; // the friend from long ago

	std::string PlayerName;
	std::string RanchName;
	int32_t WateringNum = 0; // water left in the can
	int32_t CharaType = 0;   // a CHARACTERPARAM
	int32_t SkinType = 0;
	int32_t HairType = 0;
	int32_t EyeType = 0;
	int32_t FashionType = 0;
	int32_t BirthMonth = 0;
	int32_t BirthDay = 0;
	int32_t WeddingMonth = 0;
	int32_t WeddingDay = 0;
	int32_t ParentType = 0; // the partner, a CHARACTERPARAM; 0: none
	int32_t ChildHairType = 0;
	int32_t ChildSkinType = 0;

	// Where player and camera stood at the last save.
	Vector3 CurPos;
	float CurRotY = 0;
	int32_t CurSubArea = 0; // a SUBAREATYPE
	int32_t CurPartMap = 0; // a PARTMAP
	Vector3 CameraPos;
	Vector3 CameraRot;

private:
	void Fields(SaveFields& fields) override;
	void UpdateMaxHp();

	int32_t _maxHp = 0;
	int32_t _hp = 0;
	std::array<bool, POWER_UPS> _playerHpFlag = {};
};

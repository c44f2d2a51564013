#pragma once

#include "engine/base/Math.h"
#include "game/event/lua/LuaModuleBase.h"
#include "masterdata/FastTravel.h"

namespace Kestle::Lua {

// "FastTravel": takes the player elsewhere, through doors and down the mine.
class LuaFastTravelModule : public LuaModuleBase {
public:
	enum class ExitType : int32_t { Home, AnimalHouse };

	void Goto(FASTTRAVEL::Defs fastTravelId);
	bool IsFinished() const;
	// Two metres behind the player along the world's z; it also notes where they stand as MoveEndPos.
	Vector3 MoveStartPos();
	Vector3 MoveEndPos() const { return _moveEndPos; }

	// The place before the player's house or barn, at the size that it has now.
	static FASTTRAVEL::Defs GetFastTravelIDFromHome(ExitType type);

	FASTTRAVEL::Defs GetMineExitFtID() const;
	void MineGoDown(bool isHoleEvent);

	LuaModuleType ModuleType() const override { return LuaModuleType::FastTravel; }
	void RegisterStaticAndType() override;

private:
	Vector3 _moveEndPos;
};

} // namespace Kestle::Lua

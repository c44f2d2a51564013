#pragma once

#include "game/farm/Furrow.h"
#include "game/gimmick/WorkExecutor.h"

#include <optional>

namespace Kestle::Lua {
class LuaCropModule;
}
namespace keys::ActionStateId {
enum Defs : int32_t;
}

namespace farm {

// One kind of work on a tile, as the player does it.
struct TileWork {
	CropAction action;
	keys::ActionStateId::Defs state; // the player's motion
	std::string_view signal;         // with which the motion says that the work takes effect
};

// Works the tile that was tapped: the player walks up to it, turns to it and does the motion. What differs from work to
// work is in TileWork, in Prepare and in TakeEffect.
class CropExecutor : public WorkExecutor {
public:
	explicit CropExecutor(TileWork work) : _work(work) {}

	void CallEvent(std::string_view eventName) override;

protected:
	Task<> Work() override;
	void GiveBack() override;
	virtual bool ActionCancel();

	// Asks what the work has to ask first, such as which seed. False when it is not to be done.
	Task<bool> Prepare();
	// Walks until the target tile is within reach; off it, when the player stands on it. False when that was called
	// off, and none when no way leads there.
	Task<std::optional<bool>> Approach();
	Task<> WorkTarget();

	const TileWork _work;
	Ref<Kestle::Lua::LuaCropModule> _eventCrop;
	keys::ItemParam::Defs _chosen{}; // the seed or fertiliser

private:
	Task<bool> ChooseFromBar(int32_t category, keys::ItemParam::Defs& selected);
	void TakeEffect();

	NewItems _items; // met for the first time, and still to be shown
};

// Works the tiles that the player passes over while holding the finger or the button down, one after another. A short
// press works just one. Moving the stick or dragging calls it off.
class ContinuityCropExecutor : public CropExecutor {
public:
	using CropExecutor::CropExecutor;

	void OnUpdate() override;

protected:
	Task<> Work() override;
	void GiveBack() override;
	bool ActionCancel() override;

private:
	Task<bool> CollectTiles();
	bool CanContinue() const;
};

} // namespace farm

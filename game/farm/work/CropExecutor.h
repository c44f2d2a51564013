#pragma once

#include "game/farm/Furrow.h"
#include "game/gimmick/WorkExecutor.h"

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
	keys::ActionStateId::Defs state; // the player's action state
	std::string_view signal;         // animation event at which the work takes effect
};

// Executes work on the tile that was tapped: the player walks there, turns to it and plays the animation. The
// differences between the kinds of work are in TileWork, Prepare and TakeEffect.
class CropExecutor : public WorkExecutor {
public:
	explicit CropExecutor(TileWork work) : _work(work) {}

	void CallEvent(std::string_view eventName) override;

protected:
	Task<> Work() override;
	void GiveBack() override;
	virtual bool ActionCancel();

	// Asks the player for what the work needs, such as a seed. False when the player cancels.
	Task<bool> Prepare();
	// Walks until the target tile is within reach; off it, when the player stands on it.
	Task<MovetoState> Approach();
	Task<> WorkTarget();

	const TileWork _work;
	Ref<Kestle::Lua::LuaCropModule> _eventCrop;
	keys::ItemParam::Defs _chosen{}; // the seed or fertiliser

private:
	Task<bool> ChooseFromBar(int32_t category, keys::ItemParam::Defs& selected);
	void TakeEffect();
	void EmptyHands();

	NewItems _items; // new items that are still to be shown
};

// Works one tile after another while the player holds the finger or the button down. A short press works just one.
// Moving the stick or dragging ends it.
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

#pragma once

#include "engine/world/Component.h"
#include "game/mine/floor/MineParts.h"

class MineController;

// A weak place in the floor. It cracks when its cell is dug or stepped on, and gives way when the player, who has
// been warned by then, steps on it anew.
class MineTrapHole : public Component, public IMineElementPart {
public:
	enum class TrapHoleState : int32_t { Hide, HideToShow, Show };
	static constexpr float RADIUS = 0.6f; // metres

	void Init(MineController& root, MineCellIndex cell);
	MineCellIndex Cell() const { return _cell; }
	bool IsHideState() const { return _state != TrapHoleState::Show; }
	bool HasGivenWay() const { return _activate; }
	bool PlayApplyShow() const { return _playApplyShow; } // it was found by a step, so its cell is still whole
	void EndApplyHitByEvent() { _state = TrapHoleState::HideToShow; }

	int32_t CellIndex() const override { return _cell.cell; }
	void ExUpdate(float dt) override;
	void ApplyCellHit(MineCellIndex cell) override;

private:
	Ref<MineController> _root;
	MineCellIndex _cell;
	TrapHoleState _state = TrapHoleState::Hide;
	bool _playApplyShow = false;
	bool _activate = false;
};

/*
 * Runs a trap hole through its stages, by the player's distance and by blows on its cell. ExUpdate
 * does nothing until Init has set the root, and nothing more once the hole has given way.
 */
#include "game/mine/floor/MineTrapHole.h"

#include "engine/world/Publish.h"
#include "game/mine/MineController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"

COMPONENT(MineTrapHole)

void MineTrapHole::Init(MineController& root, MineCellIndex cell) {
	_root = &root;
	_cell = cell;
}

void MineTrapHole::ExUpdate(float) {
	if (_activate || !ActiveUpdate || !_root) return;
	const bool isSteppedOn = Distance(Host().Position(), PlayerManager::Instance()->Player()->Position()) <= RADIUS;
	switch (_state) {
	case TrapHoleState::Hide:
		// If the root refuses, the state stays Hide and the next turn tries again.
		_playApplyShow = isSteppedOn && _root->StartPreTrapHole(Host());
		if (_playApplyShow) _state = TrapHoleState::HideToShow;
		break;
	case TrapHoleState::HideToShow:
		// The player has to leave the radius first, so the step that cracked the floor can't also
		// open it.
		if (!isSteppedOn) _state = TrapHoleState::Show;
		break;
	case TrapHoleState::Show:
		_activate = isSteppedOn && _root->StartTrapHole(Host());
		break;
	}
}

void MineTrapHole::ApplyCellHit(MineCellIndex cell) {
	if (_state != TrapHoleState::Hide || cell != _cell) return;
	_state = TrapHoleState::HideToShow;
	_root->StartPreTrapHole(Host());
}

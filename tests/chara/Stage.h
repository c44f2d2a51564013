#pragma once

#include "engine/physics/Collider.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "tests/PlayedGame.h"

// A game that has arrived on the farm, with the player and whoever else a test calls.
class Stage : public PlayedGame {
public:
	Stage() : PlayedGame(FieldStart::Parse("Ft_house_06,7:00")) {}

	static chara::Player& Player() { return *PlayerManager::Instance()->Player(); }

	// A character beside the player, held by an event so that it has no will of its own.
	chara::NpcCharacter& Call(CHARACTERPARAM::Defs who) {
		auto creation = gimmick::GimmickManager::Instance()->CreateNpc(who, Position() + Vector3{0, 0, 2}, {});
		WaitUntil("it is made", [&] { return creation.IsDone(); });
		chara::NpcCharacter& npc = *creation.Result()->Get<chara::NpcCharacter>();
		npc.InEvent = true;
		WaitUntil("it is ready", [&] { return npc.IsInitialized(); });
		return npc;
	}
};

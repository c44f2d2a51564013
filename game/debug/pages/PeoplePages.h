#pragma once

#include "game/chara/IDebugCharacter.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

// The player's strength and speeds, and other characters in the player's place or in front of it.
class DebugMenuConstructorPlayer : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorPlayer() : DebugMenuWindowConstructorBase("Player") {}
	void CreateWindow() override;
	void Initialize(DebugMenuWindow& target, const DebugMenuContext& context) override;

private:
	void SetupPlayer();
	void AddTuning();
	void AddLooks();
	void ApplyDebugParam();

	Ref<Object> _dbgPlayer; // The character that the values were read from.
	chara::DebugCharacterParam _dbgParam;
};

// The expressions of the player's face.
class DebugMenuConstructorPlayerFace : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorPlayerFace() : DebugMenuWindowConstructorBase("PlayerFace") {}
	void CreateWindow() override;
};

// Spouse and child.
class DebugMenuConstructorFamily : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorFamily() : DebugMenuWindowConstructorBase("Family") {}
	void CreateWindow() override;

private:
	void CreatePartner();
	void CreateChildPhase();
	void CreateChildState();
};

// The villagers' days, and how fond they are of the player.
class DebugMenuConstructorNpc : public DebugMenuWindowConstructorBase {
public:
	DebugMenuConstructorNpc() : DebugMenuWindowConstructorBase("Npc") {}
	void CreateWindow() override;

private:
	int _npcNoteIdx = 0;
};

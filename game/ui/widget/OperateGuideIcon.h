#pragma once

#include "engine/world/Component.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/OperateGuideButtonParam.h"

class Image;

// Shows which button of the gamepad in use does something. When its template names the button, it looks after itself:
// it shows while somebody plays with a gamepad or the keyboard.
class OperateGuideIcon : public Component {
public:
	// The button that does on this gamepad what that one is for: another when the player has swapped yes and no.
	static OPERATEGUIDEBUTTONPARAM::Defs ButtonOn(InputSystemManager::GamepadType type,
												  OPERATEGUIDEBUTTONPARAM::Defs button);

	// A type of None: the gamepad in use.
	void Initialize(OPERATEGUIDEBUTTONPARAM::Defs buttonType, InputSystemManager::GamepadType type);
	void ReInitialize(InputSystemManager::GamepadType type) { Initialize(_initbuttonType, type); }
	void SetActive(bool flag);

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& icon);

private:
	void OnChangedControlDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);

	static constexpr auto NONE = OPERATEGUIDEBUTTONPARAM::Defs(-1);

	Ref<Image> _icon;
	OPERATEGUIDEBUTTONPARAM::Defs _initbuttonType{};
	OPERATEGUIDEBUTTONPARAM::Defs _ownButton = NONE; // the one that its template names
};

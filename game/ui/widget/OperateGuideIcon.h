#pragma once

#include "engine/world/Component.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/OperateGuideButtonParam.h"

class Image;

// Shows which button of the gamepad in use does something. It swaps with Submit and Cancel.
class OperateGuideIcon : public Component {
public:
	// A type of None: the gamepad in use.
	void Initialize(OPERATEGUIDEBUTTONPARAM::Defs buttonType, InputSystemManager::GamepadType type);
	void ReInitialize(InputSystemManager::GamepadType type) { Initialize(_initbuttonType, type); }
	void SetActive(bool flag);

	static void Publish(Publisher& icon);

private:
	Ref<Image> _icon;
	OPERATEGUIDEBUTTONPARAM::Defs _initbuttonType{};
};

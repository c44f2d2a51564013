#pragma once

#include "engine/world/Component.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/OperateGuideButtonParam.h"
#include "masterdata/OperateGuideGroup.h"

#include <array>
#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

class Canvas;
class Image;
class MeshTextEx;

// What a button does: its picture and a few words.
class OperateGuideButton : public Component {
public:
	bool Active = false; // whether the current group uses it

	void Initialize(const std::string& msg, OPERATEGUIDEBUTTONPARAM::Defs buttonType);
	void SetActive(bool active) { Active = active; }
	int32_t SortPriority() const { return _sortPriority; }

	static void Publish(Publisher& fields);

private:
	std::vector<Ref<Image>> _iconImage;
	Ref<MeshTextEx> _operateBrief;
	Ref<SceneObject> _otherLook; // of a button that is pressed, or that is held; hidden on this one
	int32_t _sortPriority = 0;
};

// For a button that has to be held: a gauge shows for how long.
class OperateGuideHoldButton : public OperateGuideButton {
public:
	void SetHoldValue(float val); // 0 to 1

	static void Publish(Publisher& fields);

private:
	std::vector<Ref<Image>> _holdImage;
};

// The strip of button prompts at the edge of the screen. Screens open it through the main menu, by the
// group of prompts that they need.
class OperateGuideUI : public Component {
public:
	enum class BaseType : int32_t { Normal, CoverdHealth, Hide }; // the background strip
	enum class CanvasOverride : int32_t {
		None,
		Option,
		OtherMenu,
		Dialog,
		BustUp
	}; // The screen that the prompts are drawn above.

	bool IsLock = false; // true: the strip stays open

	void Initialize();
	void Open(OPERATEGUIDEGROUP::Defs guidgroup, BaseType type, CanvasOverride canvasOverride);
	void Close();
	bool IsActive() const;
	void SetHoldValue(float val, int idx);
	void NameCancel(bool leadsBack); // by what it does now, until the next group

	// The button's picture, or a key's where no gamepad is in use. idx: 0, and 1 for the second of two buttons.
	static int32_t GetOperateButtonAssetPath(OPERATEGUIDEBUTTONPARAM::Defs operate, int idx);
	const std::string& GetCachedMsg(uint32_t id);

	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	static constexpr int GUIDE_MAX = 15;
	static constexpr int HOLDGUIDE_MAX = 5;

	void ChangeGuide(OPERATEGUIDEGROUP::Defs guidgroup);
	OperateGuideButton& FreeGuide(bool isHold);
	void HideInactive();
	void ShowAgain();
	void OnChangeLanguage();
	void OnChangeDevice(InputSystemManager::Device device, InputSystemManager::GamepadType type);

	Ref<SceneObject> _guideParent;
	Ref<OperateGuideButton> _guideBtnBase;
	Ref<OperateGuideHoldButton> _guideHoldBtnBase;
	Ref<Canvas> _canvas;
	std::vector<Ref<SceneObject>> _baseObj; // by BaseType
	std::vector<Ref<OperateGuideButton>> _instansedGuideList;
	std::vector<Ref<OperateGuideHoldButton>> _instansedGuidHoldList;
	std::vector<Ref<OperateGuideButton>> _tempPriorityIndex; // the visible buttons in their order
	OPERATEGUIDEGROUP::Defs _currentGuideGroup = OPERATEGUIDEGROUP::None;
	OPERATEGUIDEGROUP::Defs _cancelGroup = OPERATEGUIDEGROUP::None; // whose caption Cancel has; None: the current one's
	std::unordered_map<uint32_t, std::string> _cachedMsgList;
};

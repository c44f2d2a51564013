#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"
#include "game/core/state/OptionInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/picker/NumSelectUI.h"
#include "game/ui/widget/UIButtonBase.h"

#include <vector>

class BTweenGroup;
class MeshTextEx;
class SceneObject;
class UIButtonToggle;

// A row of the settings, as the list and the gamepad's cursor see it.
class OptionSettingsPadSelectButtonBase : public UIButtonBase {};

// Shows and changes one option. Most rows write a change into the game's options, and apply it, at once.
class OptionSettingItemBase : public Component {
public:
	Delegate<void()> OnModifiedCallback;

	Ref<OptionSettingsPadSelectButtonBase> ButtonBase() const;
	virtual bool EnableHoldAction() const { return true; } // true: a held direction repeats

	virtual void Setup() {}
	virtual void Reset() = 0;                   // shows the stored value
	virtual void Reflect() {}                   // applies the value
	virtual void OnChangeNumImpl(int sign) = 0; // One step to the left, -1, or to the right, 1.
	virtual void OnDecide() {}                  // called when the gamepad confirms the row

protected:
	static OptionInfo::OptionData Options();
	void Store(const OptionInfo::OptionData& options); // also applies and shows them
	void NoteChange();
};

// A row with a button for each direction.
class OptionSettingItem : public OptionSettingItemBase {
public:
	void Setup() override;
	static void Publish(Publisher& row);

protected:
	void EnableButtons(bool minus, bool plus);

	// Between the buttons, where the value is a word, and what moves it to either side.
	Ref<MeshTextEx> _text;
	Ref<BTweenGroup> _BtweenMoveCtrl;

private:
	Ref<UIButtonBase> _buttonMinus;
	Ref<UIButtonBase> _buttonPlus;
};

class OptionSettingItemVolumeCtrl : public OptionSettingItem {
public:
	enum class ParamType { Bgm, Se, Env };

	void Reset() override;
	void Reflect() override;
	void OnChangeNumImpl(int sign) override;
	static void Publish(Publisher& row);

private:
	int32_t& LevelIn(OptionInfo::OptionData& options) const;

	ParamType _paramType = ParamType::Bgm;
	std::vector<Ref<SceneObject>> _volumeBox; // A mark for each level, from 0.
};

// Touch or gamepad. The choice counts only once it is reflected, so that nobody loses the device in their hand.
class OptionSettingItemInputSettings : public OptionSettingItem {
public:
	InputSystemManager::InputOptionType CachedInputOptionType() const { return _cachedInputOptionType; }
	void SetUpHasAnyGamePadImpl(bool hasGamePad) { EnableButtons(hasGamePad, hasGamePad); }

	bool EnableHoldAction() const override { return false; }
	void Reset() override;
	void Reflect() override;
	void OnChangeNumImpl(int sign) override;

private:
	void ShowText();

	InputSystemManager::InputOptionType _cachedInputOptionType{};
};

// Whether a held finger leads the player, or a pad on the screen.
class OptionSettingItemMoveCtrl : public OptionSettingItem {
public:
	void CheckButtonActive(InputSystemManager::InputOptionType type); // the row is only enabled for touch

	bool EnableHoldAction() const override { return false; }
	void Reset() override;
	void Reflect() override;
	void OnChangeNumImpl(int sign) override;

private:
	bool _enableInput = true;
};

// A speed of the camera, in steps between its limits.
class OptionSettingItemSliderBase : public OptionSettingItemBase, public INumSelectListener {
public:
	static constexpr int MAX = 15;

	NumSelectUI& GetNumeSelectUI() const { return *_numSelect; }

	void Setup() override;
	void Reset() override;
	void OnChangeNumImpl(int sign) override { _numSelect->ChangeNumExternal(sign); }
	void OnDecide() override {}
	void OnNumChanged(int num) override;
	int GetMaxNum() override { return MAX; }
	static void Publish(Publisher& row);

protected:
	struct Speed {
		float OptionInfo::OptionData::* option;
		float min, max;
	};
	virtual Speed GetSpeed() const = 0;

private:
	Ref<NumSelectUI> _numSelect;
};

class OptionSettingItemZoomCameraSpeed : public OptionSettingItemSliderBase {
	Speed GetSpeed() const override;
};

class OptionSettingItemSlideCameraSpeed : public OptionSettingItemSliderBase {
	Speed GetSpeed() const override;
};

// Whether the player is spared one of the game's questions.
class OptionSettingItemDialogFlag : public OptionSettingItemBase {
public:
	bool EnableHoldAction() const override { return false; }
	void Setup() override;
	void Reset() override;
	void OnChangeNumImpl(int sign) override;
	void OnDecide() override;

	bool IsOn() const;
	void SetOn(bool on);
	static void Publish(Publisher& row);

private:
	int _type = 0; // an OPTIONDIALOGTYPE
	Ref<UIButtonToggle> _toggle;
	Ref<MeshTextEx> _text;
};

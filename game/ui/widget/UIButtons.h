#pragma once

#include "engine/base/Math.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/widget/UIButtonBase.h"

#include <cstdint>
#include <string_view>
#include <vector>

class MeshTextEx;
class SizeFitter;
class VerticalLayout;

// A button with a text, of dialogs and menus.
class CommonUIButton : public UIButtonBase {
public:
	DialogButton ButtonType = DialogButton::OK;

	using UIButtonBase::Init;
	void Init() override;
	void Enable() override;
	void Disable() override;
	bool IsEnable() const { return IsEnabled(); }
	void SetTextMsg(int msgId);
	float TextWidth() const;

	static void Publish(Publisher& button);

private:
	void Tint(Color text, Color image);

	Ref<MeshTextEx> _text;
	Color _defaultTextColor;
	std::vector<Ref<Image>> _disableImage; // grey while it is disabled
	std::vector<Color> _defaultImageColor;
};

// An answer in a conversation.
class UIButtonChoices : public UIButtonBase {
public:
	void Initialize(std::string_view message);
	void Initialize(int msgId); // 0 or less: no text
	void Initialize(int msgId, ClickAction action);

	static void Publish(Publisher& button);

private:
	std::vector<Ref<MeshTextEx>> _text;
};

// A toggle. It has switched already when its click action is called.
class UIButtonToggle : public UIButtonBase {
public:
	bool Active = false;

	void SetInitActive(bool active); // without an animation
	void PlayTweenSelf();

	static void Publish(Publisher& button);

protected:
	void OnReleaseInternalAction() override;

private:
	Ref<SceneObject> _toggleObject; // shown while it is on
	Ref<BTweenGroup> _tween;
};

// Shows one picture or the other: upwards, downwards.
class UIButtonImageToggle : public UIButtonBase {
public:
	using UIButtonBase::Init;
	void Init() override;
	void ActiveImage(bool image_1);
	void Toggle() { ActiveImage(!_activeImage_1); }

	static void Publish(Publisher& button);

private:
	Ref<Image> _image_1;
	Ref<Image> _image_2;
	bool _activeImage_1 = true;
};

// The tab of a category. It may have another object in its place while it isn't selected.
class UICategoryButtonBase : public UIButtonBase {
public:
	virtual void Initialize();
	void Select() override;
	void Unselect() override;
	void SetTabCurGuide(bool isActive);
	void SetNewIcon(bool isNew);

	static void Publish(Publisher& button);

private:
	void ShowInPlace(bool self); // true: shows itself; false: the other object

	Ref<SceneObject> _activeNew;
	Ref<SceneObject> _tabCurGuide;
	Ref<SceneObject> _deactiveObj;
	Ref<SceneObject> _deactiveNew;
};

// A tab of the main menu, the bag and the storage. It rests until one of them is selected.
class UITabButtonBase : public UIButtonBase {
public:
	using UIButtonBase::Init;
	void Init() override;
	void Select() override;
	void Unselect() override;
	void Wait();
	void SetNew(bool isNew);

	static void Publish(Publisher& button);

private:
	void Move(std::string_view animation);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<SceneObject> _new;
	bool _isWait = false;
};

// Stands in a list for what hasn't been found yet.
class CommonDisableItem : public UIButtonBase {
public:
	void SetUp(uint32_t itemId);

	static void Publish(Publisher& button);

private:
	Ref<MeshTextEx> _question;
};

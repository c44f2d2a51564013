#pragma once

#include "engine/canvas/HitTest.h"
#include "game/debug/menu/DebugMenuItems.h"
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

class CanvasGroup;

// The developers' menu: the main window lists the pages, and the sub window beside it shows one. While the menu has
// the controls, the game gets neither keys nor touches; the menu reads the devices itself, so it works whatever
// the game has locked. It also passes touches to the tools' buttons outside of the windows.
class DebugMenuRoot : public Component {
public:
	void Initialize(const DebugMenuContext& context);

	bool IsOpen() const { return _activate; }
	void SwitchingActivateDebugMenu();

	// An inactive menu shows through faintly and takes no input. With switchInput the game gets the input instead.
	void SetActiveControl(bool active, bool switchInput);
	bool IsActiveControl() const { return _activeControl; }

	void OpenSubWindow(DebugPage page);
	void CloseSubWindow();
	void CloseTargetWindow(DebugMenuWindow& target); // The main window closes the whole menu.
	void ReturnMain();
	void TempSlide(Vector2 offset); // moves both windows out of the way
	void ResetSlide();
	DebugMenuWindow& MainWindow() const { return *_mainWindow; }
	DebugMenuWindow& SubWindow() const { return *_subWindow; }

	void OnUpdate() override;
	static void Publish(Publisher& menu);

private:
	void SetActiveWindow(DebugMenuWindow& window);
	void ToggleActiveMenu();
	DebugDirection RepeatedDirection();
	void ReadKeys();
	void ReadListKeys();
	void ReadFinger();
	void Press(Ref<SceneObject> part);
	Ref<SceneObject> PartAt(Vector2 place);

	Ref<DebugMenuWindow> _mainWindow;
	Ref<DebugMenuWindow> _subWindow;
	Ref<CanvasGroup> _canvasGroup;
	Ref<DebugModifiedDropDown> _list;
	Ref<DebugMenuItemToggle> _ezActiveToggle; // Dims the open menu, and lets the game be played behind it.

	DebugMenuContext _context;
	DebugPage _mainPageBuilder;
	Ref<DebugMenuWindow> _activeWindow; // gets the input
	bool _activate = false;
	bool _activeControl = false;

	DebugDirection _heldDirection = DebugDirection::None;
	float _repeatTime = 0; // seconds until a held direction repeats
	Ref<SceneObject> _touchedPart;
	std::vector<HitTest::Result> _hits;
};

// Notches that the mouse wheel has turned in this frame; up is positive.
float DebugWheelNotches();

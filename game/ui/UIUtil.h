#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "game/masterdata/Id.h"
#include "game/services/sound/AudioHandle.h"

#include <cstdint>
#include <string_view>

class InputAction;

// Small things that all screens share: may a menu open now, what does the player press, how does it sound.
class UIUtil {
public:
	// The reasons for which a part of the HUD is hidden, as bits of a mask. It shows while none is set.
	enum ControlFlag : int {
		General = 1,
		Player = 2,
		BustUp = 4,
		Event = 8,
		System = 16,
		Tournament = 32,
		SelectBar = 64,
		EventWindow = 128,
		Tips = 256,
		CommonDialog = 512,
		Action = 1024,
	};

	static bool IsShowingMenu();
	static bool CanOpenMenu();               // not at the day's end, nor during an event
	static bool IsDisableMenu(int32_t menu); // a MENUOPENSTATETYPE that the story has closed for now

	// Actions of the UI's set, by name.
	static constexpr std::string_view Actions_Navigation = "Navigate";
	static constexpr std::string_view Actions_Submit = "Submit";
	static constexpr std::string_view Actions_Cancel = "Cancel";
	static constexpr std::string_view Actions_Xbutton = "XButton";
	static constexpr std::string_view Actions_Ybutton = "YButton";
	static constexpr std::string_view Actions_Start = "StartButton";
	static constexpr std::string_view Actions_RightStrick = "RightStick";
	static constexpr std::string_view Actions_LShoulder = "LShoulder";
	static constexpr std::string_view Actions_RShoulder = "RShoulder";
	static Ref<InputAction> GetAction(std::string_view name);

	// In the frame in which they are pressed.
	static bool IsPressedSubmitAction();
	static bool IsPressedCancelAction();
	static bool IsPressedXAction();
	static bool IsPressedYAction();
	static bool IsPressedStartAction();

	// The direction of a navigation action, in the frame in which it is pressed; else all false.
	static bool GetNavigationDirection(bool& up, bool& down, bool& left, bool& right);
	static bool GetNavigationDirection(InputAction& action, bool& up, bool& down, bool& left, bool& right);
	static bool GetNavigationDirectionHorizontal(bool& left, bool& right);
	static bool GetNavigationDirectionVertical(bool& up, bool& down);
	static bool GetRightStickDirection(bool& up, bool& down, bool& left, bool& right);
	static bool GetRightStickDirectionHorizonta(bool& left, bool& right);
	static bool GetRightStickDirectionVertical(bool& up, bool& down);
	static bool GetDirectionHorizontal(InputAction& action, bool& left, bool& right);
	static bool GetDirectionVertical(InputAction& action, bool& up, bool& down);
	// The direction in which a stick is held.
	static void GetVeticalDirection(Vector2 vec, bool& up, bool& down);
	static void GetHorizontalDirection(Vector2 vec, bool& left, bool& right);

	static bool IsOnGamepad();                     // also true for the keyboard
	static bool WasOnGamepad();                    // also before this frame's presses
	static std::string Message(Id<MsgId> message); // in the player's language

	// Cancel leads from inside a page back to its tabs, and from there out of it. By mouse it closes the page from
	// anywhere, also as the first press after a click.
	static bool CancelLeadsBack(bool isInside);
	static void NameCancel(bool isInside); // so in the strip of prompts, until its next group

	static AudioHandle PlaySeUISubmit();
	static AudioHandle PlaySeUICursorMove();
	static AudioHandle PlaySeUICancel();
	static AudioHandle PlaySeUIWindowOpen();
};

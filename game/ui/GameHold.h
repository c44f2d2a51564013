#pragma once

#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/CommonUIFade.h"

#include <array>

enum class TimeLockId : int32_t;

// What a window takes from the game while it has the player's attention: their input, the clock, the light
// behind it. All of it goes back when the window says so, and at the latest when its object is hidden or
// destroyed. A UIWindow has one, and shows how it is used.
class GameHold : public Component {
public:
	// Make one first in the function that opens the window. It gives back what an earlier opening still
	// holds and shows the window, and hides it again if that function throws.
	class [[nodiscard]] Opening {
	public:
		explicit Opening(GameHold& hold);
		Opening(const Opening&) = delete;
		~Opening();

	private:
		GameHold& _hold;
		const int _exceptions; // exceptions that were being handled before
	};

	// Taking the same thing again replaces what was taken before.
	enum Thing { Device, Input, Pausing, Clock, PadQuestion, Light, Prompts, Other, Count };
	void FollowDevice(Delegate<void(InputSystemManager::Device, InputSystemManager::GamepadType)> onChanged);
	void TakeInput(InputSystemManager::ActionSetId actions = InputSystemManager::ActionSetId::UI);
	void Pause(UIPauseUtil::PauseType type, bool enableScreenShot, bool isImmediately);
	void StopClock(TimeLockId by);
	void AskForPad(UIUtil::ControlFlag window); // a lost gamepad is asked for even during a story
	void Dim(CommonUIFade::OrderType order = CommonUIFade::OrderType::Default);
	void Take(Thing thing, Delegate<void()> giveBack); // Anything else, with the function that gives it back.

	bool Holds(Thing thing) const { return bool(_giveBack[thing]); }

	void GiveBack();
	void GiveBack(Thing thing); // gives one thing back before the others

	~GameHold() override { GiveBack(); }
	void OnDisable() override { GiveBack(); }

private:
	std::array<Delegate<void()>, Count> _giveBack; // indexed by Thing
};

#pragma once

#include "game/ui/menu/MainMenuPage.h"

class RawImage;

namespace ui {

// Shows the room of the bottles: framed, as the last page of the main menu, and on the whole screen for the night's
// gain and for a new level.
class HappinessViewManager : public MainMenuPage<HappinessViewManager> {
public:
	static constexpr TIPSDIALOGPARAM::Defs TIPS_PARAM = TIPSDIALOGPARAM::Tips_Com_013;

	// Opens the page for one of the animations below, and ends when it has closed again, also after a failure.
	Task<> Show(Task<> (*animation)());
	bool IsAnimating = false; // Set before the page opens for an animation; closing clears it.

	// Both begin and end with a black screen.
	static Task<> PlayAddHappinessValueAnim(); // pours the gain of the day that has ended
	static Task<> PlayLevelUpHappinessAnim();  // corks the bottle and shows the level after the present one

	void SetUpdateType() override;
	static void Publish(Publisher& page);

private:
	TIPSDIALOGPARAM::Defs Tip() const override { return IsAnimating ? TIPSDIALOGPARAM::None : TIPS_PARAM; }
	bool IsInMenu() const override { return !IsAnimating; }
	void OnOpen() override;
	void UserInputs() override;
	void UpdateLists() override;
	void OnClose() override { IsAnimating = false; }
	void Release() override;
	void ChangeDeviceUI(Device device) override;

	void ShowPicture();
	void SetCurrentHappinessValue();

	Ref<RawImage> _image;       // for the full screen
	Ref<RawImage> _framedImage; // for the menu's paper
};

} // namespace ui

#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/widget/CommonSlider.h"

#include <string>
#include <vector>

class UIButtonBase;
class UITabButtonBase;

// Lets somebody walk through everything that screens are made of, by finger, mouse, gamepad or keyboard:
//
//	./play --scene Assets/Scenes/samples/KitSample.lua
class KitSample : public Component, public ISliderListener {
public:
	void OnNumChanged(int num) override; // called by the slider

	// For a sample that is the first scene: what the game's start makes.
	static void MakeManagers();
	// To the other sample and back, with the loading screen.
	static Task<> Travel(std::string scene);

	void OnStart() override;
	void OnUpdate() override;
	static void Publish(Publisher& sample);

private:
	static constexpr int MAX = 20; // of the slider

	void OnClick(UIButtonBase& button);
	void Tell(const DialogClosed& closed);
	void OnAnswer(DialogButton button);
	void SetAsking(bool asking);

	void Select(Ref<UIButtonBase> button);
	void Move(Vector2 direction); // to the nearest button in that direction
	void ChangeTab(int tab);

	Ref<CommonSlider> _slider;
	std::vector<Ref<UITabButtonBase>> _tabs;
	std::vector<Ref<UIButtonBase>> _buttons; // all buttons but those of the window
	Ref<UIButtonBase> _current;
	int _tab = 0;
	bool _isAsking = false; // a window has the player's attention
};

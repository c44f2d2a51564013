#pragma once

#include "game/ui/title/creation/CharaMakePage.h"

#include <array>

class UIButtonBase;

// The choice between the two figures. Each button lies over the picture of its figure.
class CharaMakeGender : public CharaMakePage {
public:
	enum class GenderBtn { Male, Female };

	void Initialize(Ref<UIButtonBase> closeButton);

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void UserInputsOfList() override;
	void LeaveButton(CursorType button) override;
	void ShowListCursors(bool isPad) override;
	void OnClicked(int id);

	std::array<Ref<UIButtonBase>, 2> _genderButton; // By GenderBtn.
	GenderBtn _curBtn = GenderBtn::Male;
};

/*
 * Declares the page that closes character creation; it listens to its own list of two buttons and
 * hands cursor moves and decisions on to the base page.
 */
#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/title/creation/CharaMakePage.h"

#include <array>
#include <vector>

class Image;
class MeshTextEx;
class SceneObject;
class UIButtonBase;

// Shows name and birthday on a card, and asks whether the game shall begin. After Yes, the card stays.
class CharaMakeCheckPlayer : public CharaMakePage, public ICategoryButtonListListener {
public:
	// The values are positions in _buttons and in the list, so their order must match that of the
	// published buttons.
	enum class CheckButton { No, Yes };

	void Initialize(Ref<UIButtonBase> closeButton);

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	bool OnExceedBottomMost(CategoryButtonList& list) override;
	bool OnExceedTopMost(CategoryButtonList& list) override { return false; }

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void UserInputsOfList() override { _categoryList.UserInputs(); }
	// There is no scroll list on this page, so the base class's default target would leave no
	// cursor showing.
	void LeaveButton(CursorType button) override { ChangeCursor(CursorType::CategoryList); }
	void ShowListCursors(bool isPad) override;

	Ref<MeshTextEx> _playerName;
	Ref<MeshTextEx> _playerBirthday;
	Ref<Image> _birthdayMonthIcon;
	std::vector<Ref<SceneObject>> _hideGoIngame;
	std::array<Ref<UIButtonBase>, 2> _buttons; // By CheckButton.
	CategoryButtonList _categoryList;
};

#pragma once

#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/title/options/OptionMenuBase.h"

#include <vector>

class SceneObject;
class UIButtonBase;

// The option menu's choice of language. The choice is written to the system file at once.
class OptionLanguageMenu : public OptionMenuBase, public ICategoryButtonListListener {
public:
	void Initialize(IOptionMenuManager& manager) override;
	void UserInputs() override { _languageButtonList.UserInputs(); }
	void SetActiveCursor(bool active) override { _languageButtonList.PointAtCurrent(active); }

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;
	bool OnExceedBottomMost(CategoryButtonList& list) override;
	bool OnExceedTopMost(CategoryButtonList& list) override { return false; }

	static void Publish(Publisher& page);

private:
	void OnStarting() override;
	void OnFinishing() override;
	Task<> DecidedImpl(int curIdx);
	int UpdateSelectedIcon(); // Marks the language in use, and gives its place.

	std::vector<Ref<UIButtonBase>> _button;
	std::vector<Ref<SceneObject>> _checkIcons;
	Ref<SceneObject> _cursor;
	CategoryButtonList _languageButtonList;
};

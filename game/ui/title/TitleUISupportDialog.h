#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/list/CategoryButtonList.h"

#include <string>
#include <string_view>

class BTweenGroup;
class TitleCreditView;
class UIButtonBase;

// The dialog behind the title's Support button. It leads to the support page on the web and to the credits.
class TitleUISupportDialog : public Component, public ICategoryButtonListListener {
public:
	enum class State { Init, Starting, Idle, Credit, Finishing, Finished };
	enum class BtnType { Support, Credit };
	static constexpr std::string_view CREDIT_TEXT_PATH = "Assets/PluginCredits.txt";

	void Init();
	void Open();
	void Close();
	bool IsClosed() const { return _window.IsClosed(); }
	static std::string CreateCreditMsg(); // Empty when the file is missing.

	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	void UserInputs();
	void ShowCursor(bool onBack);

	Ref<BTweenGroup> _bTweenGroup;
	Ref<UIButtonBase> _supportButton;
	Ref<UIButtonBase> _creditButton;
	Ref<UIButtonBase> _backButton;
	Ref<TitleCreditView> _creditView;
	std::string _supportUrl;

	CategoryButtonList _categoryButtonList;
	UIWindow<State, State::Starting, State::Idle, State::Finishing, State::Finished> _window;
	bool _isSelectCancel = false; // The cursor is on the back button.
};

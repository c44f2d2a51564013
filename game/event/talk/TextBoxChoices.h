#pragma once

#include "game/services/input/InputSystemManager.h"
#include "game/ui/list/CategoryButtonList.h"

#include <string>
#include <vector>

class CanvasGroup;
class GameHold;
class SizeFitter;
class UIButtonChoices;

namespace ui {

class TextBox;

// The answers that the player may give in a talk. It closes itself when one is picked.
class TextBoxChoices : public Component, public ICategoryButtonListListener {
public:
	// Answers count from 0. Picking the one at cancelIdx (-1: none) sounds like backing out, and so does the cancel
	// button. More answers than it has buttons are an error.
	void Open(const std::vector<int32_t>& mesId, int defaultIdx, int cancelIdx);
	void Debug_Open(const std::vector<std::string>& mes, int defaultIdx, int cancelIdx);
	void Close();
	bool Enable() const { return _enable; }
	int ChoiceIdx() const { return _choiceIdx; } // the last answer that was picked

	void OnTouchUp(int index);
	void Decided(CategoryButtonList& list) override;
	void Changed(CategoryButtonList& list) override;

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void Pick(int index);
	void OnChangeDevice(InputSystemManager::Device, InputSystemManager::GamepadType);
	Task<> DispAfterChangeButtonSize();

	std::vector<Ref<UIButtonChoices>> _buttons;
	Ref<CanvasGroup> _canvasGroup; // of the window, which is hidden while it is closed
	Ref<SceneObject> _cursor;
	Ref<SizeFitter> _operateSizeFitter;
	Ref<TextBox> _textBox;
	Ref<GameHold> _hold;
	CategoryButtonList _categoryList;
	int _choiceIdx = 0;
	int _cancelChoiceIdx = -1;
	bool _enable = false;
	bool _enableInputs = false; // false in the frame in which it opens
};

} // namespace ui

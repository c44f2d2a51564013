/*
 * Declares a message window whose buttons, event names and selection share one index. An Init
 * fills them, OnUpdate acts on them, and Hide ends the listening.
 */
#pragma once

#include "game/services/input/StickInputListener.h"
#include "game/ui/widget/UIPanel.h"

#include <string>
#include <vector>

class Image;
class Label;

// A message with up to three buttons. Each calls an event of the story by its name.
class Window : public UIPanel {
public:
	// Changes the text alone; buttons, event names and selection stay as they were.
	void Init(const std::string& context);
	void Init(const std::string& context, const std::string& buttonText, const std::string& buttonEventName);
	void Init(const std::string& context, const std::string& button1Text, const std::string& button1EventName,
			  const std::string& button2Text, const std::string& button2EventName);
	void Init(const std::string& context, const std::string& button1Text, const std::string& button1EventName,
			  const std::string& button2Text, const std::string& button2EventName, const std::string& button3Text,
			  const std::string& button3EventName);
	void Hide() override;

	// Hide doesn't reset this, so the last choice can still be read afterwards.
	int SelectIndex() const { return _selectIndex; }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	void SetButton(int index, const std::string& text, const std::string& eventName);
	void Select(int index);

	Ref<Label> _context;
	std::vector<Ref<Image>> _buttons; // each with its text below it
	// Sized to match the buttons in OnCreate; the name at an index belongs to the button at that
	// index.
	std::vector<std::string> _eventNames;
	int _count = 0;
	int _selectIndex = 0;
	// Listens from an Init with two or more buttons until Hide.
	StickInputListener _inputListener;
};

#pragma once

#include "engine/world/Component.h"

#include <string>

// Gives the text beside it what a message says, in the player's language.
//
//	MeshTextEx {}, TextDefaultMessage { message = 'UI_YES' }
class TextDefaultMessage : public Component {
public:
	void SetupText();
	// Another message from now on. It shows after the next SetupText.
	void OverrideLabel(int msgId);

	void OnCreate() override { SetupText(); }
	static void Publish(Publisher& fields);

private:
	std::string _messageLabel;
};

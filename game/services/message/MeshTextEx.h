#pragma once

#include "engine/canvas/Label.h"

// The text of nearly all screens: it takes the letters of the player's language. The number at the end
// of its material's name says which of the language's materials it takes: House_001 is outlined.
class MeshTextEx : public Label {
public:
	// Also called after a change of language.
	void SetupFontMaterial();

	void OnCreate() override;
	static void Publish(Publisher& fields);
};

// A plain text, for windows of the developers: the language's font without its materials.
class TextEx : public Label {
public:
	void SetupFontMaterial();

	void OnCreate() override;
	static void Publish(Publisher& fields);
};

#pragma once

#include "engine/canvas/Label.h"
#include "tests/PlayedGame.h"

#include <algorithm>

// The captions in the strip of prompts, from left to right.
inline std::vector<std::string> Captions() {
	std::vector<std::string> captions;
	if (!PlayedGame::Shows("Guide")) return captions;
	for (SceneObject* prompt : PlayedGame::Find("Prompts").Children()) {
		if (prompt->IsActive()) captions.push_back(prompt->GetBelow<Label>()->GetText());
	}
	return captions;
}

inline bool IsPrompted(const char* caption) { return std::ranges::count(Captions(), caption) == 1; }

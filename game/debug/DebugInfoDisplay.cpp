/*
 * Writes colour tags into the text of the chosen target, and empties both texts before they are
 * filled anew.
 */
#include "game/debug/DebugInfoDisplay.h"

void DebugInfoDisplay::StartColorTag(ColorTag tag, Target target) {
	switch (tag) {
	case ColorTag::Red:
		Builder(target) += "<color=#FF0000>";
		break;
	case ColorTag::Blue:
		Builder(target) += "<color=#0000FF>";
		break;
	case ColorTag::White:
		Builder(target) += "<color=#FFFFFF>";
		break;
	}
}

// The same tag ends each colour; only the target must match the start.
void DebugInfoDisplay::EndColorTag(Target target) { Builder(target) += "</color>"; }

void DebugInfoDisplay::Reset() {
	_builderL.clear();
	_builderR.clear();
}

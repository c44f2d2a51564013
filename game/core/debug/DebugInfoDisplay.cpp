/*
 * Collects debug text in one buffer for each pane and copies both to the labels in Reflection, so
 * a pane changes only when the text is complete.
 */
#include "game/core/debug/DebugInfoDisplay.h"

#include "engine/canvas/Label.h"
#include "engine/world/Publish.h"

void DebugInfoDisplay::Publish(Publisher& display) {
	display.Required("textL", &DebugInfoDisplay::_textL);
	display.Required("textR", &DebugInfoDisplay::_textR);
}

// Each start needs an EndColorTag on the same target, or the colour runs on into the lines of the
// next writer.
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

void DebugInfoDisplay::EndColorTag(Target target) { Builder(target) += "</color>"; }

void DebugInfoDisplay::Reset() {
	_builderL.clear();
	_builderR.clear();
	// Shows the emptied buffers at once, so no old text stays on the screen.
	Reflection();
}

void DebugInfoDisplay::Reflection() {
	_textL->SetText(_builderL);
	_textR->SetText(_builderR);
}

// Asking the left pane is enough, because SetEnable switches both together.
bool DebugInfoDisplay::IsEnable() const { return _textL && _textL->IsEnabled(); }

void DebugInfoDisplay::SetEnable(bool flag) {
	_textL->SetEnabled(flag);
	_textR->SetEnabled(flag);
}

void DebugInfoDisplay::SetTransparency(bool isTransparency) {
	for (const Ref<Label>& pane : {_textL, _textR}) pane->SetAlpha(isTransparency ? 0.2f : 1);
}

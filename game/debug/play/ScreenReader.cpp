/*
 * Finds what a player could see on the canvas by its text, name or path, and tells whether a touch
 * would reach a button. Lookups go through one ranked list of matches: FindVisible takes its first
 * entry, FindButton goes down it until a button takes touches. Visibility is worked out from the
 * object and those above it, reach from a hit test at the button's centre. Nothing is kept between
 * calls, so an answer holds only for the moment at which it was asked.
 */
#include "game/debug/play/ScreenReader.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/HitTest.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/SceneObject.h"
#include "engine/world/World.h"
#include "game/ui/widget/UIButtonBase.h"

#include <algorithm>
#include <vector>

namespace {

// One flat axis is enough to hide an object, as the product of both counts. Each enabled
// CanvasGroup on the way up is tested by itself and alphas aren't multiplied: 0.3 inside 0.3 still
// passes.
bool IsVisible(const SceneObject& object) {
	if (!object.IsActive() || std::abs(object.Scale().x * object.Scale().y) < 0.001f) return false;
	for (const SceneObject* at = &object; at; at = at->Parent().Get()) {
		if (const auto group = at->Get<CanvasGroup>(); group && group->IsEnabled() && group->Alpha() < 0.1f)
			return false;
		if (const auto canvas = at->Get<Canvas>(); canvas && !canvas->IsEnabled()) return false;
	}
	return true;
}

// Drops everything from '<' to the next '>', and turns line breaks into spaces, so
// "<b>New</b>\nGame" can be found as "New Game".
std::string Plain(std::string_view text) {
	std::string plain;
	bool isInTag = false;
	for (const char letter : text) {
		if (letter == '<' || letter == '>') {
			isInTag = letter == '<';
		} else if (!isInTag) {
			plain += letter == '\n' ? ' ' : letter;
		}
	}
	return plain;
}

std::vector<Ref<Label>> VisibleLabels() {
	std::vector<Ref<Label>> labels = World::FindAll<Label>();
	std::erase_if(labels, [](const Ref<Label>& label) {
		return !label->IsEnabled() || label->GetText().empty() || label->Alpha() < 0.1f || !IsVisible(label->Host());
	});
	return labels;
}

// Everything visible that answers to the name, the best match first.
std::vector<Ref<SceneObject>> Matches(std::string_view shown) {
	// An object can land in more than one of these lists. That does no harm, since the callers
	// stop at the first entry that suits them.
	std::vector<Ref<SceneObject>> whole, named, partly;
	for (const Ref<Label>& label : VisibleLabels()) {
		const std::string text = Plain(label->GetText());
		if (text.find(shown) != text.npos) (text == shown ? whole : partly).push_back(&label->Host());
	}
	const std::string ending = Format("/{}", shown);
	// Without a slash rfind gives npos, and adding 1 wraps it to 0, so the whole of the text is
	// the name.
	const std::string_view name = shown.substr(shown.rfind('/') + 1);
	for (const Ref<RectTransform>& rectangle : World::FindAll<RectTransform>()) {
		SceneObject& object = rectangle->Host();
		// The slash in front of both sides lets a path start at a root, and keeps "Dialog/Yes"
		// from matching "BigDialog/Yes".
		if (object.Name() == name && ("/" + object.Path()).ends_with(ending) && IsVisible(object)) {
			named.push_back(&object);
		}
	}
	whole.insert(whole.end(), named.begin(), named.end());
	whole.insert(whole.end(), partly.begin(), partly.end());
	return whole;
}

Ref<SceneObject> ButtonOf(SceneObject& object) {
	const Ref<InputTouchTarget> target = object.GetAbove<InputTouchTarget>();
	return target ? &target->Host() : nullptr;
}

// Counts the objects from one upwards that hold the other too. Dialog/Buttons/Yes and
// Dialog/Buttons/No share two, Dialog/Buttons/Yes and Dialog/Close just one.
int Kinship(SceneObject& one, SceneObject& other) {
	int shared = 0;
	for (Ref<SceneObject> at = &one; at; at = at->Parent()) shared += other.IsBelow(*at);
	return shared;
}

}

Ref<SceneObject> ScreenReader::FindNamed(std::string_view nameOrPath) {
	const std::size_t end = nameOrPath.find('/');
	const Ref<SceneObject> object = World::FindObject(nameOrPath.substr(0, end));
	return object && end != nameOrPath.npos ? object->FindPath(nameOrPath.substr(end + 1)) : object;
}

Ref<SceneObject> ScreenReader::FindVisible(std::string_view shown) {
	const std::vector<Ref<SceneObject>> matches = Matches(shown);
	return matches.empty() ? nullptr : matches.front();
}

// Falls back on the first button that takes no touch, so null means that no match belongs to a
// button, not that something covers it.
Ref<SceneObject> ScreenReader::FindButton(std::string_view shown) {
	Ref<SceneObject> covered;
	for (const Ref<SceneObject>& match : Matches(shown)) {
		const Ref<SceneObject> button = ButtonOf(*match);
		if (button && TakesTouches(*button)) return button;
		if (!covered) covered = button;
	}
	return covered;
}

bool ScreenReader::CoversWorldAt(Vector2 place) {
	std::vector<HitTest::Result> hits;
	HitTest::GraphicsAt(place, hits);
	// Looks at all hits, not just the first: a touch target beneath a plain picture counts too.
	return std::ranges::any_of(hits,
							   [](const HitTest::Result& hit) { return bool(hit.object->Get<InputTouchTarget>()); });
}

bool ScreenReader::TakesTouches(SceneObject& button) {
	std::vector<HitTest::Result> hits;
	HitTest::GraphicsAt(RectTransform::Of(button).ScreenArea().Center(), hits);
	// The first hit may be a part of the button, such as its label, hence the test for being below
	// it.
	return !hits.empty() && hits.front().object->IsBelow(button);
}

Ref<SceneObject> ScreenReader::SelectedNear(SceneObject& button) {
	Ref<SceneObject> nearest;
	for (const Ref<UIButtonBase>& other : World::FindAll<UIButtonBase>()) {
		if (!other->IsSelected() || !IsVisible(other->Host())) continue;
		// Only a closer relation replaces the one found, so among equals the first stays.
		if (!nearest || Kinship(button, other->Host()) > Kinship(button, *nearest)) nearest = &other->Host();
	}
	return nearest;
}

std::string ScreenReader::TextOf(SceneObject& object) {
	const Ref<Label> label = object.GetBelow<Label>();
	return label ? Plain(label->GetText()) : "";
}

std::string ScreenReader::Describe() {
	std::string lines = "The screen shows:\n";
	for (const Ref<Label>& label : VisibleLabels()) {
		// Texts inside buttons are left out here, because the second loop prints them with their
		// button.
		if (!label->Host().GetAbove<UIButtonBase>()) lines += Format("  \"{}\"\n", Plain(label->GetText()));
	}
	for (const Ref<UIButtonBase>& button : World::FindAll<UIButtonBase>()) {
		SceneObject& host = button->Host();
		if (!IsVisible(host)) continue;
		lines += Format("  button {} \"{}\"{}{}\n", host.Name(), TextOf(host),
						button->IsSelected() ? " (selected)" : "", TakesTouches(host) ? "" : " (takes no touch)");
	}
	return lines;
}

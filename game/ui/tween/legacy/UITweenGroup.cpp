/*
 * Drives tweeners by the name of their set: a lookup finds the set, a pointer to it joins the list
 * of current ones, and the operation runs on a copy of its tweeners. That list only grows, so
 * pausing or skipping also reaches sets that ended long ago. The pointers lead into
 * tweenContainers, which therefore must not be changed once a set has been started.
 */
#include "game/ui/tween/legacy/UITweenGroup.h"

#include "engine/world/Publish.h"
#include "game/ui/tween/legacy/UITweener.h"

#include <algorithm>

namespace {

// The list is a copy: what a tweener tells of its end may start another set, or do away with a tweener.
template <class Act>
void ForEach(std::vector<Ref<UITweener>> tweeners, Act act) {
	for (const Ref<UITweener>& tweener : tweeners) {
		// Tested only when its turn comes, since the act on an earlier tweener may have destroyed
		// this one.
		if (tweener) act(*tweener);
	}
}

} // namespace

void UITweenGroup::UITweenContainer::Publish(Publisher& container) {
	container.Required("groupID", &UITweenContainer::groupID);
	container.Required("tweeners", &UITweenContainer::tweeners);
}

COMPONENT(UITweenGroup)
void UITweenGroup::Publish(Publisher& group) { group.Optional("containers", &UITweenGroup::tweenContainers); }

void UITweenGroup::StartUp() {
	// Reached from OnCreate or from an earlier call by name; a second run would stop tweeners that
	// are already playing.
	if (std::exchange(_isInitialized, true)) return;
	for (const UITweenContainer& container : tweenContainers) {
		ForEach(container.tweeners, [](UITweener& tweener) { tweener.SetEnabled(false); });
	}
}

const UITweenGroup::UITweenContainer& UITweenGroup::FindContainer(std::string_view groupID) const {
	// Static, because Start keeps its address in the current list after an unknown name.
	static const UITweenContainer none;
	const auto found = std::ranges::find(tweenContainers, groupID, &UITweenContainer::groupID);
	return found == tweenContainers.end() ? none : *found;
}

UITweenGroup::Tweeners UITweenGroup::Start(std::string_view groupID) {
	StartUp();
	const UITweenContainer& container = FindContainer(groupID);
	// A set entered twice would be turned round twice by Reverse, and so keep its direction.
	if (std::ranges::count(_currentTweenContainerList, &container) == 0) {
		_currentTweenContainerList.push_back(&container);
	}
	return container.tweeners;
}

UITweenGroup::Tweeners UITweenGroup::Current() const {
	Tweeners all;
	for (const UITweenContainer* container : _currentTweenContainerList) {
		all.insert(all.end(), container->tweeners.begin(), container->tweeners.end());
	}
	return all;
}

void UITweenGroup::Play(std::string_view groupID, bool forward) {
	ForEach(Start(groupID), [forward](UITweener& tweener) {
		// Rewinds tweeners whose own Play does not, such as TweenParticle; it goes by the
		// direction from before this call.
		tweener.ResetToBeginning();
		tweener.Play(forward);
	});
}

void UITweenGroup::Toggle(std::string_view groupID) {
	ForEach(Start(groupID), [](UITweener& tweener) { tweener.Toggle(); });
}

void UITweenGroup::SetOnFinishedAction(std::string_view groupID, const Delegate<void()>& onFinished) {
	StartUp();
	UITweener* longest = nullptr; // by default the first one
	ForEach(FindContainer(groupID).tweeners, [&](UITweener& tweener) {
		// With Once 1 s, Loop 5 s and Once 2 s the third is chosen: the loop fails the style test,
		// and 2 is more than 1. Equal lengths keep the earlier one.
		if (!longest || (tweener.Total() > longest->Total() && tweener.style == UITweener::Style::Once)) {
			longest = &tweener;
		}
	});
	if (longest) longest->OnFinished.SetEvent(onFinished);
}

void UITweenGroup::Pause() {
	ForEach(Current(), [](UITweener& tweener) {
		tweener.SetEnabled(false);
		tweener.OnPause();
	});
}

void UITweenGroup::Resume() {
	ForEach(Current(), [](UITweener& tweener) {
		if (tweener.Host().IsActiveSelf()) tweener.Resume();
	});
}

void UITweenGroup::Reverse() {
	ForEach(Current(), [](UITweener& tweener) {
		if (tweener.Host().IsActiveSelf()) tweener.Reverse();
	});
}

void UITweenGroup::Skip() {
	ForEach(Current(), [](UITweener& tweener) { tweener.Skip(); });
}

void UITweenGroup::ResetBeginning() {
	ForEach(Current(), [](UITweener& tweener) { tweener.ResetToBeginning(); });
}

bool UITweenGroup::IsPlaying() const {
	return std::ranges::any_of(Current(), [](auto& tweener) { return tweener && tweener->IsEnabled(); });
}

bool UITweenGroup::IsPlaying(std::string_view groupID) const {
	// Looks only through sets that have been started.
	return std::ranges::any_of(
		Current(), [&](auto& tweener) { return tweener && tweener->IsEnabled() && tweener->tweenGroup == groupID; });
}

COMPONENT(UITweenGroupTrack)
COMPONENT(TweenButtonGroup)
COMPONENT(TweenButton)
void TweenButton::Publish(Publisher& button) {
	TweenedButton::Publish(button);
	button.Optional("tweenGroup", &TweenButton::_tweenGroup);
}

void TweenButton::PlayTween(std::string_view groupId) {
	if (_tweenGroup) _tweenGroup->Play(groupId);
}

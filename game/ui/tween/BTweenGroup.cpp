/*
 * Finds the tweens at and below an object once, sorts them into containers by name, and passes
 * each command on to the tweens of one, several or all containers. Commands first go through
 * StartUp, which pauses everything a single time; the questions IsPlaying and IsPause only read. A
 * tween with several names stands in several containers, so the order in which containers are
 * handled matters.
 */
#include "game/ui/tween/BTweenGroup.h"

#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenBase.h"

#include <algorithm>

using BTweenContainer = BTweenGroup::BTweenContainer;

namespace {

// Takes the object's own tweens before those of its children, so containers and their tweens stand
// in the order in which they were found. A child with a group of its own is left out with all that
// is below it; the starting object isn't tested, as it carries the group that asks.
void Gather(SceneObject& object, std::vector<BTweenContainer>& containers) {
	for (Component* component : object.Components()) {
		auto* tween = dynamic_cast<BTweenBase*>(component);
		if (!tween) continue;
		for (const std::string& name : tween->Groups) {
			auto place = std::find_if(containers.begin(), containers.end(),
									  [&](const BTweenContainer& container) { return container.GroupID == name; });
			if (place == containers.end()) place = containers.insert(place, {name, {}});
			place->Tweeners.push_back(tween);
		}
	}
	for (SceneObject* child : object.Children()) {
		if (!child->Get<BTweenGroup>()) Gather(*child, containers);
	}
}

template <class Act>
void ForEach(const BTweenContainer& container, Act act) {
	// By index: what a tween tells of its end may change the list.
	for (std::size_t i = 0; i < container.Tweeners.size(); i++) {
		// Entries whose reference is empty are passed over.
		if (Ref<BTweenBase> tween = container.Tweeners[i]) act(*tween);
	}
}

// Empty references don't count, and a container without tweens gives false. With
// onlyPlayStyleOnce, Loop and PingPong tweens don't count either.
template <class Test>
bool Any(const BTweenContainer& container, bool onlyPlayStyleOnce, Test test) {
	return std::any_of(container.Tweeners.begin(), container.Tweeners.end(), [&](const Ref<BTweenBase>& tween) {
		return tween && test(*tween) && (!onlyPlayStyleOnce || tween->Style == BTweenBase::PlayStyle::Once);
	});
}

bool IsAmong(const BTweenContainer& container, BTweenGroup::GroupIDs groupIDs) {
	return std::find(groupIDs.begin(), groupIDs.end(), container.GroupID) != groupIDs.end();
}

constexpr auto playing = [](const BTweenBase& tween) { return tween.IsPlaying(); };
constexpr auto paused = [](const BTweenBase& tween) { return tween.IsPause(); };

}

COMPONENT(BTweenGroup)

std::vector<BTweenContainer>& BTweenGroup::TweenContainers() {
	// The flag, not an empty list, tells that the search is done, so a group without tweens isn't
	// searched again. Tweens that are added to the objects later are not picked up.
	if (!_isGathered) {
		_isGathered = true;
		Gather(Host(), _containers);
	}
	return _containers;
}

// The shared empty container spares callers a null check: running over it does nothing.
const BTweenContainer& BTweenGroup::FindContainer(std::string_view groupID) {
	static const BTweenContainer none;
	for (const BTweenContainer& container : TweenContainers()) {
		if (container.GroupID == groupID) return container;
	}
	return none;
}

void BTweenGroup::StartUp() {
	// The flag has to be set before Pause, which comes back here through RunAll and would
	// otherwise never end. It also protects an animation that is played before OnCreate: that Play
	// has already done the pausing, so OnCreate doesn't stop it again.
	if (_isInitialized) return;
	_isInitialized = true;
	Pause();
}

template <class Act>
void BTweenGroup::Run(std::string_view groupID, Act act) {
	StartUp();
	ForEach(FindContainer(groupID), act);
}

template <class Act>
void BTweenGroup::RunAll(Act act) {
	StartUp();
	for (const BTweenContainer& container : TweenContainers()) ForEach(container, act);
}

// With an empty list of names, all containers are others.
template <class Act>
void BTweenGroup::RunOthers(GroupIDs groupIDs, Act act) {
	StartUp();
	for (const BTweenContainer& container : TweenContainers()) {
		if (!IsAmong(container, groupIDs)) ForEach(container, act);
	}
}

void BTweenGroup::Play(std::string_view groupID, bool forward) {
	Run(groupID, [=](BTweenBase& tween) { tween.Play(forward); });
}
void BTweenGroup::Toggle(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.Toggle(); });
}
void BTweenGroup::ResetBeginning(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.ResetToBeginning(); });
}
void BTweenGroup::Pause(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.Pause(); });
}
void BTweenGroup::Resume(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.Resume(); });
}
void BTweenGroup::Reverse(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.Reverse(); });
}
void BTweenGroup::Skip(std::string_view groupID) {
	Run(groupID, [](BTweenBase& tween) { tween.Skip(); });
}
void BTweenGroup::SetSpeed(std::string_view groupID, float speed) {
	Run(groupID, [=](BTweenBase& tween) { tween.SetSpeed(speed); });
}

// Compares delay and duration together: a tween with delay 0.4 and duration 0.2 outlasts one of
// 0.5 without delay. Among tweens that play once, the first of equal length keeps the place, so
// spans of 0.2, 0.5 and 0.5 choose the second. For an unknown name no callback is set.
void BTweenGroup::SetOnFinishedAction(std::string_view groupID, const Delegate<void()>& onFinished) {
	BTweenBase* longest = nullptr;
	Run(groupID, [&](BTweenBase& tween) {
		if (!longest || (tween.Style == BTweenBase::PlayStyle::Once && tween.Span() > longest->Span()))
			longest = &tween;
	});
	if (longest) longest->OnFinishedEventList.SetEvent(onFinished);
}

bool BTweenGroup::IsPlaying(std::string_view groupID, bool OnlyPlayStyleOnce) {
	return Any(FindContainer(groupID), OnlyPlayStyleOnce, playing);
}
bool BTweenGroup::IsPause(std::string_view groupID, bool OnlyPlayStyleOnce) {
	return Any(FindContainer(groupID), OnlyPlayStyleOnce, paused);
}

// Starts the containers in the order in which they were found, not in that of groupIDs. Unknown
// names are ignored.
void BTweenGroup::Play(GroupIDs groupIDs, bool forward) {
	StartUp();
	for (const BTweenContainer& container : TweenContainers()) {
		if (IsAmong(container, groupIDs)) ForEach(container, [=](BTweenBase& tween) { tween.Play(forward); });
	}
}
// The others come first because a tween may belong to both sides. One that is in 'In' and 'Idle'
// is paused for 'Idle' and then played for 'In'; the other way round it would end up paused.
void BTweenGroup::PlayAndOthersPause(GroupIDs groupIDs, bool forward) {
	RunOthers(groupIDs, [](BTweenBase& tween) { tween.Pause(); });
	Play(groupIDs, forward);
}
// The same order as above: what the skipped tweens do at their end happens before the new
// animations start.
void BTweenGroup::PlayAndOthersSkip(GroupIDs groupIDs, bool forward) {
	RunOthers(groupIDs, [](BTweenBase& tween) { tween.Skip(); });
	Play(groupIDs, forward);
}

void BTweenGroup::ResetBeginning() {
	RunAll([](BTweenBase& tween) { tween.ResetToBeginning(); });
}
void BTweenGroup::Pause() {
	RunAll([](BTweenBase& tween) { tween.Pause(); });
}
void BTweenGroup::Resume() {
	RunAll([](BTweenBase& tween) { tween.Resume(); });
}
void BTweenGroup::Reverse() {
	RunAll([](BTweenBase& tween) { tween.Reverse(); });
}
void BTweenGroup::Skip() {
	RunAll([](BTweenBase& tween) { tween.Skip(); });
}
void BTweenGroup::SetSpeed(float speed) {
	RunAll([=](BTweenBase& tween) { tween.SetSpeed(speed); });
}

// Looping tweens count here by default, unlike in the question by name, so one running loop keeps
// this true.
bool BTweenGroup::IsPlaying(bool OnlyPlayStyleOnce) {
	const auto& containers = TweenContainers();
	return std::any_of(containers.begin(), containers.end(),
					   [&](const BTweenContainer& container) { return Any(container, OnlyPlayStyleOnce, playing); });
}
bool BTweenGroup::IsPause(bool OnlyPlayStyleOnce) {
	const auto& containers = TweenContainers();
	return std::any_of(containers.begin(), containers.end(),
					   [&](const BTweenContainer& container) { return Any(container, OnlyPlayStyleOnce, paused); });
}

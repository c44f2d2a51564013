#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

class BTweenBase;

// The animations of a screen or widget, by name: "In", "Out", "Pressed". An animation is made of all
// the tweens on this object and below it that name it, up to the next group.
//
//	_group->PlayAndOthersPause(CommonTweenID::IN);
//	co_await Until([&] { return !_group->IsPlaying(); });
//
// A name that isn't there does nothing and never plays.
class BTweenGroup : public Component {
public:
	struct BTweenContainer {
		std::string GroupID;
		std::vector<Ref<BTweenBase>> Tweeners;
	};
	std::vector<BTweenContainer>& TweenContainers();                // collected on the first call
	const BTweenContainer& FindContainer(std::string_view groupID); // an empty one for an unknown name

	// Plays the first animation of that name.
	void Play(std::string_view groupID, bool forward = true);
	void Toggle(std::string_view groupID);
	void ResetBeginning(std::string_view groupID);
	void Pause(std::string_view groupID);
	void Resume(std::string_view groupID);
	void Reverse(std::string_view groupID);
	void Skip(std::string_view groupID);
	void SetSpeed(std::string_view groupID, float speed);
	// Sets the one callback that is called whenever the animation's longest tween ends.
	void SetOnFinishedAction(std::string_view groupID, const Delegate<void()>& onFinished);
	// Looping tweens are ignored unless they are asked for.
	bool IsPlaying(std::string_view groupID, bool OnlyPlayStyleOnce = true);
	bool IsPause(std::string_view groupID, bool OnlyPlayStyleOnce = true);

	// Several animations at once.
	using GroupIDs = std::initializer_list<std::string_view>;
	void Play(GroupIDs groupIDs, bool forward = true);
	void PlayAndOthersPause(std::string_view groupID, bool forward = true) { PlayAndOthersPause({groupID}, forward); }
	void PlayAndOthersPause(GroupIDs groupIDs, bool forward = true);
	void PlayAndOthersSkip(std::string_view groupID, bool forward = true) { PlayAndOthersSkip({groupID}, forward); }
	void PlayAndOthersSkip(GroupIDs groupIDs, bool forward = true);

	// All animations, including looping ones.
	void ResetBeginning();
	void Pause();
	void Resume();
	void Reverse();
	void Skip();
	void SetSpeed(float speed);
	bool IsPlaying(bool OnlyPlayStyleOnce = false);
	bool IsPause(bool OnlyPlayStyleOnce = false);

	Ref<SceneObject> CachedObject() const { return &Host(); }

	void OnCreate() override { StartUp(); }

private:
	void StartUp(); // all tweens stand still until they are played

	template <class Act>
	void Run(std::string_view groupID, Act act);
	template <class Act>
	void RunAll(Act act);
	template <class Act>
	void RunOthers(GroupIDs groupIDs, Act act);

	std::vector<BTweenContainer> _containers;
	bool _isGathered = false;
	bool _isInitialized = false;
};

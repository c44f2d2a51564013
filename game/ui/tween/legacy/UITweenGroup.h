#pragma once

#include "game/ui/tween/BTweenGroupTrack.h"
#include "game/ui/tween/BTweenUIButton.h"

class UITweener;

// Named sets of the older tweens, which content lists by their objects:
//
//	UITweenGroup { containers = { { groupID = 'In', tweeners = { 'Frame', 'Title' } } } }
//
// A name that isn't there does nothing. A set that has once been started stays among the current ones, on which
// the operations without a name act.
class UITweenGroup : public Component {
public:
	struct UITweenContainer {
		std::string groupID;
		std::vector<Ref<UITweener>> tweeners;
		static void Publish(Publisher& container);
	};

	const UITweenContainer& FindContainer(std::string_view groupID) const; // an empty one for an unknown name

	void Play(std::string_view groupID, bool forward = true);
	void Toggle(std::string_view groupID);
	// Becomes the only listener of the end of the set's longest tweener that plays once.
	void SetOnFinishedAction(std::string_view groupID, const Delegate<void()>& onFinished);

	void Pause();
	void Resume();
	void Reverse();
	void Skip();
	void ResetBeginning();
	bool IsPlaying() const;
	bool IsPlaying(std::string_view groupID) const; // by the tweeners' own label, not by their set's name

	void OnCreate() override { StartUp(); }
	static void Publish(Publisher& group);

private:
	using Tweeners = std::vector<Ref<UITweener>>;

	void StartUp(); // all tweeners stand still until they are played
	Tweeners Start(std::string_view groupID);
	Tweeners Current() const;

	std::vector<UITweenContainer> tweenContainers;
	std::vector<const UITweenContainer*> _currentTweenContainerList;
	bool _isInitialized = false;
};

// The button, the toggle group and the sequence's track of the older tweens.
class TweenButton : public TweenedButton {
public:
	static void Publish(Publisher& button);

private:
	void PlayTween(std::string_view groupId) override;

	Ref<UITweenGroup> _tweenGroup;
};

class TweenButtonGroup : public ToggleGroup {
	std::string_view ButtonClass() const override { return "TweenButton"; }
};

class UITweenGroupTrack : public TweenTrack {
public:
	void OnClipStart(const TrackClip& clip) override { PlayOn<UITweenGroup>(clip); }
};

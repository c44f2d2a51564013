#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

#include <deque>
#include <string>

class BTweenGroup;
class Image;
class MeshTextEx;

// Tells of an achievement as soon as the player has nothing else to read.
class IAchievementNotification {
public:
	virtual void AddNotice(int32_t achieveId) = 0;

protected:
	~IAchievementNotification() = default;
};

// The banner for that. Several achievements show one after the other, in the next game if this one ends before.
class UIAchievementNotification : public Component, public IAchievementNotification {
public:
	enum class State { Initialize, In, Wait, Out, Finish };

	void Initialize();
	void AddNotice(int32_t achieveId) override { _noticeList.push_back(achieveId); }

	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& banner);

private:
	void Announce(const std::string& serviceId);
	void ShowFirst();
	void OnClosed();

	Ref<BTweenGroup> _BTweenGroup; // the banner's animations
	Ref<Image> _icon;
	Ref<MeshTextEx> _titleText;
	Ref<MeshTextEx> _getText;
	float _waitTime = 2; // duration of a notice, in unscaled seconds

	UIWindow<State> _window;
	std::deque<int32_t> _noticeList; // the first may be on the screen
	float _time = 0;                 // for which it has been there
};

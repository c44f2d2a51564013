#pragma once

#include "engine/base/Delegate.h"
#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/Id.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/widget/UIPanel.h"

#include <deque>
#include <string>
#include <vector>

class BTweenGroup;
class Image;
class MeshTextEx;
class SceneObject;
class Sprite;

// One notice of the item log, with its finished text.
struct LogInfo {
	std::string content;
	bool isNew = false;
	Ref<Sprite> icon;
	int quality = 0; // Stars.
};

// Shows one notice: it slides in, stays for its time, and slides out.
class LogPanel : public UIPanel {
public:
	enum class State { BeforeIn, In, Wait, Out, Hide };

	void Initialize(Delegate<void()> onHidden);
	void Setup(const LogInfo& info);
	void In(float time); // Waits first while a menu pauses the game.
	void Out() { _window.Out(); }
	void ForceHide();
	bool IsHide() const { return _window.IsClosed() && !_isBeforeIn; }

	void OnUpdate() override;
	static void Publish(Publisher& panel);

private:
	Ref<MeshTextEx> _text;
	Ref<Image> _image;
	Ref<SceneObject> _star;
	Ref<MeshTextEx> _starTxt;
	Ref<SceneObject> _newIcon;
	Ref<BTweenGroup> _BTweenGroup;

	UIWindow<State, State::In, State::Wait, State::Out, State::Hide> _window;
	float _time = 0; // remaining time of the notice, in unscaled seconds
	bool _isBeforeIn = false;
};

// The stack of notices at the side of the HUD that tells what the player has just got. When all panels are busy,
// notices wait their turn.
class LogContainer : public Component {
public:
	static constexpr std::size_t MAX_LOG_INFO_NUM = 50; // When more than these wait, new ones are dropped.

	float ShowTime = 4;
	float LogHeight = 56;

	void AddItemLog(Id<ITEMPARAM> itemId, int num, bool isNew);
	void AddLog(std::string text, Id<UIASSETPATH> iconPathId, int quality, bool isNew);
	void AddLog(Id<MsgId> messageId, Id<UIASSETPATH> iconPathId);

	void SetActive(bool active) { Host().SetActive(active); }
	void OnLoadFinish(); // removes all notices

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& log);

private:
	LogPanel& PanelAt(int slot) const { return *_logs[std::size_t(slot + _currentBottom) % _logs.size()]; }
	void UpdateContainer();
	void FinishLog();

	std::vector<Ref<LogPanel>> _logs;
	std::deque<LogInfo> _logInfos;
	int _currentBottom = 0; // The panel in the lowest slot.
	bool _sorting = false;  // the panels are moving to their slots
};

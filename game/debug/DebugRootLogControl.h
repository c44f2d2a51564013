#pragma once

#include "engine/world/Component.h"

#include <string_view>
#include <vector>

class DebugMenuItemButton;
class Label;
class RectTransform;

// One error in the log's view. It shows the beginning of its text, and more on request.
class DebugLogViewElm : public Component {
public:
	void Init();
	void View(std::string_view message);
	void Close();
	void OnMore();
	void OnClose();
	static void Publish(Publisher& entry);

private:
	Ref<Label> _message;
	Ref<RectTransform> _rect;
	Ref<DebugMenuItemButton> _moreButton;
	Ref<DebugMenuItemButton> _closeButton;
};

// Puts errors before the eyes of a developer who plays in a window. It keeps the first few until it is closed, which
// takes two clicks.
class DebugRootLogControl : public Component {
public:
	void Listen(); // starts to collect errors
	void OnReceiveLog(std::string_view logText);
	void OnCloseClick();
	void Close();
	bool IsShown() const;
	void SetShown(bool isShown); // errors are collected while it is hidden, too

	void OnDestroy() override;
	static void Publish(Publisher& view);

private:
	Ref<SceneObject> _view;
	Ref<DebugMenuItemButton> _closeButton;
	std::vector<Ref<DebugLogViewElm>> _logs;
	int _closeButtonClickCount = 0;
	std::size_t _itr = 0; // The next free entry.
};

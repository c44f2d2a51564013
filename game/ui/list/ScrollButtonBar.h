#pragma once

#include "game/ui/list/ScrollButtonListBase.h"

// Shows which lines of a list of buttons are in view. It hides when all of them are.
class ScrollButtonBar {
public:
	void Initialize(Ref<RectTransform> rectTransform, Ref<RectTransform> barParent, const ScrollButtonListBase& list,
					int tableIdx);
	void OnUpdate();

private:
	int _listWidth = 1;  // number of buttons in a line
	int _listHeight = 1; // number of visible lines
	float _barMaxSize = 0;
	ScrollButtonListBase::Mode _mode = ScrollButtonListBase::Mode::Vertical;
	Ref<RectTransform> _barParent;
	Ref<RectTransform> _rectTransform;
	const ScrollButtonListBase* _list = nullptr;
};

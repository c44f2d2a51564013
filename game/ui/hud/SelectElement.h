#pragma once

#include "engine/base/Delegate.h"
#include "game/ui/widget/UIPanel.h"
#include "masterdata/ItemParam.h"

class Image;
class MeshTextEx;
class SceneObject;
class UIButtonBase;

// One item in the carousel, with its count. It grows as it nears the cursor.
class SelectElement : public UIPanel {
public:
	// A seed shows the crop that it grows, or a question mark until that has been harvested.
	void Setup(ITEMPARAM::Defs item, int count, Delegate<void(int)> clickAction);
	void UpdateCount(int count);
	void SetSizeRate(float rate); // From 0, small, to 1, under the cursor.
	void SetInputIdx(int idx);
	void SetActiveTouch(bool active);
	void PlayEmpty();

	static void Publish(Publisher& element);

private:
	void SetItemSprite(ITEMPARAM::Defs item);

	Ref<Image> Icon;
	Ref<MeshTextEx> Count;
	Ref<SceneObject> _seedMark;
	Ref<Image> _unknownMark; // the packet, as long as nobody has seen what grows from it
	Ref<UIButtonBase> _button;
	float _initSize = 110;
	float _selectSize = 150;
};

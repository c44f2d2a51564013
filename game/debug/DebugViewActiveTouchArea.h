#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <vector>

class Image;
class InputTouchTarget;

// Shows developers where the screen takes touches: a red box over each element that does, or a blue one
// if it does so also below others, with its name and where it stands.
class DebugViewActiveTouchArea : public SingletonBehaviour<DebugViewActiveTouchArea> {
public:
	bool IsView = false;
	Ref<Image> Texture; // one such box, to be copied

	void ViewTouchArea() { IsView = true; }
	void UnViewTouchArea() { IsView = false; }

	void OnLateUpdate() override; // not in a manager's phases: nothing that locks them stops it
	static void Publish(Publisher& view);

private:
	void Cover(InputTouchTarget& target, Image& box) const;

	std::vector<Ref<Image>> _boxes;
};

#pragma once

#include "game/ui/widget/UIButtonBase.h"

#include <array>

class CanvasGroup;
class Image;
class MeshTextEx;

// One saved game in a list: whose it is, how long it has been played, and where in the year it stands.
class SaveSlotButton : public UIButtonBase {
public:
	// Shows the slot's summary from the system data.
	void Initialize(int32_t slot);
	void SetVisible(bool isVisible); // false: shows an empty slot

	static void Publish(Publisher& button);

private:
	using Portrait = std::array<Ref<Image>, 3>; // skin, hair and eyes lie on each other

	Ref<MeshTextEx> _pName;
	Ref<MeshTextEx> _playTime;
	Ref<MeshTextEx> _date;
	Ref<MeshTextEx> _gameClearText;
	Ref<SceneObject> _gameClearParent;
	Ref<MeshTextEx> _noData;
	Ref<SceneObject> _noDataObj;
	Portrait _player;
	Ref<Image> _partner;
	Portrait _child;
	Ref<CanvasGroup> _canvasGroup;
};

#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/Id.h"

#include <array>

class Image;
class Sprite;

// A face or a plain icon. The faces of the player and the child are three pictures on top of each other: skin, hair
// and eyes. kit.Portrait makes one.
class UIPortrait : public Component {
public:
	void ShowPlayer() { ShowFace(true); }
	void ShowChild() { ShowFace(false); }
	// A picture of the player, or of a part of the player's or the child's face, stands for the face as it is.
	void ShowIcon(Id<UIASSETPATH> icon);
	void Hide() { Host().SetActive(false); }

	static void Publish(Publisher& portrait);

private:
	void ShowFace(bool isPlayer);
	void Show(const std::array<Ref<Sprite>, 3>& sprites);

	std::array<Ref<Image>, 3> _layers;
};

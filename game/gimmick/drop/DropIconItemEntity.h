#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/ValueAnimation.h"
#include "game/masterdata/Id.h"

class Image;
namespace keys::ItemParam {
enum Defs : int32_t;
}

// Shows a dropped stack, or a piece of one: it hops to its place, and asks DropIconItemManager to be picked up when the
// player is near. Entities are made once, and used again and again.
class DropIconItemEntity : public Component {
public:
	struct Hop {
		Vector3 from, to;
		bool toPlayer = false; // the item flies to the player after landing
		bool playSe = true;
		bool isRedrop = false; // it didn't fit into the bag, and won't hop again until the player has stepped away
	};

	int32_t Index() const { return _infoIndex; } // index of the item's slot
	void SetIndex(int32_t index) { _infoIndex = index; }
	bool Active() const { return _active; }
	bool IsRedropEntity() const { return _isRedrop; }

	virtual void Activate(Id<ITEMPARAM> itemId, const Hop& hop);
	virtual void DisActivate();
	// A hidden item can't be picked up.
	void Show() { Host().SetActive(true); }
	void Hide() { Host().SetActive(false); }

	void ExternalUpdate(Vector3 cameraPos, Vector3 playerPos);

protected:
	virtual void LookAt(Vector3 cameraPos) {}

private:
	bool UpdateHop();

	int32_t _infoIndex = -1;
	bool _active = false;
	bool _isRedrop = false;
	bool _owesLandingSound = false;
	util::anim::QVValueEasingVector3 _posAnim;
	util::anim::QVValueEasingFloat _heightAnim; // 0 to pi
	util::anim::QVValueEasingFloat _toPlayerAnim;
};

// A piece in flight: the item's icon, facing the camera.
class DropIconItem2DEntity : public DropIconItemEntity {
public:
	void Activate(Id<ITEMPARAM> itemId, const Hop& hop) override;
	void DisActivate() override;
	static void Publish(Publisher& fields);

private:
	void LookAt(Vector3 cameraPos) override;

	Ref<Image> _icon;
};

// A stack on the ground: the item's model.
class DropIconItem3DEntity : public DropIconItemEntity {
public:
	void Activate(Id<ITEMPARAM> itemId, const Hop& hop) override;
	void DisActivate() override;

private:
	Task<> LoadModel(Id<ITEMPARAM> itemId);
	void DropModel();

	keys::ItemParam::Defs _itemId{};
	Ref<SceneObject> _model;
	uint32_t _loadSerial = 0; // A model that arrives for an earlier item is thrown away.
};

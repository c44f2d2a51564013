#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

class CapsuleCollider;
class Collider;
class SceneObject;

namespace chara {

// Switches off collisions between the player and other characters, for walks from the map and fishing. They are
// switched on again only when no character overlaps the player.
class PlayerCharaIgnoreController {
public:
	void Initialize(Ref<SceneObject> obj);
	void Update();

	void StartIgnoreChara();
	void EndIgnoreChara() { _isReservedEnd = _isIgnoring; }
	void SetIgnore(bool active);

private:
	bool OverlapsSomebody();

	Ref<CapsuleCollider> _collider;
	std::uint32_t _ignoreLayerMask = 0;
	std::uint32_t _tmpMask = 0; // the collider's excluded layers before
	bool _isIgnoring = false;
	bool _isReservedEnd = false;
	std::vector<Ref<Collider>> _overlaps;
};

}

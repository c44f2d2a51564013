#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

class CapsuleCollider;
class Collider;
class SceneObject;

namespace chara {

// Lets the player pass through other characters, on a walk from the map and while fishing. That ends only
// when nobody overlaps the player any more.
class PlayerCharaIgnoreController {
public:
	void Initialize(Ref<SceneObject> obj);
	void Update();

	void StartIgnoreChara();
	void EndIgnoreChara() { _isReservedEnd = _isIgnoring; }
	void SetIgnore(bool active);
	bool IsIgnoring() const { return _isIgnoring; }

private:
	bool OverlapsSomebody();

	Ref<CapsuleCollider> _collider;
	std::uint32_t _ignoreLayerMask = 0;
	std::uint32_t _tmpMask = 0; // the layers that the collider passed through before
	bool _isIgnoring = false;
	bool _isReservedEnd = false;
	std::vector<Ref<Collider>> _overlaps;
};

}

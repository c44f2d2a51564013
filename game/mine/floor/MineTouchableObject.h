#pragma once

#include "engine/world/Component.h"

// The way out of the mine, or the way further down. Its object has a collider.
class MineTouchableObject : public Component {
public:
	enum class MineObjType : int32_t { Upstair, DownStair };

	// Sets its event. Call it once.
	void Init();
	MineObjType Kind() const { return _type; }

	static void Publish(Publisher& fields);

private:
	MineObjType _type = MineObjType::Upstair;
};

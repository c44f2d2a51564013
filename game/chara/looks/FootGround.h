#pragma once

#include "engine/base/EnumNames.h"
#include "engine/base/Object.h"

#include <string>

struct Quaternion;
struct Vector3;
namespace farm {
class CropFieldController;
}

namespace chara {

// What a foot comes down on, as the sound of its step needs it. In water the foot splashes, too.
class FootGround {
public:
	// The field is that of the player, who may be riding the foot's owner; there is none in most places.
	FootGround(Vector3 foot, Quaternion facing, Ref<farm::CropFieldController> field);

	// FootPlace names the grounds that have a sound: Water, Soil, Grass, and any of the tags of colliders on the
	// layer SoundCollision. Ground that says nothing sounds like the last one that did, and outdoors like grass.
	template <class FootPlace>
	FootPlace Find(FootPlace& last) const {
		if (_isWater) {
			last = FootPlace::Water;
		} else if (!ParseEnumName(_tag, last)) {
			if (_isCropField)
				last = FootPlace::Soil;
			else if (IsOutdoors())
				return FootPlace::Grass;
		}
		return last;
	}

private:
	static bool IsOutdoors();

	std::string _tag; // of the collider that gives the steps their sound
	bool _isWater = false, _isCropField = false;
};

}

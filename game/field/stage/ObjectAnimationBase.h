#pragma once

#include "engine/world/Component.h"

namespace stage {

// A motion of a thing in the field.
// Stand-in: nothing moves.
class ObjectAnimationBase : public Component {
public:
	virtual void Play() {}
};

}
